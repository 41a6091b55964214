/*
 * Builds tiny JPEGs and other byte samples in memory and checks which type, displayed size, time
 * and place are read from them, and which input gives undefined.
 */
import { expect, test } from 'vitest';
import { createExifSegment, type ExifContent } from '@/platform/simulatedDevice/samples/exifSegment';
import { readExifTime, readHeader, readLocation } from './readHeader';

/**
 * Height comes before width, each as two bytes with the high one first: 4032 becomes 15 and 192.
 */
const jpegSize = (width: number, height: number) => [
  0xff,
  0xc0,
  0,
  17,
  8,
  height >> 8,
  height & 255,
  width >> 8,
  width & 255,
  3,
  1,
  0x22,
  0,
  2,
  0x11,
  1,
  3,
  0x11,
  1,
  0xff,
  0xda,
  0,
  8,
];

const emptyTable = [0xff, 0xdb, 0, 4, 0, 0];
const jpeg = (exif?: ExifContent) =>
  Uint8Array.from([0xff, 0xd8, ...(exif ? createExifSegment(exif) : []), ...emptyTable, ...jpegSize(4032, 3024)]);

const text = (content: string) => new TextEncoder().encode(content);

test('a photo held upright is told as displayed, with its time and place south and west of zero', () => {
  const creationTime = Date.UTC(2025, 6, 14, 18, 5, 9);
  // Orientation 6 is above 4, so the stored 4032 by 3024 is expected back with its sides swapped.
  const header = readHeader(jpeg({ creationTime, orientation: 6, location: { latitude: -50.34, longitude: -72.26 } }));
  expect(header).toMatchObject({
    type: 'image/jpeg',
    width: 3024,
    height: 4032,
    orientation: 6,
    takenAt: creationTime,
  });
  expect(header?.location?.latitude).toBeCloseTo(-50.34, 4);
  expect(header?.location?.longitude).toBeCloseTo(-72.26, 4);
});

test('a file without the notes of a camera, or cut before its size, is still a photo', () => {
  expect(readHeader(jpeg())).toMatchObject({ width: 4032, height: 3024, takenAt: undefined, location: undefined });
  // Twelve bytes end just before the height, so the type is still found, while reading the size
  // fails and gives -1 twice.
  expect(readHeader(jpeg().slice(0, 12))).toMatchObject({ type: 'image/jpeg', width: -1, height: -1 });
});

test.each([
  ['a page', text('<!doctype html><script>')],
  ['a drawing with scripts', text('<svg xmlns="http://www.w3.org/2000/svg">')],
  ['a video', text('\0\0\0\x18ftypmp42\0\0\0\0')],
  ['an empty file', new Uint8Array()],
])('%s is no picture, whatever its name says', (_name, bytes) => {
  expect(readHeader(bytes)).toBeUndefined();
});

test('times: the offset counts, and cameras without a set clock give none', () => {
  expect(readExifTime('2024:07:03 18:30:00', '+02:00')).toBe(Date.UTC(2024, 6, 3, 16, 30));
  // Without an offset the text counts as local time, so the expected value is built from local
  // parts too, whatever the machine's zone.
  expect(readExifTime('2024:07:03 18:30:00')).toBe(new Date(2024, 6, 3, 18, 30).getTime());
  // Zeros and month 13 fit the pattern but make no valid date; blanks already fail the pattern.
  for (const none of ['0000:00:00 00:00:00', '    :  :     :  :  ', '2024:13:41 99:00:00', undefined]) {
    expect(readExifTime(none)).toBeUndefined();
  }
});

test('places outside the globe count as absent', () => {
  expect(readLocation(52.4, 16.9)).toEqual({ latitude: 52.4, longitude: 16.9 });
  for (const [latitude, longitude] of [
    [91, 0],
    [0, -181],
    [NaN, 17],
  ] as const) {
    expect(readLocation(latitude, longitude)).toBeUndefined();
  }
});
