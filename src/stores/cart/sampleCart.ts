/*
 * Provides complete cart JSON for tests or previews, built from small functions that each fill in
 * defaults. The overrides are spread last, so a caller names only what matters to it. The spread
 * is shallow: a nested object such as prices or upselling is replaced whole, not merged. Sample
 * orders share the option ids 1 and 2 unless their add-ons are overridden.
 */
import type { CartJson } from './CartJson';
import type { OrderJson } from './Order';
import type { OrderAddonCheckboxOptionJson } from './OrderAddonCheckboxOption';
import type { PricesJson } from './Prices';

const pln = (value: number) => ({ value, currency: 'PLN' });

export const sampleOption = (values: Partial<OrderAddonCheckboxOptionJson> = {}): OrderAddonCheckboxOptionJson => ({
  id: 1,
  checked: false,
  checkedValue: 'yes',
  uncheckedValue: 'no',
  symbol: 'gift_box',
  name: 'Gift box',
  description: 'A sturdy box with a ribbon',
  image: null,
  price: pln(15),
  oldPrice: null,
  ...values,
});

/** A photobook of this app with two add-ons. */
export const sampleOrder = (id: number, values: Partial<OrderJson> = {}): OrderJson => ({
  id,
  uuid: `project-${id}`,
  virtualProductHash: 'hash',
  tarnwellProductId: '1141',
  selected: true,
  thumb: 'https://shop.example/book.webp',
  name: 'Photobook',
  descriptionComponents: { pages: 24 },
  sumPrice: pln(100),
  sumDiscountPrice: null,
  quantity: 1,
  quantityMax: null,
  quantityMin: 1,
  isOrderable: true,
  productGroup: 'fotoksiazka',
  addons: [],
  improvements: [{ name: 'Make it nicer', options: [sampleOption()] }],
  upselling: {
    name: 'Often added',
    options: [sampleOption({ id: 2, symbol: 'greeting_card', name: 'Greeting card' })],
  },
  ...values,
});

/**
 * One amount serves as sum, orders and balance, which agree because delivery costs 0:
 * samplePrices(250) gives 250 in all three.
 */
export const samplePrices = (sum = 100): PricesJson => ({
  sum: pln(sum),
  discountsSum: null,
  orders: pln(sum),
  balance: pln(sum),
  delivery: pln(0),
});

/**
 * The prices do not follow from the orders. Two sample orders of 100 still come with a sum of 100
 * unless prices are passed too.
 */
export const sampleCart = (orders: readonly OrderJson[] = [], values: Partial<CartJson> = {}): CartJson => ({
  id: 70,
  clientId: 7,
  cartNumber: 'K000070',
  orders,
  webOrders: [],
  prices: samplePrices(),
  delivery: null,
  defaultDeliveryDateFrom: null,
  defaultDeliveryDateTo: null,
  isInvoiceRequired: false,
  invoiceData: null,
  promoCodes: [],
  ...values,
});
