import { z } from 'zod';

/*
 * The shop's offer as it must arrive. A key with `nullable` must still be there; other keys are allowed.
 * Whether the shop may sell in a currency is checked apart.
 */
const TimestampSchema = z.object({ value: z.string() });

export const ImageResponseSchema = z.object({ src: z.string(), timestamp: TimestampSchema.nullable() });

export const PriceResponseSchema = z.object({ value: z.number(), currency: z.string() });

export const DescriptionFieldResponseSchema = z.object({
  name: z.string(),
  value: z.string(),
  icon: ImageResponseSchema.nullable(),
  image: ImageResponseSchema.nullable(),
});

export const VariantPriceResponseSchema = z.object({
  text: z.string(),
  price: PriceResponseSchema,
  strikePrice: PriceResponseSchema.nullable(),
});

export const OfferReferenceResponseSchema = z.object({ id: z.number(), offerTarget: z.string() });

export const CampaignProductResponseSchema = z.object({
  name: z.string(),
  description: z.string(),
  images: z.array(ImageResponseSchema),
  minimalPrice: PriceResponseSchema,
  offerReference: OfferReferenceResponseSchema,
});

export const CampaignResponseSchema = z.object({
  id: z.number(),
  header: z.string(),
  description: z.string(),
  themeColor: z.string(),
  image: ImageResponseSchema.nullable(),
  products: z.array(CampaignProductResponseSchema),
});

export const BannerResponseSchema = z.object({
  image: ImageResponseSchema,
  offerReference: OfferReferenceResponseSchema,
});

const LabelResponseSchema = z.object({ color: z.string(), text: z.string() });

const AttributeDetailsResponseScheme = z.object({ header: z.string(), text: z.string(), image: ImageResponseSchema });

const AttributeRowResponseScheme = z.object({
  details: AttributeDetailsResponseScheme,
  label: z.string(),
  themeColor: z.string(),
  icon: ImageResponseSchema,
  promoCode: z.string(),
  sub: z.string(),
  type: z.string(),
});

const AttributeResponseScheme = z.object({ name: z.string(), rows: z.array(AttributeRowResponseScheme) });

const GridItemResponseSchema = z.object({
  order: z.number(),
  column: z.string(),
  size: z.string(),
  image: ImageResponseSchema,
});

export const VariantResponseSchema = z.object({
  id: z.number(),
  name: z.string(),
  price: PriceResponseSchema,
  label: LabelResponseSchema.nullable(),
  descriptionFields: z.array(DescriptionFieldResponseSchema),
  image: ImageResponseSchema.nullable(),
  pricesList: z.array(VariantPriceResponseSchema),
  strikePrice: PriceResponseSchema.nullable(),
  tarnwellFamilyId: z.string(),
  tarnwellProductId: z.string(),
  versionConstraint: z.string(),
  variantCompositionLabel: z.string().nullable(),
  virtualProductHash: z.string(),
  productGroup: z.string(),
  isExpressDeliveryVariant: z.boolean().nullable(),
});

export const OfferProductResponseSchema = z.object({
  id: z.number(),
  name: z.string(),
  description: z.string(),
  descriptionFields: z.array(DescriptionFieldResponseSchema),
  introduction: z.string(),
  introductionImage: ImageResponseSchema.nullable(),
  introductionImages: z.array(ImageResponseSchema),
  images: z.array(ImageResponseSchema),
  priceLabel: z.string(),
  minimalPrice: PriceResponseSchema.nullable(),
  productAttributes: z.array(AttributeResponseScheme),
  variantSelectionLabel: z.string().nullable(),
  variants: z.array(VariantResponseSchema),
  badge: ImageResponseSchema.nullable(),
  group: z.string(),
});

export const CategoryResponseSchema = z.object({
  id: z.number(),
  name: z.string(),
  description: z.string(),
  themeColor: z.string(),
  image: ImageResponseSchema.nullable(),
  products: z.array(OfferProductResponseSchema),
  gridItem: GridItemResponseSchema,
});
