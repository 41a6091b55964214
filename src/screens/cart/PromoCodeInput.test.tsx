import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { sampleOrder } from '@/stores/cart/sampleCart';
import { RootStoreProvider } from '@/stores/useStores';
import { navigation, router } from '../../../tests/expo-router';
import { answer } from '../../../tests/fakeServices';
import { openCart } from '../../../tests/openCart';
import { renderInApp } from '../../../tests/renderInApp';
import { PromoCodeInput, sendTypedPromoCode } from './PromoCodeInput';

const orders = [sampleOrder(1), sampleOrder(2)];
const codeForOne = answer({ isCartDiscount: false, isPercentage: true, orders, quantityLeft: 1 });
let cartStore: ReturnType<typeof openCart>['store'];
const field = () => screen.getByRole<HTMLInputElement>('textbox');

beforeEach(async () => {
  cartStore = openCart(orders, { verifyPromoCode: async () => codeForOne }).store;
  renderInApp(
    <RootStoreProvider value={{ cartStore } as never}>
      <PromoCodeInput />
    </RootStoreProvider>,
  );
  await act(async () => void fireEvent.change(field(), { target: { value: 'ONEBOOK' } }));
});

test('a code whose orders nobody is there to choose waits in its field for "Order"', async () => {
  navigation.isFocused.mockReturnValueOnce(false);
  await act(async () => void fireEvent.click(screen.getByRole('button')));
  await vi.waitFor(() => expect(cartStore.promoCodes.verifyPromoCodeLoadingState).toBe('done'));
  expect(router.navigate).not.toHaveBeenCalled();
  expect(field().value).toBe('ONEBOOK');

  await act(async () => expect(sendTypedPromoCode()).toBe(true));
  await vi.waitFor(() => expect(field().value).toBe(''));
  expect(router.navigate).toHaveBeenCalledOnce();
});
