import { File } from 'expo-file-system';
import { SaveFormat } from 'expo-image-manipulator';
import { decode } from 'jpeg-js';
import { openPicture } from '@/platform/imageManipulation/openPicture';
import type { DecodeThumbnail } from './types';

/** The system makes a small JPEG, already turned by its orientation, and the script reads its pixels. */
export const decodeThumbnail: DecodeThumbnail = async (uri, size) => {
  const context = openPicture(uri);
  try {
    let image = await context.resize({ width: size }).renderAsync();
    if (image.height > size) image = await context.resize({ height: size }).renderAsync();
    const file = new File((await image.saveAsync({ compress: 0.9, format: SaveFormat.JPEG })).uri);
    try {
      return decode(await file.bytes(), { useTArray: true });
    } finally {
      file.delete();
    }
  } finally {
    // It holds the whole photo, which the script's own memory does not show: a run over thousands would end the app.
    context.release();
  }
};
