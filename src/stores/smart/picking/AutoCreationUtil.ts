import type { AutoCreationConfig } from '../AutoCreationConfig';
import type { PropositionPhoto } from '../AutoCreationProposition';
import type { CreationPhoto } from './CreationPhoto';

/** In metres. */
const earthRadius = 6_371_000;

export const MathUtil = { toRadians: (degrees: number): number => degrees * (Math.PI / 180) };

export const AutoCreationUtil = {
  /** In any order. */
  getRandomUniqueElements<Element>(list: readonly Element[], count: number): Element[] {
    if (count > list.length) throw new Error('Count cannot be greater than array length.');
    const rest = [...list];
    return Array.from({ length: Math.floor(count) }, () => rest.splice(Math.floor(Math.random() * rest.length), 1)[0]!);
  },

  /** In seconds, of times in milliseconds. */
  calculateTimeDifference: (first: number, second: number): number => Math.abs(second - first) / 1000,

  /** Along the surface of the earth, in metres, of places in degrees. */
  calculateDistance(latitude: number, longitude: number, otherLatitude: number, otherLongitude: number): number {
    const { toRadians } = MathUtil;
    const height = Math.sin(toRadians(otherLatitude - latitude) / 2) ** 2;
    const width = Math.sin(toRadians(otherLongitude - longitude) / 2) ** 2;
    const a = height + Math.cos(toRadians(latitude)) * Math.cos(toRadians(otherLatitude)) * width;
    return earthRadius * 2 * Math.atan2(Math.sqrt(a), Math.sqrt(1 - a));
  },

  /** Chooses as many photos as the product looks good with; the better ones where the shop wants that. */
  markSelectedPhotos(
    photos: readonly CreationPhoto[],
    { recommendationConditions: conditions, imageSlots }: AutoCreationConfig,
  ): PropositionPhoto[] {
    const { projectMinImageCount: min, projectMaxImageCount: max } = conditions;
    const entries = photos.map(({ id, analysis, creationTime }) => ({
      id,
      isSelected: false,
      isDuplicated: false,
      isUtility: analysis.utility,
      score: analysis.score,
      time: creationTime,
    }));
    const wanted = conditions.imagesCountRatio * conditions.centerfoldImagesCountRatio + imageSlots.length;
    const target = Math.max(min, Math.min(max, wanted));
    // Without one of its numbers a configuration has no target, and chooses nothing.
    const count = photos.length < target ? Math.max(min, 0.8 * photos.length) : target;
    const isChoosy = conditions.scoringIsRequired && photos.length > 2 * count;
    const pool = isChoosy
      ? [...entries].sort((first, second) => second.score - first.score).slice(0, Math.floor(2.5 * count))
      : entries;
    for (const entry of AutoCreationUtil.getRandomUniqueElements(pool, count)) entry.isSelected = true;
    return entries;
  },
};
