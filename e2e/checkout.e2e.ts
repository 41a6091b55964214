/*
 * Takes carts through delivery, invoice and payment, and checks that an order is neither lost nor
 * doubled when answers fail, arrive late or the cart changes elsewhere. The helpers act on the
 * page that app() returns at the time of the call, mostly on the last match, as covered screens
 * stay in the page. openSummary brings a ready cart up to the last step, and the test then presses
 * Place Order under its own conditions. Routes and waits for requests are therefore set before
 * that press. Some tests count unpaid orders relative to those that earlier ones left.
 */
import type { Route } from 'playwright-core';
import { expect, test } from 'vitest';
import { addToCart, goToSummary, order, sendToLondon } from './support/checkout';
import { changeQuantity, fillCart } from './support/fillCart';
import { holdRequests } from './support/holdRequests';
import { loseAnswer } from './support/loseAnswer';
import { choosePhotos, openGallery, openProject } from './support/openProject';
import { signIn } from './support/signIn';
import { startApp } from './support/startApp';
import { tapHastily } from './support/tapHastily';

const app = startApp();

/**
 * With a regular expression the exact option has no effect, so such names carry their own anchors.
 */
const button = (name: string | RegExp) => app().page.getByRole('button', { name, exact: true }).last();
const field = (name: string) => app().page.getByLabel(name, { exact: true }).last();
const see = (text: string | RegExp) => app().page.getByText(text).last().waitFor();
/**
 * Tests the path against a pattern that may fit just a part of it. The cart needs the anchored
 * /^\/cart$/, because /cart/summary would fit a looser one.
 */
const arriveAt = (wanted: RegExp) => app().page.waitForURL(({ pathname }) => wanted.test(pathname));
/** The page of a payment gate, once it has slid in. */
async function openGate() {
  // Expects the payment screen with a way to pay already chosen.
  await button('Pay Now').tap();
  await arriveAt(/webview-gate/);
  // Until then its progress lies above it.
  await app().page.waitForFunction(() => document.elementFromPoint(200, 500)?.tagName === 'IFRAME');
  // The last frame is the newest gate, should that of an earlier try still be in the page.
  return app().page.frameLocator('iframe').last();
}

/** From another device's project in the cart to the last look before the order. */
async function openSummary(product = '411', courierName?: RegExp) {
  const { page, address, open } = app();
  // The cart is filled through the address and not in the page, so this has to happen before the
  // cart is opened.
  await fillCart(address, product);
  await open('/cart');
  await order(page);
  await sendToLondon(page, courierName);
  await goToSummary(page);
}

async function goBackThrough(...addresses: readonly RegExp[]) {
  for (const address of addresses) {
    // Each step waits for its screen. Two steps back in quick succession could run into one
    // another.
    await app().page.goBack();
    await arriveAt(address);
  }
}

/** Of the sample shop. Two photos fit on it. */
const mug = 81;

test('a guest makes a mug, signs in, orders it with add-ons, is refused by a gate and pays at the next', async () => {
  const { page, control, allowErrors } = app();
  // Going offline and a refused load make the browser log errors that begin like this.
  allowErrors(/^Failed to load resource/);
  await page.evaluate(() => window.device?.loadSamples(60));
  await openProject(page, { product: mug, photos: 2 });
  await addToCart(page);
  await signIn(page);
  await see('Greeting card');
  // The cart is still asked for when the boxes are ticked.
  await control('settings', { delay: 700 });
  for (const addon of [/^Gift box/, /^Greeting card/]) await page.getByRole('checkbox', { name: addon }).last().tap();
  await button('Add Selected').tap();
  await button('Remove add-on Gift box').waitFor();
  await button('Remove add-on Greeting card').waitFor();
  // The label and the total are separate elements, so their text joins without a space. Polling
  // gives the total time to include both add-ons.
  await expect.poll(() => button(/^Order/).textContent()).toBe('Order£ 12,50');
  // Otherwise the delay would go on slowing the steps that follow.
  await control('settings', { delay: 0 });

  // A suggestion that can't be opened is no reason to lose the cart.
  await page.context().setOffline(true);
  // The suggestion is opened offline on purpose. Once the network is back, its own button has to
  // recover it, with the cart still underneath.
  await button(/^Photo canvas/).tap();
  await button('Try Again').waitFor();
  await page.context().setOffline(false);
  await button('Try Again').tap();
  await button('Try Again').waitFor({ state: 'detached' });

  await button(/^Order/).tap();
  await button('Skip and checkout').tap();
  await arriveAt(/delivery-providers/);
  // Back to the cart, so that the same way can be taken once more with a promo code in the field.
  await page.goBack();
  await arriveAt(/^\/cart$/);
  // Past the suggestions, too, a promo code that was only typed comes first.
  await field('Enter promo code').fill('sunny');
  await button('+ Add products').tap();
  await button('Skip and checkout').tap();
  // The typed code is tried and rejected, which stops this attempt. The next press of Order goes
  // through, so a wrong code holds the customer up once and not for good.
  await see('Invalid promo code');
  await button(/^Order/).tap();
  await arriveAt(/delivery-providers/);
  await sendToLondon(page);
  await see('2 of 2 photos uploaded');
  await goToSummary(page);
  await see('Lipowa');
  // The cart's 12,50 plus 3,99 that came with the delivery.
  await see('£ 16,49');
  await page.getByRole('switch', { name: 'Request invoice' }).tap();
  // The name is 300 characters long, far wider than the screen, to see whether the summary still
  // fits.
  const company = { 'VAT Number': '123456789', 'Company Name': 'Long '.repeat(60), Street: 'Lipowa 8', City: 'London' };
  for (const [name, text] of Object.entries({ ...company, Postcode: 'E1 6AN' })) await field(name).fill(text);
  // A document wider than the 390 points of the screen would scroll sideways.
  expect(await page.evaluate(() => document.documentElement.scrollWidth)).toBe(390);
  // What is wrong comes into sight, wherever the customer has scrolled to.
  await field('VAT Number').fill('1');
  // Moves the faulty field away first. Had it stayed in sight, the check below would say little
  // about finding it.
  await page.getByText('Photo mug').filter({ visible: true }).last().scrollIntoViewIfNeeded();
  await button('Place Order').tap();
  // Focus is the proof, as the browser scrolls a field into view when it is focused. It may come
  // after an animation, hence the polling.
  await expect.poll(() => field('VAT Number').evaluate((input) => input === document.activeElement)).toBe(true);
  await field('VAT Number').fill(company['VAT Number']);
  await button('Place Order').tap();
  await arriveAt(/payment/);
  await page.getByText('Online transfer').filter({ visible: true }).last().tap();
  await (await openGate()).getByText('Refuse the payment').click();
  // After the refusal the order still stands, and this button leads back to the ways to pay, where
  // another one is taken.
  await button('Try Again').tap();
  await page.getByText('BLIK').filter({ visible: true }).last().tap();
  await (await openGate()).getByRole('button', { name: 'Pay', exact: true }).click();
  await button('View Orders').tap();
  await arriveAt(/purchases/);
  // The purchases may show the product's name or the order's number, and either will do.
  await page.getByText('Photo mug').or(page.getByText('K001001')).filter({ visible: true }).first().waitFor();
  // As long as it is there, the photos of the next project are sent before anybody orders it.
  await page.getByText('Choose delivery method').waitFor({ state: 'detached' });
  // It would be seen once more when the cart is opened.
  await page.getByText('Request company invoice').waitFor({ state: 'detached' });
});

test('a slow second tap on what leads to the summary orders nothing', async () => {
  const { page, address, open } = app();
  await fillCart(address, '411');
  await open('/cart');
  await order(page);
  await sendToLondon(page);
  // The second tap follows after 600 ms, when the summary may already have its own button under
  // the finger.
  await tapHastily(page, () => goToSummary(page), { pause: 600 });
  // An order sent by mistake would need a moment to leave the summary, so the address is checked
  // after a pause.
  await page.waitForTimeout(1000);
  expect(new URL(page.url()).pathname).toBe('/cart/summary');
  // The protection must not last: a deliberate tap afterwards has to order.
  await button('Place Order').tap();
  await arriveAt(/payment/);
});

test('what another device has changed is shown before it is ordered, with an invoice and without', async () => {
  const { page, address } = app();
  await openSummary();
  // Changes the cart behind the page's back, then presses twice. The first press has to reveal the
  // new quantity, and the hasty second one must not accept it unseen. The quantity must differ
  // from the last one, or there would be no change to show.
  const pressAfterChange = async (quantity: number) => {
    await changeQuantity(address, quantity);
    await tapHastily(page, () => button('Place Order').tap(), { pause: 600 });
    await see('Your cart has changed');
    await see(`Qty: ${quantity}`);
    expect(new URL(page.url()).pathname).toBe('/cart/summary');
  };
  await pressAfterChange(3);
  await page.getByRole('switch', { name: 'Request invoice' }).tap();
  const company = { 'VAT Number': '123456789', 'Company Name': 'Lipa', Street: 'Lipowa 8', City: 'London' };
  for (const [name, text] of Object.entries({ ...company, Postcode: 'E1 6AN' })) await field(name).fill(text);
  await pressAfterChange(5);

  // So is what the customer corrects while the invoice is being sent.
  const invoice = await holdRequests(page, '**/cart/invoice/update');
  await button('Place Order').tap();
  // The request has to have left with the old name. A correction made earlier would simply be sent
  // along with it.
  await invoice.areThere;
  await field('Company Name').fill('Lipa Ltd');
  invoice.release();
  // The first press is over here and has not ordered, since the page no longer shows what was
  // sent.
  await page.getByTestId('FullScreenLoadingProgress').waitFor({ state: 'detached' });
  const sent = page.waitForRequest('**/cart/invoice/update');
  await button('Place Order').tap();
  expect((await sent).postDataJSON().data.companyName).toBe('Lipa Ltd');
  await arriveAt(/payment/);
});

test('a company invoice is ordered as it was typed before the address, the quantity and the price were changed', async () => {
  const { page } = app();
  await openSummary();
  await page.getByRole('switch', { name: 'Request invoice' }).tap();
  // The city is left out on purpose and typed after the first way back, to see that an unfinished
  // invoice is kept too.
  const company = { 'VAT Number': '123456789', 'Company Name': 'Lipa', Street: 'Lipowa 8', Postcode: 'E1 6AN' };
  for (const [name, text] of Object.entries(company)) await field(name).fill(text);
  await goBackThrough(/foreground-upload/, /delivery-address/);
  await field('Street Address').fill('Mill Lane');
  await button('Place Order').tap();
  await goToSummary(page);
  await see('Mill Lane');
  // Only this one was left out.
  await field('City').fill('London');

  // All the way to the cart this time, where the quantity and the price change as well.
  await goBackThrough(/foreground-upload/, /delivery-address/, /delivery-providers/, /^\/cart$/);
  await button('Add copy').tap();
  await field('Enter promo code').fill('WELCOME10');
  await button('Apply promo code').tap();
  await button('Remove promo code WELCOME10').waitFor();
  await order(page);
  await sendToLondon(page);
  await button('Continue').tap();
  await arriveAt(/summary/);
  // Both waits start before the press. Promise.all keeps their order, so the first result is the
  // update and the second the completion, whichever is sent first.
  const sent = ['**/cart/invoice/update', '**/checkout/complete'].map((address) => page.waitForRequest(address));
  await button('Place Order').tap();
  const [update, completion] = (await Promise.all(sent)).map((request) => request.postDataJSON().data);
  // The number was typed as 123456789 and is sent with the country's letters in front. The other
  // fields go out as typed.
  const invoice = { nip: 'GB123456789', companyName: 'Lipa', street: 'Lipowa 8', postCode: 'E1 6AN', city: 'London' };
  // The invoice travels twice, and both copies have to agree.
  expect([update, completion.isInvoiceRequired, completion.invoiceData]).toEqual([invoice, true, invoice]);
  await arriveAt(/payment/);
});

/**
 * Leaves the current screen, so it is called before openSummary or after the order. It needs at
 * least one unpaid order, as the wait would otherwise run out.
 */
async function countUnpaidOrders() {
  await app().open('/purchases');
  await see('Waiting for Payment');
  return app().page.getByText('Waiting for Payment').count();
}

test.each([
  ['the person tries again', () => button('Try Again').tap()],
  ['the app starts anew', () => app().open('/')],
  ['the page is loaded again', () => app().page.reload()],
])('an order whose answer gets lost waits among the purchases once %s', async (_case, goOn) => {
  const { page, allowErrors } = app();
  allowErrors(/^Failed to load resource/);
  // Of the test before.
  const earlier = await countUnpaidOrders();
  await openSummary();
  // Set after the summary is reached, right before the one request that it concerns.
  await loseAnswer(page, '**/checkout/complete');
  await button('Place Order').tap();
  await see('No Internet Connection');
  await goOn();
  await arriveAt(/^\/purchases$/);
  // Exactly one more: with two before there must be three. An order sent again would make four, a
  // lost one would leave two.
  expect(await countUnpaidOrders()).toBe(earlier + 1);
});

test('an order that is found late leaves whoever makes the next project in peace, and is shown before the cart', async () => {
  const { page, open, allowErrors } = app();
  allowErrors(/^Failed to load resource/);
  await page.evaluate(() => window.device?.loadSamples(60));
  await openSummary();
  await loseAnswer(page, '**/checkout/complete');
  await button('Place Order').tap();
  await see('No Internet Connection');
  // The history is what tells the app that its order did arrive. Holding it decides when the order
  // is found.
  const search = await holdRequests(page, '**/account/history');
  await open(`/product-card/${mug}`);
  // The search has to be under way before the gallery opens, or it would not be answered in the
  // middle of choosing photos.
  await search.areThere;
  await openGallery(page);
  // Set up before the release, because the answer can follow at once.
  const answer = page.waitForResponse('**/account/history');
  search.release();
  await answer;
  // Works only if the late answer has not led away from the gallery.
  await choosePhotos(page, 2);
  await button('Next').tap();
  await page.getByTestId('SlideUI').first().waitFor();
  await addToCart(page);
  // Now that the project is saved, the found order is shown, and the cart is one tap further.
  await arriveAt(/^\/purchases$/);
  await see('Waiting for Payment');
  // Found by its label, so this helper serves for a link as well as for inputs.
  await field('Open cart').tap();
  await see('Photo mug');
});

test('an order that the browser has sent twice by itself waits among the purchases', async () => {
  const { page, allowErrors } = app();
  allowErrors(/^Failed to load resource/);
  const earlier = await countUnpaidOrders();
  await openSummary();
  // The shop receives the order twice while the page sees just the second answer, as if it had
  // asked once.
  const sendTwice = async (route: Route) => {
    await route.fetch();
    await route.fulfill({ response: await route.fetch() });
  };
  // Limited to one request, so a later completion would pass untouched.
  await page.route('**/checkout/complete', sendTwice, { times: 1 });
  await button('Place Order').tap();
  await arriveAt(/^\/purchases$/);
  expect(await countUnpaidOrders()).toBe(earlier + 1);
});

test('an order whose ways to pay fail waits among the purchases', async () => {
  const { page, allowErrors } = app();
  allowErrors(/^Failed to load resource/);
  await openSummary();
  // Fails once. The order itself has been accepted by then, so trying again must lead to it and
  // not make another.
  await page.route('**/payment-options', (route) => route.fulfill({ status: 500 }), { times: 1 });
  await button('Place Order').tap();
  await see('Something went wrong. Please try again.');
  await button('Try Again').tap();
  await arriveAt(/purchases/);
  await see('Waiting for Payment');
});

test('an order whose only way to pay needs an e-mail address that the account lacks waits among the purchases', async () => {
  const { page } = app();
  // Passes the real answer through a change, so the test states just what differs from a usual
  // account or shop.
  const edit = (address: string, change: (json: { options: { type: string }[] }) => object) =>
    page.route(address, async (route) => {
      const response = await route.fetch();
      await route.fulfill({ response, json: change(await response.json()) });
    });
  await edit('**/auth/me', (account) => ({ ...account, email: null }));
  // Keeps at most one way to pay and leaves the rest of the answer alone.
  await edit('**/payment-options', ({ options, ...json }) => ({
    ...json,
    options: options.filter(({ type }) => type === '39').slice(0, 1),
  }));
  await openSummary();
  await button('Place Order').tap();
  await see('Please complete your details');
  await arriveAt(/^\/purchases$/);
  await see('Waiting for Payment');
  // Unlike routes limited by times, these would go on altering answers for as long as the page has
  // them.
  await page.unrouteAll();
});

test('an express order that the shop keeps as it is waits among the purchases, and the next cart is free', async () => {
  const { page, control, allowErrors } = app();
  allowErrors(/^Failed to load resource/);
  await openSummary('1141', /express/i);
  await control('settings', { express: 'gone' });
  // Prepares the refusal that the choice of standard delivery meets further down, where its text
  // has to reach the customer.
  await control('next', {
    path: '/shop/checkout/cart',
    method: 'PATCH',
    status: 422,
    body: { error: 'Call us, please' },
  });
  await button('Place Order').tap();
  await arriveAt(/express-decision/);
  // The empty cart must also be free of the covering progress, or it could be read but not used.
  const seeFreeCart = async () => {
    await see('Your cart is empty');
    await page.getByTestId('FullScreenLoadingProgress').filter({ visible: true }).waitFor({ state: 'detached' });
  };
  // A message may lead there before the decision.
  await page.evaluate(() => dispatchEvent(new CustomEvent('in-app-click', { detail: '/cart' })));
  await arriveAt(/^\/cart$/);
  await seeFreeCart();
  // Visiting the cart must not use up the decision, which is still waiting one step back.
  await page.goBack();
  await arriveAt(/express-decision/);

  await button('Standard Delivery').tap();
  await see('Call us, please');
  // Even when the change is refused, the order is kept, and the customer is led to it.
  await arriveAt(/^\/purchases$/);
  await page.getByRole('link', { name: 'Open cart' }).filter({ visible: true }).tap();
  await seeFreeCart();
});

test('a project of the cart opens as it was, and changes only its own order', async () => {
  const { page, address } = app();
  // Reads the first save in the list and its document. Of the slides it keeps just the components,
  // so other details of a slide may differ without failing the comparison.
  const readSave = async () => {
    const [{ project, savedAt, document }] = await (await fetch(`${address}/control/saves`)).json();
    const { slides } = await (await fetch(new URL(document, address))).json();
    return { project, savedAt, pages: slides.map(({ components }: { components: unknown }) => components) };
  };
  // A second project in the cart shows whether the editing touches a neighbour.
  await fillCart(address, '1141');
  await openProject(page, { product: mug, photos: 2 });
  await addToCart(page);
  await button('Add Selected').tap();
  const before = await readSave();
  // The other project stands there first.
  await page.getByRole('button', { name: 'More options' }).nth(1).waitFor();
  await button('More options').tap();
  await button('Edit').tap();
  await page.getByTestId('SlideUI').first().waitFor();
  await button('Update Cart').tap();
  await button('Add Selected').tap();
  // Still two: the update replaced the project's entry. Adding it again would make three.
  await see('Cart Items: 2');
  const after = await readSave();
  // The time of saving is taken from the new save, so all but that has to be equal.
  expect(after).toEqual({ ...before, savedAt: after.savedAt });
  // Without this the comparison would also pass if nothing had been saved and the old save were
  // read twice.
  expect(after.savedAt).not.toBe(before.savedAt);
});
