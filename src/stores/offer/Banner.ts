/*
 * Turns the JSON of a banner into its picture and the reference that says where the banner leads.
 */
import { ImageSource } from '@/common/offer/ImageSource';
import { OfferReference } from './OfferReference';
import type { BannerJson } from './responseSchemas';

export class Banner {
  readonly image: ImageSource;
  readonly offerReference: OfferReference;

  constructor({ image, offerReference }: BannerJson) {
    this.image = new ImageSource(image);
    this.offerReference = new OfferReference(offerReference);
  }
}
