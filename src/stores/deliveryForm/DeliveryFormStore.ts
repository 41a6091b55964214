import { reaction } from 'mobx';

type Texts = Readonly<Record<string, string>>;

export interface DeliveryFormStoreOwner {
  readonly cartStore: { readonly id: number };
  readonly userStore: { readonly user: { toServerJSON(): Readonly<Record<string, unknown>> } | null };
  readonly lifetime: AbortSignal;
}

/** What was typed into each form of the delivery for this cart, until the account has the same. */
export class DeliveryFormStore {
  private readonly typed = new Map<string, Texts>();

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
      () => this.typed.forEach((texts, form) => this.keep(form, texts)),
      { signal },
    );
  }

  getTyped(form: string): Texts {
    return this.typed.get(form) ?? {};
  }

  /** All texts of a form stay together: a friend's street must not get the customer's own name. */
  keep(form: string, texts: Texts): void {
    const account = this.rootStore.userStore.user?.toServerJSON();
    const isInAccount = Object.entries(texts).every(([name, text]) => text === (account?.[name] ?? ''));
    if (isInAccount) this.typed.delete(form);
    else this.typed.set(form, texts);
  }
}
