import { makeAutoObservable, observableShallow } from 'mobx';
import { LoadingState } from '@/common/LoadingState';
import type { AppServices } from '@/services/AppServices';
import type { CartJson } from './CartJson';
import { PromoCode, type PromoCodeJson } from './PromoCode';

export interface PromoCodesOwner {
  readonly services: Pick<AppServices, 'api' | 'errorTracking'>;
  readonly cartStore: {
    changeLoadingStateForAllOrders(state: LoadingState): void;
    updateFromJson(json?: CartJson | null): void;
  };
}

/** What the input shows under the code; nothing when there is nothing to say. */
export type PromoCodeResult = { readonly message: string } | undefined;

/** The promo codes of the cart. */
export class PromoCodes {
  readonly services: PromoCodesOwner['services'];
  readonly cartStore: PromoCodesOwner['cartStore'];
  _list: readonly PromoCode[] = [];
  verifyPromoCodeLoadingState: LoadingState = LoadingState.DONE;
  changePromoCodeLoadingState: LoadingState = LoadingState.DONE;

  constructor({ services, cartStore }: PromoCodesOwner) {
    this.services = services;
    this.cartStore = cartStore;
    makeAutoObservable(this, { services: false, cartStore: false, _list: observableShallow }, { autoBind: true });
  }

  /** Each code once. */
  get list(): readonly PromoCode[] {
    return this._list.filter(({ code }, index) => this._list.findIndex((other) => other.code === code) === index);
  }

  updateFromServer(list: readonly PromoCodeJson[]): void {
    this._list = list.map((json) => new PromoCode(json));
  }

  async verifyAndApplyPromoCode(_code: string): Promise<PromoCodeResult> {
    throw new Error('not built');
  }

  /** For the orders that people have picked. */
  async applyMultiplePromoCodesAtOnce(
    _code: string,
    _orderIds: readonly number[],
    _showToastOnExpectedError: boolean,
  ): Promise<PromoCodeResult> {
    throw new Error('not built');
  }

  async removePromoCode(_promoCode: PromoCode): Promise<void> {
    throw new Error('not built');
  }
}
