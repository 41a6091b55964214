import type { ReactNode } from 'react';
import { Pressable } from 'react-native';
import { CustomImage } from '@/ui/components/pictures/CustomImage';
import { useTheme } from '@/ui/theme/ThemeProvider';
import type { PhotoPress } from './usePhotoPress';

/** Where a cell stands in the grid's content. */
export interface CellPlace {
  top: number;
  left: number;
  size: number;
}

export interface PhotoCellProps extends CellPlace {
  photoId: string;
  uri: string;
  press: PhotoPress;
  /** For a picture that is never kept. Browsers keep none of the grid's anyway. */
  cachePolicy?: 'none';
  children: ReactNode;
}

/** In milliseconds. */
const longPressTime = 300;

export const PhotoCell = ({ photoId, uri, press, cachePolicy, top, left, size, children }: PhotoCellProps) => (
  <Pressable
    role="button"
    accessibilityLabel={photoId}
    delayLongPress={longPressTime}
    onPress={() => press.onPress(photoId)}
    onLongPress={() => press.onLongPress(photoId)}
    style={{ position: 'absolute', top, left, width: size, height: size, padding: 1 }}
  >
    <CustomImage
      source={{ uri }}
      displayOptimization="list"
      {...(cachePolicy && { cachePolicy })}
      recyclingKey={photoId}
      style={{ flex: 1, borderRadius: useTheme().radius[2] }}
    />
    {children}
  </Pressable>
);
