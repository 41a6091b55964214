/*
 * Turns the amounts of a cart into `Price` objects and back into the shop's JSON, without working
 * out any of them itself.
 */
import { Price, type PriceJson } from '@/common/offer/Price';

export interface PricesJson {
  readonly sum: PriceJson;
  readonly discountsSum?: PriceJson | null;
  readonly orders: PriceJson;
  readonly balance: PriceJson;
  readonly delivery: PriceJson;
}

/** What a cart costs. */
export class Prices {
  /** The total. Nothing is paid for one of 0 or less. */
  readonly sum: Price;
  /**
   * Called `discountsSum` in the JSON. Null when the shop names none; a discount of 0 is still an
   * object and so becomes a `Price`.
   */
  readonly discounts: Price | null;
  /** Of the products alone. */
  readonly orders: Price;
  readonly balance: Price;
  readonly delivery: Price;

  constructor({ sum, discountsSum, orders, balance, delivery }: PricesJson) {
    this.sum = new Price(sum);
    this.discounts = discountsSum ? new Price(discountsSum) : null;
    this.orders = new Price(orders);
    this.balance = new Price(balance);
    this.delivery = new Price(delivery);
  }

  /**
   * Writes a missing discount as null instead of leaving out the key.
   */
  toServerJSON(): Required<PricesJson> {
    return {
      balance: this.balance.toServerJSON(),
      delivery: this.delivery.toServerJSON(),
      sum: this.sum.toServerJSON(),
      discountsSum: this.discounts?.toServerJSON() ?? null,
      orders: this.orders.toServerJSON(),
    };
  }
}
