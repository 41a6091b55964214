/*
 * Follows a cart from the check of its projects to the completed order, with services whose
 * replies each test chooses. Requests to the test shop wait until they are answered, so a test can
 * type, toggle or ask again in between. A second theme is the order in doubt: after a completion
 * without a clear answer, the store looks for the cart among the purchases. The last tests see to
 * it that typed invoice data and a chosen delivery outlive answers that are older than they are.
 * Toast texts are gathered in one list, emptied before each test.
 */
import { beforeAll, beforeEach, expect, test } from 'vitest';
import { LoadingState } from '@/common/LoadingState';
import { installTexts } from '@/i18n/t';
import { HttpClientError } from '@/platform/http';
import { toast } from '@/platform/toast';
import { answer, callsOf, noNetwork, refusal } from '../../../tests/fakeServices';
import { openCart } from '../../../tests/openCart';
import { sampleCart, sampleOrder, samplePrices } from './sampleCart';

beforeAll(() => installTexts('en', 'quillmere'));
const messages: string[] = [];
toast.attachHost({ show: ({ text1 }) => messages.push(text1) });
beforeEach(() => void messages.splice(0));

/**
 * Holds the order that was left unchecked, under a new id and number, as the shop's answer to a
 * completion.
 */
const nextCart = sampleCart([sampleOrder(2, { selected: false })], { id: 71, cartNumber: 'K000071' });

test('a completed cart is reported as it was ordered, and the next one takes its place', async () => {
  let completions = 0;
  // Three kinds for the report: one without a tarnwellProductId, one that isn't selected and a
  // plain one with quantity 2.
  const orders = [
    sampleOrder(1, { productGroup: 'odbitka', quantity: 50, tarnwellProductId: null }),
    sampleOrder(2, { selected: false }),
    sampleOrder(3, { quantity: 2 }),
  ];
  const { store, services, rootStore } = openCart(orders, {
    completeCart: async () => {
      completions += 1;
      return answer({ cart: nextCart });
    },
  });
  // Left running on purpose: the second call comes while the first is unanswered and has to give
  // up without asking the shop.
  const completing = store.completeCart();
  expect(await store.completeCart()).toBe(false);
  expect(await completing).toBe(true);
  expect(completions).toBe(1);
  // Order 2 is left out because it isn't selected. Order 1 goes in under a substitute id and with
  // quantity 1 instead of its 50, order 3 with its own id and 2. The number is that of the ordered
  // cart, not K000071 of the next.
  const order = {
    af_order_id: 'K000070',
    af_content_id: ['product_not_known', '1141'],
    af_quantity: [1, 2],
    af_currency: 'PLN',
    af_price: 100,
  };
  // Still the finished order, although the store holds cart 71 by now.
  expect(store.initiatedOrder).toEqual(order);
  expect(callsOf(services.analytics, 'createOrder')).toEqual([[order]]);
  expect([store.id, store.completeCartLoadingState]).toEqual([71, 'done']);
  // Follows the new cart: project-2 remains in it, while the two ordered projects are gone from
  // the list.
  expect(rootStore.myProjectsStore.projectsAddedToCart).toEqual(['project-2']);
});

// Each row gives the state, message and code that the summary ends with, then how many warnings
// are logged. A code of 0 appears in the message but is stored as null, like no code at all. A
// known reason and a lost connection are not logged.
test.each([
  ['a known reason', refusal(422, { code: 311 }), ['error', 'Already ordered', 311], 0],
  ['a reason that is none', refusal(422, { code: 0 }), ['error', 'Unknown error 0', null], 1],
  ['an unknown reason', refusal(422, { code: 5 }), ['error', 'Unknown error 5', 5], 1],
  ['no reason', refusal(422), ['error', 'Unknown error ', null], 1],
  ['no connection', noNetwork, ['noConnection', 'Unknown error ', null], 0],
])('a completion refused with %s', async (_, response, ending, reports) => {
  const { store, services } = openCart([sampleOrder(1)], { completeCart: async () => response });
  expect(await store.completeCart()).toBe(false);
  expect([store.completeCartLoadingState, store.summaryErrorMessage, store.summaryErrorCode]).toEqual(ending);
  expect(callsOf(services.errorTracking, 'logWarning')).toHaveLength(reports);
  // Refusals are told by the summary alone, without a toast.
  expect(messages).toEqual([]);
  store.resetSummaryLoadingStates();
  expect([store.completeCartLoadingState, store.summaryErrorMessage, store.summaryErrorCode]).toEqual([
    'done',
    '',
    null,
  ]);
});

/**
 * The question comes from the cart, and the cart is still in front when the answer arrives.
 */
const inCart = { isCart: true, isInFront: () => true };

test('an order is looked for among the purchases until the shop has answered it or it is there', async () => {
  // One reply for each completion, in this order: two that leave open whether the order was made,
  // then a clear refusal.
  const replies = [noNetwork, refusal(502), refusal(422, { code: 306 })];
  const { shop, store, rootStore } = openCart([sampleOrder(1)], { completeCart: async () => replies.shift() });
  const { purchasesStore } = rootStore;
  // Nothing was ordered yet, so there is nothing to look for.
  expect(await store.findLostOrder(inCart)).toBe(false);

  await store.completeCart();
  // The purchases can't be read, which settles nothing: the doubt and the noConnection state have
  // to stay.
  purchasesStore.askForPurchasedCarts = async () => LoadingState.NO_CONNECTION;
  expect([await store.findLostOrder(inCart), store.completeCartLoadingState]).toEqual([false, 'noConnection']);
  expect(store.isOrderInDoubt).toBe(true);
  // Now the purchases are known and the cart isn't among them, so the order was not made and the
  // cart is free again.
  purchasesStore.askForPurchasedCarts = async () => LoadingState.DONE;
  expect([await store.findLostOrder(inCart), store.completeCartLoadingState]).toEqual([false, 'done']);
  expect(store.isOrderInDoubt).toBe(false);

  // Found by the id of the cart itself, which it keeps as a purchase.
  purchasesStore.getPurchasedCartById = (id) => (id === shop.cart.id ? {} : undefined);
  await store.completeCart();
  // Finding it ends the doubt, so the second question has nothing left to look for and returns
  // false.
  expect([await store.findLostOrder(inCart), await store.findLostOrder(inCart)]).toEqual([true, false]);
  // A refusal is an answer.
  await store.completeCart();
  // False although the purchases would still return this cart: after code 306 nobody looks.
  expect(await store.findLostOrder(inCart)).toBe(false);
});

test('an order that the shop has already is looked for too, and its refusal stays to be read until it is there', async () => {
  // Code 311 differs from other refusals: it says that the order exists, so the search goes on in
  // spite of a clear answer.
  const { store, rootStore } = openCart([sampleOrder(1)], { completeCart: async () => refusal(422, { code: 311 }) });
  const { purchasesStore } = rootStore;
  const showsRefusal = () => [store.completeCartLoadingState, store.summaryErrorMessage];
  await store.completeCart();
  // Not among the purchases yet. The refusal must remain readable, since it is all the customer
  // has to go by.
  expect([await store.findLostOrder(inCart), ...showsRefusal()]).toEqual([false, 'error', 'Already ordered']);
  purchasesStore.getPurchasedCartById = () => ({});
  // Once the order is there, the refusal has served its purpose and goes together with its
  // message.
  expect([await store.findLostOrder(inCart), ...showsRefusal()]).toEqual([true, 'done', '']);
});

test('an order is found also when only an earlier question has brought it', async () => {
  const { store, rootStore } = openCart([sampleOrder(1)], { completeCart: async () => noNetwork });
  await store.completeCart();
  // The question itself fails, but the purchases already hold the cart. They are looked through
  // whatever state the question ended in.
  Object.assign(rootStore.purchasesStore, {
    askForPurchasedCarts: async () => LoadingState.NO_CONNECTION,
    getPurchasedCartById: () => ({}),
  });
  expect([await store.findLostOrder(inCart), store.completeCartLoadingState]).toEqual([true, 'done']);
});

test('whoever has gone on is not led to an order, and the cart asks again and stays covered until its own answer', async () => {
  const { store, rootStore } = openCart([sampleOrder(1)], { completeCart: async () => noNetwork });
  await store.completeCart();
  // Clears what the summary shows but not the doubt; without it, neither question below would
  // reach the purchases.
  store.resetSummaryLoadingStates();
  // Collects the resolvers, so that the test decides which question is answered when.
  const answers: ((state: LoadingState) => void)[] = [];
  Object.assign(rootStore.purchasesStore, {
    askForPurchasedCarts: () => new Promise<LoadingState>((resolve) => answers.push(resolve)),
    getPurchasedCartById: () => ({}),
  });
  const elsewhere = () => false;
  // Two questions at once, one from the start of the app and one from the cart, with the person
  // elsewhere by the time of both answers.
  const atStart = store.findLostOrder({ isCart: false, isInFront: elsewhere });
  const fromCart = store.findLostOrder({ isCart: true, isInFront: elsewhere });
  // Answered without a wait, which works because findLostOrder asks for the purchases before it
  // first pauses.
  answers[0]!(LoadingState.DONE);
  // The state stays loading as the cart's own question is still open; the end of the other one
  // must not uncover the cart.
  expect([await atStart, store.completeCartLoadingState]).toEqual([false, 'loading']);
  answers[1]!(LoadingState.DONE);
  // The order was there to be found, yet nobody was in front to be led to it. The doubt remains,
  // so a return to the cart can ask again.
  expect([await fromCart, store.isOrderInDoubt]).toEqual([false, true]);

  // The same purchases, this time with the cart in front: now the order is reported.
  const again = store.findLostOrder(inCart);
  answers[2]!(LoadingState.DONE);
  expect(await again).toBe(true);
});

test('the first project that is gone leaves the cart, and the order waits for another press', async () => {
  const { shop, store, rootStore } = openCart([
    sampleOrder(1),
    sampleOrder(2),
    sampleOrder(3),
    sampleOrder(4, { uuid: '' }),
  ]);
  const tested: string[] = [];
  // Two are gone, but a press removes just the first it meets, so it takes a second press to get
  // to project-3.
  const missing = ['project-2', 'project-3'];
  // The project's uuid is the second argument; the first is of no interest here.
  rootStore.editorStore.checkProjectExists = async (...[, uuid]: unknown[]) => {
    tested.push(uuid as string);
    return !missing.includes(uuid as string);
  };
  // Starts the validation and lets it reach the shop. If a project was gone, the removal of its
  // order is waiting there and gets its answer; the third press sends none, hence the optional
  // call.
  const press = async () => {
    const validation = store.validateSelectedOrders();
    await new Promise((resolve) => setTimeout(resolve));
    shop.requests[0]?.answer();
    return validation;
  };
  // The presses run one after another, since each await in the array ends before the next begins.
  expect([await press(), await press(), await press()]).toEqual([false, false, true]);
  // Each press starts over from the first order and stops at the first project that is gone: 1 and
  // 2, then 1 and 3, then 1 alone, because project-4 has no uuid to ask for.
  expect(tested).toEqual(['project-1', 'project-2', 'project-1', 'project-3', 'project-1']);
  expect(messages).toEqual(['Project has expired', 'Project has expired']);
  expect([store.orders.length, store.orderValidationLoadingState]).toEqual([2, 'done']);
});

test('when nobody answers for a project, the others are not asked about', async () => {
  const { store, rootStore } = openCart([sampleOrder(1), sampleOrder(2), sampleOrder(3)]);
  const asked: unknown[] = [];
  rootStore.editorStore.checkProjectExists = async (...[, uuid]: unknown[]) => {
    asked.push(uuid);
    // True for the first project and undefined for the rest. Undefined means that nobody knows,
    // unlike false, which takes the order out of the cart.
    return uuid === 'project-1' || undefined;
  };
  // Not knowing doesn't hold up the order: the validation passes after asking about two of the
  // three projects.
  expect([await store.validateSelectedOrders(), store.orderValidationLoadingState]).toEqual([true, 'done']);
  expect(asked).toEqual(['project-1', 'project-2']);
});

// A lost connection has a state of its own and isn't logged; any other error counts as a fault and
// is logged once.
test.each([
  ['no connection', new HttpClientError('Network Error'), 'noConnection', 0],
  ['a fault', new Error('?'), 'error', 1],
])('a check of the projects that ends with %s stops the order', async (_, error, state, reports) => {
  const { store, services, rootStore } = openCart();
  rootStore.editorStore.checkProjectExists = () => Promise.reject(error);
  // A rejected check blocks the order, whereas an undefined answer in the test above lets it
  // through.
  expect(await store.validateSelectedOrders()).toBe(false);
  expect(store.orderValidationLoadingState).toBe(state);
  expect(callsOf(services.errorTracking, 'logError')).toHaveLength(reports);
});

test('invoice data are sent only when an invoice is wanted, and not twice at a time', async () => {
  const { shop, store } = openCart();
  // True without a request: with no invoice wanted there is nothing to save, and the caller may go
  // on.
  expect(await store.updateInvoiceData()).toBe(true);
  expect(shop.requests).toEqual([]);
  store.toggleIsInvoiceRequired();
  store.invoiceData.setNipNumber('1234563218');
  const sending = store.updateInvoiceData();
  // The first sending is unanswered, so this call gives up and leaves a single request in the
  // queue.
  expect(await store.updateInvoiceData()).toBe(false);
  // Typed after the data were sent, so the answer knows no company name and must not wipe this
  // one.
  store.invoiceData.setCompanyName('Foto');
  shop.requests[0]!.answer();
  expect(await sending).toBe(true);
  // The ten digits are grouped as 3-3-2-2, both in the shop's cart and in the field.
  expect([shop.cart.invoiceData?.nip, store.invoiceData.nipNumber, store.isInvoiceRequired]).toEqual([
    '123-456-32-18',
    '123-456-32-18',
    true,
  ]);
  // Typed since.
  expect(store.invoiceData.companyName).toBe('Foto');
});

test('the last look at the cart before it is ordered brings back no invoice that the customer has given up', async () => {
  const { shop, store } = openCart();
  shop.change({ isInvoiceRequired: true });
  store.updateFromJson(shop.cart);
  // Turned off in the store alone; the shop's cart still wants an invoice.
  store.toggleIsInvoiceRequired();
  // A new price shows that the answer was really taken over and that just its invoice part was
  // ignored.
  shop.change({ prices: samplePrices(120) });
  const confirming = store.confirmCart();
  shop.requests[0]!.answer();
  expect([await confirming, store.prices?.sum.value, store.isInvoiceRequired]).toEqual([true, 120, false]);
});

const company = { nip: '123-456-32-18', companyName: 'Foto', city: 'Kraków', street: 'Lipowa 8', postCode: '30-001' };
/**
 * What an untouched form gives when it is read for the shop.
 */
const noCompany = { nip: '', companyName: '', city: '', street: '', postCode: '' };

// The same steps with a cart handed over directly and with one fetched by a quiet refresh, since
// both ways must spare what was typed.
test.each([
  ['an answer', async ({ shop, store }: ReturnType<typeof openCart>) => store.updateFromJson(shop.cart)],
  [
    'a quiet answer',
    async ({ shop, store }: ReturnType<typeof openCart>) => {
      const refreshing = store.refreshQuietly();
      // The request reaches the queue a little later, so it can't be answered at once.
      await new Promise((resolve) => setTimeout(resolve));
      shop.requests[0]!.answer();
      await refreshing;
    },
  ],
])('an invoice is ordered as it was typed, whatever %s says, and the next cart begins without', async (_, bring) => {
  const cart = openCart();
  const { shop, store } = cart;
  // Reads what would be sent to the shop, not what the form shows.
  const read = () => {
    const { isInvoiceRequired, invoiceData } = store.toServerJSON();
    return { isInvoiceRequired, invoiceData };
  };
  // Asked for in a browser, say.
  shop.change({ isInvoiceRequired: true, invoiceData: { nip: '1', companyName: 'Old' } });
  // Nobody has touched the form yet, so the shop's invoice is taken over.
  await bring(cart);
  expect(read()).toMatchObject({ isInvoiceRequired: true, invoiceData: { companyName: 'Old' } });

  shop.change({ isInvoiceRequired: false, invoiceData: null });
  // Brings the wish for an invoice back to false, so that the toggle below turns it on.
  await bring(cart);
  store.toggleIsInvoiceRequired();
  store.invoiceData.updateFromJSON(company);
  await bring(cart);
  // The shop's cart says no invoice and no data, but the customer's own input wins.
  expect(read()).toEqual({ isInvoiceRequired: true, invoiceData: company });

  // Another id means another cart, and input made for the previous one doesn't carry over.
  shop.change({ id: 71 });
  await bring(cart);
  expect(read()).toEqual({ isInvoiceRequired: false, invoiceData: noCompany });
});

test.each([
  ['a company', answer(company)],
  ['a refusal', refusal(422)],
])('%s for a tax number that was corrected meanwhile changes nothing', async (_, response) => {
  const { store } = openCart([], { getCompanyDataByNIP: async () => response });
  store.invoiceData.setNipNumber('1234563218');
  const searching = store.fetchInvoiceDataByNIP('123-456-32-18');
  // Changed while the search for the first number is under way, so its answer no longer fits the
  // field.
  store.invoiceData.setNipNumber('5260250995');
  expect([await searching, store.fetchInvoiceDataLoadingState]).toEqual([undefined, 'done']);
  // The company isn't filled in and the refusal raises no toast; just the corrected number
  // remains, grouped as 526-025-09-95.
  expect([store.invoiceData.toServerJSON(), messages]).toEqual([{ ...noCompany, nip: '526-025-09-95' }, []]);
});

test('a late answer brings neither an old delivery nor old invoice data back', async () => {
  const { shop, store } = openCart();
  // Sent first but answered last, so its answer comes after the newer one for the delivery.
  void store.markProjectAsUploaded('project-1');
  shop.change({ prices: samplePrices(120) });
  void store.requestCart((_state) => shop.api.updateDelivery({ data: { provider: 'courier' }, _state }) as never);
  // In the order of sending; they are answered the other way round.
  const [late, delivery] = [...shop.requests];
  delivery!.answer();
  await new Promise((resolve) => setTimeout(resolve));
  // Changed between the two answers, so that the late one could undo it.
  store.toggleIsInvoiceRequired();
  store.invoiceData.setCompanyName('Foto');
  late!.answer();
  await new Promise((resolve) => setTimeout(resolve));
  // Both answers are in, and what waits now is a fresh look at the cart, which brings the current
  // state.
  expect(shop.requests.map(({ name }) => name)).toEqual(['getCart']);
  shop.requests[0]!.answer();
  await new Promise((resolve) => setTimeout(resolve));
  expect(store.delivery?.toServerJSON()).toEqual({ provider: 'courier' });
  // The price comes from the fresh cart, while the wish for an invoice and the company name are
  // still the customer's.
  expect([store.prices?.sum.value, store.isInvoiceRequired, store.invoiceData.companyName]).toEqual([
    120,
    true,
    'Foto',
  ]);
});

// The columns after the answer are the returned value, the company name and the toasts. A refusal
// with 422 tells the customer that the number is wrong; a 500 says nothing about the number, so no
// such toast appears.
test.each([
  ['a company', answer({ nip: '123456789', companyName: 'Foto GmbH' }), true, 'Foto GmbH', []],
  ['a refusal', refusal(422), undefined, '', ['Invalid VAT number']],
  ['a broken server', refusal(500), undefined, '', []],
])('a tax number that is answered with %s', async (_, response, result, companyName, shown) => {
  const { store } = openCart([], { getCompanyDataByNIP: async () => response });
  store.invoiceData.setNipPrefix('DE');
  store.invoiceData.setNipNumber('123456789');
  expect(await store.fetchInvoiceDataByNIP('DE123456789')).toBe(result);
  // The answer carries the bare digits, yet the prefix DE stays in front. After a failed search
  // the typed number is kept as well.
  expect([store.invoiceData.toServerJSON(), messages]).toEqual([
    { ...noCompany, nip: 'DE123456789', companyName },
    shown,
  ]);
});
