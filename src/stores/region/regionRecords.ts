/*
 * Holds the shop, language, country and postal code format for each region in which a brand sells.
 * `RegionStore` picks the brand's part by flavor, takes a missing region as not available, and
 * copies the active record onto `RegionConfig`. Values shared by several records are kept in the
 * constants below and spread into them. Adding a region to a brand here is what makes it
 * selectable, and the default region of a flavor needs a record or the store throws on creation.
 */
import type { Brand } from '@/common/Brand';
import { Region } from '@/common/Region';
import { hosts } from '@/i18n/hosts';
import type { RegionRecord } from '@/services/config/RegionConfig';

/**
 * The two values belong together, so they are spread as a pair and not mixed between records.
 */
type SocialLogin = Pick<RegionRecord, 'facebookAppId' | 'facebookClientToken'>;

/**
 * Used by Poland under the first brand alone. The other brands sell there too, but bring their own
 * pair.
 */
const home: SocialLogin = { facebookAppId: '100000000000001', facebookClientToken: '00000000000000000000000000000001' };
const abroad: SocialLogin = {
  facebookAppId: '100000000000002',
  facebookClientToken: '00000000000000000000000000000002',
};

/**
 * The pattern is anchored at both ends: '10115' fits, '1011' and '101155' do not. `String.raw`
 * keeps the backslash, which a plain string would drop.
 */
const fiveDigits = { postalCodeMask: '99999', postalCodeRegexp: String.raw`^(\d{5})$` };
/**
 * Shared by all three brands, so a change here reaches each of them. '30-001' fits the pattern,
 * '30001' does not. `as const` keeps literal types such as 'pl', which would otherwise widen to
 * string when the object is spread.
 */
const poland = {
  language: 'pl',
  country: 'PL',
  analyticsName: 'pl',
  postalCodeMask: '99-999',
  postalCodeRegexp: String.raw`^(\d{2}-\d{3})$`,
} as const;

/** The regions that each brand sells in. */
export const regionRecords: Record<Brand, Partial<Record<Region, RegionRecord>>> = {
  quillmere: {
    [Region.PL]: { ...poland, ...home, domain: hosts.poland, store: 'mobile' },
    [Region.DE]: {
      ...fiveDigits,
      ...abroad,
      domain: hosts.germany,
      store: 'quillmere_com_de_mobile',
      language: 'de',
      country: 'DE',
      analyticsName: 'de',
    },
    [Region.IT]: {
      ...fiveDigits,
      ...abroad,
      domain: hosts.italy,
      store: 'quillmere_com_it_mobile',
      language: 'it',
      country: 'IT',
      analyticsName: 'it',
    },
    [Region.FR]: {
      ...fiveDigits,
      ...abroad,
      domain: hosts.france,
      store: 'quillmere_com_fr_mobile',
      language: 'fr',
      country: 'FR',
      analyticsName: 'fr',
    },
    // British postal codes have letters, so no mask fits them.
    [Region.GB]: {
      ...abroad,
      domain: hosts.unitedKingdom,
      store: 'quillmere_com_uk_mobile',
      language: 'en',
      country: 'GB',
      analyticsName: 'gb',
      postalCodeRegexp: '^[A-Z]{1,2}[0-9R][0-9A-Z]? [0-9][ABD-HJLNP-UW-Z]{2}$',
    },
    [Region.ES]: {
      ...fiveDigits,
      ...abroad,
      domain: hosts.spain,
      store: 'quillmere_com_es_mobile',
      language: 'es',
      country: 'ES',
      analyticsName: 'es',
    },
    [Region.CZ]: {
      ...abroad,
      domain: hosts.czechRepublic,
      store: 'quillmere_com_cs_mobile',
      language: 'cs',
      country: 'CZ',
      analyticsName: 'cz',
      postalCodeMask: '999 99',
      postalCodeRegexp: String.raw`^(\d{3}\s?\d{2})$`,
    },
  },
  dalvenport: {
    [Region.PL]: {
      ...poland,
      domain: hosts.dalvenport,
      store: 'dalvenport_mobile',
      facebookAppId: '100000000000003',
      facebookClientToken: '00000000000000000000000000000003',
    },
  },
  ruskwell: {
    [Region.PL]: {
      ...poland,
      domain: hosts.ruskwell,
      store: 'ruskwell_mobile',
      facebookAppId: '100000000000004',
      facebookClientToken: '00000000000000000000000000000004',
    },
  },
};
