import type { ShopRegion } from '../regions';
import { shopTexts } from '../texts/shopTexts';
import type { ProductKey } from '../texts/types';
import { buildOffer } from './buildOffer';
import { allProducts, findByHash } from './catalogue';

/** Fractions of the template's picture; degrees about the upper left corner. */
interface Slot {
  x: number;
  y: number;
  width: number;
  height: number;
  rotation: number;
}

/** Pictures with empty places, over which the app draws the person's own photos. */
export const templates: Partial<Record<ProductKey, { photos: number; slots: Slot[] }>> = {
  classic: {
    // The fewest that fill its pages by themselves.
    photos: 30,
    slots: [
      { x: 0.1, y: 0.2875, width: 0.35, height: 0.425, rotation: 0 },
      { x: 0.55, y: 0.2875, width: 0.35, height: 0.2, rotation: 0 },
      { x: 0.55, y: 0.5125, width: 0.35, height: 0.2, rotation: 0 },
    ],
  },
  wallCalendar: { photos: 13, slots: [{ x: 0.15, y: 0.075, width: 0.5, height: 0.45, rotation: 0 }] },
  canvas: { photos: 1, slots: [{ x: 0.275, y: 0.1, width: 0.65, height: 0.4875, rotation: 0 }] },
  prints: {
    photos: 3,
    slots: [
      { x: 0.07, y: 0.26, width: 0.26, height: 0.39, rotation: 0 },
      { x: 0.37, y: 0.33, width: 0.26, height: 0.39, rotation: 0 },
      { x: 0.67, y: 0.26, width: 0.26, height: 0.39, rotation: 0 },
    ],
  },
};

function creations(region: ShopRegion, origin: string) {
  const variants = buildOffer(region, origin).categories.flatMap(({ products }) =>
    products.map(({ variants: [first] }) => first!),
  );
  return allProducts.flatMap(({ key, formats }) => {
    const template = templates[key];
    const variant = variants.find(({ id }) => id === formats[0]!.id);
    if (!template || !variant) return [];
    const { name } = shopTexts[region.language].products[key];
    const imageSlots = template.slots;
    return [
      {
        key,
        name,
        variant,
        imageSlots,
        photos: template.photos,
        thumbnailUrl: `${origin}/pictures/template-${key}.webp`,
      },
    ];
  });
}

/** What else could be made from the photos of a project: everything but the same product. */
export function recommendations(hash: string, region: ShopRegion, origin: string) {
  const product = findByHash(hash)?.product;
  return creations(region, origin)
    .filter(({ key }) => key !== product?.key)
    .map(({ key, name, variant, imageSlots, photos, thumbnailUrl }) => ({
      id: key,
      displayName: name,
      type: 'auto',
      variant,
      imageSlotsNumber: photos,
      thumbnailUrl,
      imageSlots,
    }));
}

const day = 86_400_000;
/** Above the dark and the blurred among the sample photos. */
const minScoringValue = 0.4;

/** What differs from one sample rule to the next: by time, by place, and by a tree of rules. */
const samplePicks: Partial<Record<ProductKey, { conditions?: object; rules?: object }>> = {
  // One for each journey, named after its place.
  prints: { conditions: { locationIsRequired: true } },
  canvas: {
    rules: {
      type: 'RECOMMENDATIONS_AND',
      config: [
        { type: 'SCORING', config: { minScoringValue } },
        { type: 'SORTING', config: { criteria: 'score', direction: 'DESC' } },
        { type: 'IMAGES_LIMIT', config: { min: 1, max: 1 } },
      ],
    },
  },
};

/** Sample rules by which the app makes projects of its own; a year back from `today`. */
export function sampleAutoCreations(region: ShopRegion, origin: string, today: Date) {
  return creations(region, origin).map(({ key, name, variant, imageSlots, photos, thumbnailUrl }, index) => ({
    id: index + 1,
    name: key,
    displayName: name,
    thumbnailUrl,
    generatedProjectsLimit: 1,
    variant,
    product: { name },
    imageSlots,
    recommendationConditions: {
      dateTimeType: 'date_range',
      dateMaxTimeIntervalBetweenImages: 2880,
      dateStart: new Date(today.getTime() - 365 * day).toISOString(),
      dateEnd: today.toISOString(),
      locationIsRequired: false,
      locationMaxDistanceBetweenImages: 100,
      scoringIsRequired: true,
      minScoringValue,
      projectMinImageCount: photos,
      projectMaxImageCount: photos * 2,
      imagesCountRatio: 1,
      centerfoldImagesCountRatio: 1,
      // Follows the name of the place where there is one.
      dateSlotName: name,
      ...samplePicks[key]?.conditions,
    },
    recommendationRules: samplePicks[key]?.rules ?? [],
  }));
}
