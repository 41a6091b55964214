export type Language = 'pl' | 'de' | 'it' | 'fr' | 'en' | 'es' | 'cs';
type PluralCategory = 'one' | 'few' | 'many' | 'other';

const oneOrOther = (count: number): PluralCategory => (count === 1 ? 'one' : 'other');

/** A table of our own, since the script engine on phones has no `Intl.PluralRules`. */
const rules: Record<Language, (count: number) => PluralCategory> = {
  de: oneOrOther,
  en: oneOrOther,
  es: oneOrOther,
  it: oneOrOther,
  fr: (count) => (count >= 0 && count < 2 ? 'one' : 'other'),
  pl(count) {
    if (!Number.isInteger(count)) return 'other';
    if (count === 1) return 'one';
    const units = count % 10;
    const teens = count % 100 >= 12 && count % 100 <= 14;
    return units >= 2 && units <= 4 && !teens ? 'few' : 'many';
  },
  cs(count) {
    if (!Number.isInteger(count)) return 'many';
    if (count === 1) return 'one';
    return count >= 2 && count <= 4 ? 'few' : 'other';
  },
};

export const pluralCategory = (language: Language, count: number): PluralCategory => rules[language](count);
