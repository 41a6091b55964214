import type { Dialog } from 'playwright-core';
import { beforeAll, beforeEach, expect, test } from 'vitest';
import { goToSummary, order, sendToLondon } from './support/checkout';
import { forgetApp } from './support/forgetApp';
import { holdPhotos } from './support/holdPhotos';
import { holdRequests } from './support/holdRequests';
import { keepProjects } from './support/keepProjects';
import { loseAnswer } from './support/loseAnswer';
import { choosePhotos, openGallery, openProject } from './support/openProject';
import { passTime } from './support/passTime';
import { signIn } from './support/signIn';
import { startApp } from './support/startApp';
import { swipe } from './support/touch';

const app = startApp();

/** Of the sample shop. Two photos fit on it. */
const mug = 81;
const linenBook = 12;

beforeAll(() => app().page.evaluate(() => window.device?.loadSamples(60)));

// A picture of a project takes some seconds, and most tests are faster. One loses its session.
beforeEach(() => app().allowErrors(/status of (404|401)/));

const button = (name: string) => app().page.getByRole('button', { name, exact: true }).last();
const rows = () => app().page.getByRole('button', { name: /, Last edited/ });
const see = (text: string) => app().page.getByText(text, { exact: true }).last().waitFor();
const arriveAt = (wanted: RegExp, page = app().page) => page.waitForURL(({ pathname }) => wanted.test(pathname));

async function write(text: string) {
  await app().page.getByText('Enter text', { exact: true }).last().tap();
  await app().page.getByRole('textbox').last().fill(text);
}

async function reopen() {
  await rows().first().tap();
  await button('Edit').tap();
}

async function changeRegion(region: string, confirm: string, heading: string) {
  await app().open(`/region/confirmation?region=${region}`);
  await button(confirm).tap();
  await see(heading);
}

test('a project that was left half-way is in the list, opens again, and goes by a swipe', async () => {
  const { page, open } = app();
  await openProject(page, { product: mug, photos: 2 });
  await write('For Anna');
  await open('/my-projects');
  const offer = await holdRequests(page, '**/shop/offer');
  await reopen();
  // The page has no other screen to go back to, and must not be left either.
  await page.getByRole('progressbar').last().waitFor();
  await page.goBack();
  offer.release();
  await see('For Anna');
  await open('/my-projects');
  const row = (await rows().first().boundingBox())!;
  const y = row.y + row.height / 2;
  // A browser takes a tap that follows a flick for the end of the movement.
  await swipe(page, { x: 300, y }, { x: 120, y }, () => passTime(page, 300));
  await button('Remove').tap();
  await see('Are you sure you want to remove this project?');
  await button('Remove').tap();
  await expect.poll(() => rows().count()).toBe(0);
});

test('a reload in the middle of editing keeps the changed cover, also on the picture of the project', async () => {
  const { page, open } = app();
  const readPictures = () =>
    page.evaluate(async () => {
      const files = await caches.open('device-files');
      const names = (await files.keys()).filter(({ url }) => url.endsWith('-thumbnail.jpg'));
      const pictures = await Promise.all(names.map(async (name) => (await files.match(name))!.blob()));
      return pictures.reduce((sum, { size }) => sum + size, 0);
    });
  const earlier = await readPictures();
  await openProject(page, { product: mug, photos: 2 });
  await expect.poll(readPictures, { timeout: 30_000 }).toBeGreaterThan(earlier);
  const before = await readPictures();
  await write('For Anna');
  await expect.poll(readPictures, { timeout: 30_000 }).not.toBe(before);
  await page.reload();
  await arriveAt(/^\/$/);
  await open('/my-projects');
  await rows().first().locator('img').first().waitFor();
  await reopen();
  await see('For Anna');
});

test.each(['leaves', 'begins another book'])(
  'whoever goes back from a finished book, taps another look and %s loses nothing',
  async (next) => {
    const { page, open } = app();
    await openProject(page, { product: linenBook, photos: 3 });
    await write('Our year');
    await button('close').tap();
    await page.getByRole('textbox').waitFor({ state: 'detached' });
    for (const place of [/recent$/, /photo-gallery$/, /blank-step$/]) {
      await page.goBack();
      await arriveAt(place);
    }
    await page.getByRole('radio').last().tap();
    await (next === 'leaves' ? page.goBack() : button('Continue').tap());
    await see('Project saved');
    await open('/my-projects');
    await reopen();
    await see('Our year');
    const photos = page.getByTestId('SlideUI').getByRole('button', { name: 'Photo slot with image' });
    await expect.poll(() => photos.count()).toBe(3);
  },
);

test('photos that are still being added to a project close no crop that was opened meanwhile', async () => {
  const { page, open } = app();
  await openProject(page, { product: mug, photos: 1 });
  await open('/my-projects');
  await reopen();
  await button('Add More Photos').tap();
  await button('Recent').tap();
  await page.getByTestId('photo-grid').getByRole('button').nth(5).tap();
  const photos = await holdPhotos(page);
  await button('Confirm').tap();
  await page.getByTestId('open-project-progress').waitFor();
  for (const place of [/photo-gallery$/, /presentation$/]) {
    await page.goBack();
    await arriveAt(place);
  }
  const slots = page.getByRole('button', { name: 'Photo slot with image' });
  await slots.tap();
  await arriveAt(/image-editor$/);
  await photos.release();
  await expect.poll(() => page.getByTestId('open-project-progress').count()).toBe(0);
  await passTime(page, 500);
  await button('Done').tap();
  await arriveAt(/presentation$/);
  await expect.poll(() => slots.count()).toBe(2);
});

test('from a message that was opened while photos were being placed, the browser leads back to the pages', async () => {
  const { page, open } = app();
  await open(`/product-card/${mug}`);
  await openGallery(page);
  await choosePhotos(page, 1);
  // One that no test has placed before: what is important on it is yet to be found out.
  await page.getByTestId('photo-grid').getByRole('button').nth(7).tap();
  const photos = await holdPhotos(page);
  await button('Next').tap();
  await page.getByTestId('open-project-progress').waitFor();
  await page.evaluate(() => dispatchEvent(new CustomEvent('push-click', { detail: { path: '/product-card/81' } })));
  await arriveAt(/product-card/);
  await photos.release();
  await expect.poll(() => page.getByTestId('open-project-progress').count()).toBe(0);
  await page.goBack();
  await arriveAt(/presentation$/);
  // And from there to the photos, as always.
  await page.goBack();
  await arriveAt(/recent$/);
});

test('a look that was tapped for another book leaves the one that the browser leads forward to', async () => {
  const { page } = app();
  await openProject(page, { product: linenBook, photos: 3 });
  const look = page.getByRole('radio', { checked: true });
  for (const place of [/recent$/, /photo-gallery$/, /blank-step$/]) {
    await page.goBack();
    await arriveAt(place);
  }
  const chosen = await look.getAttribute('aria-label');
  await page.getByRole('radio').last().tap();
  await expect.poll(() => look.getAttribute('aria-label')).not.toBe(chosen);
  await page.goForward();
  await arriveAt(/photo-gallery$/);
  await page.goBack();
  await arriveAt(/blank-step$/);
  await expect.poll(() => look.getAttribute('aria-label')).toBe(chosen);
});

test('a product from a message takes the place of the open project, which is kept, and of chosen photos after a question', async () => {
  const { page, open } = app();
  await openProject(page, { product: mug, photos: 2 });
  await write('For Anna');
  await button('close').tap();
  const startFromMessage = async () => {
    await page.evaluate(() => dispatchEvent(new CustomEvent('push-click', { detail: { path: '/product-card/81' } })));
    await arriveAt(/product-card/);
    await page.getByTestId('touch-shield').waitFor({ state: 'detached' });
    await button('Add to Cart').tap();
  };
  await startFromMessage();
  await see('Project saved');
  await arriveAt(/photo-gallery$/);
  await choosePhotos(page, 1);

  await startFromMessage();
  await see(
    'Your latest changes and the photos you have chosen can’t be saved. If you leave the editor now, they will be lost.',
  );
  await button('Cancel').tap();
  await arriveAt(/product-card/);
  await page.goBack();
  await page.getByText('1 / 2').waitFor();
  await page.getByLabel('Go back').last().tap();
  await arriveAt(/photo-gallery$/);
  await button('Go back').tap();
  await button('Cancel').tap();
  await arriveAt(/photo-gallery$/);
  await button('Go back').tap();
  await button('Leave').tap();
  await arriveAt(/product-card/);
  await open('/my-projects');
  await reopen();
  await see('For Anna');
});

test('two quick steps forward to a project that was closed end on the home screen', async () => {
  const { page, open } = app();
  await openProject(page, { product: mug, photos: 1 });
  await open('/my-projects');
  await reopen();
  await page.getByTestId('SlideUI').first().waitFor();
  await page.goBack();
  await page.getByTestId('SlideUI').first().waitFor({ state: 'detached' });
  await page.goForward();
  await arriveAt(/^\/$/);
  await page.goForward();
  await button('Open menu').tap({ trial: true });
});

test('a project is kept although there is no room left for the notes on photos', async () => {
  const { page, address } = app();
  const tab = await page.context().newPage();
  await tab.addInitScript(() => {
    const { prototype } = IDBObjectStore;
    prototype.put = new Proxy(Reflect.get(prototype, 'put'), {
      apply(put, shelves, [value, key]: [{ store: string }, string]) {
        if (value.store === 'global-app-photo-storage') throw new DOMException('No room', 'QuotaExceededError');
        return Reflect.apply(put, shelves, [value, key]);
      },
    });
  });
  await tab.goto(address);
  await tab.waitForFunction(() => window.device);
  await tab.evaluate(() => window.device?.loadSamples(2));
  await openProject(tab, { product: mug, photos: 2 });
  for (const place of [/recent$/, /photo-gallery$/, /product-card|variants/]) {
    await tab.goBack();
    await arriveAt(place, tab);
  }
  await tab.getByText('Project saved', { exact: true }).waitFor();
  await tab.close();
});

test('a project that the server no longer has opens from its copy, and stands in the list once', async () => {
  const { page, open, control } = app();
  const isCreation = (url: string, method: string) => method === 'POST' && url.endsWith('/editor/projects/');
  const creation = page.waitForResponse((answer) => isCreation(answer.url(), answer.request().method()));
  await openProject(page, { product: mug, photos: 2 });
  await write('For Anna');
  const { id } = (await (await creation).json()) as { id: string };
  await control('forget-project', { project: id });
  await open('/my-projects');
  await rows().first().waitFor();
  const count = await rows().count();
  await reopen();
  await see('For Anna');
  await open('/my-projects');
  await reopen();
  await see('For Anna');
  await open('/my-projects');
  await rows().first().waitFor();
  expect(await rows().count()).toBe(count);
});

test('a project with a long name takes no more room in the list', async () => {
  const { page, open } = app();
  await keepProjects(page, ['A photobook with a name that is much longer than any phone is wide', 'Photo prints']);
  await open('/my-projects');
  await rows().last().waitFor();
  const heights = await rows().evaluateAll((elements) => elements.map(({ clientHeight }) => clientHeight));
  expect(new Set(heights).size, 'heights of rows').toBe(1);
});

test('a guest scrolls through a long list, is warned when changing the region, and finds no project afterwards', async () => {
  const { page, open } = app();
  const names = Array.from({ length: 90 }, (_, index) => `Photo mug ${index}`);
  await keepProjects(page, names);
  await open('/my-projects');
  await rows().first().waitFor();
  expect(await rows().count(), 'rows at first').toBeLessThan(names.length);
  const scrollOn = async () => {
    await rows().last().scrollIntoViewIfNeeded();
    return rows().count();
  };
  // Earlier tests may have left some more.
  await expect.poll(scrollOn).toBeGreaterThanOrEqual(names.length);
  await open('/region/confirmation?region=fr');
  await see('Projects are assigned to the region account and will be removed when changed.');
  await changeRegion('fr', 'Confirm', 'Catégories');
  await changeRegion('gb', 'Confirmer', 'Categories');
  await open('/my-projects');
  await see('Create New Project');
  expect(await rows().count()).toBe(0);
});

test('whoever is signed in finds the projects again: after another region, and after a session that ended', async () => {
  const { page, open, control } = app();
  await open('/sign-in');
  await signIn(page);
  await openProject(page, { product: mug, photos: 2 });
  await changeRegion('fr', 'Confirm', 'Catégories');
  await changeRegion('gb', 'Confirmer', 'Categories');
  await open('/sign-in?redirect=/my-projects');
  await signIn(page);
  await reopen();
  await arriveAt(/editor/);
  await write('For Anna');
  await button('close').tap();
  for (const token of ['access', 'refresh']) await control('revoke', { email: 'anna@example.com', token });
  // The app starts anew, and says so before and after.
  await Promise.all([page.waitForEvent('load'), button('Add to Cart').tap()]);
  await see('Your session has expired. Please sign in again.');
  await open('/sign-in?redirect=/my-projects');
  await signIn(page);
  await reopen();
  await see('For Anna');
});

/** The newest first. */
const readSaves = async (): Promise<{ project: string }[]> => (await fetch(`${app().address}/control/saves`)).json();

async function changeProjectOfCart() {
  const { page, open } = app();
  await forgetApp(page);
  await open('/sign-in?redirect=/');
  await signIn(page);
  await openProject(page, { product: mug, photos: 2 });
  await button('Add to Cart').tap();
  await button('Add Selected').tap();
  await button('More options').tap();
  await button('Edit').tap();
  await write('For Anna');
  await button('close').tap();
}

test('whoever changes a project of the cart when the session ends signs in again and goes on', async () => {
  const { page, control } = app();
  await changeProjectOfCart();
  for (const token of ['access', 'refresh']) await control('revoke', { email: 'anna@example.com', token });
  await button('Update Cart').tap();
  await see('Your session has expired. Please sign in again.');
  await button('Update Cart').tap();
  await arriveAt(/sign-in/);
  await signIn(page);
  await button('Add Selected').tap();
  await button('More options').tap();
  await button('Edit').tap();
  await see('For Anna');
});

test('messages lead away from a changed project of the cart, after a question', async () => {
  const { page } = app();
  await changeProjectOfCart();
  const press = (path: string) =>
    page.evaluate((wanted) => dispatchEvent(new CustomEvent('push-click', { detail: { path: wanted } })), path);
  await press('/messages');
  await button('Cancel').tap();
  await see('For Anna');
  await page.evaluate(() => dispatchEvent(new CustomEvent('in-app-click', { detail: '/product-card/51' })));
  await button('Cancel').tap();
  await see('For Anna');
  // The question is about both.
  for (const path of ['/about', '/product-card/51']) await press(path);
  await button('Leave').tap();
  await arriveAt(/^\/product-card\/51$/);
});

test('nobody is asked about unsaved changes when a sign-out on another page starts the app anew', async () => {
  const { page, address } = app();
  await changeProjectOfCart();
  const questions: string[] = [];
  const accept = (question: Dialog) => {
    questions.push(question.type());
    void question.accept();
  };
  page.on('dialog', accept);
  const other = await page.context().newPage();
  await other.goto(`${address}/profile`);
  await Promise.all([page.waitForEvent('load'), other.getByRole('button', { name: 'Sign Out' }).tap()]);
  await other.close();
  page.off('dialog', accept);
  expect(questions).toEqual([]);
});

test('changes to a project of the cart that the server no longer has are kept in the list, and the editor closes', async () => {
  const { page, open, control } = app();
  await changeProjectOfCart();
  const [order] = await readSaves();
  await control('forget-project', { project: order!.project });
  await button('Update Cart').tap();
  await see('Project saved');
  await page.getByTestId('SlideUI').first().waitFor({ state: 'detached' });
  await open('/my-projects');
  await reopen();
  await see('For Anna');
});

test('a copy that stayed on the device when its project was ordered changes nothing of the order', async () => {
  const { page, open } = app();
  await forgetApp(page);
  await open('/sign-in?redirect=/');
  await signIn(page);
  await openProject(page, { product: mug, photos: 2 });
  await loseAnswer(page, '**/shop/cart/order/add');
  app().allowErrors(/status of (404|401)|ERR_FAILED/);
  await button('Add to Cart').tap();
  await see('No Internet Connection');
  await open('/cart');
  await order(page);
  await sendToLondon(page);
  await goToSummary(page);
  await button('Place Order').tap();
  await arriveAt(/payment/);
  const ordered = await readSaves();
  await open('/my-projects');
  await reopen();
  await write('For Ben');
  await button('close').tap();
  await button('Add to Cart').tap();
  await see('Already ordered');
  expect(await readSaves()).toEqual(ordered);
});

test('a project of the cart that was ordered elsewhere meanwhile stays as it was ordered, and can be left', async () => {
  const { address, page } = app();
  await changeProjectOfCart();
  const elsewhere = await page.context().newPage();
  await elsewhere.goto(`${address}/cart`);
  await order(elsewhere);
  await sendToLondon(elsewhere);
  await goToSummary(elsewhere);
  await elsewhere.getByTestId('touch-shield').waitFor({ state: 'detached' });
  await elsewhere.getByRole('button', { name: 'Place Order', exact: true }).last().tap();
  await arriveAt(/payment/, elsewhere);
  await elsewhere.close();
  await button('Update Cart').tap();
  await see('Already ordered');
  // The message lies over the way back for a while.
  await page.getByText('Already ordered').waitFor({ state: 'hidden' });
  await button('Go back').tap();
  await arriveAt(/^\/cart$/);
  await see('Your cart is empty');
});

test('a project in the list is ordered, also after the shop has renewed the keys of its variants', async () => {
  const { page, open, allowErrors } = app();
  // The shop refuses the former key.
  allowErrors(/status of 4(01|04|22)/);
  let hasNewKeys = false;
  await page.route('**/shop/offer', async (route) => {
    const response = await route.fetch();
    const offer = await response.text();
    const body = hasNewKeys ? offer : offer.replaceAll('"virtual_product_hash":"', '$&former-');
    await route.fulfill({ response, body });
  });
  await forgetApp(page);
  await open('/sign-in?redirect=/');
  await signIn(page);
  await openProject(page, { product: mug, photos: 2 });
  await open('/my-projects');
  await reopen();
  await page.getByTestId('SlideUI').first().waitFor();
  hasNewKeys = true;
  await button('Add to Cart').tap();
  await arriveAt(/^\/cart/);
  await page.unroute('**/shop/offer');
});
