/*
 * Checks the crop screen of the editor: that a photo follows fingers, mouse and wheel, that a crop
 * is kept or discarded as asked, and where Back and focus lead after a photo is replaced or lost.
 * Positions are compared as parts of the photo and not of the screen, so partAt is read before a
 * gesture and expectPart checks the same part afterwards. Because the crop moves by itself after a
 * gesture, settle comes between a gesture and the next reading.
 */
import { expect, test } from 'vitest';
import { areDrawn } from './support/areDrawn';
import { holdPhotos } from './support/holdPhotos';
import { openProject } from './support/openProject';
import { passTime } from './support/passTime';
import { startApp } from './support/startApp';
import { moveFingers } from './support/touch';

const app = startApp();

const button = (name: string) => app().page.getByRole('button', { name, exact: true }).last();
const path = () => new URL(app().page.url()).pathname;
/**
 * Compares the whole path, because the crop screen's address begins with the editor's. It polls,
 * as a change of screen takes time.
 */
const arriveAt = (wanted: string) => expect.poll(path).toBe(wanted);
const photo = () => app().page.getByTestId('CroppedPhoto');

const editor = '/editor/presentation';
const cropScreen = `${editor}/image-editor`;

interface Point {
  readonly x: number;
  readonly y: number;
}

/** Which part of the photo lies there, in thousandths of its size. */
async function partAt({ x, y }: Point) {
  // The box grows and moves with the photo, so the result depends on neither zoom nor place. For a
  // box from -50 with a width of 500, the point 200 gives 250 / 500, or 500 thousandths.
  const box = (await photo().boundingBox())!;
  return [(x - box.x) / box.width, (y - box.y) / box.height].map((part) => Math.round(part * 1000));
}

/**
 * Takes the worse of the two axes and allows 3 thousandths, which is 1.5 points on a photo 500
 * wide. It polls because the photo may lag behind the gesture.
 */
const expectPart = (point: Point, part: readonly number[]) => {
  const message = `how far the photo slipped from ${part.join(', ')}`;
  const readDistance = async () =>
    Math.max(...(await partAt(point)).map((value, axis) => Math.abs(value - part[axis]!)));
  return expect.poll(readDistance, { message }).toBeLessThanOrEqual(3);
};

/** A crop moves to its place by itself when the fingers are gone. */
const settle = () => passTime(app().page, 800);

/** What the list of saved projects shows. */
const readThumbnail = () =>
  app().page.evaluate(async () => {
    const files = await caches.open('device-files');
    // Takes the first thumbnail it finds, and gives undefined until one has been written.
    const file = (await files.keys()).find(({ url }) => url.endsWith('-thumbnail.jpg'));
    // Reading a picture as text is good enough here, since it is just compared with an earlier
    // reading.
    return file && (await (await files.match(file))!.text());
  });

async function openCrop() {
  await app().page.getByRole('button', { name: 'Photo slot with image' }).first().tap();
  await arriveAt(cropScreen);
  await photo().waitFor();
  // Readings taken before the photo has come to rest would be wrong.
  await settle();
}

test('a photo stays under fingers, mouse and wheel, and comes back as it was cropped', async () => {
  const { page } = app();
  await openProject(page, { product: 51, photos: 3 });
  await openCrop();

  const fingers = [
    { x: 150, y: 380 },
    { x: 240, y: 440 },
  ];
  // The centre stays at 195, 410 while the distances grow from 90 × 60 to 190 × 126, so both axes
  // widen by about 2.1 and the fingers keep to one line.
  const spread = [
    { x: 100, y: 347 },
    { x: 290, y: 473 },
  ];
  const pinched = await Promise.all(fingers.map(partAt));
  // The checks run within the gesture, because afterwards the crop may move to its place and the
  // fingers' points no longer tell anything.
  await moveFingers(page, fingers, spread, async () => {
    await expectPart(spread[0]!, pinched[0]!);
    await expectPart(spread[1]!, pinched[1]!);
  });
  await settle();

  const held = await partAt({ x: 200, y: 400 });
  await moveFingers(page, [{ x: 200, y: 400 }], [{ x: 160, y: 420 }], () => expectPart({ x: 160, y: 420 }, held));
  await settle();

  const mouse = { x: 230, y: 420 };
  const pointed = await partAt(mouse);
  await page.mouse.move(mouse.x, mouse.y);
  // Three separate turns, so that a small slip in each would add up and be noticed.
  for (let turn = 0; turn < 3; turn += 1) await page.mouse.wheel(0, -100);
  await settle();
  await expectPart(mouse, pointed);

  // With a changed crop Back must not leave the screen. The path is read after a pause, so that a
  // late departure would show too.
  await page.goBack();
  await settle();
  await arriveAt(cropScreen);
  // Two points far apart fix both the place and the zoom. One alone would miss a change of size
  // around it.
  const corners = await Promise.all(
    [
      { x: 20, y: 300 },
      { x: 370, y: 500 },
    ].map(partAt),
  );
  await button('Done').tap();
  await arriveAt(editor);
  await openCrop();
  await expectPart({ x: 20, y: 300 }, corners[0]!);
  await expectPart({ x: 370, y: 500 }, corners[1]!);

  // Rotating makes a change worth asking about. Cancel has to stay on the screen, and Discard has
  // to leave it without keeping the rotation.
  await button('Rotate').tap();
  await button('Close editor').tap();
  await button('Cancel').tap();
  await arriveAt(cropScreen);
  await button('Close editor').tap();
  await button('Discard').tap();
  await arriveAt(editor);
  await openCrop();
  await expectPart({ x: 20, y: 300 }, corners[0]!);
});

test('the picture of a project shows what was changed on screens that cover it', async () => {
  const { page } = app();
  // readThumbnail takes the first match, so thumbnails of earlier projects have to go.
  await page.evaluate(() => caches.delete('device-files'));
  await openProject(page, { product: 51, photos: 3 });
  await expect.poll(readThumbnail).toBeTruthy();
  // Read after the first one exists, or the comparison below would pass merely because a picture
  // appeared.
  const before = await readThumbnail();
  await openCrop();
  await button('Rotate').tap();
  await settle();
  await button('Done').tap();
  await arriveAt(editor);
  await expect.poll(readThumbnail).not.toBe(before);
});

test('on a touch screen, too, keys go on at the photo that was edited, and no ring shows before', async () => {
  await openProject(app().page, { product: 61, photos: 1 });
  await openCrop();
  await button('Done').tap();
  await arriveAt(editor);
  const slot = button('Photo slot with image');
  // The slot gets its focus back after the crop screen has gone, hence the polling.
  await expect.poll(() => slot.evaluate((element) => element === document.activeElement)).toBe(true);
  // Focus alone shows no ring. The browser draws it where :focus-visible matches, which should
  // wait for a key.
  expect(await slot.evaluate((element) => element.matches(':focus-visible'))).toBe(false);
});

test('after a photo was replaced, the browser’s Back leads to where it was shown', async () => {
  const { page } = app();
  await openProject(page, { product: 61, photos: 1 });
  await openCrop();
  await button('Change Photo').tap();
  await button('Recent').tap();
  // Keys reach no header of a screen that is covered.
  const covered = page.getByLabel('Close editor');
  // Asks for focus directly, as the Tab key would. A covered screen has to refuse it.
  await covered.focus();
  expect(await covered.evaluate((element) => element === document.activeElement)).toBe(false);
  await page.getByTestId('photo-grid').getByRole('button').nth(3).tap();
  await arriveAt(cropScreen);
  await settle();
  // One step is enough: the photo lists must not remain in the history between the crop screen and
  // the editor.
  await page.goBack();
  await arriveAt(editor);
});

test('whoever leaves the photos before the chosen one is there keeps the old one, and can choose again', async () => {
  const { page } = app();
  await openProject(page, { product: 61, photos: 1 });
  await openCrop();
  const readPhoto = () => photo().locator('img').last().getAttribute('src');
  const before = await readPhoto();
  const cells = page.getByTestId('photo-grid').getByRole('button');
  // Read by choose at each call, so assigning another cell changes what is tapped next.
  let wanted = cells.nth(4);
  const choose = async () => {
    await wanted.tap();
    // A busy cell shows that its photo is still on the way, which the tests below depend on.
    await expect.poll(() => wanted.getAttribute('aria-busy')).toBe('true');
  };
  await button('Change Photo').tap();
  await button('Recent').tap();
  const photos = await holdPhotos(page);
  await choose();
  // Two steps, out of the opened album and out of the photos, while the chosen photo is still
  // held.
  await page.goBack();
  await page.goBack();
  await arriveAt(cropScreen);
  await photos.release();
  // The late photo gets time to do harm, so the path and picture checked next show that it was
  // ignored.
  await settle();
  await arriveAt(cropScreen);
  expect(await readPhoto()).toBe(before);

  await button('Change Photo').tap();
  await button('Recent').tap();
  wanted = cells.nth(5);
  const otherPhotos = await holdPhotos(page);
  await choose();
  // A long press opens the preview, and a tap near its corner closes it. The cell is no longer
  // busy then, so the earlier choice has been dropped.
  await wanted.click({ delay: 500 });
  await button('Photo preview area').tap({ position: { x: 20, y: 20 } });
  await expect.poll(() => wanted.getAttribute('aria-busy')).toBe('false');
  await choose();
  // The photo is there for both taps at once.
  await otherPhotos.release();
  await arriveAt(cropScreen);
  await settle();
  // Checked again after a pause, because two photos arriving together could lead back twice and
  // end up in the editor.
  await arriveAt(cropScreen);
  expect(await readPhoto()).not.toBe(before);
});

test('a photo that was deleted on the device leaves its slot empty instead of a black crop screen', async () => {
  const { page, allowErrors } = app();
  allowErrors(/404/);
  await openProject(page, { product: 61, photos: 1 });
  // A picture that is still on the way would tell of the loss before the tap.
  const pictures = page.getByTestId('ImageSlotUI').locator('img');
  await pictures.first().waitFor();
  // Each picture must be drawn and not just present in the page.
  await expect.poll(() => areDrawn(pictures)).toBe(true);
  // Deletes the first photo of the device, which has to be the one that the project uses.
  await page.evaluate(async () => window.device?.deletePhotos([(await window.device.photos())[0]!.id]));
  await button('Photo slot with image').tap();
  await page.getByText('Some photos are no longer available').waitFor();
  // The loss is noticed on the tap, and the customer ends up in the editor with a slot that can be
  // filled again.
  await arriveAt(editor);
  await button('Empty photo slot').waitFor();
});
