/*
 * Checks what remains in the cart's promo code field when a code could not be applied at once. The
 * field is rendered on a cart store whose verification answers with the current value of reply,
 * and a code is typed before each test. One test interrupts the verification by another screen and
 * sends the code again, the other swaps the cart under a refused code.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { runInAction } from 'mobx';
import { beforeEach, expect, test, vi } from 'vitest';
import { isSectionHeld } from '@/screens/shell/useHeldSection';
import { sampleCart, sampleOrder } from '@/stores/cart/sampleCart';
import { RootStoreProvider } from '@/stores/useStores';
import { navigation, router } from '../../../tests/expo-router';
import { answer, refusal } from '../../../tests/fakeServices';
import { openCart } from '../../../tests/openCart';
import { renderInApp } from '../../../tests/renderInApp';
import { PromoCodeInput, sendTypedPromoCode } from './PromoCodeInput';

const orders = [sampleOrder(1), sampleOrder(2)];
/**
 * Two orders but one use left, so the code cannot simply go to both and somebody has to pick.
 */
const codeForOne = answer({ isCartDiscount: false, isPercentage: true, orders, quantityLeft: 1 });
let reply: object;
let cartStore: ReturnType<typeof openCart>['store'];
let view: ReturnType<typeof showField>;
const field = () => screen.getByRole<HTMLInputElement>('textbox');

const showField = () =>
  renderInApp(
    <RootStoreProvider value={{ cartStore } as never}>
      <PromoCodeInput />
    </RootStoreProvider>,
  );

beforeEach(async () => {
  router.navigate.mockClear();
  reply = codeForOne;
  // The closure reads reply when the request is made, not now, so a test can still put a refusal
  // there after this set-up.
  cartStore = openCart(orders, { verifyPromoCode: async () => reply }).store;
  view = showField();
  await act(async () => void fireEvent.change(field(), { target: { value: 'ONEBOOK' } }));
});

const apply = () => act(async () => void fireEvent.click(screen.getByRole('button')));

test.each([
  ['has opened', false],
  ['is about to open', true],
])('a code for some of the orders waits in its field for "Order" when a project %s', async (_case, isFocused) => {
  // Two ways of not being in front. In the first case the screen has lost focus and the section is
  // free, in the second it is still focused but the section is held. Either must suppress the
  // navigation.
  navigation.isFocused.mockReturnValue(isFocused);
  runInAction(() => isSectionHeld.set(isFocused));
  await apply();
  // As a project of the cart does that opens meanwhile.
  view.unmount();
  await vi.waitFor(() => expect(cartStore.promoCodes.verifyPromoCodeLoadingState).toBe('done'));
  expect(router.navigate).not.toHaveBeenCalled();

  navigation.isFocused.mockReturnValue(true);
  runInAction(() => isSectionHeld.set(false));
  showField();
  expect(field().value).toBe('ONEBOOK');
  // The code went unused the first time, so it counts as merely typed and "Order" sends it again.
  // This time the cart is in front, and the picker opens.
  await act(async () => expect(sendTypedPromoCode()).toBe(true));
  await vi.waitFor(() => expect(field().value).toBe(''));
  expect(router.navigate).toHaveBeenCalledOnce();
});

test('what one cart was refused does not wait for the next one', async () => {
  reply = refusal(422, { code: 1000 });
  await apply();
  await screen.findByText('Invalid promo code');
  // The same cart arriving again must not wipe what was typed. A different cart id, below, must.
  act(() => cartStore.updateFromJson(sampleCart(orders)));
  expect(field().value).toBe('ONEBOOK');

  // Ordered on another device, say.
  act(() => cartStore.updateFromJson(sampleCart(orders, { id: 71 })));
  expect(field().value).toBe('');
  expect(screen.queryByText('Invalid promo code')).toBeNull();
  expect(sendTypedPromoCode()).toBe(false);
});
