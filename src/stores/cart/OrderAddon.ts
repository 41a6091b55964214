/*
 * Carries an add-on of a web order from the shop's JSON and back, with its price as a `Price` in
 * between.
 */
import { Price, type PriceJson } from '@/common/offer/Price';

export interface OrderAddonJson {
  readonly name: string;
  readonly sumPrice?: PriceJson | null;
  readonly isImprovement: boolean;
}

/** An add-on of a web order. The app only shows it. */
export class OrderAddon {
  readonly name: string;
  readonly sumPrice: Price | undefined;
  readonly isImprovement: boolean;

  constructor({ name, sumPrice, isImprovement }: OrderAddonJson) {
    this.name = name;
    // A missing price is undefined here but goes back as null, so the key stays in the JSON.
    this.sumPrice = sumPrice ? new Price(sumPrice) : undefined;
    this.isImprovement = isImprovement;
  }

  toServerJSON(): Required<OrderAddonJson> {
    return { name: this.name, sumPrice: this.sumPrice?.toServerJSON() ?? null, isImprovement: this.isImprovement };
  }
}
