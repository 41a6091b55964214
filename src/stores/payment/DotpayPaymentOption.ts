import { flow, makeAutoObservable } from 'mobx';
import type { ImageSource } from '@/common/offer/ImageSource';
import { Env } from '@/services/config/Env';
import { encodeForm, getBuyerFields, getOrderFields } from './createGateQuery';
import type { KnownPaymentOptionJson } from './paymentSchemas';
import type { PaymentType } from './PaymentType';
import { readOption } from './readOption';
import type { PaymentOption, PaymentOptionOwner } from './types';

interface DotpayConfig {
  /** Where the gate tells the shop of the result. */
  readonly urlc?: string;
}

/** Online transfers: a page of the gate that learns everything from its address. */
export class DotpayPaymentOption implements PaymentOption {
  readonly id: string | number;
  readonly name: string;
  readonly type: PaymentType;
  readonly icon: ImageSource | null;
  readonly config: DotpayConfig;
  readonly isAdyenPayment = false;

  constructor(
    json: KnownPaymentOptionJson,
    readonly paymentOptions: PaymentOptionOwner,
  ) {
    ({ id: this.id, name: this.name, type: this.type, icon: this.icon } = readOption(json));
    this.config = json.config as DotpayConfig;
    makeAutoObservable(this, { paymentOptions: false, icon: false, config: false }, { autoBind: true });
  }

  get paymentUrl(): string {
    const { paymentOptions: owner, id, config } = this;
    const query = encodeForm([
      ...getOrderFields(id, owner),
      ['type', 0],
      ['URLC', config.urlc ?? ''],
      ['URL', Env.DOTPAY_GATE_RETURN_URL],
      ...getBuyerFields(owner),
    ]);
    return `${Env.DOTPAY_GATE_URL}/?${query}`;
  }

  // oxlint-disable-next-line require-yield -- every way to pay starts as a flow
  startPayment = flow(function* (this: DotpayPaymentOption) {
    this.paymentOptions.openGate();
    return true;
  });
}
