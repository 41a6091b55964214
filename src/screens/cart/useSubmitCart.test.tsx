/*
 * Checks that a submitted cart moves on to the checkout if its screen still has the focus once the
 * orders are validated, and stays put otherwise. The project check hangs on a promise the test
 * resolves itself.
 */
import { renderHook } from '@testing-library/react';
import type { ReactNode } from 'react';
import { expect, test } from 'vitest';
import { RootStoreProvider } from '@/stores/useStores';
import { navigation, router } from '../../../tests/expo-router';
import { openCart } from '../../../tests/openCart';
import { useSubmitCart } from './useSubmitCart';

test.each([
  ['whoever waits', true, [['/cart/delivery-providers']]],
  ['nobody who has begun something else', false, []],
])('a late check of the orders leads %s on', async (_case, isFocused, paths) => {
  // The mock is shared by both cases, so calls from the earlier one must go.
  router.navigate.mockClear();
  const { store: cartStore, services, rootStore } = openCart();
  let answer = (): void => undefined;
  const areAnswered = new Promise<void>((resolve) => (answer = resolve));
  rootStore.editorStore.checkProjectExists = () => areAnswered.then(() => true);
  const wrapper = ({ children }: { children: ReactNode }) => (
    <RootStoreProvider value={{ cartStore, services } as never}>{children}</RootStoreProvider>
  );
  // Deliberately not awaited yet: the focus has to change before the answer arrives.
  const order = renderHook(useSubmitCart, { wrapper }).result.current.submitOrder();
  navigation.isFocused.mockReturnValue(isFocused);
  answer();
  await order;
  expect(router.navigate.mock.calls).toEqual(paths);
});
