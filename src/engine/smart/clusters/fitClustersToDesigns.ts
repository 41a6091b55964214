import type { Range } from '@/engine/base/Range';
import { findNearest, passPhotoOn } from './passPhotoOn';
import type { SmartMobilePhotoClusterCollection } from './SmartMobilePhotoClusterCollection';
import { spreadSurplus } from './spreadSurplus';

/** The fewest and the most photos that designs show, by the place of the slide in the book. */
export interface PhotosOfDesigns {
  inner: Range;
  /** Of the first and of the last slide, where these have designs of their own. */
  ends: readonly [Range, Range] | null;
}

/**
 * Shares the photos out so that as many slides as possible can have a design of the theme. Its only designs for the first
 * and the last slide are mostly titles, whose words would be lost without them: these two get what they show, and inner
 * slides the rest, even if they have to do without a design.
 */
export function fitClustersToDesigns(
  collection: SmartMobilePhotoClusterCollection,
  { inner, ends }: PhotosOfDesigns,
  maximumClusterSize: number,
): void {
  const clusters = collection.getClusters();
  const lastIndex = clusters.length - 1;
  const getEnd = (index: number) => (index === 0 ? ends?.[0] : index === lastIndex ? ends?.[1] : undefined);
  spreadSurplus(collection, (index) => (getEnd(index) ?? inner).to);
  spreadSurplus(collection, (index) => getEnd(index)?.to ?? Math.max(inner.to, maximumClusterSize));
  for (const to of clusters.keys()) {
    const fewest = getEnd(to)?.from ?? 0;
    while (clusters[to]!.photos.length < fewest) {
      const from = findNearest(collection, to, (index) => index !== to && clusters[index]!.photos.length > 2);
      if (from === undefined) break;
      passPhotoOn(collection, from, to);
    }
  }
}
