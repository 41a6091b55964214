import { createContext, use, useMemo } from 'react';
import { askTester, showVendorMessage } from '@/platform/testerChoice';
import { reportToVendorSink } from '@/platform/vendorSink';
import type { CardCheckout, CardCheckoutProps, CardDropIn, CardError } from './types';

export type { CardCheckout, CardDropIn, CardError, CardResult, CardSession } from './types';

const CheckoutContext = createContext<CardCheckout | null>(null);

const showProcessing = () =>
  showVendorMessage('Your bank is still working on this payment. Your order shows it as paid once it is through.');

const dropIn: CardDropIn = { hide: (isSuccess) => reportToVendorSink('card-payments', 'hide', { isSuccess }) };

const answers = {
  Authorised: 'Pay',
  Refused: 'Refuse',
  Cancelled: 'Cancel',
  Received: 'Let the bank take its time',
  error: 'Fail',
};

const closure: CardError = { errorCode: 'canceledByShopper', message: 'The drop-in was closed.' };
const failure: CardError = { errorCode: 'unknown', message: 'The drop-in failed.' };

/**
 * Sets up one payment by card for the components below. The vendor's SDK is not linked in: the tester chooses the
 * result, which goes to the address that the local back end puts into the session.
 */
export function CardCheckoutProvider({ config, session, onComplete, onError, children }: CardCheckoutProps) {
  const checkout = useMemo<CardCheckout>(() => {
    async function pay(method: string): Promise<void> {
      reportToVendorSink('card-payments', 'start', { method, session: session.id });
      const { value, currency } = config.amount;
      const resultCode = await askTester(`Card, ${value / 100} ${currency}`, answers);
      if (resultCode === null || resultCode === 'error') {
        onError(resultCode ? failure : closure, dropIn);
        return;
      }
      const headers = { 'Content-Type': 'application/json' };
      const body = JSON.stringify({ resultCode });
      const { ok } = await fetch(session.sessionData, { method: 'POST', headers, body });
      if (!ok) throw new Error('The shop does not know this session.');
      onComplete({ resultCode }, dropIn);
      // The bank will tell the shop.
      if (resultCode === 'Received') await showProcessing();
    }
    const start = (method: string) => {
      pay(method).catch((error: unknown) => onError({ errorCode: 'sessionError', message: String(error) }, dropIn));
    };
    return { paymentMethods: ['scheme'], start };
  }, [config, session, onComplete, onError]);
  return <CheckoutContext value={checkout}>{children}</CheckoutContext>;
}

/** Null outside of a checkout. */
export const useCardCheckout = (): CardCheckout | null => use(CheckoutContext);
