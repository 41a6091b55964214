/*
 * Taps through the debug panel in a browser and judges it by the texts, addresses, downloads and
 * crash reports that come of it. The tests reach the page through app() and mostly begin with
 * openPanel, which loads the start page anew and so puts what lives in memory back to its first
 * value. goTo does the opposite: it changes the screen inside the running app and keeps that
 * memory. Which of the two a test uses decides whether it shows that a state lasts or that it is
 * gone.
 */
import { expect, test } from 'vitest';
import { migrateLayout } from './support/migrateLayout';
import { openGallery, openProject } from './support/openProject';
import { recordNotifications } from './support/recordNotifications';
import { seeInPlace } from './support/seeInPlace';
import { signIn } from './support/signIn';
import { startApp } from './support/startApp';
import { moveFingers } from './support/touch';

const app = startApp();

/**
 * The name has to fit exactly: a loose match ignores case and takes parts of names, so 'Handled
 * error' would find 'Unhandled error' as well. The last match counts because a screen further down
 * in the page can have a button of the same name, and Playwright refuses to tap when two elements
 * match.
 */
const button = (name: string) => app().page.getByRole('button', { name, exact: true }).last();
const toggle = (name: string) => app().page.getByRole('switch', { name });
const line = (text: string) => app().page.getByText(text, { exact: true }).last();
const path = () => new URL(app().page.url()).pathname;
/**
 * The address changes some time after a tap, without a page load to wait for, so it is read again
 * and again for up to 30 seconds. Query and hash play no part in the comparison.
 */
const arriveAt = (wanted: string) => expect.poll(path, { timeout: 30_000 }).toBe(wanted);

/** Without a new start, as a push message does it. */
async function goTo(address: string) {
  // The function runs in the page and cannot see the variables of this file, so the address is
  // handed over as an argument.
  await app().page.evaluate(
    (wanted) => dispatchEvent(new CustomEvent('push-click', { detail: { path: wanted } })),
    address,
  );
  await arriveAt(address);
}

async function openFromMenu() {
  await button('Open menu').tap();
  await app().page.getByRole('link', { name: 'Debug Panel' }).tap();
  await arriveAt('/debug');
}

/** After a new start. */
async function openPanel() {
  // Loading the start page first makes this work from whatever screen the test is on, as often as
  // it likes.
  await app().open('/');
  await openFromMenu();
  await seeInPlace(line('Basic Information'));
  // Until then it takes no touch.
  await app().page.getByTestId('touch-shield').waitFor({ state: 'detached' });
}

/** What the app told the vendor of crash reports. */
async function readReports() {
  // This request comes from the test process and not from the page, so it is not among the
  // requests that the page's listeners see.
  const response = await fetch(`${app().address}/vendors/reports.json?vendor=crash-reports`);
  const reports = (await response.json()) as { body: { severity: string; message: string } }[];
  return reports.map(({ body }) => `${body.severity}: ${body.message}`);
}

test('a guest who types the address of the panel gets home', async () => {
  await app().open('/debug');
  await arriveAt('/');
  // Home has to be drawn before the count below: count() does not wait, and a page that is still
  // blank would give 0 too.
  await line('Categories').waitFor();
  expect(await app().page.getByText('Basic Information').count()).toBe(0);
  await app().open('/debug/smart-photo-list');
  await arriveAt('/');
});

test('a tester opens the panel from the menu and finds what is true there', async () => {
  const { page } = app();
  // The tests after this one open the panel without calling signIn themselves.
  await app().open('/sign-in');
  await signIn(page);
  await openPanel();
  const titles = await page.getByRole('heading').allInnerTexts();
  // Headings of screens that come earlier in the page are cut off. Were 'Basic Information'
  // missing, indexOf would give -1 and slice(-1) would leave just the last heading, so the
  // comparison would still fail. The order of the sections counts as well.
  expect(titles.slice(titles.indexOf('Basic Information'))).toEqual([
    'Basic Information',
    'Region Information',
    'Local Notifications',
    'AutoCreation Section',
    'Smart Section',
    'Payment Config',
    'Gallery Permissions',
    'Feature Flags',
    'Debug Buttons',
    'Experiments',
    'Bugsnag Section',
    'Photo Sync Information',
    'Fcm trigger info',
    'Background Tasking',
    'Cropper Settings',
  ]);
  // Each text has to be the whole content of its element, so 'Queue size: 0' is not found in
  // 'Queue size: 01'. Waiting for them one by one leaves time for values that arrive late.
  for (const text of [
    'Version name: 1.0.0',
    'Profile: dev',
    'Flavor: quillmere',
    'Region: gb',
    'Domain: uk.quillmere.example',
    'Not sent yet',
    'Current state: nothingToShow',
    'Photos with synced location count: 60',
    'Queue size: 0',
    'Syncing state: done',
    'FCM last trigger date: null',
    'FCM trigger count: 0',
    'FCM last trigger message: No message attached',
  ]) {
    await line(text).waitFor();
  }

  await page.evaluate(() => window.device?.loadSamples(80));
  const located = page.getByText(/^Photos with synced location count/);
  // The number is what follows the colon: 'Photos with synced location count: 60' gives 60, the
  // value seen above, so the new samples have to raise it.
  await expect.poll(async () => Number((await located.innerText()).split(': ')[1])).toBeGreaterThan(60);
  // The count was 0 above. After this one event the panel is left and entered again without a new
  // start, which would not show whether the running app had counted it.
  await page.evaluate(() => dispatchEvent(new CustomEvent('silent-push', { detail: { greeting: 'hello' } })));
  await button('Go back').tap();
  await arriveAt('/');
  // The menu has closed behind the panel: its button is in reach.
  await openFromMenu();
  await line('FCM trigger count: 1').waitFor();
  await line('FCM last trigger message: {"greeting":"hello"}').waitFor();
  // Months, days and times may have one digit or two, so both 2025-3-7 9:05:2 and 2025-03-07
  // 09:05:02 fit.
  await page.getByText(/^FCM last trigger date: \d{4}-\d\d?-\d\d? \d\d?:\d\d?:\d\d$/).waitFor();
});

test('switches work at once and have their first values again after a restart', async () => {
  const { page } = app();
  await openPanel();
  await line('Enabled').waitFor();
  await button('Change').tap();
  await line('Disabled').waitFor();
  await toggle('Show important bounding boxes').tap();
  await toggle('Show scoring in gallery').tap();

  // The switches have to survive the way to the gallery, hence goTo: a page load would put them
  // back before their effect could be seen.
  await goTo('/product-card/51');
  await openGallery(page);
  await button('Recent').tap();
  // Its score, and when it was taken.
  await page
    .getByTestId('photo-grid')
    .getByText(/^\d\.\d{3}$/)
    .first()
    .waitFor();

  await openPanel();
  await line('Enabled').waitFor();
  // isChecked reads once and does not wait for a value, so the line 'Enabled' has to be there
  // first as a sign that the section is drawn.
  expect(await toggle('Show important bounding boxes').isChecked()).toBe(false);
  expect(await toggle('Show scoring in gallery').isChecked()).toBe(false);
});

test('what a message opens over the panel leaves the app below as it was', async () => {
  const { page } = app();
  await openPanel();
  await goTo('/messages');
  await seeInPlace(page.getByRole('heading', { name: 'Messages' }).last());
  // The copy of the app that holds it loads the hidden page too.
  await expect.poll(() => page.locator('iframe[src$="/standaloneWebApi/api.html"]').count()).toBe(2);
  // The messages lie one step above the panel in the history, so going back has to end at the
  // panel and not at home.
  await page.goBack();
  await arriveAt('/debug');
  await button('Go back').tap();
  await arriveAt('/');
  expect(await migrateLayout(page)).toMatchObject({ version: 96 });
});

test('errors on purpose reach the crash reporter, and an expired token is renewed', async () => {
  const { allowErrors, page } = app();
  allowErrors(/Unhandled error|Rejected promise/);
  await openPanel();
  // The list also holds reports from before, so their number is taken first. With 3 old ones and 7
  // in all, slice(0, -3) gives the 4 new ones. With none before, -0 counts as false and undefined
  // takes its place, which keeps the whole list where slice(0, 0) would give nothing. Sorting
  // makes the order of arrival irrelevant.
  const before = (await readReports()).length;
  for (const name of ['send test error', 'Unhandled error', 'Rejected promise', 'Handled error']) {
    await button(name).tap();
  }
  // The newest come first.
  await expect
    .poll(async () => (await readReports()).slice(0, -before || undefined).sort())
    .toEqual(['error: Rejected promise', 'error: Test error', 'error: Unhandled error', 'warning: Handled error']);

  // Listening starts before the step that causes the request, or a quick answer would be missed.
  // The promise is awaited after the cart has opened.
  const renewal = page.waitForResponse((response) => response.url().includes('/refresh'));
  await button('expire refresh token').tap();
  await goTo('/cart');
  expect((await renewal).ok()).toBe(true);
  await openPanel();
});

test('background tasks are registered with the given interval, or not at all', async () => {
  const { page, allowErrors } = app();
  allowErrors(/minutes/);
  await openPanel();
  // A locator looks its elements up at each use, so this one still works after the page loads
  // below.
  const rows = page.getByText(/^interval: /);
  // Browsers may do that to a page that is about to close.
  await page.evaluate(() => {
    // From here on each attempt to use a database in this page fails, and the list must show both
    // tasks with 45 minutes all the same. The change ends with the page: the next openPanel loads
    // a new one with the browser's own method.
    IDBDatabase.prototype.transaction = () => {
      throw new DOMException('This page stores nothing any more', 'InvalidStateError');
    };
  });
  await page.getByLabel('interval').fill('45');
  await button('Reregister with given interval').tap();
  await expect.poll(() => rows.allInnerTexts()).toEqual(['interval: 45min', 'interval: 45min']);
  await openPanel();
  await rows.first().waitFor();

  const messages: string[] = [];
  // Once a listener is there, Playwright leaves the answer to it, and a dialog without an answer
  // would block the page. Hence it is accepted as soon as its message is noted.
  page.once('dialog', (dialog) => {
    messages.push(dialog.message());
    void dialog.accept();
  });
  // 'soon' is not a number of minutes. Refresh has to say so in a dialog and leave the two rows
  // alone.
  await page.getByLabel('interval').fill('soon');
  await button('Refresh').tap();
  await expect.poll(() => messages).toEqual(['Something wrong']);
  // The list shows what it showed before.
  expect(await rows.count()).toBe(2);
  await openPanel();
  // The title is waited for because a count of 0 proves nothing before the section is drawn. After
  // the new start no task is left under the interval that could not be read.
  await line('Registered tasks').waitFor();
  expect(await rows.count()).toBe(0);
});

test('sample propositions are added, announced, cleared and opened like any other', async () => {
  const { page } = app();
  await recordNotifications(page);
  await openPanel();
  // Reads the number behind the colon, so 'Current proposition size: 2' gives 2.
  const size = async () => Number((await page.getByText(/^Current proposition size/).innerText()).split(': ')[1]);
  await button('Add proposition').tap();
  await line('Current state: projects').waitFor();
  await button('Add proposition with notification').tap();
  // Of the icon's address the scheme is kept: 'blob:http…' becomes 'blob'. A notification without
  // an icon would end in 'undefined' and fail the comparison.
  const readShown = () => page.evaluate(() => window.shown.map(({ body, icon }) => `${body} ${icon?.split(':')[0]}`));
  // With a picture that was made for it.
  await expect.poll(readShown).toEqual(['Sandomierz - Wakacje 2025 blob']);
  expect(await size()).toBe(2);
  await line('Not sent yet').waitFor();
  await button('Clear all propositions').tap();
  await expect.poll(size).toBe(0);

  // The list was emptied just before, so the entry tapped on the next screen comes from this
  // button and not from the two earlier ones.
  await button('Add proposition').tap();
  await goTo('/auto-creation');
  await line('Sandomierz - Wakacje 2025').tap();
  await page.getByText('Set the number of photos:').waitFor();
});

test('the open project shows what the crop keeps, and gives the picture and the photo places of a proposition', async () => {
  const { page } = app();
  await openProject(page, { product: 51, photos: 3 });
  // Counts the parts inside the picture slots whose top border is orange. Browsers give computed
  // colours as rgb(), whatever notation the style uses, so the text can be compared directly.
  const outlines = () =>
    page
      .getByTestId('ImageSlotUI')
      .locator('*')
      .evaluateAll(
        (parts) => parts.filter((part) => getComputedStyle(part).borderTopColor === 'rgb(255, 165, 0)').length,
      );
  expect(await outlines()).toBe(0);
  // The project has to stay open below the panel, since its outlines are counted while the panel
  // is shown. A page load would take it away.
  await goTo('/debug');
  await toggle('Show important bounding boxes').tap();
  await expect.poll(outlines).toBeGreaterThan(0);
  await toggle('Show important bounding boxes').tap();
  await expect.poll(outlines).toBe(0);

  await line('Smart Thumbnail Generator').waitFor();
  await button('Inject Thumbnail Generator To Editor').tap();
  // Each download is awaited from before the tap that starts it, because the event is not repeated
  // for a late listener.
  const places = page.waitForEvent('download');
  await button('Save image slots data').tap();
  expect((await places).suggestedFilename()).toBe('Dane ImageSlotów.txt');
  const picture = page.waitForEvent('download');
  await button('Save thumbnail').tap();
  expect((await picture).suggestedFilename()).toMatch(/\.jpe?g$/);
});

test('photos of the chosen album are compared; only the name and the options are kept', async () => {
  const { page } = app();
  const tiles = page.getByTestId('photo-grid').getByRole('button');
  const openList = async () => {
    await button('Go to the photo list').tap();
    await tiles.first().waitFor();
    await seeInPlace(page.getByTestId('photo-grid'));
  };
  const countTiles = () => tiles.count();
  await openPanel();
  const albumName = page.getByLabel('Album name');
  await albumName.fill('Screenshots');
  await openList();
  // Typing alone keeps nothing.
  await expect.poll(countTiles).toBeGreaterThan(10);
  await button('Go back').tap();
  // Until then the key would go to the button.
  await tiles.first().waitFor({ state: 'detached' });
  // Enter is what takes the name over. Before it the list had more than ten photos despite the
  // typed text; after it there are fewer than ten.
  await albumName.press('Enter');
  await openList();
  await expect.poll(countTiles).toBeLessThan(10);

  // The tapped tile shows 1.000. With the first tile tapped as well, that one carries two values
  // below 1, and one of them goes when the second tile is tapped again.
  await tiles.nth(1).tap();
  await tiles.nth(1).getByText('1.000').waitFor();
  await tiles.nth(0).tap();
  const likeness = tiles.nth(0).getByText(/^0\.\d{3}$/);
  await expect.poll(() => likeness.count()).toBe(2);
  await tiles.nth(1).tap();
  await tiles.nth(1).getByText('1.000').waitFor({ state: 'detached' });
  expect(await likeness.count()).toBe(1);

  // boundingBox gives null for something invisible; this tile has just been tapped, so it has a
  // box.
  const box = (await tiles.nth(1).boundingBox())!;
  const finger = [{ x: box.x + box.width / 2, y: box.y + box.height / 2 }];
  // Start and end are the same point, so the finger rests on the middle of the tile, and the
  // arrival at the preview is what is waited for meanwhile.
  await moveFingers(page, finger, finger, () => arriveAt('/debug/smart-photo-list/photo-preview'));
  await button('Photo preview area').tap({ position: { x: 20, y: 20 } });
  await arriveAt('/debug/smart-photo-list');

  await button('Options').tap();
  const choice = (name: string) => page.getByLabel(name, { exact: true });
  await choice('Show classification').tap();
  // The number is typed with a comma and has to come back with a point after the page load.
  await choice('Duplicate threshold').fill('0,85');
  await choice('Score').tap();
  // Tapped after Score, which still has to be checked at the end: the one does not undo the other.
  await choice('Similarity').tap();
  await app().open('/debug/smart-photo-list');
  await tiles.first().waitFor();
  // Fewer than ten photos after a page load mean that the album's name was kept along with the
  // options.
  await expect.poll(countTiles).toBeLessThan(10);
  await button('Options').tap();
  expect(await choice('Show classification').isChecked()).toBe(true);
  expect(await choice('Duplicate threshold').inputValue()).toBe('0.85');
  expect(await choice('Score').isChecked()).toBe(true);
});

test('cleared storage takes effect at the next start', async () => {
  await openPanel();
  await button('clear storage').tap();
  await line('Basic Information').waitFor();
  // The tap itself leaves the tester where he is. Just the page load that follows treats him as a
  // guest and sends him home.
  expect(path()).toBe('/debug');
  await app().open('/debug');
  await arriveAt('/');
});
