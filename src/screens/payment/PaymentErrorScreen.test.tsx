import { act, screen } from '@testing-library/react';
import { observable, runInAction } from 'mobx';
import { beforeEach, expect, test, vi } from 'vitest';
import { LoadingState } from '@/common/LoadingState';
import { browserAppState } from '@/platform/appState/BrowserAppState';
import { RootStoreProvider } from '@/stores/useStores';
import { renderInApp } from '../../../tests/renderInApp';
import { PaymentErrorScreen } from './PaymentErrorScreen';

const { DONE, NO_CONNECTION } = LoadingState;

/** Answers of the shop, in the order of the questions; the test gives them. */
let questions: ((answer: LoadingState, isPaid?: boolean) => Promise<void>)[] = [];
beforeEach(() => void (questions = []));

function openScreen() {
  const order = observable({ isPaid: false });
  const showAsPaid = vi.fn<() => void>();
  const askForPurchasedCarts = () =>
    new Promise<LoadingState>((resolve) => {
      questions.push((answer, isPaid = false) =>
        act(async () => {
          runInAction(() => (order.isPaid ||= isPaid));
          resolve(answer);
        }),
      );
    });
  const states = { fetchPaymentOptionsLoadingState: DONE, expressDeliveryCheckoutLoadingState: DONE };
  const stores = {
    paymentStore: { cartId: 7, paymentOptions: { isPaid: false, showAsPaid }, checkoutLoadingState: DONE, ...states },
    purchasesStore: { askForPurchasedCarts, getPurchasedCartById: () => order },
  };
  const { unmount } = renderInApp(
    <RootStoreProvider value={stores as never}>
      <PaymentErrorScreen />
    </RootStoreProvider>,
  );
  return { showAsPaid, unmount };
}

const comeBack = () =>
  act(() => {
    void browserAppState.openSettings();
    browserAppState.returnToApp();
  });
const isFailureShown = () => screen.queryByText('Payment Failed') !== null;

test('whoever approves a payment only after it seemed to have failed reads that it is paid', async () => {
  const { showAsPaid } = openScreen();
  await questions[0]!(DONE);
  for (const count of [2, 3]) {
    expect(isFailureShown()).toBe(true);
    comeBack();
    expect([questions.length, isFailureShown()]).toEqual([count, false]);
    await questions.at(-1)!(DONE, count === 3);
  }
  expect(isFailureShown()).toBe(false);
  expect(showAsPaid).toHaveBeenCalledOnce();
});

test('only the last question counts, and none is asked once the screen is left', async () => {
  const { unmount } = openScreen();
  comeBack();
  await questions[0]!(NO_CONNECTION);
  expect(screen.queryByText('No Internet Connection')).toBeNull();
  await questions[1]!(DONE);
  expect(isFailureShown()).toBe(true);
  unmount();
  comeBack();
  expect(questions).toHaveLength(2);
});
