import { editions, type Brand, type Edition } from './editions';
import type { LookupArguments, TextKey } from './keys';
import { pluralCategory, type Language } from './plural';

export type { Brand } from './editions';
export type { TextKey } from './keys';
export type { Language } from './plural';

const DEFAULT_NAMESPACE = 'common';

let language: Language = 'en';
let texts: Edition = {};

/** Loads the one edition that this process shows. Until then every lookup yields its key. */
export async function installTexts(nextLanguage: Language, brand: Brand): Promise<void> {
  const edition = await editions[nextLanguage][brand]();
  language = nextLanguage;
  texts = edition;
}

/**
 * The text under a key, with its placeholders filled as they are, without escaping.
 * The language stays the same while the process lives, so results may be kept.
 */
export function t<Key extends TextKey>(key: Key, ...[options]: LookupArguments<Key>): string {
  const colon = key.indexOf(':');
  const namespace = texts[colon < 0 ? DEFAULT_NAMESPACE : key.slice(0, colon)];
  const name = key.slice(colon + 1);

  const stored = candidates(name, options?.count).find((candidate) => namespace?.[candidate] !== undefined);
  const text = (stored === undefined ? options?.defaultText : namespace?.[stored]) ?? name;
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
