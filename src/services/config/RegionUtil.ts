import type { Locale } from 'date-fns';
import { cs } from 'date-fns/locale/cs';
import { de } from 'date-fns/locale/de';
import { enGB } from 'date-fns/locale/en-GB';
import { es } from 'date-fns/locale/es';
import { fr } from 'date-fns/locale/fr';
import { it } from 'date-fns/locale/it';
import { pl } from 'date-fns/locale/pl';
import { Region } from '@/common/Region';
import { RegionConfig } from './RegionConfig';

const locales: Partial<Record<string, Locale>> = { pl, de, it, fr, es, cs };

export const RegionUtil = {
  /** How dates are written in the active region, whose code is given. */
  getDateLocale(region: Region): Locale {
    if (RegionConfig.language === 'en') return region === Region.GB ? enGB : pl;
    return locales[RegionConfig.language] ?? pl;
  },
};
