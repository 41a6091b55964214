import type { Language } from './plural';

export type Brand = 'quillmere' | 'dalvenport' | 'ruskwell';

/** Namespaces of flat keys; a dot in a key is part of it. */
export type Edition = Readonly<Record<string, Readonly<Record<string, string>>>>;
type Load = () => Promise<Edition>;

/** Outside Poland only the main brand has a shop, so the others would show its texts. */
const forAllBrands = (load: Load): Record<Brand, Load> => ({ quillmere: load, dalvenport: load, ruskwell: load });

const english = forAllBrands(async () => (await import('./en')).en);

/** Each edition is a bundle of its own, and the browser fetches only the one it shows. */
export const editions: Record<Language, Record<Brand, Load>> = {
  pl: english,
  de: english,
  it: english,
  fr: english,
  en: english,
  es: english,
  cs: english,
};
