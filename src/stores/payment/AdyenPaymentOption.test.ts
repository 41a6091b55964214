import { expect, it } from 'vitest';
import { AdyenPaymentOption } from './AdyenPaymentOption';
import { PaymentType } from './PaymentType';
import type { PaymentOptionOwner } from './types';

it('keeps the session of the last choice when an earlier one arrives late', async () => {
  const answers: ((id: string) => void)[] = [];
  const getPaymentOptionConfig = () =>
    new Promise((resolve) => {
      answers.push((id) => resolve({ ok: true, data: { config: { session: { id } } } }));
    });
  const owner = { services: { api: { getPaymentOptionConfig } } } as unknown as PaymentOptionOwner;
  const json = { id: 3, name: 'Card', type: PaymentType.ADYEN_PAYMENT_CARD, config: {} };
  const option = new AdyenPaymentOption(json, owner, 7);

  const first = option.getSessionData();
  option.clearSessionData();
  const second = option.getSessionData();
  answers[1]?.('new');
  await second;
  answers[0]?.('old');
  await first;

  expect(option.config.session?.id).toBe('new');
});
