import { beforeAll, test } from 'vitest';
import { openProject } from './support/openProject';
import { startApp } from './support/startApp';

const app = startApp();

const button = (name: string | RegExp) => app().page.getByRole('button', { name, exact: true }).last();
const see = (text: string | RegExp) => app().page.getByText(text).last().waitFor();
const arriveAt = (wanted: RegExp) => app().page.waitForURL(({ pathname }) => wanted.test(pathname));
/** The page of a payment gate, once it has slid in. */
async function openGate() {
  await button('Pay Now').tap();
  await arriveAt(/webview-gate/);
  // Until then its progress lies above it.
  await app().page.waitForFunction(() => document.elementFromPoint(200, 500)?.tagName === 'IFRAME');
  return app().page.frameLocator('iframe').last();
}

/** Of the sample shop. Two photos fit on it. */
const mug = 81;

beforeAll(async () => {
  const { page, open } = app();
  await page.evaluate(() => window.device?.loadSamples(60));
  await open('/sign-in');
  await page.getByLabel('Email').last().fill('anna@example.com');
  await page.locator('input[type=password]').last().fill('sunflower');
  await page.locator('input[type=password]').last().press('Enter');
  await arriveAt(/^\/$/);
});

test('photos become a mug, which is sent, ordered, refused by a gate, paid at the next and kept', async () => {
  const { page } = app();
  await openProject(page, { product: mug, photos: 2 });
  await button('Add to Cart').tap();
  await arriveAt(/^\/cart$|validation/);
  if (page.url().includes('validation')) await button('Continue Anyway').tap();
  await arriveAt(/^\/cart/);
  await button('Add Selected').tap();
  await arriveAt(/^\/cart$/);
  await see('Photo mug');
  await button(/^Order/).tap();
  await arriveAt(/cross-selling|delivery-providers/);
  if (page.url().includes('cross-selling')) await button('Skip and checkout').tap();

  await arriveAt(/delivery-providers/);
  await page
    .getByRole('radio', { name: /^Courier/ })
    .last()
    .tap();
  await button('Next').tap();
  await page.getByLabel('Postcode', { exact: true }).last().fill('E1 6AN');
  await button('Place Order').tap();
  await arriveAt(/foreground-upload/);
  await see('2 of 2 photos uploaded');
  await button('Continue').tap();

  await arriveAt(/summary/);
  await see('Lipowa');
  await button('Place Order').tap();
  await arriveAt(/payment/);
  await page.getByText('Online transfer').filter({ visible: true }).last().tap();
  await (await openGate()).getByText('Refuse the payment').click();
  await button('Try Again').tap();
  await page.getByText('BLIK').filter({ visible: true }).last().tap();
  await (await openGate()).getByRole('button', { name: 'Pay', exact: true }).click();
  await button('View Orders').tap();
  await arriveAt(/purchases/);
  await page.getByText('Photo mug').or(page.getByText('K001001')).filter({ visible: true }).first().waitFor();
});
