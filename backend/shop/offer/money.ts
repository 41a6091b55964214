import type { CurrencyCode } from '../regions';
import type { Price } from './types';

const round = (value: number, step: number) => Math.round(Math.round(value / step) * step * 100) / 100;

/** A złoty price in another currency, ending the way prices end there. Prices of single prints keep their cents; crowns have none. */
const converters: Record<CurrencyCode, (zloty: number) => number> = {
  PLN: (zloty) => zloty,
  EUR: (zloty) => (zloty < 10 ? round(zloty / 4, 0.01) : round(zloty / 4, 1) - 0.1),
  GBP: (zloty) => (zloty < 10 ? round(zloty / 4.6, 0.01) : round(zloty / 4.6, 1) - 0.01),
  CZK: (zloty) => (zloty < 10 ? round(zloty * 6, 1) : round(zloty * 6, 10) - 1),
};

export function money(zloty: number, currency: CurrencyCode): Price {
  return { value: round(converters[currency](zloty), 0.01), currency };
}
