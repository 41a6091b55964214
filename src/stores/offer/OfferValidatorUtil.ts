/*
 * Filters the shop's answer before `Offer` builds its objects from it. Each item is first checked
 * without its children, then the children are filtered by the same scheme, and a parent with none
 * left is dropped too. Categories go first, since campaigns and banners may point into them and
 * are kept only if their target is found. Dropped items are reported as warnings through one
 * `report` function handed down the calls. Changed parents are shallow copies, so the answer
 * itself stays as it came.
 */
import { Currency } from '@/common/offer/Price';
import type { VariantPriceJson } from '@/common/offer/VariantPrice';
import type { ErrorReports } from '@/services/errorTracking/BugsnagErrorTrackingService';
import { OfferTarget } from './OfferReference';
import {
  type BannerJson,
  BannerResponseSchema,
  type CampaignJson,
  type CampaignProductJson,
  CampaignProductResponseSchema,
  CampaignResponseSchema,
  type CategoryJson,
  CategoryResponseSchema,
  type OfferProductJson,
  OfferProductResponseSchema,
  type OfferReferenceJson,
  type OfferVariantJson,
  VariantResponseSchema,
} from './responseSchemas';

/** The shop's answer; its items may be broken. */
export interface OfferResponse {
  /**
   * Without this list no reference resolves, so the campaigns and banners of such an answer are
   * all dropped.
   */
  readonly categories?: readonly CategoryJson[] | null;
  readonly campaigns?: readonly CampaignJson[] | null;
  readonly banners?: readonly BannerJson[] | null;
}

/**
 * Lifts `readonly` from the top level only, so that the copy's lists can be replaced while their
 * items stay protected.
 */
type Writable<T> = { -readonly [Key in keyof T]: T[Key] };
/**
 * Returns nothing, so `return report(...)` in a check both reports the item and drops it:
 * `filterCopies` keeps only what is truthy.
 */
type Report = (message: string, extra: object) => void;

const correctCurrencies: readonly string[] = Object.values(Currency);

// Children are checked one by one, so that a broken one costs only itself.
const CategoryOnly = CategoryResponseSchema.without('products');
const ProductOnly = OfferProductResponseSchema.without('variants');
const CampaignOnly = CampaignResponseSchema.without('products');

/** Drops the broken items of an offer, and every parent that they leave empty, and reports each. */
export const OfferValidatorUtil = {
  /** Never throws: an answer that cannot be checked at all comes back as it is. */
  validateOffer(offerResponse: OfferResponse, errorTracking: ErrorReports): OfferResponse {
    const report: Report = (message, extra) => errorTracking.logWarning(new Error(message), extra);
    try {
      // Only the lists are replaced, so whatever holds no list may be shared with the answer.
      const offer: Writable<OfferResponse> = { ...offerResponse };
      // The order matters: references resolve against what is left of the lists before.
      if (offer.categories) offer.categories = OfferValidatorUtil.validateCategories(offer.categories, report);
      // During this call `offer.campaigns` is still the unchecked list, as the result is assigned
      // only afterwards.
      if (offer.campaigns) offer.campaigns = OfferValidatorUtil.validateCampaigns(offer.campaigns, offer, report);
      // Sees the filtered campaigns. A banner for a dropped campaign therefore goes, while a
      // campaign product pointing to that same campaign may stay.
      if (offer.banners) offer.banners = OfferValidatorUtil.validateBannersReferences(offer.banners, offer, report);
      return offer;
    } catch (error) {
      // Reached, for example, when a top list is an object without `forEach`, since only the
      // children's lists are tested for being arrays.
      errorTracking.logError(new Error('Offer validation failed'), {
        offerResponse,
        error: error instanceof Error ? error.message : String(error),
      });
      // The untouched answer, so the lists that were already filtered are given up as well.
      return offerResponse;
    }
  },

  validateCategories(categories: readonly CategoryJson[], report: Report): CategoryJson[] {
    return filterCopies(categories, (category) => {
      const schemaErrors = CategoryOnly.findIssues(category);
      if (schemaErrors) return report('Invalid category schema', { category, schemaErrors });

      // The copy takes the filtered products, so the category in the answer keeps its full list.
      const checked = { ...category };
      checked.products = OfferValidatorUtil.validateCategoryProducts(category.products, category.id, report);
      // Losses travel upwards: if the only variant of a category's only product has an unknown
      // currency, the variant, the product and the category are dropped in turn, with three
      // reports.
      return checked.products.length ? checked : report('Category without any valid product', { category: checked });
    });
  },

  // `relevantCategoryId` serves the reports only, so that a broken product can be found in the
  // answer.
  validateCategoryProducts(
    products: readonly OfferProductJson[],
    relevantCategoryId: number,
    report: Report,
  ): OfferProductJson[] {
    return filterChildren(products, (product) => {
      const schemaErrors = ProductOnly.findIssues(product);
      if (schemaErrors) return report('Invalid product schema', { product, relevantCategoryId, schemaErrors });
      // The minimal price is optional, but one in an unknown currency costs the whole product.
      if (product.minimalPrice && !isSold(product.minimalPrice)) {
        return report('Invalid product currency', { relevantCategoryId, product });
      }
      const checked = { ...product };
      checked.variants = OfferValidatorUtil.validateProductVariants(product.variants, product.id, report);
      return checked.variants.length
        ? checked
        : report('Product without any valid variant', { relevantCategoryId, product: checked });
    });
  },

  validateProductVariants(
    variants: readonly OfferVariantJson[],
    relevantProductId: number,
    report: Report,
  ): OfferVariantJson[] {
    return filterChildren(variants, (variant) => {
      const schemaErrors = VariantResponseSchema.findIssues(variant);
      if (schemaErrors) return report('Invalid variant schema', { variant, relevantProductId, schemaErrors });
      if (!hasSoldPrices(variant)) {
        return report('Invalid variant price currency', { relevantProductId, variant });
      }
      // One row in an unknown currency drops the whole variant, not just the row. An empty list
      // passes, because `every` is true for it.
      return variant.pricesList.every(hasSoldPrices)
        ? variant
        : report('Invalid variant price list currency', { relevantProductId, variant });
    });
  },

  /** The products of campaigns may point to any campaign of the answer, also to one that is dropped. */
  validateCampaigns(campaigns: readonly CampaignJson[], offer: OfferResponse, report: Report): CampaignJson[] {
    // The schema check leaves the products out, so a broken one costs the campaign only when no
    // other remains.
    return filterCopies(campaigns, (campaign) => {
      const schemaErrors = CampaignOnly.findIssues(campaign);
      if (schemaErrors) return report('Invalid campaign schema', { campaign, schemaErrors });

      const checked = { ...campaign };
      checked.products = OfferValidatorUtil.validateCampaignProducts(campaign.products, campaign.id, offer, report);
      return checked.products.length ? checked : report('Campaign without any valid product', { campaign: checked });
    });
  },

  validateCampaignProducts(
    products: readonly CampaignProductJson[],
    relevantCampaignId: number,
    offer: OfferResponse,
    report: Report,
  ): CampaignProductJson[] {
    return filterChildren(products, (product) => {
      const schemaErrors = CampaignProductResponseSchema.findIssues(product);
      if (schemaErrors) {
        return report('Invalid campaign product schema', { product, relevantCampaignId, schemaErrors });
      }
      // Has to follow the schema check, because the price is read here without testing that it
      // exists.
      if (!isSold(product.minimalPrice)) {
        return report('Invalid campaign product currency', { relevantCampaignId, product });
      }
      // The categories are already filtered, so a product dropped there takes its campaign entries
      // along.
      return OfferValidatorUtil.checkOfferReference(offer, product.offerReference)
        ? product
        : report('Invalid campaign product offer reference', { relevantCampaignId, product });
    });
  },

  validateBannersReferences(banners: readonly BannerJson[], offer: OfferResponse, report: Report): BannerJson[] {
    return filterCopies(banners, (banner) => {
      const schemaErrors = BannerResponseSchema.findIssues(banner);
      if (schemaErrors) return report('Invalid banner schema', { banner, schemaErrors });
      // A banner that points to nothing, or to an unknown kind of target, is dropped here too.
      return OfferValidatorUtil.checkOfferReference(offer, banner.offerReference)
        ? banner
        : report('Invalid banner offer reference', { banner });
    });
  },

  /** Whether the target is in the offer. Without categories nothing is, campaigns included. */
  checkOfferReference({ categories, campaigns }: OfferResponse, { id, offerTarget }: OfferReferenceJson): boolean {
    if (!categories) return false;
    // The campaigns may not be checked yet.
    const isTarget = (item: { readonly id: number } | null) => item?.id === id;
    switch (offerTarget) {
      case OfferTarget.Campaign:
        return Boolean(campaigns?.some(isTarget));
      case OfferTarget.Category:
        return categories.some(isTarget);
      case OfferTarget.Product:
        // Reads the nested lists unguarded, which relies on the categories having been filtered
        // before: by then each has an array of products, and each product one of variants.
        return categories.some(({ products }) => products.some(isTarget));
      case OfferTarget.Variant:
        return categories.some(({ products }) => products.some(({ variants }) => variants.some(isTarget)));
      default:
        // The blank target and unknown names never resolve.
        return false;
    }
  },

  /** The code must be spelt exactly. */
  validateCurrency: (code: string): boolean => correctCurrencies.includes(code),
};

/** Keeps what `check` hands on. */
function filterCopies<Item>(items: readonly Item[], check: (item: Item) => Item | void): Item[] {
  // Order and duplicates are kept; a new array is returned even when nothing was dropped.
  const kept: Item[] = [];
  items.forEach((item) => {
    const checked = check(item);
    if (checked) kept.push(checked);
  });
  return kept;
}

/** A parent whose list is missing counts as empty. */
const filterChildren: typeof filterCopies = (items, check) => filterCopies(Array.isArray(items) ? items : [], check);

/**
 * Reads the validator only when called, so it may stand below the object whose methods use it.
 */
const isSold = ({ currency }: { readonly currency: string }) => OfferValidatorUtil.validateCurrency(currency);

/**
 * A missing strike price is fine, but one that is there must be in a known currency just like the
 * price.
 */
const hasSoldPrices = ({ price, strikePrice }: Pick<VariantPriceJson, 'price' | 'strikePrice'>) =>
  isSold(price) && (!strikePrice || isSold(strikePrice));
