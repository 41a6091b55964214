import { dump, insert, load, TagValues } from 'piexif-ts/dist/piexif.js';
import type { PhotoFiles, StoredPhoto } from '@/platform/simulatedDevice/LibraryStorage';
import { thumbnailWidth } from '@/platform/simulatedDevice/photoAddress';
import { shrink } from '@/platform/simulatedDevice/worker/pictures';

/** The code after another quarter turn to the right. Codes of both rows show the same pixels, one row mirrored. */
const turns = [
  [1, 6, 3, 8],
  [2, 7, 4, 5],
] as const;

export function turnRight(orientation = 1): number {
  const row = turns.find((codes) => codes.some((code) => code === orientation)) ?? turns[0];
  return row[(row.findIndex((code) => code === orientation) + 1) % row.length] ?? 1;
}

/** The notes of the camera stand before the pixels, in a piece small enough to be handled as text. */
const headLength = 1024 * 1024;

async function writeOrientation(file: Blob, orientation: number): Promise<Blob> {
  const bytes = new Uint8Array(await file.slice(0, headLength).arrayBuffer());
  let head = '';
  for (const byte of bytes) head += String.fromCharCode(byte);
  const exif = load(head);
  exif['0th'] = { ...exif['0th'], [TagValues.ImageIFD.Orientation]: orientation };
  const turned = insert(dump(exif), head);
  return new Blob([Uint8Array.from(turned, (character) => character.charCodeAt(0)), file.slice(headLength)], {
    type: 'image/jpeg',
  });
}

/** Turns a photo by a quarter to the right, as phones do it: the pixels stay, and the file says how to hold them. */
export async function turnPhoto(
  photo: StoredPhoto,
  file: Blob | undefined,
  now: number,
): Promise<{ photo: StoredPhoto; files?: PhotoFiles }> {
  const orientation = turnRight(photo.orientation);
  const turned = {
    ...photo,
    orientation,
    width: photo.height,
    height: photo.width,
    modificationTime: Math.max(now, photo.modificationTime + 1),
    revision: (photo.revision ?? 0) + 1,
    exif: { ...photo.exif, Orientation: orientation },
  };
  if (!file) return { photo: turned };
  const original = await writeOrientation(file, orientation);
  return {
    photo: { ...turned, size: original.size },
    files: { original, thumbnail: await shrink(original, thumbnailWidth) },
  };
}
