import { describe, expect, test } from 'vitest';
import type { Brand } from '@/common/Brand';
import { editions, type Edition } from './editions';
import { en } from './en/edition';
import type { Language } from './plural';

type Translated = Exclude<Language, 'en'>;

const english: Edition = en;

/** What a typographer of the language would mark; an ordinary blank in these places lets the line break there. */
const flaws: Record<Translated, RegExp> = {
  pl: /["']|\.\.\.| - |(^|[\s(„])[aiouwz] /i,
  cs: /["']|\.\.\.| - |(^|[\s(„])[aikosuvz] /i,
  de: /["']|\.\.\.| - | [–…]/,
  fr: /["']|\.\.\.| - | [:;?!»]|« /,
  it: /["']|\.\.\.| - /,
  es: /["']|\.\.\.| - |(^|[.:] )[^¿]*\?|(^|[.:] )[^¡]*!/,
};

const all = await Promise.all([
  ...(Object.keys(flaws) as Translated[]).map((language) => edition(language)),
  edition('pl', 'dalvenport'),
  edition('pl', 'ruskwell'),
]);

async function edition(language: Translated, brand: Brand = 'quillmere') {
  return { name: `${language} ${brand}`, language, texts: await editions[language][brand]() };
}

const bareKey = (key: string) => key.replace(/_(zero|one|few|many|other)$/, '');
/** The keys of each namespace, a plural key once. */
const keysOf = (edition: Edition) =>
  Object.entries(edition).map(([namespace, texts]) => [
    namespace,
    [...new Set(Object.keys(texts).map(bareKey))].sort(),
  ]);
const placeholders = (text: string) => [...text.matchAll(/\{\{(\w+)\}\}/g)].map(([, name]) => name);

describe.each(all)('the edition $name', ({ language, texts }) => {
  const entries = Object.entries(texts).flatMap(([namespace, stored]) =>
    Object.entries(stored).map(([key, text]) => ({ namespace, key, text })),
  );

  test('has the namespaces and keys of the English one', () => {
    expect(keysOf(texts)).toEqual(keysOf(english));
  });

  test('uses only values that callers pass, and leaves no text empty', () => {
    const wrong = entries.filter(({ namespace, key, text }) => {
      const models = Object.entries(english[namespace] ?? {}).filter(([model]) => bareKey(model) === bareKey(key));
      const passed = models.flatMap(([, model]) => placeholders(model));
      if (models.length > 1) passed.push('count');
      return !text || placeholders(text).some((name) => !passed.includes(name));
    });
    expect(wrong).toEqual([]);
  });

  test('has plural forms, or words that suit every number, where it counts things', () => {
    const hasForms = (namespace: string, key: string) => `${bareKey(key)}_other` in (english[namespace] ?? {});
    // A calendar always has twelve months; "foto" is its own plural in Italian.
    const wrong = entries.filter(
      ({ namespace, key, text }) =>
        !hasForms(namespace, key) && key !== 'monthsCountTag.text' && /\{\{count\}\}\s(?!foto\b)\p{L}/u.test(text),
    );
    expect(wrong).toEqual([]);
  });

  test('keeps to the typography of its language', () => {
    expect(entries.filter(({ key, text }) => !key.endsWith('.uri') && flaws[language].test(text))).toEqual([]);
  });
});

test('the Polish editions differ only where they name the brand or its pages', () => {
  const [main, ...others] = all.filter(({ language }) => language === 'pl').map(({ texts }) => texts);
  for (const other of others) {
    const different = Object.entries(other ?? {}).flatMap(([namespace, stored]) =>
      Object.keys(stored)
        .filter((key) => stored[key] !== main?.[namespace]?.[key])
        .map((key) => `${namespace}:${key}`),
    );
    expect([
      'signIn:header.title',
      'signUp:header.title',
      'signUp:acceptNewsletter.text',
      'signUp:acceptNewsletterExpanded.text',
      'privacyPolicy:webview.uri',
      'terms:webview.uri',
      'customerService:webview.uri',
      'about:webview.uri',
      'cart:webOrdersSectionTitle.text',
    ]).toEqual(expect.arrayContaining(different));
  }
});
