import { flow, makeAutoObservable, observableRef, observableShallow } from 'mobx';
import { LoadingState, LoadingStateUtil } from '@/common/LoadingState';
import { OfferProductGroup } from '@/common/OfferProductGroup';
import { Region } from '@/common/Region';
import type { OrderData } from '@/services/analytics/eventData';
import type { ApiResponse } from '@/services/api/ApiResponse';
import type { NewOrderBody } from '@/services/api/requests';
import { runRequest } from '@/services/api/runRequest';
import { DeliveryProviderUtil } from '@/services/config/DeliveryProviderUtil';
import { AddonChanges } from './AddonChanges';
import type { SelectionState } from './CartHost';
import type { CartJson } from './CartJson';
import { CartRequests } from './CartRequests';
import type { CartStoreOwner, DeliveryRecord } from './CartStoreOwner';
import { completeCart } from './completeCart';
import { fetchCartExclusions } from './fetchCartExclusions';
import { type Asker, findLostOrder } from './findLostOrder';
import { InvoiceData } from './InvoiceData';
import { isInvoiceRegion } from './InvoiceRegions';
import { fetchInvoiceDataByNIP, updateInvoiceData } from './invoiceRequests';
import { mergeOrders, readOrders } from './mergeOrders';
import type { Order } from './Order';
import type { OrderAddonCheckboxOption } from './OrderAddonCheckboxOption';
import { addOrder, removeOrder } from './orderRequests';
import { Prices } from './Prices';
import { PromoCodes } from './PromoCodes';
import { QuantityChanges } from './QuantityChanges';
import { SelectionChanges } from './SelectionChanges';
import { validateSelectedOrders } from './validateSelectedOrders';

const { LOADING, DONE } = LoadingState;

/** The cart, which the shop keeps and this app shows. */
export class CartStore<Delivery extends DeliveryRecord = DeliveryRecord> {
  id = 0;
  clientId = 0;
  cartNumber = '';
  /** Projects made in this app. */
  orders: readonly Order[] = [];
  webOrders: readonly Order[] = [];
  /** Until it has been seen in the cart. */
  newOrderId: number | null = null;
  prices: Prices | null = null;
  delivery: Delivery | null = null;
  defaultDeliveryDateFrom: string | null = null;
  defaultDeliveryDateTo: string | null = null;
  isInvoiceRequired = false;
  /** Whether the customer has touched the invoice of this cart. Until then the shop's word on it counts. */
  isInvoiceBegun = false;
  readonly invoiceData: InvoiceData;
  readonly promoCodes: PromoCodes;
  /** Why the orders can't be ordered together. */
  cartExclusionsMessage = '';
  cartExclusionsController: AbortController | null = null;
  /** The last cart that was completed, for analytics. */
  initiatedOrder: OrderData | null = null;
  summaryErrorMessage = '';
  summaryErrorCode: number | null = null;
  /** Whether an order may have got lost, and the shop has yet to say what has become of it. */
  isOrderInDoubt = true;
  cartIdCrossSellingPageWasVisitedWith: number | null;

  fetchCartLoadingState: LoadingState = DONE;
  changeSelectionLoadingState: LoadingState = DONE;
  changeQuantityLoadingState: LoadingState = DONE;
  toggleAddonsLoadingState: LoadingState = DONE;
  removeOrderLoadingState: LoadingState = DONE;
  addOrderLoadingState: LoadingState = DONE;
  markProjectAsUploadedLoadingState: LoadingState = DONE;
  markProjectAsChangedLoadingState: LoadingState = DONE;
  cartExclusionsLoadingState: LoadingState = LOADING;
  fetchInvoiceDataLoadingState: LoadingState = DONE;
  updateInvoiceDataLoadingState: LoadingState = DONE;
  completeCartLoadingState: LoadingState = DONE;
  orderValidationLoadingState: LoadingState = DONE;

  readonly services: CartStoreOwner['services'];
  readonly debounceWait = 1000;
  private readonly requests: CartRequests;
  private readonly selectionChanges = new SelectionChanges(this);
  private readonly quantityChanges = new QuantityChanges(this);
  private readonly addonChanges = new AddonChanges(this);
  private areAllOrdersChanging = false;

  constructor(readonly rootStore: CartStoreOwner<Delivery>) {
    const { services, regionStore } = rootStore;
    this.services = services;
    this.requests = new CartRequests({
      fetch: () => services.api.getCart({ _state: this.selectionState }),
      apply: (cart) => this.apply(cart),
      errorTracking: services.errorTracking,
    });
    this.cartIdCrossSellingPageWasVisitedWith = services.storage.getCartIdThatShouldNotDisplayCrossSellingPage();
    const prefix = regionStore.activeRegion.toUpperCase();
    const hasPrefix = regionStore.activeRegion !== Region.PL && isInvoiceRegion(prefix);
    this.invoiceData = new InvoiceData(true, hasPrefix ? prefix : '');
    this.promoCodes = new PromoCodes({ services, cartStore: this });
    makeAutoObservable<
      this,
      'requests' | 'selectionChanges' | 'quantityChanges' | 'addonChanges' | 'areAllOrdersChanging'
    >(
      this,
      {
        rootStore: false,
        services: false,
        debounceWait: false,
        requests: false,
        selectionChanges: false,
        quantityChanges: false,
        addonChanges: false,
        areAllOrdersChanging: false,
        invoiceData: false,
        promoCodes: false,
        cartExclusionsController: false,
        orders: observableShallow,
        webOrders: observableShallow,
        prices: observableRef,
        delivery: observableRef,
        initiatedOrder: observableRef,
        requestCart: false,
        getOrderById: false,
        getOrderByUuid: false,
        toServerJSON: false,
      },
      { autoBind: true },
    );
  }

  /**
   * What every request about the cart tells the shop. It keeps the selection of orders that this app hasn't seen yet, as
   * right after the start.
   */
  get selectionState(): SelectionState {
    return this.allOrders.map(({ id, uuid, selected }) => ({ orderId: id, uuid, selected }));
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
    const { activeRegion } = this.rootStore.regionStore;
    const days = from === to ? [from] : [from, to];
    const texts = days.map((day) => DeliveryProviderUtil.formatDeliveryDate(day, activeRegion));
    return texts.every(Boolean) ? texts.join(' - ') : null;
  }

  get shouldSkipCrossSellingPage(): boolean {
    const { projectPropositions } = this.rootStore.smartStore.crossSelling;
    return this.cartIdCrossSellingPageWasVisitedWith === this.id || !projectPropositions.length;
  }

  /** Of the selected projects, for analytics. Prints count as one, however many there are. */
  get selectedOrdersProductsIdsAndQuantities(): readonly { readonly id: string; readonly quantity: number }[] {
    return this.selectedOrders.map(({ tarnwellProductId, productGroup, quantity }) => ({
      id: tarnwellProductId || 'product_not_known',
      quantity: productGroup === OfferProductGroup.PRINTS ? 1 : quantity,
    }));
  }

  getOrderById(id: number): Order | undefined {
    return this.allOrders.find((order) => order.id === id);
  }

  getOrderByUuid(uuid: string): Order | undefined {
    return this.allOrders.find((order) => order.uuid === uuid);
  }

  // Answers of the shop

  /**
   * Sends a request that answers with the cart. It resolves to the plain answer as soon as the cart shows what the shop
   * has made of it. Failures are the caller's business. `takeCart` finds the cart in the answer; without one from it,
   * the cart stays as it is.
   */
  requestCart<Data>(
    send: (_state: SelectionState) => PromiseLike<ApiResponse<Data>>,
    takeCart: (data: Data) => CartJson | null | undefined = (data) => data as CartJson,
  ): Promise<ApiResponse<Data>> {
    return this.requests.send(() => send(this.selectionState), takeCart);
  }

  /** Asks the shop for the cart without a word, once no other request is on its way. Tells whether it has answered. */
  refreshQuietly(): Promise<boolean> {
    return this.requests.refresh();
  }

  /** Counts as the newest answer. */
  updateFromJson(json?: CartJson | null): void {
    if (json) this.requests.applyNow(json);
  }

  private apply(json: CartJson): void {
    // All of it is read before anything changes: an answer that can't be read must not leave half a cart.
    const prices = new Prices(json.prices);
    const { currency } = prices.sum;
    const answer = { orders: readOrders(json.orders, currency), webOrders: readOrders(json.webOrders, currency) };
    const delivery = json.delivery ? this.rootStore.createDelivery(json.delivery) : null;
    this.promoCodes.updateFromServer(json.promoCodes);

    Object.assign(this, mergeOrders(this, answer));
    this.prices = prices;
    this.delivery = delivery;
    this.defaultDeliveryDateFrom = json.defaultDeliveryDateFrom ?? null;
    this.defaultDeliveryDateTo = json.defaultDeliveryDateTo ?? null;
    if (json.id !== this.id) {
      this.isInvoiceBegun = false;
      // What the last cart was refused is not meant for the next one.
      this.promoCodes.setTyped({ code: '' });
    }
    if (!this.isInvoiceBegun) {
      this.isInvoiceRequired = json.isInvoiceRequired;
      this.invoiceData.updateFromJSON(json.invoiceData);
    }
    this.id = json.id;
    this.clientId = json.clientId;
    this.cartNumber = json.cartNumber;
    // The answer may not know yet what was tapped since it was asked for.
    for (const changes of [this.selectionChanges, this.quantityChanges, this.addonChanges]) changes.layOver();
    this.rootStore.smartStore.crossSelling.loadSavedPropositionsAndClearThemFromObsolete();
    this.endOldFailures();
  }

  /** What failed before a cart has come must not cover it any longer. */
  private endOldFailures(): void {
    const names = ['fetchCartLoadingState', 'changeSelectionLoadingState', 'removeOrderLoadingState'] as const;
    const failed = names.filter((name) => LoadingStateUtil.isError(this[name]));
    for (const name of failed) this[name] = DONE;
    if (failed.length) void this.fetchCartExclusionMessage();
  }

  // Orders

  fetchCart = flow(function* (this: CartStore) {
    const { api, errorTracking } = this.services;
    const { userStore, myProjectsStore } = this.rootStore;
    const isFetched = yield* runRequest({
      send: async () => {
        if (!userStore.user?.id) await userStore.fetchUser();
        return this.requestCart((_state) => api.getCart({ _state }));
      },
      setState: (state) => (this.fetchCartLoadingState = state),
      errorTracking,
    });
    if (!isFetched) return;
    void this.fetchCartExclusionMessage();
    this.forgetLostProjects(myProjectsStore.projectsAddedToCart);
  });

  toggleOrderSelection(order: Order): void {
    this.selectionChanges.toggle(order);
  }

  changeOrderQuantity(order: Order, quantity: number): void {
    this.quantityChanges.change(order, quantity);
  }

  toggleAddonSelection(order: Order, option: OrderAddonCheckboxOption): Promise<void> {
    return this.addonChanges.toggle(order, option);
  }

  /** The new order; null when it failed. */
  addOrder = flow(function* (this: CartStore, order: Omit<NewOrderBody, '_state'>) {
    return yield* addOrder(this, order, this.rootStore.offerStore);
  });

  removeOrder = flow(function* (this: CartStore, orderId: number) {
    yield* removeOrder(this, orderId, this.rootStore.myProjectsStore);
  });

  /** Tells whether the shop has noted that all photos of the project have arrived. */
  markProjectAsUploaded = flow(function* (this: CartStore, uuid: string) {
    const { api, errorTracking } = this.services;
    return yield* runRequest({
      send: () => this.requestCart((_state) => api.markProjectAsUploaded({ uuid, _state })),
      setState: (state) => (this.markProjectAsUploadedLoadingState = state),
      errorTracking,
    });
  });

  /** After the project of an order was opened. */
  markProjectAsChanged = flow(function* (this: CartStore, uuid: string) {
    const { api, errorTracking } = this.services;
    return yield* runRequest({
      send: () => this.requestCart((_state) => api.markProjectAsChanged({ uuid, _state })),
      setState: (state) => (this.markProjectAsChangedLoadingState = state),
      errorTracking,
    });
  });

  fetchCartExclusionMessage = flow(function* (this: CartStore) {
    yield* fetchCartExclusions(this);
  });

  /** Lets go of those of the given projects that are no orders any more. */
  forgetLostProjects(uuids: readonly string[]): void {
    this.rootStore.myProjectsStore.removeProjectsAddedToCart(uuids.filter((uuid) => !this.getOrderByUuid(uuid)));
  }

  /** While something changes that all of them wait for. */
  changeLoadingStateForAllOrders(state: LoadingState): void {
    this.areAllOrdersChanging = state === LOADING;
    for (const { id } of this.allOrders) this.endChange(id, state);
  }

  /** Ends the progress of an order, unless something else of it is still on its way. */
  endChange(orderId: number, state: LoadingState): void {
    const isChanging = this.areAllOrdersChanging || this.quantityChanges.has(orderId) || this.addonChanges.has(orderId);
    this.getOrderById(orderId)?.setLoadingState(isChanging ? LOADING : state);
  }

  setAddOrderLoadingState(state: LoadingState): void {
    this.addOrderLoadingState = state;
  }

  resetLoadingStates(): void {
    this.fetchCartLoadingState = DONE;
    this.changeSelectionLoadingState = DONE;
    this.changeQuantityLoadingState = DONE;
    this.toggleAddonsLoadingState = DONE;
    this.removeOrderLoadingState = DONE;
    this.addOrderLoadingState = DONE;
    this.markProjectAsUploadedLoadingState = DONE;
    this.markProjectAsChangedLoadingState = DONE;
    this.fetchInvoiceDataLoadingState = DONE;
    this.updateInvoiceDataLoadingState = DONE;
    this.completeCartLoadingState = DONE;
    this.orderValidationLoadingState = DONE;
    // As long as nobody has asked, nothing can be ordered.
    this.cartExclusionsLoadingState = LOADING;
  }

  markNewOrderAsSeen(): void {
    this.newOrderId = null;
  }

  /** For this cart. */
  markCrossSellingPageAsVisited(): void {
    this.cartIdCrossSellingPageWasVisitedWith = this.id;
    this.services.storage.saveCartIdThatShouldNotDisplayCrossSellingPage(this.id);
  }

  clearCrossSellingPageAsVisited(): void {
    this.cartIdCrossSellingPageWasVisitedWith = null;
    this.services.storage.deleteCartIdThatShouldNotDisplayCrossSellingPage();
  }

  // Checkout

  validateSelectedOrders = flow(function* (this: CartStore) {
    return yield* validateSelectedOrders(this, this.rootStore.editorStore);
  });

  fetchInvoiceDataByNIP = flow(function* (this: CartStore, nip: string) {
    return yield* fetchInvoiceDataByNIP(this, nip);
  });

  updateInvoiceData = flow(function* (this: CartStore) {
    return yield* updateInvoiceData(this);
  });

  /** Fetches the cart right before it is ordered. */
  confirmCart = flow(function* (this: CartStore) {
    const { api, errorTracking } = this.services;
    return yield* runRequest({
      send: () => this.requestCart((_state) => api.getCart({ _state })),
      setState: (state) => (this.completeCartLoadingState = state),
      errorTracking,
    });
  });

  completeCart = flow(function* (this: CartStore) {
    return yield* completeCart(this);
  });

  findLostOrder = flow(function* (this: CartStore, asker: Asker) {
    return yield* findLostOrder(this, this.rootStore.purchasesStore, asker);
  });

  /** The shop learns of it with the invoice data and with the order. */
  toggleIsInvoiceRequired(): void {
    this.beginInvoice();
    this.isInvoiceRequired = !this.isInvoiceRequired;
  }

  /** From here on the invoice data are what the customer sees: what only the shop remembers has never been shown. */
  beginInvoice(): void {
    if (this.isInvoiceBegun) return;
    this.isInvoiceBegun = true;
    this.invoiceData.updateFromJSON(null);
  }

  resetSummaryLoadingStates(): void {
    this.updateInvoiceDataLoadingState = DONE;
    this.completeCartLoadingState = DONE;
    this.summaryErrorMessage = '';
    this.summaryErrorCode = null;
  }

  /** After a failed search for a company by its tax number. */
  resetInvoiceLookUp(): void {
    this.fetchInvoiceDataLoadingState = DONE;
  }

  toServerJSON() {
    return {
      id: this.id,
      clientId: this.clientId,
      cartNumber: this.cartNumber,
      orders: this.orders.map((order) => order.toServerJSON()),
      webOrders: this.webOrders.map((order) => order.toServerJSON()),
      prices: this.prices?.toServerJSON(),
      delivery: this.delivery?.toServerJSON(),
      promoCodes: this.promoCodes.list.map((promoCode) => promoCode.toServerJSON()),
      isInvoiceRequired: this.isInvoiceRequired,
      invoiceData: this.invoiceData.toServerJSON(),
    };
  }
}
