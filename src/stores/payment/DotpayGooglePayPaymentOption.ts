import { flow, makeAutoObservable } from 'mobx';
import type { ImageSource } from '@/common/offer/ImageSource';
import { wait } from '@/common/wait';
import { wallet } from '@/platform/wallet';
import { Env } from '@/services/config/Env';
import { encodeForm, getAmount, getBuyerFields, getOrderFields } from './createGateQuery';
import type { KnownPaymentOptionJson } from './paymentSchemas';
import type { PaymentType } from './PaymentType';
import { readOption } from './readOption';
import type { PaymentOption, PaymentOptionOwner } from './types';

/** As the shop names them. */
interface WalletSettings {
  readonly gpGateway?: string;
  /** Also the shop's number at the gate that gets the token. */
  readonly gpGatewayMerchantId?: string;
  readonly gpMerchantName?: string;
  readonly gpCurrencyCode?: string;
  readonly gpAuthMethods?: readonly string[];
  readonly gpCardBrands?: readonly string[];
}

export class GooglePayConfig {
  readonly gateway: string;
  readonly gatewayMerchantId: string;
  readonly merchantName: string;
  readonly currencyCode: string;
  readonly authMethods: readonly string[];
  readonly cardBrands: readonly string[];

  constructor({ data }: { readonly data?: WalletSettings | null }) {
    this.gateway = data?.gpGateway ?? '';
    this.gatewayMerchantId = data?.gpGatewayMerchantId ?? '';
    this.merchantName = data?.gpMerchantName ?? '';
    this.currencyCode = data?.gpCurrencyCode ?? '';
    this.authMethods = data?.gpAuthMethods ?? [];
    this.cardBrands = data?.gpCardBrands ?? [];
  }
}

const toBase64 = (text: string) => btoa(String.fromCharCode(...new TextEncoder().encode(text)));

/** The phone's wallet gives a token, with which the gate's page takes the money. */
export class DotpayGooglePayPaymentOption implements PaymentOption {
  readonly id: string | number;
  readonly name: string;
  readonly type: PaymentType;
  readonly icon: ImageSource | null;
  readonly config: GooglePayConfig;
  readonly isAdyenPayment = false;
  googlePayToken: string | null = null;

  constructor(
    json: KnownPaymentOptionJson,
    readonly paymentOptions: PaymentOptionOwner,
  ) {
    ({ id: this.id, name: this.name, type: this.type, icon: this.icon } = readOption(json));
    this.config = new GooglePayConfig(json.config);
    makeAutoObservable(this, { paymentOptions: false, icon: false, config: false }, { autoBind: true });
  }

  get paymentUrl(): string {
    const { paymentOptions: owner, config, googlePayToken } = this;
    const query = encodeForm([
      ...getOrderFields(config.gatewayMerchantId, owner),
      ['URL', Env.DOTPAY_GATE_RETURN_URL],
      ...getBuyerFields(owner),
      ['channel', 260],
      ['type', 4],
      ['gp_token', googlePayToken ?? ''],
    ]);
    return `${Env.DOTPAY_GATE_URL}/?${query}`;
  }

  startPayment = flow(function* (this: DotpayGooglePayPaymentOption, isAwaited = () => !this.paymentOptions.isGivenUp) {
    const { config, paymentOptions } = this;
    try {
      const token = yield* wait(
        wallet.requestPayment({
          cardPaymentMethod: {
            tokenizationSpecification: {
              type: 'PAYMENT_GATEWAY',
              gateway: config.gateway,
              gatewayMerchantId: config.gatewayMerchantId,
            },
            allowedCardNetworks: config.cardBrands,
            allowedCardAuthMethods: config.authMethods,
          },
          transaction: {
            totalPrice: String(getAmount(paymentOptions)),
            totalPriceStatus: 'FINAL',
            currencyCode: config.currencyCode,
          },
          merchantName: config.merchantName,
        }),
      );
      if (!isAwaited()) return false;
      this.googlePayToken = toBase64(token);
      paymentOptions.openGate();
      return true;
    } catch {
      // Also when the payer closes the wallet.
      if (isAwaited()) paymentOptions.showError();
      return false;
    }
  });
}
