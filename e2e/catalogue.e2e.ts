/*
 * Drives the shop's browsing screens in a real browser: home, categories, product cards, variants,
 * and what appears when the network or an address fails. One app serves the whole run, while
 * takePhone gives a test its own browser context and puts its page into the shared variable that
 * the helpers read. So takePhone comes first, then any routes that slow, fail or alter requests,
 * then open, since a route catches just the requests made after it was set. What follows are taps,
 * swipes and waits for a path or a text.
 */
import type { Page } from 'playwright-core';
import { afterAll, afterEach, beforeAll, expect, test } from 'vitest';
import { holdRequests } from './support/holdRequests';
import { type OpenApp, openApp } from './support/openApp';
import { seeInPlace } from './support/seeInPlace';
import { swipe } from './support/touch';

/**
 * Assigned once, before the first test, and shared by them all.
 */
let app: OpenApp;
/**
 * Replaced by takePhone, so a helper that is called before it would act on the closed page of the
 * test before.
 */
let page: Page;

beforeAll(async () => {
  app = await openApp();
});
// If openApp fails, the variable is still unset. Without the question mark a second error would
// join the real one.
afterAll(() => app?.close());
// Closing the context also drops its routes, start scripts and permissions, so a test has no need
// to take back what it set.
afterEach(() => page?.context().close());

/** A phone in British hands that has given the app its photos. Nothing of the shop has been loaded yet. */
async function takePhone(width = 390, height = 844) {
  const browser = app.page.context().browser()!;
  const viewport = { width, height };
  // Playwright refuses tap() in a context without hasTouch.
  const context = await browser.newContext({ viewport, hasTouch: true, isMobile: true, locale: 'en-GB' });
  page = await context.newPage();
  // Long enough for a machine that also runs all other tests.
  page.setDefaultTimeout(30_000);
  await page.goto(app.address);
  // The call below skips silently while the device object is missing, so without this wait the
  // photos might stay locked.
  await page.waitForFunction(() => 'device' in window);
  await page.evaluate(() => window.device?.setAccess('all'));
}

/**
 * The path brings its own leading slash. Each call loads the document anew, so what the app held
 * in memory is gone.
 */
const open = (path: string) => page.goto(app.address + path);
/** Screens below the shown one stay in the page. */
const tap = (name: string) => page.getByRole('button', { name, exact: true }).last().tap();
/**
 * A name given as a string matches any part of the label, so "13 × 18 cm" also finds "13 × 18 cm,
 * From £". Two matches at once would be an error.
 */
const choose = (variant: string) => page.getByRole('radio', { name: variant }).tap();
const see = (text: string) => page.getByText(text).last().waitFor();
/**
 * Compares the path alone and returns at once when the page is already there.
 */
const arriveAt = (path: string) => page.waitForURL((url) => url.pathname === path);
const offerRequests = '**/shop/offer';
/**
 * expect.poll takes its time limit from Vitest and not from the page, so the page's 30 seconds
 * have to be given again.
 */
const patiently = { timeout: 30_000 };

/** Of a product or a category. So far that they turn also when a busy page hears of few points on the way. */
const turnPictures = () => swipe(page, { x: 365, y: 250 }, { x: 25, y: 255 });

/** Pictures out of sight load when they come into it. */
const seePictures = () =>
  page.waitForFunction(() =>
    [...document.images].every((picture) => {
      // A picture without width is hidden and may never load, so it must not hold up the wait. An
      // empty page passes at once, therefore some content has to be awaited first.
      const { top, width } = picture.getBoundingClientRect();
      return picture.complete || !width || top > innerHeight;
    }),
  );

/** How much of the page has moved by itself, by the browser's own measure. */
const measureJumps = () =>
  page.evaluate(
    () =>
      new Promise<number>((resolve) => {
        // The buffered option also delivers shifts from before this call, so it can be made after
        // loading. Shifts soon after an input are left out, because the person caused them. The
        // sum starts at zero with each loaded document.
        let sum = 0;
        new PerformanceObserver((list) => {
          for (const entry of list.getEntries() as (PerformanceEntry & { value: number; hadRecentInput: boolean })[]) {
            if (!entry.hadRecentInput) sum += entry.value;
          }
        }).observe({ type: 'layout-shift', buffered: true });
        // Buffered entries arrive a little later than observe() returns, so answering at once
        // would report 0.
        setTimeout(() => resolve(sum), 300);
      }),
  );

test.each([
  [390, 844],
  [360, 740],
])('from the home screen to a variant and back, by touch, on %d × %d', async (width, height) => {
  await takePhone(width, height);
  await open('/');
  await tap('Photobooks');
  await page.getByRole('button', { name: /^Classic photobook, From £/ }).tap();
  await arriveAt('/product-card/11');
  await tap('Add to Cart');
  await arriveAt('/variants/11');
  await choose('20 × 30 cm');
  // Its price list opens in sight, above the bar with the button.
  const lastPrice = page.getByText('Pages: 60');
  // The price has to end up more than 40 points above the button: with the button at 780, its top
  // must be below 740. It is polled because the list takes time to open and scroll.
  const buttonTop = (await page.getByRole('button', { name: 'Next' }).boundingBox())!.y;
  await expect.poll(async () => (await lastPrice.boundingBox())!.y, patiently).toBeLessThan(buttonTop - 40);
  await tap('Next');
  // A book first asks for its theme.
  await arriveAt('/editor/blank-step');
  // The way back passes the same screens in reverse: variants, product card, category, home. The
  // two steps in a row below pass over the card.
  await page.goBack();
  await arriveAt('/variants/11');
  await page.goBack();
  await page.goBack();
  await arriveAt('/category/1');
  await page.goBack();
  await page.getByRole('button', { name: 'Wall art', exact: true }).waitFor();
});

test('a swipe turns the pictures and opens nothing; a banner opens what it shows', async () => {
  await takePhone();
  await open('/category/1');
  await see('Classic photobook');
  await turnPictures();
  // A product opened by mistake would change the address a moment later, and there is no event to
  // wait for when nothing should happen.
  await page.waitForTimeout(1000);
  expect(new URL(page.url()).pathname).toBe('/category/1');

  await open('/');
  // They come with the carousel; before, the slides stand still.
  await page.getByTestId('CarouselDot').first().waitFor();
  // The last banner stands left of the first one.
  await swipe(page, { x: 60, y: 180 }, { x: 370, y: 185 });
  const banner = page.getByRole('button', { name: /^Shop now banner/ }).last();
  await seeInPlace(banner);
  await banner.tap();
  await arriveAt('/variants/41');
  // The banner names a variant as well as a product, so the size has to be ticked without a tap.
  expect(await page.getByRole('radio', { name: 'A3' }).isChecked()).toBe(true);
});

test('a film plays when its turn comes, and then makes way for the next picture', async () => {
  await takePhone();
  // The film is short, so its own page tells when it has played for a second.
  await page.addInitScript(() => {
    // timeupdate comes several times a second, so the message is repeated. The wait below takes
    // the first one.
    const tell = ({ target }: Event) => {
      if ((target as HTMLVideoElement).currentTime > 1) console.info('The film plays');
    };
    // Media events don't bubble, so the document hears them only while capturing, which is what
    // the last argument asks for.
    document.addEventListener('timeupdate', tell, true);
  });
  await open('/product-card/11');
  // A picture counts as shown when its left edge is within a point of the screen's. In a row of
  // slides 390 wide the next one stands at 390 and fails.
  const isInSight = (selector: string) =>
    page.waitForFunction(
      (wanted) => [...document.querySelectorAll(wanted)].some((item) => Math.abs(item.getBoundingClientRect().x) < 1),
      selector,
    );
  await isInSight('img[src*="classic-1"]');
  // The wait is set up before the swipe, or an early message could be missed. This is the one
  // swipe here: the second picture has to follow by itself.
  await Promise.all([page.waitForEvent('console', (message) => message.text() === 'The film plays'), turnPictures()]);
  await isInSight('img[src*="classic-2"]');
});

test('prints are chosen on the card itself', async () => {
  await takePhone();
  await open('/product-card/51');
  await tap('Select product variant');
  // The lowest price is that of many prints.
  await page.getByRole('radio', { name: '13 × 18 cm, From £' }).waitFor();
  await choose('13 × 18 cm');
  await see('£ 0,28');
  await tap('Add to Cart');
  await arriveAt('/editor/photo-gallery');
});

test('on a slow network nothing jumps while the shop arrives', async () => {
  await takePhone();
  // Requests wait 700 ms each, side by side, so parts of the page arrive late but not one after
  // another.
  await page.route(/shop\/|pictures\//, async (route) => {
    await new Promise((resolve) => setTimeout(resolve, 700));
    await route.continue();
  });
  // Holding the offer makes sure that the loading state is really shown, so the change from it to
  // the content is measured too.
  const offer = await holdRequests(page, offerRequests);
  await open('/');
  await see('Progress');
  offer.release();
  await page.getByRole('button', { name: 'Photobooks' }).waitFor();
  await seePictures();
  // A shift scores the share of the screen it touches times how far it moves: half the screen
  // moving by 4 % of its height gives 0.5 × 0.04 = 0.02, which is already too much.
  expect(await measureJumps()).toBeLessThan(0.02);

  await open('/product-card/11');
  await see('Delivery');
  await seePictures();
  expect(await measureJumps()).toBeLessThan(0.02);
});

test('a shop whose back end fails at first comes with another try', async () => {
  await takePhone();
  await page.route(offerRequests, (route) => route.fulfill({ status: 500 }));
  await open('/');
  await see('Something went wrong. Please try again.');
  // The route answers each request with an error until it is removed, so the button would fail
  // again without this.
  await page.unroute(offerRequests);
  await tap('Try Again');
  await page.getByRole('button', { name: 'Photobooks' }).waitFor();
});

test('a start without a network offers another try, and so does a refresh', async () => {
  await takePhone();
  await page.route(offerRequests, (route) => route.abort());
  await open('/');
  await see('No Internet Connection');
  await page.unroute(offerRequests);
  await tap('Try Again');
  await page.getByRole('button', { name: 'Photobooks' }).waitFor();

  const readTop = async () => (await page.getByRole('button', { name: 'Photobooks' }).boundingBox())?.y;
  const top = await readTop();
  // Asked for before the swipe, because a quick answer could otherwise pass unnoticed.
  const refreshed = page.waitForResponse(offerRequests);
  await swipe(page, { x: 100, y: 300 }, { x: 100, y: 520 });
  await refreshed;
  // The content goes back up. A tile that moves would be scrolled for, and the list left its top.
  await expect.poll(readTop).toBe(top);
  await tap('Photobooks');
  await arriveAt('/category/1');
  await page.goBack();
  // The category has a heading of the same name as the tile. The next pull must not start while
  // that screen is still sliding away.
  await page.getByRole('heading', { name: 'Photobooks' }).waitFor({ state: 'detached' });

  await page.route(offerRequests, (route) => route.abort());
  await swipe(page, { x: 100, y: 300 }, { x: 100, y: 520 });
  await see('No Internet Connection');
});

test.each(['/product-card/11', '/variants/11'])(
  '"%s" opened without a network comes with another try',
  async (path) => {
    await takePhone();
    await page.route(offerRequests, (route) => route.abort());
    await open(path);
    await see('No Internet Connection');
    await page.unroute(offerRequests);
    await tap('Try Again');
    await see('£');
  },
);

test.each([
  ['/product-card/5', 'Product Not Found'],
  ['/category/abc', 'Category Not Found'],
  ['/campaign/7', 'Campaign Not Found'],
  ['/variants/x', 'Product Not Found'],
])('"%s" says that it is not there and leads home', async (path, message) => {
  await takePhone();
  await open(path);
  await see(message);
  // The same button name as after a failed load, but here it leads to the home screen, since
  // loading again would find nothing.
  await tap('Try Again');
  await page.getByRole('button', { name: 'Photobooks' }).waitFor();
});

test('a product with one variant has no screen of variants', async () => {
  await takePhone();
  await open('/variants/31');
  await arriveAt('/product-card/31');
  await see('Accordion book');
});

test('a broken item costs only itself, and the texts of the shop run no scripts', async () => {
  await takePhone();
  // The real answer is fetched and altered on its way, so the rest of the offer stays as the shop
  // sends it.
  await page.route(offerRequests, async (route) => {
    const response = await route.fetch();
    const offer = await response.json();
    const [photobooks, ...others] = offer.categories;
    // One category loses its name. Its tile has to be missing while its neighbour still appears.
    delete others[0].name;
    // Three ways to run a script: a failing picture, a script element and a link. Each would set
    // the same mark on the window.
    photobooks.products[0].description =
      '<p>Good <img src="x" onerror="window.wasRun = true"><script>window.wasRun = true</script><a href="javascript:window.wasRun = true">paper</a></p>';
    await route.fulfill({ response, json: offer });
  });
  await open('/');
  await page.getByRole('button', { name: 'Photobooks' }).waitFor();
  expect(await page.getByRole('button', { name: 'Calendars' }).count()).toBe(0);

  await open('/product-card/11');
  // The link would run its script only when tapped, so looking at the text is not enough.
  await page.getByText('paper').tap();
  expect(await page.evaluate(() => 'wasRun' in window)).toBe(false);
});

test('a row with a code copies it, other rows open their details', async () => {
  await takePhone();
  // Without these permissions the browser may refuse the test's own reading of the clipboard.
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  await open('/product-card/11');
  await tap('Copy promo code SUNNY20');
  await see('Promo code SUNNY20 copied');
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe('SUNNY20');
  await tap('Select attribute Express delivery');
  await see('The courier is with you');
});
