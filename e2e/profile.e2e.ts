/*
 * Covers what belongs to an account: signing in, personal data and address, messages, and the
 * removal of the account. The tests share one app and build on each other in their order. A guest
 * comes first, the second test signs in, and the following ones use that session until the account
 * is removed. The last one resets the shop and signs in again in the Polish region. Several tests
 * hold, abort or cut off requests to see that what the user has entered or opened is not lost by
 * it.
 */
import { expect, test } from 'vitest';
import { holdRequests } from './support/holdRequests';
import { choosePhotos, openGallery } from './support/openProject';
import { signIn } from './support/signIn';
import { startApp } from './support/startApp';

const app = startApp();

const button = (name: string) => app().page.getByRole('button', { name, exact: true }).last();
const field = (name: string) => app().page.getByLabel(name, { exact: true }).last();
/** Browsers make a link of it where they know the address behind it. */
const goBack = () =>
  button('Go back')
    .or(app().page.getByRole('link', { name: 'Go back' }))
    .last()
    .tap();
const see = (text: string) => app().page.getByText(text, { exact: true }).last().waitFor();
const path = () => new URL(app().page.url()).pathname;
/**
 * Half a minute is allowed, as a change of screen may have to wait for the shop's answer.
 */
const arriveAt = (wanted: string) => expect.poll(path, { timeout: 30_000 }).toBe(wanted);

test('a guest who opens a message by its address is asked to sign in', async () => {
  await app().open('/messages/999');
  await arriveAt('/sign-in');
});

test('personal data are checked, kept without a network, and saved as they were written', async () => {
  const { page, open, allowErrors } = app();
  allowErrors(/ERR_INTERNET_DISCONNECTED/);
  await open('/sign-in?redirect=/profile/personal-data');
  await signIn(page);
  // Nine characters and 191 more make exactly 200. Ł and ë take two bytes each in UTF-8, so a
  // limit that counted bytes would see 202.
  const name = `Łucja Zoë${'a'.repeat(191)}`;
  // A single letter is not accepted as a name, and gets the same message as an empty field.
  await field('First Name').fill('Ł');
  await see('First name is required');
  await field('First Name').fill(name);
  await page.getByRole('button', { name: /^Date of Birth/ }).tap();
  await button('Confirm').tap();
  // Confirming the date must hand the focus on to the field after it, and not drop it with the
  // dialog.
  await expect.poll(() => page.evaluate(() => document.activeElement?.ariaLabel)).toBe('Phone Number');
  await page.context().setOffline(true);
  await button('Save').tap();
  await see('No Internet Connection');
  await page.context().setOffline(false);
  await button('Try Again').tap();
  // The retry returns to the form without saving, so the name must still be in the field, and Save
  // is tapped a second time.
  expect(await field('First Name').inputValue()).toBe(name);
  await button('Save').tap();
  await arriveAt('/profile');
  await open('/profile/personal-data');
  // Read from a page opened anew, so the name has to come from what was saved. It must return
  // whole, with its Polish letter and its full length.
  await expect.poll(() => field('First Name').inputValue()).toBe(name);
});

test('whoever chooses photos by the time that the account is saved goes on with them', async () => {
  const { page, open } = app();
  await open('/profile/personal-address');
  // The hold is in place before Save is tapped, and `areThere` is awaited before leaving. That way
  // the save is certainly under way while the user moves on to the gallery.
  const saving = await holdRequests(page, '**/account/update');
  await field('Postcode').fill('E1 6AN');
  await button('Save').tap();
  await saving.areThere;
  await goBack();
  await arriveAt('/profile');
  await page.evaluate(() => dispatchEvent(new CustomEvent('push-click', { detail: { path: '/product-card/51' } })));
  await openGallery(page);
  // The wait is set up before the release, since an answer that came sooner would be missed.
  const answer = page.waitForResponse('**/account/update');
  saving.release();
  // The photos are chosen once the whole answer has arrived. Reaching 2 shows that the late save
  // did not disturb the gallery opened meanwhile.
  await (await answer).finished();
  await choosePhotos(page, 2);
  await see('2 / 500');
});

test('a message that was read stays read', async () => {
  const { page, open } = app();
  await open('/messages');
  const message = page.getByRole('link', { name: /Welcome/ });
  // An unread message is drawn at full opacity and a read one at half, so the style tells the two
  // apart.
  const readOpacity = () => message.evaluate((element) => getComputedStyle(element).opacity);
  expect(await readOpacity()).toBe('1');

  // A push message opens the message itself, above the list, and reads nothing.
  await open('/');
  await page.evaluate(() => dispatchEvent(new CustomEvent('push-click', { detail: { path: '/messages/1' } })));
  await arriveAt('/messages/1');
  await see('Welcome!');
  await page.getByTestId('touch-shield').waitFor({ state: 'detached' });
  await goBack();
  await arriveAt('/messages');
  // The message was opened through the push and left again, yet it must still count as unread.
  // Opening it from the list below is what makes it read.
  expect(await readOpacity()).toBe('1');

  await message.tap();
  await expect.poll(path).toMatch(/^\/messages\/\d+$/);
  await open('/messages');
  await expect.poll(readOpacity).toBe('0.5');
  // None has this number.
  await open('/messages/999');
  await arriveAt('/messages');
});

test.each(['/messages', '/messages/1'])('what a lost answer keeps from %s can be asked for again', async (address) => {
  const { page, open, allowErrors } = app();
  allowErrors(/^Failed to load resource/);
  // Set before the page is opened, so that its very first request for the messages fails.
  await page.route('**/account/messages', (route) => route.abort());
  await open(address);
  await see('No Internet Connection');
  await page.unroute('**/account/messages');
  await button('Try Again').tap();
  await see('Welcome!');
  // The retry has to load the messages in place, without leading the user to another address.
  expect(path()).toBe(address);
});

test('an account is removed only after a question, and its owner is signed out', async () => {
  const { page, open } = app();
  // A locator is looked up at each use, so the same one serves again after the question was
  // cancelled.
  const removal = page.getByRole('link', { name: 'Delete Account' });
  await open('/profile');
  await removal.tap();
  await see('Are you sure you want to delete your account?');
  await button('Cancel').tap();
  await arriveAt('/profile');
  await removal.tap();
  await see('This action cannot be undone');
  // Listening starts before the tap, because removing the account loads the page anew and the
  // event could be over by the time one asked for it.
  const restart = page.waitForEvent('load');
  await button('Delete Account').tap();
  await restart;
  await open('/profile');
  await arriveAt('/sign-in');
});

test('a post code gets its dash by itself', async () => {
  const { page, open, control } = app();
  // With her account again.
  await control('reset', {});
  await open('/region/confirmation?region=pl');
  await button('Confirm').tap();
  // The Polish heading shows that the app has changed its region before the next address is
  // opened.
  await see('Kategorie');
  await open('/sign-in?redirect=/profile/personal-address');
  await field('E-mail').fill('anna@example.com');
  await page.locator('input[type=password]').last().fill('sunflower');
  await page.locator('input[type=password]').last().press('Enter');
  await arriveAt('/profile/personal-address');
  await field('Kod pocztowy').fill('30001');
  expect(await field('Kod pocztowy').inputValue()).toBe('30-001');
  // A digit is corrected where it stands.
  for (const key of ['Home', 'ArrowRight', 'ArrowRight', 'Backspace', '1']) await page.keyboard.press(key);
  // The keys put the caret behind 30, delete the 0 and type a 1 in its place: 30001 becomes 3001
  // and then 31001. Had the caret jumped to the end after the deletion, the 1 would have been
  // added there and given 30-011.
  expect(await field('Kod pocztowy').inputValue()).toBe('31-001');
  await button('Zapisz').tap();
  await arriveAt('/profile');
});
