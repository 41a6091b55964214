import { md5 } from '@noble/hashes/legacy.js';
import { observable } from 'mobx';
import type { Response } from 'playwright-core';
import { afterAll } from 'vitest';
import { defaultPhotoLimitations } from '@/common/PhotoLimitations';
import { ForegroundUploadStatus } from '@/stores/upload/ForegroundUploadStatus';
import { ProjectUpload } from '@/stores/upload/ProjectUpload';
import { UploadStore, type UploadStoreDependencies } from '@/stores/upload/UploadStore';
import { addToCart, goToSummary, order, sendToLondon } from '../e2e/support/checkout';
import { fillCart } from '../e2e/support/fillCart';
import { type OpenApp, openApp } from '../e2e/support/openApp';
import { openProject } from '../e2e/support/openProject';
import { photoFile } from '../e2e/support/photoFiles';
import { signIn } from '../e2e/support/signIn';
import { fakeServices } from '../tests/fakeServices';
import { longestFrame } from './support/longestFrame';
import { median, row } from './support/measure';

const megabyte = 1_000_000;

/** What the screens read after every photo, in a cart whose projects have 200 photos each. */
async function timeProgress(projectCount: number): Promise<number> {
  const ids = Array.from({ length: projectCount }, (_, index) => index + 1);
  const dependencies = { cartStore: observable({ selectedOrders: ids.map((id) => ({ id })) }) };
  const store = new UploadStore(fakeServices(), {} as never, dependencies as unknown as UploadStoreDependencies);
  const photosToUpload = Array.from({ length: 200 }, (_, index) => ({ photoId: `${index}`, photoUuid: `${index}` }));
  for (const orderId of ids) {
    store.projectUploads.push(
      new ProjectUpload({
        projectId: `${orderId}`,
        orderId,
        photosToUpload,
        numberOfPhotos: 200,
        photoLimitations: defaultPhotoLimitations,
        status: ForegroundUploadStatus.UPLOADING,
      }),
    );
  }
  const [first] = store.projectUploads;
  return median(() => {
    const shown: unknown[] = [];
    // Many, since one takes less than the clock can tell.
    for (let photo = 0; photo < 100; photo += 1) {
      first!.photosToUpload = first!.photosToUpload.slice(1);
      if (!first!.photosToUpload.length) first!.photosToUpload = photosToUpload;
      shown.push(store.foregroundUploadStatus, store.amountOfUploadedPhotos, store.uploadProgress);
    }
  });
}

row('Progress of 100 photos, 20 projects of 200', async () => ({
  figure: await timeProgress(20),
  comparedWith: '2 projects',
  reference: await timeProgress(2),
  limit: 15,
}));

row('MD5 of a photo of 12 MB', async () => {
  const bytes = crypto.getRandomValues(new Uint8Array(65_536));
  const photo = new Uint8Array(12 * megabyte).map((_, index) => bytes[index % bytes.length]!);
  return {
    figure: await median(() => md5(photo)),
    comparedWith: 'SHA-1 of the browser',
    reference: await median(() => crypto.subtle.digest('SHA-1', photo)),
    limit: 10,
  };
});

let app: OpenApp;
const button = (name: string | RegExp) => app.page.getByRole('button', { name, exact: true }).last();
const allowed = { comparedWith: 'the longest frame allowed', reference: 50, limit: 1 };

/** As large as those of phones: what follows a JPEG picture is ignored. */
const files = Array.from({ length: 20 }, (_, index) => {
  const creationTime = Date.UTC(2025, 5, index + 1);
  const { buffer, ...file } = photoFile(`IMG_${index}.jpg`, { width: 1200, height: 900, creationTime, orientation: 1 });
  return { ...file, buffer: Buffer.concat([buffer, Buffer.alloc(2 * megabyte, index)]) };
});

/** With 20 of the photos in one of the projects. The rows below go on from there, one after the other. */
async function fillLargeCart() {
  app = await openApp();
  const { page, address } = app;
  await page.waitForFunction(() => window.device);
  await page.evaluate(async () => {
    await window.device?.setAccess('all');
    await window.device?.deleteAll();
  });
  await button('Open the device panel').tap();
  await page.setInputFiles('[data-testid=device-files]', files);
  await page.getByText(/added\./).waitFor();
  await page.goto(`${address}/sign-in`);
  await signIn(page);
  await openProject(page, { product: 51, photos: files.length });
  await addToCart(page);
  await button('Add Selected').tap();
  await fillCart(address, ...Array.from({ length: 49 }, () => '411'));
  await page.goto(`${address}/cart`);
  await page.getByText('Cart Items: 50').waitFor();
}
afterAll(() => app?.close());

row('Cart of 50: longest frame while orders are checked, processor slowed 4 times', async () => {
  await fillLargeCart();
  const { page } = app;
  await page.waitForTimeout(2000);
  // Looking for it in the page would be measured, too.
  const check = page.getByLabel(/^Deselect item/).first();
  const { x, y, width } = (await check.boundingBox())!;
  const figure = await longestFrame(page, async () => {
    for (let tap = 0; tap < 6; tap += 1) await page.touchscreen.tap(x + width / 2, y + width / 2);
    // The request leaves a second after the last tap.
    await page.waitForTimeout(2500);
  });
  return { figure, ...allowed };
});

row('Upload of 20 photos of 2 MB to the local back end', async () => {
  const { page } = app;
  const times: number[] = [];
  const note = (response: Response) => {
    const { pathname } = new URL(response.url());
    if (/\/photos\/[^/]+\/uploaded/.test(pathname)) times.push(Date.now());
  };
  page.on('response', note);
  await order(page);
  await sendToLondon(page);
  await page.getByText('20 of 20 photos uploaded').waitFor();
  const photos = await page.evaluate(async () => (await window.device!.photos()).map(({ id }) => id));
  const reference = await page.evaluate(async (ids) => {
    const start = performance.now();
    for (const id of ids) {
      const body = await (await fetch(`/device-photos/${id}`)).blob();
      await fetch('/storage/uploads/none', { method: 'PUT', body });
    }
    return performance.now() - start;
  }, photos);
  // From the first arrival to the last, so one photo less.
  const figure = ((times.at(-1)! - times[0]!) * times.length) / (times.length - 1);
  return { figure, comparedWith: '20 files read and PUT', reference, limit: 3 };
});

row('Invoice: longest frame while a company is typed, processor slowed 4 times', async () => {
  const { page } = app;
  await goToSummary(page);
  await page.getByRole('switch', { name: 'Request invoice' }).tap();
  const field = page.getByLabel('Company Name').last();
  await field.tap();
  await page.waitForTimeout(1000);
  const figure = await longestFrame(page, () => page.keyboard.type('Jasne Okno sp. z o.o.', { delay: 80 }));
  return { figure, ...allowed };
});

row('2,000 pickup points: longest frame while they are scrolled, processor slowed 4 times', async () => {
  const { page, address } = app;
  await page.goto(`${address}/cart/delivery-providers`);
  await page.getByRole('radio', { name: /^Pickup point/ }).tap();
  await button('Next').tap();
  await button('Select Pickup Point').tap();
  await page.waitForURL(/pickup-point$/);
  await button(/^Select Pickup Point/).tap();
  await page.waitForURL(/select-point/);
  await page.getByTestId('touch-shield').waitFor({ state: 'detached' });
  await page.getByLabel('Select Pickup Point', { exact: true }).last().fill('*');
  await page.waitForTimeout(3000);
  const list = page.getByRole('radiogroup').last();
  const figure = await longestFrame(page, () =>
    list.evaluate(async (element) => {
      for (let frame = 0; frame < 200; frame += 1) {
        element.scrollTop += 50;
        await new Promise(requestAnimationFrame);
      }
    }),
  );
  return { figure, ...allowed };
});
