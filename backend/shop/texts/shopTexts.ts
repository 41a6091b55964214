import type { Language } from '../regions';
import { cs } from './cs';
import { de } from './de';
import { en } from './en';
import { es } from './es';
import { fr } from './fr';
import { it } from './it';
import { pl } from './pl';
import type { ShopTexts } from './types';

/** Polish and Czech leave no word of one letter at the end of a line. */
const bindShortWords = (texts: ShopTexts) =>
  JSON.parse(JSON.stringify(texts).replace(/(?<=[\s>"(][aikosuvwz]) /gi, '\u00a0')) as ShopTexts;

export const shopTexts: Record<Language, ShopTexts> = {
  pl: bindShortWords(pl),
  de,
  it,
  fr,
  en,
  es,
  cs: bindShortWords(cs),
};
