import { beforeAll, expect, test } from 'vitest';
import { areDrawn } from './support/areDrawn';
import { openGallery } from './support/openProject';
import { seeBriefly } from './support/seeBriefly';
import { seeInPlace } from './support/seeInPlace';
import { startApp } from './support/startApp';
import { swipe } from './support/touch';

const app = startApp();
/** For so many photos, on a busy machine. */
const soon = { timeout: 300_000 };

/** It makes itself of the chosen photos, of up to 60 pages. */
const classicPhotobook = 11;
const button = (name: string) => app().page.getByRole('button', { name, exact: true }).last();
const message = 'Some photos are no longer available';
const list = () => app().page.getByTestId('SlideList');

beforeAll(() => app().page.evaluate(() => window.device?.loadSamples(200)));

/** One finger, which the grid follows while it rests at the edge. */
async function chooseAlbum() {
  const { page } = app();
  await button('Recent').tap();
  await page.getByText('Tap to select the photos you want to use').waitFor();
  await button('Next').tap();
  await seeInPlace(page.getByText('Review Selection'));
  await button('Close').tap();
  const countChosen = async () => Number.parseInt(await page.getByTestId('photos-counter').last().innerText(), 10);
  await swipe(page, { x: 40, y: 500 }, { x: 340, y: 735 }, () => expect.poll(countChosen, soon).toBeGreaterThan(170));
}

/** Scrolls from the cover to the end. Answers the photos by slide, and how often a slot in sight had none. */
const flickThrough = () =>
  list().evaluate(async (element) => {
    const photos = new Map<string, string[]>();
    const { top, bottom } = element.getBoundingClientRect();
    let plusSigns = 0;
    element.scrollTop = 0;
    for (let isAtEnd = false; !isAtEnd; element.scrollTop += 100) {
      isAtEnd = element.scrollTop + element.clientHeight >= element.scrollHeight - 1;
      await new Promise(requestAnimationFrame);
      for (const card of element.querySelectorAll('[data-testid=SlideCard]')) {
        const place = card.getBoundingClientRect();
        if (place.bottom < top || place.top > bottom) continue;
        const found = Array.from(
          card.querySelectorAll('[data-testid=ImageSlotUI]'),
          (slot) => /device-photos\/([^?]+)/.exec(slot.querySelector('img')?.src ?? '')?.[1] ?? 'empty',
        );
        plusSigns += found.filter((photo) => photo === 'empty').length;
        photos.set(card.ariaLabel!, found);
      }
    }
    return { plusSigns, photos: [...photos.values()] };
  });

/** Of the slots in sight and around it. */
const arePicturesThere = () => areDrawn(list().getByTestId('ImageSlotUI').locator('img'));

test('a long book loses no photo to a quick finger or a lost network, and only that one which the device has lost', async () => {
  const { page, open, allowErrors } = app();
  // The picture of the deleted photo, and whatever else is asked for without a network.
  allowErrors(/status of 404|ERR_INTERNET_DISCONNECTED/);
  await open(`/product-card/${classicPhotobook}`);
  await openGallery(page);
  await chooseAlbum();
  await button('Next').tap();
  await list().waitFor(soon);
  expect(await page.getByTestId('editor-count').innerText(), 'pages').toBe('60');

  await page.context().setOffline(true);
  const { plusSigns, photos } = await flickThrough();
  expect(plusSigns).toBe(0);
  expect(photos).toHaveLength(32);
  expect(new Set(photos.flat()).size).toBeGreaterThan(165);
  await expect.poll(arePicturesThere, soon).toBe(true);
  await page.context().setOffline(false);
  expect(await flickThrough()).toEqual({ plusSigns, photos });

  // Otherwise the browser shows what it remembers.
  const session = await page.context().newCDPSession(page);
  await session.send('Network.enable');
  await session.send('Network.setCacheDisabled', { cacheDisabled: true });
  const deleted = photos[16]![0]!;
  await page.evaluate((id) => window.device?.deletePhotos([id]), deleted);
  const lookForIt = async () => {
    await flickThrough();
    await list().evaluate((element) => (element.scrollTop = element.scrollHeight / 2));
  };
  await Promise.all([seeBriefly(page, message, soon), lookForIt()]);
  await page.getByText(message).waitFor({ state: 'detached' });
  const left = photos.map((slide) => slide.map((photo) => (photo === deleted ? 'empty' : photo)));
  expect((await flickThrough()).photos).toEqual(left);
  expect(await page.getByText(message).count()).toBe(0);
});
