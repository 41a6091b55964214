import { EditorProductGroupUtil } from '@/common/EditorProductGroupUtil';
import type { OfferProductGroup } from '@/common/OfferProductGroup';
import { DescriptionField } from '@/common/offer/DescriptionField';
import { ImageSource, readImage } from '@/common/offer/ImageSource';
import { Price } from '@/common/offer/Price';
import { Variant } from '@/common/offer/Variant';
import { findBestPrice, type VariantPrice } from '@/common/offer/VariantPrice';
import { Attribute } from './Attribute';
import type { OfferProductJson } from './responseSchemas';

/**
 * A product as the shop offers it. Only its variants' heights and its attributes' rows ever change, and those are
 * observable themselves.
 */
export class OfferProduct {
  /** The editor's product families whose products are configured on the product card. */
  static readonly familyIdsAllowingVariantSelectorInProductCard: readonly string[] = ['15', '61'];

  readonly id: number;
  readonly name: string;
  /** HTML. */
  readonly description: string;
  readonly descriptionFields: readonly DescriptionField[];
  /** The short text of tiles. */
  readonly introduction: string;
  readonly introductionImage?: ImageSource;
  /** The pictures of tiles. */
  readonly introductionImages: readonly ImageSource[];
  /** Pictures and films of the product card. */
  readonly images: readonly ImageSource[];
  readonly priceLabel: string;
  readonly minimalPrice?: Price;
  readonly productAttributes: readonly Attribute[];
  readonly variantSelectionLabel: string | null;
  readonly badge?: ImageSource;
  readonly group: OfferProductGroup;
  /** At least one. */
  readonly variants: readonly Variant[];

  constructor(json: OfferProductJson) {
    this.id = json.id;
    this.name = json.name;
    this.description = json.description;
    this.descriptionFields = json.descriptionFields.map((field) => new DescriptionField(field));
    this.introduction = json.introduction;
    this.introductionImage = readImage(json.introductionImage) ?? undefined;
    this.introductionImages = (json.introductionImages ?? []).map((image) => new ImageSource(image));
    this.images = json.images.map((image) => new ImageSource(image));
    this.priceLabel = json.priceLabel;
    this.minimalPrice = json.minimalPrice ? new Price(json.minimalPrice) : undefined;
    this.productAttributes = json.productAttributes.map((attribute) => new Attribute(attribute));
    this.variantSelectionLabel = json.variantSelectionLabel ?? null;
    this.badge = readImage(json.badge) ?? undefined;
    this.group = EditorProductGroupUtil.mapProductGroup(json.group);
    this.variants = json.variants.map((variant) => new Variant(variant));
  }

  private get firstVariant(): Variant {
    return this.variants[0]!;
  }

  get shouldAllowVariantSelectorInProductCard(): boolean {
    return OfferProduct.familyIdsAllowingVariantSelectorInProductCard.includes(this.firstVariant.tarnwellFamilyId);
  }

  get shouldSupportExpressDelivery(): boolean {
    return this.firstVariant.isExpressDeliveryVariant === true;
  }

  get firstVariantId(): number {
    return this.firstVariant.id;
  }

  getVariantById(id: number): Variant | undefined {
    return this.variants.find((variant) => variant.id === id);
  }

  /** Of the variants' own prices only the first one counts, and it loses against an equal row. */
  get bestPriceOption(): VariantPrice {
    const rows = this.variants.flatMap(({ pricesList }) => pricesList);
    return findBestPrice(rows, this.firstVariant.ownPriceOption);
  }

  /** Has a meaning only when the best price option has a strike price. */
  get formattedPercentageOffBestPriceOption(): string {
    const { price, strikePrice } = this.bestPriceOption;
    return (strikePrice ?? price).getFormattedPercentageOffNewPrice(price);
  }

  get isPriceRangesAvailable(): boolean {
    return this.firstVariant.isPriceRangesAvailable;
  }
}
