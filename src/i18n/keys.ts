import type { en } from './en/edition';

type English = typeof en;
type Namespace = keyof English;

/** A text with a count is stored as forms ("photos_one", "photos_other") and looked up by the bare key. */
type Bare<Key> = Key extends `${infer K}_${'one' | 'other'}` ? K : Key;
type KeyOf<N extends Namespace> = Bare<keyof English[N]> & string;

/** "namespace:key", or the key alone for texts of `common`. */
export type TextKey = { [N in Namespace]: `${N}:${KeyOf<N>}` }[Namespace] | KeyOf<'common'>;

type FormsOf<N extends Namespace, Key extends string> = {
  [K in keyof English[N]]: Bare<K> extends Key ? English[N][K] : never;
}[keyof English[N]];
type TextOf<Key extends TextKey> = Key extends `${infer N extends Namespace}:${infer K}`
  ? FormsOf<N, K>
  : FormsOf<'common', Key>;

type PlaceholderIn<Text> = Text extends `${string}{{${infer Name}}}${infer Rest}` ? Name | PlaceholderIn<Rest> : never;

interface LookupOptions {
  /** Shown in place of the key when the edition lacks the text; may be empty. */
  readonly defaultText?: string;
  /** Chooses the plural form. */
  readonly count?: number;
}
type Values<Name extends string> = {
  readonly [N in Name]: N extends 'count' ? number : string | number | undefined;
};

/** The values that a text shows must be passed. A key known only at run time may go without. */
export type LookupArguments<Key extends TextKey> = Key extends TextKey
  ? [PlaceholderIn<TextOf<Key>>] extends [never]
    ? [options?: LookupOptions]
    : [options: LookupOptions & Values<PlaceholderIn<TextOf<Key>>>]
  : never;
