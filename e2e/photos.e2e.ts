/*
 * Drives the gallery in a browser through taps, drags, keys and dropped files, while
 * `window.device` plays the phone's photo library. The tests share one app, so each begins by
 * setting the library's contents, and openGallery gives up a selection left by the test before.
 * From there the usual path is openGallery, openAlbum, then the cells of the grid. Results are
 * read from the counter, the marks, the canvases and the app's stored records, mostly by polling
 * because they follow a touch with a delay.
 */
import { crc32, deflateSync } from 'node:zlib';
import type { Locator } from 'playwright-core';
import { expect, test } from 'vitest';
import { findPhoto, readPhotoIds, seeFirstPhotos } from './support/gallery';
import { photoFile, type UploadedFile } from './support/photoFiles';
import { seeInPlace } from './support/seeInPlace';
import { startApp } from './support/startApp';
import { swipe } from './support/touch';

const app = startApp();

/**
 * Names must match in full, so "Next" finds no longer label. Where several buttons bear the name,
 * the last in the document is taken.
 */
const button = (name: string) => app().page.getByRole('button', { name, exact: true }).last();
const tap = (name: string) => button(name).tap();
const see = (text: string) => app().page.getByText(text, { exact: true }).last().waitFor();
const grid = () => app().page.getByTestId('photo-grid');
const cells = () => grid().getByRole('button');
const marks = () => app().page.getByTestId('photo-mark');
/**
 * Polls instead of reading once, as the counter may change a moment after the touch.
 */
const seeCounter = (text: string) => expect.poll(() => app().page.getByTestId('photos-counter').innerText()).toBe(text);

/** As from a window of the computer. */
async function dropFiles(...files: readonly UploadedFile[]) {
  // Arguments reach the page in serialised form, so the bytes travel as base64 text and become
  // files again over there. The MIME type stays behind: the app gets only a name and bytes.
  const contents = files.map(({ name, buffer }) => [name, buffer.toString('base64')] as const);
  await app().page.evaluate((dropped) => {
    const dataTransfer = new DataTransfer();
    for (const [name, base64] of dropped) {
      const bytes = Uint8Array.from(atob(base64), (character) => character.charCodeAt(0));
      dataTransfer.items.add(new File([bytes], name));
    }
    // Cancelable, so that a handler's preventDefault has an effect, as with a real drop.
    window.dispatchEvent(new DragEvent('drop', { dataTransfer, cancelable: true }));
  }, contents);
}

/**
 * Replaces the whole library and grants full access again, which also undoes the limited access
 * that a test may have set.
 */
async function setPhotos(count: 60 | 20000) {
  await app().page.evaluate(async (photos) => {
    await window.device?.deleteAll();
    await window.device?.loadSamples(photos);
    await window.device?.setAccess('all');
  }, count);
}

/** By way of a product, as a customer gets there: of up to 500 prints. */
async function openGallery() {
  await app().open('/product-card/51');
  await tap('Add to Cart');
  await see('Photo Gallery');
  // A reload keeps what the test before has chosen. Whoever goes back gives it up.
  const counter = app().page.getByTestId('photos-counter');
  // With "0 / 500" the filter leaves nothing and the gallery is ready. With "3 / 500" the counter
  // remains, so the way leads back and in again, which has to end at zero.
  if (!(await counter.filter({ hasNotText: /^0 / }).count())) return;
  await app().page.goBack();
  await tap('Add to Cart');
  await seeCounter('0 / 500');
}

/**
 * Shared by the tests of this file: the first opened album shows the tutorial, and later calls of
 * openAlbum must not wait for it.
 */
let wasTutorialSeen = false;

async function openAlbum() {
  const { page } = app();
  await tap('Recent');
  await seeInPlace(grid());
  await seeFirstPhotos(page);
  if (wasTutorialSeen) return;
  await see('Tap to select the photos you want to use');
  await tap('Next');
  await seeInPlace(page.getByText('Review Selection'));
  await tap('Close');
  // Until the tutorial is gone it could take the touches that are meant for the grid.
  await page.getByText('Review Selection').waitFor({ state: 'hidden' });
  wasTutorialSeen = true;
}

/**
 * An untouched canvas is transparent, so an alpha of 255 in the middle pixel tells that a picture
 * was drawn. At least one canvas is required, because `every` is also true of an empty list.
 */
const seeAllPictures = () =>
  expect
    .poll(() =>
      grid()
        .locator('canvas')
        .evaluateAll((pictures) =>
          (pictures as HTMLCanvasElement[]).map((picture) => {
            const middle = picture.width / 2;
            return picture.getContext('2d')?.getImageData(middle, middle, 1, 1).data[3] === 255;
          }),
        ),
    )
    .toSatisfy((drawn: boolean[]) => drawn.length > 0 && drawn.every(Boolean));

/** Scrolls over a part of the grid, which holds only the cells in sight. */
const countMarks = (from: number, to: number) =>
  grid().evaluate(
    async (element, [top, bottom]) => {
      // Steps of 200 pixels meet the same cell several times, so labels are gathered in a set and
      // each counts once.
      const marked = new Set<Element['ariaLabel']>();
      for (element.scrollTop = top; element.scrollTop < bottom; element.scrollTop += 200) {
        // Two frames give the grid time to put in the cells for the new offset before they are
        // read.
        await new Promise((resolve) => requestAnimationFrame(() => requestAnimationFrame(resolve)));
        const found = element.querySelectorAll('[aria-pressed=true]:has([data-testid=photo-mark]) canvas');
        found.forEach(({ ariaLabel }) => marked.add(ariaLabel));
      }
      return marked.size;
    },
    [from, to] as const,
  );

/** Holds a finger on a photo until that is open. */
async function holdPhoto(photo: Locator) {
  const { x, y } = (await photo.boundingBox()) ?? { x: 0, y: 0 };
  // Start and end are the same point, 60 pixels in from the cell's corner, so the finger rests
  // instead of dragging. The callback waits for a button that only the opened photo is expected to
  // show.
  const finger = { x: x + 60, y: y + 60 };
  await swipe(app().page, finger, finger, () => button('Increase quantity').waitFor());
}

/** Of the records that the app has stored; they reach the browser's database a moment later. */
const readScoredPhotos = () =>
  app().page.evaluate(async () => {
    const ask = <Answer>(request: IDBRequest<Answer>) =>
      new Promise<Answer>((resolve) => (request.onsuccess = () => resolve(request.result)));
    const database = await ask(indexedDB.open('key-value-stores-quillmere'));
    const shelves = await ask(database.transaction('shelves').objectStore('shelves').getAll());
    // An open connection would hold up a later deletion of this database.
    database.close();
    const entries = shelves.flatMap(({ values }: { values: Map<string, string> }) => [...values]);
    // A record without an analysis compares undefined with 0, which is false, and so drops out.
    // The key "photo@abc" gives "abc", and sorting makes the result comparable with a sorted list
    // of ids.
    return entries
      .filter(([key, text]) => key.startsWith('photo@') && JSON.parse(text).analysis?.score > 0)
      .map(([key]) => key.slice('photo@'.length))
      .sort();
  });

test('whoever refuses access is asked again in the gallery, and finds the albums there after a grant', async () => {
  const { page, open } = app();
  await setPhotos(60);
  // Stored records and the access decision both go before the app is opened, so that it starts by
  // asking.
  await page.evaluate(() => {
    indexedDB.deleteDatabase('key-value-stores-quillmere');
    return window.device?.resetAccess();
  });
  await open('/');
  await see('Please grant access to your photos');
  // isVisible answers at once without waiting, so it comes after the text that shows the screen is
  // up.
  expect(await button('Go back').isVisible()).toBe(false);
  await tap('Next');
  await page.getByText('Don’t allow').tap();
  await see('Categories');

  // The question covers the gallery as soon as that is open.
  await open('/product-card/51');
  await tap('Add to Cart');
  await see('Photo access was denied. Please enable it in Settings.');
  await tap('Go back');
  await see('No albums found');
  await tap('Grant More Access');
  await tap('Open Settings');
  await page.getByRole('radio', { name: 'All photos' }).tap();
  await page.getByText('Back to the app').tap();
  await see('Baltic Sea');
  expect(await button('Grant More Access').isVisible()).toBe(false);
  await tap('Go back');
  await page.waitForURL('**/product-card/51');
});

test('with limited access only the chosen photos are there, and more can be picked', async () => {
  const { page } = app();
  await setPhotos(60);
  await page.evaluate(async () => {
    // Positions 10 to 14 are shared: five photos, which the album's button and the grid both have
    // to show.
    const ids = (await window.device?.photos())?.map(({ id }) => id) ?? [];
    await window.device?.setAccess('limited', ids.slice(10, 15));
  });
  await openGallery();
  await button('Recent').getByText('5', { exact: true }).waitFor();
  await openAlbum();
  await expect.poll(() => cells().count()).toBe(5);
  await page.getByLabel('Go back').last().tap();
  await tap('Grant More Access');
  await button('Open Settings').waitFor();
  await tap('Select Photos');
  const choices = page.locator('.device-picker .device-cell');
  await choices.nth(0).tap();
  await choices.nth(1).tap();
  await page.getByText('Done', { exact: true }).tap();
  await openAlbum();
  // The five from before and the two just picked.
  await expect.poll(() => cells().count()).toBe(7);
});

test('only picked photos are scored, and a photo that is dropped on the window comes into the open album', async () => {
  const { page } = app();
  await setPhotos(60);
  await openGallery();
  await openAlbum();
  const ids = await readPhotoIds(page);
  // Three photos from the second on. The first stays unpicked, and the exact comparison of scores
  // below would betray it if it were scored too.
  const picked = ids.slice(1, 4);
  for (const id of picked) await findPhoto(page, id).tap();
  await seeCounter('3 / 500');
  await expect.poll(readScoredPhotos).toEqual(picked.sort());

  // The newest time puts the dropped photo at the front, so its arrival shows as a change of the
  // first id.
  const creationTime = Date.now();
  await dropFiles(photoFile('new.jpg', { width: 400, height: 300, orientation: 1, creationTime }));
  await expect.poll(async () => (await readPhotoIds(page))[0]).not.toBe(ids[0]);
  // The newcomer must not be selected, nor push out what was.
  await seeCounter('3 / 500');
});

test('a deleted photo leaves the selection, and a turned one its score and its shape', async () => {
  const { page } = app();
  await setPhotos(60);
  await openGallery();
  await openAlbum();
  await cells().nth(0).tap();
  await cells().nth(1).tap();
  await seeCounter('2 / 500');
  const [deleted = '', turned = ''] = await readPhotoIds(page);
  // Both need a score first, or its disappearance after the turn would prove nothing.
  await expect.poll(readScoredPhotos).toEqual([deleted, turned].sort());

  await page.evaluate((id) => window.device?.deletePhotos([id]), deleted);
  await seeCounter('1 / 500');

  // Judges the shape by the box of the opened picture. It waits until the dialog has left the
  // document, so that the next call cannot measure the old one.
  const isUpright = async () => {
    await holdPhoto(findPhoto(page, turned));
    const dialog = page.getByRole('dialog');
    const { width, height } = (await dialog.locator('img').boundingBox()) ?? { width: 0, height: 0 };
    await tap('OK');
    await dialog.waitFor({ state: 'detached' });
    return height > width;
  };
  const wasUpright = await isUpright();
  await page.evaluate((id) => window.device?.turn(id), turned);
  // Empty, because one photo is deleted and the other lost its score with the turn. This is read
  // before the photo is opened again.
  await expect.poll(readScoredPhotos).toEqual([]);
  expect(await isUpright()).toBe(!wasUpright);
});

test('a held photo opens large, and there in several copies', async () => {
  const { page } = app();
  await setPhotos(60);
  await openGallery();
  await openAlbum();
  // Below it the large photo has a button, which the lifted finger must not press.
  await holdPhoto(cells().nth(12));
  await tap('Increase quantity');
  await tap('Increase quantity');
  // Opening the photo already chose one copy, and two taps add two: 1 + 2 = 3.
  await seeCounter('3 / 500');
  await tap('OK');
  await expect.poll(() => marks().allInnerTexts()).toEqual(['3']);
  // One tap would lose the copies, so it opens the photo again.
  await cells().nth(12).tap();
  await tap('Deselect');
  await seeCounter('0 / 500');

  // By keys alone. It is a dialog once it has come up.
  const dialog = page.getByRole('dialog');
  await dialog.waitFor({ state: 'detached' });
  // Shift+F10 is the keyboard's way to a context menu, here the counterpart of holding a finger.
  await cells().nth(12).press('Shift+F10');
  await dialog.waitFor();
  await page.keyboard.press('Escape');
  await dialog.waitFor({ state: 'detached' });
  // Escape closes the photo but keeps the one copy that opening it chose.
  await seeCounter('1 / 500');
});

/** All black. */
function panorama(width: number, height: number): UploadedFile {
  // A PNG chunk: the length counts the content alone, while the checksum covers the name as well.
  const chunk = (name: string, content: Buffer) => {
    const named = Buffer.concat([Buffer.from(name), content]);
    const [length, checksum] = [Buffer.alloc(4), Buffer.alloc(4)];
    length.writeUInt32BE(content.length);
    checksum.writeUInt32BE(crc32(named));
    return Buffer.concat([length, named, checksum]);
  };
  const header = Buffer.alloc(13);
  header.writeUInt32BE(width, 0);
  header.writeUInt32BE(height, 4);
  // Eight bits of grey a pixel; each row begins with one byte more.
  header.set([8, 0, 0, 0, 0], 8);
  // Zeros serve both as black pixels and as the byte before each row, which then means no filter.
  // For 17,000 by 20 that is 17,001 × 20 = 340,020 bytes, which compress to very little.
  const rows = deflateSync(Buffer.alloc((width + 1) * height));
  const signature = Buffer.from([0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a]);
  const chunks = [chunk('IHDR', header), chunk('IDAT', rows), chunk('IEND', Buffer.alloc(0))];
  return { name: 'panorama.png', mimeType: 'image/png', buffer: Buffer.concat([signature, ...chunks]) };
}

test('a photo that no product takes is dark, says why, and stays out of every selection', async () => {
  const { page } = app();
  await page.evaluate(() => window.device?.deleteAll());
  const photo = photoFile('photo.jpg', { width: 400, height: 300, orientation: 1, creationTime: 0 });
  // Five files, of which four are taken: the text that calls itself notes.jpg is turned away. The
  // panorama is intact but 500 pixels wider than the 16,500 allowed.
  await dropFiles(
    photo,
    { ...photo, name: 'cut.jpg', buffer: photo.buffer.subarray(0, 900) },
    { ...photo, name: 'phone.heic', buffer: Buffer.from('\0\0\0\x18ftypheic\0\0\0\0mif1heic') },
    { ...photo, name: 'notes.jpg', buffer: Buffer.from('Call the lab about the calendar') },
    panorama(17_000, 20),
  );
  await page.getByText('4 photos added. Not a picture: notes.jpg.').waitFor();
  await openGallery();
  await openAlbum();
  const readPlaceholders = async () =>
    page.evaluate(
      async (ids) => {
        const answers = await Promise.all(ids.map((id) => fetch(`/device-photos/${id}?w=256`)));
        return answers.filter(({ headers }) => headers.has('x-placeholder')).length;
      },
      await readPhotoIds(page),
    );
  // Asks the photo addresses themselves how many answer with a placeholder, apart from how the
  // grid shows them.
  await expect.poll(readPlaceholders).toBe(2);
  expect(await cells().count()).toBe(4);

  const dark = cells().filter({ has: page.getByTestId('unselectable-photo') });
  expect(await dark.count()).toBe(2);
  await dark.first().tap();
  await page.getByText("Photo's width (17000) is greater than max value (16500)").waitFor();
  await dark.last().tap();
  await page.getByText('This photo is damaged and cannot be printed').waitFor();
  // The drag crosses the cells, dark ones included. Four cells less two dark ones leave 2, which
  // also shows that the taps before chose nothing.
  await swipe(page, { x: 20, y: 150 }, { x: 380, y: 280 });
  await seeCounter('2 / 500');
});

test('an empty gallery lets the person add photos', async () => {
  const { page } = app();
  await page.evaluate(() => window.device?.deleteAll());
  await openGallery();
  await see('No albums found');
  // Waiting starts together with the tap, since the event could otherwise pass before anybody
  // listens.
  const [dialog] = await Promise.all([page.waitForEvent('filechooser'), tap('Add Photos')]);
  await dialog.setFiles([photoFile('photo.jpg', { width: 400, height: 300, orientation: 1, creationTime: 0 })]);
  await button('Recent').getByText('1', { exact: true }).waitFor();
});

test('photos whose place is withheld can be chosen all the same', async () => {
  const { page } = app();
  await setPhotos(60);
  await page.evaluate(() => window.device?.withholdLocation(true));
  await openGallery();
  await openAlbum();
  await cells().nth(1).tap();
  await seeCounter('1 / 500');
  // The setting is put back for the tests that follow, as they use the same device.
  await page.evaluate(() => window.device?.withholdLocation(false));
});

test('20,000 photos: the thumb jumps, a drag selects and scrolls on, and a reload breaks no picture', async () => {
  const { page } = app();
  await setPhotos(20000);
  await openGallery();
  await openAlbum();
  // A pull to refresh chooses nothing on its way.
  await swipe(page, { x: 60, y: 200 }, { x: 200, y: 400 });
  await seeCounter('0 / 500');

  const readOffset = () => grid().evaluate(({ scrollTop }) => scrollTop);
  await swipe(page, { x: 100, y: 600 }, { x: 100, y: 400 });
  // The thumb hides when the list rests, so that goes on until the finger is there.
  await grid().evaluate((element) => {
    // One pixel every 100 milliseconds counts as scrolling but hardly moves the list. The first
    // pointerdown ends it, in the capture phase, before the thumb's own handlers can run.
    const scrolling = setInterval(() => element.scrollBy(0, 1), 100);
    window.addEventListener('pointerdown', () => clearInterval(scrolling), { capture: true, once: true });
  });
  const thumb = await page.getByTestId('fast-scroll-thumb').boundingBox();
  await swipe(page, { x: 384, y: (thumb?.y ?? 0) + 40 }, { x: 384, y: 450 });
  await expect.poll(readOffset).toBeGreaterThan(200_000);
  await seeAllPictures();

  const before = await readOffset();
  // The finger stays near the lower edge until the grid has scrolled 500 pixels further by itself,
  // and only then lifts.
  await swipe(page, { x: 40, y: 600 }, { x: 340, y: 735 }, () => expect.poll(readOffset).toBeGreaterThan(before + 500));
  const after = await readOffset();
  const counter = await page.getByTestId('photos-counter').innerText();
  expect(Number.parseInt(counter, 10)).toBeGreaterThan(12);
  // Counts the marks from the old offset to 600 pixels past the new one, so that the rows in sight
  // at the end are included. Their number must equal what the counter claims.
  expect(`${await countMarks(before, after + 600)} / 500`).toBe(counter);

  // The project is forgotten, the photos are not. They come even when the network fails first.
  const readers = /pictureWorker/;
  let requests = 0;
  // Only the first request fails, later ones pass.
  await page.context().route(readers, (route) => ((requests += 1) === 1 ? route.abort() : route.continue()));
  await page.reload();
  await see('Categories');
  await openGallery();
  await openAlbum();
  await seeAllPictures();
  // One failed request and one repetition: fewer would mean the failure was never met, more that
  // the script was fetched again needlessly.
  expect(requests).toBe(2);
  await page.context().unroute(readers);
});
