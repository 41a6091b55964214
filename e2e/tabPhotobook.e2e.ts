import type { Locator } from 'playwright-core';
import { beforeEach, expect, test } from 'vitest';
import { openProject } from './support/openProject';
import { passTime } from './support/passTime';
import { startApp } from './support/startApp';
import { tapHastily } from './support/tapHastily';
import { carry, swipe } from './support/touch';

const app = startApp();

/** Of 20 to 60 pages, which begins with 20. */
const quickBook = 21;
const button = (name: string) => app().page.getByRole('button', { name, exact: true });
const spreads = () => app().page.getByTestId('TabPhotobookProjectPageUI');
const seePage = (name: string) => expect.poll(() => app().page.getByTestId('page-name').innerText()).toBe(name);
const middleOf = async (element: Locator) => {
  const { x, y, width, height } = (await element.boundingBox())!;
  return { x: x + width / 2, y: y + height / 2 };
};

/** Their labels name the pages of a spread. The one that rests in the middle is 32 points wider than the others. */
const readSpreadInMiddle = () =>
  spreads().evaluateAll((found) => {
    const widths = found.map((spread) => spread.getBoundingClientRect().width);
    const [first, second] = [...widths].sort((a, b) => b - a);
    const largest = found[widths.indexOf(first!)];
    return first! - second! > 31.9 ? largest?.closest('[aria-label]')?.getAttribute('aria-label') : null;
  });
const seeInMiddle = (pages: string) => expect.poll(readSpreadInMiddle).toBe(pages);

const readPhotos = (slots: Locator) =>
  slots.evaluateAll((found) =>
    found.map((slot) => /device-photos\/([^?]+)/.exec(slot.querySelector('img')?.src ?? '')?.[1] ?? 'empty'),
  );

beforeEach(async () => {
  await openProject(app().page, { product: quickBook, photos: 20 });
  await seeInMiddle('Back Cover, Front Cover');
});

/** Each notch of the wheel is a spread. */
async function turnToFirstFreeSpread() {
  const { page } = app();
  await page.getByTestId('touch-shield').waitFor({ state: 'detached' });
  await page.mouse.move(195, 400);
  for (const pages of ['Inner Cover, Page 1', 'Page 2, Page 3']) {
    await page.mouse.wheel(0, 100);
    await seeInMiddle(pages);
  }
}

test('the list rests on a spread, and a tap on one of its pages leads to that page, where its photo is edited', async () => {
  const { page } = app();
  await swipe(page, { x: 195, y: 700 }, { x: 195, y: 200 });
  await expect.poll(readSpreadInMiddle).toMatch(/Page/);
  await page.mouse.move(195, 400);
  await page.mouse.wheel(0, -3000);
  await seeInMiddle('Back Cover, Front Cover');
  await turnToFirstFreeSpread();
  expect(await button('Edit').count(), 'options of spreads that are not in the middle').toBe(1);

  const middle = await middleOf(button('Page 2, Page 3'));
  await page.touchscreen.tap(middle.x + 100, middle.y);
  await seePage('Page: 3/20');
  const photo = page.getByTestId('TabEditorPageItem').nth(1).getByTestId('ImageSlotUI').nth(1);
  const readTurns = () => photo.evaluate((slot) => (slot.firstElementChild as HTMLElement).style.transform);
  const before = await readTurns();
  await photo.tap();
  await button('Rotate').tap();
  await button('Done').tap();
  await expect.poll(readTurns).not.toBe(before);
  await seePage('Page: 3/20');

  await button('Page: 4/20').tap();
  await seePage('Page: 4/20');
  await page.goBack();
  await seeInMiddle('Page 4, Page 5');
});

test('the spread in the middle stays there when the window is turned and narrowed', async () => {
  const { page } = app();
  await turnToFirstFreeSpread();
  // The list learns a moment later where it rests.
  await passTime(page, 500);
  for (const [width, height] of [
    [320, 700],
    [844, 390],
    [390, 844],
  ] as const) {
    await page.setViewportSize({ width, height });
    await passTime(page, 1000);
  }
  await seeInMiddle('Page 2, Page 3');
});

test('pages can be added up to the maximum and removed down to the minimum', async () => {
  const { page } = app();
  const seeMessage = (text: string) => page.getByText(text).waitFor();
  const shield = page.getByTestId('touch-shield');
  await turnToFirstFreeSpread();
  await button('Remove').tap();
  await seeMessage('Minimum number of pages reached');
  for (let pages = 20; pages <= 60; pages += 2) {
    await page.getByText(`${pages} pages`, { exact: true }).waitFor({ state: 'attached' });
    // Under it the button would be scrolled for, and lose its spread.
    await shield.waitFor({ state: 'detached' });
    await button('Add').tap();
  }
  await seeMessage('Maximum number of pages reached');
  await shield.waitFor({ state: 'detached' });
  // A hasty finger takes out one spread, not two.
  await tapHastily(page, () => button('Remove').tap());
  await page.getByText('58 pages', { exact: true }).waitFor({ state: 'attached' });
});

test('a spread that is held can be dragged to another place, and the editor goes on where it was put', async () => {
  const { page } = app();
  await button('Pages').tap();
  await button('Got it').tap();
  const cards = page.getByTestId('MovableSlide');
  const readCard = (index: number) => readPhotos(cards.nth(index).getByTestId('ImageSlotUI'));
  // Cards are drawn one after the other.
  await expect.poll(() => readCard(1)).toSatisfy((photos: string[]) => photos.length > 0 && !photos.includes('empty'));
  const [first, second] = [await readCard(0), await readCard(1)];

  // Away from the edges, where a held card scrolls the list.
  await page.getByTestId('SlidesOrderList').evaluate((list) => (list.scrollTop = 300));
  const [from, to] = [await middleOf(cards.nth(1)), await middleOf(cards.nth(0))];
  await carry(page, from, to);
  await expect.poll(async () => [await readCard(0), await readCard(1)]).toEqual([second, first]);

  await page.getByTestId('SlidesOrderList').evaluate((list) => (list.scrollTop = list.scrollHeight));
  const last = page.getByText('This page cannot be moved').last();
  await expect.poll(async () => (await last.boundingBox())?.y).toBeLessThan(844);
  await page.goBack();
  await seeInMiddle('Page 16, Page 17');
});

test('photos are moved, put back and taken out of the whole book in one place', async () => {
  const { page } = app();
  await button('Edit Photos').tap();
  await button('Got it').tap();
  const slots = page.getByTestId('ImageActionsProjectPageUI').nth(2).getByTestId('ImageSlotUI');
  const read = () => readPhotos(slots);
  await expect.poll(read).not.toContain('empty');
  const [first, second, third] = await read();

  await slots.nth(0).tap();
  await button('Move').tap();
  await slots.nth(1).tap();
  await expect.poll(read).toEqual([second, first, third]);

  const held = await middleOf(slots.nth(2));
  await carry(page, held, held);
  await page.getByTestId('DropTarget').first().waitFor();
  // Beside the pages.
  await page.touchscreen.tap(384, 400);
  await page.getByTestId('DropTarget').first().waitFor({ state: 'detached' });
  expect(await read()).toEqual([second, first, third]);

  await slots.nth(2).tap();
  await button('Delete').tap();
  await expect.poll(read).toEqual([second, first, 'empty']);
});
