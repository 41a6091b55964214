import type { Language } from '../regions';
import { cs } from './cs';
import { de } from './de';
import { en } from './en';
import { es } from './es';
import { fr } from './fr';
import { it } from './it';
import { pl } from './pl';
import type { ShopTexts } from './types';

export const shopTexts: Record<Language, ShopTexts> = { pl, de, it, fr, en, es, cs };
