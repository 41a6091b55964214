import { expect, test } from 'vitest';
import { startApp } from './support/startApp';

const app = startApp({ width: 1280, height: 900 });

const path = () => new URL(app().page.url()).pathname;

/** The name of the slide in the middle of the home screen's carousel, once it rests there. */
async function readMiddleSlide() {
  const { page } = app();
  const slides = page.getByRole('button', { name: /^Shop now banner/ });
  const frame = (await page.locator('body').boundingBox())!;
  for (const slide of await slides.all()) {
    const box = await slide.boundingBox();
    if (box && Math.abs(box.x + box.width / 2 - frame.x - frame.width / 2) < 1) return slide.getAttribute('aria-label');
  }
  return null;
}

test('a mouse turns a carousel by dragging, by its wheel and by the dots, and presses nothing on the way', async () => {
  const { page } = app();
  await expect.poll(readMiddleSlide).toBeTruthy();
  const first = await readMiddleSlide();
  const frame = (await page.locator('body').boundingBox())!;
  const [x, y] = [frame.x + frame.width / 2, frame.y + 160];

  await page.mouse.move(x + 80, y);
  await page.mouse.down();
  await page.mouse.move(x - 80, y, { steps: 10 });
  await page.mouse.up();
  await expect.poll(readMiddleSlide).not.toBe(first);
  await expect.poll(readMiddleSlide).toBeTruthy();
  const second = await readMiddleSlide();
  expect(path()).toBe('/');

  // Two notches of one stroke.
  await page.mouse.wheel(-100, 0);
  await page.mouse.wheel(-100, 0);
  await expect.poll(readMiddleSlide).toBe(first);

  await page.getByTestId('CarouselDot').nth(1).click();
  await expect.poll(readMiddleSlide).toBe(second);
  expect(path()).toBe('/');

  await page.mouse.click(x, y);
  await expect.poll(path).not.toBe('/');
});
