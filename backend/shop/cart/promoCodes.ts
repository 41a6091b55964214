import { Refusal } from '../../http/Router';
import type { Account } from '../accountTypes';
import { findByHash } from '../offer/catalogue';
import type { Cart, Order } from './types';

interface PromoCode {
  percent: number;
  /** For the whole cart, else for photobooks. */
  isForCart: boolean;
  /** Orders that it may still be used for; -1 for any number. */
  quantityLeft: number;
  text: 'bookCode' | 'cartCode';
  needsNewsletter?: boolean;
  isExpired?: boolean;
}

/** The codes of the sample shop, each for one situation in the cart. */
const promoCodes: Record<string, PromoCode> = {
  SUNNY20: { percent: 20, isForCart: false, quantityLeft: -1, text: 'bookCode' },
  ONEBOOK: { percent: 20, isForCart: false, quantityLeft: 1, text: 'bookCode' },
  TWOBOOKS: { percent: 20, isForCart: false, quantityLeft: 2, text: 'bookCode' },
  WELCOME10: { percent: 10, isForCart: true, quantityLeft: -1, text: 'cartCode' },
  LETTER10: { percent: 10, isForCart: true, quantityLeft: -1, text: 'cartCode', needsNewsletter: true },
  WINTER: { percent: 10, isForCart: true, quantityLeft: -1, text: 'cartCode', isExpired: true },
};

const refusal = {
  unknown: 1000,
  cartCodeActive: 1002,
  alreadyAssigned: 1004,
  orderCodeActive: 1005,
  expired: 1006,
  matchesNothing: 1009,
  cartHasDiscount: 17001,
  needsNewsletter: 17011,
};
const refuse = (reason: keyof typeof refusal) =>
  new Refusal(422, { error: 'The code cannot be used.', code: refusal[reason] });

export const promoCode = (code: string): PromoCode | undefined =>
  Object.hasOwn(promoCodes, code) ? promoCodes[code] : undefined;

const isBook = (order: Order) => findByHash(order.virtualProductHash)?.product.slug.startsWith('fotoksiazka') ?? false;

/** The code's meaning for this cart, or the refusal that the app has a message for. */
export function verifyPromoCode(text: string, cart: Cart, { profile }: Account) {
  const code = text.trim().toUpperCase();
  const found = promoCode(code);
  if (!found) throw refuse('unknown');
  if (found.isExpired) throw refuse('expired');
  if (found.needsNewsletter && !profile.newsletterAgreement) throw refuse('needsNewsletter');
  const isCartCodeActive = cart.promoCodes.some(({ orderId }) => orderId === null);
  if (found.isForCart && cart.promoCodes.some(({ orderId }) => orderId !== null)) throw refuse('orderCodeActive');
  if (cart.promoCodes.some((used) => used.code === code && used.orderId === null)) throw refuse('alreadyAssigned');
  if (isCartCodeActive) throw refuse(found.isForCart ? 'cartHasDiscount' : 'cartCodeActive');
  const isFree = ({ id }: Order) => !cart.promoCodes.some(({ orderId }) => orderId === id);
  const orders = found.isForCart ? [] : cart.orders.filter((order) => order.selected && isBook(order));
  if (!found.isForCart && !orders.length) throw refuse('matchesNothing');
  const open = orders.filter(isFree);
  if (!found.isForCart && !open.length) throw refuse('alreadyAssigned');
  return { ...found, code, orders: open };
}
