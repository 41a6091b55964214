export const Currency = {
  USD: 'USD',
  EUR: 'EUR',
  CHF: 'CHF',
  PLN: 'PLN',
  GBP: 'GBP',
  CZK: 'CZK',
} as const;

export type Currency = (typeof Currency)[keyof typeof Currency];

export interface PriceJson {
  readonly value: number;
  readonly currency: string;
}

const symbols: Record<Currency, string> = { USD: '$', EUR: '€', CHF: 'CHF', PLN: 'zł', GBP: '£', CZK: 'Kč' };
const symbolsInFront: readonly Currency[] = [Currency.USD, Currency.CHF, Currency.GBP];

const isCurrency = (code: string): code is Currency => Object.hasOwn(Currency, code);

/** Halves go away from zero. */
const round = (value: number) => Math.sign(value) * Math.round(Math.abs(value));

/** An amount of money. */
export class Price {
  /** In the currency's main unit. NaN for an amount that can't be read, which shows as no price. */
  readonly value: number;
  readonly currency: Currency;

  /** Throws for a currency that the app doesn't know. */
  constructor({ value, currency }: PriceJson) {
    if (!isCurrency(currency)) throw new Error('Unsupported currency');
    this.value = Number.isFinite(value) ? value : NaN;
    this.currency = currency;
  }

  get currencySymbol(): string {
    return symbols[this.currency];
  }

  /** The amount alone. It is a text and no method, so a template string with a whole `Price` in it throws. */
  get toString(): string {
    if (Number.isNaN(this.value)) return '';
    return this.currency === Currency.CZK ? String(this.value) : this.value.toFixed(2).replace('.', ',');
  }

  get formattedPrice(): string {
    if (Number.isNaN(this.value)) return '';
    const { toString: amount, currencySymbol: symbol } = this;
    return symbolsInFront.includes(this.currency) ? `${symbol} ${amount}` : `${amount} ${symbol}`;
  }

  /** "-35%" for 61 against a new price of 39.65. */
  getFormattedPercentageOffNewPrice(newPrice: Pick<Price, 'value'>): string {
    const percentage = ((this.value - newPrice.value) / this.value) * 100;
    // 17.5 may come out as 17.499999999999996.
    return `-${round(Number(percentage.toFixed(6)))}%`;
  }

  toServerJSON(): PriceJson {
    return { value: this.value, currency: this.currency };
  }
}

/** For what is there without its price, too. */
export const readPrice = (json: PriceJson | null | undefined): Price | null =>
  json && isCurrency(json.currency) ? new Price(json) : null;
