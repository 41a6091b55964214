import type { CurrencyCode } from '../regions';

/*
 * The offer as the app reads it, in camelCase. The app drops every item that lacks one of these keys,
 * so what has no value is sent as null.
 */
export interface Image {
  src: string;
  timestamp: { value: string } | null;
}

export interface Price {
  value: number;
  currency: CurrencyCode;
}

export interface DescriptionField {
  name: string;
  value: string;
  icon: Image | null;
  image: Image | null;
}

export interface VariantPrice {
  text: string;
  price: Price;
  strikePrice: Price | null;
}

export interface Variant {
  id: number;
  name: string;
  price: Price;
  label: { color: string; text: string } | null;
  descriptionFields: DescriptionField[];
  image: Image | null;
  pricesList: VariantPrice[];
  strikePrice: Price | null;
  tarnwellFamilyId: string;
  tarnwellProductId: string;
  versionConstraint: string;
  variantCompositionLabel: string | null;
  virtualProductHash: string;
  productGroup: string;
  isExpressDeliveryVariant: boolean | null;
}

export interface AttributeRow {
  details: { header: string; text: string; image: Image };
  label: string;
  themeColor: string;
  icon: Image;
  promoCode: string;
  sub: string;
  type: 'delivery_express' | 'delivery_standard' | 'other';
}

export interface Product {
  id: number;
  name: string;
  description: string;
  descriptionFields: DescriptionField[];
  introduction: string;
  introductionImage: Image | null;
  introductionImages: Image[];
  images: Image[];
  priceLabel: string;
  minimalPrice: Price | null;
  productAttributes: { name: string; rows: AttributeRow[] }[];
  variantSelectionLabel: string | null;
  variants: Variant[];
  badge: Image | null;
  group: string;
}

export interface Category {
  id: number;
  name: string;
  description: string;
  themeColor: string;
  image: Image | null;
  gridItem: { order: number; column: 'L' | 'R'; size: 's' | 'm' | 'xl'; image: Image };
  products: Product[];
}

export interface OfferReference {
  id: number;
  offerTarget: 'QvmCategoryData' | 'QvmProductData' | 'QvmVariantData' | 'QvmCampaignData';
}

export interface CampaignProduct {
  name: string;
  description: string;
  images: Image[];
  minimalPrice: Price;
  offerReference: OfferReference;
}

export interface Campaign {
  id: number;
  header: string;
  description: string;
  themeColor: string;
  image: Image | null;
  products: CampaignProduct[];
}

export interface Offer {
  categories: Category[];
  campaigns: Campaign[];
  banners: { image: Image; offerReference: OfferReference }[];
}

export interface DeliveryDates {
  isExpressAvailable: boolean;
  expressDeliveryDate: string | null;
  standardDeliveryDateFrom: string | null;
  standardDeliveryDateTo: string | null;
}
