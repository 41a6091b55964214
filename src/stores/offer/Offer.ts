/*
 * Turns the shop's answer into model objects once, in the constructor, and serves lookups on them
 * afterwards. The answer first goes through `OfferValidatorUtil`, and what is left of its banners,
 * campaigns and categories is wrapped in their classes. Products have no list of their own:
 * lookups for them walk through the categories, so when a product sits in several, the first
 * category in the answer's order decides.
 */
import { findVariant, type VariantKey } from '@/common/offer/findVariant';
import type { Variant } from '@/common/offer/Variant';
import type { ErrorReports } from '@/services/errorTracking/BugsnagErrorTrackingService';
import { Banner } from './Banner';
import { Campaign } from './Campaign';
import { Category, type GridItemColumnName } from './Category';
import type { OfferProduct } from './OfferProduct';
import { OfferTarget } from './OfferReference';
import { type OfferResponse, OfferValidatorUtil } from './OfferValidatorUtil';

export class OfferEmptyCategoriesError extends Error {
  constructor() {
    super('Empty categories');
  }
}

/** All that the shop sells, from one answer of its back end. */
export class Offer {
  readonly banners: readonly Banner[];
  readonly campaigns: readonly Campaign[];
  /** Never empty. */
  readonly categories: readonly Category[];

  /** Broken items are left out and reported. Throws when no category is left. */
  constructor(data: OfferResponse, errorTracking: ErrorReports) {
    const { banners, campaigns, categories } = OfferValidatorUtil.validateOffer(data, errorTracking);
    this.banners = (banners ?? []).map((banner) => new Banner(banner));
    this.campaigns = (campaigns ?? []).map((campaign) => new Campaign(campaign));
    this.categories = (categories ?? []).map((category) => new Category(category));
    // A list that is missing, null or filtered down to nothing ends as an empty one here. The
    // throw comes before `OfferStore` can assign the new offer, so the store keeps the one it had.
    if (!this.categories.length) throw new OfferEmptyCategoriesError();
  }

  categoriesForGridColum(column: GridItemColumnName): Category[] {
    // `filter` makes a new array, so the in-place `sort` leaves the order of `categories` alone.
    return this.categories
      .filter(({ gridItem }) => gridItem.column === column)
      .sort((a, b) => a.gridItem.order - b.gridItem.order);
  }

  getCategoryById(id: number): Category | undefined {
    return this.categories.find((category) => category.id === id);
  }

  getCampaignById(id: number): Campaign | undefined {
    return this.campaigns.find((campaign) => campaign.id === id);
  }

  getProductById(id: number): OfferProduct | undefined {
    return this.findProduct((product) => product.id === id);
  }

  /** The product that holds the variant. */
  getProductByVariantId(id: number): OfferProduct | undefined {
    return this.findProduct((product) => Boolean(product.getVariantById(id)));
  }

  getCategoryThemeColorByProductId(id: number): string | undefined {
    return this.categories.find(({ products }) => products.some((product) => product.id === id))?.themeColor;
  }

  getBannerTitle({ offerReference: { id, offerTarget } }: Banner): string | undefined {
    switch (offerTarget) {
      case OfferTarget.Category:
        return this.getCategoryById(id)?.name;
      case OfferTarget.Product:
        return this.getProductById(id)?.name;
      case OfferTarget.Campaign:
        return this.getCampaignById(id)?.header;
      // References to a variant or to nothing end here without a title.
      default:
        return undefined;
    }
  }

  get variants(): readonly Variant[] {
    // Built anew on each read, in category order; a product listed in two categories yields its
    // variants twice.
    return this.categories.flatMap(({ products }) => products.flatMap((product) => product.variants));
  }

  getVariantByTarnwellProductId(productId: string, key?: VariantKey): Variant | undefined {
    return findVariant(this.variants, productId, key);
  }

  private findProduct(matches: (product: OfferProduct) => boolean): OfferProduct | undefined {
    // Stops at the first match, so later categories are not searched.
    for (const { products } of this.categories) {
      const found = products.find(matches);
      if (found) return found;
    }
    return undefined;
  }
}
