/*
 * Checks which day, if any, the screen for a lost express delivery shows below its message. Each
 * case renders the screen with plain objects as stores, then looks at the element that follows the
 * message.
 */
import { screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { LoadingState } from '@/common/LoadingState';
import { Region } from '@/common/Region';
import { RegionConfig } from '@/services/config/RegionConfig';
import { ExpressDeliveryBehavior } from '@/stores/payment/ExpressDelivery';
import { RootStoreProvider } from '@/stores/useStores';
import { renderInApp } from '../../../tests/renderInApp';
import { ExpressDeliveryActionScreen } from './ExpressDeliveryActionScreen';

const { DONE } = LoadingState;
const { CHANGE_DATE, RESIGN } = ExpressDeliveryBehavior;

// The last column is the expected text; `undefined` means that no element follows the message. The
// third case has a date left over although the behaviour is RESIGN, and it must not show.
test.each([
  ['a new day to confirm', CHANGE_DATE, '2026-12-28', /on a later date/, 'Mon 28 Dec.'],
  ['no day once the payment is given up', CHANGE_DATE, '', /on a later date/, undefined],
  ['no day of an earlier question', RESIGN, '2026-12-28', /in the standard time/, undefined],
])('a lost express day: below the text stands %s', (_what, behavior, date, message, day) => {
  // Set before rendering, because both the messages and the form of the day are expected in
  // English.
  RegionConfig.language = 'en';
  const expressDelivery = {
    getExpressDeliveryBehavior: () => behavior,
    newExpressDeliveryDate: date,
    actionLoadingState: DONE,
  };
  const stores = {
    paymentStore: {
      cartId: 7,
      paymentOptions: {},
      expressDelivery,
      checkoutLoadingState: DONE,
      fetchPaymentOptionsLoadingState: DONE,
      setExpressDeliveryCheckoutLoadingState: () => undefined,
    },
    purchasesStore: { getPurchasedCartById: () => undefined },
    regionStore: { activeRegion: Region.GB },
  };
  renderInApp(
    <RootStoreProvider value={stores as never}>
      <ExpressDeliveryActionScreen />
    </RootStoreProvider>,
  );
  // `getByText` throws if the message is absent, so `undefined` can't come from a missing message.
  expect(screen.getByText(message).nextElementSibling?.textContent).toBe(day);
});
