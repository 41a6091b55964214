import { Image } from 'react-native';

export interface PictureSize {
  readonly width: number;
  readonly height: number;
}

export const ImageUtil = {
  /** In pixels. Null when the picture can't be loaded. */
  getImageWidthHeight: (uri: string): Promise<PictureSize | null> =>
    new Promise((resolve) => {
      Image.getSize(
        uri,
        (width, height) => resolve(width > 0 && height > 0 ? { width, height } : null),
        () => resolve(null),
      );
    }),
};
