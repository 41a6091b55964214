/*
 * Drives the photo editor in a real browser page: from choosing photos through the warnings into
 * the cart, and out again by back, reload, lost answers or a lost network. The tests share one
 * page and run in order, so the sample photos loaded at the start and the sign-in of the first
 * test serve the later ones. Small helpers find a control by its exact name and poll the address,
 * and each test goes on only when the screen it expects has come.
 */
import { beforeAll, expect, test } from 'vitest';
import { addToCart } from './support/checkout';
import { holdRequests } from './support/holdRequests';
import { loseAnswer } from './support/loseAnswer';
import { choosePhotos, openGallery, openProject } from './support/openProject';
import { photoFile } from './support/photoFiles';
import { seeBriefly } from './support/seeBriefly';
import { signIn } from './support/signIn';
import { startApp } from './support/startApp';

const app = startApp();

/**
 * A screen that is left can stay in the document behind the next one, as the gallery does behind
 * the editor. The last match is the one on top; without it Playwright would refuse a name found
 * twice.
 */
const button = (name: string) => app().page.getByRole('button', { name, exact: true }).last();
const tap = (name: string) => button(name).tap();
const see = (text: string) => app().page.getByText(text, { exact: true }).last().waitFor();
/**
 * Without the query, so that arriveAt('/sign-in') also holds when the address carries parameters.
 */
const path = () => new URL(app().page.url()).pathname;
const arriveAt = (wanted: string) => expect.poll(path).toBe(wanted);

const editor = '/editor/presentation';
const gallery = '/editor/photo-gallery';
/** Of the sample shop. */
const photobook = 11;
/** Two photos fit on it. */
const mug = 81;

beforeAll(() => app().page.evaluate(() => window.device?.loadSamples(60)));

/** Browsers make a link of it where they know the address behind it. */
const goBack = () =>
  button('Go back')
    .or(app().page.getByRole('link', { name: 'Go back' }))
    .last()
    .tap();

test('warnings lead back or on, a lost answer costs nothing, and the project is in the cart once', async () => {
  const { page, open, allowErrors } = app();
  allowErrors(/ERR_FAILED/);
  await page.setInputFiles(
    '[data-testid=device-files]',
    photoFile('small.jpg', { width: 320, height: 240, orientation: 1, creationTime: Date.now() }),
  );
  await page.getByText(/added\./).waitFor({ state: 'attached' });
  // One photo on a mug with two slots leaves one empty, which brings the first warning.
  await openProject(page, { product: mug, photos: 1 });

  await tap('Add to Cart');
  await see('Empty Slots');
  await tap('Back');
  await arriveAt(editor);
  await tap('Add More Photos');
  await page.getByTestId('photo-grid').getByRole('button').nth(1).tap();
  await tap('Next');
  await arriveAt(editor);

  await tap('Add to Cart');
  await see('Low Quality Photos');
  // Set before the tap, so that the request is met whenever it goes out. The attempt after 'Try
  // Again' must still end in a single order.
  await loseAnswer(page, '**/shop/cart/order/add');
  await tap('Continue Anyway');
  await arriveAt('/sign-in');
  await page.goBack();
  await see('Please sign in to continue');
  await arriveAt(editor);
  await tap('Add to Cart');
  await tap('Continue Anyway');
  await arriveAt('/sign-in');
  await signIn(page);
  await see('No Internet Connection');
  await tap('Try Again');
  await tap('Add to Cart');
  await tap('Continue Anyway');
  await expect.poll(path).toMatch(/^\/cart/);

  // A repeated request that made a second order would show as '2' on the cart.
  const seeOneOrder = async () => {
    await open('/');
    await expect.poll(() => page.getByRole('link', { name: 'Open cart' }).last().innerText()).toBe('1');
  };
  await seeOneOrder();

  // What was ordered can only be ordered anew, also when the editor takes the place of the page's first screen.
  await open('/cart');
  await tap('More options');
  await tap('Edit');
  await arriveAt(editor);
  await button('Update Cart').waitFor();
  // isVisible answers at once and doesn't wait. Only because 'Update Cart' has come before does
  // false mean that the button is missing, and not that the editor is still to be drawn.
  expect(await button('Go back').isVisible()).toBe(false);
  await page.goBack();
  // The path is right already, so arriveAt would pass at once; the pause gives a wrong step back
  // the time to show.
  await page.waitForTimeout(500);
  await arriveAt(editor);
  // No copy of it is kept, so the browser asks before it closes the page.
  await page.getByText('Enter text', { exact: true }).last().tap();
  await page.getByRole('textbox').last().fill('For Anna');
  // Listens before the page is closed, and without await: the dialog comes only through the close
  // below. Dismissing it keeps the page open for the rest of the test.
  const question = page.waitForEvent('dialog');
  await page.close({ runBeforeUnload: true });
  await (await question).dismiss();
  await button('close').tap();
  await tap('Update Cart');
  await tap('Continue Anyway');
  await expect.poll(path).toMatch(/^\/cart/);
  await seeOneOrder();
});

test('an editor that closes shows its pages to the end, and not the gallery behind them', async () => {
  const { page } = app();
  // Anna is still signed in.
  await openProject(page, { product: mug, photos: 2 });
  // Not awaited here, since the watch has to run while the editor closes. Whichever comes first
  // settles it: the grid leaves the document (false) or loses the ancestor that keeps it behind
  // (true).
  const hasGalleryComeUp = page.evaluate(
    () =>
      new Promise<boolean>((resolve) => {
        const grid = document.querySelector('[data-testid=photo-grid]')!;
        const look = () => {
          // Asked first, because a grid that is taken out may no longer have that ancestor and
          // would pass for one that came up.
          if (!grid.isConnected) resolve(false);
          else if (!grid.closest('[style*="z-index: -1"]')) resolve(true);
        };
        // Attributes count too, as a change of z-index alone adds or removes no element. The
        // observer runs before the next paint, so even a single frame of the gallery is noticed.
        new MutationObserver(look).observe(document.body, { subtree: true, childList: true, attributes: true });
      }),
  );
  await addToCart(page);
  expect(await hasGalleryComeUp).toBe(false);
});

test('an editor closes with a copy and its picture on the device, and the next product begins anew at once', async () => {
  const { page } = app();
  const countPictures = () =>
    page.evaluate(async () => {
      const files = await (await caches.open('device-files')).keys();
      return files.filter(({ url }) => url.endsWith('-thumbnail.jpg')).length;
    });
  // Earlier tests may have left pictures in the same cache, so only the difference of one counts.
  const earlier = await countPictures();
  await openProject(page, { product: mug, photos: 2 });
  await goBack();
  await expect.poll(path).toContain(gallery);
  await goBack();
  await arriveAt(gallery);
  // As hasty as a finger can be.
  await Promise.all([seeBriefly(page, 'Project saved'), goBack().then(() => tap('Add to Cart'))]);
  await arriveAt(gallery);
  // The project before had two photos; a selection that was carried over would show '2 / 2'.
  await expect.poll(() => page.getByTestId('photos-counter').last().innerText()).toBe('0 / 2');
  await expect.poll(countPictures).toBe(earlier + 1);
  await choosePhotos(page, 1);
  await tap('Next');
  await arriveAt(editor);
});

test('nothing happens to a project that opens while somebody presses back', async () => {
  const { page } = app();
  // A way back inside the app.
  await tap('Gifts');
  await arriveAt(`/product-card/${mug}`);
  // Holds the creation of the project, so that both ways of going back surely fall into the time
  // while it opens.
  const creation = await holdRequests(page, '**/editor/api/editor/projects/');
  await tap('Add to Cart');
  await creation.areThere;
  await page.goBack();
  // By coordinates, because a locator's tap would wait until its button can be reached, and so
  // until the opening is over.
  await page.touchscreen.tap(25, 32);
  creation.release();
  await arriveAt(gallery);
  // One step is enough to reach the product, so the presses from before left nothing behind in the
  // history.
  await goBack();
  await arriveAt(`/product-card/${mug}`);
});

const reopen = async () => {
  const { page } = app();
  await page
    .getByRole('button', { name: /^Photo mug/ })
    .first()
    .tap();
  await tap('Edit');
  await arriveAt(editor);
};

test('a reload costs neither the photos that were just chosen nor the last word in the editor', async () => {
  const { page, open, allowErrors } = app();
  // The project's picture takes some seconds, and the reload comes before.
  allowErrors(/status of 404/);
  await open(`/product-card/${mug}`);
  await openGallery(page);
  await choosePhotos(page, 2);
  await page.reload();
  // Waits until the reload has led home; otherwise that move could come after the next open and
  // undo it.
  await arriveAt('/');
  await open(`/product-card/${mug}`);
  await openGallery(page);
  await expect.poll(() => page.getByTestId('photos-counter').last().innerText()).toBe('2 / 2');
  await tap('Next');
  await page.getByText('Enter text', { exact: true }).last().waitFor();
  await page.getByText('Enter text', { exact: true }).last().tap();
  await page.getByRole('textbox').last().fill('For Anna');
  // Right after the typing and without a pause, so the word must have been kept by then.
  await page.reload();
  await arriveAt('/');
  await open(gallery);
  await arriveAt('/');
  await open('/my-projects');
  await reopen();
  await see('For Anna');
});

/** On the pages themselves; the project's picture behind them has slots too. */
const countFilledSlots = () =>
  app().page.getByTestId('SlideUI').getByRole('button', { name: 'Photo slot with image' }).count();

test('a photobook makes itself of 60 photos, also when the network breaks off meanwhile', async () => {
  const { page, open, allowErrors } = app();
  allowErrors(/ERR_INTERNET_DISCONNECTED/);
  await open(`/product-card/${photobook}`);
  await openGallery(page);
  await choosePhotos(page, 60);
  await page.context().setOffline(true);
  await tap('Next');

  const progress = page.getByTestId('open-project-progress');
  await progress.waitFor();
  const texts = new Set<string>();
  while (await progress.isVisible()) {
    // allInnerTexts answers an empty list when the progress has just gone, where innerText would
    // wait for it until the timeout. The empty text this leaves is filtered out below.
    texts.add((await progress.allInnerTexts()).join());
    await page.waitForTimeout(100);
  }
  // Before the expectations, so that one that fails doesn't leave the shared page offline for the
  // next test.
  await page.context().setOffline(false);
  expect([...texts].filter(Boolean).length, 'texts while it works').toBeGreaterThan(1);
  await arriveAt(editor);
  const cover = page.getByTestId('PhotobookProjectPageUI').nth(2);
  await expect.poll(() => cover.getByRole('button', { name: 'Photo slot with image' }).count()).toBe(2);
});

test('photos that the app may not see for a while come back to their places', async () => {
  const { page, open, allowErrors } = app();
  // The pictures that are asked for meanwhile.
  allowErrors(/status of 404/);
  const reopen = async () => {
    await page
      .getByRole('button', { name: /^Photo mug/ })
      .first()
      .tap();
    await tap('Edit');
    await arriveAt(editor);
  };
  const setAccess = (access: 'all' | 'limited') =>
    page.evaluate(async (wanted) => {
      const photos = (await window.device?.photos()) ?? [];
      // Only the five oldest stay visible. The test has a meaning only as long as the project's
      // two photos are not among them.
      const oldest = photos.sort((a, b) => a.creationTime - b.creationTime).slice(0, 5);
      await window.device?.setAccess(wanted, wanted === 'limited' ? oldest.map(({ id }) => id) : undefined);
    }, access);

  await openProject(page, { product: mug, photos: 2 });
  await expect.poll(countFilledSlots).toBe(2);
  await setAccess('limited');
  await open('/my-projects');
  await reopen();
  await expect.poll(() => page.getByTestId('SlideUI').count()).toBeGreaterThan(0);
  await goBack();
  // Saved while its photos can't be seen. If that wrote the slots as empty, the two photos would
  // not be back below.
  await see('Project saved');
  await setAccess('all');
  await reopen();
  await expect.poll(countFilledSlots).toBe(2);
});
