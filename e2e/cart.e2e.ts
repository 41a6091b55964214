import { beforeAll, beforeEach, expect, test } from 'vitest';
import { fillCart } from './support/fillCart';
import { holdRequests } from './support/holdRequests';
import { loseAnswer } from './support/loseAnswer';
import { openProject } from './support/openProject';
import { passTime } from './support/passTime';
import { seeBriefly } from './support/seeBriefly';
import { signIn } from './support/signIn';
import { startApp } from './support/startApp';
import { tapHastily } from './support/tapHastily';
import { swipe } from './support/touch';

const app = startApp();

/** Screens below the shown one stay in the page. */
const button = (name: string | RegExp) => app().page.getByRole('button', { name, exact: true }).last();
const mark = (name: string) => app().page.getByLabel(name, { exact: true }).first();
/** Of what is selected, once the shop has said so. */
const seePrice = (amount: string) => expect.poll(() => button(/^Order/).textContent()).toBe(`Order£ ${amount}`);
const seeCopies = (count: number) =>
  expect
    .poll(() =>
      app()
        .page.getByText(/^Qty: /)
        .first()
        .textContent(),
    )
    .toBe(`Qty: ${count}`);
const addCopy = () => app().page.getByRole('button', { name: 'Add copy' }).first().tap();

/** In the order in which the cart shows them. */
const prices = { photobook: 21.99, yearbook: 31.99, mug: 7.99 };
const write = (amount: number) => amount.toFixed(2).replace('.', ',');

beforeAll(async () => {
  const { page, address, open } = app();
  await fillCart(address, '1141', '1161', '411');
  await open('/sign-in?redirect=/cart');
  await signIn(page);
  await page.getByText('Photo mug').last().waitFor();
});

beforeEach(async () => {
  await app().open('/cart');
  await mark('Deselect item Photo mug').waitFor();
});

test('a slow second tap on "Remove" removes nothing', async () => {
  const { page } = app();
  await button('More options').tap();
  await tapHastily(page, () => button('Remove').tap({ position: { x: 40, y: 20 } }), { pause: 750 });
  await page.waitForTimeout(1000);
  expect(new URL(page.url()).pathname).toBe('/cart/remove-project-confirmation');
  await button('Cancel').tap();
  await mark('Deselect item Photo mug').waitFor();
});

test('two quick taps on a bin take away one add-on', async () => {
  const { page } = app();
  await page.getByRole('link', { name: 'Select Add-ons' }).first().tap();
  for (const name of [/^Gift box/, /^Greeting card/]) await page.getByRole('checkbox', { name }).last().tap();
  await button('Add Selected').tap();
  await button('Remove add-on Greeting card').tap({ trial: true });
  await tapHastily(page, () => button('Remove add-on Gift box').tap());
  await button('Remove add-on Gift box').waitFor({ state: 'detached' });
  await button('Remove add-on Greeting card').tap();
  await button('Remove add-on Greeting card').waitFor({ state: 'detached' });
});

test('quick taps cost one request, and what they say is charged also after a reload', async () => {
  const { page, open } = app();
  const updates: unknown[] = [];
  page.on('request', (request) => {
    if (/order\/\d+\/update$/.test(request.url())) updates.push(request.postDataJSON().data.quantity);
  });
  await tapHastily(page, addCopy, { repetitions: 2 });
  await mark('Deselect item Photo mug').tap();
  const wanted = write(4 * prices.photobook + prices.yearbook);
  await seePrice(wanted);
  expect(updates).toEqual([4]);
  await open('/cart');
  await seePrice(wanted);
  await seeCopies(4);

  await mark('Select item Photo mug').tap();
  await seePrice(write(4 * prices.photobook + prices.yearbook + prices.mug));
});

test('keys take an order out of the purchase at its box, and nowhere else', async () => {
  const { page } = app();
  const readPrice = () => button(/^Order/).textContent();
  const price = await readPrice();
  await mark('Deselect item Photo mug').press('Space');
  await expect.poll(readPrice).not.toBe(price);
  await mark('Select item Photo mug').press('Enter');
  // Else the shop might never hear of it, and the next test would begin without the mug.
  await expect.poll(readPrice).toBe(price);
  expect(await page.locator('[tabindex="0"]:has([role=checkbox])').count()).toBe(0);
});

test('a refused promo code can be corrected at once', async () => {
  const { page, allowErrors } = app();
  allowErrors(/422/);
  const code = page.getByLabel('Enter promo code').last();
  await code.fill('sunny');
  await button('Apply promo code').tap();
  await page.getByText('Invalid promo code').waitFor();
  await expect.poll(() => code.evaluate((field) => field === document.activeElement)).toBe(true);
});

test('a quick second tap on the button of a promo code finds no mistake in the empty field', async () => {
  const { page } = app();
  await page.getByLabel('Enter promo code').last().fill('WELCOME10');
  await tapHastily(page, () => button('Apply promo code').tap(), { pause: 200 });
  await button('Remove promo code WELCOME10').waitFor();
  expect(await page.getByText('Please enter a promo code').count()).toBe(0);
  await button('Remove promo code WELCOME10').tap();
  await button('Remove promo code WELCOME10').waitFor({ state: 'detached' });
});

test('a promo code that the shop takes without an answer counts, and leaves no error behind', async () => {
  const { page, allowErrors } = app();
  allowErrors(/^Failed to load resource/);
  await loseAnswer(page, '**/promo-code/add');
  const code = page.getByLabel('Enter promo code').last();
  await code.fill('WELCOME10');
  await button('Apply promo code').tap();
  await button('Remove promo code WELCOME10').waitFor();
  await expect.poll(() => code.inputValue()).toBe('');
  await button('Remove promo code WELCOME10').tap();
  await button('Remove promo code WELCOME10').waitFor({ state: 'detached' });
});

test('what the network loses is taken back, and the cart is there as soon as the network is', async () => {
  const { page, allowErrors } = app();
  allowErrors(/^Failed to load resource/);
  const context = page.context();
  await seeCopies(4);

  await context.setOffline(true);
  await Promise.all([seeBriefly(page, 'Qty: 5'), seeBriefly(page, 'No Internet Connection'), addCopy()]);
  await seeCopies(4);

  await mark('Deselect item Yearbook').tap();
  await mark('Select item Yearbook').waitFor();
  await button('Try Again').waitFor();
  await context.setOffline(false);
  await button('Try Again').waitFor({ state: 'detached' });
  await mark('Deselect item Yearbook').waitFor();
  await seePrice(write(4 * prices.photobook + prices.yearbook + prices.mug));
});

test('"Order" first sends a promo code that was only typed, and no tap slips past what comes of it', async () => {
  const { page, allowErrors } = app();
  allowErrors(/422/);
  const code = page.getByLabel('Enter promo code').last();
  await code.fill('sunny');
  const verification = await holdRequests(page, '**/promo-code/verify');
  await button(/^Order/).tap();
  await expect.poll(() => button(/^Order/).isDisabled()).toBe(true);
  const { x, y } = (await button(/^Order/).boundingBox())!;
  const tapAtRefusal = page.evaluate(
    (place) =>
      new Promise<void>((resolve) => {
        const observer = new MutationObserver(() => {
          if (!document.body.textContent.includes('Invalid promo code')) return;
          observer.disconnect();
          (document.elementFromPoint(place.x, place.y) as HTMLElement).click();
          resolve();
        });
        observer.observe(document.body, { subtree: true, childList: true, characterData: true });
      }),
    { x: x + 40, y: y + 20 },
  );
  verification.release();
  await tapAtRefusal;

  // Typed anew, it is sent anew.
  for (let time = 0; time < 2; time += 1) {
    await code.fill('WELCOME10');
    await tapHastily(page, () => button(/^Order/).tap());
    await button('Remove promo code WELCOME10').tap();
    await button('Remove promo code WELCOME10').waitFor({ state: 'detached' });
  }
  expect(new URL(page.url()).pathname).toBe('/cart');

  await mark('Deselect item Photo mug').tap();
  await code.fill('sunny');
  await button(/^Order/).tap();
  await page.getByText('Invalid promo code').waitFor();
  // Other orders may get what these were refused.
  await mark('Select item Photo mug').tap();
  await Promise.all([page.waitForRequest('**/promo-code/verify'), button(/^Order/).tap()]);
  await button(/^Order/).tap();
  await page.waitForURL('**/cart/delivery-providers');
});

test('the menu can be pulled out again once a project has failed to open, and not before', async () => {
  const { page, control, allowErrors } = app();
  allowErrors(/500/);
  /** Tells whether it follows the finger. */
  const pullMenu = async () => {
    const readPlace = async () => (await page.getByTestId('DrawerContentItem').first().boundingBox())!.x;
    const before = await readPlace();
    let after = before;
    await swipe(page, { x: 8, y: 500 }, { x: 208, y: 500 }, async () => {
      await passTime(page, 300);
      after = await readPlace();
    });
    return after > before;
  };
  await control('next', { path: '/editor/api', status: 500 });
  const opening = await holdRequests(page, '**/editor/api/**');
  await button('More options').tap();
  await button('Edit').tap();
  await opening.areThere;
  expect(await pullMenu()).toBe(false);
  opening.release();
  await button('Try Again').waitFor();
  expect(await pullMenu()).toBe(true);
});

test('a promo code for two of three photobooks', async () => {
  const { page, address, open } = app();
  await fillCart(address, '1142');
  await open('/cart');
  const code = page.getByLabel('Enter promo code').last();
  await code.fill('twobooks');
  await button('Apply promo code').tap();
  // The cart has checkboxes too, and the shop may take its time to answer.
  await button('Apply to Selected').waitFor();
  await page.getByTestId('touch-shield').waitFor({ state: 'detached' });
  const choices = page.locator('[role=checkbox]:not([inert] *)');
  for (const index of [0, 1]) await choices.nth(index).tap();
  await Promise.all([seeBriefly(page, 'Maximum quantity reached'), choices.nth(2).tap()]);
  await button('Apply to Selected').tap();
  await page.getByText('Promo code applied successfully').waitFor();
  const reduced = page.locator('[style*="line-through"]');
  await expect.poll(() => reduced.count()).toBe(2);
  await button('Remove promo code TWOBOOKS').tap();
  await expect.poll(() => reduced.count()).toBe(0);
});

test('a new product is in sight, also at the end of the cart', async () => {
  const { page, open } = app();
  await page.evaluate(() => window.device?.loadSamples(5));
  await open('/');
  await openProject(page, { product: 81, photos: 2 });
  await button('Add to Cart').tap();
  await button('Add Selected').tap();
  const orderButton = await button(/^Order/).boundingBox();
  const readLast = async () =>
    (await page.getByLabel('Deselect item Photo mug', { exact: true }).last().boundingBox())!.y;
  await expect.poll(readLast).toBeLessThan(orderButton!.y);
});
