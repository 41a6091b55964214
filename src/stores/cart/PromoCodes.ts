import { flow, makeAutoObservable, observableRef } from 'mobx';
import { LoadingState } from '@/common/LoadingState';
import { readEach } from '@/common/readEach';
import { wait } from '@/common/wait';
import { t } from '@/i18n/t';
import { router } from '@/platform/router';
import { toast } from '@/platform/toast';
import type { ApiResponse } from '@/services/api/ApiResponse';
import { ErrorHandler } from '@/services/api/ErrorHandler';
import { runRequest } from '@/services/api/runRequest';
import type { AppServices } from '@/services/AppServices';
import type { CartHost } from './CartHost';
import type { CartJson } from './CartJson';
import { PromoCode, type PromoCodeJson } from './PromoCode';
import { PromoCodeUtil, type PromoCodeVerification } from './PromoCodeUtil';

export interface PromoCodesOwner {
  readonly services: Pick<AppServices, 'api' | 'errorTracking'>;
  readonly cartStore: Pick<CartHost, 'selectionState' | 'requestCart'> & {
    changeLoadingStateForAllOrders(state: LoadingState): void;
    refreshQuietly(): Promise<unknown>;
  };
}

/**
 * What the input shows under the code; nothing when there is nothing to say. A code is unused when nobody was in the
 * cart any more to choose its orders.
 */
export type PromoCodeResult = { readonly message: string } | 'unused' | undefined;

/** What stands in the cart's field. The field itself goes when a project of the cart opens. */
interface TypedCode {
  readonly code: string;
  /** What is wrong with it. */
  readonly message?: string;
  /** The cart that it was sent for, in words. */
  readonly askedCart?: string;
}

const { LOADING, DONE, ERROR } = LoadingState;

/** The promo codes of the cart. */
export class PromoCodes {
  readonly services: PromoCodesOwner['services'];
  readonly cartStore: PromoCodesOwner['cartStore'];
  private serverList: readonly PromoCode[] = [];
  /** Hidden while the shop has not answered, whatever other answers say. */
  private codesBeingRemoved: readonly string[] = [];
  typed: TypedCode = { code: '' };
  verifyPromoCodeLoadingState: LoadingState = DONE;
  changePromoCodeLoadingState: LoadingState = DONE;

  constructor({ services, cartStore }: PromoCodesOwner) {
    this.services = services;
    this.cartStore = cartStore;
    makeAutoObservable<this, 'serverList' | 'codesBeingRemoved'>(
      this,
      {
        services: false,
        cartStore: false,
        serverList: observableRef,
        codesBeingRemoved: observableRef,
        typed: observableRef,
      },
      { autoBind: true },
    );
  }

  /** A code that counts for several orders is there once for each. */
  get _list(): readonly PromoCode[] {
    return this.serverList.filter(({ code }) => !this.codesBeingRemoved.includes(code));
  }

  /** Each code once. */
  get list(): readonly PromoCode[] {
    return this._list.filter(({ code }, index) => this._list.findIndex((other) => other.code === code) === index);
  }

  updateFromServer(list: readonly PromoCodeJson[]): void {
    this.serverList = readEach(list, (json) => new PromoCode(json));
  }

  setTyped(typed: TypedCode): void {
    this.typed = typed;
  }

  verifyAndApplyPromoCode = flow(function* (this: PromoCodes, code: string, isCartInFront = () => true) {
    const { api, errorTracking } = this.services;
    this.verifyPromoCodeLoadingState = LOADING;
    try {
      const _state = this.cartStore.selectionState;
      const response = yield* wait(api.verifyPromoCode<PromoCodeVerification | null>({ code, _state }));
      if (!response.ok) return { message: PromoCodeUtil.getErrorMessage(response.data?.code) };
      return response.data ? yield* wait(this.applyWhereItFits(response.data, code, isCartInFront)) : undefined;
    } catch (error) {
      errorTracking.logError(error);
      return { message: PromoCodeUtil.getErrorMessage() };
    } finally {
      this.verifyPromoCodeLoadingState = DONE;
    }
  });

  /** To the whole cart when there is no order id. */
  applySinglePromoCode = flow(function* (
    this: PromoCodes,
    { isPercentage, isCartDiscount }: Pick<PromoCodeVerification, 'isPercentage' | 'isCartDiscount'>,
    code: string,
    orderId: number | null,
  ) {
    const { services, cartStore } = this;
    const changesEveryPrice = isPercentage && isCartDiscount;
    let message = PromoCodeUtil.getErrorMessage();
    if (changesEveryPrice) cartStore.changeLoadingStateForAllOrders(LOADING);
    const isApplied = yield* runRequest({
      send: () => cartStore.requestCart((_state) => services.api.applyPromoCode({ code, orderId, _state })),
      setState: (state) => {
        this.changePromoCodeLoadingState = state;
        if (changesEveryPrice && state !== LOADING) cartStore.changeLoadingStateForAllOrders(DONE);
      },
      errorTracking: services.errorTracking,
      getProblemOptions: (reason) => {
        message = PromoCodeUtil.getErrorMessage(reason);
        return { showToastOnExpectedError: false };
      },
    });
    if (!isApplied) return { message };
    toast.show({ type: 'success', text1: t('promoCode:promoCodeAppliedSuccess.text') });
    return undefined;
  });

  applyMultiplePromoCodesAtOnce = flow(function* (
    this: PromoCodes,
    code: string,
    orderIds: readonly number[],
    showToastOnExpectedError: boolean,
  ) {
    if (!orderIds.length) {
      const message = t('promoCode:noOrderSelectedError.text');
      toast.show({ type: 'warning', text1: message });
      return { message };
    }
    const { api, errorTracking } = this.services;
    let answers: readonly ApiResponse<CartJson>[] = [];
    let state: LoadingState = DONE;
    this.changePromoCodeLoadingState = LOADING;
    try {
      // One request for the cart: of the answers only the last one may change it, and only when all orders were taken.
      const last = yield* wait(
        this.cartStore.requestCart(
          async (_state) => {
            const apply = (orderId: number) => api.applyPromoCode<CartJson>({ code, orderId, _state });
            answers = await Promise.all(orderIds.map(apply));
            return answers.at(-1)!;
          },
          (cart) => (answers.every(({ ok }) => ok) ? cart : null),
        ),
      );
      // Some of the orders may cost less now, also those that the shop has worked on after the last one.
      void this.cartStore.refreshQuietly();
      if (answers.every(({ ok }) => ok)) {
        toast.show({ type: 'success', text1: t('promoCode:promoCodeAppliedSuccess.text') });
        return undefined;
      }
      for (const answer of answers) {
        if (answer.ok) continue;
        const clientErrorMessage = PromoCodeUtil.getErrorMessage(answer.data?.code);
        state = ErrorHandler.handleApiProblem(answer, errorTracking, { clientErrorMessage, showToastOnExpectedError });
      }
      return { message: PromoCodeUtil.getErrorMessage(last.ok ? null : last.data?.code) };
    } catch (error) {
      errorTracking.logError(error);
      state = ERROR;
      return { message: PromoCodeUtil.getErrorMessage() };
    } finally {
      this.changePromoCodeLoadingState = state;
    }
  });

  /** From all orders that have it. */
  removePromoCode = flow(function* (this: PromoCodes, { code }: PromoCode) {
    const { api, errorTracking } = this.services;
    this.codesBeingRemoved = [...this.codesBeingRemoved, code];
    yield* runRequest({
      send: () => this.cartStore.requestCart((_state) => api.removeCartPromoCode(code, { _state })),
      setState: (state) => {
        if (state !== LOADING) this.codesBeingRemoved = this.codesBeingRemoved.filter((other) => other !== code);
        this.changePromoCodeLoadingState = this.codesBeingRemoved.length ? LOADING : state;
      },
      errorTracking,
      getProblemOptions: () => ({ showToastOnUnexpectedError: true }),
    });
  });

  /** People choose the orders themselves when the code fits more of them than it may be used for. */
  private async applyWhereItFits(
    verification: PromoCodeVerification,
    code: string,
    isCartInFront: () => boolean,
  ): Promise<PromoCodeResult> {
    const { isCartDiscount, orders, quantityLeft } = verification;
    if (isCartDiscount) return this.applySinglePromoCode(verification, code, null);
    if (orders.length === 1) return this.applySinglePromoCode(verification, code, orders[0]!.id);
    if (!orders.length) return undefined;
    // The shop doesn't always say how many of them may have it.
    if (typeof quantityLeft !== 'number') return { message: PromoCodeUtil.getErrorMessage() };
    if (quantityLeft === -1 || quantityLeft >= orders.length) {
      const ids = orders.map(({ id }) => id);
      return this.applyMultiplePromoCodesAtOnce(code, ids, false);
    }
    if (!isCartInFront()) return 'unused';
    const params = { promoCodeInfo: JSON.stringify(verification), promoCode: code };
    router.navigate({ pathname: '/cart/promo-code-product-picker', params });
    return undefined;
  }
}
