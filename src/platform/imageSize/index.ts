import { Image } from 'react-native';

export interface PictureSize {
  readonly width: number;
  readonly height: number;
}

/** In pixels. Nothing when the picture can't be loaded. */
export const measurePicture = (uri: string): Promise<PictureSize | undefined> =>
  new Promise((resolve) => {
    Image.getSize(
      uri,
      (width, height) => resolve(width > 0 && height > 0 ? { width, height } : undefined),
      () => resolve(undefined),
    );
  });
