import { AdyenPaymentOption } from './AdyenPaymentOption';
import { DotpayGooglePayPaymentOption } from './DotpayGooglePayPaymentOption';
import { DotpayPaymentOption } from './DotpayPaymentOption';
import { IMojePaymentOption } from './IMojePaymentOption';
import type { KnownPaymentOptionJson } from './paymentSchemas';
import { PaymentType } from './PaymentType';
import { PaypalPaymentOption } from './PaypalPaymentOption';
import type { PaymentOption, PaymentOptionOwner } from './types';

type PaymentOptionClass = new (
  json: KnownPaymentOptionJson,
  owner: PaymentOptionOwner,
  cartId: string | number | null,
) => PaymentOption;

/** Null stands for a type that is never offered. */
const classes: Readonly<Record<PaymentType, PaymentOptionClass | null>> = {
  [PaymentType.DOTPAY]: DotpayPaymentOption,
  [PaymentType.GOOGLE_PAY]: DotpayGooglePayPaymentOption,
  [PaymentType.IMOJE]: IMojePaymentOption,
  [PaymentType.PAYPAL]: PaypalPaymentOption,
  [PaymentType.ADYEN_PAYMENT_CARD]: AdyenPaymentOption,
  [PaymentType.ADYEN_GOOGLE_PAY]: AdyenPaymentOption,
  [PaymentType.ADYEN_SOFORT]: AdyenPaymentOption,
  [PaymentType.ADYEN_KLARNA]: AdyenPaymentOption,
  [PaymentType.ADYEN_OPEN_BANKING]: AdyenPaymentOption,
  [PaymentType.ADYEN_APPLEPAY]: null,
  [PaymentType.ADYEN_BLIK]: null,
};

export function createPaymentOption(
  json: KnownPaymentOptionJson,
  owner: PaymentOptionOwner,
  cartId: string | number | null,
): PaymentOption | undefined {
  const Option = classes[json.type];
  return Option ? new Option(json, owner, cartId) : undefined;
}
