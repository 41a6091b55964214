import type { ClusteringParams } from './ClusteringParams';
import { passPhotoOn } from './passPhotoOn';
import { getPause } from './photoHistory';
import type { SmartMobilePhotoCluster } from './SmartMobilePhotoCluster';
import type { SmartMobilePhotoClusterCollection } from './SmartMobilePhotoClusterCollection';

/** Gives every lone photo company, as long as there are photos enough. */
export class EliminateOneElementsClusters {
  run(collection: SmartMobilePhotoClusterCollection, params: ClusteringParams): void {
    // Each round leaves one lone photo fewer.
    while (takePhotoFromNearestDonor(collection) || joinNeighbour(collection, params.clustersRange.from));
  }
}

/** The nearest cluster of three photos or more gives one. */
function takePhotoFromNearestDonor(collection: SmartMobilePhotoClusterCollection): boolean {
  const route = findShortestRoute(collection.getClusters());
  if (route) passPhotoOn(collection, route.from, route.to);
  return route !== null;
}

/** From a donor to a lone photo. On the shortest route there is no other lone photo. */
function findShortestRoute(clusters: readonly SmartMobilePhotoCluster[]): { from: number; to: number } | null {
  const donors = [...clusters.keys()].filter((index) => clusters[index]!.photos.length > 2);
  const lone = [...clusters.keys()].filter((index) => clusters[index]!.photos.length === 1);
  let best: { from: number; to: number } | null = null;
  let bestLength = Infinity;
  let bestPause = Infinity;
  for (const to of lone) {
    for (const from of donors) {
      const length = Math.abs(to - from);
      if (length > bestLength) continue;
      const pause = getPauseBetween(clusters, to, to + Math.sign(from - to));
      if (length === bestLength && pause >= bestPause) continue;
      best = { from, to };
      bestLength = length;
      bestPause = pause;
    }
  }
  return best;
}

/** Without a donor, the lone photo moves in with the neighbour that is nearer in time, if the book can spare a slide. */
function joinNeighbour(collection: SmartMobilePhotoClusterCollection, minimumClusters: number): boolean {
  const clusters = collection.getClusters();
  const index = clusters.findIndex(({ photos }) => photos.length === 1);
  if (index < 0 || clusters.length <= Math.max(minimumClusters, 1)) return false;
  const isNextNearer =
    index === 0 ||
    (index < clusters.length - 1 &&
      getPauseBetween(clusters, index, index + 1) < getPauseBetween(clusters, index, index - 1));
  collection.moveFirstPhotosBetweenCluster(clusters[index]!, clusters[index + (isNextNearer ? 1 : -1)]!, 1, 0);
  // The move left an empty cluster in this place.
  collection.removeCluster(clusters[index]!);
  return true;
}

function getPauseBetween(clusters: readonly SmartMobilePhotoCluster[], a: number, b: number): number {
  return getPause(clusters[Math.min(a, b)]!.photos.at(-1)!, clusters[Math.max(a, b)]!.photos[0]!);
}
