/*
 * Walks through paying for an order in the running app, from the list of orders over the ways to
 * pay to a gate, a sheet or a second window, and back. Helpers at the top find things on the
 * screen, and those inside the first describe stand for the steps of a payment and expect to be
 * called in that order. Signing in happens once, before the tests of that describe, so the test of
 * a guest has to stand ahead of it. Many tests hold back a request to bring about a certain order
 * of events, then release it.
 */
import type { Route } from 'playwright-core';
import { beforeAll, describe, expect, test } from 'vitest';
import { holdRequests } from './support/holdRequests';
import { seeInPlace } from './support/seeInPlace';
import { signIn } from './support/signIn';
import { startApp } from './support/startApp';
import { tapHastily } from './support/tapHastily';

const app = startApp();

const email = 'anna@example.com';
/** Screens below the shown one stay in the page. */
const button = (name: string) => app().page.getByRole('button', { name, exact: true }).last();
/**
 * Matches the beginning of the link's name. Locators are strict, so acting on this one fails when
 * several orders have the same status; a test with many orders adds first().
 */
const order = (status: string) => app().page.getByRole('link', { name: new RegExp(`^${status}`) });
const see = (text: string) => seeInPlace(app().page.getByText(text).filter({ visible: true }).last());
/**
 * Unlike see, this takes the last match whether or not it is visible yet, then waits until it is.
 */
const seeMessage = (text: string) => app().page.getByText(text).last().waitFor();
const path = () => new URL(app().page.url()).pathname;
/**
 * Only the path is tested, without the query. A pattern without anchors, such as /providers/,
 * matches anywhere in it.
 */
const arriveAt = (wanted: RegExp) => app().page.waitForURL(({ pathname }) => wanted.test(pathname));
/**
 * Waits until no touch shield is left in the page. Needed after a change of screen, before the
 * next tap or step back.
 */
const standStill = () => app().page.getByTestId('touch-shield').waitFor({ state: 'detached' });

async function openOrdersFromMenu() {
  await button('Open menu').tap();
  await app().page.getByRole('link', { name: 'My Orders' }).tap();
}

// Going back from the sign-in must lead home, and not to the orders, which would ask for the
// sign-in again.
test('a guest who asks for the orders can sign in, or go back to where they were', async () => {
  await openOrdersFromMenu();
  await arriveAt(/sign-in/);
  await standStill();
  await button('Go back').tap();
  await arriveAt(/^\/$/);
  await see('Categories');
});

describe('an order that waits for its payment', () => {
  beforeAll(async () => {
    await app().open('/sign-in');
    await signIn(app().page);
  });

  async function startPayment() {
    await order('Waiting for Payment').tap();
    await seeInPlace(button('Pay for Order'));
    await button('Pay for Order').tap();
  }

  /** Of a new order, the only one. */
  async function openWaysToPay() {
    // The order is made before the list is opened, so that the list already has it when it is
    // fetched.
    await app().control('purchases', { email, count: 1 });
    await app().open('/purchases');
    await startPayment();
    await arriveAt(/providers/);
    await standStill();
  }

  // The exact name matters: "BLIK" would otherwise match "BLIK, test version" as well, and last()
  // would choose between them silently.
  const select = (way: string) => app().page.getByRole('radio', { name: way, exact: true }).last().tap();

  async function choose(way: string) {
    await select(way);
    await button('Pay Now').tap();
  }

  /** The gate's page, once the progress above it has gone. */
  async function seeGate(page = app().page) {
    await page.waitForURL('**/webview-gate');
    // elementFromPoint returns the topmost element, so the wait goes on as long as anything covers
    // the frame at that point. The point has to lie inside the viewport, or the answer is null.
    await page.waitForFunction(() => document.elementFromPoint(200, 500)?.tagName === 'IFRAME');
    return page.frameLocator('iframe').last();
  }

  async function pressAtGate(answer: string) {
    await (await seeGate()).getByRole('button', { name: answer, exact: true }).click();
  }

  /** Of the sheet that stands for a vendor. */
  const pressInSheet = (answer: string) =>
    app().page.getByRole('dialog').getByRole('button', { name: answer, exact: true }).tap();

  /** Each choice gets a new session, which the press waits for. */
  async function openCardForm(way: string) {
    await choose(way);
    await app().page.getByRole('dialog').waitFor();
  }

  async function payBesideApp() {
    // The default is evaluated only when there is no second page yet, so this works whether the
    // window opened before or after the call. It takes the first page beside the app's, so no
    // other tab may be open.
    const [window = await app().page.waitForEvent('popup')] = app().page.context().pages().slice(1);
    await window.getByRole('button', { name: 'Pay', exact: true }).click();
  }

  /** In a tab that tells this one nothing, as on another device. */
  async function payElsewhere() {
    const { page, address } = app();
    // A page of the same context shares cookies and storage with the app's page, so it is signed
    // in already.
    const other = await page.context().newPage();
    // An init script runs before the page's own scripts, so not even an early message gets out.
    // The test decides itself when, or whether, the first tab hears of the payment.
    await other.addInitScript(() => {
      BroadcastChannel.prototype.postMessage = () => undefined;
    });
    await other.goto(`${address}/purchases`);
    await other.getByRole('link', { name: /^Waiting for Payment/ }).tap();
    await other.getByRole('button', { name: 'Pay for Order' }).tap();
    await other.getByRole('radio', { name: 'BLIK', exact: true }).tap();
    await other.getByRole('button', { name: 'Pay Now' }).tap();
    await (await seeGate(other)).getByRole('button', { name: 'Pay', exact: true }).click();
    await other.getByText('Payment Successful').waitFor();
    await other.close();
  }

  // Expects the page of a failed payment and ends at the ways to pay, standing still, so that
  // choose can follow at once.
  async function tryAgain() {
    await see('Payment Failed');
    await button('Try Again').tap();
    await arriveAt(/providers/);
    await standStill();
  }

  async function expectPaidOrder() {
    await see('Payment Successful');
    await button('View Orders').tap();
    await arriveAt(/^\/purchases$/);
    // Strict as well: it needs exactly one paid order, which holds because openWaysToPay makes the
    // only one.
    await order('Paid').waitFor();
  }

  test('two presses on a slow line open one gate, which keeps what was typed while the person thinks again', async () => {
    const { page, control } = app();
    await openWaysToPay();
    let payments = 0;
    // Adds 1 for each request to a merchant address and 0 for others, so a second press that got
    // through would make the count 2.
    page.on('request', (request) => (payments += Number(request.url().includes('/merchant/'))));
    await control('next', { path: '/gates/rest', delay: 1500 });
    await select('BLIK');
    await tapHastily(page, () => button('Pay Now').tap());
    const note = (await seeGate()).getByRole('textbox');
    await note.fill('For the summer book');
    await standStill();
    await button('Go back').tap();
    await see('Delay Payment?');
    await button('Stay').tap();
    await arriveAt(/webview-gate/);
    await standStill();
    // The locator looks the field up anew, so a gate that had been loaded again would show an
    // empty field here.
    expect(await note.inputValue()).toBe('For the summer book');
    await pressAtGate('Pay');
    await expectPaidOrder();
    expect(payments).toBe(1);
  });

  test('opens no ways to pay once the person has gone back', async () => {
    const { page, control, open } = app();
    await control('purchases', { email, count: 1 });
    await open('/purchases');
    const request = await holdRequests(page, '**/payment-options');
    await startPayment();
    // Going back before the request has left would test nothing, since the answer has to arrive on
    // a screen that is no longer wanted.
    await request.areThere;
    await page.goBack();
    await arriveAt(/^\/purchases$/);
    // Listening starts before the release, because an answer that came in between would be missed.
    const answered = page.waitForResponse('**/payment-options');
    request.release();
    await answered;
    // That nothing opens cannot be waited for as an event, so the app gets a second in which it
    // could still go wrong.
    await page.waitForTimeout(1000);
    expect(path()).toBe('/purchases');
  });

  // Each row names a way to pay, the request to hold back while the person changes their mind, and
  // how the payment is completed in the end.
  test.each([
    ['Card', '**/payment-config/**', () => pressInSheet('Pay')],
    ['BLIK', '**/merchant/**', () => pressAtGate('Pay')],
    ['PayPal', '**/payment-config/**', payBesideApp],
  ])('%s does not open over the question whether to pay later, and can be paid after it', async (way, address, pay) => {
    const { page } = app();
    await openWaysToPay();
    const request = await holdRequests(page, address);
    await choose(way);
    await request.areThere;
    await button('Go back').tap();
    await see('Delay Payment?');
    const answered = page.waitForResponse(address);
    request.release();
    await answered;
    await page.waitForTimeout(1000);
    // The question is still shown and the context has one page, so neither a gate nor a window has
    // opened over it.
    expect([path(), page.context().pages().length]).toEqual(['/payment/delay-confirmation', 1]);
    await button('Stay').tap();
    await arriveAt(/providers/);
    await standStill();
    // Pressed without selecting again, so the way chosen before the question must still be
    // selected.
    await button('Pay Now').tap();
    await pay();
    await expectPaidOrder();
  });

  test.each(['at its gate', 'in another tab'])(
    'that is paid %s under the page of a message says so once that is closed',
    async (place) => {
      const { page } = app();
      const isAtGate = place === 'at its gate';
      await openWaysToPay();
      await choose('Online transfer');
      const gate = await seeGate();
      const verdict = await holdRequests(page, '**/gates/verdict');
      // At the gate the payment is made now and its verdict held back until the product is shown.
      // The other case pays only after the gate has been left.
      if (isAtGate) {
        await gate.getByRole('button', { name: 'Pay', exact: true }).click();
        await verdict.areThere;
      }
      // The event moves the app on as a tapped message does, without loading the page anew, so the
      // payment stays open below the product.
      await page.evaluate(() => dispatchEvent(new CustomEvent('in-app-click', { detail: '/product-card/51' })));
      await arriveAt(/product-card/);
      // What tells the app of the payment differs: the verdict of its own gate, or the history of
      // the account fetched after a message from another tab.
      const answered = page.waitForResponse(isAtGate ? '**/gates/verdict' : '**/account/history');
      if (isAtGate) {
        verdict.release();
      } else {
        await payElsewhere();
        // payElsewhere has silenced its own tab, so the message is sent from here. A channel does
        // not hear itself but reaches others of the same name, even in the same page.
        await page.evaluate(() => new BroadcastChannel('pages').postMessage('payment'));
      }
      await answered;
      await page.waitForTimeout(1000);
      expect(path()).toMatch(/product-card/);
      // The news must not pull the person away from the product; only stepping back to the payment
      // may show it.
      await page.goBack();
      await expectPaidOrder();
    },
  );

  test('still has to be paid after another one that was paid under the page of a message', async () => {
    const { page, control } = app();
    await openWaysToPay();
    await choose('Online transfer');
    const verdict = await holdRequests(page, '**/gates/verdict');
    await pressAtGate('Pay');
    await verdict.areThere;
    await page.evaluate(() => dispatchEvent(new CustomEvent('in-app-click', { detail: '/product-card/51' })));
    await arriveAt(/product-card/);
    const answered = page.waitForResponse('**/gates/verdict');
    verdict.release();
    // waitForResponse resolves when the headers are there, and finished() waits for the body too.
    // The first order's verdict is thus complete before a second order is made.
    await (await answered).finished();
    await control('purchases', { email, count: 1 });
    await page.evaluate(() => dispatchEvent(new CustomEvent('in-app-click', { detail: '/purchases' })));
    await arriveAt(/^\/purchases$/);
    await startPayment();
    // The verdict belonged to the first order. If it were credited to whichever payment is open,
    // this one would show success in place of its ways to pay.
    await arriveAt(/^\/payment/);
    await button('Pay Now').waitFor();
  });

  test('leaves no empty list of the payment before, when its own ways to pay could not be fetched', async () => {
    const { page, control, allowErrors } = app();
    allowErrors(/^Failed to load resource/);
    await openWaysToPay();
    await page.evaluate(() => dispatchEvent(new CustomEvent('in-app-click', { detail: '/product-card/51' })));
    await arriveAt(/product-card/);
    await control('purchases', { email, count: 1 });
    await page.evaluate(() => dispatchEvent(new CustomEvent('in-app-click', { detail: '/purchases' })));
    await arriveAt(/^\/purchases$/);
    // With times set to 1 only the next request fails, and later ones reach the server again.
    await page.route('**/payment-options', (route) => route.abort(), { times: 1 });
    await startPayment();
    await see('No Internet Connection');
    // Steps back through the list, the product and the list again. A screen left over from the
    // earlier payment would turn up between them and make the wait for the next path run out.
    for (const screen of [/^\/purchases$/, /product-card/, /^\/purchases$/]) {
      await page.goBack();
      await arriveAt(screen);
      await standStill();
    }
    await startPayment();
    await arriveAt(/providers/);
    await select('BLIK');
  });

  test('can be paid later, also after two refusals', async () => {
    const { page } = app();
    await openWaysToPay();
    await choose('Online transfer');
    await seeGate();
    await standStill();
    await button('Go back').tap();
    await see('Delay Payment?');
    await button('Pay Later').tap();
    await arriveAt(/^\/$/);
    await see('Categories');
    // Gives a late answer of the abandoned gate time to arrive; it must not lead away from home.
    await page.waitForTimeout(1000);
    expect(path()).toBe('/');

    await openOrdersFromMenu();
    await startPayment();
    await arriveAt(/providers/);
    await standStill();
    await choose('Online transfer');
    await pressAtGate('Refuse the payment');
    await tryAgain();
    await openCardForm('Card');
    await pressInSheet('Refuse');
    // A refusal in the sheet leaves the person at the ways to pay, so the card form is opened
    // again without Try Again. A refusal at the gate leads to a page of its own, which tryAgain
    // leaves.
    await seeMessage('Payment was refused');
    await openCardForm('Card');
    await pressInSheet('Pay');
    await expectPaidOrder();
  });

  test('is listed and can be paid after answers that got lost', async () => {
    const { page, control, open, allowErrors } = app();
    allowErrors(/^Failed to load resource/);
    // Each call loses exactly one answer, the next one, so it has to stand right before the step
    // whose fetch should fail.
    const loseHistory = () => page.route('**/account/history', (route) => route.abort(), { times: 1 });
    await control('purchases', { email, count: 1 });
    await loseHistory();
    await open('/purchases');
    await button('Try Again').tap();
    await startPayment();
    await arriveAt(/providers/);
    await standStill();
    await loseHistory();
    await button('Go back').tap();
    await button('Pay Later').tap();
    await arriveAt(/^\/$/);

    await openOrdersFromMenu();
    // The fetch after "Pay Later" was the one that got lost, yet the order must still be listed
    // below the message.
    await seeMessage('No Internet Connection');
    await order('Waiting for Payment').tap();
    await seeInPlace(button('Pay for Order'));

    await loseHistory();
    // Another tab has paid something, so this one asks for the orders.
    await page.evaluate(() => new BroadcastChannel('pages').postMessage('payment'));
    await button('Try Again').tap();
    // Try Again must bring back the same order, as the test goes on paying without choosing it
    // from the list.
    await button('Pay for Order').tap();
    await arriveAt(/providers/);
  });

  test('outlives a lost network and a reload at the gate', async () => {
    const { page, allowErrors } = app();
    allowErrors(/^Failed to load resource/);
    const payWithoutNetwork = async () => {
      const gate = await seeGate();
      await page.context().setOffline(true);
      await gate.getByRole('button', { name: 'Pay', exact: true }).click();
      await gate.getByText('The payment page did not answer').waitFor();
      // The network returns only after the gate has shown its own message, so the failure has
      // surely been seen.
      await page.context().setOffline(false);
    };
    await openWaysToPay();
    await choose('BLIK');
    await payWithoutNetwork();
    // A reload at the gate must end at the orders, where the same payment can be started once
    // more.
    await page.reload();
    await arriveAt(/^\/purchases$/);
    await startPayment();
    await arriveAt(/providers/);
    await standStill();
    await choose('BLIK');
    await payWithoutNetwork();
    // After the second loss the gate is not reloaded: the same page has to accept another press.
    await pressAtGate('Pay');
    await expectPaidOrder();
  });

  test('that is paid in another tab counts as paid in each, also where its gate refuses it', async () => {
    app().allowErrors(/^Failed to load resource/);
    await openWaysToPay();
    await choose('Online transfer');
    const gate = await seeGate();
    await payElsewhere();
    // The order is already paid, though this tab has not been told. The refusal of its own gate
    // must not win over that payment.
    await gate.getByRole('button', { name: 'Refuse the payment' }).click();
    await expectPaidOrder();
  });

  test('is not paid twice when the shop hears of its money only after the payment page has failed', async () => {
    await openWaysToPay();
    await choose('Online transfer');
    await pressAtGate('Refuse the payment');
    await see('Payment Failed');
    await payElsewhere();
    // Does not use tryAgain, which would wait for the ways to pay: here the button has to lead to
    // the success page.
    await button('Try Again').tap();
    await expectPaidOrder();
  });

  test('is not paid twice when its details are older than its payment', async () => {
    const { control, open } = app();
    await control('purchases', { email, count: 1 });
    await open('/purchases');
    await order('Waiting for Payment').tap();
    // The details are on the screen before the order is paid elsewhere, so the button is out of
    // date when it is tapped.
    await seeInPlace(button('Pay for Order'));
    await payElsewhere();
    await button('Pay for Order').tap();
    await see('Paid');
    await button('Pay for Order').waitFor({ state: 'detached' });
    // The press brings the details up to date and the person stays on them; no payment is started.
    expect(path()).toMatch(/^\/purchases\//);
  });

  test('leaves the cart alone after its ways to pay could not be fetched', async () => {
    const { page, control, open, allowErrors } = app();
    allowErrors(/^Failed to load resource/);
    await control('purchases', { email, count: 1 });
    await open('/purchases');
    await page.route('**/payment-options', (route) => route.abort(), { times: 1 });
    await startPayment();
    await see('No Internet Connection');
    await page.goBack();
    await arriveAt(/^\/purchases$/);
    await standStill();
    await page.getByRole('link', { name: 'Open cart' }).last().tap();
    // The cart has to show its own state and nothing of the order whose payment failed to open.
    await see('Your cart is empty');
  });

  test('is never lost by the browser’s back button, nor paid by it', async () => {
    const { page } = app();
    // The first step back asks the question, the second one closes it and returns to the screen
    // given. Waiting for standstill in between keeps the second step from falling into the change
    // of screens.
    const goBackAndStay = async (screen: RegExp) => {
      await standStill();
      await page.goBack();
      await see('Delay Payment?');
      await standStill();
      await page.goBack();
      await arriveAt(screen);
      await standStill();
    };
    await openWaysToPay();
    await goBackAndStay(/providers/);
    await choose('Online transfer');
    await seeGate();
    await goBackAndStay(/webview-gate/);
    await pressAtGate('Refuse the payment');
    await see('Payment Failed');
    await standStill();
    // On the page of a failed payment a step back has to leave the person there, as it does later
    // on the page of success.
    await page.goBack();
    await arriveAt(/error/);
    await tryAgain();
    await choose('Online transfer');
    await pressAtGate('Pay');
    await see('Payment Successful');
    await standStill();
    await page.goBack();
    await arriveAt(/success/);
    await expectPaidOrder();
    // Steps back from the orders must pass over all screens of the finished payment. The path is
    // polled because it may change shortly after goBack returns.
    for (let press = 0; press < 3; press += 1) {
      await page.goBack();
      await expect.poll(path).not.toMatch(/payment/);
    }
    // Opened directly there is no payment to report on, so the app has to go to the orders.
    await app().open('/payment/success');
    await arriveAt(/^\/purchases$/);
  });

  test('is paid by BLIK’s test version, after that was refused', async () => {
    await openWaysToPay();
    await choose('BLIK, test version');
    await pressAtGate('Refuse the payment');
    await tryAgain();
    await choose('BLIK, test version');
    await pressAtGate('Pay');
    await expectPaidOrder();
  });

  test('is paid by the wallet, after that was closed and refused', async () => {
    await openWaysToPay();
    await choose('Google Pay');
    // Closing the wallet counts as a failed payment, hence tryAgain. Once it is confirmed the
    // wallet leads on to a gate, which can refuse as well.
    await pressInSheet('Cancel');
    await tryAgain();
    await choose('Google Pay');
    await pressInSheet('Pay');
    await pressAtGate('Refuse the payment');
    await tryAgain();
    await choose('Google Pay');
    await pressInSheet('Pay');
    await pressAtGate('Pay, and let it take five seconds');
    await expectPaidOrder();
  });

  test('is paid by card, after each way in which that can fail', async () => {
    await openWaysToPay();
    // None of these failures leaves the ways to pay, so each round starts from where the one
    // before ended. The order stays unpaid until the last form.
    for (const [way, answer, message] of [
      ['Card', 'Refuse', 'Payment was refused'],
      ['Card', 'Cancel', 'Payment was cancelled'],
      ['Google Pay, card form', 'Fail', 'Unknown payment error'],
      ['Sofort', 'Refuse', 'Payment was refused'],
      ['Open banking', 'Cancel', 'Payment was cancelled'],
    ] as const) {
      await openCardForm(way);
      await pressInSheet(answer);
      await seeMessage(message);
    }
    await openCardForm('Klarna');
    await pressInSheet('Pay');
    await expectPaidOrder();
  });

  test('is paid by PayPal in a window beside the app, after that was closed once', async () => {
    const { page } = app();
    await openWaysToPay();
    const openWindow = async () => {
      // The wait for the window begins before the press that opens it, or a quick popup would be
      // missed.
      const window = page.waitForEvent('popup');
      await choose('PayPal');
      return window;
    };
    const first = await openWindow();
    // The button shows that the window's page has loaded, so it is a working payment page that is
    // closed.
    await first.getByRole('button', { name: 'Refuse the payment' }).waitFor();
    await first.close();
    await tryAgain();
    await (await openWindow()).getByRole('button', { name: 'Refuse the payment' }).click();
    await tryAgain();
    await (await openWindow()).getByRole('button', { name: 'Pay', exact: true }).click();
    await expectPaidOrder();
  });

  test('that a bank still works on says so, and shows no way to pay it a second time', async () => {
    await openWaysToPay();
    await openCardForm('Card');
    await pressInSheet('Let the bank take its time');
    await app().page.getByRole('dialog').getByText('Your bank is still working').waitFor();
    await pressInSheet('OK');
    await arriveAt(/^\/purchases$/);
    // Screens below the shown one stay in the page, so this also rules out a button that is merely
    // hidden under the orders.
    await button('Pay Now').waitFor({ state: 'detached' });
  });

  test.each([
    ['leads nobody away after "Pay Later"', false],
    ['can’t be paid in another way meanwhile', true],
  ])('that a bank still works on %s', async (_rule, isPaidAgain) => {
    const { page } = app();
    await openWaysToPay();
    // Holds back the bank's result so that the person can leave the payment first and the result
    // arrives on another screen.
    const result = await holdRequests(page, '**/gates/card/**');
    await openCardForm('Card');
    await pressInSheet('Let the bank take its time');
    await result.areThere;
    await button('Go back').tap();
    await see('Delay Payment?');
    await button('Pay Later').tap();
    await see('Categories');
    // In the second case a new attempt to pay the same order is open when the result comes; in the
    // first the person is at home.
    if (isPaidAgain) {
      await openOrdersFromMenu();
      await startPayment();
      await arriveAt(/providers/);
    }
    result.release();
    await pressInSheet('OK');
    await page.waitForTimeout(1000);
    // The result may be told anywhere, but it leads to the orders only from a repeated payment.
    // Someone at home stays there.
    expect(path()).toBe(isPaidAgain ? '/purchases' : '/');
  });

  describe('with express delivery', () => {
    async function openDecision(express: 'changed' | 'gone') {
      // The settings come before the order and its payment, so that the booked delivery has
      // already changed when the payment is started.
      await app().control('settings', { express });
      await app().control('purchases', { email, count: 1, isExpress: true });
      await app().open('/purchases');
      await startPayment();
      await see('Express delivery no longer available as booked');
      await standStill();
    }

    test.each([
      ['the new date is taken', 'changed', 'Confirm'],
      ['it is given up', 'changed', 'Standard Delivery'],
      ['it is given up for lack of another date', 'gone', 'Standard Delivery'],
    ] as const)('can be paid once %s', async (_decision, express, answer) => {
      await openDecision(express);
      // A step back must not do away with the decision, as its answer is tapped right afterwards.
      await app().page.goBack();
      await button(answer).tap();
      await arriveAt(/providers/);
      await standStill();
      await choose('BLIK');
      await pressAtGate('Pay');
      await expectPaidOrder();
    });

    test('has a way out when the ways to pay cannot be fetched after the decision', async () => {
      const { page, allowErrors } = app();
      allowErrors(/^Failed to load resource/);
      await openDecision('gone');
      // A 500 carries no words for the customer, so a general text is expected. The test below
      // answers 422 with a message, which has to be shown as it is.
      await page.route('**/payment-options', (route) => route.fulfill({ status: 500 }), { times: 1 });
      await button('Standard Delivery').tap();
      await see('Your payment couldn’t be processed');
      await button('Try Again').tap();
      await arriveAt(/^\/purchases$/);
    });

    // Giving up express delivery involves both requests, and a refusal of either must end in the
    // same place.
    test.each(['**/express-delivery-resignation', '**/payment-options'])(
      'leads to the orders when the shop refuses %s',
      async (request) => {
        const { page, allowErrors } = app();
        allowErrors(/^Failed to load resource/);
        await openDecision('gone');
        const refuse = (route: Route) => route.fulfill({ status: 422, json: { error: 'Call us, please' } });
        await page.route(request, refuse, { times: 1 });
        await button('Standard Delivery').tap();
        await seeMessage('Call us, please');
        await arriveAt(/^\/purchases$/);
        // Despite the refusal the order is still listed as waiting, so it can be paid later.
        await order('Waiting for Payment').waitFor();
      },
    );
  });

  test('stands in a history of any length', async () => {
    const { control, open } = app();
    // Starts with no orders at all, where the screen offers a way to the products, and goes on to
    // 200.
    await control('purchases', { email, count: 0 });
    await open('/purchases');
    await see('No orders yet');
    await button('Browse Products').tap();
    await arriveAt(/^\/$/);
    await control('purchases', { email, count: 200 });
    await open('/purchases');
    // Many orders share a status here, so first() is needed to satisfy the strict locator.
    await order('Waiting for Payment').first().waitFor();
    await order('Delivered').first().scrollIntoViewIfNeeded();
  });
});
