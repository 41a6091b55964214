import { flow, makeAutoObservable, observableRef } from 'mobx';
import { LoadingState } from '@/common/LoadingState';
import { type ImageSource, readImage } from '@/common/offer/ImageSource';
import type { Price } from '@/common/offer/Price';
import { runRequest } from '@/services/api/runRequest';
import type { AppServices } from '@/services/AppServices';
import { isPurchasedCartStatus, PurchasedCartStatus } from './PurchasedCartStatus';
import { PurchasedOrder } from './PurchasedOrder';
import {
  type PaymentJson,
  type PurchasedCartDetailsJson,
  PurchasedCartDetailsSchema,
  type PurchasedCartJson,
} from './purchaseSchemas';

interface Prices {
  readonly sum: Price;
  readonly orders: Price;
  readonly delivery: Price;
}

interface Invoice {
  readonly companyName: string;
  readonly streetWithPrefix: string;
  readonly cityWithPostCode: string;
  readonly nipPrefix: string;
  readonly nipNumber: string;
}

interface Delivery {
  readonly provider: {
    readonly name: string;
    readonly image: { readonly src: string } | null;
    readonly isPickupPoint: boolean;
    readonly isExpressDelivery: boolean;
  } | null;
  readonly address: object | null;
  readonly purchasedSummary: Readonly<Record<'firstLine' | 'secondLine' | 'thirdLine' | 'fourthLine', string | null>>;
  readonly trackingUrl: string | null;
  openTrackingUrl(): PromiseLike<void>;
}

export interface PurchasedCartOwner {
  readonly isBackgroundRun: boolean;
  readonly services: Pick<AppServices, 'api' | 'errorTracking'>;
  createPrices(json: PurchasedCartDetailsJson['prices']): Prices;
  createInvoiceData(json: object): Invoice;
  createDelivery(json: object): Delivery;
}

interface StatusMeaning {
  readonly isPaid: boolean;
  /** Whether the customer reads below it that e-mails tell of every change. */
  readonly isDescribed: boolean;
}

const meanings: Record<PurchasedCartStatus, StatusMeaning> = {
  [PurchasedCartStatus.WAITING_FOR_PAYMENT]: { isPaid: false, isDescribed: true },
  [PurchasedCartStatus.PAYED]: { isPaid: true, isDescribed: true },
  [PurchasedCartStatus.IN_REALISATION]: { isPaid: true, isDescribed: true },
  [PurchasedCartStatus.FINISHED]: { isPaid: true, isDescribed: true },
  [PurchasedCartStatus.DELIVERED]: { isPaid: true, isDescribed: false },
  [PurchasedCartStatus.CANCELED]: { isPaid: false, isDescribed: false },
};

/** How a cart was paid. */
export class PurchasedCartPayment {
  readonly icon: ImageSource | null;
  readonly name: string;

  constructor({ icon, name }: PaymentJson) {
    this.icon = readImage(icon);
    this.name = name;
  }
}

/** A cart that was ordered. What it cost and where it goes comes with its details, which are fetched apart. */
export class PurchasedCart {
  readonly id: number;
  /** Null for a word that the app doesn't know. */
  readonly status: PurchasedCartStatus | null;
  readonly orderedAt: { readonly value: string } | null;
  readonly cartNumber: string | number;
  /** Whether the shop still takes a payment. */
  readonly isPayable: boolean;
  readonly orders: readonly PurchasedOrder[];
  /** Placed on the shop's web pages. */
  readonly webOrders: readonly PurchasedOrder[];
  payment: PurchasedCartPayment | null;
  prices: Prices | null;
  invoiceData: Invoice | null;
  delivery: Delivery | null;
  isFetchedWithDetails = false;
  fetchPurchasedCartDetailsLoadingState: LoadingState = LoadingState.LOADING;

  constructor(
    json: PurchasedCartJson,
    private readonly owner: PurchasedCartOwner,
    /** The same cart in an older list. What its details said is shown until the new ones are there. */
    former?: PurchasedCart,
  ) {
    this.id = json.id;
    this.status = isPurchasedCartStatus(json.status) ? json.status : null;
    this.orderedAt = json.orderedAt;
    this.cartNumber = json.cartNumber;
    this.isPayable = json.isPayable;
    this.payment = json.payment ? new PurchasedCartPayment(json.payment) : null;
    this.orders = json.orders.map((order) => new PurchasedOrder(order));
    this.webOrders = json.webOrders.map((order) => new PurchasedOrder(order));
    this.prices = former?.prices ?? null;
    this.invoiceData = former?.invoiceData ?? null;
    this.delivery = former?.delivery ?? null;
    makeAutoObservable<this, 'owner'>(
      this,
      {
        owner: false,
        orders: false,
        webOrders: false,
        payment: observableRef,
        prices: observableRef,
        invoiceData: observableRef,
        delivery: observableRef,
      },
      { autoBind: true },
    );
  }

  get allOrders(): readonly PurchasedOrder[] {
    return [...this.orders, ...this.webOrders];
  }

  /** An order can also be on its way while its payment is still due. */
  get isPaid(): boolean {
    return !this.isPayable && this.status !== null && meanings[this.status].isPaid;
  }

  /** A negative sum counts: the checkout then ends without a payment. */
  get isAbleToBePaid(): boolean {
    return this.isPayable && this.prices !== null && this.prices.sum.value !== 0 && this.id !== 0;
  }

  get shouldShowFooter(): boolean {
    return this.prices !== null && !this.isAbleToBePaid;
  }

  get shouldShowBottomBar(): boolean {
    return this.prices !== null && this.isAbleToBePaid;
  }

  get shouldShowStatusDescription(): boolean {
    return this.status !== null && meanings[this.status].isDescribed;
  }

  fetchPurchasedCartDetails = flow(function* (this: PurchasedCart) {
    const { services } = this.owner;
    yield* runRequest({
      send: () => services.api.getPurchasedCartDetails(this.id),
      setState: (state) => (this.fetchPurchasedCartDetailsLoadingState = state),
      errorTracking: services.errorTracking,
      schema: PurchasedCartDetailsSchema,
      onSuccess: (details) => this.updateFromServer(details),
    });
  });

  updateFromServer(details: PurchasedCartDetailsJson): void {
    // All records are read before any is held: details that can't be read leave the cart as it was.
    const prices = this.owner.createPrices(details.prices);
    // An empty record, also one of empty fields, is no invoice.
    const hasInvoice = Object.values(details.invoiceData ?? {}).some(Boolean);
    const invoiceData = hasInvoice ? this.owner.createInvoiceData(details.invoiceData!) : this.invoiceData;
    const delivery = this.owner.createDelivery(details.delivery);
    this.payment = details.payment ? new PurchasedCartPayment(details.payment) : null;
    Object.assign(this, { prices, invoiceData, delivery });
    this.isFetchedWithDetails = true;
  }
}
