/*
 * Checks that the gate's page keeps the address it was opened with. The web view is replaced by
 * its bare `uri`, so the text of the document is the address in use.
 */
import { act } from '@testing-library/react';
import { observable, runInAction } from 'mobx';
import { expect, test, vi } from 'vitest';
import { RootStoreProvider } from '@/stores/useStores';
import { renderInApp } from '../../../tests/renderInApp';
import { WebviewPaymentGateScreen } from './WebviewPaymentGateScreen';

// The focus effect is left out because it would call the analytics, and `services` is an empty
// object here.
vi.mock('expo-router', () => ({ useFocusEffect: () => undefined, useIsFocused: () => true }));
vi.mock('./PaymentStack', () => ({ askToLeave: () => undefined }));
vi.mock('@/screens/shell/WebScreen', () => ({ WebScreen: ({ uri }: { uri: string }) => uri }));

test('the page of a payment stays when its address changes, as with an account that arrives late', () => {
  // Observable, so that the later change really makes the screen render again. With a plain object
  // the test would pass even if the screen followed the address.
  const selectedPaymentOption = observable({ paymentUrl: 'https://gate.example/?email=' });
  const stores = {
    paymentStore: { cartId: 7, paymentOptions: { selectedPaymentOption } },
    purchasesStore: { getPurchasedCartById: () => undefined },
    cartStore: {},
    services: {},
  };
  renderInApp(
    <RootStoreProvider value={stores as never}>
      <WebviewPaymentGateScreen />
    </RootStoreProvider>,
  );
  // Appends to the address as a late account would. The screen took its copy in the initial state,
  // so the text must still end in `email=`.
  act(() => {
    runInAction(() => (selectedPaymentOption.paymentUrl += 'anna@example.com'));
  });
  expect(document.body.textContent).toBe('https://gate.example/?email=');
});
