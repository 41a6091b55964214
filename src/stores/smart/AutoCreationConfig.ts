import { Variant, type VariantJson } from '@/common/offer/Variant';
import { AutoCreationOfferProductBasic } from './AutoCreationOfferProductBasic';
import type { CreationVariantImageSlotPosition } from './CreationVariant';

/** Which photos a proposition is made of. The shop leaves out what it doesn't ask for. */
export interface RecommendationConditions {
  /** "time_interval" parts the photos where nobody took any for long; else those between two dates belong together. */
  readonly dateTimeType?: string;
  /** In minutes. */
  readonly dateMaxTimeIntervalBetweenImages: number;
  /** ISO 8601, as `dateEnd`. */
  readonly dateStart: string;
  readonly dateEnd: string;
  readonly locationIsRequired?: boolean;
  /** In kilometres; null for any distance. */
  readonly locationMaxDistanceBetweenImages: number | null;
  readonly scoringIsRequired?: boolean;
  readonly minScoringValue: number;
  readonly projectMinImageCount: number;
  readonly projectMaxImageCount: number;
  readonly imagesCountRatio: number;
  readonly centerfoldImagesCountRatio: number;
  /** Ends the proposition's name. */
  readonly dateSlotName?: string;
}

/** A node of a tree of rules. */
export interface RecommendationRule {
  readonly type: string;
  /** A list for the nodes that join others. */
  readonly config: unknown;
}

export interface AutoCreationConfigJson {
  readonly id: number | string;
  readonly name: string;
  readonly displayName: string;
  readonly thumbnailUrl: string;
  readonly generatedProjectsLimit?: number | null;
  readonly recommendationConditions?: RecommendationConditions | null;
  readonly recommendationRules?: RecommendationRule | readonly unknown[] | null;
  readonly variant: VariantJson;
  readonly imageSlots?: readonly CreationVariantImageSlotPosition[];
  readonly product: { readonly name: string };
}

/** Parts a proposition's name. */
const placeEnd = ' - ';

/** The shop's wish for propositions of one product. */
export class AutoCreationConfig {
  readonly id: number | string;
  /** For the shop's people. */
  readonly name: string;
  readonly displayName: string;
  readonly thumbnailUrl: string;
  /** No run begins for this product once there are so many propositions of it. */
  readonly generatedProjectsLimit: number;
  readonly recommendationConditions: RecommendationConditions;
  readonly recommendationRules: RecommendationRule | null;
  readonly variant: Variant;
  readonly imageSlots: readonly CreationVariantImageSlotPosition[];
  readonly product: AutoCreationOfferProductBasic;

  constructor(json: AutoCreationConfigJson) {
    const { recommendationRules: rules } = json;
    this.id = json.id;
    this.name = json.name;
    this.displayName = json.displayName;
    this.thumbnailUrl = json.thumbnailUrl;
    this.generatedProjectsLimit = json.generatedProjectsLimit || 1;
    // Without them nothing new is proposed; what was kept stays.
    this.recommendationConditions = json.recommendationConditions ?? ({} as RecommendationConditions);
    // The back end writes an empty record as a list.
    this.recommendationRules = rules && !Array.isArray(rules) ? (rules as RecommendationRule) : null;
    this.variant = new Variant(json.variant);
    this.imageSlots = json.imageSlots ?? [];
    this.product = new AutoCreationOfferProductBasic(json.product);
  }

  /** Of a proposition. `place` may be empty. */
  nameAfter(place: string): string {
    const { locationIsRequired, dateSlotName } = this.recommendationConditions;
    if (!locationIsRequired) return this.displayName;
    return (place && place + placeEnd) + (dateSlotName ?? '') || this.displayName;
  }

  /** For a proposition that was named earlier, maybe in another country. The name of a place stays as it was found. */
  translateName(name = ''): string {
    const isAfterPlace = this.recommendationConditions.locationIsRequired && name.includes(placeEnd);
    return isAfterPlace ? name : this.nameAfter('');
  }
}
