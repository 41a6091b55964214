/*
 * Drives the slide editor of a book by touch, in one browser page that all tests here share. A
 * test opens a project, brings the page it needs into view, then taps, holds or chooses, and
 * compares the photo ids read from the slots, in slot order, before and after. The app answers
 * late, so most results are polled for, and a plain read follows a wait that has settled the
 * state. Steps depend on what lies on top: a sheet has to be closed before the slide beneath it
 * can be touched.
 */
import type { Locator } from 'playwright-core';
import { beforeAll, expect, test } from 'vitest';
import { findPhoto, readPhotoIds } from './support/gallery';
import { openProject } from './support/openProject';
import { startApp } from './support/startApp';
import { moveFingers, swipe } from './support/touch';

const app = startApp();

const linenPhotobook = 12;
const yearbook = 13;
/**
 * Screens beneath the shown one stay in the page, so the last match is the one on top. `app()` is
 * called on each use because the page exists only once the hooks have run.
 */
const button = (name: string) => app().page.getByRole('button', { name, exact: true }).last();
const editor = () => app().page.getByTestId('SlideEditorScreen');
const slots = () => editor().getByTestId('ImageSlotUI');
const textOnPage = (text: string) => editor().getByRole('button', { name: text, exact: true });
/** The topmost one, and waits until it is gone: until then it takes all touches. */
async function closeSheet() {
  const buttons = app().page.getByRole('button', { name: 'close', exact: true });
  // Counted before the tap, and without waiting, so the sheet has to be open already. With two
  // stacked sheets the count goes from 2 to 1, and a second call closes the other.
  const count = await buttons.count();
  await buttons.last().tap();
  await expect.poll(() => buttons.count()).toBe(count - 1);
}

beforeAll(() => app().page.evaluate(() => window.device?.loadSamples(60)));

/** The photos of the slide by the order of its slots; empty ones count. */
const readPhotos = () =>
  slots().evaluateAll((found) =>
    found.map((slot) => /device-photos\/([^?]+)/.exec(slot.querySelector('img')?.src ?? '')?.[1] ?? 'empty'),
  );

/** The first spread of a new book: one photo on the left page, two photos with a text on the right one. */
async function openSpread() {
  const { page } = app();
  await openProject(page, { product: linenPhotobook, photos: 8 });
  await page.getByTestId('MoreButton').nth(1).tap();
  await button('Edit').tap();
  await editor().waitFor();
  await button('close').waitFor({ state: 'detached' });
  // A slot without its picture reads as "empty", and the tests take their starting order from
  // here.
  await expect.poll(readPhotos).not.toContain('empty');
}

async function hold(slot: Locator) {
  const { x, y, width, height } = (await slot.boundingBox())!;
  const finger = { x: x + width / 2, y: y + height / 2 };
  // Start and end are the same point, so the finger rests on the photo; a drop target shows that
  // the hold was taken.
  await swipe(app().page, finger, finger, () => editor().getByTestId('DropTarget').first().waitFor());
}

/** Scrolls from the left page to the right one, as a finger does. */
async function turnToRightPage() {
  // Above the slide: the room below it still grows when a sheet has just gone.
  await swipe(app().page, { x: 330, y: 130 }, { x: 40, y: 130 });
  // 200 is about the middle of the 390 pixel wide screen. This needs the placeholder text, so turn
  // the page before replacing it.
  await expect.poll(async () => (await textOnPage('Enter text').boundingBox())?.x).toBeLessThan(200);
}

async function openLayouts(side: 'left' | 'right') {
  const options = editor().getByRole('button', { name: 'Open slide options' });
  await options.nth(side === 'left' ? 0 : 1).tap();
  await button('Change Layout').tap();
  await app().page.getByTestId('LayoutThumbnail').first().waitFor();
}

test('a held photo changes places with the next one that is tapped; a tap beside the photos puts it back', async () => {
  const { page } = app();
  await openSpread();
  await turnToRightPage();
  const [first, second, third] = await readPhotos();

  await hold(slots().nth(1));
  await slots().nth(2).tap();
  // Slot 0 is on the left page, 1 and 2 are on the right: [A, B, C] becomes [A, C, B].
  await expect.poll(readPhotos).toEqual([first, third, second]);

  await hold(slots().nth(1));
  await page.touchscreen.tap(200, 790);
  await editor().getByTestId('DropTarget').first().waitFor({ state: 'detached' });
  expect(await readPhotos()).toEqual([first, third, second]);

  // The finger moves on and turns the page: the browser takes it over, and nobody hears that it is lifted.
  const { x, y, height } = (await slots().nth(1).boundingBox())!;
  // The height stays the same, so the move is purely sideways; going right brings back the left
  // page with slot 0.
  await moveFingers(page, [{ x: x + 20, y: y + height / 2 }], [{ x: 380, y: y + height / 2 }], undefined, 700);
  await slots().nth(0).tap();
  // The hold has to outlive the page turn: slot 1 held `third`, which now trades places with
  // `first` in slot 0.
  await expect.poll(readPhotos).toEqual([third, first, second]);
});

test('an end paper that is tapped gives way to the page beside it', async () => {
  const { page } = app();
  await openProject(page, { product: yearbook, photos: 3 });
  await page
    .getByTestId('SlideCard')
    .nth(1)
    .tap({ position: { x: 40, y: 100 } });
  // Without an index the locator has to match a single slot, or reading its box throws and the
  // poll tries again.
  await expect.poll(async () => (await slots().boundingBox())?.x).toBeLessThan(200);
});

test('the page shows each key at once, however long the text, and never an emoji', async () => {
  const { page } = app();
  await openSpread();
  await turnToRightPage();
  await textOnPage('Enter text').tap();
  const field = page.getByRole('textbox', { name: 'Enter your text' });
  await field.tap();
  for (const text of ['H', 'Ho', 'Home']) {
    // Types only what is new: "H", then "o", then "me", which makes "Home".
    await page.keyboard.type(text.at(-1) === 'e' ? 'me' : text.at(-1)!);
    await textOnPage(text).waitFor();
  }
  // 16 characters 125 times make 2000, far more than fits on one line.
  const words = ' again and again'.repeat(125);
  await page.keyboard.insertText(words);
  await page.keyboard.insertText('👩‍👩‍👧 ☀️!');
  const text = `Home${words} !`;
  // Of the emoji nothing may stay, not even joiners or variation selectors; the space and the "!"
  // between and after them do.
  await expect.poll(() => field.inputValue()).toBe(text);

  const shown = editor().getByRole('button', { name: /^Home again/ });
  await expect.poll(() => shown.textContent()).toBe(text);
  const [line, slide] = await Promise.all([shown.boundingBox(), editor().getByTestId('SlideUI').boundingBox()]);
  expect(line!.x + line!.width).toBeLessThanOrEqual(slide!.x + slide!.width);

  // Letters keep their proportion to the page, whatever the window does.
  const readProportion = async () => {
    const letters = await shown
      .locator('div')
      .evaluate((element) => Number.parseFloat(getComputedStyle(element).fontSize));
    return letters / (await editor().getByTestId('SlideUI').boundingBox())!.width;
  };
  const proportion = await readProportion();
  await page.setViewportSize({ width: 320, height: 700 });
  await expect.poll(async () => (await editor().getByTestId('SlideUI').boundingBox())!.width).toBe(576);
  // Polled because the letters may follow the new width later than the slide does; four digits
  // allow a difference below 0.00005.
  await expect.poll(readProportion).toBeCloseTo(proportion, 4);

  // Turned on its side, a small phone is nearly twice as wide, and still shows the same page.
  await page.setViewportSize({ width: 568, height: 320 });
  const readLeft = async () => (await editor().getByTestId('SlideUI').boundingBox())!.x;
  // This is -520: a spread 1104 wide then ends at 584, 16 past the window's edge, so its right
  // page is the one in sight.
  await expect.poll(readLeft).toBe(16 + 568 - 1104);
  // Later tests share this page, and their touch points are meant for this size.
  await page.setViewportSize({ width: 390, height: 844 });
});

test('each page takes a layout of its own, one at a time, and keeps its photos and words', async () => {
  const { page, allowErrors } = app();
  await openSpread();
  const [left] = await readPhotos();
  // Those whose layout has arrived.
  const thumbnails = page.locator('[data-testid=LayoutThumbnail][aria-busy=false]');
  const tag = (name: string) => page.getByRole('radio', { name, exact: true });
  const seeChosen = (index: number) =>
    expect.poll(() => thumbnails.nth(index).getAttribute('aria-checked')).toBe('true');

  await openLayouts('left');
  await tag('2').tap();
  // The index counts only thumbnails that have arrived, so tapping sooner could hit different
  // layouts as more come in.
  await thumbnails.nth(2).waitFor();
  // Three quick taps.
  for (const index of [0, 1, 0]) await thumbnails.nth(index).tap();
  // Two slots on the left page now, and still two on the right.
  await expect.poll(readPhotos).toHaveLength(4);
  expect(await page.locator('[data-testid=LayoutThumbnail][aria-checked=true]').count()).toBe(1);
  expect(await readPhotos()).toContain(left);
  await closeSheet();
  await closeSheet();

  await turnToRightPage();
  await textOnPage('Enter text').tap();
  await page.getByRole('textbox', { name: 'Enter your text' }).fill('Home again');
  await closeSheet();
  await openLayouts('right');
  await tag('3').tap();
  await thumbnails.nth(3).tap();
  await seeChosen(3);
  await textOnPage('Home again').waitFor();
  const photos = await readPhotos();
  // Two on the left and three on the right; this list is also what the failed change below is
  // compared with.
  expect(photos).toHaveLength(5);

  // The page that layouts are brought up to date by is gone.
  allowErrors(/./);
  await page.evaluate(() => document.querySelector('iframe[src$="/standaloneWebApi/api.html"]')?.remove());
  await thumbnails.nth(0).tap();
  await page.getByText('Something went wrong. Please try again.').waitFor();
  // The failed layout must leave no trace: the choice is back at 3, and photos and words are as
  // before.
  await seeChosen(3);
  expect(await readPhotos()).toEqual(photos);
  await textOnPage('Home again').waitFor();
});

test('a photo that is used twice is replaced in one place only', async () => {
  const { page } = app();
  await openSpread();
  const [left] = await readPhotos();
  await turnToRightPage();
  await openLayouts('right');
  await page.getByRole('radio', { name: '3', exact: true }).tap();
  await page.locator('[data-testid=LayoutThumbnail][aria-busy=false]').first().tap();
  // The right page has two photos for three slots, so one stays empty.
  await expect.poll(readPhotos).toContain('empty');
  await closeSheet();
  await closeSheet();

  const choose = async (isWanted: (photoId: string) => boolean) => {
    await button('Recent').tap();
    await page.getByTestId('photo-grid').getByRole('button').first().waitFor();
    const wanted = (await readPhotoIds(page)).find(isWanted)!;
    await findPhoto(page, wanted).tap();
    await page.waitForURL(/slide-editor|image-editor/);
    return wanted;
  };
  // Slots and photos share one order: for [A, B, C, empty] this is 3, and `nth(3)` is the empty
  // slot.
  const place = (await readPhotos()).indexOf('empty');
  const seeInPlace = (photoId: string | undefined) =>
    expect.poll(async () => (await readPhotos())[place]).toBe(photoId);
  await slots().nth(place).tap();
  await choose((photoId) => photoId === left);
  await seeInPlace(left);

  const used = await readPhotos();
  await slots().nth(place).tap();
  await button('Change Photo').tap();
  // A photo that is in no slot yet, so that seeing it in place proves the replacement.
  const other = await choose((photoId) => !used.includes(photoId));
  if (page.url().includes('image-editor')) await button('Done').tap();
  await seeInPlace(other);
  // Had both uses been replaced, this photo would be gone from the list.
  expect(await readPhotos()).toContain(left);
});
