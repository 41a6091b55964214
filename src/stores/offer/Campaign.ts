/*
 * Turns the JSON of a campaign into objects that screens can read. A `Campaign` builds its tiles
 * from `products`, and each tile builds its own pictures, lowest price and reference. Nothing is
 * checked here, so the lists must be present: a missing one makes `map` throw.
 */
import { ImageSource, readImage } from '@/common/offer/ImageSource';
import { Price } from '@/common/offer/Price';
import { OfferReference } from './OfferReference';
import type { CampaignProductJson, CampaignJson } from './responseSchemas';

/** A tile of a campaign; it may open a product, a category or a variant. */
export class CampaignProduct {
  readonly name: string;
  readonly description: string;
  readonly images: readonly ImageSource[];
  readonly minimalPrice: Price;
  readonly offerReference: OfferReference;

  constructor({ name, description, images, minimalPrice, offerReference }: CampaignProductJson) {
    this.name = name;
    this.description = description;
    this.images = images.map((image) => new ImageSource(image));
    this.minimalPrice = new Price(minimalPrice);
    this.offerReference = new OfferReference(offerReference);
  }
}

/** A promotion with a screen of its own. */
export class Campaign {
  readonly id: number;
  readonly header: string;
  readonly description: string;
  readonly themeColor: string;
  readonly image?: ImageSource;
  /**
   * A list, in spite of the singular name; it comes from `products` in the JSON.
   */
  readonly campaignProduct: readonly CampaignProduct[];

  constructor({ id, header, description, themeColor, image, products }: CampaignJson) {
    this.id = id;
    this.header = header;
    this.description = description;
    this.themeColor = themeColor;
    // A null from `readImage` becomes undefined, which is what the optional field stands for.
    this.image = readImage(image) ?? undefined;
    this.campaignProduct = products.map((product) => new CampaignProduct(product));
  }
}
