import type { OfferReferenceJson } from './responseSchemas';
/** The kinds of what a reference may point to, as the shop names them. */
export const OfferTarget = {
  Category: 'QvmCategoryData',
  Product: 'QvmProductData',
  Variant: 'QvmVariantData',
  Campaign: 'QvmCampaignData',
  /** Nothing. */
  Blanc: 'QvmBlancData',
} as const;

export type OfferTarget = (typeof OfferTarget)[keyof typeof OfferTarget];

const { Category, Product, Variant, Campaign, Blanc } = OfferTarget;
const targets: readonly string[] = Object.values(OfferTarget);
const isTarget = (text: string): text is OfferTarget => targets.includes(text);

const routePaths = {
  [Category]: '/category',
  [Product]: '/product-card',
  [Variant]: '/variants',
  [Campaign]: '/campaign',
  [Blanc]: '',
} as const satisfies Record<OfferTarget, string>;

/** Points to something in the offer. */
export class OfferReference {
  readonly id: number;
  readonly offerTarget: OfferTarget;

  constructor({ id, offerTarget }: OfferReferenceJson) {
    this.id = id;
    this.offerTarget = isTarget(offerTarget) ? offerTarget : Blanc;
  }

  /** Where the target is shown, without its id; empty when nowhere. */
  get referenceRoutePath() {
    return routePaths[this.offerTarget];
  }
}
