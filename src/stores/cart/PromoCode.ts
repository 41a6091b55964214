export interface PromoCodeJson {
  readonly isCartDiscount: boolean;
  readonly title: string;
  readonly description: string;
  readonly code: string;
  /** Null for the whole cart. */
  readonly orderId: number | null;
}

/** A promo code of the cart. One that counts for several orders is there once for each. */
export class PromoCode {
  readonly isCartDiscount: boolean;
  readonly title: string;
  readonly description: string;
  readonly code: string;
  readonly orderId: number | null;

  constructor({ isCartDiscount, title, description, code, orderId }: PromoCodeJson) {
    this.isCartDiscount = isCartDiscount;
    this.title = title;
    this.description = description;
    this.code = code;
    this.orderId = orderId;
  }

  toServerJSON(): PromoCodeJson {
    const { isCartDiscount, title, description, code, orderId } = this;
    return { isCartDiscount, title, description, code, orderId };
  }
}
