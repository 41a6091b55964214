import { load } from 'exifreader';
import { imageSize } from 'image-size';
import { imageTypeOf } from '@/platform/simulatedDevice/imageType';
import type { PhotoLocation } from '@/platform/photoLibrary/types';

/** What a picture file says of itself without being decoded. */
export interface PhotoHeader {
  readonly type: string;
  /** As displayed; -1 when the file doesn't say. */
  readonly width: number;
  readonly height: number;
  readonly orientation?: number;
  /** Milliseconds since 1970. */
  readonly takenAt?: number;
  readonly location?: PhotoLocation;
  readonly exif?: Readonly<Record<string, string | number>>;
}

/** What the photo's record keeps of the camera's notes. */
const keptTags = ['Make', 'Model', 'DateTimeOriginal', 'OffsetTimeOriginal', 'FNumber', 'FocalLength'] as const;

/** "2024:07:03 18:30:00" with an offset such as "+02:00"; without one it is the time of the place where we are. */
export function readExifTime(text: string | undefined, offset = ''): number | undefined {
  const parts = /^(\d{4}):(\d\d):(\d\d) (\d\d):(\d\d):(\d\d)/.exec(text ?? '');
  if (!parts) return undefined;
  const [, year, month, day, hour, minute, second] = parts;
  const zone = /^[+-]\d\d:\d\d$/.test(offset.trim()) ? offset.trim() : '';
  const time = Date.parse(`${year}-${month}-${day}T${hour}:${minute}:${second}${zone}`);
  // Cameras without a set clock write zeros.
  return Number(year) > 0 && Number.isFinite(time) ? time : undefined;
}

export function readLocation(latitude?: number, longitude?: number): PhotoLocation | undefined {
  if (latitude === undefined || longitude === undefined) return undefined;
  const isReal = Math.abs(latitude) <= 90 && Math.abs(longitude) <= 180;
  return isReal ? { latitude, longitude } : undefined;
}

function readSize(bytes: Uint8Array): { width: number; height: number } {
  try {
    return imageSize(bytes);
  } catch {
    return { width: -1, height: -1 };
  }
}

function readTags(bytes: Uint8Array): Omit<PhotoHeader, 'type' | 'width' | 'height'> {
  try {
    const { exif = {}, gps } = load(bytes, { expanded: true });
    const orientation = Number(exif.Orientation?.value) || undefined;
    const textOf = (tag: (typeof keptTags)[number]) => exif[tag]?.description;
    const kept = keptTags.flatMap((tag) => (textOf(tag) ? [[tag, textOf(tag)] as const] : []));
    return {
      orientation: orientation && orientation <= 8 ? orientation : undefined,
      takenAt: readExifTime(exif.DateTimeOriginal?.value[0], exif.OffsetTimeOriginal?.value[0]),
      location: readLocation(gps?.Latitude, gps?.Longitude),
      exif: Object.fromEntries([...kept, ...(orientation ? [['Orientation', orientation] as const] : [])]),
    };
  } catch {
    // The file has no notes of the camera, or damaged ones.
    return {};
  }
}

/** Answers nothing when the file is no picture. */
export function readHeader(bytes: Uint8Array): PhotoHeader | undefined {
  const type = imageTypeOf(bytes);
  if (!type) return undefined;
  const { width, height } = readSize(bytes);
  const tags = readTags(bytes);
  const isTurned = (tags.orientation ?? 1) > 4;
  return { type, width: isTurned ? height : width, height: isTurned ? width : height, ...tags };
}
