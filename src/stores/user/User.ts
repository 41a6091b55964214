import { makeAutoObservable } from 'mobx';
import { anything, boolean, id, type Infer, object, string } from '@/common/schema';

/** What no account can do without. All other fields have a default, or are kept as they come. */
export const UserSchema = object({
  id,
  hash: anything,
  email: string.nullable().optional(),
  isTester: boolean.or(false),
});

type UserJson = Infer<typeof UserSchema>;

/** What the back end takes, always as a whole. */
type UserRecord = Omit<User, 'fullName' | 'updateFromJSON' | 'toServerJSON'>;

/** Changes to the account, as forms hand them over. */
export type UserValues = Partial<Omit<UserRecord, 'id'>>;

/** The signed-in person's account. The back end may give null where a text is missing. */
export class User {
  readonly id: UserJson['id'];
  readonly hash: unknown;
  email: string | null;
  readonly isTester: boolean;
  firstName: string | null = '';
  lastName: string | null = '';
  street: string | null = '';
  /** The flat follows behind a slash. */
  houseNumber: string | null = '';
  city: string | null = '';
  postCode: string | null = '';
  phone: string | null = '';
  /** As "dd.MM.yyyy". */
  birthDate: string | null = null;
  newsletterAgreement = false;
  eInvoiceAgreement = false;

  constructor(json: UserJson) {
    this.id = json.id;
    this.hash = json.hash;
    this.email = json.email ?? null;
    this.isTester = json.isTester;
    makeAutoObservable(this);
    this.updateFromJSON(json);
  }

  get fullName(): string {
    return `${this.firstName ?? ''} ${this.lastName ?? ''}`;
  }

  /** Keeps fields that this version doesn't know, but never lets one replace what the record itself can do. */
  updateFromJSON(values: Readonly<Record<string, unknown>> | UserValues): void {
    for (const [key, value] of Object.entries(values)) {
      if (!(key in User.prototype)) Object.assign(this, { [key]: value });
    }
  }

  toServerJSON(): UserRecord {
    const { id, hash, email, isTester, firstName, lastName, street, houseNumber, city, postCode, phone, birthDate } =
      this;
    const { newsletterAgreement, eInvoiceAgreement } = this;
    return {
      id,
      hash,
      email,
      isTester,
      firstName,
      lastName,
      street,
      houseNumber,
      city,
      postCode,
      phone,
      birthDate,
      newsletterAgreement,
      eInvoiceAgreement,
    };
  }
}
