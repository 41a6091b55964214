import { runInAction } from 'mobx';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { installTexts } from '@/i18n/t';
import { toast } from '@/platform/toast';
import { answer, callsOf, noNetwork, refusal } from '../../../tests/fakeServices';
import { openCart } from '../../../tests/openCart';
import { sampleCart, sampleOption, sampleOrder } from './sampleCart';

beforeAll(() => installTexts('en', 'quillmere'));
const messages: string[] = [];
toast.attachHost({ show: ({ text1 }) => messages.push(text1) });
beforeEach(() => {
  messages.length = 0;
  vi.useFakeTimers();
});

type Store = ReturnType<typeof openCart>['store'];

/** Lets every answer that is there arrive. */
const settle = () => vi.advanceTimersByTimeAsync(0);
const endDebounce = () => vi.advanceTimersByTimeAsync(1000);

const describe = ({ orders, delivery }: { readonly orders: readonly object[]; readonly delivery?: unknown }) => ({
  orders: orders.map((order) => {
    const { id, selected, quantity, isOrderable, improvements, upselling } = order as ReturnType<typeof sampleOrder>;
    const checks = [...improvements, upselling].flatMap(({ options }) => options.map(({ checked }) => checked));
    return { id, selected, quantity, isOrderable, checks };
  }),
  delivery,
});

function* permute<Item>(items: readonly Item[]): Generator<Item[]> {
  if (!items.length) yield [];
  for (const [index, item] of items.entries()) {
    for (const rest of permute(items.filter((_other, position) => position !== index))) yield [item, ...rest];
  }
}

test.each([false, true])(
  'answers in any order show what the shop has made of them (it works late: %s)',
  async (isLazy) => {
    const courier = { provider: 'courier' };
    // Every fifth order is enough to meet each pair both ways round.
    const orders = [...permute([0, 1, 2, 3, 4, 5])].filter((_order, index) => index % 5 === 0);
    for (const order of orders) {
      const {
        shop,
        store,
        rootStore,
        order: orderOf,
        optionOf,
      } = openCart([sampleOrder(1), sampleOrder(2, { isOrderable: false }), sampleOrder(3)]);
      shop.isLazy = isLazy;
      store.changeOrderQuantity(orderOf(2), 4);
      store.toggleOrderSelection(orderOf(1));
      await endDebounce();
      const added = store.addOrder({ uuid: 'new', virtualProductHash: 'hash' });
      void store.toggleAddonSelection(orderOf(3), optionOf(3, 1));
      void store.requestCart((_state) => shop.api.updateDelivery({ data: courier, _state }) as never);
      void store.markProjectAsUploaded('project-2');
      const sent = [...shop.requests];
      expect(sent).toHaveLength(6);
      for (const index of order) {
        sent[index]!.answer();
        await settle();
        expect([orderOf(1).selected, orderOf(2).quantity, optionOf(3, 1).checked]).toEqual([false, 4, true]);
      }
      const refreshes = shop.requests.length;
      expect(refreshes).toBeLessThanOrEqual(1);
      shop.requests[0]?.answer();
      await settle();
      expect(shop.requests).toEqual([]);
      expect(describe(store.toServerJSON())).toEqual(describe(shop.cart));
      expect((await added)?.uuid).toBe('new');
      expect([store.changeQuantityLoadingState, store.toggleAddonsLoadingState, orderOf(3).loadingState]).toEqual([
        'done',
        'done',
        'done',
      ]);
      expect(rootStore.myProjectsStore.projectsAddedToCart).toHaveLength(3);
    }
  },
);

test('whoever is told to select something is not told so any longer once they have', () => {
  const settled = vi.spyOn(toast, 'settle');
  const { store, order } = openCart();
  store.toggleOrderSelection(order(1));
  expect(settled).not.toHaveBeenCalled();
  store.toggleOrderSelection(order(1));
  expect(settled.mock.calls).toEqual([['selection']]);
});

test('a burst of taps is one request, and only the answer to the last one counts', async () => {
  const { shop, store, order } = openCart();
  store.toggleOrderSelection(order(1));
  await vi.advanceTimersByTimeAsync(900);
  store.toggleOrderSelection(order(2));
  await endDebounce();
  expect(shop.requests).toHaveLength(1);
  store.toggleOrderSelection(order(3));
  shop.requests[0]!.answer();
  await endDebounce();
  expect(store.changeSelectionLoadingState).toBe('loading');
  expect(shop.requests[0]!.body._state).toEqual(
    [1, 2, 3].map((id) => ({
      orderId: id,
      uuid: `project-${id}`,
      selected: false,
    })),
  );
  shop.requests[0]!.answer();
  await settle();
  expect([store.changeSelectionLoadingState, store.isAnyOrderSelected]).toEqual(['done', false]);
});

test('a refused selection is as before the first tap', async () => {
  const { shop, store, order } = openCart([sampleOrder(1), sampleOrder(2), sampleOrder(3, { selected: false })]);
  store.toggleOrderSelection(order(1));
  store.toggleOrderSelection(order(1));
  store.toggleOrderSelection(order(2));
  await endDebounce();
  shop.requests[0]!.answer(noNetwork);
  await settle();
  expect(store.orders.map(({ selected }) => selected)).toEqual([true, true, false]);
  expect(store.changeSelectionLoadingState).toBe('noConnection');
});

test('a refused quantity is the last one that the shop has accepted', async () => {
  const { shop, store, order } = openCart();
  store.changeOrderQuantity(order(1), 2);
  await endDebounce();
  store.changeOrderQuantity(order(1), 3);
  store.changeOrderQuantity(order(1), 4);
  shop.requests[0]!.answer();
  await endDebounce();
  expect([order(1).quantity, order(1).loadingState]).toEqual([4, 'loading']);
  shop.requests[0]!.answer(noNetwork);
  await settle();
  expect([order(1).quantity, order(1).loadingState, store.changeQuantityLoadingState]).toEqual([
    2,
    'noConnection',
    'noConnection',
  ]);
  expect(messages).toEqual(['No Internet Connection']);
});

test('an order that was removed on another phone leaves the cart when the shop refuses to change it', async () => {
  const { shop, store, order } = openCart();
  store.changeOrderQuantity(order(1), 2);
  await endDebounce();
  shop.change({ orders: shop.cart.orders.filter(({ id }) => id !== 1) });
  shop.requests[0]!.answer(refusal(404));
  await settle();
  shop.requests[0]!.answer();
  await settle();
  expect(store.getOrderById(1)).toBeUndefined();
  expect(store.changeQuantityLoadingState).toBe('done');
});

test('quantities of two orders are sent both, and one whose order leaves the cart is not', async () => {
  const { shop, store, order } = openCart();
  for (const id of [1, 2, 3]) store.changeOrderQuantity(order(id), 5);
  shop.change({ orders: shop.cart.orders.slice(0, 2) });
  store.updateFromJson(shop.cart);
  await endDebounce();
  expect(shop.requests).toHaveLength(2);
  shop.requests[1]!.answer();
  await settle();
  expect([order(1).loadingState, order(2).loadingState, store.changeQuantityLoadingState]).toEqual([
    'loading',
    'done',
    'loading',
  ]);
  shop.requests[0]!.answer();
  await settle();
  // It came after a newer one, so the cart is fetched once more.
  shop.requests[0]!.answer();
  await settle();
  expect(store.changeQuantityLoadingState).toBe('done');
  expect(store.orders.map(({ quantity }) => quantity)).toEqual([5, 5]);
});

test('of several ticks only the refused one turns back', async () => {
  const { shop, store, order, optionOf } = openCart();
  const checks = () => [optionOf(1, 0).checked, optionOf(1, 1).checked];
  const firstOption = optionOf(1, 0);
  void store.toggleAddonSelection(order(1), firstOption);
  void store.toggleAddonSelection(order(1), optionOf(1, 1));
  // The cart that arrives now knows of neither.
  store.updateFromJson(sampleCart([1, 2, 3].map((id) => sampleOrder(id))));
  expect(checks()).toEqual([true, true]);
  // The object of an earlier answer still stands for the option.
  void store.toggleAddonSelection(order(1), firstOption);
  expect(checks()).toEqual([false, true]);

  shop.requests[0]!.answer();
  await settle();
  // It came after a newer cart, so that is fetched once more.
  shop.requests[0]!.answer();
  await settle();
  shop.requests[0]!.answer(refusal(500));
  await settle();
  expect([...checks(), order(1).loadingState]).toEqual([false, false, 'loading']);
  shop.requests.find(({ name }) => name === 'toggleAddon')!.answer(noNetwork);
  await settle();
  expect([...checks(), order(1).loadingState, store.toggleAddonsLoadingState]).toEqual([true, false, 'done', 'done']);
  expect(messages).toEqual(['Something went wrong. Please try again.', 'No Internet Connection']);
});

test('a tick that still waits when its order is removed fails without a word', async () => {
  const { shop, store, order, optionOf } = openCart(undefined, {
    toggleAddonForOrder: () => shop.receive('toggleAddon', {}),
  });
  for (const index of [0, 1]) void store.toggleAddonSelection(order(1), optionOf(1, index));
  void store.removeOrder(1);
  for (const response of [undefined, undefined, refusal(404), undefined]) {
    shop.requests[0]!.answer(response as never);
    await settle();
  }
  expect([messages, store.getOrderById(1), store.toggleAddonsLoadingState]).toEqual([[], undefined, 'done']);
});

test('what was tapped last holds, whichever request arrives first', async () => {
  const { shop, store, order, optionOf } = openCart();
  shop.isLazy = true;
  const tick = () => void store.toggleAddonSelection(order(1), optionOf(1, 0));
  tick();
  store.changeOrderQuantity(order(1), 3);
  await endDebounce();
  store.changeOrderQuantity(order(1), 5);
  await endDebounce();
  tick();
  while (shop.requests.length) {
    shop.requests.at(-1)!.answer();
    await settle();
  }
  expect(describe(store.toServerJSON()).orders[0]).toMatchObject({ quantity: 5, checks: [false, false] });
  expect(describe(shop.cart).orders[0]).toMatchObject({ quantity: 5, checks: [false, false] });
  expect([store.changeQuantityLoadingState, store.toggleAddonsLoadingState]).toEqual(['done', 'done']);
});

test('of papers that exclude each other the last one stays ticked, also where groups share their ids', async () => {
  const paper = { symbol: 'paper', uncheckedValue: 'none' };
  const [matte, silk] = ['matte', 'silk'].map((name, index) =>
    sampleOption({ ...paper, id: index + 1, name, checkedValue: name }),
  );
  const box = sampleOption({ id: 1 });
  const list = (checked?: string) => [
    { name: 'Paper', options: [matte!, silk!].map((option) => ({ ...option, checked: option.name === checked })) },
    { name: 'Boxes', options: [box] },
  ];
  const { shop, store, order } = openCart([sampleOrder(1, { improvements: list() })], {
    toggleAddonForOrder: (body: { readonly option: string; readonly variant: string }) =>
      shop.receive(`${body.option}: ${body.variant}`, {}, () =>
        shop.changeOrder(1, { improvements: list(body.variant) }),
      ),
  });
  const names = () => order(1).selectedAddons.map(({ name }) => name);
  for (const option of order(1).addonOptions.slice(0, 2)) void store.toggleAddonSelection(order(1), option);
  for (const name of ['matte', 'silk']) {
    expect(shop.requests.map((request) => request.name)).toEqual([`paper: ${name}`]);
    shop.requests[0]!.answer();
    await settle();
  }
  expect(names()).toEqual(['silk']);
});

test('an answer that cannot be read leaves the cart as it was', async () => {
  const { shop, store, services } = openCart();
  const before = JSON.stringify(store.toServerJSON());
  const { prices } = sampleCart();
  shop.change({ id: 71, promoCodes: [], orders: [sampleOrder(4)], prices: { ...prices, sum: null as never } });
  const fetching = store.fetchCart();
  await settle();
  shop.requests[0]!.answer();
  await fetching;
  expect(store.fetchCartLoadingState).toBe('error');
  expect(JSON.stringify(store.toServerJSON())).toBe(before);
  expect(callsOf(services.errorTracking, 'logError')).toHaveLength(1);
});

test('an order with odd values is there all the same', () => {
  const { shop, store } = openCart();
  const odd = { sumPrice: null, sumDiscountPrice: { value: 1, currency: 'XYZ' }, improvements: 'none' };
  shop.change({ orders: [null as never, sampleOrder(4, odd as never), sampleOrder(5)] });
  store.updateFromJson(shop.cart);
  expect(store.orders.map(({ id, sumPrice }) => [id, sumPrice.formattedPrice])).toEqual([
    [4, ''],
    [5, '100,00 zł'],
  ]);
});

test('orders keep their objects and places for as long as they stay in their list', () => {
  const { shop, store, order } = openCart();
  const [first, second] = store.orders;
  shop.change({
    orders: [sampleOrder(9), sampleOrder(2, { name: 'Renamed', virtualProductHash: 'new key' }), sampleOrder(1)],
    webOrders: [sampleOrder(3)],
  });
  const third = order(3);
  store.updateFromJson(shop.cart);
  expect(store.orders.map(({ id }) => id)).toEqual([1, 2, 9]);
  expect([store.orders[0] === first, store.orders[1] === second]).toEqual([true, true]);
  expect(second).toMatchObject({ name: 'Renamed', virtualProductHash: 'new key' });
  expect([order(3) === third, order(3).isFromWeb, store.allOrders.length]).toEqual([false, true, 4]);
});

test.each([
  ['the order', undefined, 'new', 'done'],
  ['a cart without it', answer(sampleCart()), undefined, 'error'],
  ['no connection', noNetwork, undefined, 'noConnection'],
  ['a broken server', refusal(500), undefined, 'error'],
])('adding a project that is answered with %s', async (_, response, uuid, state) => {
  const { shop, store } = openCart();
  const adding = store.addOrder({ uuid: 'new', virtualProductHash: 'hash' });
  shop.requests[0]!.answer(response as never);
  expect((await adding)?.uuid).toBe(uuid);
  expect(store.addOrderLoadingState).toBe(state);
});

test.each([
  ['was refused, and its variant has a new key', refusal(422), { virtualProductHash: 'new key' }, 'new'],
  ['was refused, and its variant has the same key', refusal(422), {}, undefined],
  ['was refused, and only another variant is left', refusal(422), { id: 12, virtualProductHash: 'other' }, undefined],
  ['was refused as nobody is signed in any more', refusal(401), { virtualProductHash: 'new key' }, undefined],
  ['was lost on its way', noNetwork, { virtualProductHash: 'new key' }, undefined],
  ['met a broken server', refusal(500), { virtualProductHash: 'new key' }, undefined],
])('a project that %s is sent again only with a new key', async (_, response, change, uuid) => {
  const { shop, store, rootStore } = openCart();
  const { offerStore } = rootStore;
  const renew = () => {
    const variants = offerStore.offer.variants.map((variant) => ({ ...variant, ...change }));
    offerStore.offer = { variants };
  };
  offerStore.renewOffer = async () => renew();
  const adding = store.addOrder({ uuid: 'new', virtualProductHash: 'hash' });
  // Also whoever has just come back to the app gets a new offer.
  renew();
  shop.requests[0]!.answer(response);
  await settle();
  const added = shop.requests.filter(({ name }) => name === 'addOrder');
  expect(added.map(({ body }) => body)).toMatchObject(uuid ? [{ uuid, ...change }] : []);
  shop.requests[0]?.answer();
  expect((await adding)?.uuid).toBe(uuid);
  expect(messages).toHaveLength(uuid || response.status === 401 || response === noNetwork ? 0 : 1);
});

test('a project that is refused with the new key of its variant, too, is refused with one message', async () => {
  const { shop, store, rootStore } = openCart();
  const { offerStore } = rootStore;
  offerStore.renewOffer = async () => {
    offerStore.offer = { variants: [{ id: 11, virtualProductHash: 'new key' }] };
  };
  const adding = store.addOrder({ uuid: 'new', virtualProductHash: 'hash' });
  for (const error of ['Too old', 'Not yours']) {
    shop.requests[0]!.answer(refusal(422, { error }));
    await settle();
  }
  expect([await adding, messages, shop.requests]).toEqual([null, ['Not yours'], []]);
});

test('only a project that was not in the cart before waits there to be seen', async () => {
  const { shop, store } = openCart([sampleOrder(1)]);
  const add = async (uuid: string) => {
    const adding = store.addOrder({ uuid, virtualProductHash: 'hash' });
    shop.requests.at(-1)!.answer();
    await adding;
    return store.newOrderId;
  };
  expect(await add(store.orders[0]!.uuid!)).toBe(null);
  expect(await add('new')).toBe(store.getOrderByUuid('new')!.id);
});

test('a project that is fetched out of the cart is no longer one of those added to it', async () => {
  const { shop, store, rootStore } = openCart();
  const fetchUser = vi.spyOn(rootStore.userStore, 'fetchUser').mockResolvedValue(false);
  Object.assign(rootStore.userStore, { user: null });
  shop.change({ orders: [sampleOrder(2)] });
  const fetching = store.fetchCart();
  await settle();
  shop.requests[0]!.answer();
  await fetching;
  expect(fetchUser).toHaveBeenCalledOnce();
  expect(rootStore.myProjectsStore.projectsAddedToCart).toEqual(['project-2']);
  expect(store.fetchCartLoadingState).toBe('done');
});

test('a removed order leaves with its project, and the last one is reported as such', async () => {
  const { shop, store, services, rootStore } = openCart([sampleOrder(1)]);
  shop.change({ webOrders: [sampleOrder(8)] });
  await store.removeOrder(99);
  expect(shop.requests).toEqual([]);
  const removing = store.removeOrder(1);
  shop.requests[0]!.answer();
  await removing;
  expect(rootStore.myProjectsStore.projectsAddedToCart).toEqual([]);
  expect(callsOf(services.analytics, 'removeFromCart')).toEqual([
    [{ af_content_id: '1141', af_content_type: 'photobook', af_currency: 'PLN', af_price: 100 }, true],
  ]);
});

test.each([
  ['a message', answer({ messages: [{ value: 'Too heavy' }, { value: '?' }] }), 'Too heavy', 'done'],
  ['none', answer({ messages: [] }), '', 'done'],
  ['a refusal', refusal(404), 'before', 'error'],
])('an exclusion request that brings %s', async (_, response, message, state) => {
  const { store } = openCart([], { getCartExclusions: async () => response });
  runInAction(() => (store.cartExclusionsMessage = 'before'));
  await store.fetchCartExclusionMessage();
  expect([store.cartExclusionsMessage, store.cartExclusionsLoadingState]).toEqual([message, state]);
  expect(messages).toEqual([]);
});

test('a lost question whether the cart can be ordered is asked again until the answer comes, not without a word', async () => {
  const getCartExclusions = vi.fn<() => unknown>().mockResolvedValueOnce(noNetwork).mockResolvedValueOnce(refusal(502));
  getCartExclusions.mockResolvedValue(answer({ messages: [] }));
  const { store } = openCart([], { getCartExclusions });
  void store.fetchCartExclusionMessage();
  await vi.advanceTimersByTimeAsync(4000);
  expect(store.cartExclusionsLoadingState).toBe('loading');
  await vi.advanceTimersByTimeAsync(5000);
  expect(store.cartExclusionsLoadingState).toBe('error');
  await vi.advanceTimersByTimeAsync(60_000);
  expect([store.cartExclusionsLoadingState, getCartExclusions.mock.calls.length]).toEqual(['done', 3]);
});

test('after a change whose answer is lost, the cart is fetched until it shows what the shop has', async () => {
  const { shop, store, order } = openCart();
  store.changeOrderQuantity(order(1), 3);
  await endDebounce();
  shop.requests[0]!.answer(noNetwork);
  await settle();
  expect(order(1).quantity).toBe(1);
  shop.requests[0]!.answer(noNetwork);
  await settle();
  expect(shop.requests).toEqual([]);
  await vi.advanceTimersByTimeAsync(5000);
  shop.requests[0]!.answer();
  await settle();
  expect(order(1).quantity).toBe(3);
  await vi.advanceTimersByTimeAsync(60_000);
  expect(shop.requests).toEqual([]);

  // Also after a second loss.
  void store.promoCodes.applySinglePromoCode({ isPercentage: false, isCartDiscount: true }, 'SUN', null);
  shop.requests[0]!.answer(noNetwork);
  await settle();
  shop.requests[0]!.answer();
  await settle();
  expect(store.promoCodes.list.map(({ code }) => code)).toEqual(['SUN']);
});

test.each([
  ['a fetch', 'fetchCartLoadingState', [], (store: Store) => store.fetchCart()],
  [
    'a tick',
    'changeSelectionLoadingState',
    ['No Internet Connection'],
    (store: Store) => store.toggleOrderSelection(store.orders[0]!),
  ],
  ['a removal', 'removeOrderLoadingState', ['No Internet Connection'], (store: Store) => store.removeOrder(1)],
] as const)('%s that was lost covers the cart only until one has come', async (_, state, told, act) => {
  const getCartExclusions = vi.fn<() => unknown>(async () => answer({ messages: [] }));
  const { shop, store } = openCart(undefined, { getCartExclusions });
  void act(store);
  await endDebounce();
  shop.requests[0]!.answer(noNetwork);
  await settle();
  expect([store[state], messages]).toEqual(['noConnection', told]);
  expect(getCartExclusions).not.toHaveBeenCalled();
  shop.requests[0]!.answer();
  await settle();
  expect([store[state], store.cartExclusionsLoadingState]).toEqual(['done', 'done']);
  void store.refreshQuietly();
  await settle();
  shop.requests[0]!.answer();
  await settle();
  expect(getCartExclusions).toHaveBeenCalledOnce();
});

test('a shop that gives no answer is asked less and less often, once a minute in the end', async () => {
  const getCart = vi.fn(async () => noNetwork);
  const getCartExclusions = vi.fn(async () => noNetwork);
  const { store } = openCart([], { getCart, getCartExclusions });
  void store.refreshQuietly();
  void store.fetchCartExclusionMessage();
  await settle();
  for (const [index, seconds] of [5, 10, 20, 40, 60, 60].entries()) {
    await vi.advanceTimersByTimeAsync(seconds * 1000 - 1);
    expect([getCart.mock.calls.length, getCartExclusions.mock.calls.length]).toEqual([index + 1, index + 1]);
    await vi.advanceTimersByTimeAsync(1);
  }
  expect([getCart.mock.calls.length, getCartExclusions.mock.calls.length]).toEqual([7, 7]);
});

test('the cross-selling page is skipped for the cart that has shown it, also after a restart', () => {
  const { store, rootStore, services } = openCart();
  expect(store.shouldSkipCrossSellingPage).toBe(true);
  Object.assign(rootStore.smartStore.crossSelling, { projectPropositions: [{}] });
  expect(store.shouldSkipCrossSellingPage).toBe(false);
  store.markCrossSellingPageAsVisited();
  expect(store.shouldSkipCrossSellingPage).toBe(true);
  expect(services.storage.getCartIdThatShouldNotDisplayCrossSellingPage()).toBe(70);
  store.clearCrossSellingPageAsVisited();
  expect(store.shouldSkipCrossSellingPage).toBe(false);
});
