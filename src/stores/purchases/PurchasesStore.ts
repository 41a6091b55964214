import { flow, makeAutoObservable, observableRef, when } from 'mobx';
import { LoadingState } from '@/common/LoadingState';
import { readEach } from '@/common/readEach';
import { wait } from '@/common/wait';
import { otherPages } from '@/platform/otherPages';
import { runRequest } from '@/services/api/runRequest';
import { PurchasedCart, type PurchasedCartOwner } from './PurchasedCart';
import { PurchasedCartStatus } from './PurchasedCartStatus';
import { PurchasedCartsSchema } from './purchaseSchemas';

/** The carts bought so far. */
export class PurchasesStore {
  /** As the shop lists them. */
  purchasedCarts: readonly PurchasedCart[] = [];
  fetchPurchasedCartsLoadingState: LoadingState = LoadingState.LOADING;
  private lastRequest = 0;
  /** The number of the request that has brought the list. */
  private newestAnswer = 0;

  constructor(readonly rootStore: PurchasedCartOwner) {
    makeAutoObservable<this, 'lastRequest'>(
      this,
      { rootStore: false, lastRequest: false, purchasedCarts: observableRef },
      { autoBind: true },
    );
    // An order that was paid there must not be offered for payment here.
    if (!rootStore.isBackgroundRun) otherPages.onMessage('payment', () => void this.fetchPurchasedCarts());
  }

  /** Tells whether the shop has answered. */
  fetchPurchasedCarts = flow(function* (this: PurchasesStore) {
    const number = (this.lastRequest += 1);
    // Also a later request may bring the list. What waits for this one must not act on it a minute after that.
    yield* wait(Promise.race([this.requestPurchasedCarts(number), when(() => this.newestAnswer > number)]));
    if (this.newestAnswer >= number) return true;
    if (!this.purchasedCarts.length && this.fetchPurchasedCartsLoadingState === LoadingState.DONE) {
      // Also a refusal leaves open whether there are any.
      this.fetchPurchasedCartsLoadingState = LoadingState.ERROR;
    }
    return false;
  });

  /** For whoever can't go on without the answer: a refusal is an error also when an earlier list is there. */
  async askForPurchasedCarts(): Promise<LoadingState> {
    if (await this.fetchPurchasedCarts()) return LoadingState.DONE;
    const isOffline = this.fetchPurchasedCartsLoadingState === LoadingState.NO_CONNECTION;
    return isOffline ? LoadingState.NO_CONNECTION : LoadingState.ERROR;
  }

  /** `id` may be the text in a route. */
  getPurchasedCartById(id: number | string | undefined): PurchasedCart | undefined {
    return this.purchasedCarts.find((cart) => cart.id === Number(id));
  }

  /** Whether an order that was not cancelled holds the project. */
  hasOrdered(projectId: string): boolean {
    return this.purchasedCarts.some(
      ({ status, allOrders }) =>
        status !== PurchasedCartStatus.CANCELED &&
        allOrders.some(({ uuid, project }) => uuid === projectId || project === projectId),
    );
  }

  private requestPurchasedCarts = flow(function* (this: PurchasesStore, number: number) {
    const { api, errorTracking } = this.rootStore.services;
    return yield* runRequest({
      // After the answer to a later request, this one could only take back what that has said.
      isWanted: () => number >= this.newestAnswer,
      send: () => api.getPurchasedCarts(),
      setState: (state) => (this.fetchPurchasedCartsLoadingState = state),
      trouble: 'purchases',
      errorTracking,
      schema: PurchasedCartsSchema,
      onSuccess: (carts = []) => {
        this.newestAnswer = number;
        this.purchasedCarts = readEach(
          carts,
          (json) => new PurchasedCart(json, this.rootStore, this.getPurchasedCartById(json.id)),
          (error) => errorTracking.logError(error),
        );
      },
    });
  });
}
