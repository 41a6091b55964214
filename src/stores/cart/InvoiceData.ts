import { makeAutoObservable } from 'mobx';
import { maskText } from '@/common/maskText';
import { t } from '@/i18n/t';
import { getInvoiceRules, type InvoiceRegion, invoiceRegions } from './InvoiceRegions';

export interface InvoiceDataJson {
  /** The tax number with its prefix. */
  readonly nip?: string | null;
  readonly companyName?: string | null;
  readonly city?: string | null;
  readonly street?: string | null;
  readonly postCode?: string | null;
}

/** For whom a company invoice is made out. */
export class InvoiceData {
  nipNumber = '';
  companyName = '';
  city = '';
  /** With the number of the house. */
  street = '';
  postCode = '';

  constructor(
    public isInvoiceFormEditable = true,
    /** Empty for Polish companies. */
    public nipPrefix: InvoiceRegion | '' = '',
  ) {
    makeAutoObservable(this, { splitNipWithPrefix: false, toServerJSON: false }, { autoBind: true });
  }

  get streetWithPrefix(): string {
    return t('cartSummary:streetAddress.text', { street: this.street });
  }

  get cityWithPostCode(): string {
    return `${this.postCode} ${this.city}`;
  }

  setNipPrefix(prefix: InvoiceRegion | ''): void {
    if (prefix) this.nipPrefix = prefix;
  }

  /** The rules ask for capitals, and keyboards offer small letters. The same goes for post codes. */
  setNipNumber(text?: string | null): void {
    const { mask, regexp } = getInvoiceRules(this.nipPrefix);
    const capitals = (text ?? '').toUpperCase();
    const typed = capitals.replaceAll(/[^A-Z\d]/g, '');
    const masked = maskText(mask, capitals);
    // Many type the country's letters as well, which stand beside the field and must not be sent twice.
    const rest = typed.slice(this.nipPrefix.length);
    const isPrefixRepeated = this.nipPrefix !== '' && typed.startsWith(this.nipPrefix);
    // In France, Spain and Britain a number may begin with letters: it keeps those that leave no whole number behind.
    const isTooLong = masked.replaceAll(/[^A-Z\d]/g, '').length < typed.length;
    this.nipNumber = isPrefixRepeated && (isTooLong || regexp.test(rest)) ? maskText(mask, rest) : masked;
  }

  setCompanyName(text?: string | null): void {
    this.companyName = text ?? '';
  }

  setCity(text?: string | null): void {
    this.city = text ?? '';
  }

  setStreet(text?: string | null): void {
    this.street = text ?? '';
  }

  setPostCode(text?: string | null): void {
    this.postCode = (text ?? '').toUpperCase();
  }

  updateFromJSON(json?: InvoiceDataJson | null): void {
    const { prefix, number } = this.splitNipWithPrefix(json?.nip ?? '');
    this.setNipPrefix(prefix);
    this.setNipNumber(number);
    this.setCompanyName(json?.companyName);
    this.setCity(json?.city);
    this.setStreet(json?.street);
    this.setPostCode(json?.postCode);
    if (json?.nip && json.companyName) this.isInvoiceFormEditable = true;
  }

  splitNipWithPrefix(text: string): { readonly prefix: InvoiceRegion | ''; readonly number: string } {
    const prefix = invoiceRegions.find((region) => text.toUpperCase().startsWith(region)) ?? '';
    return { prefix, number: text.slice(prefix.length) };
  }

  toServerJSON(): Required<InvoiceDataJson> {
    const { nipPrefix, nipNumber, companyName, city, street, postCode } = this;
    return { nip: nipPrefix + nipNumber, companyName, city, street, postCode };
  }
}
