import type { StoredPhoto } from '@/platform/simulatedDevice/LibraryStorage';
import { encodePixels, fitShorterSide } from '@/platform/simulatedDevice/worker/pictures';
import { drawScene } from './drawScene';
import { createExifSegment } from './exifSegment';
import type { Pixels } from './Painter';
import { sceneOf } from './Scene';

type Sample = Pick<StoredPhoto, 'seed' | 'width' | 'height' | 'orientation' | 'location' | 'creationTime'>;

const draw = ({ seed = 0 }: Sample, { width, height }: { width: number; height: number }): Pixels =>
  drawScene(sceneOf(seed), width, height);

/** The picture as displayed, with a shorter side of `shorter` pixels. */
export const drawSample = (photo: Sample, shorter: number): Promise<Blob> =>
  encodePixels(draw(photo, fitShorterSide(photo, shorter)));

/**
 * Turns a picture the way a camera would have stored it, so that the orientation's code turns it back. Codes above
 * 4 swap the sides.
 */
export function toStoredPixels(shown: Pixels, orientation = 1): Pixels {
  if (orientation === 1) return shown;
  const [width, height] = orientation > 4 ? [shown.height, shown.width] : [shown.width, shown.height];
  const from = new Uint32Array(shown.data.buffer);
  const to = new Uint32Array(width * height);
  const isMirroredAcross = [2, 3, 7, 8].includes(orientation);
  const isMirroredDown = [3, 4, 6, 7].includes(orientation);
  for (let y = 0; y < height; y += 1) {
    const down = isMirroredDown ? height - 1 - y : y;
    for (let x = 0; x < width; x += 1) {
      const across = isMirroredAcross ? width - 1 - x : x;
      to[y * width + x] = from[orientation > 4 ? across * shown.width + down : down * shown.width + across] ?? 0;
    }
  }
  return { width, height, data: new Uint8ClampedArray(to.buffer) };
}

/** The whole file, as a camera would have written it. */
export async function createSampleFile(photo: Sample): Promise<Blob> {
  const jpeg = await encodePixels(toStoredPixels(draw(photo, photo), photo.orientation));
  if (!photo.orientation) return jpeg;
  const markerLength = 2;
  const exif = createExifSegment({ ...photo, orientation: photo.orientation });
  return new Blob([jpeg.slice(0, markerLength), exif, jpeg.slice(markerLength)], { type: jpeg.type });
}
