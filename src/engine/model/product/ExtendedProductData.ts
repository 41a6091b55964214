import { BindArray } from '@/engine/base/BindArray';
import { ProductData } from './ProductData';
import { QvmPrice } from './QvmPrice';

/** A product with the shop's display fields, which the engine stores and never reads. */
export class ExtendedProductData extends ProductData {
  static className = 'ExtendedProductData';

  hash = '';
  thumb = '';
  oldPrice = new QvmPrice();
  thumbs = new BindArray<unknown>();
  format = '';
  shortDescription = '';
  longDescription = '';
  productDescription = '';
  realization = '';
  /** Hex colours of the product's card. */
  mobileThemeHex = '';
  mobileThemeTextHex = '';
}
