import { readThumbnail } from '@/platform/simulatedDevice/readThumbnail';
import type { DecodeThumbnail } from './types';

async function fetchPicture(uri: string): Promise<Blob> {
  const response = await fetch(uri);
  if (!response.ok || response.headers.has('x-placeholder')) throw new Error(`The photo ${uri} cannot be decoded.`);
  return response.blob();
}

/** The browser turns the picture by its orientation while it decodes it. */
export const decodeThumbnail: DecodeThumbnail = async (uri, size) => {
  const bitmap = await createImageBitmap((await readThumbnail(uri)) ?? (await fetchPicture(uri)));
  const scale = Math.min(1, size / Math.max(bitmap.width, bitmap.height));
  const [width, height] = [
    Math.max(1, Math.round(bitmap.width * scale)),
    Math.max(1, Math.round(bitmap.height * scale)),
  ];
  const context = new OffscreenCanvas(width, height).getContext('2d', { willReadFrequently: true });
  if (!context) throw new Error('The browser cannot draw pictures.');
  context.drawImage(bitmap, 0, 0, width, height);
  bitmap.close();
  return context.getImageData(0, 0, width, height);
};
