import { type ImageJson, ImageSource } from '@/common/offer/ImageSource';
import { OfferReference, type OfferReferenceJson } from './OfferReference';

export interface BannerJson {
  readonly image: ImageJson;
  readonly offerReference: OfferReferenceJson;
}

export class Banner {
  readonly image: ImageSource;
  readonly offerReference: OfferReference;

  constructor({ image, offerReference }: BannerJson) {
    this.image = new ImageSource(image);
    this.offerReference = new OfferReference(offerReference);
  }
}
