/*
 * Puts photos on the pretended device, reads them back through window.device and the addresses
 * under /device-photos, and measures the pictures once the browser has decoded them. All tests
 * share one page, and their order matters: the first one empties the device, and the third expects
 * just its own eight photos there. The test that narrows the window makes it wide again at the
 * end, since later tests wait for the panel beside the app.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type OpenApp, openApp } from './support/openApp';
import { photoFile } from './support/photoFiles';

let app: OpenApp;
/**
 * A function, because the page does not exist until beforeAll has run.
 */
const panel = () => app.page.getByRole('complementary', { name: 'Device' });
beforeAll(async () => {
  app = await openApp({ width: 1280, height: 844 });
  await panel().waitFor();
});
// If opening fails, app is still undefined; the question mark keeps this from adding a second
// error to the first.
afterAll(() => app?.close());

const addFiles = async (files: Parameters<typeof app.page.setInputFiles>[1]) => {
  await app.page.setInputFiles('[data-testid=device-files]', files);
  // The notice is the sign that the files have been dealt with, and its text tells how many were
  // taken and which were refused.
  const notice = app.page.getByText(/added\./);
  await notice.waitFor();
  return notice.innerText();
};

/** Name, size on the record, and the shapes of the small picture and of the file once decoded. */
const readPictures = () =>
  app.page.evaluate(async () => {
    const photos = (await window.device?.photos()) ?? [];
    // createImageBitmap turns a picture as its orientation tag says, so the shapes measured here
    // are those that a viewer sees.
    const decode = async (uri: string) => createImageBitmap(await (await fetch(uri)).blob());
    return Promise.all(
      photos.map(async ({ id, filename, width, height }) => {
        const [small, whole] = [await decode(`/device-photos/${id}?w=256`), await decode(`/device-photos/${id}`)];
        // Width by height, rounded to two places: 300 by 400 gives 0.75, and 400 by 300 gives
        // 1.33. Rounding evens out small pictures whose sides are not exact.
        const shape = (picture: ImageBitmap) => Number((picture.width / picture.height).toFixed(2));
        return { filename, size: [width, height], shapes: [shape(small), shape(whole)] };
      }),
    );
  });

test('a new device has photos that can be seen; one that somebody has emptied stays empty', async () => {
  const { page } = app;
  const pictures = await page.evaluate(async () => {
    const photos = (await window.device?.photos()) ?? [];
    const answers = await Promise.all(photos.map(({ id }) => fetch(`/device-photos/${id}?w=256`)));
    // A damaged photo is answered too, but with a placeholder that its header gives away, so it is
    // not counted.
    return answers.filter(({ ok, headers }) => ok && !headers.has('x-placeholder')).length;
  });
  // Of sixty photos one is damaged.
  expect(pictures).toBe(59);
  await page.evaluate(() => window.device?.deleteAll());
  await page.reload();
  await page.getByText('There are no photos on this device.').waitFor();
});

test('the panel lies over the app only for somebody who wants it there', async () => {
  const { page } = app;
  await page.setViewportSize({ width: 700, height: 844 });
  await panel().waitFor({ state: 'detached' });
  // Opened by hand, the panel stays at this narrow width. Once the window has been wide, that wish
  // no longer holds, and narrowing it again closes the panel.
  await page.getByLabel('Open the device panel').click();
  await panel().waitFor();
  await page.setViewportSize({ width: 1280, height: 844 });
  // The panel stays where it was; the page has to have seen the width before it changes again.
  await page.waitForFunction(() => window.innerWidth === 1280);
  // The first frame can still belong to the old layout; by the second the page has drawn the wide
  // one.
  await page.evaluate(() => new Promise((done) => requestAnimationFrame(() => requestAnimationFrame(done))));
  await page.setViewportSize({ width: 700, height: 844 });
  await panel().waitFor({ state: 'detached' });
  await page.setViewportSize({ width: 1280, height: 844 });
  await panel().waitFor();
});

test('photos held in any way are shown upright, newest first, also after a reload and a forced one', async () => {
  // These are the eight orientations of EXIF. From 5 on the picture lies on its side and its width
  // and height change places, which is why those are upright here. Each photo is a day younger
  // than the one before, so number 8 has to come first.
  const files = [1, 2, 3, 4, 5, 6, 7, 8].map((orientation) => {
    const [width, height] = orientation > 4 ? [300, 400] : [400, 300];
    return photoFile(`${orientation}.jpg`, {
      width,
      height,
      orientation,
      creationTime: Date.UTC(2025, 0, orientation),
    });
  });
  expect(await addFiles(files)).toBe('8 photos added.');

  const upright = { size: [300, 400], shapes: [0.75, 0.75] };
  const level = { size: [400, 300], shapes: [1.33, 1.33] };
  const expected = [8, 7, 6, 5, 4, 3, 2, 1].map((orientation) => ({
    filename: `${orientation}.jpg`,
    ...(orientation > 4 ? upright : level),
  }));
  expect(await readPictures()).toEqual(expected);

  await app.page.reload();
  await panel().waitFor();
  expect(await readPictures()).toEqual(expected);

  // A forced reload leaves the page without its service worker at first.
  const session = await app.page.context().newCDPSession(app.page);
  // The wait for the load starts together with the reload, so the event cannot pass unseen.
  await Promise.all([app.page.waitForEvent('load'), session.send('Page.reload', { ignoreCache: true })]);
  await panel().waitFor();
  expect(await readPictures()).toEqual(expected);
});

test('a large copy of a photo goes with it', async () => {
  const notice = await addFiles(photoFile('large.jpg', { width: 1600, height: 1200, orientation: 1, creationTime: 0 }));
  expect(notice).toBe('1 photo added.');
  // Asked for w=512, a photo of 1600 by 1200 comes back 512 high and about 683 wide, so the number
  // sets the shorter side. Reading it twice adds one copy to the cache, and deleting the photo
  // takes that copy away: 512, 1, 0.
  const [length, ...copies] = await app.page.evaluate(async () => {
    const countCopies = async () => (await (await caches.open('device-photo-copies')).keys()).length;
    const id = (await window.device?.photos())?.find(({ filename }) => filename === 'large.jpg')?.id ?? '';
    const before = await countCopies();
    const read = async () => createImageBitmap(await (await fetch(`/device-photos/${id}?w=512`)).blob());
    const { height } = await read();
    await read();
    const between = await countCopies();
    await window.device?.deletePhotos([id]);
    return [height, between - before, (await countCopies()) - before];
  });
  expect([length, ...copies]).toEqual([512, 1, 0]);
});

test('nothing but pictures is taken in, and a damaged picture stands behind a placeholder', async () => {
  const page = Buffer.from('<!doctype html><script>document.title = "taken over"</script>');
  const whole = photoFile('cut.jpg', { width: 400, height: 300, orientation: 1, creationTime: 0 });
  // The first file is a web page under the name and type of a picture, and is refused for its
  // content. The second keeps the first 900 bytes of a real photo: enough to be taken in, too
  // little to be drawn.
  const notice = await addFiles([
    { name: 'holiday.jpg', mimeType: 'image/jpeg', buffer: page },
    { ...whole, buffer: whole.buffer.subarray(0, 900) },
  ]);
  expect(notice).toBe('1 photo added. Not a picture: holiday.jpg.');

  // The small picture has to be made from the damaged file, so a placeholder stands in for it. The
  // whole one is handed out as image/jpeg, and nosniff keeps the browser from reading it as
  // another type.
  const answers = await app.page.evaluate(async () => {
    const damaged = (await window.device?.photos())?.find(({ filename }) => filename === 'cut.jpg');
    const small = await fetch(`/device-photos/${damaged?.id}?w=256`);
    const whole = await fetch(`/device-photos/${damaged?.id}`);
    return [
      small.headers.has('x-placeholder'),
      whole.headers.get('content-type'),
      whole.headers.get('x-content-type-options'),
    ];
  });
  expect(answers).toEqual([true, 'image/jpeg', 'nosniff']);
});
