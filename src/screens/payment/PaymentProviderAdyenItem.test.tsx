/*
 * Follows an Adyen option from having no session to having one, and checks that its row survives
 * the change. The option is a real one on fake services, so getSessionData fills the config that
 * the component observes.
 */
import { act, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { AdyenPaymentOption } from '@/stores/payment/AdyenPaymentOption';
import { PaymentType } from '@/stores/payment/PaymentType';
import { RootStoreProvider } from '@/stores/useStores';
import { answer, fakeServices } from '../../../tests/fakeServices';
import { renderInApp } from '../../../tests/renderInApp';
import { PaymentProviderAdyenItem } from './PaymentProviderAdyenItem';

// The config starts empty, so at first only the row is rendered. When session '1' arrives, the
// provider is mounted beside it and registers `startPayment` on the option. A row that was mounted
// again would be another element, and the focus would have fallen back to the body.
test('the row keeps the focus when the session of its choice arrives, and can then be paid', async () => {
  const services = fakeServices({ getPaymentOptionConfig: async () => answer({ config: { session: { id: '1' } } }) });
  const json = { id: 3, name: 'Card', type: PaymentType.ADYEN_PAYMENT_CARD, config: {} };
  const option = new AdyenPaymentOption(json, { services } as never, 7);
  const paymentStore = { paymentOptions: { selectedPaymentOption: option } };
  renderInApp(
    <RootStoreProvider value={{ paymentStore, services } as never}>
      <PaymentProviderAdyenItem item={option} />
    </RootStoreProvider>,
  );
  screen.getByRole('radio').focus();
  await act(() => option.getSessionData());
  expect(option.startPayment).toBeDefined();
  expect(document.activeElement).toBe(screen.getByRole('radio'));
});
