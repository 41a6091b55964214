/*
 * Runs the whole clustering on made-up capture times and checks what must hold for any outcome: no
 * photo lost, no slide overfilled, the number of slides within range. The helper cluster leads
 * from page settings through the input data and a new collection to the finished clusters. Further
 * tests cover a single stage, the calculator's limits and the text of the report. The expected
 * numbers follow from the page counts, so a change to the cluster sizes affects many of them.
 */
import { describe, expect, test } from 'vitest';
import { Range } from '@/engine/base/Range';
import { G } from '@/engine/migration/G';
import { SmartAnalyticsAndDebug } from '@/engine/migration/SmartAnalyticsAndDebug';
import { PagesSettings } from '@/engine/model/project/PagesSettings';
import { ClusteringTestUtil } from './ClusteringTestUtil';
import { ClusterToIndicatedCount } from './ClusterToIndicatedCount';
import { ClusterWithPhotoInEveryPage } from './ClusterWithPhotoInEveryPage';
import { DefaultClusterCollectionOperations } from './DefaultClusterCollectionOperations';
import { PresentationRangeCalculator } from './PresentationRangeCalculator';
import { samplePhotos } from './samplePhotos';
import { SmartMobileInputData } from './SmartMobileInputData';
import { SmartMobilePhotoCluster } from './SmartMobilePhotoCluster';
import { SmartMobilePhotoClusterCollection } from './SmartMobilePhotoClusterCollection';

// Set at module level so that it is in place before a test runs. Any use of the data store would
// throw and fail the test.
G.smartAnalyticsAndDebug = new SmartAnalyticsAndDebug({
  getDataStore: () => {
    throw new Error('Not supported');
  },
  allowSendDeveloperDebugData: () => false,
});

const MINUTE = 60_000;
/**
 * Date.UTC counts months from 0, so 5 is June. A fixed start keeps the runs repeatable.
 */
const START = Date.UTC(2024, 5, 1);

/**
 * Fills a real instance instead of a plain object, so that it keeps whatever else the class
 * provides.
 */
function createPagesSettings(pagesFrom: number, pagesTo: number): PagesSettings {
  return Object.assign(new PagesSettings(), { pagesFrom, pagesTo, pagesInitial: pagesFrom });
}

interface Book {
  readonly pages: readonly [from: number, to: number];
  readonly endPapers?: boolean;
  readonly joined?: boolean;
}

/** Of 11 to 31 slides. */
const usualBook: Book = { pages: [20, 60], endPapers: true };

function cluster(
  times: readonly number[],
  { pages, endPapers = false, joined = false }: Book = usualBook,
): readonly SmartMobilePhotoCluster[] {
  const input = new SmartMobileInputData({
    pagesSettings: createPagesSettings(...pages),
    pagesPerSlide: 2,
    areEndPapersInUse: endPapers,
    arePagesJoined: joined,
    photos: samplePhotos(times),
  });
  const params = input.getClusteringParams();
  // The collection sorts this list in place; it is the copy that the parameters hold, not the
  // input's own.
  const collection = new SmartMobilePhotoClusterCollection(params.photos);
  const algorithm = new ClusterWithPhotoInEveryPage();
  algorithm.buildAlgorithm(collection, params, new DefaultClusterCollectionOperations());
  return algorithm.performClustering().getClusters();
}

const timesOf = (count: number, timeOf: (index: number) => number) =>
  Array.from({ length: count }, (_, i) => timeOf(i));

/**
 * A time of 0 means that the photo has none. In the burst, two of three photos lie milliseconds
 * after the start, while index 3 comes 9000 minutes later. The cubes give pauses of 1, 7, 19
 * minutes and so on.
 */
const selections: [name: string, timeOf: (index: number) => number][] = [
  ['evenly spaced', (index) => START + index * MINUTE],
  ['taken at once', () => START],
  ['without times', () => 0],
  ['half of them without times', (index) => (index % 2 ? START + index * MINUTE : 0)],
  ['of one long burst and many days', (index) => START + (index % 3 ? index : index * 3000 * MINUTE)],
  ['with longer and longer pauses', (index) => START + index ** 3 * MINUTE],
];

// The counts run almost from limit to limit: 11 slides need at least 11 * 2.5 = 27.5, so 28
// photos, and 31 slides take at most 31 * 6 - 6 = 180.
describe.each([28, 60, 100, 178])('%i photos', (count) => {
  test.each(selections)('%s all find a place', (_name, timeOf) => {
    const clusters = cluster(timesOf(count, timeOf));
    const sizes = clusters.map(({ photos }) => photos.length);
    expect(sizes.reduce((sum, size) => sum + size)).toBe(count);
    // With the two end papers, 20 pages make (20 + 2) / 2 = 11 slides and 60 pages make 31.
    expect(clusters.length).toBeGreaterThanOrEqual(11);
    expect(clusters.length).toBeLessThanOrEqual(31);
    expect(Math.min(...sizes)).toBeGreaterThan(1);
    expect(Math.max(...sizes)).toBeLessThanOrEqual(12);
    // An end paper takes up half of the first and of the last slide, which leaves room for 6
    // instead of 12.
    expect(Math.max(sizes[0]!, sizes.at(-1)!)).toBeLessThanOrEqual(6);
  });
});

describe.each<Omit<Book, 'pages'>>([{ endPapers: true }, {}, { joined: true }])('of a book %o', (kind) => {
  test.each<Book['pages']>([
    [20, 22],
    [24, 24],
    [24, 26],
    [40, 40],
    [20, 60],
  ])('with %i to %i pages, no slide gets more photos than it holds', (...pages) => {
    // The calculator knows nothing of joined pages. Its maximum reckons with 6 photos a slide,
    // which is just what a joined slide holds, so the largest count fits there too.
    const limits = new PresentationRangeCalculator(createPagesSettings(...pages), 2, kind.endPapers ?? false);
    const least = limits.getMinPhotoSlotsForClustersCount();
    const most = limits.getMaxPhotoSlotsForClustersCount();
    for (const count of [least, Math.round((least + most) / 2), most]) {
      for (const [, timeOf] of selections) {
        const clusters = cluster(timesOf(count, timeOf), { pages, ...kind });
        const sizes = clusters.map(({ photos }) => photos.length);
        expect(Math.max(...sizes)).toBeLessThanOrEqual(kind.joined ? 6 : 12);
        expect(Math.max(sizes[0]!, sizes.at(-1)!)).toBeLessThanOrEqual(kind.joined || kind.endPapers ? 6 : 12);
        // Sample names are unique within a list, so a set of the full size shows that no photo was
        // lost.
        const names = clusters.flatMap(({ photos }) => photos.map(({ name }) => name));
        expect(new Set(names).size).toBe(count);
        expect(clusters.length).toBeLessThanOrEqual(limits.getClustersRangeFromPagesRange().to);
      }
    }
  });
});

test('each of fifteen outings gets a slide of its own', () => {
  // Four photos 20 minutes apart span 60 minutes, and the next outing starts 5000 minutes after
  // the last one did. A slide that mixed outings or held part of one would show another span.
  const outings = timesOf(60, (index) => START + Math.floor(index / 4) * 5000 * MINUTE + (index % 4) * 20 * MINUTE);
  expect(cluster(outings).map(({ weight }) => weight.clusterDeltaCreationDate)).toEqual(Array(15).fill(60 * MINUTE));
});

test('too few photos for the book fail with the clusters in the report', () => {
  // Five photos give five clusters of one at first. The book needs 11, and a single photo cannot
  // be split. The error arrives as a MobileError that keeps the original message.
  expect(() => cluster(timesOf(5, (index) => START + index))).toThrow(
    expect.objectContaining({
      name: 'MobileError',
      message: 'Cluster has too little photo for split',
      extra: { clusterStats: expect.stringContaining('Clusters: \n -> photos: 1') },
    }),
  );
  // No photos at all is no error: the result is empty, although the range asks for 11 slides.
  expect(cluster([])).toEqual([]);
});

test('a split condition that keeps all photos together ends the stage', () => {
  const photos = samplePhotos([1, 2, 3, 4]);
  // Copied because the collection sorts its argument, while the same photos also go into the
  // parameters below.
  const collection = new SmartMobilePhotoClusterCollection([...photos]);
  const operations = new DefaultClusterCollectionOperations();
  const stage = new ClusterToIndicatedCount();
  stage.setAdditionalAlgorithmConfiguration({ expectedClustersCount: 1 });
  stage.buildAlgorithm(
    collection,
    { photos, maximumClusterSize: 12, reduceSizeForFirstAndLastCluster: false, clustersRange: new Range(2, 4) },
    Object.assign(operations, { splitCondition: () => true }),
  );
  // Every photo meets the condition, so a split puts one cluster back in place of one. The stage
  // has to finish below the range of 2 to 4 instead of trying forever.
  expect(stage.performClustering().getClusters()).toHaveLength(1);
});

// The 3 is the extra passed in below. Minimums are 11 * 2.5 rounded up to 28, and 10 * 2.5 = 25.
// Maximums are 31 * 6 - 6 = 180, 30 * 6 = 180 and 40 * 6 = 240.
test.each([
  { pages: [20, 60], perSlide: 2, endPapers: true, range: [11, 31], photos: [28 + 3, 15 * 12 + 3] },
  { pages: [20, 60], perSlide: 2, endPapers: false, range: [10, 30], photos: [25 + 3, 15 * 12 + 3] },
  { pages: [10, 40], perSlide: 1, endPapers: false, range: [10, 40], photos: [25 + 3, 20 * 12 + 3] },
])('$pages pages, $perSlide a slide, end papers: $endPapers', ({ pages, perSlide, endPapers, range, photos }) => {
  const calculator = new PresentationRangeCalculator(createPagesSettings(pages[0]!, pages[1]!), perSlide, endPapers);
  expect(calculator.getClustersRangeFromPagesRange()).toEqual(new Range(range[0], range[1]));
  expect(calculator.getMinPhotoSlotsForClustersCount(3)).toBe(photos[0]);
  expect(calculator.getMaxPhotoSlotsForClustersCount(3)).toBe(photos[1]);
});

test('a product that no book can be made of is refused', () => {
  const settings = createPagesSettings(0, 0);
  expect(() => new PresentationRangeCalculator(settings, 3, false)).toThrow('Invalid pages per slide configuration');
  expect(() => new PresentationRangeCalculator(settings, 1, true)).toThrow('Invalid endpaper configuration');
  // Zero pages pass the constructor; only the maximum fails, as 0 * 6 is less than 1.
  const calculator = new PresentationRangeCalculator(settings, 2, false);
  expect(() => calculator.getMaxPhotoSlotsForClustersCount()).toThrow('Photo slots must be greater than 0');
});

test('the report counts the clusters of each size', () => {
  // Times start at 10 in each cluster, so sizes 2 and 5 average 10.5 and 12. The log of the middle
  // two shows their difference, 1.5, and 0 for the first, which has none before it.
  const clusters = [2, 2, 5, 2].map((size) => new SmartMobilePhotoCluster(samplePhotos(timesOf(size, (i) => 10 + i))));
  expect(ClusteringTestUtil.getClusterCountByTypeLog(clusters)).toBe(
    'Exif type cluster:\n3 clusters of count 2 (75.0%)\n1 clusters of count 5 (25.0%)\n\nName type cluster: \n',
  );
  expect(ClusteringTestUtil.getClusterLog(clusters.slice(1, 3))).toBe(
    'Clusters: \n' +
      ' -> photos: 2; clusterType: CLUSTER_WITH_EXIF_CREATE_TIME; photosDeltaCreateTime: 1; photosAverageCreateTime: 10.5; prevClusterDelta: 0 \n' +
      ' -> photos: 5; clusterType: CLUSTER_WITH_EXIF_CREATE_TIME; photosDeltaCreateTime: 4; photosAverageCreateTime: 12; prevClusterDelta: 1.5 \n',
  );
});
