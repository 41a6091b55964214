/*
 * Builds the EXIF block of a sample photo as bytes that can be put into a finished JPEG. The time
 * is written as local text with its offset, and the place as unsigned degrees with a letter for
 * the hemisphere.
 */
import { dump, GPSHelper, type IExif, TagValues } from 'piexif-ts/dist/piexif.js';
import type { PhotoLocation } from '@/platform/photoLibrary/types';

const two = (value: number) => String(value).padStart(2, '0');

/** Local time and its distance from UTC, as cameras write them. */
function toExifTime(time: number): [text: string, offset: string] {
  const date = new Date(time);
  const days = [date.getFullYear(), date.getMonth() + 1, date.getDate()].map(two).join(':');
  const clock = [date.getHours(), date.getMinutes(), date.getSeconds()].map(two).join(':');
  // JavaScript counts the minutes from local time to UTC, hence the sign: two hours ahead of UTC
  // is -120 there and becomes +02:00.
  const minutes = -date.getTimezoneOffset();
  // Split without the sign, since rounding down would take -210 minutes to -4 hours instead of
  // 03:30.
  const offset = `${two(Math.floor(Math.abs(minutes) / 60))}:${two(Math.abs(minutes) % 60)}`;
  return [`${days} ${clock}`, (minutes < 0 ? '-' : '+') + offset];
}

export interface ExifContent {
  readonly creationTime: number;
  readonly orientation: number;
  readonly location?: PhotoLocation;
}

/** The part of a JPEG file that says when, where and how a photo was taken; it stands after the first two bytes. */
export function createExifSegment({ creationTime, orientation, location }: ExifContent): Uint8Array<ArrayBuffer> {
  const { ImageIFD, ExifIFD, GPSIFD } = TagValues;
  const [time, offset] = toExifTime(creationTime);
  const exif: IExif = {
    '0th': { [ImageIFD.Orientation]: orientation },
    Exif: { [ExifIFD.DateTimeOriginal]: time, [ExifIFD.OffsetTimeOriginal]: offset },
    GPS: location
      ? {
          [GPSIFD.GPSLatitudeRef]: location.latitude < 0 ? 'S' : 'N',
          [GPSIFD.GPSLatitude]: GPSHelper.degToDmsRational(Math.abs(location.latitude)),
          [GPSIFD.GPSLongitudeRef]: location.longitude < 0 ? 'W' : 'E',
          [GPSIFD.GPSLongitude]: GPSHelper.degToDmsRational(Math.abs(location.longitude)),
        }
      : {},
  };
  // The library returns a string in which each character stands for one byte.
  const content = Uint8Array.from(dump(exif), (character) => character.charCodeAt(0));
  // The length counts its own two bytes but not the marker before it, high byte first: 300 bytes
  // of content give 302, written as 0x01 0x2e.
  const length = content.length + 2;
  return Uint8Array.from([0xff, 0xe1, length >> 8, length & 0xff, ...content]);
}
