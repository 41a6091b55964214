/** The shop's codes of the ways to pay. They are texts: the number 1 is none of them. */
export const PaymentType = {
  DOTPAY: '1',
  PAYPAL: '8',
  GOOGLE_PAY: '29',
  ADYEN_PAYMENT_CARD: '31',
  ADYEN_GOOGLE_PAY: '34',
  ADYEN_APPLEPAY: '35',
  ADYEN_SOFORT: '36',
  ADYEN_BLIK: '37',
  IMOJE: '39',
  ADYEN_OPEN_BANKING: '52',
  ADYEN_KLARNA: '65',
} as const;

export type PaymentType = (typeof PaymentType)[keyof typeof PaymentType];

const types: readonly unknown[] = Object.values(PaymentType);

export const isPaymentType = (type: unknown): type is PaymentType => types.includes(type);
