import { expect, test } from 'vitest';
import { seeInPlace } from './support/seeInPlace';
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
  // They come with the carousel; before, the slides stand still.
  await page.getByTestId('CarouselDot').first().waitFor();
  await expect.poll(readMiddleSlide).toBeTruthy();
  const first = await readMiddleSlide();
  const frame = (await page.locator('body').boundingBox())!;
  const [x, y] = [frame.x + frame.width / 2, frame.y + 160];

  await page.mouse.move(x + 120, y);
  await page.mouse.down();
  await page.mouse.move(x - 120, y, { steps: 10 });
  await page.mouse.up();
  await expect.poll(readMiddleSlide).not.toBe(first);
  await expect.poll(readMiddleSlide).toBeTruthy();
  const second = await readMiddleSlide();
  expect(second).not.toBe(first);
  expect(path()).toBe('/');

  await page.mouse.wheel(-100, 0);
  await expect.poll(readMiddleSlide).toBe(first);

  await page.getByTestId('CarouselDot').nth(1).click();
  await expect.poll(readMiddleSlide).toBe(second);
  expect(path()).toBe('/');

  await page.mouse.click(x, y);
  await expect.poll(path).not.toBe('/');
});

test('one drag of the mouse selects a whole album and scrolls on its way', async () => {
  const { page, open } = app();
  await open('/product-card/51');
  // The device's own panel stands beside the body.
  const click = (name: string) => page.locator('body').getByRole('button', { name, exact: true }).last().click();
  await click('Add to Cart');
  await click('Recent');
  await page.getByText('Tap to select the photos you want to use').waitFor();
  await click('Next');
  await seeInPlace(page.getByText('Review Selection'));
  await click('Close');
  const grid = page.getByTestId('photo-grid');
  const first = (await grid.getByRole('button').first().boundingBox())!;
  const frame = (await grid.boundingBox())!;

  await page.mouse.move(first.x + 20, first.y + 20);
  await page.mouse.down();
  // Straight down at first, where a finger would scroll.
  await page.mouse.move(first.x + 20, frame.y + frame.height - 150, { steps: 5 });
  await page.mouse.move(frame.x + frame.width - 30, frame.y + frame.height - 5, { steps: 5 });
  const countChosen = async () => Number.parseInt(await page.getByTestId('photos-counter').innerText(), 10);
  // Of the 60 photos that are on every new device a few can't be printed.
  await expect.poll(countChosen, { timeout: 30_000 }).toBeGreaterThan(55);
  await page.mouse.up();
  expect(await countChosen()).toBeGreaterThan(55);
  // A press on the photo that the drag began on takes it out again.
  const count = await countChosen();
  await page.mouse.wheel(0, -10_000);
  await expect.poll(() => grid.evaluate((element) => element.scrollTop)).toBe(0);
  await page.mouse.click(first.x + 20, first.y + 20);
  await expect.poll(countChosen).toBe(count - 1);
});
