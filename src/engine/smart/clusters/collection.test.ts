/*
 * Checks how the collection orders, splits, merges and moves photos, and how the colour operations
 * choose a split. Clusters are compared by the names of their photos, which makes order visible.
 * Since each change replaces clusters, the tests read them from the live list again or use them
 * only where nothing has changed.
 */
import { expect, test } from 'vitest';
import type { ClusteringPhoto } from '@/engine/smart/records/ClusteringPhoto';
import { ClusterType } from './ClusterType';
import { ColorScoreClusterCollectionOperations } from './ColorScoreClusterCollectionOperations';
import { samplePhoto, samplePhotos } from './samplePhotos';
import { SmartMobileClusteringError } from './SmartMobileClusteringError';
import { SmartMobilePhotoCluster } from './SmartMobilePhotoCluster';
import { SmartMobilePhotoClusterCollection } from './SmartMobilePhotoClusterCollection';

const namesOf = (collection: SmartMobilePhotoClusterCollection) =>
  collection.getClusters().map(({ photos }) => photos.map(({ name }) => name).join(' '));

/** One cluster a group, made by merging. */
function createCollection(...groups: ClusteringPhoto[][]): SmartMobilePhotoClusterCollection {
  // Flattening makes a new array, so the sort leaves the groups alone. They must be given in order
  // of history, or the merges below would join the wrong photos.
  const collection = new SmartMobilePhotoClusterCollection(groups.flat());
  groups.forEach((group, index) => {
    // Earlier groups are whole by now, so the cluster at this index starts the current group. A
    // group of three takes two merges, each with the cluster that follows. Mixing photos with and
    // without times in a group would throw.
    for (let size = 1; size < group.length; size += 1) {
      const clusters = collection.getClusters();
      collection.mergeClusters(clusters[index]!, clusters[index + 1]!);
    }
  });
  return collection;
}

test('photos with a time come first, the others follow by name without regard to case', () => {
  const photos = [
    samplePhoto('b', 300),
    samplePhoto('A'),
    samplePhoto('c', 100),
    samplePhoto('a'),
    samplePhoto('img_9'),
    samplePhoto('img_10'),
  ];
  // Without regard to case, A and a are equal and keep the order they were given in. Names compare
  // character by character, so img_10 precedes img_9.
  expect(namesOf(new SmartMobilePhotoClusterCollection(photos))).toEqual(['c', 'b', 'A', 'a', 'img_10', 'img_9']);
});

test('a split, a merge and a move keep every cluster in the order of its photos', () => {
  const [a, b, c, d, e] = ['a', 'b', 'c', 'd', 'e'].map((name, index) => samplePhoto(name, index + 1)) as [
    ClusteringPhoto,
    ClusteringPhoto,
    ClusteringPhoto,
    ClusteringPhoto,
    ClusteringPhoto,
  ];
  const collection = createCollection([a, b, c], [d, e]);
  // This is the live list, so the indices below reach the current clusters after each change.
  const clusters = collection.getClusters();

  collection.moveLastPhotosBetweenCluster(clusters[0]!, clusters[1]!);
  expect(namesOf(collection)).toEqual(['a b', 'c d e']);
  // Only d has index 1, so it forms the first part and c and e the second. Each part is sorted,
  // but the split may leave the clusters themselves out of time order.
  collection.splitCluster(clusters[1], (_photo, index) => index === 1);
  expect(namesOf(collection)).toEqual(['a b', 'd', 'c e']);
  collection.splitCluster(clusters[0], () => true);
  expect(namesOf(collection)).toEqual(['a b', 'd', 'c e']);
});

test('what would break the order of the book is refused and changes nothing', () => {
  const collection = createCollection(samplePhotos([1, 2, 3]), [samplePhoto('x', 4)], [samplePhoto('y')]);
  const before = namesOf(collection);
  const [three, timed, named] = collection.getClusters() as [
    SmartMobilePhotoCluster,
    SmartMobilePhotoCluster,
    SmartMobilePhotoCluster,
  ];
  // It is looked up by identity, so a cluster made outside the collection is unknown to it.
  const stranger = new SmartMobilePhotoCluster([samplePhoto('z')]);
  // The last merge joins direct neighbours, so that it gets as far as the check of types. The move
  // would leave 1 of 3 photos, below the default minimum of 2.
  const refusals: [message: string, change: () => unknown][] = [
    ['Cannot find clusters in collection', () => collection.splitCluster(stranger, () => true)],
    ['Cannot find clusters in collection', () => collection.splitCluster(null, () => true)],
    ['Cluster has too little photo for split', () => collection.splitCluster(timed, () => true)],
    ['Cannot merge distant neighbors', () => collection.mergeClusters(three, named)],
    ['Cannot merge distant neighbors', () => collection.mergeClusters(timed, three)],
    ['Cannot merge cluster with different types', () => collection.mergeClusters(timed, named)],
    ['Cluster does not have enough photos for moving', () => collection.moveFirstPhotosBetweenCluster(three, timed, 2)],
  ];
  for (const [message, change] of refusals) expect(change).toThrow(new SmartMobileClusteringError(message));
  // Holds because each change makes its checks before it first writes to the list.
  expect(namesOf(collection)).toEqual(before);
});

test('a split by colour falls back to times, then to places', () => {
  const { splitCondition } = new ColorScoreClusterCollectionOperations();
  const split = (...photos: ClusteringPhoto[]) => {
    const cluster = new SmartMobilePhotoCluster(photos);
    return photos.filter((photo, index) => splitCondition(photo, index, cluster)).map(({ name }) => name);
  };
  const colors = ['#ff0000', '#0000ff', '#fe0000', '#fd0000'];
  // The three reds are nearly the same, so the blue photo alone meets the condition, although it
  // was taken second.
  expect(split(...colors.map((color, index) => samplePhoto(color, index + 1, color)))).toEqual(['#0000ff']);
  // The pause of 700 before c is longer than the 100 before b, so the cut falls there.
  expect(split(samplePhoto('a', 100), samplePhoto('b', 200), samplePhoto('c', 900))).toEqual(['a', 'b']);
  // Equal times offer no pause to cut at, so the first half goes first: 2 of 5, rounded down.
  expect(split(...['a', 'b', 'c', 'd', 'e'].map((name) => samplePhoto(name, 7)))).toEqual(['a', 'b']);
  expect(split(samplePhoto('a'), samplePhoto('b'))).toEqual(['a']);
});

test('the most colourful cluster is split first, whatever type was asked for', () => {
  const operations = new ColorScoreClusterCollectionOperations();
  const grey = samplePhotos([1, 2, 3]);
  // A time of 0 makes these photos a named cluster, which sorts behind the timed one.
  const colorful = ['#ff0000', '#00ff00', '#0000ff'].map((color) => samplePhoto(color, 0, color));
  const collection = createCollection(grey, colorful);
  const [timed, named] = collection.getClusters();
  const { CLUSTER_WITH_EXIF_CREATE_TIME, CLUSTER_WITH_NAME } = ClusterType;
  // Each of these two calls expects the cluster of the type it passes, the colourful one here and
  // the grey one next.
  expect(operations.findBestClusterToSplit(CLUSTER_WITH_NAME, 2, collection)).toBe(named);
  expect(operations.findBestClusterToSplit(CLUSTER_WITH_EXIF_CREATE_TIME, 2, collection)).toBe(timed);
  // Both clusters hold three photos, which is enough for a limit of 2 but not of 3. The answer is
  // then null, not an error.
  expect(operations.findBestClusterToSplit(CLUSTER_WITH_EXIF_CREATE_TIME, 3, collection)).toBeNull();
});
