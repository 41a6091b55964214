import { crc32 } from 'node:zlib';
import { expect, test } from 'vitest';
import { photoFile, type UploadedFile } from './support/photoFiles';
import { seeInPlace } from './support/seeInPlace';
import { startApp } from './support/startApp';
import { swipe } from './support/touch';

const app = startApp();
const soon = { timeout: 10_000 };

const button = (name: string) => app().page.getByRole('button', { name, exact: true }).last();
const tap = (name: string) => button(name).tap();
const see = (text: string) => app().page.getByText(text, { exact: true }).last().waitFor();
/** The cells of the grid; their labels are the photos' ids. */
const cells = () => app().page.getByTestId('photo-grid').getByRole('button');
const marks = () => app().page.getByTestId('photo-mark');
const seeCounter = (text: string) =>
  expect.poll(() => app().page.getByTestId('photos-counter').innerText(), soon).toBe(text);

async function setPhotos(count: 60 | 20000) {
  await app().page.evaluate(async (photos) => {
    await window.device?.deleteAll();
    await window.device?.loadSamples(photos);
    await window.device?.setAccess('all');
  }, count);
}

/** By way of a product, as a customer gets there. */
async function openGallery() {
  await app().open('/product-card/11');
  await tap('Add to Cart');
  await tap('Next');
  await see('Photo Gallery');
}

let wasTutorialSeen = false;

async function openAlbum() {
  const { page } = app();
  await tap('Recent');
  await seeInPlace(page.getByTestId('photo-grid'));
  await cells().first().waitFor();
  if (wasTutorialSeen) return;
  await see('Tap to select the photos you want to use');
  await tap('Next');
  await seeInPlace(page.getByText('Review Selection'));
  await tap('Close');
  await page.getByText('Review Selection').waitFor({ state: 'hidden' });
  wasTutorialSeen = true;
}

const isGridBroken = () =>
  app().page.evaluate(async () => {
    const pictures = [...document.querySelectorAll<HTMLImageElement>('[data-testid=photo-grid] img')];
    await Promise.all(pictures.map((picture) => picture.decode().catch(() => undefined)));
    return pictures.length === 0 || pictures.some(({ naturalWidth }) => naturalWidth === 0);
  });

/** Of the records that the app has stored; they reach the browser's database a moment later. */
const readScoredPhotos = () =>
  app().page.evaluate(async () => {
    const ask = <Answer>(request: IDBRequest<Answer>) =>
      new Promise<Answer>((resolve) => (request.onsuccess = () => resolve(request.result)));
    const database = await ask(indexedDB.open('key-value-stores'));
    const shelves = await ask(database.transaction('shelves').objectStore('shelves').getAll());
    database.close();
    const entries = shelves.flatMap(({ values }: { values: Map<string, string> }) => [...values]);
    return entries
      .filter(([key, text]) => key.startsWith('photo@') && JSON.parse(text).analysis?.score > 0)
      .map(([key]) => key.slice('photo@'.length))
      .sort();
  });

test('whoever refuses access is asked again in the gallery, and finds the albums there after a grant', async () => {
  const { page, open } = app();
  await setPhotos(60);
  await page.evaluate(() => {
    indexedDB.deleteDatabase('key-value-stores');
    return window.device?.resetAccess();
  });
  await open('/');
  await see('Please grant access to your photos');
  expect(await button('Go back').isVisible()).toBe(false);
  await tap('Next');
  await page.getByText('Don’t allow').tap();
  await see('Categories');

  await openGallery();
  await see('Photo access was denied. Please enable it in Settings.');
  await tap('Go back');
  await see('No albums found');
  await tap('Grant More Access');
  await tap('Open Settings');
  await page.getByRole('radio', { name: 'All photos' }).tap();
  await page.getByText('Back to the app').tap();
  await see('Baltic Sea');
  expect(await button('Grant More Access').isVisible()).toBe(false);
});

test('with limited access only the chosen photos are there, and more can be picked', async () => {
  const { page } = app();
  await setPhotos(60);
  await page.evaluate(async () => {
    const ids = (await window.device?.photos())?.map(({ id }) => id) ?? [];
    await window.device?.setAccess('limited', ids.slice(10, 15));
  });
  await openGallery();
  await openAlbum();
  await expect.poll(() => cells().count(), soon).toBe(5);
  await page.getByLabel('Go back').last().tap();
  await tap('Grant More Access');
  await button('Open Settings').waitFor();
  await tap('Select Photos');
  const choices = page.locator('.device-picker .device-cell');
  await choices.nth(0).tap();
  await choices.nth(1).tap();
  await page.getByText('Done', { exact: true }).tap();
  await openAlbum();
  await expect.poll(() => cells().count(), soon).toBe(7);
});

test('only picked photos are scored; the grid follows what happens to the photos of the device', async () => {
  const { page } = app();
  await setPhotos(60);
  await openGallery();
  await openAlbum();
  const ids = await cells().evaluateAll((found) => found.map((cell) => cell.getAttribute('aria-label') ?? ''));
  const [, first = '', second = '', third = ''] = ids;
  for (const id of [first, second, third]) await tap(id);
  await seeCounter('3 / 60');
  await expect.poll(readScoredPhotos, soon).toEqual([first, second, third].sort());

  const added = photoFile('new.jpg', { width: 400, height: 300, orientation: 1, creationTime: Date.now() });
  await page.evaluate(async (base64) => {
    const content = await (await fetch(`data:image/jpeg;base64,${base64}`)).blob();
    await window.device?.addFiles([{ file: new File([content], 'new.jpg'), album: 'Camera' }]);
  }, added.buffer.toString('base64'));
  await expect.poll(() => cells().first().getAttribute('aria-label'), soon).not.toBe(ids[0]);
  await seeCounter('3 / 60');

  await page.evaluate((id) => window.device?.deletePhotos([id]), first);
  await seeCounter('2 / 60');
  const picture = button(second).locator('img');
  const address = await picture.getAttribute('src');
  await page.evaluate((id) => window.device?.turn(id), second);
  await expect.poll(() => picture.getAttribute('src'), soon).not.toBe(address);
  await expect.poll(readScoredPhotos, soon).toEqual([third]);
});

test('a held photo opens large, and there in several copies', async () => {
  const { page } = app();
  await setPhotos(60);
  await openGallery();
  await openAlbum();
  // The finger lifts where the large photo has a button.
  const finger = { x: 80, y: 603 };
  await swipe(page, finger, finger, () => button('Increase quantity').waitFor());
  await tap('Increase quantity');
  await tap('Increase quantity');
  await seeCounter('3 / 60');
  await tap('OK');
  await expect.poll(() => marks().allInnerTexts(), soon).toEqual(['3']);
  // One tap would lose the copies, so it opens the photo again.
  await page.touchscreen.tap(finger.x, finger.y);
  await tap('Deselect');
  await seeCounter('0 / 60');
});

test('20,000 photos: the thumb jumps, a drag selects and scrolls on, and a reload breaks no picture', async () => {
  const { page } = app();
  await setPhotos(20000);
  await openGallery();
  await openAlbum();
  const readOffset = () => page.getByTestId('photo-grid').evaluate(({ scrollTop }) => scrollTop);
  await swipe(page, { x: 100, y: 600 }, { x: 100, y: 400 });
  const thumb = await page.getByTestId('fast-scroll-thumb').boundingBox();
  const start = { x: 384, y: (thumb?.y ?? 0) + 40 };
  await swipe(page, start, { x: 384, y: 450 });
  await expect.poll(readOffset, soon).toBeGreaterThan(200_000);
  expect(await isGridBroken()).toBe(false);

  const before = await readOffset();
  await swipe(page, { x: 40, y: 600 }, { x: 340, y: 735 }, () =>
    expect.poll(readOffset, soon).toBeGreaterThan(before + 1000),
  );
  const count = Number((await page.getByTestId('photos-counter').innerText()).split(' ')[0]);
  expect(count).toBeGreaterThan(6);
  await swipe(page, { x: 100, y: 300 }, { x: 100, y: 600 });
  await expect.poll(() => marks().count(), soon).toBeGreaterThan(6);

  await page.reload();
  await cells().first().waitFor();
  expect(await isGridBroken()).toBe(false);
});

/** Says how large it is, and holds no picture. */
function hugePicture(width: number, height: number): UploadedFile {
  const header = Buffer.alloc(25);
  header.writeUInt32BE(13, 0);
  header.write('IHDR', 4);
  header.writeUInt32BE(width, 8);
  header.writeUInt32BE(height, 12);
  header.set([8, 2, 0, 0, 0], 16);
  header.writeUInt32BE(crc32(header.subarray(4, 21)), 21);
  const signature = Buffer.from([0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a]);
  return { name: 'panorama.png', mimeType: 'image/png', buffer: Buffer.concat([signature, header]) };
}

test('a photo that no product takes is dark, says why, and stays out of every selection', async () => {
  const { page } = app();
  await page.evaluate(() => window.device?.deleteAll());
  const photo = photoFile('photo.jpg', { width: 400, height: 300, orientation: 1, creationTime: 0 });
  for (const { name, buffer } of [photo, hugePicture(17_000, 20)]) {
    await page.evaluate(
      async ([file, base64]) => {
        const content = await (await fetch(`data:application/octet-stream;base64,${base64}`)).blob();
        await window.device?.addFiles([{ file: new File([content], file), album: 'Camera' }]);
      },
      [name, buffer.toString('base64')] as const,
    );
  }
  await openGallery();
  await openAlbum();
  await page.getByTestId('unselectable-photo').waitFor();
  await cells()
    .filter({ has: page.getByTestId('unselectable-photo') })
    .tap();
  await page.getByText("Photo's width (17000) is greater than max value (16500)").waitFor();
  await swipe(page, { x: 20, y: 150 }, { x: 380, y: 160 });
  await seeCounter('1 / 60');
});

test('photos whose place is withheld can be chosen all the same', async () => {
  const { page } = app();
  await setPhotos(60);
  await page.evaluate(() => window.device?.withholdLocation(true));
  await openGallery();
  await openAlbum();
  await cells().nth(1).tap();
  await seeCounter('1 / 60');
  await page.evaluate(() => window.device?.withholdLocation(false));
});
