import { editions, type Edition } from './editions';
import { errorTexts } from './errorTexts';
import type { LookupArguments, TextKey } from './keys';
import { pluralCategory, type Language } from './plural';

export type { TextKey } from './keys';

const defaultNamespace = 'common';

let language: Language = 'en';
let texts: Edition | undefined;

/** Loads the one edition that this process shows. Until then there are only the words for an error. */
export async function installTexts(nextLanguage: string, brand: string): Promise<void> {
  if (!isKeyOf(editions, nextLanguage) || !isKeyOf(editions[nextLanguage], brand)) {
    throw new Error(`There are no texts in language "${nextLanguage}" for brand "${brand}"`);
  }
  if (!texts) language = nextLanguage;
  const edition = await editions[nextLanguage][brand]();
  language = nextLanguage;
  texts = edition;
}

/** Fetches what `installTexts` will need, while there is other work to do. */
export function preloadTexts(nextLanguage: string, brand: string): void {
  if (!isKeyOf(editions, nextLanguage) || !isKeyOf(editions[nextLanguage], brand)) return;
  editions[nextLanguage][brand]().catch(() => undefined);
}

const isKeyOf = <T extends object>(record: T, key: string): key is keyof T & string => Object.hasOwn(record, key);

/**
 * The text under a key, with its placeholders filled as they are, without escaping.
 * The language stays the same while the process lives, so results may be kept.
 */
export function t<Key extends TextKey>(key: Key, ...[options]: LookupArguments<Key>): string {
  const colon = key.indexOf(':');
  const known: Edition = texts ?? { common: errorTexts[language] };
  const namespace = known[colon < 0 ? defaultNamespace : key.slice(0, colon)];
  const name = key.slice(colon + 1);

  const stored = candidates(name, options?.count).map((candidate) => namespace?.[candidate]);
  const text = stored.find((form) => form !== undefined) ?? options?.defaultText ?? name;
  return options ? fill(text, { ...options }) : text;
}

/** The names under which a text may be stored, best first. */
function candidates(name: string, count: number | undefined): string[] {
  if (count === undefined) return [name];
  const plural = `${name}_${pluralCategory(language, count)}`;
  return count === 0 ? [`${name}_zero`, plural, name] : [plural, name];
}

function fill(text: string, values: Record<string, string | number | undefined>): string {
  return text.replace(/\{\{(\w+)\}\}/g, (placeholder, name: string) =>
    Object.hasOwn(values, name) ? String(values[name] ?? '') : placeholder,
  );
}
