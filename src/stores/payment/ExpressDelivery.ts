import { format } from 'date-fns/format';
import { flow, makeAutoObservable } from 'mobx';
import { LoadingState, LoadingStateUtil } from '@/common/LoadingState';
import { wait } from '@/common/wait';
import type { ApiResponse } from '@/services/api/ApiResponse';
import { ErrorHandler } from '@/services/api/ErrorHandler';
import type { AppServices } from '@/services/AppServices';
import { DeliveryProviderUtil } from '@/services/config/DeliveryProviderUtil';

/** What the person can decide before paying. */
export const ExpressDeliveryBehavior = {
  RESIGN: 'resign',
  CHANGE_DATE: 'change_date',
} as const;

export type ExpressDeliveryBehavior = (typeof ExpressDeliveryBehavior)[keyof typeof ExpressDeliveryBehavior];

type CartId = string | number;

export interface CheckoutParams {
  readonly cartId?: CartId | null;
  readonly isFreeOrder?: boolean;
  readonly isInExpressMode?: boolean;
}

interface ExpressDeliveryOwner {
  readonly cartId: CartId | null;
  setCheckoutParams(cartId: CartId, isFreeOrder: boolean): void;
  setExpressDeliveryCheckoutLoadingState(state: LoadingState): void;
}

/** Asks, right before the payment, whether the promised date of an express delivery still holds. */
export class ExpressDelivery {
  isInExpressMode = false;
  expressDeliveryBehavior: ExpressDeliveryBehavior = ExpressDeliveryBehavior.RESIGN;
  /** As the shop wrote it. */
  newExpressDeliveryDate = '';
  actionLoadingState: LoadingState = LoadingState.DONE;

  constructor(
    private readonly paymentStore: ExpressDeliveryOwner,
    private readonly services: Pick<AppServices, 'api' | 'errorTracking'>,
  ) {
    makeAutoObservable<this, 'paymentStore' | 'services'>(
      this,
      { paymentStore: false, services: false },
      { autoBind: true },
    );
  }

  /**
   * Whether the person has to decide something first; null when the shop can't say it now. The payment store's loading
   * state then tells why, and else stays "loading" until the checkout that follows has ended: screens show progress for
   * as long.
   */
  shouldTakeExpressDeliveryAction = flow(function* (this: ExpressDelivery, params?: CheckoutParams) {
    const { paymentStore, services } = this;
    const { cartId: newId, isFreeOrder, isInExpressMode } = params ?? {};
    // An incomplete record says nothing: the cart of the last check is paid again.
    if (newId && isFreeOrder !== undefined && isInExpressMode !== undefined) {
      this.isInExpressMode = isInExpressMode;
      paymentStore.setCheckoutParams(newId, isFreeOrder);
    }
    const { cartId } = paymentStore;
    if (!cartId) throw new Error('Verifying express delivery failed. Cart ID is missing.');
    if (!this.isInExpressMode) return false;

    paymentStore.setExpressDeliveryCheckoutLoadingState(LoadingState.LOADING);
    let behavior: ExpressDeliveryBehavior = ExpressDeliveryBehavior.RESIGN;
    try {
      const response = yield* wait(services.api.checkExpressDelivery(cartId));
      const { isAvailable, changed, expressDeliveryDate } = (response.ok && response.data) || {};
      if (!response.ok) {
        const state = ErrorHandler.handleApiProblem(response, services.errorTracking);
        if (LoadingStateUtil.isError(state)) {
          paymentStore.setExpressDeliveryCheckoutLoadingState(state);
          return null;
        }
      } else if (isAvailable && !changed) return false;
      else if (isAvailable && expressDeliveryDate && DeliveryProviderUtil.readDate(expressDeliveryDate)) {
        this.newExpressDeliveryDate = expressDeliveryDate;
        behavior = ExpressDeliveryBehavior.CHANGE_DATE;
      }
    } catch (error) {
      services.errorTracking.logError(error, { cartId, timestamp: Date.now() });
    }
    this.expressDeliveryBehavior = behavior;
    return true;
  });

  getExpressDeliveryBehavior(): ExpressDeliveryBehavior {
    return this.expressDeliveryBehavior;
  }

  resignExpressDelivery = flow(function* (this: ExpressDelivery) {
    const { cartId } = this.paymentStore;
    if (!cartId) throw new Error('Cant resign express delivery date. Cart ID is missing.');
    const isResigned = yield* wait(this.store(cartId, () => this.services.api.resignationExpressDelivery(cartId)));
    // After a payment that failed, the same cart is paid again without the question.
    if (isResigned) this.isInExpressMode = false;
    return isResigned;
  });

  changeExpressDeliveryDate = flow(function* (this: ExpressDelivery) {
    const { cartId } = this.paymentStore;
    if (!cartId) throw new Error('Cant change express delivery date. Cart ID is missing.');
    if (!this.newExpressDeliveryDate) throw new Error('Cant change express delivery date. New date is missing.');
    const send = () => {
      const date = format(DeliveryProviderUtil.readDate(this.newExpressDeliveryDate)!, 'yyyy-MM-dd');
      return this.services.api.updateExpressDelivery(cartId, { date });
    };
    return yield* wait(this.store(cartId, send));
  });

  clear(): void {
    this.isInExpressMode = false;
    this.newExpressDeliveryDate = '';
    this.actionLoadingState = LoadingState.DONE;
  }

  /** Sends the person's decision and tells whether the shop keeps it. */
  private store = flow(function* (this: ExpressDelivery, cartId: CartId, send: () => Promise<ApiResponse>) {
    const { errorTracking } = this.services;
    this.actionLoadingState = LoadingState.LOADING;
    try {
      const response = yield* wait(send());
      this.actionLoadingState = response.ok
        ? LoadingState.DONE
        : ErrorHandler.handleApiProblem(response, errorTracking);
      return response.ok;
    } catch (error) {
      errorTracking.logError(error, { cartId, timestamp: Date.now() });
      this.actionLoadingState = LoadingState.ERROR;
      return false;
    }
  });
}
