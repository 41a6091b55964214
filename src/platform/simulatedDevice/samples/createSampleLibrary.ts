import type { StoredPhoto } from '@/platform/simulatedDevice/LibraryStorage';
import { albumIdOf } from '@/platform/simulatedDevice/photoAddress';
import type { PhotoLocation } from '@/platform/photoLibrary/types';
import { chance } from './chance';
import { type Scene, seedOf } from './Scene';
import { seedOfShot } from './Shot';

interface Occasion {
  readonly album: string;
  /** The landscapes that were photographed there, by their numbers in public/device-samples. */
  readonly views: readonly number[];
  /** Drawn scenes: for the photos that went wrong, and for all where there are no landscapes. */
  readonly kinds: readonly [Scene['kind'], ...Scene['kind'][]];
  readonly place?: PhotoLocation;
  /** Days before the youngest photo. */
  readonly end: number;
  readonly days: number;
  /** Of all photos. */
  readonly share: number;
}

/** A year with three journeys, one of them south of the equator and west of Greenwich, and days at home between. */
const year: readonly Occasion[] = [
  {
    album: 'Baltic Sea',
    views: [26, 21, 13, 24, 31, 27, 14, 25, 18, 28, 16, 23, 32, 15],
    kinds: ['sea'],
    place: { latitude: 54.75, longitude: 17.42 },
    end: 12,
    days: 9,
    share: 0.26,
  },
  {
    album: 'Tatra Mountains',
    views: [5, 33, 2, 35, 9, 7, 11, 3, 8, 12],
    kinds: ['mountains'],
    place: { latitude: 49.23, longitude: 19.98 },
    end: 130,
    days: 6,
    share: 0.25,
  },
  {
    album: 'Patagonia',
    views: [10, 34, 4, 29, 17, 38, 6, 30, 1, 19],
    kinds: ['mountains'],
    place: { latitude: -50.34, longitude: -72.26 },
    end: 240,
    days: 12,
    share: 0.2,
  },
  {
    album: 'Camera',
    views: [20, 40, 22, 36, 39, 37],
    kinds: ['meadow', 'village'],
    place: { latitude: 52.41, longitude: 16.93 },
    end: 20,
    days: 340,
    share: 0.2,
  },
  {
    album: 'Drawings',
    views: [],
    kinds: ['sea', 'flower', 'village', 'meadow'],
    place: { latitude: 52.4, longitude: 16.92 },
    end: 60,
    days: 200,
    share: 0.05,
  },
  { album: 'Screenshots', views: [], kinds: ['document'], end: 3, days: 330, share: 0.04 },
];

const day = 86_400_000;
/** Mostly held upright or level, and now and then in every other way that a camera can be held. */
const orientations = [1, 1, 6, 1, 1, 8, 1, 6, 3, 1, 2, 1, 4, 6, 5, 1, 7, 1];

/** Every real library has a photo whose transfer broke off, and not on top. */
const damagedNumber = 23;

/** What the photo shows, as the number that it is made from. */
function chooseSeed({ views, kinds }: Occasion, index: number, number: number, step: number): number {
  const flaw = number % 50 === 31 ? 'blurred' : number % 50 === 41 ? 'dark' : undefined;
  const first = index - step;
  const view = flaw ? undefined : views[first % views.length];
  if (view !== undefined) return seedOfShot({ view, take: Math.floor(first / views.length), step });
  return seedOf({ kind: kinds[first % kinds.length] ?? kinds[0], number: number - step, variant: step, flaw });
}

function createPhoto(occasion: Occasion, index: number, count: number, number: number, now: number): StoredPhoto {
  const pick = (use: number) => chance(number, use);
  const isDocument = !occasion.place;
  // In a library that shows each landscape many times anyway, every second moment is a burst: four pictures within a
  // minute, which look almost the same.
  const moment = Math.floor(index / 4);
  const isBurst = count > 30 && moment % 2 === 1;
  const step = isBurst ? index % 4 : 0;
  const moments = Math.ceil(count / 4);
  const daysBefore = occasion.end + ((moment + 0.5) / moments) * occasion.days;
  const sinceMoment = isBurst ? step * (6 + pick(1) * 10) * 1000 : (index % 4) * 0.6 * 3_600_000;
  const creationTime = Math.round(now - daysBefore * day - sinceMoment);

  const orientation = isDocument || number % 29 === 7 ? undefined : orientations[number % orientations.length];
  const isUpright = isDocument || (orientation ?? 1) > 4;
  const [width, height] = isDocument ? [1170, 2532] : isUpright ? [3024, 4032] : [4032, 3024];
  const seed = chooseSeed(occasion, index, number, step);
  const photo = {
    // Another picture under the same address would not be seen.
    id: `sample-${number}-${seed}`,
    filename: `IMG_${String(number).padStart(5, '0')}.jpg`,
    albumId: albumIdOf(occasion.album),
    width,
    height,
    creationTime,
    modificationTime: creationTime,
    seed,
    ...(number === damagedNumber && { isDamaged: true }),
  };
  if (!orientation || !occasion.place) return photo;
  const { latitude, longitude } = occasion.place;
  const location = { latitude: latitude + (pick(2) - 0.5) * 0.06, longitude: longitude + (pick(3) - 0.5) * 0.06 };
  return { ...photo, orientation, location, exif: { Orientation: orientation } };
}

/** Sample photos whose youngest was taken at `now`. They have no files: the pictures are drawn when asked for. */
export function createSampleLibrary(count: number, now: number): StoredPhoto[] {
  const photos: StoredPhoto[] = [];
  for (const occasion of year) {
    const its = occasion === year.at(-1) ? count - photos.length : Math.round(count * occasion.share);
    const first = photos.length;
    for (let index = 0; index < its; index += 1) photos.push(createPhoto(occasion, index, its, first + index + 1, now));
  }
  return photos;
}
