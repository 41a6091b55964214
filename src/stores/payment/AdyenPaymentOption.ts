import { flow, makeAutoObservable, observableRef } from 'mobx';
import type { ImageSource } from '@/common/offer/ImageSource';
import { wait } from '@/common/wait';
import { ErrorHandler } from '@/services/api/ErrorHandler';
import type { KnownPaymentOptionJson } from './paymentSchemas';
import { PaymentType } from './PaymentType';
import { readOption } from './readOption';
import type { PaymentOption, PaymentOptionOwner } from './types';

/** Made by the shop for one attempt to pay, and handed to the drop-in as it came. */
export interface AdyenSession {
  readonly id: string;
  readonly sessionData: string;
  readonly shopperLocale: string;
  readonly countryCode: string;
  readonly amount: { readonly value: number; readonly currency: string };
  readonly merchantAccount: string;
}

interface AdyenPaymentCardConfig {
  readonly adyenEnvironment?: string;
  readonly clientKey?: string;
  readonly paymentMethod?: {
    readonly configuration?: { readonly merchantId?: string; readonly merchantName?: string };
  };
  readonly session?: AdyenSession | null;
}

/** What the drop-in is asked for. */
export const AdyenPaymentMethodType = {
  DROP_IN: 'dropin',
  APPLE_PAY: 'applepay',
  GOOGLE_PAY: 'googlepay',
} as const;

export type AdyenPaymentMethodType = (typeof AdyenPaymentMethodType)[keyof typeof AdyenPaymentMethodType];

/** Cards and other methods of the card vendor, whose drop-in opens over the list of options. */
export class AdyenPaymentOption implements PaymentOption {
  readonly id: string | number;
  readonly name: string;
  readonly type: PaymentType;
  readonly icon: ImageSource | null;
  config: AdyenPaymentCardConfig;
  readonly isAdyenPayment = true;
  startPayment: PaymentOption['startPayment'] = undefined;
  /** Whether somebody pressed "pay" since the session was made. */
  isSessionUsed = false;
  /** The session took the place of one that failed before anybody had pressed "pay". */
  isSessionRenewed = false;
  /** The configuration whose session was asked for. */
  private requested: AdyenPaymentCardConfig | null = null;

  constructor(
    json: KnownPaymentOptionJson,
    readonly paymentOptions: PaymentOptionOwner,
    readonly cartId: string | number | null,
  ) {
    ({ id: this.id, name: this.name, type: this.type, icon: this.icon } = readOption(json));
    this.config = json.config as AdyenPaymentCardConfig;
    makeAutoObservable<this, 'requested'>(
      this,
      {
        paymentOptions: false,
        icon: false,
        config: observableRef,
        startPayment: observableRef,
        requested: observableRef,
      },
      { autoBind: true },
    );
  }

  get isStartPaymentMethodSet(): boolean {
    return this.startPayment !== undefined;
  }

  get isSessionComing(): boolean {
    return this.requested === this.config;
  }

  /** The first one counts until the session goes: the drop-in offers its start at every redraw. */
  setStartPaymentMethod(start: (method: AdyenPaymentMethodType) => void): void {
    if (this.isStartPaymentMethodSet) return;
    const method =
      this.type === PaymentType.ADYEN_APPLEPAY ? AdyenPaymentMethodType.APPLE_PAY : AdyenPaymentMethodType.DROP_IN;
    this.startPayment = async () => this.begin(() => start(method));
  }

  getSessionData = flow(function* (this: AdyenPaymentOption) {
    const { cartId, paymentOptions, config } = this;
    if (config.session || !cartId || this.isSessionComing) return;
    const { api, errorTracking } = paymentOptions.services;
    this.requested = config;
    const response = yield* wait(api.getPaymentOptionConfig<AdyenPaymentCardConfig>(cartId, this.id));
    if (!response.ok) ErrorHandler.handleApiProblem(response, errorTracking, { showToastOnExpectedError: false });
    // Another choice has dropped this session since.
    if (this.config !== config) return;
    this.requested = null;
    if (response.ok) this.updateConfig(response.data?.config ?? {});
  });

  clearSessionData(): void {
    this.config = { ...this.config, session: null };
    this.startPayment = undefined;
    this.isSessionUsed = false;
    this.isSessionRenewed = false;
  }

  markSessionAsRenewed(): void {
    this.isSessionRenewed = true;
  }

  private begin(start: () => void): boolean {
    this.isSessionUsed = true;
    start();
    return true;
  }

  private updateConfig(config: AdyenPaymentCardConfig): void {
    const { paymentMethod = this.config.paymentMethod, session = null } = config;
    this.config = { ...config, paymentMethod, session };
  }
}
