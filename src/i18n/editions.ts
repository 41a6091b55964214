import type { Brand } from '@/common/Brand';
import type { Language } from './plural';

/** Namespaces of flat keys; a dot in a key is part of it. */
export type Edition = Readonly<Record<string, Readonly<Record<string, string>>>>;
type Load = () => Promise<Edition>;

/** Outside Poland only the main brand has shops. */
const forAllBrands = (load: Load): Record<Brand, Load> => ({ quillmere: load, dalvenport: load, ruskwell: load });

/**
 * The browser fetches only the language that it shows. Each must be reached by one dynamic import alone:
 * the bundler moves what two of them share into the part that every visitor loads.
 */
export const editions: Record<Language, Record<Brand, Load>> = {
  pl: {
    quillmere: async () => (await import('./pl/brands')).quillmere,
    dalvenport: async () => (await import('./pl/brands')).dalvenport,
    ruskwell: async () => (await import('./pl/brands')).ruskwell,
  },
  de: forAllBrands(async () => (await import('./de/edition')).de),
  it: forAllBrands(async () => (await import('./it/edition')).it),
  fr: forAllBrands(async () => (await import('./fr/edition')).fr),
  en: forAllBrands(async () => (await import('./en/edition')).en),
  es: forAllBrands(async () => (await import('./es/edition')).es),
  cs: forAllBrands(async () => (await import('./cs/edition')).cs),
};
