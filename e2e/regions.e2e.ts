/*
 * Checks the language and region of the shop: what a new visitor gets from the browser's setting,
 * how the region is changed in the app, and whether German words fit on a small phone. The first
 * and the last test open browser contexts of their own beside the shared page and close them even
 * on failure. The one between works on the shared page and ends there in German.
 */
import { expect, test } from 'vitest';
import { signIn } from './support/signIn';
import { startApp } from './support/startApp';

const app = startApp();

const button = (name: string) => app().page.getByRole('button', { name, exact: true });
const path = () => new URL(app().page.url()).pathname;

// The part after the hyphen does not get in the way, as `en-US` meets the same shop as `en`.
// Swedish and Japanese end up in English, which is what other languages fall back to.
test.each([
  ['en-US', 'en', 'Categories'],
  ['en', 'en', 'Categories'],
  ['de', 'de', 'Kategorien'],
  ['fr', 'fr', 'Catégories'],
  ['sv-SE', 'en', 'Categories'],
  ['ja-JP', 'en', 'Categories'],
])('a browser set to "%s" meets the shop in the language "%s"', async (locale, language, heading) => {
  // A locale can be given only when a context is made. A new context also starts with empty
  // storage, so no region chosen earlier can decide the language.
  const context = await app().page.context().browser()!.newContext({ locale });
  try {
    const page = await context.newPage();
    await page.goto(app().address);
    // The question for the photos stands before it.
    await page.getByText(heading, { exact: true }).waitFor({ state: 'attached' });
    // Read once and without polling, which is possible because the heading in that language is
    // already there.
    expect(await page.evaluate(() => document.documentElement.lang)).toBe(language);
  } finally {
    await context.close();
  }
});

test('the region can be changed in the app, which starts again in its language', async () => {
  const { page, open } = app();
  await button('Open menu').tap();
  await page.getByRole('link', { name: 'United Kingdom' }).tap();
  await button('Germany').waitFor();
  // The region in use cannot be chosen again.
  expect(await button('United Kingdom').isDisabled()).toBe(true);

  // Whoever thinks better of it changes nothing.
  for (const way of ['Cancel', 'Go back']) {
    await button('Germany').tap();
    await button(way).tap();
    // The confirmation has to be gone before the next round, or its buttons could still be found
    // there.
    await button(way).waitFor({ state: 'detached' });
    await expect.poll(path).toBe('/region');
  }

  await button('Germany').tap();
  await button('Confirm').tap();
  await button('Fotobücher').waitFor();
  await expect.poll(path).toBe('/');

  // A region that no list offers.
  await open('/region/confirmation?region=us');
  await page.getByText('Etwas ist schiefgelaufen. Bitte versuche es noch einmal.').waitFor();
  // A region that is refused leads back to the list and changes nothing: both the message and the
  // names of the countries stay German.
  await button('Deutschland').waitFor();
  await expect.poll(path).toBe('/region');
});

test('German words are whole on the buttons of a small phone', async () => {
  const viewport = { width: 320, height: 640 };
  const context = await app().page.context().browser()!.newContext({ locale: 'de', viewport });
  try {
    const page = await context.newPage();
    const seeWholeWords = async () => {
      for (const word of ['Abbrechen', 'Bestätigen']) {
        // `scrollWidth` measures the content and `clientWidth` the room for it. A word of 130 in a
        // box of 118 gives 12 hidden points, and a whole one gives 0.
        const readHidden = () =>
          page
            .getByText(word, { exact: true })
            .last()
            .evaluate(({ scrollWidth, clientWidth }) => scrollWidth - clientWidth);
        await expect.poll(readHidden, { message: `hidden points of "${word}"` }).toBe(0);
      }
    };
    await page.goto(`${app().address}/region/confirmation?region=pl`);
    await seeWholeWords();
    await page.goto(`${app().address}/profile`);
    await signIn(page);
    await page.getByText('Persönliche Daten', { exact: true }).click();
    await page.getByRole('button', { name: 'Geburtsdatum' }).click();
    // Both words stand in this dialog too, so it must be open before they are measured again.
    await page.getByText('Geburtsdatum wählen').waitFor();
    await seeWholeWords();

    await app().control('purchases', { email: 'anna@example.com', count: 3 });
    // Keeps the real answer but adds an address for tracking and a long provider name in one word.
    // This puts the tracking button under test in little space, and it must be set before the
    // purchases are opened.
    await page.route('**/account/history/*', async (route) => {
      const response = await route.fetch();
      const json = await response.json();
      json.delivery.tracking_url = 'https://post.example/1';
      json.delivery.provider.name = 'Paketautomat';
      await route.fulfill({ response, json });
    });
    await page.goto(`${app().address}/purchases`);
    await page.getByText('In Bearbeitung').last().click();
    const track = page.getByRole('button', { name: 'Sendung verfolgen' });
    const readRightEdge = () => track.evaluate((element) => element.getBoundingClientRect().right);
    // The right edge has to stay below 320, the width of the window. A button pushed out by the
    // long name would lie beyond it.
    await expect.poll(readRightEdge, { message: 'the button beside the way of delivery' }).toBeLessThan(viewport.width);
  } finally {
    await context.close();
  }
});
