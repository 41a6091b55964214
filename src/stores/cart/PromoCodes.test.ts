/*
 * Runs the cart's promo code flows against a test shop whose requests wait in a queue until a test
 * answers them. That lets a test look at the loading states in between and give answers out of
 * order. Toasts go to one shared list, which is emptied before each test together with the
 * recorded navigations. Results are read from the store's lists, from the value a flow resolves
 * to, and from the requests still waiting in the shop.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { installTexts } from '@/i18n/t';
import { router } from '@/platform/router';
import { toast } from '@/platform/toast';
import { answer, noNetwork, refusal } from '../../../tests/fakeServices';
import { openCart } from '../../../tests/openCart';
import { PromoCodeUtil } from './PromoCodeUtil';
import { sampleOrder } from './sampleCart';

// Expected messages below are the English texts, so these have to be there before the first test
// runs.
beforeAll(() => installTexts('en', 'quillmere'));
const messages: string[] = [];
toast.attachHost({ show: ({ type, text1 }) => messages.push(`${type}: ${text1}`) });
beforeEach(() => {
  // Emptied in place, because the toast host goes on pushing to this same array.
  messages.length = 0;
  vi.mocked(router.navigate).mockClear();
});

/**
 * A timer fires after the promise callbacks already queued, so a flow gets as far as it can
 * without a further answer from the shop.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve));
const success = 'success: Promo code applied successfully';
/**
 * Each case overrides parts of this reply. Left as it is, it takes the branch for several orders,
 * where a quantityLeft of -1 sets no limit.
 */
const verification = {
  isCartDiscount: false,
  isPercentage: true,
  orders: [1, 2, 3].map((id) => sampleOrder(id)),
  quantityLeft: -1,
  activationPrice: { value: 0, currency: 'PLN' },
};

// The ids are those of the expected requests, in order; a single null stands for one request for
// the whole cart. With three orders, a quantityLeft of 3 still applies to all (3 >= 3), while 2
// sends nothing and opens the picker. One order is applied even with 0 left, since that branch
// comes before the look at the quantity.
test.each<[string, object, (number | null)[]]>([
  ['the whole cart', { isCartDiscount: true, orders: [] }, [null]],
  ['one order', { orders: [sampleOrder(2)], quantityLeft: 0 }, [2]],
  ['any number of orders', {}, [1, 2, 3]],
  ['just enough orders', { quantityLeft: 3 }, [1, 2, 3]],
  ['nothing', { orders: [] }, []],
  ['fewer orders than it fits', { quantityLeft: 2 }, []],
])('a code for %s', async (_, values, orderIds) => {
  const { shop, store } = openCart(undefined, { verifyPromoCode: async () => answer({ ...verification, ...values }) });
  // Not awaited here: the flow ends only after the requests have been answered further down.
  const applying = store.promoCodes.verifyAndApplyPromoCode('SUNNY20');
  await settle();
  expect(shop.requests.map(({ body }) => (body as { readonly orderId?: number | null }).orderId)).toEqual(orderIds);
  // Verifying counts as loading until applying has ended too, because the flow waits for it inside
  // its try block. Without orders it is over by now.
  expect(store.promoCodes.verifyPromoCodeLoadingState).toBe(orderIds.length ? 'loading' : 'done');
  // While the whole cart gets cheaper, no price is certain.
  expect(store.orders[0]!.loadingState).toBe(orderIds[0] === null ? 'loading' : 'done');
  // Only the answer to the last one knows of all.
  for (const request of [...shop.requests].reverse()) request.answer();
  // Nothing to show under the input, be it after success, with no fitting order or after leaving
  // for the picker.
  expect(await applying).toBeUndefined();
  // One entry for each order here, but one for each code in the list below: three orders give 3
  // and 1.
  expect(store.promoCodes._list.map(({ orderId }) => orderId)).toEqual(orderIds);
  expect(store.promoCodes.list).toHaveLength(orderIds.length ? 1 : 0);
  expect(messages).toEqual(orderIds.length ? [success] : []);
  expect(store.orders[0]!.loadingState).toBe('done');
  expect(vi.mocked(router.navigate).mock.calls).toHaveLength(
    'quantityLeft' in values && values.quantityLeft === 2 ? 1 : 0,
  );
});

// Null is no number, so with three orders the flow stops before it compares quantities. Neither a
// request nor the picker may follow.
test('a code that may be used nobody knows how often is applied to nothing, and says so', async () => {
  const reply = answer({ ...verification, quantityLeft: null });
  const { shop, store } = openCart(undefined, { verifyPromoCode: async () => reply });
  expect(await store.promoCodes.verifyAndApplyPromoCode('SUNNY20')).toEqual({ message: 'Unknown error occurred' });
  expect([shop.requests.length, vi.mocked(router.navigate).mock.calls.length]).toEqual([0, 0]);
});

// Code 1010 has a text of its own. A refusal without a code and a lost connection share the
// general one.
test.each([
  ['a reason', refusal(422, { code: 1010 }), 'Cart value is below minimum required for this promo code'],
  ['no reason', refusal(422), 'Unknown error occurred'],
  ['no connection', noNetwork, 'Unknown error occurred'],
])('a code refused with %s says so under the input only', async (_, response, message) => {
  const { store } = openCart(undefined, { verifyPromoCode: async () => response });
  expect(await store.promoCodes.verifyAndApplyPromoCode('?')).toEqual({ message });
  // The state is reset in a finally block, so it is done after a refusal as well, and no toast
  // repeats the message.
  expect([store.promoCodes.verifyPromoCodeLoadingState, messages]).toEqual(['done', []]);
});

test('a code for several orders shows on all of them, whichever the shop works on last', async () => {
  const { shop, store } = openCart();
  shop.isLazy = true;
  // The last argument concerns toasts for refusals and plays no part here, as both orders are
  // accepted.
  const applying = store.promoCodes.applyMultiplePromoCodesAtOnce('SUNNY20', [1, 2], true);
  for (const request of [...shop.requests].reverse()) request.answer();
  expect(await applying).toBeUndefined();
  // The quiet refresh starts without being awaited; this gives its request time to reach the
  // queue.
  await settle();
  // Order 2 comes last in the call but was answered first, so its answer can't be relied on to
  // know of order 1. The refresh answered here brings both codes, in the order in which the shop
  // took them: 2, then 1.
  shop.requests[0]!.answer();
  await settle();
  expect(store.promoCodes._list.map(({ orderId }) => orderId)).toEqual([2, 1]);
});

test('when one of several orders is refused, the cart is fetched to show what the others cost now', async () => {
  const { shop, store } = openCart();
  const applying = store.promoCodes.applyMultiplePromoCodesAtOnce('SUNNY20', [1, 2, 3], true);
  // Copied first, because answered requests leave the queue.
  const [first, second, third] = [...shop.requests];
  second!.answer(refusal(422, { code: 1003 }));
  first!.answer();
  third!.answer();
  // The result looks at the last answer alone. Order 3 was accepted, so there is no reason to name
  // and the general text comes back; the reason for order 2 is told by the toast.
  expect(await applying).toEqual({ message: 'Unknown error occurred' });
  expect(messages).toEqual(['warning: This promo code has already been used']);
  // One refusal among the answers keeps the cart from taking over any of them; the codes come with
  // the refresh below.
  expect(store.promoCodes._list).toEqual([]);
  shop.requests[0]!.answer();
  await settle();
  // Three rather than two, since the refusal above changes just the answer: the test shop has the
  // code on order 2 as well.
  expect(store.promoCodes._list).toHaveLength(3);

  // An empty choice ends before anything is sent, with both a toast and a message for the caller.
  expect(await store.promoCodes.applyMultiplePromoCodesAtOnce('SUNNY20', [], true)).toBeDefined();
  expect([shop.requests.length, messages.at(-1)]).toEqual([0, 'warning: Please select an item first']);
});

test('of two codes that are being removed, the refused one comes back to its place', async () => {
  const { shop, store } = openCart();
  const { promoCodes } = store;
  shop.addPromoCode('A', 1);
  shop.addPromoCode('B', 1);
  shop.addPromoCode('A', 2);
  // The cart as it was with all three codes, kept to play an answer that knows nothing of the
  // removals.
  const before = shop.cart;
  store.updateFromJson(before);
  const codes = () => promoCodes._list.map(({ code }) => code).join('');
  // The list names each code once, so A stands for its entries on orders 1 and 2 together.
  const [a, b] = promoCodes.list;
  void promoCodes.removePromoCode(a!);
  void promoCodes.removePromoCode(b!);
  // This cart still holds A, B and A, yet they stay hidden for as long as their removals are
  // unanswered.
  store.updateFromJson(before);
  expect(codes()).toBe('');
  const [removalOfA, removalOfB] = [...shop.requests];
  removalOfA!.answer(refusal(500));
  await settle();
  // Both entries of A are back, but B is still on its way, so the shared state remains loading
  // instead of turning to error.
  expect([codes(), promoCodes.changePromoCodeLoadingState]).toEqual(['AA', 'loading']);
  removalOfB!.answer(refusal(500));
  await settle();
  // Hiding is a filter over the shop's list, which is why B returns between the two entries of A
  // and not at the end.
  expect([codes(), promoCodes.changePromoCodeLoadingState]).toEqual(['ABA', 'error']);
});

test('the picker gets orders of its own, or nothing', () => {
  const read = (values: object) =>
    PromoCodeUtil.mapVerifyPromoCodeResponseToPromoCodeInfo({
      promoCodeInfo: JSON.stringify({ ...verification, ...values }),
    });
  // Nothing is preselected: the choice is left to the person in the picker.
  expect(read({})?.orders.map(({ id, selected }) => [id, selected])).toEqual([
    [1, false],
    [2, false],
    [3, false],
  ]);
  expect(read({ orders: undefined })).toBeNull();
  // An activation price of 1 XXX gives null for the whole info, not an info without a price.
  expect(read({ activationPrice: { value: 1, currency: 'XXX' } })).toBeNull();
  expect(PromoCodeUtil.mapVerifyPromoCodeResponseToPromoCodeInfo({ promoCodeInfo: '{' })).toBeNull();
});
