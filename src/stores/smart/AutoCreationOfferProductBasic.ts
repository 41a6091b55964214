interface ProductName {
  readonly name: string;
}

/** The product of the offer, as far as propositions show it. */
export class AutoCreationOfferProductBasic implements ProductName {
  readonly name: string;

  constructor({ name }: ProductName) {
    this.name = name;
  }

  toServerJSON(): ProductName {
    return { name: this.name };
  }
}
