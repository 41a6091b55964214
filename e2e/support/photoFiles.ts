/*
 * Makes JPEG files in memory for upload: a scene is drawn as displayed, its pixels are rearranged
 * as the orientation demands, then encoded and joined with the Exif data.
 */
import { encode } from 'jpeg-js';
import { drawScene } from '../../src/platform/simulatedDevice/samples/drawScene';
import { createExifSegment, type ExifContent } from '../../src/platform/simulatedDevice/samples/exifSegment';
import { toStoredPixels } from '../../src/platform/simulatedDevice/samples/toStoredPixels';
import type { Scene } from '../../src/platform/simulatedDevice/samples/Scene';

export interface UploadedFile {
  readonly name: string;
  readonly mimeType: string;
  readonly buffer: Buffer;
}

interface PhotoContent extends ExifContent {
  readonly kind?: Scene['kind'];
  /** As displayed. */
  readonly width: number;
  readonly height: number;
}

/** A JPEG file as a camera would have written it, for `page.setInputFiles`. */
export function photoFile(name: string, content: PhotoContent): UploadedFile {
  const { kind = 'village', width, height, orientation } = content;
  // `size` comes from the stored pixels, since a quarter turn swaps width and height.
  const { data, ...size } = toStoredPixels(drawScene({ kind, number: 4, variant: 0 }, width, height), orientation);
  const jpeg = encode({ ...size, data: Buffer.from(data.buffer) }, 90).data;
  // The first two bytes mark the start of a JPEG; the Exif segment has to follow them directly,
  // before the rest.
  const buffer = Buffer.concat([jpeg.subarray(0, 2), createExifSegment(content), jpeg.subarray(2)]);
  return { name, mimeType: 'image/jpeg', buffer };
}
