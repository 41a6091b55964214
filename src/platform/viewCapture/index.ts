import { File, Paths } from 'expo-file-system';
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import { captureRef, releaseCapture } from 'react-native-view-shot';
import type { CaptureView } from './types';

export type { CaptureHandle, CaptureOptions, CaptureView } from './types';

/** The capture itself scales only to a width and a height together, and on iPhones that cuts the picture instead. */
export const captureView: CaptureView = async (view, { width, fileName }) => {
  const whole = await captureRef(view, { format: 'jpg', result: 'tmpfile', useRenderInContext: true });
  try {
    const image = await ImageManipulator.manipulate(whole).resize({ width }).renderAsync();
    const picture = new File((await image.saveAsync({ format: SaveFormat.JPEG })).uri);
    await picture.move(new File(Paths.cache, `${fileName}.jpg`), { overwrite: true });
    return picture.uri;
  } finally {
    releaseCapture(whole);
  }
};
