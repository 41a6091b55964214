import { flow, makeAutoObservable, observableRef } from 'mobx';
import { LoadingState } from '@/common/LoadingState';
import type { Region } from '@/common/Region';
import { wait } from '@/common/wait';
import { appState } from '@/platform/appState';
import { ErrorHandler } from '@/services/api/ErrorHandler';
import { runRequest } from '@/services/api/runRequest';
import type { AppServices } from '@/services/AppServices';
import { DeliveryProviderUtil } from '@/services/config/DeliveryProviderUtil';
import { type Attribute, AttributeType } from './Attribute';
import { Offer } from './Offer';
import type { OfferProduct } from './OfferProduct';
import { type OfferReference, OfferTarget } from './OfferReference';
import type { OfferResponse } from './OfferValidatorUtil';
import { ProductAttributesUtil } from './ProductAttributesUtil';
import { DeliveryDatesSchema } from './responseSchemas';

export interface OfferStoreOwner {
  readonly services: Pick<AppServices, 'api' | 'errorTracking'>;
  readonly regionStore: { readonly activeRegion: Region };
  readonly lifetime: AbortSignal;
}

/** In milliseconds. Phones keep apps for days, and the shop changes its prices meanwhile. */
const usualAge = 60 * 60_000;

/** The shop's offer and the delivery dates of its products. */
export class OfferStore {
  /** The last one that arrived whole. */
  offer: Offer | null = null;
  /** When it arrived. */
  private offerTime = 0;
  loadingState: LoadingState = LoadingState.LOADING;
  productAttributesLoadingState: LoadingState = LoadingState.DONE;

  constructor(readonly rootStore: OfferStoreOwner) {
    makeAutoObservable<this, 'offerTime'>(
      this,
      { rootStore: false, offer: observableRef, offerTime: false },
      { autoBind: true },
    );
    const listener = appState.addListener((state) => {
      if (state === 'active') void this.renewOffer();
    });
    rootStore.lifetime.addEventListener('abort', () => listener.remove());
  }

  isOfferReferenceValid({ id, offerTarget }: Pick<OfferReference, 'id' | 'offerTarget'>): boolean {
    const { offer } = this;
    switch (offerTarget) {
      case OfferTarget.Campaign:
        return Boolean(offer?.getCampaignById(id));
      case OfferTarget.Category:
        return Boolean(offer?.getCategoryById(id));
      case OfferTarget.Product:
        return Boolean(offer?.getProductById(id));
      case OfferTarget.Variant:
        return Boolean(offer?.getProductByVariantId(id));
      default:
        return false;
    }
  }

  setLoadingState(state: LoadingState): void {
    this.loadingState = state;
  }

  /**
   * While an offer is shown, a refresh leaves "done" alone, so that no progress covers the screen. While there is none,
   * whatever brings none is an error: the shop would be an empty page.
   */
  fetchOffer = flow(function* (this: OfferStore) {
    const { api, errorTracking } = this.rootStore.services;
    yield* runRequest({
      send: () => api.getOffer<OfferResponse>(),
      setState: (state) => {
        if (!this.offer) this.loadingState = state === LoadingState.DONE ? LoadingState.ERROR : state;
        else if (state !== LoadingState.LOADING || this.loadingState !== LoadingState.DONE) this.loadingState = state;
      },
      errorTracking,
      onSuccess: (data) => this.takeOffer(data),
    });
  });

  /** Replaces an offer that is older than `longestAge`. When that fails, it stays, and nobody is told. */
  renewOffer = flow(function* (this: OfferStore, longestAge = usualAge) {
    if (!this.offer || Date.now() - this.offerTime < longestAge) return;
    const { api, errorTracking } = this.rootStore.services;
    yield* runRequest({
      send: () => api.getOffer<OfferResponse>(),
      setState: () => {},
      errorTracking,
      getProblemOptions: () => ({ showToastOnExpectedError: false }),
      onSuccess: (data) => this.takeOffer(data),
    });
  });

  private takeOffer(data: OfferResponse | undefined): void {
    if (!data) return;
    this.offer = new Offer(data, this.rootStore.services.errorTracking);
    this.offerTime = Date.now();
  }

  /** Writes the delivery dates into the product's rows; express rows go when express can't be bought. */
  fetchCurrentProductAttributes = flow(function* (this: OfferStore, product: OfferProduct | undefined) {
    if (!product) return;
    const { api, errorTracking } = this.rootStore.services;
    const { productAttributes: attributes, variants } = product;
    const removeExpressRows = () => this.removeProductAttributesByType(attributes, AttributeType.EXPRESS_DELIVERY);

    this.productAttributesLoadingState = LoadingState.LOADING;
    try {
      const response = yield* wait(api.getDeliveryProductDate(variants[0]!.virtualProductHash));
      if (!response.ok) ErrorHandler.handleApiProblem(response, errorTracking, { showToastOnExpectedError: false });
      const dates = response.ok ? DeliveryDatesSchema.read(response.data) : undefined;

      if (dates?.isExpressAvailable !== true) removeExpressRows();
      else this.writeDates(attributes, AttributeType.EXPRESS_DELIVERY, [dates.expressDeliveryDate]);
      if (dates) {
        const range = [dates.standardDeliveryDateFrom, dates.standardDeliveryDateTo];
        this.writeDates(attributes, AttributeType.STANDARD_DELIVERY, range);
      }
    } catch (error) {
      errorTracking.logError(error);
      removeExpressRows();
    } finally {
      this.productAttributesLoadingState = LoadingState.DONE;
    }
  });

  removeProductAttributesByType(attributes: readonly Attribute[], type: string): void {
    for (const attribute of attributes) attribute.rows = attribute.rows.filter((row) => row.type !== type);
  }

  /** Rows keep their text when a date is missing or can't be read. */
  private writeDates(attributes: readonly Attribute[], type: string, dates: readonly (string | null)[]): void {
    const { activeRegion } = this.rootStore.regionStore;
    const texts = dates.map((date) => DeliveryProviderUtil.formatDeliveryDate(date, activeRegion));
    if (!texts.every(Boolean)) return;
    for (const row of attributes.flatMap(({ rows }) => rows)) {
      if (row.type === type) row.sub = ProductAttributesUtil.replaceTextPreserveStyles(row.sub, texts.join(' - '));
    }
  }
}
