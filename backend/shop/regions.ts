export type Language = 'pl' | 'de' | 'it' | 'fr' | 'en' | 'es' | 'cs';
export type CurrencyCode = 'PLN' | 'EUR' | 'GBP' | 'CZK';

export interface ShopRegion {
  code: string;
  language: Language;
  currency: CurrencyCode;
}

const regions: ShopRegion[] = [
  { code: 'pl', language: 'pl', currency: 'PLN' },
  { code: 'de', language: 'de', currency: 'EUR' },
  { code: 'it', language: 'it', currency: 'EUR' },
  { code: 'fr', language: 'fr', currency: 'EUR' },
  { code: 'gb', language: 'en', currency: 'GBP' },
  { code: 'es', language: 'es', currency: 'EUR' },
  { code: 'cz', language: 'cs', currency: 'CZK' },
];
const otherNames: Record<string, string> = { uk: 'gb', cs: 'cz', en: 'gb' };
const home = regions[0]!;

/** The region that a shop domain ("de.shop.example") or an editor store ("shop_de_mobile") names; Poland otherwise. */
export function regionOf(name: string): ShopRegion {
  const words = name
    .toLowerCase()
    .split(/[^a-z]+/)
    .map((word) => otherNames[word] ?? word);
  return regions.find(({ code }) => words.includes(code)) ?? home;
}
