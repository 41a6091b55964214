import { beforeAll, expect, test } from 'vitest';
import { fillCart } from './support/fillCart';
import { addToCart, goToSummary, order, sendToLondon } from './support/checkout';
import { holdRequests } from './support/holdRequests';
import { openProject } from './support/openProject';
import { seeBriefly } from './support/seeBriefly';
import { signIn } from './support/signIn';
import { startApp } from './support/startApp';

const app = startApp();

const button = (name: string) => app().page.getByRole('button', { name, exact: true }).last();
const see = (text: string | RegExp) => app().page.getByText(text).last().waitFor();
const arriveAt = (path: string) => app().page.waitForURL(({ pathname }) => pathname === path);

/** Of the sample shop. */
const product = { prints: 51, mug: 81 };

async function putInCart(wanted: { product: number; photos: number }) {
  const { page } = app();
  await openProject(page, wanted);
  await addToCart(page);
  await button('Add Selected').tap();
  await arriveAt('/cart');
}

/** From the editor, where its photo was replaced. */
async function orderMendedMug() {
  const { page } = app();
  await button('Update Cart').tap();
  await button('Add Selected').tap();
  await arriveAt('/cart');
  await order(page);
  await sendToLondon(page);
  await see('2 of 2 photos uploaded');
  await goToSummary(page);
}

beforeAll(async () => {
  const { page, open } = app();
  await page.evaluate(() => window.device?.loadSamples(60));
  await open('/sign-in');
  await signIn(page);
  await arriveAt('/');
});

test('a pause and a reload send no photo twice', async () => {
  const { page, address } = app();
  await fillCart(address, '411');
  await putInCart({ product: product.prints, photos: 6 });
  const arrived: string[] = [];
  page.on('response', (response) => {
    if (/\/photos\/.+\/uploaded/.test(response.url()) && response.ok()) arrived.push(response.url());
  });
  const files = '**/storage/uploads/*';
  const third = await holdRequests(page, files, 2);

  await order(page);
  await sendToLondon(page);
  await third.areThere;
  await Promise.all([seeBriefly(page, 'Wait until all photos are uploaded'), button('Continue').tap()]);
  await button('Pause upload').tap();
  await button('Resume upload').tap();
  const others = await holdRequests(page, files, 1);
  third.release();
  await others.areThere;
  await page.reload();
  await arriveAt('/cart/delivery-providers');
  await sendToLondon(page);
  await see('Uploading 4 of 6 photos');
  others.release();
  await see('6 of 6 photos uploaded');
  expect(new Set(arrived).size).toBe(6);
  expect(arrived).toHaveLength(6);
  await goToSummary(page);
});

test('photos that the network cuts off go on by themselves, also after their project has failed', async () => {
  const { page, allowErrors } = app();
  allowErrors(/^Failed to load resource/);
  await putInCart({ product: product.mug, photos: 2 });
  const files = '**/storage/uploads/*';
  await page.route(files, (route) => route.abort());
  await order(page);
  await sendToLondon(page);
  await button('Try Again').waitFor();
  await page.unroute(files);
  // Spares the test the pause before the next pass.
  await page.evaluate(() => window.dispatchEvent(new Event('online')));
  await see('2 of 2 photos uploaded');
  await goToSummary(page);
});

test('a photo that the lab never takes is shown once the others are sent, and can be replaced', async () => {
  const { page, allowErrors } = app();
  allowErrors(/^Failed to load resource/);
  await putInCart({ product: product.mug, photos: 2 });
  let refused = '';
  await page.route('**/photos/*/uploaded/', (route) => {
    refused ||= route.request().url();
    return route.request().url() === refused ? route.fulfill({ status: 500 }) : route.fallback();
  });
  await order(page);
  await sendToLondon(page);
  await button('Try Again').tap();
  await see(/^The photo was not uploaded correctly/);
  await page.getByText('1 of 2 photos uploaded').waitFor({ state: 'attached' });
  await button('Go to project').tap();
  await page.getByRole('button', { name: 'Photo slot with image' }).first().tap();
  await button('Change Photo').tap();
  await button('Recent').tap();
  await page.getByTestId('photo-grid').last().getByRole('button').nth(3).tap();
  await button('Done').tap();
  await orderMendedMug();
});

test('a photo that the device has lost can be replaced in its project', async () => {
  const { page, allowErrors } = app();
  // The picture of the lost photo.
  allowErrors(/^Failed to load resource/);
  await putInCart({ product: product.mug, photos: 2 });
  await page.evaluate(async () => window.device?.deletePhotos([(await window.device.photos())[0]!.id]));
  await order(page);
  await sendToLondon(page);
  await see(/^The photo used in the project no longer exists on the device/);
  await button('Go to project').tap();
  await button('Empty photo slot').tap();
  await button('Camera').tap();
  await page.getByTestId('photo-grid').last().getByRole('button').nth(1).tap();
  await orderMendedMug();
});

test('a photo that only another phone has stays in its project', async () => {
  const { page, address } = app();
  await putInCart({ product: product.mug, photos: 2 });
  const context = await page.context().browser()!.newContext({ hasTouch: true, isMobile: true, locale: 'en-GB' });
  try {
    const phone = await context.newPage();
    const tap = (name: string) => phone.getByRole('button', { name, exact: true }).last().tap();
    await phone.goto(address);
    await phone.waitForFunction(() => window.device);
    await phone.evaluate(async () => {
      await window.device?.deletePhotos((await window.device.photos()).map(({ id }) => id));
      await window.device?.setAccess('all');
    });
    await phone.goto(`${address}/sign-in`);
    await signIn(phone);
    await phone.goto(`${address}/cart`);
    await order(phone);
    await sendToLondon(phone);
    await tap('Go to project');
    await phone.getByRole('button', { name: 'Some photos are no longer available' }).first().waitFor();
    // No slot is empty, and nobody can tell here how good the photos are: there is nothing to warn of.
    await tap('Update Cart');
    await tap('Add Selected');
    await phone.waitForURL(({ pathname }) => pathname === '/cart');
  } finally {
    await context.close();
  }
});
