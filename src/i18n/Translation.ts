import type { Language } from './plural';

/** The forms in which an edition stores a plural key. A Czech count of 5 or more takes the bare key. */
interface PluralEndings {
  pl: '_one' | '_few' | '_many';
  cs: '' | '_one' | '_few' | '_many';
  de: '_one' | '_other';
  en: '_one' | '_other';
  es: '_one' | '_other';
  fr: '_one' | '_other';
  it: '_one' | '_other';
}

/** "Foto" is its own plural in Italian, so one text serves every count. */
type Endings<L extends Language, Key> = L extends 'it'
  ? Key extends 'photosCount.text'
    ? ''
    : PluralEndings[L]
  : PluralEndings[L];

type PluralKey<Key> = Key extends `${infer K}_other` ? K : never;
type PlainKey<Key> = Key extends `${string}_${'one' | 'other'}` ? never : Key;

type Texts<L extends Language, Key extends string> = Readonly<
  Record<PlainKey<Key> | { [K in PluralKey<Key>]: `${K}${Endings<L, K>}` }[PluralKey<Key>], string> &
    Partial<Record<PluralKey<Key> | `${PluralKey<Key>}_zero`, string>>
>;

/** The texts of an English area in another language: the same keys, with that language's plural forms. */
export type Translation<L extends Language, English> = {
  readonly [Namespace in keyof English]: Texts<L, keyof English[Namespace] & string>;
};
