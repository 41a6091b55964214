import type { Language } from '@/i18n/plural';

/** The settings of one sales region of one brand. */
export interface RegionRecord {
  /** Host name of the brand's shop. */
  domain: string;
  /** Name of the store at the editor back end. */
  store: string;
  language: Language;
  /** Upper-case country code. */
  country: string;
  analyticsName: string;
  /** "9" stands for one digit. Regions whose codes mix letters and digits have none. */
  postalCodeMask?: string;
  postalCodeRegexp: string;
  facebookAppId: string;
  facebookClientToken: string;
}

/**
 * The active region's settings, shared by the whole process. Only the region store writes them, with
 * `Object.assign`, so a field that a record lacks keeps its value.
 */
export const RegionConfig: Required<RegionRecord> = {
  domain: '',
  store: '',
  language: 'pl',
  country: '',
  analyticsName: '',
  postalCodeMask: '',
  postalCodeRegexp: '',
  facebookAppId: '',
  facebookClientToken: '',
};
