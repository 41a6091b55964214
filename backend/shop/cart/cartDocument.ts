import { familyOfProduct } from '../../designs/families';
import type { Project } from '../../editor/types';
import { type CatalogueProduct, findByHash, type Format, isPrint } from '../offer/catalogue';
import { money } from '../offer/money';
import { productFacts } from '../offer/productFacts';
import type { Image, Price } from '../offer/types';
import type { ShopRegion } from '../regions';
import { shopTexts } from '../texts/shopTexts';
import { cartTexts } from './cartTexts';
import { deliveryOptions } from './deliveryOptions';
import { promoCode } from './promoCodes';
import type { Cart, Order } from './types';

/** What a cart's numbers depend on besides the cart. */
export interface CartContext {
  region: ShopRegion;
  origin: string;
  project: (id: string) => Project | undefined;
}

/** Prices in złoty, for one copy. */
const addons = { gift_box: 15, greeting_card: 7 };
export type AddonSymbol = keyof typeof addons;
export const isAddon = (text: string): text is AddonSymbol => Object.hasOwn(addons, text);

const cents = (value: number) => Math.round(value * 100) / 100;

/** So many copies of one size. */
interface Part {
  format: Format;
  /** Of the size that was chosen in the editor. */
  size: string;
  count: number;
}

interface Line {
  product: CatalogueProduct;
  /** The one that the project began with. */
  format: Format;
  parts: Part[];
  quantity: number;
  pages: number;
  isPrints: boolean;
  sum: number;
  discount: number;
}

/** Of each print so many copies are ordered as the project says; the size is changed in the editor, too. */
function partsOf(order: Order, product: CatalogueProduct, first: Format, design?: Project): Part[] {
  const chosen = (design?.params ?? []).map(({ attributeValues, slideCopies }): Part => {
    const id = attributeValues.format ?? '';
    const format = product.formats.find(({ editorProduct }) => editorProduct === id) ?? first;
    const size = familyOfProduct(id)?.formatNames?.[id] ?? format.name;
    return { format, size, count: Object.values(slideCopies).reduce((sum, copies) => sum + copies, 0) };
  });
  const whole: Part = { format: first, size: first.name, count: 1 };
  if (!isPrint(product)) return [{ ...(chosen[0] ?? whole), count: order.quantity }];
  const prints = chosen.filter(({ count }) => count);
  return prints.length ? prints : [whole];
}

/** Every price is worked out here; what the app sends of prices is never used. */
export function lineOf(order: Order, cart: Cart, { region, project }: CartContext): Line {
  const { product, format } = findByHash(order.virtualProductHash)!;
  const design = project(order.uuid);
  const isPrints = isPrint(product);
  const parts = partsOf(order, product, format, design);
  const quantity = parts.reduce((sum, { count }) => sum + count, 0);
  // Books that were bought on the web pages have as many as the smallest.
  const pages = isPrints ? 0 : (design?.save.pageCount ?? format.prices?.[0]?.[0] ?? 0);
  const unitOf = ({ price, prices = [] }: Format) => {
    const steps = prices.filter(([from]) => from <= (isPrints ? quantity : pages));
    return money(steps.at(-1)?.[1] ?? price, region.currency).value;
  };
  const extras = order.addons
    .filter(isAddon)
    .reduce((sum, symbol) => sum + money(addons[symbol], region.currency).value, 0);
  const sum = cents(parts.reduce((all, part) => all + unitOf(part.format) * part.count, extras * order.quantity));
  const used = cart.promoCodes.find(({ orderId }) => orderId === order.id || orderId === null);
  const round = region.currency === 'CZK' ? Math.round : cents;
  const discount = round((sum * (used ? (promoCode(used.code)?.percent ?? 0) : 0)) / 100);
  return { product, format, parts, quantity, pages, isPrints, sum, discount };
}

export function orderDocument(order: Order, cart: Cart, context: CartContext) {
  const { region, origin, project } = context;
  const { product, format, parts, quantity, pages, isPrints, sum, discount } = lineOf(order, cart, context);
  const design = project(order.uuid);
  const texts = cartTexts[region.language];
  const { products, words } = shopTexts[region.language];
  const [, paper = ''] = (isPrints && productFacts(words)[product.key].find(([name]) => name === words.paper)) || [];
  const price = (value: number): Price => ({ value: cents(value), currency: region.currency });
  const option = (id: number, symbol: AddonSymbol, { name, about }: { name: string; about: string }, image: Image) => ({
    id: order.id * 10 + id,
    checked: order.addons.includes(symbol),
    checkedValue: 'yes',
    uncheckedValue: 'no',
    symbol,
    name,
    description: about,
    image,
    price: money(addons[symbol], region.currency),
    oldPrice: null,
  });
  const picture: Image = { src: `${origin}/pictures/detail-parcel.webp`, timestamp: null };
  const card: Image = { src: `${origin}/pictures/card-1.webp`, timestamp: null };
  return {
    id: order.id,
    uuid: order.uuid,
    virtualProductHash: order.virtualProductHash,
    tarnwellProductId: format.editorProduct,
    selected: order.selected,
    thumb: new URL(design?.thumbnailUrl || `/pictures/${product.key}-1.webp`, origin).href,
    name: products[product.key].name,
    descriptionComponents: {
      customText: Array.from(new Set(parts.map(({ size }) => size))).join(', '),
      themeName: design?.params[0]?.attributeValues.theme ?? '',
      // The app takes one page for the cover, also of calendars without any, and counts the others as months.
      pages: product.slug.startsWith('kalendarz') ? 13 : pages,
      paperTypeName: paper,
      paperType: paper,
    },
    sumPrice: price(sum),
    sumDiscountPrice: discount ? price(sum - discount) : null,
    quantity,
    quantityMin: isPrints ? quantity : 1,
    quantityMax: isPrints ? quantity : null,
    isOrderable: order.isOrderable,
    productGroup: product.slug,
    addons: [],
    improvements: isPrints
      ? []
      : [{ name: texts.improvements, options: [option(1, 'gift_box', texts.giftBox, picture)] }],
    upselling: { name: texts.upselling, options: [option(2, 'greeting_card', texts.greetingCard, card)] },
  };
}

export function pricesOf(cart: Cart, context: CartContext) {
  const { region, origin } = context;
  const lines = cart.orders.filter(({ selected }) => selected).map((order) => lineOf(order, cart, context));
  const total = (key: 'sum' | 'discount') => lines.reduce((sum, line) => sum + line[key], 0);
  const provider = deliveryOptions(cart, region, origin).find(({ id }) => id === cart.delivery?.providerId);
  const delivery = lines.length ? (provider?.price.value ?? 0) : 0;
  const price = (value: number): Price => ({ value: cents(value), currency: region.currency });
  const sum = price(total('sum') - total('discount') + delivery);
  const discountsSum = total('discount') ? price(total('discount')) : null;
  return { sum, orders: price(total('sum')), balance: sum, delivery: price(delivery), discountsSum };
}

export function deliveryDocument(cart: Cart, { region, origin }: CartContext) {
  const { delivery } = cart;
  return (
    delivery && {
      provider: deliveryOptions(cart, region, origin).find(({ id }) => id === delivery.providerId) ?? null,
      deliveryAddress: delivery.address,
      pickupPoint: delivery.pickupPoint,
      alternativePickupPoint: delivery.alternativePickupPoint,
      trackingUrl: null,
    }
  );
}

export const cartNumber = ({ id }: Cart) => `K${String(id).padStart(6, '0')}`;

/** The whole cart, as every cart request answers it. */
export function cartDocument(cart: Cart, context: CartContext) {
  const texts = cartTexts[context.region.language];
  const [provider] = deliveryOptions(cart, context.region, context.origin).filter(
    ({ isExpressDelivery }) => !isExpressDelivery,
  );
  return {
    id: cart.id,
    clientId: cart.accountId,
    cartNumber: cartNumber(cart),
    orders: cart.orders.filter(({ isWeb }) => !isWeb).map((order) => orderDocument(order, cart, context)),
    webOrders: cart.orders.filter(({ isWeb }) => isWeb).map((order) => orderDocument(order, cart, context)),
    prices: pricesOf(cart, context),
    delivery: deliveryDocument(cart, context),
    defaultDeliveryDateFrom: provider?.deliveryDateRangeFrom ?? null,
    defaultDeliveryDateTo: provider?.deliveryDateRangeTo ?? null,
    isInvoiceRequired: cart.isInvoiceRequired,
    invoiceData: cart.invoice,
    promoCodes: cart.promoCodes.map(({ code, orderId }) => {
      const { isForCart = false, text = 'cartCode' } = promoCode(code) ?? {};
      return { isCartDiscount: isForCart, title: code, description: texts[text], code, orderId };
    }),
  };
}
