/**
 * Holds the masks and checks for the tax number and post code of each invoice prefix. `region`
 * builds an entry from a mask and regexps, and the Polish entry then puts a checksum test in place
 * of the plain one. The prefix type, the list and the guard are derived from the table, so a new
 * entry reaches them by itself. Lookups go through `getInvoiceRules`, which takes the Polish rules
 * for a prefix that isn't in the table.
 */
interface InvoiceRegionRules {
  /** Of the tax number without its prefix, as `maskText` reads it. */
  readonly mask: string;
  readonly regexp: RegExp;
  /** Whether digits are enough to type it. */
  readonly isNumeric: boolean;
  readonly validation: (number: string) => boolean;
  readonly postalCodeRegexp: RegExp;
  /**
   * Missing where the regexp leaves a space or a leading part optional, as for CZ or LT; SK has
   * one all the same.
   */
  readonly postalCodeMask?: string;
}

function region(mask: string, regexp: RegExp, postalCodeRegexp: RegExp, postalCodeMask?: string): InvoiceRegionRules {
  // The regexp is shared by all calls. With a `g` flag `test` would remember its position, and the
  // same number could pass once and fail the next time.
  const validation = (number: string) => regexp.test(number);
  // Dashes don't count as letters: 999-999-99-99 is numeric, SS999999999 is not.
  return { mask, regexp, isNumeric: !/[AS]/.test(mask), validation, postalCodeRegexp, postalCodeMask };
}

/**
 * Has to stand above the table, which reads it while the module loads.
 */
const polishNumber = /^\d{3}-\d{3}-\d{2}-\d{2}$/;
const weights = [6, 5, 7, 2, 3, 4, 5, 6, 7];

/** The last digit is a checksum of the others. */
function isPolishNumber(number: string): boolean {
  // Ensures ten digits, so that below `match` finds some and every weight has its digit.
  if (!polishNumber.test(number)) return false;
  const digits = number.match(/\d/g)!.map(Number);
  const sum = weights.reduce((total, weight, index) => total + weight * digits[index]!, 0);
  // For 123-456-32-18 the sum is 118, and 118 % 11 = 8, the last digit. A remainder of 10 refuses
  // the number whatever its last digit is.
  return sum % 11 === digits.at(-1);
}

/** The tax-number prefixes that invoices can be made out for. The order is that of the list people choose from. */
export const InvoiceRegions = {
  PL: { ...region('999-999-99-99', polishNumber, /^\d{2}-\d{3}$/, '99-999'), validation: isPolishNumber },
  AT: region('A99999999', /^(AT)?U[0-9]{8}$/, /^\d{4}$/, '9999'),
  BE: region('9999999999', /^(BE)?[01][0-9]{9}$/, /^\d{4}$/, '9999'),
  BG: region('9999999999', /^(BG)?[0-9]{9,10}$/, /^\d{4}$/, '9999'),
  CY: region('99999999A', /^(CY)?[0-9]{8}L$/, /^\d{4}$/, '9999'),
  CZ: region('9999999999', /^(CZ)?[0-9]{8,10}$/, /^\d{3}\s?\d{2}$/),
  DE: region('999999999', /^(DE)?[0-9]{9}$/, /^\d{5}$/, '99999'),
  DK: region('99999999', /^(DK)?[0-9]{8}$/, /^\d{4}$/, '9999'),
  EE: region('999999999', /^(EE)?[0-9]{9}$/, /^\d{5}$/, '99999'),
  EL: region('999999999', /^(EL|GR)?[0-9]{9}$/, /^\d{3}\s?\d{2}$/),
  ES: region('S9999999S', /^(ES)?[0-9A-Z][0-9]{7}[0-9A-Z]$/, /^\d{5}$/, '99999'),
  FI: region('99999999', /^(FI)?[0-9]{8}$/, /^\d{5}$/, '99999'),
  FR: region('SS999999999', /^(FR)?[0-9A-Z]{2}[0-9]{9}$/, /^\d{5}$/, '99999'),
  GB: region(
    'SS9999999999',
    /^(GB)?([0-9]{9}([0-9]{3})?|[A-Z]{2}[0-9]{3})$/,
    /^([A-Z]{1,2}\d[A-Z\d]?\s?\d[A-Z]{2}|GIR\s?0AA)$/,
  ),
  HU: region('99999999', /^(HU)?[0-9]{8}$/, /^\d{4}$/, '9999'),
  IE: region(
    'SSSSSSSSS',
    /^(IE)?(?:\d{7}[A-Za-z]{1,2}|[0-9][A-Z][0-9]{5}[A-Z])$/,
    /^([AC-FHKNPRTV-Y]\d{2}|D6W)\s?[0-9AC-FHKNPRTV-Y]{4}$/,
  ),
  IT: region('99999999999', /^(IT)?[0-9]{11}$/, /^\d{5}$/, '99999'),
  LT: region('999999999999', /^(LT)?([0-9]{9}|[0-9]{12})$/, /^(LT-)?\d{5}$/),
  LU: region('99999999', /^(LU)?[0-9]{8}$/, /^(L-)?\d{4}$/),
  LV: region('99999999999', /^(LV)?[0-9]{11}$/, /^(LV-)?\d{4}$/),
  MT: region('99999999', /^(MT)?[0-9]{8}$/, /^[A-Z]{3}\s?\d{4}$/),
  NL: region('999999999A99', /^(NL)?[0-9]{9}B[0-9]{2}$/, /^\d{4}\s?[A-Z]{2}$/),
  NO: region('999999999', /^(NO)?[0-9]{9}$/, /^\d{4}$/, '9999'),
  PT: region('999999999', /^(PT)?[0-9]{9}$/, /^\d{4}-\d{3}$/, '9999-999'),
  RO: region('9999999999', /^(RO)?[0-9]{2,10}$/, /^\d{6}$/, '999999'),
  SE: region('999999999999', /^(SE)?[0-9]{12}$/, /^\d{3}\s?\d{2}$/),
  SI: region('99999999', /^(SI)?[0-9]{8}$/, /^\d{4}$/, '9999'),
  SK: region('9999999999', /^(SK)?[0-9]{10}$/, /^\d{3}\s?\d{2}$/, '999 99'),
};

export type InvoiceRegion = keyof typeof InvoiceRegions;

/**
 * Keys like these keep the order in which they are written.
 */
export const invoiceRegions = Object.keys(InvoiceRegions) as InvoiceRegion[];

/**
 * Looks at own keys only, so a word like `toString` isn't taken for a region.
 */
export const isInvoiceRegion = (prefix: string): prefix is InvoiceRegion => Object.hasOwn(InvoiceRegions, prefix);

/** Polish numbers are written without a prefix. */
export const getInvoiceRules = (prefix: string): InvoiceRegionRules =>
  InvoiceRegions[isInvoiceRegion(prefix) ? prefix : 'PL'];
