import type { RecommendationConditions } from '../AutoCreationConfig';
import { AutoCreationUtil } from './AutoCreationUtil';
import type { CreationPhoto, LocatedPhoto } from './CreationPhoto';
import { DistanceCache } from './DistanceCache';

const Units = {
  METERS_PER_DEGREE_LAT: 111_320,
  /** In degrees. */
  MIN_BUCKET_SIZE: 0.000001,
  SECONDS_PER_MINUTE: 60,
  KM_TO_METERS: 1000,
  MS_PER_MINUTE: 60_000,
  MS_PER_DAY: 86_400_000,
} as const;

const isLocated = <Photo extends CreationPhoto>(photo: Photo): photo is LocatedPhoto<Photo> =>
  photo.location?.latitude != null && photo.location.longitude != null;

/** Unlike the machine's own order, the same on every device. */
const { compare } = new Intl.Collator('en');

/**
 * Parts the photos of the device by time and place, and filters them for the rules of the shop. Every answer is a new
 * list of the same photos.
 */
export class PhotoChunker<Photo extends CreationPhoto = CreationPhoto> {
  private readonly cache = new DistanceCache();

  clearCache(): void {
    this.cache.clear();
  }

  getCacheStats(): { size: number; maxSize: number } {
    return this.cache.stats;
  }

  sortPhotosByTime(photos: readonly Photo[]): Photo[] {
    return [...photos].sort((first, second) => first.creationTime - second.creationTime);
  }

  // By time. The photos must be sorted.

  createDateChunks(photos: readonly Photo[], conditions: RecommendationConditions): Photo[][] {
    return conditions.dateTimeType === 'time_interval'
      ? this.chunkPhotosByTimeInterval(photos, conditions.dateMaxTimeIntervalBetweenImages * Units.SECONDS_PER_MINUTE)
      : this.chunkPhotosByDateRange(photos, conditions);
  }

  /** A longer pause between two photos than so many seconds begins a new chunk. */
  chunkPhotosByTimeInterval(photos: readonly Photo[], longestPause: number): Photo[][] {
    const chunks: Photo[][] = [];
    let last: Photo | undefined;
    for (const photo of photos) {
      // A missing limit is none that anything could keep to.
      if (last && (photo.creationTime - last.creationTime) / 1000 <= longestPause) chunks.at(-1)!.push(photo);
      else chunks.push([photo]);
      last = photo;
    }
    return chunks;
  }

  /** One chunk at most. The end is a moment, not a whole day. */
  chunkPhotosByDateRange(
    photos: readonly Photo[],
    { dateStart, dateEnd }: Pick<RecommendationConditions, 'dateStart' | 'dateEnd'>,
  ): Photo[][] {
    const chunk = this.filterPhotosByTimeRange(photos, Date.parse(dateStart), Date.parse(dateEnd));
    return chunk.length ? [chunk] : [];
  }

  /** In milliseconds since 1970, both ends included. */
  filterPhotosByTimeRange(photos: readonly Photo[], start: number, end: number): Photo[] {
    const first = this.binarySearchFirstGte(photos, start);
    const last = this.binarySearchLastLte(photos, end);
    return first < 0 || last < first ? [] : photos.slice(first, last + 1);
  }

  binarySearchFirstGte(photos: readonly Photo[], time: number): number {
    const index = countWhile(photos, ({ creationTime }) => !(creationTime >= time));
    return index < photos.length ? index : -1;
  }

  binarySearchLastLte(photos: readonly Photo[], time: number): number {
    return countWhile(photos, ({ creationTime }) => creationTime <= time) - 1;
  }

  // By place

  chunkByLocationOnly(photos: readonly Photo[], conditions: RecommendationConditions): Photo[][] {
    const isRequired = conditions.locationIsRequired ?? false;
    const longestDistance = toMeters(conditions.locationMaxDistanceBetweenImages);
    const candidates = isRequired ? this.filterLocatedPhotos(photos) : photos;
    const ordered = this.spatiallyBucketAndSortPhotos(candidates, longestDistance, isRequired);
    return this.chunkPhotosByLocation(ordered, longestDistance);
  }

  filterLocatedPhotos(photos: readonly Photo[]): LocatedPhoto<Photo>[] {
    return photos.filter(isLocated);
  }

  /** Neighbours come together, in the order of time. `edge` is the side of their square in metres. */
  spatiallyBucketAndSortPhotos(photos: readonly Photo[], edge: number, dropUnlocated = false): Photo[] {
    const buckets = [...this.createSpatialBuckets(photos, edge)].sort(([first], [second]) => compare(first, second));
    const ordered = buckets.flatMap(([, bucket]) => this.sortPhotosByTime(bucket));
    return dropUnlocated
      ? ordered
      : [...ordered, ...this.sortPhotosByTime(photos.filter((photo) => !isLocated(photo)))];
  }

  createSpatialBuckets(photos: readonly Photo[], edge: number): Map<string, Photo[]> {
    const buckets = new Map<string, Photo[]>();
    for (const photo of this.filterLocatedPhotos(photos)) {
      const key = this.getGeoBucketKey(photo.location.latitude, photo.location.longitude, edge);
      const bucket = buckets.get(key);
      if (bucket) bucket.push(photo);
      else buckets.set(key, [photo]);
    }
    return buckets;
  }

  /** "1162:286:5000": row, column and side of the square. */
  getGeoBucketKey(latitude: number, longitude: number, edge: number): string {
    const metersPerDegree = Units.METERS_PER_DEGREE_LAT * Math.abs(Math.cos((latitude * Math.PI) / 180));
    const height = Math.max(edge / Units.METERS_PER_DEGREE_LAT, Units.MIN_BUCKET_SIZE);
    // At the poles all meridians meet.
    const width = Math.max(edge / Math.max(metersPerDegree, 1), Units.MIN_BUCKET_SIZE);
    return `${Math.floor(latitude / height)}:${Math.floor(longitude / width)}:${edge}`;
  }

  chunkPhotosByLocation(photos: readonly Photo[], longestDistance: number): Photo[][] {
    const chunks: Photo[][] = [];
    let lastLocated: Photo | undefined;
    for (const photo of photos) {
      const chunk = chunks.at(-1);
      if (chunk && !this.shouldSplitByLocation(photo, lastLocated, longestDistance)) {
        chunk.push(photo);
      } else {
        chunks.push([photo]);
        lastLocated = undefined;
      }
      if (isLocated(photo)) lastLocated = photo;
    }
    return chunks;
  }

  /** In metres. */
  shouldSplitByLocation(photo: Photo, lastLocated: Photo | undefined, longestDistance: number): boolean {
    if (!lastLocated || !isLocated(photo) || !isLocated(lastLocated)) return false;
    const key = `${lastLocated.id}-${photo.id}`;
    return this.cache.get(key, () => distanceBetween(lastLocated, photo)) > longestDistance;
  }

  // For the rules

  /** Dates without a time mean whole days, so the last day counts to its end. */
  filterByDateRange(photos: readonly Photo[], dateStart: string, dateEnd: string): Photo[] {
    const start = Date.parse(dateStart);
    const end = Date.parse(dateEnd) + Units.MS_PER_DAY - 1;
    return photos.filter(({ creationTime }) => creationTime >= start && creationTime <= end);
  }

  /** The oldest photo and all that follow without a longer pause than so many minutes. */
  filterByTimeSlot(photos: readonly Photo[], minutes: number): Photo[] {
    const longestPause = (minutes * Units.MS_PER_MINUTE) / 1000;
    return this.chunkPhotosByTimeInterval(this.sortPhotosByTime(photos), longestPause)[0] ?? [];
  }

  /** Each photo is at most so many kilometres from the one kept before it. */
  filterByDistanceSlot(photos: readonly Photo[], kilometres: number | null): Photo[] {
    const longestDistance = toMeters(kilometres);
    const kept: LocatedPhoto<Photo>[] = [];
    for (const photo of this.filterLocatedPhotos(photos)) {
      const last = kept.at(-1);
      if (!last || distanceBetween(last, photo) <= longestDistance) kept.push(photo);
    }
    return kept;
  }

  applyImagesLimit(photos: readonly Photo[], min: number, max?: number): Photo[] {
    return photos.length < min ? [] : photos.slice(0, max ?? undefined);
  }

  applyOffset(photos: readonly Photo[], count = 0): Photo[] {
    return photos.slice(count ?? 0);
  }

  /** By any plain field, as text. */
  filterByKeyValue(photos: readonly Photo[], key: string, value: string): Photo[] {
    return photos.filter((photo) => String((photo as Readonly<Record<string, unknown>>)[key]) === value);
  }

  sortPhotos(photos: readonly Photo[], criteria: string, direction: string): Photo[] {
    const order = direction.toUpperCase();
    if (order === 'RANDOM') return AutoCreationUtil.getRandomUniqueElements(photos, photos.length);
    const sign = order === 'DESC' ? -1 : 1;
    const value = (photo: Photo): number => {
      if (criteria.toLowerCase() === 'score') return photo.analysis.score;
      return criteria.toLowerCase() === 'date' ? photo.creationTime : 0;
    };
    return [...photos].sort((first, second) => sign * (value(first) - value(second)));
  }
}

/** Null allows any distance. */
const toMeters = (kilometres: number | null) => (kilometres === null ? Infinity : kilometres * Units.KM_TO_METERS);

const distanceBetween = (first: LocatedPhoto<CreationPhoto>, second: LocatedPhoto<CreationPhoto>): number =>
  AutoCreationUtil.calculateDistance(
    first.location.latitude,
    first.location.longitude,
    second.location.latitude,
    second.location.longitude,
  );

/** How many items from the start on pass, when none passes after the first that doesn't. */
function countWhile<Item>(items: readonly Item[], passes: (item: Item) => boolean): number {
  let low = 0;
  let high = items.length;
  while (low < high) {
    const middle = (low + high) >> 1;
    if (passes(items[middle]!)) low = middle + 1;
    else high = middle;
  }
  return low;
}
