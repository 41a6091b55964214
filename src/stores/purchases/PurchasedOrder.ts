import { Price, type PriceJson } from '@/common/offer/Price';
import { t } from '@/i18n/t';

export interface PurchasedOrderJson {
  readonly id: number | string | null;
  readonly name: string;
  readonly sumPrice: PriceJson;
  /** Copies of a product with pages, or photos of one without. */
  readonly quantity: number;
  /** Missing or 0 for a product without pages. */
  readonly pages?: number | string | null;
  readonly thumb?: string | null;
  readonly uuid?: unknown;
  readonly project?: unknown;
}

/** One line of a bought cart. */
export class PurchasedOrder {
  readonly id: number | string | null;
  readonly name: string;
  readonly sumPrice: Price;
  readonly quantity: number;
  readonly pages: number | string | null;
  readonly thumb: string;
  /** One of these two is the id of the project that was ordered. */
  readonly uuid: unknown;
  readonly project: unknown;

  constructor({ id, name, sumPrice, quantity, pages, thumb, uuid, project }: PurchasedOrderJson) {
    this.id = id;
    this.name = name;
    this.sumPrice = new Price(sumPrice);
    this.quantity = quantity;
    this.pages = pages ?? null;
    this.thumb = thumb ?? '';
    this.uuid = uuid;
    this.project = project;
  }

  /** What was ordered of it, in a few words each. */
  get tags(): string[] {
    const { quantity, pages } = this;
    // The text "0" counts as a number of pages; only the number 0 says that there are none.
    if (!pages) return quantity ? [t('purchases:photosCountTag.text', { count: quantity })] : [];
    const pagesTag = t('purchases:pagesCountTag.text', { count: Number(pages) });
    return quantity ? [t('purchases:quantityTag.text', { quantity }), pagesTag] : [pagesTag];
  }
}
