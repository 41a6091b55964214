import { Region } from '@/common/Region';
import { RegionConfig } from './RegionConfig';

export const RegionUtil = {
  /** The language tag for dates in the active region, whose code is given. */
  getDateLocale(region: Region): string {
    if (RegionConfig.language === 'en') return region === Region.GB ? 'en-GB' : 'pl';
    return RegionConfig.language;
  },
};
