export interface Invoice {
  nip: string;
  companyName: string;
  city: string;
  street: string;
  postCode: string;
}

export interface DeliveryAddress {
  firstName: string | null;
  lastName: string | null;
  street: string | null;
  city: string | null;
  postCode: string | null;
  phone: string | null;
  houseNumber: string | null;
  companyName: string | null;
}

export interface PickupPoint {
  id: string;
  symbol: string;
  name: string;
  street: string;
  city: string;
  postCode: string;
  country: string;
  region: string;
  description: string;
  latitude: number;
  longitude: number;
}

export interface Delivery {
  providerId: number;
  address: DeliveryAddress | null;
  pickupPoint: PickupPoint | null;
  alternativePickupPoint: PickupPoint | null;
}

export interface Order {
  id: number;
  /** The project at the editor's back end. */
  uuid: string;
  virtualProductHash: string;
  source: string;
  quantity: number;
  selected: boolean;
  /** Symbols of the add-ons that are switched on. */
  addons: string[];
  /** All photos are there and nobody is changing the project. */
  isOrderable: boolean;
  /** Bought on the shop's web pages: the app can't open it. */
  isWeb?: boolean;
}

export type CartStatus =
  | 'open'
  | 'waitingForPayment'
  | 'payed'
  | 'inRealisation'
  | 'finished'
  | 'delivered'
  | 'canceled';

export interface Cart {
  id: number;
  accountId: number;
  status: CartStatus;
  /** The region it was last used in; it decides the currency. */
  region: string;
  /** With its zone, since the app shows it in that of the phone. */
  orderedAt: string | null;
  orders: Order[];
  delivery: Delivery | null;
  expressDate: string | null;
  isInvoiceRequired: boolean;
  invoice: Invoice | null;
  promoCodes: { code: string; orderId: number | null }[];
  paymentName: string | null;
}

/** What every cart request says of the orders' selection. */
export interface SelectionRow {
  orderId: number | null;
  uuid: string;
  selected: boolean;
}
