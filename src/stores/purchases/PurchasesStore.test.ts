/*
 * Runs the purchases store and its carts against an API whose replies each test scripts, and
 * checks what ends up visible. `open` builds the store with real prices, deliveries and invoice
 * records, so a reply passes through the schema and then through the cart's own reading. Tests
 * that need several answers keep them in an array and shift one off for each request, which makes
 * the order of the requests part of the test. Carts have to be listed first. Their details are
 * then fetched through the cart object that the store hands out.
 */
import { beforeAll, expect, onTestFinished, test, vi } from 'vitest';
import { LoadingState } from '@/common/LoadingState';
import { installTexts } from '@/i18n/t';
import { otherPages } from '@/platform/otherPages';
import { answer, callsOf, fakeServices, noNetwork, refusal } from '../../../tests/fakeServices';
import { InvoiceData } from '../cart/InvoiceData';
import { Prices } from '../cart/Prices';
import { Delivery } from '../delivery/Delivery';
import { PurchasesStore } from './PurchasesStore';

beforeAll(() => installTexts('en', 'quillmere'));

const price = (value: number, currency = 'PLN') => ({ value, currency });
/**
 * `more` is spread last, so a test can add a field such as `uuid` or replace one, also with null
 * or undefined.
 */
const order = (more: object = {}) => ({ id: 1, name: 'Book', sumPrice: price(10), quantity: 2, pages: 24, ...more });
const cart = (id: number, more: object = {}) => ({
  id,
  status: 'waitingForPayment',
  orderedAt: { value: '2026-12-01 10:00:00' },
  cartNumber: `K${id}`,
  isPayable: true,
  payment: { icon: null, name: 'BLIK' },
  orders: [order()],
  webOrders: [],
  ...more,
});
/**
 * Invoice record and payment are absent unless `more` brings them, and the tests below rely on
 * both gaps.
 */
const details = (sum: number, more: object = {}) => ({
  prices: { sum: price(sum), orders: price(sum), balance: price(sum), delivery: price(0) },
  delivery: {},
  ...more,
});

/**
 * `api` holds just the calls that a test expects. The services are returned too, so that a test
 * can count what was reported.
 */
function open(api: object) {
  const services = fakeServices(api);
  const store = new PurchasesStore({
    services,
    isBackgroundRun: false,
    // An unknown currency has to fail here as it does in the app, because the schema accepts any
    // string as a currency.
    createPrices: (json) => new Prices(json),
    createDelivery: (json) => new Delivery(json, { activeRegion: 'pl' }),
    createInvoiceData: (json) => {
      const data = new InvoiceData();
      data.updateFromJSON(json);
      return data;
    },
  });
  return { store, services };
}

test('a cart that cannot be read is left out and reported, and the others are shown', async () => {
  const carts = [
    cart(1),
    cart(2, { orders: null }),
    cart(3, { orders: [order({ sumPrice: price(1, 'XYZ') })] }),
    // Nobody needs the number of a line, nor how many there are.
    cart(4, { orders: [{ name: 'Mug', sumPrice: price(10) }] }),
    cart(5, { orders: [order({ sumPrice: { value: null, currency: 'PLN' } })] }),
  ];
  const { store, services } = open({ getPurchasedCarts: async () => answer(carts) });
  // The store begins in this state before any request is sent, so a screen opened early shows no
  // empty history.
  expect(store.fetchPurchasedCartsLoadingState).toBe(LoadingState.LOADING);
  await store.fetchPurchasedCarts();
  expect(store.purchasedCarts.map(({ id }) => id)).toEqual([1, 4, 5]);
  expect(store.fetchPurchasedCartsLoadingState).toBe(LoadingState.DONE);
  // Cart 2 fails the schema, which wants an array of orders. Cart 3 passes it and fails while its
  // `PurchasedCart` is built, and `readEach` hands that to `logError`. That makes one warning and
  // one error. Cart 5 survives because an amount that is no number is read as NaN.
  expect([
    callsOf(services.errorTracking, 'logWarning').length,
    callsOf(services.errorTracking, 'logError').length,
  ]).toEqual([1, 1]);
  // The id is compared as a number: the route text '4' finds cart 4, while 'abc' becomes NaN,
  // which equals nothing.
  expect([store.getPurchasedCartById('4')?.id, store.getPurchasedCartById('abc')]).toEqual([4, undefined]);
});

// Each row breaks fields for which the schema has a fallback. A thumb of 5 becomes null, for
// example, and a status of 7 becomes null as well, so the cart is still built.
test.each([
  { orderedAt: { value: null } },
  { payment: { name: null } },
  { payment: { icon: { src: null }, name: 'BLIK' } },
  { orders: [order({ name: undefined })], webOrders: [order({ name: null })] },
  { status: 7, isPayable: 'yes', cartNumber: {}, orders: [order({ thumb: 5, pages: [] })] },
])('a cart that lacks only what is shown of it is listed: %j', async (more) => {
  const { store } = open({ getPurchasedCarts: async () => answer([cart(1, more)]) });
  await store.fetchPurchasedCarts();
  expect(store.purchasedCarts.map(({ id }) => id)).toEqual([1]);
});

test('a project counts as ordered by either of its names, unless its order was cancelled', async () => {
  const carts = [
    cart(1, { orders: [order({ uuid: 'book' }), order({ uuid: 'other', project: 'mug' })] }),
    cart(2, { status: 'canceled', orders: [order({ uuid: 'canvas' })] }),
  ];
  const { store } = open({ getPurchasedCarts: async () => answer(carts) });
  await store.fetchPurchasedCarts();
  // 'mug' is found through `project` although the `uuid` of that order is 'other'. 'canvas' has a
  // matching `uuid`, but its cart was cancelled.
  expect(['book', 'mug', 'canvas'].map((id) => store.hasOrdered(id))).toEqual([true, true, false]);
});

test('a history that the shop refuses to tell is an error, unless an earlier one is there', async () => {
  const replies = [refusal(403), answer([cart(1)]), refusal(403)];
  const { store } = open({ getPurchasedCarts: async () => replies.shift() });
  // Pairs the result with the state, as the two can differ: the third request returns false while
  // the state stays DONE, because the list from the second is still there.
  const fetch = async () => [await store.fetchPurchasedCarts(), store.fetchPurchasedCartsLoadingState];
  expect(await fetch()).toEqual([false, LoadingState.ERROR]);
  expect(await fetch()).toEqual([true, LoadingState.DONE]);
  expect(await fetch()).toEqual([false, LoadingState.DONE]);
});

test('whoever needs the list hears why it did not come, also when an earlier one is there', async () => {
  const replies = [answer([cart(1)]), refusal(403), noNetwork];
  const { store } = open({ getPurchasedCarts: async () => replies.shift() });
  const ask = () => store.askForPurchasedCarts();
  // The second answer is 'error' although the state itself stays DONE over the earlier list. Only
  // a lost network is told apart from other failures.
  expect([await ask(), await ask(), await ask()]).toEqual(['done', 'error', 'noConnection']);
});

test.each([
  ['fails', noNetwork],
  ['brings an older list', answer([cart(1)])],
])(
  'a request that the network swallows says nothing of a newer list, also when it %s in the end',
  async (_how, end) => {
    // With the clock faked, the late answer can be worked off below without real waiting.
    vi.useFakeTimers();
    onTestFinished(() => void vi.useRealTimers());
    // The promise in `replies` puts its own `resolve` here as soon as the array is built, so the
    // first request hangs until the test ends it.
    let endLate = (_reply: object): void => undefined;
    const replies = [new Promise((resolve) => (endLate = resolve)), answer([cart(2), cart(1)])];
    const { store } = open({ getPurchasedCarts: async () => replies.shift() });
    const first = store.askForPurchasedCarts();
    // This is request 2 and its answer sets the newest number to 2. Request 1 is waiting for a
    // number above its own, so it ends as well and counts as answered.
    await store.askForPurchasedCarts();
    // Also the first question ends with that, long before its own answer.
    expect([await first, store.fetchPurchasedCartsLoadingState]).toEqual(['done', LoadingState.DONE]);

    endLate(end);
    // Lets the pending promise steps of request 1 run. Its number 1 is now below 2, so neither its
    // failure nor its shorter list may touch the state or the two carts.
    await vi.advanceTimersByTimeAsync(0);
    expect([store.fetchPurchasedCartsLoadingState, store.purchasedCarts.length]).toEqual([LoadingState.DONE, 2]);
  },
);

// Zero means that nothing is left to pay. A negative sum differs from zero and still leaves the
// cart payable.
test.each([
  [25, true],
  [0, false],
  [-5, true],
])('a payable cart with a sum of %i can be paid: %s, once its details are there', async (sum, isPayable) => {
  const { store } = open({
    getPurchasedCarts: async () => answer([cart(1)]),
    getPurchasedCartDetails: async () => answer(details(sum)),
  });
  await store.fetchPurchasedCarts();
  const found = store.getPurchasedCartById(1)!;
  // Before the details arrive the sum is unknown, so neither the bar nor the footer is shown.
  expect([found.shouldShowBottomBar, found.shouldShowFooter]).toEqual([false, false]);
  await found.fetchPurchasedCartDetails();
  // From here on exactly one of the two is visible.
  expect([found.shouldShowBottomBar, found.shouldShowFooter]).toEqual([isPayable, !isPayable]);
  // The details' own word on the payment: none.
  expect(found.payment).toBeNull();
});

// No fields, an array in place of an object, and fields without content all have to give null,
// while the details around them still count as fetched.
test.each([[{}], [[]], [{ nip: null, companyName: '' }]])('the invoice record %j is none', async (invoiceData) => {
  const { store } = open({
    getPurchasedCarts: async () => answer([cart(1)]),
    getPurchasedCartDetails: async () => answer(details(25, { invoiceData })),
  });
  await store.fetchPurchasedCarts();
  const found = store.getPurchasedCartById(1)!;
  await found.fetchPurchasedCartDetails();
  expect([found.isFetchedWithDetails, found.invoiceData]).toEqual([true, null]);
});

test('details that cannot be read end in an error and change nothing; a lost network keeps what is there', async () => {
  const invoiceData = {
    nip: 'PL5260001246',
    companyName: 'Jasne Okno',
    city: 'Kraków',
    street: 'Lipowa 8',
    postCode: '30-001',
  };
  // The second reply has no invoice record, and the one from the first stays. The third fails on
  // its currency after passing the schema, the fourth fails the schema itself. Both leave the sum
  // at 20, so nothing of a reply may be applied before all of it has been read.
  const replies = [
    answer(details(10, { invoiceData })),
    answer(details(20)),
    answer({ ...details(30), prices: { ...details(30).prices, sum: price(30, 'XYZ') } }),
    answer({ prices: null }),
    noNetwork,
  ];
  const { store } = open({
    getPurchasedCarts: async () => answer([cart(1)]),
    getPurchasedCartDetails: async () => replies.shift(),
  });
  await store.fetchPurchasedCarts();
  const found = store.getPurchasedCartById(1)!;
  const fetch = async () => {
    await found.fetchPurchasedCartDetails();
    return [found.prices?.sum.value, found.invoiceData?.companyName, found.fetchPurchasedCartDetailsLoadingState];
  };
  expect(await fetch()).toEqual([10, 'Jasne Okno', LoadingState.DONE]);
  expect(await fetch()).toEqual([20, 'Jasne Okno', LoadingState.DONE]);
  expect(await fetch()).toEqual([20, 'Jasne Okno', LoadingState.ERROR]);
  expect(await fetch()).toEqual([20, 'Jasne Okno', LoadingState.ERROR]);
  expect(await fetch()).toEqual([20, 'Jasne Okno', LoadingState.NO_CONNECTION]);
  // A new list wants new details, and shows the old ones meanwhile.
  await store.fetchPurchasedCarts();
  // The store builds a new cart from the list and gives it the former one with the same id, from
  // which the old prices are taken over.
  expect(store.getPurchasedCartById(1)).toMatchObject({ isFetchedWithDetails: false, prices: found.prices });
});

// Pages may come as text, and '1' gives the singular. Without pages the quantity counts photos. A
// zero is left out instead of shown.
test.each([
  [{ pages: 24, quantity: 2 }, ['Qty: 2', '24 pages']],
  [{ pages: '1', quantity: 0 }, ['1 page']],
  [{ pages: null, quantity: 30 }, ['30 photos']],
  [{ pages: 0, quantity: 0 }, []],
])('an order of %o is described as %o', async (values, tags) => {
  const { store } = open({ getPurchasedCarts: async () => answer([cart(1, { orders: [order(values)] })]) });
  await store.fetchPurchasedCarts();
  expect(store.purchasedCarts[0]?.allOrders[0]?.tags).toEqual(tags);
});

test('an order that was paid in another tab counts as paid here', async () => {
  // The spy has to be in place before `open`, because the store registers its listener in the
  // constructor.
  const listen = vi.spyOn(otherPages, 'onMessage');
  const replies = [cart(1), cart(1, { status: 'payed', isPayable: false })];
  const { store } = open({ getPurchasedCarts: async () => answer([replies.shift()]) });
  await store.fetchPurchasedCarts();
  expect(store.getPurchasedCartById(1)?.isPaid).toBe(false);
  const [, tellOfPayment] = listen.mock.calls.find(([message]) => message === 'payment')!;
  tellOfPayment();
  // The listener starts the request without returning its promise, so the test has to poll for the
  // result.
  await vi.waitFor(() => expect(store.getPurchasedCartById(1)?.isPaid).toBe(true));
});

// While an order is 'inRealisation', `isPayable` decides: what can still be paid is not paid yet.
// An unknown status counts as unpaid and has no description.
test.each([
  ['waitingForPayment', false, false, true],
  ['payed', false, true, true],
  ['finished', false, true, true],
  ['delivered', false, true, false],
  ['canceled', false, false, false],
  // On its way, and paid on delivery.
  ['inRealisation', true, false, true],
  ['inRealisation', false, true, true],
  ['a word of tomorrow', false, false, false],
])(
  'an order that is "%s", and can be paid: %s, is paid: %s, and told about by e-mail: %s',
  async (status, isPayable, isPaid, isDescribed) => {
    const { store } = open({ getPurchasedCarts: async () => answer([cart(1, { status, isPayable })]) });
    await store.fetchPurchasedCarts();
    const found = store.getPurchasedCartById(1);
    expect([found?.isPaid, found?.shouldShowStatusDescription]).toEqual([isPaid, isDescribed]);
  },
);
