/*
 * Narrows a list of photos by a tree of rules and resolves to the photos that remain, in the order
 * the rules gave them. evaluateCondition looks at the type of one rule: plain rules filter, sort
 * or cut through the chunker, while the three combining types hand their child rules to helpers
 * that call evaluateCondition again. The helpers await one child before they start the next, so no
 * two rules run side by side.
 */
import type { RecommendationRule } from '../AutoCreationConfig';
import type { CreationPhoto } from './CreationPhoto';
import type { PhotoChunker } from './PhotoChunker';

/** What the rules ask of the phone, and what they need of the run around them. */
export interface RuleTools<Photo extends CreationPhoto> {
  readonly photoChunker: PhotoChunker<Photo>;
  analyzePhotos(photos: readonly Photo[]): Promise<Photo[]>;
  ensurePhotosHaveLocation(photos: readonly Photo[]): Promise<Photo[]>;
  filterDuplicates(photos: readonly Photo[]): Photo[];
}

/** The shop's own values; which of them are there depends on the type of the rule. */
interface RuleConfig {
  dateStart: string;
  dateEnd: string;
  minScoringValue: number;
  locationMaxDistanceBetweenImages: number | null;
  dateMaxTimeIntervalBetweenImages: number;
  min: number;
  max?: number;
  count?: number;
  key: string;
  value: string;
  criteria: string;
  direction: string;
}

/** Sends photos through a tree of rules, strictly in order. Rules of a newer shop let all photos through. */
export async function evaluateCondition<Photo extends CreationPhoto>(
  { type, config }: RecommendationRule,
  photos: readonly Photo[],
  tools: RuleTools<Photo>,
): Promise<readonly Photo[]> {
  const { photoChunker: chunker } = tools;
  // Neither cast checks anything. config is a list of child rules for the three combining types
  // and an object of values for the others, so a case must read just the view that fits its type.
  const rules = config as readonly RecommendationRule[];
  const values = config as RuleConfig;
  switch (type) {
    case 'RECOMMENDATIONS_AND':
      return evaluateAndCondition(rules, photos, tools);
    case 'RECOMMENDATIONS_OR':
      return evaluateOrCondition(rules, photos, tools);
    case 'RECOMMENDATIONS_SOR':
      return evaluateSorCondition(rules, photos, tools);
    case 'DATE_RANGE':
      return chunker.filterByDateRange(photos, values.dateStart, values.dateEnd);
    case 'SCORING':
      // Filters what the analysis returns and not the input, so a photo that analyzePhotos leaves
      // out is gone too. The minimum is inclusive: a score equal to minScoringValue stays.
      return (await tools.analyzePhotos(photos)).filter(
        ({ analysis }) => !analysis.utility && analysis.score >= values.minScoringValue,
      );
    case 'DISTANCE_SLOT':
      return chunker.filterByDistanceSlot(
        await tools.ensurePhotosHaveLocation(photos),
        values.locationMaxDistanceBetweenImages,
      );
    case 'IMAGES_LIMIT':
      // Duplicates go before the limit counts, or copies would use up places.
      return chunker.applyImagesLimit(tools.filterDuplicates(photos), values.min, values.max);
    case 'TIME_SLOT':
      return chunker.filterByTimeSlot(photos, values.dateMaxTimeIntervalBetweenImages);
    case 'ANY_FILTER': {
      // Phones tell which photos are favourites together with their places, and take long for thousands.
      const told = values.key === 'isFavorite' ? await tools.ensurePhotosHaveLocation(photos) : photos;
      return chunker.filterByKeyValue(told, values.key, values.value);
    }
    case 'SORTING': {
      const scored = values.criteria === 'score' ? await tools.analyzePhotos(photos) : photos;
      return chunker.sortPhotos(scored, values.criteria, values.direction);
    }
    case 'OFFSET':
      return chunker.applyOffset(tools.filterDuplicates(photos), values.count);
    default:
      // Inside RECOMMENDATIONS_OR an unknown type therefore adds all photos, and inside
      // RECOMMENDATIONS_SOR it ends the search, unless there were no photos to begin with.
      return photos;
  }
}

async function evaluateAndCondition<Photo extends CreationPhoto>(
  rules: readonly RecommendationRule[],
  photos: readonly Photo[],
  tools: RuleTools<Photo>,
): Promise<readonly Photo[]> {
  let left = photos;
  // A rule gets what the one before it let through, so their order matters. Without rules the
  // input comes back unchanged.
  for (const rule of rules) left = await evaluateCondition(rule, left, tools);
  return left;
}

async function evaluateOrCondition<Photo extends CreationPhoto>(
  rules: readonly RecommendationRule[],
  photos: readonly Photo[],
  tools: RuleTools<Photo>,
): Promise<readonly Photo[]> {
  const found = new Map<string, Photo>();
  for (const rule of rules) {
    for (const photo of await evaluateCondition(rule, photos, tools)) {
      // The first find of an id fixes its place: [a, b] followed by [b, c] gives [a, b, c].
      if (!found.has(photo.id)) found.set(photo.id, photo);
    }
  }
  return [...found.values()];
}

/** The first rule that finds anything decides. */
async function evaluateSorCondition<Photo extends CreationPhoto>(
  rules: readonly RecommendationRule[],
  photos: readonly Photo[],
  tools: RuleTools<Photo>,
): Promise<readonly Photo[]> {
  for (const rule of rules) {
    const found = await evaluateCondition(rule, photos, tools);
    // Later rules are not even evaluated, which spares the analysis they might ask for.
    if (found.length) return found;
  }
  return [];
}
