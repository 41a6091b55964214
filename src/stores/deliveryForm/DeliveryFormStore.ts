import { reaction } from 'mobx';

/**
 * What a form is for. Only a change of these in the account makes its texts old: a confirmed pickup brings name and
 * phone there, which must not cost an address.
 */
const mainFields = {
  address: ['street', 'houseNumber', 'postCode', 'city'],
  recipient: ['firstName', 'lastName', 'phone'],
} as const;

export type DeliveryForm = keyof typeof mainFields;
type Field = (typeof mainFields)[DeliveryForm][number];
type Texts = Readonly<Partial<Record<Field, string>>>;

export interface DeliveryFormStoreOwner {
  readonly cartStore: { readonly id: number };
  readonly userStore: { readonly user: { toServerJSON(): Readonly<Record<Field, string | null>> } | null };
  readonly lifetime: AbortSignal;
}

/** Forms and shop may spell the same differently, like a post code without its dash. */
const bare = (text: string | null = '') => text?.toLowerCase().replace(/[^\p{L}\p{N}/]/gu, '') ?? '';

/** What was typed into each form of the delivery for this cart, until the account has the same, or something later. */
export class DeliveryFormStore {
  private readonly typed = new Map<DeliveryForm, Texts>();

  constructor(readonly rootStore: DeliveryFormStoreOwner) {
    const { cartStore, userStore, lifetime: signal } = rootStore;
    reaction(
      () => cartStore.id,
      () => this.typed.clear(),
      { signal },
    );
    // The account may get it, and change again, while the form is closed.
    reaction(
      () => userStore.user?.toServerJSON(),
      (account, former) =>
        this.typed.forEach((texts, form) => {
          const names = mainFields[form];
          // One that only arrives hasn't changed.
          const isChanged = former && names.some((name) => bare(account?.[name]) !== bare(former[name]));
          const isOther = names.some((name) => name in texts && texts[name] !== (account?.[name] ?? ''));
          if (isChanged && isOther) this.typed.delete(form);
          else this.keep(form, texts);
        }),
      { signal },
    );
  }

  getTyped(form: DeliveryForm): Texts {
    return this.typed.get(form) ?? {};
  }

  /** All texts of a form stay together: a friend's street must not get the customer's own name. */
  keep(form: DeliveryForm, texts: Texts): void {
    const account = this.rootStore.userStore.user?.toServerJSON();
    const isInAccount = Object.entries(texts).every(([name, text]) => text === (account?.[name as Field] ?? ''));
    if (isInAccount) this.typed.delete(form);
    else this.typed.set(form, texts);
  }
}
