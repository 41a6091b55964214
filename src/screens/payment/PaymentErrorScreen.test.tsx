/*
 * Checks how PaymentErrorScreen reacts to the shop's answers, first when it opens and then at each
 * return to the app. A real PurchasesStore runs on a fake service whose requests stay open in
 * `questions` until a test answers them, so the screen can also be looked at while an answer is
 * still due. The payment store is a plain object with a spy in `showAsPaid`.
 */
import { act, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { LoadingState } from '@/common/LoadingState';
import { browserAppState } from '@/platform/appState/BrowserAppState';
import type { ApiResponse } from '@/services/api/ApiResponse';
import type { PurchasedCartOwner } from '@/stores/purchases/PurchasedCart';
import { PurchasesStore } from '@/stores/purchases/PurchasesStore';
import { RootStoreProvider } from '@/stores/useStores';
import { answer, fakeServices, noNetwork } from '../../../tests/fakeServices';
import { renderInApp } from '../../../tests/renderInApp';
import { PaymentErrorScreen } from './PaymentErrorScreen';

const { DONE } = LoadingState;

/** To the shop, in their order; the test answers them. */
let questions: ((response: ApiResponse) => void)[] = [];
// A question left open by one test would otherwise be counted in the next, which checks the length
// of the list.
beforeEach(() => void (questions = []));

/**
 * The id equals the `cartId` of the payment store in openScreen, since the screen looks up the
 * paid state by that id.
 */
const purchases = (status: string) => answer([{ id: 7, status, orders: [], webOrders: [] }]);

function openScreen() {
  // The promise stays pending and only its resolver is kept, so a test decides when and with what
  // each request ends.
  const getPurchasedCarts = () => new Promise<ApiResponse>((resolve) => void questions.push(resolve));
  const owner: Partial<PurchasedCartOwner> = { services: fakeServices({ getPurchasedCarts }), isBackgroundRun: true };
  const showAsPaid = vi.fn<() => void>();
  // All loading states are done, so that nothing but the shop's answer decides what the screen
  // shows.
  const states = { fetchPaymentOptionsLoadingState: DONE, expressDeliveryCheckoutLoadingState: DONE };
  const paymentStore = {
    cartId: 7,
    paymentOptions: { isPaid: false, showAsPaid },
    checkoutLoadingState: DONE,
    ...states,
  };
  const { unmount } = renderInApp(
    <RootStoreProvider
      value={{ paymentStore, purchasesStore: new PurchasesStore(owner as PurchasedCartOwner) } as never}
    >
      <PaymentErrorScreen />
    </RootStoreProvider>,
  );
  return { showAsPaid, unmount };
}

/**
 * Answers the newest question only. The async act lets the store and the screen work through the
 * answer before the test goes on.
 */
const answerLast = (response: ApiResponse) => act(async () => questions.at(-1)!(response));
/**
 * Leaves the app and returns to it, which the screen's listener hears as 'active'. The new
 * question is then still unanswered.
 */
const comeBack = () =>
  act(() => {
    void browserAppState.openSettings();
    browserAppState.returnToApp();
  });
const isShown = (text: string) => screen.queryByText(text) !== null;

// The opening question and three returns make four questions. The second answer changes nothing,
// the third fails and leaves the message in place, and only the fourth, 'payed', takes it away and
// calls `showAsPaid` once. After the unmount a further return must not ask, so the count stays at
// 4.
test('whoever approves a payment only after it seemed to have failed is led on at the return to the app', async () => {
  const { showAsPaid, unmount } = openScreen();
  await answerLast(purchases('waitingForPayment'));
  for (const response of [purchases('waitingForPayment'), noNetwork, purchases('payed')]) {
    comeBack();
    // Nobody who only looked something up loses the buttons.
    expect([isShown('Payment Failed'), showAsPaid.mock.calls.length]).toEqual([true, 0]);
    await answerLast(response);
  }
  expect([isShown('Payment Failed'), showAsPaid.mock.calls.length]).toEqual([false, 1]);
  unmount();
  comeBack();
  expect(questions).toHaveLength(4);
});

// The error of the first question is replaced without a press on the retry button: the return asks
// again, and the answer that the order is still unpaid turns the offline message into the one
// about the failed payment.
test('whoever comes back with a connection reads how the payment ended', async () => {
  openScreen();
  await answerLast(noNetwork);
  expect(isShown('No Internet Connection')).toBe(true);
  comeBack();
  await answerLast(purchases('waitingForPayment'));
  expect([isShown('No Internet Connection'), isShown('Payment Failed')]).toEqual([false, true]);
});
