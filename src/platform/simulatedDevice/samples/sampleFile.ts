/*
 * Turns the seed of a sample photo into a JPEG, either small and upright for display or whole as a
 * camera's file. Both ways share draw, which takes a landscape where the seed stands for one and a
 * drawn scene otherwise.
 */
import type { StoredPhoto } from '@/platform/simulatedDevice/LibraryStorage';
import { encodePixels, fitShorterSide, type PictureSize } from '@/platform/simulatedDevice/worker/pictures';
import { drawScene } from './drawScene';
import { drawShot } from './drawShot';
import { createExifSegment } from './exifSegment';
import type { Pixels } from './Painter';
import { sceneOf } from './Scene';
import { shotOf } from './Shot';
import { toStoredPixels } from './toStoredPixels';

type Sample = Pick<
  StoredPhoto,
  'seed' | 'width' | 'height' | 'orientation' | 'location' | 'creationTime' | 'isDamaged'
>;

async function draw({ seed = 0 }: Sample, size: PictureSize): Promise<Pixels> {
  const shot = shotOf(seed);
  return shot ? drawShot(shot, size) : drawScene(sceneOf(seed), size.width, size.height);
}

/** The picture as displayed, with a shorter side of `shorter` pixels. */
export const drawSample = async (photo: Sample, shorter: number): Promise<Blob> =>
  encodePixels(await draw(photo, fitShorterSide(photo, shorter)));

/** The whole file, as a camera would have written it. */
export async function createSampleFile(photo: Sample): Promise<Blob> {
  // The pixels are turned against the orientation, so that a reader who follows the EXIF code sees
  // them upright again.
  const jpeg = await encodePixels(toStoredPixels(await draw(photo, photo), photo.orientation));
  // Its transfer broke off after the first bytes.
  if (photo.isDamaged) return jpeg.slice(0, 2000, jpeg.type);
  // Without an orientation the file gets no EXIF at all, so it tells neither time nor place.
  if (!photo.orientation) return jpeg;
  const markerLength = 2;
  const exif = createExifSegment({ ...photo, orientation: photo.orientation });
  return new Blob([jpeg.slice(0, markerLength), exif, jpeg.slice(markerLength)], { type: jpeg.type });
}
