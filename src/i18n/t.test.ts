import { beforeEach, describe, expect, test } from 'vitest';
import { pluralCategory, type Language } from './plural';
import { installTexts, t, type TextKey } from './t';

describe('a count chooses the plural form', () => {
  const photos = { key: 'photoGallerySlider:photosCount.text' } as const;
  const pages = { key: 'cart:pagesCountTag.text' } as const;

  test.each<[Language, 'photos' | 'pages', Record<number, string>]>([
    ['pl', 'pages', { 0: '0 stron', 1: '1 strona', 2: '2 strony', 12: '12 stron', 22: '22 strony', 25: '25 stron' }],
    ['cs', 'pages', { 0: '0 stran', 1: '1 strana', 3: '3 strany', 5: '5 stran', 22: '22 stran' }],
    ['cs', 'photos', { 0: '0 fotek', 3: '3 fotky', 22: '22 fotek' }],
    ['fr', 'photos', { 0: 'Aucune photo', 1: '1 photo', 2: '2 photos' }],
    ['fr', 'pages', { 0: '0 page', 2: '2 pages' }],
    ['en', 'pages', { 0: '0 pages', 1: '1 page', 2: '2 pages' }],
    ['it', 'photos', { 0: '0 foto', 1: '1 foto', 2: '2 foto' }],
  ])('%s %s', async (language, what, expected) => {
    await installTexts(language, 'quillmere');
    const { key } = what === 'photos' ? photos : pages;
    const shown = Object.keys(expected).map((count) => [count, t(key, { count: Number(count) })]);
    expect(Object.fromEntries(shown)).toEqual(expected);
  });

  test('without a zero form, none counts like any other number', async () => {
    await installTexts('pl', 'quillmere');
    expect(t('upload:sentPhotos.text', { current: 0, count: 0 })).toBe('Przesłano 0 z\u00a00 zdjęć');
  });

  test('the categories are those of the Unicode rules', () => {
    for (const language of ['pl', 'de', 'it', 'fr', 'en', 'es', 'cs'] as const) {
      const rules = new Intl.PluralRules(language);
      const counts = [...Array(205).keys(), 1.5];
      expect(counts.map((count) => pluralCategory(language, count))).toEqual(
        counts.map((count) => rules.select(count)),
      );
    }
  });
});

describe('a lookup', () => {
  beforeEach(() => installTexts('en', 'quillmere'));
  const missing = 'cart:no.such.text' as TextKey;

  test.each([
    ['takes a bare key from the common texts', () => t('close.text'), 'Close'],
    [
      'takes the bare text when a plural key has no count',
      () => t('promoCodeProductPicker:header.title'),
      'Select Products',
    ],
    ['shows the key of a text that is missing', () => t(missing), 'no.such.text'],
    ['prefers an empty default text to the key', () => t(missing, { defaultText: '' }), ''],
    ['inserts values as they are', () => t('cart:paperTypeTag.text', { type: '"A" & <B> $&' }), 'Paper: "A" & <B> $&'],
    [
      'shows nothing for an undefined value',
      () => t('cartSummary:unknownError.text', { code: undefined }),
      'Unknown error ',
    ],
  ])('%s', (_rule, lookUp, expected) => expect(lookUp()).toBe(expected));

  test('with a misspelt key or without its values does not compile', () => {
    // @ts-expect-error
    expect(t('cart:header.titel')).toBe('header.titel');
    // @ts-expect-error
    expect(t('cart:paperTypeTag.text')).toBe('Paper: {{type}}');
    // @ts-expect-error
    expect(t('cart:paperTypeTag.text', { paper: 'matt' })).toBe('Paper: {{type}}');
  });
});

test('a language or brand without texts is refused, and the installed texts stay', async () => {
  await installTexts('de', 'quillmere');
  await expect(installTexts('xx', 'quillmere')).rejects.toThrow('"xx"');
  await expect(installTexts('pl', 'constructor')).rejects.toThrow('"constructor"');
  expect(t('close.text')).toBe('Schließen');
});
