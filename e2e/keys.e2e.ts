import { expect, test } from 'vitest';
import { seeUploadEnd } from './support/checkout';
import { fillCart } from './support/fillCart';
import { seeInPlace } from './support/seeInPlace';
import { signIn } from './support/signIn';
import { startApp } from './support/startApp';

const app = startApp({ width: 1280, height: 900 });

type Role = 'button' | 'link' | 'radio' | 'checkbox';

/** By the Tab key, as people without a mouse do. */
async function walkTo(role: Role, name: string | RegExp) {
  const { keyboard } = app().page;
  const wanted = app().page.getByRole(role, { name, exact: true }).last();
  await wanted.waitFor();
  for (let steps = 0; !(await wanted.evaluate((element) => element === document.activeElement)); steps += 1) {
    expect(steps, `steps to ${name}`).toBeLessThan(100);
    await keyboard.press('Tab');
  }
  return wanted;
}

async function press(role: Role, name: string | RegExp, key = 'Enter') {
  await walkTo(role, name);
  await app().page.keyboard.press(key);
}

test('keys alone lead from the cart to a paid order, with a gift box and a pickup point', async () => {
  const { page, address, open } = app();
  const arrive = (path: RegExp) => page.waitForURL(({ pathname }) => path.test(pathname));
  await fillCart(address, '1142');
  await open('/cart');
  // The way to the form begins at the top, too: only what follows the form counts.
  await page.locator('input[type=email]').focus();
  const begunAtTop = page.evaluate(
    () => new Promise<void>((resolve) => document.body.addEventListener('focus', () => resolve(), { once: true })),
  );
  await signIn(page);
  await begunAtTop;
  // The form stood at the page's end and took the focus along: the next key would lead out of the page.
  await page.keyboard.press('Tab');
  expect(await page.evaluate(() => document.activeElement?.getAttribute('aria-label'))).toBe('Open menu');

  // Whoever keeps the book after all is back where the question came from.
  await press('button', 'More options');
  await page.locator('[role=dialog] :focus').waitFor();
  await press('button', 'Remove');
  await page.locator('[role=dialog]').waitFor({ state: 'detached' });
  await press('button', 'Cancel');
  await page.getByLabel('More options').and(page.locator(':focus')).waitFor();

  await press('link', 'Select Add-ons');
  await press('checkbox', /^Gift box/, 'Space');
  await press('button', 'Add Selected');
  // The book and its box.
  await press('button', 'Order £ 29,98');
  await press('radio', /^Parcel locker/, 'Space');
  await press('button', 'Next');

  await arrive(/pickup-delivery-data/);
  await press('button', 'Select Pickup Point');
  await arrive(/pickup-point/);
  await press('button', 'Select Pickup Point');
  await arrive(/select-point/);
  // The search takes the focus by itself.
  await page.locator('input:focus').waitFor();
  await page.keyboard.type('London');
  await press('radio', /^LON1/, 'Space');
  await press('button', 'Place Order');

  await arrive(/foreground-upload/);
  await seeUploadEnd(page);
  await press('button', 'Continue');
  await arrive(/summary/);
  await press('button', 'Place Order');
  await press('radio', 'Online transfer', 'Space');
  await press('button', 'Pay Now');
  const gate = page.frameLocator('iframe[title="Online transfer"]');
  await gate.getByRole('button', { name: 'Pay', exact: true }).press('Enter');
  await page.getByRole('heading', { name: 'Payment Successful' }).waitFor();
});

test('a banner comes to its place also when the keys are faster than the banners', async () => {
  // They come with the carousel; before, the slides stand still.
  await app().page.getByTestId('CarouselDot').first().waitFor();
  await seeInPlace(await walkTo('button', /^Shop now banner Photo prints/));
});
