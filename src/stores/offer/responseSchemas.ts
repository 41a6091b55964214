import { array, boolean, type Infer, number, object, string } from '@/common/schema';

/*
 * The shop's offer as it must arrive. A key with `nullable` must still be there; other keys are allowed.
 * Whether the shop may sell in a currency is checked apart.
 */
const TimestampSchema = object({ value: string });

export const ImageResponseSchema = object({ src: string, timestamp: TimestampSchema.nullable() });

export const PriceResponseSchema = object({ value: number, currency: string });

export const DescriptionFieldResponseSchema = object({
  name: string,
  value: string,
  icon: ImageResponseSchema.nullable(),
  image: ImageResponseSchema.nullable(),
});

export const VariantPriceResponseSchema = object({
  text: string,
  price: PriceResponseSchema,
  strikePrice: PriceResponseSchema.nullable(),
});

export const OfferReferenceResponseSchema = object({ id: number, offerTarget: string });

export const CampaignProductResponseSchema = object({
  name: string,
  description: string,
  images: array(ImageResponseSchema),
  minimalPrice: PriceResponseSchema,
  offerReference: OfferReferenceResponseSchema,
});

export const CampaignResponseSchema = object({
  id: number,
  header: string,
  description: string,
  themeColor: string,
  image: ImageResponseSchema.nullable(),
  products: array(CampaignProductResponseSchema),
});

export const BannerResponseSchema = object({
  image: ImageResponseSchema,
  offerReference: OfferReferenceResponseSchema,
});

const LabelResponseSchema = object({ color: string.nullable(), text: string });

/** What a row tells when it is pressed. Its text is HTML. */
const AttributeDetailsResponseScheme = object({ header: string, text: string, image: ImageResponseSchema });

const AttributeRowResponseScheme = object({
  details: AttributeDetailsResponseScheme,
  label: string,
  themeColor: string,
  icon: ImageResponseSchema,
  promoCode: string,
  sub: string,
  type: string,
});

const AttributeResponseScheme = object({ name: string, rows: array(AttributeRowResponseScheme) });

const GridItemResponseSchema = object({
  order: number,
  column: string,
  size: string,
  image: ImageResponseSchema,
});

export const VariantResponseSchema = object({
  id: number,
  name: string,
  price: PriceResponseSchema,
  label: LabelResponseSchema.nullable(),
  descriptionFields: array(DescriptionFieldResponseSchema),
  image: ImageResponseSchema.nullable(),
  pricesList: array(VariantPriceResponseSchema),
  strikePrice: PriceResponseSchema.nullable(),
  tarnwellFamilyId: string,
  tarnwellProductId: string,
  versionConstraint: string,
  variantCompositionLabel: string.nullable(),
  virtualProductHash: string,
  productGroup: string,
  isExpressDeliveryVariant: boolean.nullable(),
});

export const OfferProductResponseSchema = object({
  id: number,
  name: string,
  description: string,
  descriptionFields: array(DescriptionFieldResponseSchema),
  introduction: string,
  introductionImage: ImageResponseSchema.nullable(),
  introductionImages: array(ImageResponseSchema),
  images: array(ImageResponseSchema),
  priceLabel: string,
  minimalPrice: PriceResponseSchema.nullable(),
  productAttributes: array(AttributeResponseScheme),
  variantSelectionLabel: string.nullable(),
  variants: array(VariantResponseSchema),
  badge: ImageResponseSchema.nullable(),
  group: string,
});

export const CategoryResponseSchema = object({
  id: number,
  name: string,
  description: string,
  themeColor: string,
  image: ImageResponseSchema.nullable(),
  products: array(OfferProductResponseSchema),
  gridItem: GridItemResponseSchema,
});

/** The rows keep their texts where a date is missing. */
export const DeliveryDatesSchema = object({
  isExpressAvailable: boolean.or(false),
  expressDeliveryDate: string.or(null),
  standardDeliveryDateFrom: string.or(null),
  standardDeliveryDateTo: string.or(null),
}).orNothing();

export type OfferReferenceJson = Infer<typeof OfferReferenceResponseSchema>;
export type CampaignProductJson = Infer<typeof CampaignProductResponseSchema>;
export type CampaignJson = Infer<typeof CampaignResponseSchema>;
export type BannerJson = Infer<typeof BannerResponseSchema>;
export type AttributeDetails = Infer<typeof AttributeDetailsResponseScheme>;
export type AttributeRowJson = Infer<typeof AttributeRowResponseScheme>;
export type AttributeJson = Infer<typeof AttributeResponseScheme>;
export type GridItemJson = Infer<typeof GridItemResponseSchema>;
export type OfferVariantJson = Infer<typeof VariantResponseSchema>;
export type OfferProductJson = Infer<typeof OfferProductResponseSchema>;
export type CategoryJson = Infer<typeof CategoryResponseSchema>;
