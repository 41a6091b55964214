/*
 * Drives a PaymentStore through checkouts against a faked api and checks what the person gets to
 * see: the paths given to the router, the toasts and the loading states. open() builds a store
 * around the answers of one test, and delayed() holds an answer back, so that the test can press
 * again, cover the list or leave the payment meanwhile. The router and the approval session are
 * mocks and toasts land in an array; the tests share these, so they are emptied before each one.
 * The last test questions the express delivery instead, whose replies are used up in a fixed
 * order.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { LoadingState } from '@/common/LoadingState';
import { installTexts } from '@/i18n/t';
import { router } from '@/platform/router';
import { toast } from '@/platform/toast';
import { Env } from '@/services/config/Env';
import { answer, callsOf, fakeServices, noNetwork, refusal } from '../../../tests/fakeServices';
import { PaymentStore } from './PaymentStore';
import type { Buyer } from './types';

type Go = (path: string) => void;
vi.mock('@/platform/router', () => ({ router: { navigate: vi.fn<Go>(), replace: vi.fn<Go>() } }));

type Approve = () => Promise<string | null>;
/**
 * Vitest moves vi.mock above the module's other statements, so the function that its factory hands
 * out must come from vi.hoisted to exist by then.
 */
const openApprovalSession = vi.hoisted(() => vi.fn<Approve>(async () => null));
vi.mock('@/platform/approvalSession', () => ({ openApprovalSession }));

beforeAll(() => installTexts('en', 'quillmere'));
const messages: string[] = [];
toast.attachHost({ show: ({ text1 }) => messages.push(text1) });
/**
 * Lists the paths of navigate first and those of replace after them, whatever their real order
 * was. Only within one of the two does the order tell which screen came first.
 */
const shown = () => [router.navigate, router.replace].flatMap((go) => vi.mocked(go).mock.calls.map(([path]) => path));
beforeEach(() => {
  messages.splice(0);
  vi.clearAllMocks();
  // Clearing forgets the calls but keeps queued one-time answers. Without the reset, an approval
  // that one test queued and didn't use would reach the next test.
  openApprovalSession.mockReset();
});

/**
 * The sign is negative on purpose of the address test below, where this sum comes out as
 * amount=49.9.
 */
const price = { value: -49.9, currency: 'PLN' };
const option = (type: string | number, config: object = {}, id = 1) => ({
  id,
  name: `Option ${type}`,
  type,
  icon: null,
  config,
});
/**
 * The balance has to be readable here: without one, the types that send the sum themselves are
 * dropped from the list before anything can be chosen.
 */
const optionsReply = (...options: object[]) => answer({ price, balance: price, description: 'K 7', options });

/**
 * The odd values matter to the form gate's address: the house number has three parts, the names
 * need escaping, and the phone is null.
 */
const anna: Buyer = {
  email: 'anna@example.com',
  firstName: 'Anna',
  lastName: 'Łoś',
  street: "Rue d'Or",
  houseNumber: '12/3/4',
  city: 'Kraków',
  postCode: '30-001',
  phone: null,
};

/**
 * Unless a test says otherwise, sandbox options are allowed, the buyer is known, and asking for
 * the account again yields nothing.
 */
function open(
  api: object,
  { isSandboxPaymentAllowed = true, user = anna as Buyer | null, fetchUser = async () => false } = {},
) {
  const services = fakeServices(api);
  const store = new PaymentStore({
    services,
    userStore: { user, fetchUser },
    configStore: { isSandboxPaymentAllowed },
  });
  return { store, services };
}

/** The list of ways to pay, where the person waits. */
const inFront = () => true;

/** Answers when the test says so. */
function delayed<Value>() {
  // The executor of a Promise runs at once, so the placeholder has been replaced by the real
  // function before the return reads it.
  let resolve = (_value: Value): void => undefined;
  const promise = new Promise<Value>((settle) => (resolve = settle));
  return { promise, resolve };
}

// With a single option that is no card, checkout goes on to start it without showing the list, so
// both kinds of press can run into a payment that is being started.
test('the only way to pay opens at once, and a second press meanwhile begins no second payment', async () => {
  const gate = delayed<unknown>();
  let payments = 0;
  const { store } = open({
    getPaymentOptions: async () => optionsReply(option('39', { id: 'm 1', control: 'K7', authorization: 'key' })),
    postFromUrl: () => {
      payments += 1;
      return gate.promise;
    },
  });
  const checkout = store.checkout(7, false);
  await vi.waitFor(() => expect(payments).toBe(1));
  // Both calls end while the gate's answer is still held back. The second checkout returns at
  // isStarting; the press passes awaitDropIn, which has nothing to wait for with a gate, and then
  // stops at isStarting too.
  await Promise.all([store.checkout(7, false), store.goToSelectedPaymentGate(inFront)]);
  gate.resolve(answer({ payment: { url: 'https://gate/7' } }));
  await checkout;
  expect([payments, shown(), store.paymentOptions.selectedPaymentOption?.paymentUrl]).toEqual([
    1,
    ['/payment/webview-gate'],
    'https://gate/7',
  ]);
  expect([store.isStarting, store.checkoutLoadingState]).toEqual([false, LoadingState.DONE]);
});

// Two checkouts overlap here: clearPayment gives up the first PaymentOptions and puts a new one in
// its place, so isStarting is false again and the second checkout may begin while the first still
// waits.
test('an answer that comes after "pay later" opens nothing, and leaves the progress of a newer payment alone', async () => {
  const [first, second] = [delayed<unknown>(), delayed<unknown>()];
  const replies = [first.promise, second.promise];
  const { store } = open({ getPaymentOptions: () => replies.shift() });
  const earlier = store.checkout(7, false);
  store.clearPayment();
  const later = store.checkout(8, false);
  first.resolve(optionsReply(option('1'), option('8')));
  await earlier;
  // The first checkout has ended, but its finally block finds another attempt in "started" and
  // leaves the progress alone. Its two options would have opened the list, had the object not been
  // given up.
  expect([shown(), store.checkoutLoadingState, store.cartId]).toEqual([[], LoadingState.LOADING, 8]);
  second.resolve(noNetwork);
  await later;
  // A lost connection makes fetchPaymentOptions return false without a toast from the store; the
  // state NO_CONNECTION is what remains to tell of it.
  expect([shown(), messages]).toEqual([[], []]);
  expect([store.checkoutLoadingState, store.fetchPaymentOptionsLoadingState]).toEqual([
    LoadingState.DONE,
    LoadingState.NO_CONNECTION,
  ]);
});

test.each(['getPaymentOptions', 'getPaymentOptionConfig'])(
  'a payment that is left for later while "%s" is answered opens no page of the provider',
  async (call) => {
    // The single option makes checkout go straight to the provider, so the two cases leave the
    // payment either before its options are known or after its start has begun.
    const approval = { config: { gateway: { approvalUrl: 'https://provider/1' } } };
    const waiting = delayed<void>();
    const answerTo = (name: string, reply: unknown) => async () => {
      if (name === call) await waiting.promise;
      return reply;
    };
    const { store } = open({
      getPaymentOptions: answerTo('getPaymentOptions', optionsReply(option('8'))),
      getPaymentOptionConfig: answerTo('getPaymentOptionConfig', answer(approval)),
    });
    const checkout = store.checkout(7, false);
    // Lets the checkout run until it hangs at the held call. If the payment were left right away,
    // the second case would also stop at the list of options and never get as far as the
    // provider's request.
    await new Promise((resolve) => setTimeout(resolve));
    store.clearPayment();
    waiting.resolve();
    await checkout;
    expect(openApprovalSession).not.toHaveBeenCalled();
    expect(shown()).toEqual([]);
  },
);

/**
 * One answer serves both kinds of option: the gate takes its address from payment, the provider
 * from config.
 */
const page = answer({ payment: { url: 'https://gate/7' }, config: { gateway: { approvalUrl: 'https://provider/1' } } });

test.each([
  ['a gate', '39', page],
  ['a gate that fails', '39', noNetwork],
  ['a provider', '8', page],
  ['a provider that fails', '8', noNetwork],
])('%s opens nothing over what covers the ways to pay, and one page at the next press', async (_case, type, first) => {
  const requests: ReturnType<typeof delayed<unknown>>[] = [];
  // Stands for the gate's request as well as the provider's, so the number of entries tells how
  // often a start has reached the network.
  const request = () => {
    requests.push(delayed());
    return requests.at(-1)!.promise;
  };
  const { store } = open({
    // The second option keeps checkout from starting the first one by itself. It opens the list,
    // and the requests begin with the person's press.
    getPaymentOptions: async () => optionsReply(option(type), option('1', {}, 2)),
    postFromUrl: request,
    getPaymentOptionConfig: request,
  });
  await store.checkout(7, false);
  vi.clearAllMocks();
  let isListInFront = true;
  // The press hands over a function, not the present value, so that the store asks again when the
  // answer is there and sees that the list has been covered since.
  const press = () => store.goToSelectedPaymentGate(() => isListInFront);
  const early = press();
  await vi.waitFor(() => expect(requests).toHaveLength(1));
  isListInFront = false;
  requests[0]!.resolve(first);
  await early;
  // A failure stays silent as well: the toast in startSelectedOption depends on the same question
  // as the opening of a page.
  expect([shown(), messages, openApprovalSession.mock.calls]).toEqual([[], [], []]);

  isListInFront = true;
  openApprovalSession.mockResolvedValueOnce(`${Env.FLAVOR}:///payment/success`);
  const late = press();
  // A second request shows that the first press has cleared "started" in its finally block. Had
  // that been left set, isStarting would turn down this press.
  await vi.waitFor(() => expect(requests).toHaveLength(2));
  // While that is on its way, a further press waits for the same answer.
  await press();
  requests[1]!.resolve(page);
  await late;
  // The press made in between has added no request: two in all, one for the covered list and one
  // for this page. An approved provider leads to the success screen directly, a gate to its web
  // view.
  expect([shown(), requests.length]).toEqual([[type === '39' ? '/payment/webview-gate' : '/payment/success'], 2]);
});

test('a payment that is approved beside the app leads nobody away from what covers the ways to pay', async () => {
  const { store } = open({
    getPaymentOptions: async () => optionsReply(option('8'), option('1', {}, 2)),
    getPaymentOptionConfig: async () => page,
  });
  await store.checkout(7, false);
  vi.clearAllMocks();
  let isListInFront = true;
  // The list is still in front when the approval page opens and covered by the time it returns, so
  // the check before opening passes and only the later one can hold the navigation back.
  openApprovalSession.mockImplementationOnce(async () => {
    isListInFront = false;
    return `${Env.FLAVOR}:///payment/success`;
  });
  await store.goToSelectedPaymentGate(() => isListInFront);
  // The approval still counts although no screen changes: isConfirmed is set, and the payment's
  // screens can lead on later.
  expect([shown(), store.paymentOptions.isConfirmed]).toEqual([[], true]);
});

test('an order without anything due ends well without a request, and is paid again from memory', async () => {
  const getPaymentOptions = vi.fn<() => unknown>(async () => optionsReply(option('1'), option('8')));
  const { store } = open({ getPaymentOptions });
  await store.checkout(7, true);
  expect([shown(), store.paymentOptions.isPaid]).toEqual([['/payment/success'], true]);
  expect(getPaymentOptions).not.toHaveBeenCalled();
  // An undefined cart leaves the remembered 7 in place, while false does replace the remembered
  // isFreeOrder. This time the options are fetched, and as there are two, the list opens.
  await store.checkout(undefined, false);
  expect([shown(), store.cartId]).toEqual([['/payment/success', '/payment/providers'], 7]);
});

// In the second row the balance can't be read, so option '1', which would have to send the sum, is
// left out and no option remains. The number 1 in the first row is not the type '1'.
test.each([
  ['types that the app does not offer', optionsReply(option('35'), option('37'), option(1), option('99'))],
  ['an unknown currency', answer({ price, balance: { value: 1, currency: 'XYZ' }, options: [option('1')] })],
  ['an answer that is none', answer('')],
])('%s: nothing can be paid, and the person hears of it', async (_case, reply) => {
  const { store } = open({ getPaymentOptions: async () => reply });
  await store.checkout(7, false);
  expect([shown(), messages]).toEqual([[], ['Cannot retry payment']]);
  expect([store.checkoutLoadingState, store.fetchPaymentOptionsLoadingState]).toEqual([
    LoadingState.DONE,
    LoadingState.ERROR,
  ]);
});

test('customers see no test versions of ways to pay, except those that are always shown', async () => {
  const sandbox = { isSandbox: true };
  const all = ['39', '31', '34', '36', '52', '65', '1', '8'].map((type, id) => option(type, sandbox, id));
  // Sandbox options have to be forbidden here, since open() allows them by default. All eight are
  // marked as such, and '1' and '8' get through by their place in typesShownAsTests.
  const { store } = open({ getPaymentOptions: async () => optionsReply(...all) }, { isSandboxPaymentAllowed: false });
  await store.checkout(7, false);
  expect(store.paymentOptions.options.map(({ type }) => type)).toEqual(['1', '8']);
});

// The price and the description may be missing or unreadable without any loss. A missing balance
// costs '1' and '29', because the app itself would have to tell their providers how much is due.
test.each([
  [{}, ['1', '29', '39', '8']],
  [{ price: undefined, description: null }, ['1', '29', '39', '8']],
  [{ price: { value: 1, currency: 'XYZ' } }, ['1', '29', '39', '8']],
  // The gate whose page takes the money has to be told the sum.
  [{ balance: undefined }, ['39', '8']],
  [{ balance: { value: null, currency: 'PLN' } }, ['39', '8']],
])('with %j, all that need no more can be paid with: %j', async (odd, types) => {
  const reply = { price, balance: price, description: 'K 7', ...odd };
  const { store } = open({
    getPaymentOptions: async () => answer({ ...reply, options: ['1', '29', '39', '8'].map((type) => option(type)) }),
    postFromUrl: async () => answer({ payment: { url: 'https://gate/7' } }),
  });
  await store.checkout(7, false);
  expect(store.paymentOptions.options.map(({ type }) => type)).toEqual(types);
  // No function is passed, so the list counts as being in front. The first usable option was
  // selected by the checkout: '1' in the first three rows, '39' in the last two.
  await store.goToSelectedPaymentGate();
  expect([shown(), messages]).toEqual([['/payment/providers', '/payment/webview-gate'], []]);
});

test('a picture without an address, or a wallet without its data, takes no way to pay away', async () => {
  // A picture without a source is dropped, but one whose timestamp is empty keeps its source; in
  // each case the option itself stays.
  const icons = [{ src: null }, { src: 'a', timestamp: { value: null } }, { src: 'b', timestamp: null }, null];
  const options = icons.map((icon, id) => ({ ...option('8', { data: null }, id), icon }));
  const { store } = open({ getPaymentOptions: async () => optionsReply(...options) });
  await store.checkout(7, false);
  expect(store.paymentOptions.options.map(({ icon }) => icon?.src)).toEqual([undefined, 'a', 'b', undefined]);
});

test('the form gate learns the sum, the order and the buyer from its address', async () => {
  // This changes the shared Env object and is not undone, so the two addresses also hold for the
  // tests further down.
  Object.assign(Env, { DOTPAY_GATE_URL: 'https://gate', DOTPAY_GATE_RETURN_URL: 'https://shop/back' });
  const { store } = open({
    getPaymentOptions: async () => optionsReply(option('1', { urlc: 'https://shop/n?a=1' }, 77)),
  });
  await store.checkout(7, false);
  const address = store.paymentOptions.selectedPaymentOption?.paymentUrl ?? '';
  // Traced from the input: -49.9 becomes 49.9, the description "K 7" also serves as control, and
  // house number 12/3/4 gives 12 and 3 while the 4 is dropped. The null phone stays as an empty
  // parameter. URLC is escaped as a whole, or its own query would mix with the gate's.
  expect(address).toBe(
    'https://gate/?id=77&amount=49.9&currency=PLN&description=K+7&control=K+7&type=0&URLC=https%3A%2F%2Fshop%2Fn%3Fa%3D1' +
      '&URL=https%3A%2F%2Fshop%2Fback&firstname=Anna&lastname=%C5%81o%C5%9B&email=anna%40example.com' +
      '&street=Rue+d%27Or&street_n1=12&street_n2=3&city=Krak%C3%B3w&postcode=30-001&phone=',
  );
});

test('a gate that needs a name gets no request without one', async () => {
  const { store, services } = open(
    { getPaymentOptions: async () => optionsReply(option('39', { firstname: 'Eve' })) },
    { user: { ...anna, lastName: null } },
  );
  // The start throws EMPTY_USER_DATA, so startSelectedOption reports that nothing has begun and
  // checkout returns false. That message picks the toast about the person's details.
  expect(await store.checkout(7, false)).toBe(false);
  expect([messages, shown(), callsOf(services.api, 'postFromUrl')]).toEqual([['Please complete your details'], [], []]);
});

test.each([
  ['is there now', true, [], ['/payment/webview-gate']],
  ['still does not come', false, ['Cannot use this payment method'], []],
])('a gate that needs a name asks for an account that got lost, which %s', async (_case, isThere, told, opened) => {
  const { store } = open(
    {
      getPaymentOptions: async () => optionsReply(option('39')),
      postFromUrl: async () => answer({ payment: { url: 'https://gate/7' } }),
    },
    {
      user: null,
      fetchUser: async () => {
        // The store keeps the very object it was given, outside MobX, so an account written into
        // it here is seen by the payment that is already being started.
        if (isThere) Object.assign(store.userStore, { user: anna });
        return isThere;
      },
    },
  );
  await store.checkout(7, false);
  // An account that can't be had gets the general message and not the one about incomplete
  // details: there is nothing the person could fill in.
  expect([messages, shown()]).toEqual([told, opened]);
});

test('each choice of a card option gets a session of its own, and only the chosen one holds one', async () => {
  let sessions = 0;
  const { store } = open({
    getPaymentOptions: async () => optionsReply(option('31', {}, 1), option('65', {}, 2)),
    // The counter rises with each request, so an id shows which request a session came from and a
    // reused session would be noticed.
    getPaymentOptionConfig: async () => answer({ config: { session: { id: `s${(sessions += 1)}` } } }),
  });
  await store.checkout(7, false);
  const { paymentOptions } = store;
  const held = () => paymentOptions.adyenPaymentOptions.map(({ config }) => config.session?.id ?? null);
  expect([shown(), held()]).toEqual([['/payment/providers'], ['s1', null]]);
  const [card, other] = paymentOptions.adyenPaymentOptions;
  await paymentOptions.changeSelectedPaymentOption(other!);
  // A new choice first clears the session of each card option and then asks for one, so the option
  // left behind holds null. Going back yields s3, not the old s1.
  expect(held()).toEqual([null, 's2']);
  await paymentOptions.changeSelectedPaymentOption(card!);
  expect(held()).toEqual(['s3', null]);
});

/** Two ways to pay by card and a gate, each session answered by the test. */
async function openCards() {
  const sessions: ReturnType<typeof delayed<unknown>>[] = [];
  const { store } = open({
    // The gate comes first so that checkout selects it and asks for no session. The first entry of
    // sessions then belongs to the card chosen below.
    getPaymentOptions: async () => optionsReply(option('1', {}, 3), option('31', {}, 1), option('65', {}, 2)),
    getPaymentOptionConfig: () => {
      sessions.push(delayed());
      return sessions.at(-1)!.promise;
    },
  });
  await store.checkout(7, false);
  vi.clearAllMocks();
  const [card, other] = store.paymentOptions.adyenPaymentOptions;
  // Not awaited, because this choice ends only when the test answers the session.
  void store.paymentOptions.changeSelectedPaymentOption(card!);
  const start = vi.fn<(method: string) => void>();
  return { store, sessions, card: card!, other: other!, start };
}
const session = answer({ config: { session: { id: 's1' } } });
const isWaiting = ({ paymentOptions }: PaymentStore) => paymentOptions.isAwaitingDropIn;

test('"pay" pressed before the card form is there waits for it, and opens it once', async () => {
  const { store, sessions, card, start } = await openCards();
  // The first press sets isAwaitingDropIn before it first pauses, so the second one returns at
  // once.
  const payments = [store.goToSelectedPaymentGate(inFront), store.goToSelectedPaymentGate(inFront)];
  expect(isWaiting(store)).toBe(true);
  sessions[0]!.resolve(session);
  // The form can only come once its session is there, and awaitDropIn waits for the two in that
  // order.
  await vi.waitFor(() => expect(card.config.session).toBeTruthy());
  card.setStartPaymentMethod(start);
  await Promise.all(payments);
  // One session in all: awaitDropIn asks for it again in case it got lost, but a request that is
  // still under way is not repeated.
  expect([start.mock.calls, messages, isWaiting(store), sessions.length]).toEqual([[['dropin']], [], false, 1]);
});

test.each(['refused', 'without a form'])('"pay" gives up on a card session that is %s, and says so', async (fault) => {
  const { store, sessions, card } = await openCards();
  vi.useFakeTimers();
  const payment = store.goToSelectedPaymentGate(inFront);
  sessions[0]!.resolve(fault === 'refused' ? refusal(500) : session);
  // Advancing by 0 ms still lets pending promises settle, which is enough for a refusal, as no
  // form is waited for without a session. With a session, the ten seconds outlast the patience for
  // the form.
  await vi.advanceTimersByTimeAsync(fault === 'refused' ? 0 : 10_000);
  vi.useRealTimers();
  await payment;
  expect([messages, isWaiting(store)]).toEqual([['Cannot use this payment method'], false]);
  // The next press asks for another session where there is none.
  void store.goToSelectedPaymentGate(inFront);
  // After a refusal the option holds no session, so the press sends a second request and waits for
  // it. Where only the form was missing, the session is kept and one request remains.
  expect([sessions.length, card.isSessionComing]).toEqual(fault === 'refused' ? [2, true] : [1, false]);
});

test.each([
  ['another card option', 'other', []],
  ['a gate', 'gate', ['/payment/webview-gate']],
  ['nothing: the payment is left', null, []],
])('whoever waits for the card form and then chooses %s gets only that', async (_case, choice, opened) => {
  const { store, sessions, card, other, start } = await openCards();
  const payment = store.goToSelectedPaymentGate(inFront);
  if (choice === null) store.clearPayment();
  else
    void store.paymentOptions.changeSelectedPaymentOption(choice === 'gate' ? store.paymentOptions.options[0]! : other);
  // The wait ends by itself as soon as the option is no longer wanted, even though its session has
  // not been answered. The press returns without a toast.
  await payment;
  if (choice === 'gate') await store.goToSelectedPaymentGate(inFront);
  // Session and form arrive too late on purpose; they must not start a card payment that the
  // person has turned away from.
  sessions[0]!.resolve(session);
  card.setStartPaymentMethod(start);
  await new Promise((resolve) => setTimeout(resolve));
  expect([start.mock.calls, messages, shown()]).toEqual([[], [], opened]);
});

test('a start that breaks is reported, and the person hears of it', async () => {
  const { store, services } = open({
    getPaymentOptions: async () => optionsReply(option('31')),
    getPaymentOptionConfig: async () => answer({ config: { session: { id: 's1' } } }),
  });
  await store.checkout(7, false);
  const fault = new Error('The drop-in broke');
  store.paymentOptions.adyenPaymentOptions[0]!.setStartPaymentMethod(() => {
    throw fault;
  });
  await store.goToSelectedPaymentGate(inFront);
  expect(messages).toEqual(['Cannot use this payment method']);
  // Only unexpected errors are reported. NOT_READY and EMPTY_USER_DATA get a toast but no entry,
  // as they belong to normal use.
  expect(callsOf(services.errorTracking, 'logError')).toEqual([[fault, { cartId: 7 }]]);
});

test('an express delivery is asked about before the payment', async () => {
  const replies = [
    answer({ isAvailable: true, changed: false, expressDeliveryDate: null }),
    answer({ isAvailable: true, changed: true, expressDeliveryDate: '2026-12-28T12:00:00' }),
    answer({ isAvailable: false, changed: false, expressDeliveryDate: null }),
    answer({ isAvailable: true, changed: true, expressDeliveryDate: 'soon' }),
    noNetwork,
  ];
  const updateExpressDelivery = vi.fn<() => unknown>(async () => answer(null));
  const { store } = open({
    checkExpressDelivery: async () => replies.shift(),
    updateExpressDelivery,
    resignationExpressDelivery: async () => answer(null),
  });
  const { expressDelivery } = store;
  // The elements are evaluated from left to right, so the behaviour is read after the question has
  // been answered.
  const ask = async (params?: object) => [
    await expressDelivery.shouldTakeExpressDeliveryAction(params),
    expressDelivery.getExpressDeliveryBehavior(),
  ];
  await expect(ask()).rejects.toThrow('Cart ID is missing');
  // An order outside express mode uses up none of the replies; the first one goes to cart 8.
  expect(await ask({ cartId: 7, isFreeOrder: false, isInExpressMode: false })).toEqual([false, 'resign']);
  expect(store.expressDeliveryCheckoutLoadingState).toBe(LoadingState.DONE);
  expect(await ask({ cartId: 8, isFreeOrder: false, isInExpressMode: true })).toEqual([false, 'resign']);
  // Stays at LOADING because the checkout is expected to follow, which sets it to DONE at its end.
  expect(store.expressDeliveryCheckoutLoadingState).toBe(LoadingState.LOADING);
  // Without the mode the record says nothing, and the same cart is asked about.
  expect(await ask({ cartId: 9, isFreeOrder: false })).toEqual([true, 'change_date']);
  expect(await expressDelivery.changeExpressDeliveryDate()).toBe(true);
  // The date is sent without its time, and for cart 8: the record for cart 9 lacked the mode and
  // was passed over.
  expect(updateExpressDelivery.mock.calls).toEqual([[8, { date: '2026-12-28' }]]);
  expect(await ask()).toEqual([true, 'resign']);
  // "soon" is no date that could be offered, so a changed delivery falls back to giving it up.
  expect(await ask()).toEqual([true, 'resign']);
  // Nobody has said that it can't be kept.
  expect((await ask())[0]).toBeNull();
  expect(store.expressDeliveryCheckoutLoadingState).toBe(LoadingState.NO_CONNECTION);
  // Whoever has given it up is not asked again when the payment fails.
  expect(await expressDelivery.resignExpressDelivery()).toBe(true);
  // The replies are used up by now, so this false comes from the remembered resignation and not
  // from an answer.
  expect((await ask())[0]).toBe(false);
});
