import { flow, makeAutoObservable, observableRef, observableShallow } from 'mobx';
import type { EditorType } from '@/common/EditorType';
import { LoadingState } from '@/common/LoadingState';
import { Region } from '@/common/Region';
import type { ApiResponse } from '@/services/api/ApiResponse';
import type { NewOrderBody } from '@/services/api/requests';
import { runRequest } from '@/services/api/runRequest';
import type { AppServices } from '@/services/AppServices';
import { DeliveryProviderUtil } from '@/services/config/DeliveryProviderUtil';
import type { CartJson } from './CartJson';
import { InvoiceData } from './InvoiceData';
import { isInvoiceRegion } from './InvoiceRegions';
import { Order } from './Order';
import type { OrderAddonCheckboxOption } from './OrderAddonCheckboxOption';
import { Prices } from './Prices';
import { PromoCodes } from './PromoCodes';

interface DeliveryRecord {
  toServerJSON(): object;
}

export interface CartStoreOwner<Delivery extends DeliveryRecord = DeliveryRecord> {
  readonly services: Pick<AppServices, 'api' | 'storage' | 'errorTracking' | 'analytics'>;
  readonly regionStore: { readonly activeRegion: Region };
  readonly userStore: { readonly user: { readonly id: unknown } | null; fetchUser(): Promise<boolean> };
  readonly myProjectsStore: {
    readonly projectsAddedToCart: readonly string[];
    removeProjectsAddedToCart(projectIds: readonly string[]): void;
  };
  readonly smartStore: {
    readonly crossSelling: {
      readonly projectPropositions: readonly unknown[];
      loadSavedPropositionsAndClearThemFromObsolete(): void;
    };
  };
  readonly editorStore: {
    checkProjectExists(editorType: EditorType, projectId: string, onMissing: () => void): Promise<boolean>;
  };
  createDelivery(json: object): Delivery;
}

/** One row for each order, and for each project of this device that is not an order yet. */
export interface SelectionRow {
  readonly orderId: number | null;
  readonly uuid: string;
  readonly selected: boolean;
}

/** For the attribution vendor. */
export interface InitiatedOrder {
  readonly af_order_id: string;
  readonly af_content_id: readonly string[];
  readonly af_quantity: readonly number[];
  readonly af_currency: string;
  readonly af_price: number;
}

/** The cart, which the shop keeps and this app shows. */
export class CartStore<Delivery extends DeliveryRecord = DeliveryRecord> {
  id = 0;
  clientId = 0;
  cartNumber = '';
  orders: readonly Order[] = [];
  webOrders: readonly Order[] = [];
  prices: Prices | null = null;
  delivery: Delivery | null = null;
  defaultDeliveryDateFrom: string | null = null;
  defaultDeliveryDateTo: string | null = null;
  isInvoiceRequired = false;
  readonly invoiceData: InvoiceData;
  readonly promoCodes: PromoCodes;
  /** Nothing can be ordered while it is there. */
  cartExclusionsMessage = '';
  initiatedOrder: InitiatedOrder | null = null;
  summaryErrorMessage = '';
  summaryErrorCode: number | null = null;
  cartIdCrossSellingPageWasVisitedWith: number | null;

  fetchCartLoadingState: LoadingState = LoadingState.DONE;
  changeSelectionLoadingState: LoadingState = LoadingState.DONE;
  changeQuantityLoadingState: LoadingState = LoadingState.DONE;
  toggleAddonsLoadingState: LoadingState = LoadingState.DONE;
  removeOrderLoadingState: LoadingState = LoadingState.DONE;
  addOrderLoadingState: LoadingState = LoadingState.DONE;
  markProjectAsUploadedLoadingState: LoadingState = LoadingState.DONE;
  markProjectAsChangedLoadingState: LoadingState = LoadingState.DONE;
  cartExclusionsLoadingState: LoadingState = LoadingState.LOADING;
  fetchInvoiceDataLoadingState: LoadingState = LoadingState.DONE;
  updateInvoiceDataLoadingState: LoadingState = LoadingState.DONE;
  completeCartLoadingState: LoadingState = LoadingState.DONE;
  orderValidationLoadingState: LoadingState = LoadingState.DONE;

  constructor(readonly rootStore: CartStoreOwner<Delivery>) {
    const { services, regionStore } = rootStore;
    this.cartIdCrossSellingPageWasVisitedWith = services.storage.getCartIdThatShouldNotDisplayCrossSellingPage();
    const prefix = regionStore.activeRegion.toUpperCase();
    const hasPrefix = regionStore.activeRegion !== Region.PL && isInvoiceRegion(prefix);
    this.invoiceData = new InvoiceData(true, hasPrefix ? prefix : '');
    this.promoCodes = new PromoCodes({ services, cartStore: this });
    makeAutoObservable(
      this,
      {
        rootStore: false,
        invoiceData: false,
        promoCodes: false,
        orders: observableShallow,
        webOrders: observableShallow,
        prices: observableRef,
        delivery: observableRef,
        initiatedOrder: observableRef,
        getOrderById: false,
        getOrderByUuid: false,
        toServerJSON: false,
        requestCart: false,
      },
      { autoBind: true },
    );
  }

  /** What every request about the cart tells the shop of the selection. */
  get selectionState(): readonly SelectionRow[] {
    const rows = this.allOrders.map(({ id, uuid, selected }) => ({ orderId: id, uuid, selected }));
    const uuids = new Set(rows.map(({ uuid }) => uuid));
    const others = this.rootStore.myProjectsStore.projectsAddedToCart.filter((uuid) => !uuids.has(uuid));
    return [...rows, ...others.map((uuid) => ({ uuid, orderId: null, selected: true }))];
  }

  get allOrders(): readonly Order[] {
    return [...this.orders, ...this.webOrders];
  }

  get selectedOrders(): readonly Order[] {
    return this.orders.filter(({ selected }) => selected);
  }

  get webSelectedOrders(): readonly Order[] {
    return this.webOrders.filter(({ selected }) => selected);
  }

  get allSelectedOrders(): readonly Order[] {
    return [...this.selectedOrders, ...this.webSelectedOrders];
  }

  get areOnlyWebOrdersSelected(): boolean {
    return !this.selectedOrders.length && this.webSelectedOrders.length > 0;
  }

  get isAnyOrderSelected(): boolean {
    return this.allSelectedOrders.length > 0;
  }

  /** When the parcel is expected, in words. */
  get deliveryData(): string | null {
    const { defaultDeliveryDateFrom: from, defaultDeliveryDateTo: to } = this;
    if (!from || !to) return null;
    const { activeRegion } = this.rootStore.regionStore;
    return [...new Set([from, to])]
      .map((date) => DeliveryProviderUtil.formatDeliveryDate(date, activeRegion))
      .join(' - ');
  }

  get shouldSkipCrossSellingPage(): boolean {
    const { projectPropositions } = this.rootStore.smartStore.crossSelling;
    return this.cartIdCrossSellingPageWasVisitedWith === this.id || !projectPropositions.length;
  }

  /** Of the selected projects of this app, for analytics. */
  get selectedOrdersProductsIdsAndQuantities(): readonly { readonly id: string; readonly quantity: number }[] {
    throw new Error('not built');
  }

  getOrderById(id: number): Order | undefined {
    return this.allOrders.find((order) => order.id === id);
  }

  getOrderByUuid(uuid: string): Order | undefined {
    return this.allOrders.find((order) => order.uuid === uuid);
  }

  /**
   * Sends a request that answers with the cart. It resolves to the plain answer as soon as the cart shows what the
   * shop has made of it. Failures are the caller's business.
   */
  async requestCart(
    send: (_state: readonly SelectionRow[]) => PromiseLike<ApiResponse<CartJson>>,
  ): Promise<ApiResponse<CartJson>> {
    const response = await send(this.selectionState);
    if (response.ok) this.updateFromJson(response.data);
    return response;
  }

  updateFromJson(json?: CartJson | null): void {
    if (!json) return;
    this.orders = json.orders.map((order) => new Order(order, false));
    this.webOrders = json.webOrders.map((order) => new Order(order, true));
    this.promoCodes.updateFromServer(json.promoCodes);
    this.prices = new Prices(json.prices);
    this.delivery = json.delivery ? this.rootStore.createDelivery(json.delivery) : null;
    this.defaultDeliveryDateFrom = json.defaultDeliveryDateFrom ?? null;
    this.defaultDeliveryDateTo = json.defaultDeliveryDateTo ?? null;
    this.isInvoiceRequired = json.isInvoiceRequired;
    this.invoiceData.updateFromJSON(json.invoiceData);
    this.id = json.id;
    this.clientId = json.clientId;
    this.cartNumber = json.cartNumber;
  }

  fetchCart = flow(function* (this: CartStore) {
    const { api, errorTracking } = this.rootStore.services;
    yield* runRequest({
      send: () => this.requestCart((_state) => api.getCart({ _state })),
      setState: (state) => (this.fetchCartLoadingState = state),
      errorTracking,
    });
  });

  /** The new order; null when it failed. */
  addOrder = flow(function* (this: CartStore, order: Omit<NewOrderBody, '_state'>) {
    const { api, errorTracking } = this.rootStore.services;
    const isAdded = yield* runRequest({
      send: () => this.requestCart((_state) => api.addOrder({ ...order, _state })),
      setState: (state) => (this.addOrderLoadingState = state),
      errorTracking,
      getProblemOptions: () => ({ showToastOnUnexpectedError: true }),
    });
    return isAdded ? (this.getOrderByUuid(order.uuid) ?? null) : null;
  });

  setAddOrderLoadingState(state: LoadingState): void {
    this.addOrderLoadingState = state;
  }

  toggleOrderSelection(_order: Order): void {
    throw new Error('not built');
  }

  changeOrderQuantity(_order: Order, _quantity: number): void {
    throw new Error('not built');
  }

  async toggleAddonSelection(_order: Order, _option: OrderAddonCheckboxOption): Promise<void> {
    throw new Error('not built');
  }

  async removeOrder(_orderId: number): Promise<void> {}

  async fetchCartExclusionMessage(): Promise<void> {
    throw new Error('not built');
  }

  /** Tells whether the shop has noted that all photos of the project have arrived. */
  async markProjectAsUploaded(_uuid: string): Promise<boolean> {
    throw new Error('not built');
  }

  /** After the project of an order was opened. */
  async markProjectAsChanged(_uuid: string): Promise<boolean> {
    return true;
  }

  changeLoadingStateForAllOrders(state: LoadingState): void {
    for (const order of this.allOrders) order.loadingState = state;
  }

  /** For this cart. */
  markCrossSellingPageAsVisited(): void {
    this.cartIdCrossSellingPageWasVisitedWith = this.id;
    this.rootStore.services.storage.saveCartIdThatShouldNotDisplayCrossSellingPage(this.id);
  }

  clearCrossSellingPageAsVisited(): void {
    this.cartIdCrossSellingPageWasVisitedWith = null;
    this.rootStore.services.storage.deleteCartIdThatShouldNotDisplayCrossSellingPage();
  }

  resetLoadingStates(): void {
    throw new Error('not built');
  }

  /** Whether all selected projects still exist. One that doesn't leaves the cart, and the customer is told. */
  async validateSelectedOrders(): Promise<boolean> {
    throw new Error('not built');
  }

  /** Fills the invoice data from the register of companies. The number begins with its prefix. */
  async fetchInvoiceDataByNIP(_nip: string): Promise<true | undefined> {
    throw new Error('not built');
  }

  async updateInvoiceData(): Promise<boolean> {
    throw new Error('not built');
  }

  /** Orders what is selected. The cart that comes back is the next one. */
  async completeCart(): Promise<boolean> {
    throw new Error('not built');
  }

  toggleIsInvoiceRequired(): void {
    this.isInvoiceRequired = !this.isInvoiceRequired;
  }

  resetSummaryLoadingStates(): void {
    throw new Error('not built');
  }

  toServerJSON(): object {
    throw new Error('not built');
  }
}
