import { Price, type PriceJson } from './Price';

export interface VariantPriceJson {
  /** A quantity or a number of pages. */
  readonly text: string;
  readonly price: PriceJson;
  readonly strikePrice?: PriceJson | null;
}

/** The former price. One that isn't higher is none. */
export function readStrikePrice(strikePrice: PriceJson | null | undefined, price: PriceJson): Price | null {
  return strikePrice && strikePrice.value > price.value ? new Price(strikePrice) : null;
}

/** One row of a variant's price list. */
export class VariantPrice {
  readonly text: string;
  readonly price: Price;
  readonly strikePrice: Price | null;

  constructor({ text, price, strikePrice }: VariantPriceJson) {
    this.text = text;
    this.price = new Price(price);
    this.strikePrice = readStrikePrice(strikePrice, price);
  }

  toServerJSON(): VariantPriceJson {
    const { text, price, strikePrice } = this;
    return { text, price: price.toServerJSON(), strikePrice: strikePrice?.toServerJSON() ?? null };
  }
}

/** The lowest row wins, and the last one among equal rows. */
export const findBestPrice = (rows: Iterable<VariantPrice>, first: VariantPrice): VariantPrice => {
  let best = first;
  for (const row of rows) if (!(best.price.value < row.price.value)) best = row;
  return best;
};
