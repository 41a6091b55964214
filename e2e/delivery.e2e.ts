/*
 * Goes from the choice of a way of delivery to the placed order, and judges it by the body of the
 * request that the page sends and by the address it arrives at. The cart is filled and the session
 * begun once, then each test starts with a page load at the list of ways. What a test changes in
 * the account is not set back here, so later tests can meet it. Several tests hold, abort or watch
 * requests to decide whether an answer comes before or after what the user does next.
 */
import { beforeAll, beforeEach, expect, test } from 'vitest';
import { changeAccount, fillCart } from './support/fillCart';
import { holdRequests } from './support/holdRequests';
import { signIn } from './support/signIn';
import { startApp } from './support/startApp';

const app = startApp();

/** Screens below the shown one stay in the page. */
const button = (name: string) => app().page.getByRole('button', { name, exact: true }).last();
const field = (name: string) => app().page.getByLabel(name, { exact: true }).last();
/**
 * Takes a pattern because a choice is found by how its name begins, or by a street within it, as
 * with /Park Row/.
 */
const choice = (name: RegExp) => app().page.getByRole('radio', { name }).last();
const heading = (name: string) => app().page.getByRole('heading', { name, exact: true }).last();
/**
 * The whole path is compared, so 'pickup-point' is not taken for reached while
 * 'pickup-point/select-point' is shown.
 */
const arriveAt = (path: string) =>
  expect.poll(() => new URL(app().page.url()).pathname, { timeout: 30_000 }).toBe(`/cart/${path}`);

/** Orders too early, by a key, and goes on where that leads. */
async function orderWithout(point: string) {
  const { page } = app();
  await button('Place Order').press('Enter');
  // The early order moves the focus to the button of the missing point, whose label then also
  // tells what is wrong. The second Enter goes to whatever has the focus, so it must wait for that
  // move, or it would press Place Order again.
  const readFocus = () => page.evaluate(() => document.activeElement?.getAttribute('aria-label'));
  await expect.poll(readFocus).toBe(`${point}, Please select a pickup point`);
  await page.keyboard.press('Enter');
}

/** Once it has slid in. */
const seeTheSearch = async () => {
  await arriveAt('pickup-point/select-point');
  await app().page.getByTestId('touch-shield').waitFor({ state: 'detached' });
};

/** In the search for points. */
async function search(text: string) {
  await seeTheSearch();
  await field('Select Pickup Point').fill(text);
}

/** What the shop hears of the delivery when the button is pressed. */
async function placeOrder() {
  // The request is awaited from before the tap so that it cannot slip by. This returns as soon as
  // it is sent, without its answer, so the tests wait for the next screen themselves.
  const sent = app().page.waitForRequest('**/cart/delivery/update');
  await button('Place Order').tap();
  const { data } = (await sent).postDataJSON();
  return data;
}

beforeAll(async () => {
  const { address, open } = app();
  // The cart is filled through the address of the app and not through the page, before the page
  // opens it after the sign-in.
  await fillCart(address, '1141');
  await open('/sign-in?redirect=/cart');
  await signIn(app().page);
  // Either sign shows that the cart is there. Both can be present at once, and without first() two
  // matches would be an error.
  await button('Order').or(app().page.getByText('Classic photobook')).first().waitFor();
});

// The page load drops what earlier tests typed or chose in the memory of the page.
beforeEach(() => app().open('/cart/delivery-providers'));

test('a network of pickup points, another network, and then the courier', async () => {
  const { page } = app();
  await choice(/^Pickup point/).tap();
  await button('Next').tap();
  await button('Select Pickup Point').tap();
  await arriveAt('pickup-point');
  await orderWithout('Select Pickup Point');
  await search('atlantis');
  await page.getByText('No pickup points found').waitFor();
  await search('leeds');
  await choice(/Park Row/).tap();
  await button('Select Pickup Point, LEE1 (Park Row 3, LS1 4DY Leeds)').waitFor();

  // The first point is set by now, so the same early order has to point at the alternative one.
  await orderWithout('Alternative Pickup Point');
  // The last search was for Leeds, and the next point is in London. An empty text has to list it
  // again.
  await search('');
  await choice(/Brick Lane/).tap();
  await arriveAt('pickup-point');
  // Nobody who orders waits for the account.
  const account = await holdRequests(page, '**/account/update');
  // Other fields of the body may differ; the ones named here have to match.
  expect(await placeOrder()).toMatchObject({
    provider: { id: 3 },
    pickupPoint: { id: 'GB-LEE1' },
    alternativePickupPoint: { id: 'GB-LON2' },
    deliveryAddress: { firstName: 'Anna' },
  });
  await arriveAt('foreground-upload');
  account.release();

  // The search for points is not among the steps: choosing a point has taken it off the history.
  // Each step is waited for before the next goBack, so that two of them do not run into each
  // other.
  for (const step of ['pickup-point', 'pickup-delivery-data', 'delivery-providers']) {
    await page.goBack();
    await arriveAt(step);
  }
  await choice(/^Parcel locker/).tap();
  await button('Next').tap();
  await button('Select Pickup Point').tap();
  await arriveAt('pickup-point');
  // Without the point that was chosen in the last network.
  await button('Select Pickup Point').waitFor();

  for (const step of ['pickup-delivery-data', 'delivery-providers']) {
    await page.goBack();
    await arriveAt(step);
  }
  await choice(/^Courier/).tap();
  await button('Next').tap();
  // The form has to be open before going back, or there would be no entry in the history to go
  // forward to later.
  await heading('Delivery Details').waitFor();
  await page.goBack();
  // The choice changes without Next, so the history still holds the courier's form as the entry
  // ahead.
  await choice(/^Pickup point/).tap();
  // The courier's form is the wrong one by now.
  await page.goForward();
  await arriveAt('delivery-providers');
  await choice(/^Courier/).tap();
  await button('Next').tap();
  await field('Postcode').fill('E1');
  // Tapped directly and not through placeOrder, which would wait for a request that an invalid
  // postcode does not let out.
  await button('Place Order').tap();
  await page.getByText('Invalid postcode format').waitFor();
  await field('Postcode').fill('E1 6AN');
  const { provider, pickupPoint, alternativePickupPoint, deliveryAddress } = await placeOrder();
  // Points were chosen for both the order and its alternative earlier in this test. An order by
  // courier must send null for them and not leave the old ones in.
  expect([provider.id, pickupPoint, alternativePickupPoint]).toEqual([1, null, null]);
  expect(deliveryAddress).toMatchObject({ street: 'Lipowa', postCode: 'E1 6AN' });
  await arriveAt('foreground-upload');
});

test('whoever has moved, and told another device so, gets the parcel there', async () => {
  // The list has to be shown first: the app then already runs when the address is changed behind
  // its back.
  await choice(/^Courier/).waitFor();
  await changeAccount(app().address, { street: 'Brick Lane', postCode: 'E1 6AN', city: 'London', phone: '700800900' });
  await choice(/^Courier/).tap();
  await button('Next').tap();
  const moved = { street: 'Brick Lane', city: 'London', phone: '700800900' };
  const accountIsSaved = app().page.waitForResponse('**/account/update');
  expect(await placeOrder()).toMatchObject({ deliveryAddress: moved });
  await arriveAt('foreground-upload');

  // The app saves the address of the order in the account too. Were that save still on its way, it
  // could land after the next change and overwrite Abbey Road.
  await accountIsSaved;
  await changeAccount(app().address, { street: 'Abbey Road' });
  // Held before going back, since the return to the form is what asks for the account. While the
  // answer is kept back, the form still has the old street.
  const account = await holdRequests(app().page, '**/auth/me');
  await app().page.goBack();
  await account.areThere;
  await app().page.getByTestId('touch-shield').waitFor({ state: 'detached' });
  // Nobody can send the old address meanwhile, by a key either.
  await app().page.getByTestId('FullScreenLoadingProgress').waitFor();
  await button('Place Order').press('Enter');
  account.release();
  // Only the street differs from the first order. Had the early Enter sent anything, the page
  // would have left the form with the old one.
  expect(await placeOrder()).toMatchObject({ deliveryAddress: { ...moved, street: 'Abbey Road' } });
  await arriveAt('foreground-upload');
});

test('what was typed into each form is there again after the way back to the ways of delivery', async () => {
  const { page } = app();
  const choose = async (way: RegExp) => {
    await choice(way).tap();
    await button('Next').tap();
  };
  // Back to the list and on with another way, without a page load, which would lose the typed
  // text.
  const chooseAgain = async (way: RegExp) => {
    await page.goBack();
    await arriveAt('delivery-providers');
    await choose(way);
  };
  await choose(/^Courier/);
  await field('Last Name').fill('Reed');
  await field('City').fill('London');
  await field('Postcode').fill('E1');
  await chooseAgain(/^Parcel locker/);
  await arriveAt('pickup-delivery-data');
  // The form for lockers has the name from the account, so 'Reed' from the courier's form has not
  // got into it. inputValue reads once, hence the poll.
  await expect.poll(() => field('Last Name').inputValue()).toBe('Kowalska');
  await field('Last Name').fill('Hughes');

  await chooseAgain(/^Courier/);
  // What is wrong is still told, too.
  await page.getByText('Invalid postcode format').waitFor();
  await field('Postcode').fill('E1 6AN');
  await chooseAgain(/^Parcel locker/);
  await arriveAt('pickup-delivery-data');
  await expect.poll(() => field('Last Name').inputValue()).toBe('Hughes');
  await chooseAgain(/^Courier/);
  // All three were typed before the visits to the other form, or corrected between them, and must
  // arrive in one order.
  const typed = { lastName: 'Reed', city: 'London', postCode: 'E1 6AN' };
  expect(await placeOrder()).toMatchObject({ deliveryAddress: typed });
  await arriveAt('foreground-upload');
});

test('an address that is corrected while it is being sent is sent once more', async () => {
  const { page } = app();
  await choice(/^Courier/).tap();
  await button('Next').tap();
  await field('Postcode').fill('E1 6AN');
  // The misspelt city is what the first request carries; it is put right while that request is
  // held.
  await field('City').fill('Londno');
  const first = await holdRequests(page, '**/cart/delivery/update');
  await button('Place Order').tap();
  await first.areThere;
  await field('City').fill('London');
  const progress = page.locator('[aria-busy=true]');
  await progress.waitFor();
  first.release();
  // When the first answer is in, the page must stay at the form instead of going on to the upload.
  // The order below can be placed only from there, and its request has to carry 'London'.
  await progress.waitFor({ state: 'detached' });
  expect(await placeOrder()).toMatchObject({ deliveryAddress: { city: 'London' } });
  await arriveAt('foreground-upload');
});

test('an address that is corrected in the profile by the time that the cart has the old one stays there', async () => {
  const { page } = app();
  await choice(/^Courier/).tap();
  await button('Next').tap();
  await field('Postcode').fill('E1 6AN');
  const delivery = await holdRequests(page, '**/cart/delivery/update');
  await button('Place Order').tap();
  await delivery.areThere;

  // Changes the screen inside the running app. A page load would end the held order along with the
  // page.
  const open = (path: string) =>
    page.evaluate((to) => dispatchEvent(new CustomEvent('push-click', { detail: { path: to } })), path);
  /** What the account is told, in the order of the changes. */
  const streets: string[] = [];
  page.on('request', (request) => {
    // Counts what goes to the account and not the update of the delivery, which ends in a
    // different path.
    if (request.url().endsWith('/account/update')) streets.push(request.postDataJSON().street);
  });
  const correct = async (street: string) => {
    await open('/profile/personal-address');
    await field('Street').fill(street);
    await field('Postcode').fill('E1 6AN');
    await button('Save').tap();
    await page.waitForURL(/profile$/);
  };
  await correct('Brick Lane');
  const answer = page.waitForResponse('**/cart/delivery/update');
  delivery.release();
  // finished() waits for the whole body, so the cart has its answer before the second correction
  // begins.
  await (await answer).finished();
  await correct('Abbey Road');
  // The exact list matters: if the order wrote its old address to the account after either
  // correction, a third entry would stand here.
  expect(streets).toEqual(['Brick Lane', 'Abbey Road']);
});

test('an address that the network loses is still in the form', async () => {
  const { page, allowErrors } = app();
  allowErrors(/^Failed to load resource/);
  await choice(/^Courier/).tap();
  await button('Next').tap();
  await field('Postcode').fill('E1 6AN');
  await field('City').fill('London');
  // With times: 1 the route is gone after one request, so the second order reaches the server.
  await page.route('**/cart/delivery/update', (route) => route.abort(), { times: 1 });
  await button('Place Order').tap();
  await page.getByText('No Internet Connection').waitFor();
  await button('Try Again').tap();
  // Read once and without waiting: the text has to be there as soon as the form is back.
  expect(await field('City').inputValue()).toBe('London');
  expect(await placeOrder()).toMatchObject({ deliveryAddress: { city: 'London' } });
  await arriveAt('foreground-upload');
});

test('a search for points and a chosen point that the network loses can be sent again', async () => {
  const { page, allowErrors } = app();
  allowErrors(/^Failed to load resource/);
  const loseOnce = (address: string) => page.route(address, (route) => route.abort(), { times: 1 });
  const tryAgain = async () => {
    await page.getByText('No Internet Connection').waitFor();
    await button('Try Again').tap();
  };
  await choice(/^Parcel locker/).tap();
  await button('Next').tap();
  await button('Select Pickup Point').tap();
  await arriveAt('pickup-point');
  // Set before the search opens, because opening it already sends a request, without a word being
  // typed.
  await loseOnce('**/pickup-points/search');
  await button('Select Pickup Point').tap();
  await seeTheSearch();
  await tryAgain();
  await choice(/Park Row/).tap();
  await arriveAt('pickup-point');

  await loseOnce('**/cart/delivery/update');
  await button('Place Order').tap();
  await tryAgain();
  // The point chosen before the loss is still in the order, so it need not be looked up again.
  expect(await placeOrder()).toMatchObject({ pickupPoint: { name: 'LEE1' } });
  await arriveAt('foreground-upload');
});

test.each(['delivery-address', 'pickup-delivery-data', 'pickup-point', 'pickup-point/select-point'])(
  'whoever reloads %s chooses the way of delivery again',
  async (step) => {
    // A page load at a later step finds no chosen way of delivery, so each of the four has to lead
    // back to the list.
    await app().open(`/cart/${step}`);
    await arriveAt('delivery-providers');
    await choice(/^Courier/).waitFor();
  },
);
