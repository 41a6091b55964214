/*
 * Keeps the parts of an address as the server gave them and joins them in pairs for display. The
 * constructor turns missing parts into null, the getters work out their text on each read, and
 * toServerJSON returns the same eight parts, so the joined texts never reach the server.
 */
import { t } from '@/i18n/t';

export interface DeliveryAddressJson {
  readonly firstName?: string | null;
  readonly lastName?: string | null;
  readonly street?: string | null;
  readonly city?: string | null;
  readonly postCode?: string | null;
  readonly phone?: string | null;
  readonly houseNumber?: string | null;
  readonly companyName?: string | null;
}

/** Where the courier goes. For a pickup it holds only who comes for the parcel. */
export class DeliveryAddress {
  readonly firstName: string | null;
  readonly lastName: string | null;
  readonly street: string | null;
  readonly city: string | null;
  readonly postCode: string | null;
  readonly phone: string | null;
  readonly houseNumber: string | null;
  readonly companyName: string | null;

  /**
   * Only null and undefined become null; an empty string is kept and goes back to the server as
   * one.
   */
  constructor(json: DeliveryAddressJson) {
    this.firstName = json.firstName ?? null;
    this.lastName = json.lastName ?? null;
    this.street = json.street ?? null;
    this.city = json.city ?? null;
    this.postCode = json.postCode ?? null;
    this.phone = json.phone ?? null;
    this.houseNumber = json.houseNumber ?? null;
    this.companyName = json.companyName ?? null;
  }

  get fullName(): string {
    return join(this.firstName, this.lastName);
  }

  get streetWithHouseNumber(): string {
    return t('cartSummary:streetAddress.text', { street: join(this.street, this.houseNumber) });
  }

  get cityWithPostCode(): string {
    return join(this.postCode, this.city);
  }

  toServerJSON(): Required<DeliveryAddressJson> {
    const { firstName, lastName, street, city, postCode, phone, houseNumber, companyName } = this;
    return { firstName, lastName, street, city, postCode, phone, houseNumber, companyName };
  }
}

/**
 * The space is there even when a part is missing: null and 'Kraków' give ' Kraków', and two nulls
 * give ' '. The result is therefore never empty, and a caller who wants to know whether there is
 * anything to show must test the parts.
 */
const join = (first: string | null, second: string | null) => `${first ?? ''} ${second ?? ''}`;
