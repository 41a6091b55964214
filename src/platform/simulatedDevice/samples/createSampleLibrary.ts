import type { StoredPhoto } from '@/platform/simulatedDevice/LibraryStorage';
import { albumIdOf } from '@/platform/simulatedDevice/photoAddress';
import type { PhotoLocation } from '@/platform/photoLibrary/types';
import { chance } from './Painter';
import { type Scene, seedOf } from './Scene';

interface Occasion {
  readonly album: string;
  readonly kinds: readonly Scene['kind'][];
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
    kinds: ['sea', 'sea', 'village'],
    place: { latitude: 54.6, longitude: 18.8 },
    end: 12,
    days: 9,
    share: 0.3,
  },
  {
    album: 'Tatra Mountains',
    kinds: ['mountains', 'mountains', 'flower'],
    place: { latitude: 49.23, longitude: 19.98 },
    end: 130,
    days: 6,
    share: 0.2,
  },
  {
    album: 'Patagonia',
    kinds: ['mountains', 'meadow', 'sea'],
    place: { latitude: -50.34, longitude: -72.26 },
    end: 240,
    days: 12,
    share: 0.2,
  },
  {
    album: 'Camera',
    kinds: ['flower', 'meadow', 'village'],
    place: { latitude: 52.41, longitude: 16.93 },
    end: 0,
    days: 360,
    share: 0.25,
  },
  { album: 'Screenshots', kinds: ['document'], end: 3, days: 330, share: 0.05 },
];

const day = 86_400_000;
/** Mostly held upright or level, and now and then in every other way that a camera can be held. */
const orientations = [1, 1, 6, 1, 1, 8, 1, 6, 3, 1, 2, 1, 4, 6, 5, 1, 7, 1];

function createPhoto(occasion: Occasion, index: number, count: number, number: number, now: number): StoredPhoto {
  const pick = (use: number) => chance(number, use);
  const isDocument = !occasion.place;
  // Every second moment is a burst: up to four pictures within a minute, which look almost the same.
  const moment = Math.floor(index / 4);
  const variant = moment % 2 ? index % 4 : 0;
  const scene = {
    kind: occasion.kinds[moment % occasion.kinds.length] ?? 'sea',
    number: moment % 2 ? number - variant : number,
    variant,
    flaw: number % 23 === 11 ? 'blurred' : number % 31 === 17 ? 'dark' : undefined,
  } as const;
  const moments = Math.ceil(count / 4);
  const daysBefore = occasion.end + ((moment + 0.5) / moments) * occasion.days;
  const hours = moment % 2 ? 0 : (index % 4) * 0.6;
  const creationTime = Math.round(now - daysBefore * day - hours * 3_600_000 - variant * (6 + pick(1) * 10) * 1000);

  const orientation = isDocument || number % 29 === 7 ? undefined : orientations[number % orientations.length];
  const isUpright = isDocument || (orientation ?? 1) > 4;
  const [width, height] = isDocument ? [1170, 2532] : isUpright ? [3024, 4032] : [4032, 3024];
  const photo = {
    id: `sample-${number}`,
    filename: `IMG_${String(number).padStart(5, '0')}.jpg`,
    albumId: albumIdOf(occasion.album),
    width,
    height,
    creationTime,
    modificationTime: creationTime,
    seed: seedOf(scene),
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
