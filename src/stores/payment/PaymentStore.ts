import { flow, makeAutoObservable, observableRef } from 'mobx';
import { AnalyticsEventTag } from '@/common/AnalyticsEventTag';
import { AnalyticsEventType } from '@/common/AnalyticsEventType';
import { LoadingState } from '@/common/LoadingState';
import { wait } from '@/common/wait';
import { t } from '@/i18n/t';
import { toast } from '@/platform/toast';
import { ErrorHandler } from '@/services/api/ErrorHandler';
import type { AppServices } from '@/services/AppServices';
import { ExpressDelivery } from './ExpressDelivery';
import { PaymentErrors } from './PaymentErrors';
import { type PaymentConfig, PaymentOptions } from './PaymentOptions';
import { PaymentOptionsSchema } from './paymentSchemas';
import type { BuyerSource } from './types';

export interface PaymentStoreOwner {
  readonly services: Pick<AppServices, 'api' | 'analytics' | 'errorTracking'>;
  readonly userStore: BuyerSource;
  readonly configStore: PaymentConfig;
}

type CartId = string | number;

/** Pays a cart that the shop has taken as an order. */
export class PaymentStore {
  /** Of the cart being paid. */
  cartId: CartId | null = null;
  /** Nothing is due. */
  isFreeOrder = false;
  fetchPaymentOptionsLoadingState: LoadingState = LoadingState.DONE;
  checkoutLoadingState: LoadingState = LoadingState.DONE;
  /** From the questions whether an order is still due, and its express delivery still holds, to the end of the checkout. */
  expressDeliveryCheckoutLoadingState: LoadingState = LoadingState.DONE;
  paymentOptions: PaymentOptions;
  readonly expressDelivery: ExpressDelivery;
  /** The payment that is being started. A second press must not begin another one at the gate. */
  private started: PaymentOptions | null = null;
  readonly services: PaymentStoreOwner['services'];
  readonly userStore: PaymentStoreOwner['userStore'];
  readonly configStore: PaymentStoreOwner['configStore'];

  constructor({ services, userStore, configStore }: PaymentStoreOwner) {
    this.services = services;
    this.userStore = userStore;
    this.configStore = configStore;
    this.paymentOptions = new PaymentOptions(userStore, services, configStore);
    this.expressDelivery = new ExpressDelivery(this, services);
    makeAutoObservable<this, 'started'>(
      this,
      {
        services: false,
        userStore: false,
        configStore: false,
        expressDelivery: false,
        paymentOptions: observableRef,
        started: observableRef,
      },
      { autoBind: true },
    );
  }

  /** While a payment is being started, nothing else can be chosen or started. */
  get isStarting(): boolean {
    return this.started === this.paymentOptions;
  }

  setCheckoutParams(cartId: CartId, isFreeOrder: boolean): void {
    this.cartId = cartId;
    this.isFreeOrder = isFreeOrder;
  }

  setExpressDeliveryCheckoutLoadingState(state: LoadingState): void {
    this.expressDeliveryCheckoutLoadingState = state;
  }

  /**
   * Without arguments the cart of the last checkout is paid again. False when that has led nowhere, neither to a way to pay
   * nor to the screen of a payment that failed.
   */
  checkout = flow(function* (this: PaymentStore, cartId?: CartId | null, isFreeOrder?: boolean) {
    if (this.isStarting) return true;
    const attempt = (this.started = this.paymentOptions);
    this.checkoutLoadingState = LoadingState.LOADING;
    if (cartId) this.cartId = cartId;
    if (isFreeOrder !== undefined) this.isFreeOrder = isFreeOrder;
    try {
      if (!this.cartId) {
        toast.show({ type: 'error', text1: t('paymentError:cannotPayAgainError.text') });
        this.logEvent('Checkout begin', { error: 'cartId is not set' });
        return false;
      }
      this.logEvent('Checkout begins', { cartId: this.cartId, ...(isFreeOrder !== undefined && { isFreeOrder }) });
      if (this.isFreeOrder) {
        attempt.endAsFree();
      } else if (!(yield* wait(this.fetchPaymentOptions()))) {
        return false;
      } else if (attempt.shouldDirectlyNavigateToProvider && !attempt.isGivenUp) {
        return yield* wait(this.startSelectedOption(attempt));
      } else {
        attempt.openList();
      }
      return true;
    } finally {
      if (!this.isReplaced(attempt)) {
        this.started = null;
        this.expressDeliveryCheckoutLoadingState = LoadingState.DONE;
        this.checkoutLoadingState = LoadingState.DONE;
      }
    }
  });

  /** For the person's own press, on a list that may be covered by the time of an answer. */
  goToSelectedPaymentGate = flow(function* (this: PaymentStore, isListInFront?: () => boolean) {
    const attempt = this.paymentOptions;
    if (attempt.isAwaitingDropIn || !(yield* wait(attempt.awaitDropIn()))) return;
    // Asked now: of two quick presses the first one may have begun meanwhile.
    if (this.isStarting) return;
    this.started = attempt;
    try {
      yield* wait(this.startSelectedOption(attempt, isListInFront));
    } finally {
      if (!this.isReplaced(attempt)) this.started = null;
    }
  });

  /** Tells whether there is a way to pay. */
  fetchPaymentOptions = flow(function* (this: PaymentStore) {
    const { cartId, paymentOptions, services } = this;
    const { api, errorTracking } = services;
    let state: LoadingState = LoadingState.ERROR;
    this.fetchPaymentOptionsLoadingState = LoadingState.LOADING;
    try {
      const response = yield* wait(api.getPaymentOptions(cartId ?? ''));
      if (!response.ok) {
        state = paymentOptions.isGivenUp ? LoadingState.DONE : ErrorHandler.handleApiProblem(response, errorTracking);
        return false;
      }
      const json = PaymentOptionsSchema.read(response.data);
      const isUsable = yield* wait(paymentOptions.updateFromServer(json, cartId));
      if (isUsable) state = LoadingState.DONE;
      else this.showUnpayable(paymentOptions);
      return isUsable;
    } catch (error) {
      errorTracking.logError(error, { cartId });
      this.showUnpayable(paymentOptions);
      return false;
    } finally {
      if (paymentOptions.isGivenUp) state = LoadingState.DONE;
      if (!this.isReplaced(paymentOptions)) this.fetchPaymentOptionsLoadingState = state;
    }
  });

  clearCheckoutLoadingState(): void {
    this.fetchPaymentOptionsLoadingState = LoadingState.DONE;
    this.expressDelivery.actionLoadingState = LoadingState.DONE;
    this.expressDeliveryCheckoutLoadingState = LoadingState.DONE;
    this.checkoutLoadingState = LoadingState.DONE;
  }

  /** The payment has ended, or is left for later. */
  clearPayment(): void {
    this.cartId = null;
    this.isFreeOrder = false;
    this.paymentOptions.giveUp();
    this.paymentOptions = new PaymentOptions(this.userStore, this.services, this.configStore);
    this.expressDelivery.clear();
  }

  /** False when it could not even begin. */
  private startSelectedOption = flow(function* (
    this: PaymentStore,
    paymentOptions: PaymentOptions,
    isInFront = () => true,
  ) {
    const { selectedPaymentOption: option } = paymentOptions;
    const isAwaited = () => !paymentOptions.isGivenUp && isInFront();
    let succeeded = false;
    let hasBegun = true;
    try {
      if (!option?.startPayment) throw new Error(PaymentErrors.NOT_READY);
      succeeded = yield* wait(option.startPayment(isAwaited));
    } catch (error) {
      hasBegun = false;
      const { EMPTY_USER_DATA, NOT_READY } = PaymentErrors;
      const message = error instanceof Error ? error.message : '';
      const key = message === EMPTY_USER_DATA ? 'emptyUserDataErrorToast' : 'cannotUsePaymentMethodError';
      if (message !== EMPTY_USER_DATA && message !== NOT_READY) {
        this.services.errorTracking.logError(error, { cartId: this.cartId });
      }
      if (isAwaited()) toast.show({ type: 'error', text1: t(`paymentProviders:${key}.text`) });
    }
    this.services.analytics.selectPayment({ gateway_name: option?.name ?? '', af_success: succeeded });
    this.logEvent('Go to selected gate', {
      paymentOptionId: option?.id,
      paymentOptionName: option?.name,
      paymentOptionType: option?.type,
      paymentOptionIsAdyen: option?.isAdyenPayment,
      succeeded,
    });
    return hasBegun;
  });

  /** After "pay later" a newer payment may be starting, and the progress on the screen is its own. */
  private isReplaced(attempt: PaymentOptions): boolean {
    return this.started !== null && this.started !== attempt;
  }

  private showUnpayable({ isGivenUp }: PaymentOptions): void {
    if (!isGivenUp) toast.show({ type: 'error', text1: t('paymentError:cannotPayAgainError.text') });
  }

  private logEvent(name: string, extra: object): void {
    this.services.analytics.logEvent(AnalyticsEventType.EVENT, [AnalyticsEventTag.PAYMENT], name, extra);
  }
}
