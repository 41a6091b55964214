import type { ReactNode } from 'react';
import { Pressable } from 'react-native';
import type { Photo } from '@/stores/photo/Photo';
import { CustomImage } from '@/ui/components/pictures/CustomImage';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { namePhoto } from './namePhoto';
import type { PhotoPress } from './usePhotoPress';

/** Where a cell stands in the grid's content. */
export interface CellPlace {
  /** Of its photo among all of the grid. */
  index: number;
  top: number;
  left: number;
  size: number;
}

export interface PhotoCellProps extends CellPlace {
  photo: Photo;
  /** Only where photos are chosen. */
  isChosen?: boolean;
  isBusy?: boolean;
  press: PhotoPress;
  /** For a picture that is never kept. Browsers keep none of the grid's anyway. */
  cachePolicy?: 'none';
  children: ReactNode;
}

/** In milliseconds. */
const longPressTime = 300;

export const PhotoCell = ({
  photo,
  isChosen,
  isBusy,
  press,
  cachePolicy,
  index,
  top,
  left,
  size,
  children,
}: PhotoCellProps) => (
  <Pressable
    role="button"
    accessibilityLabel={namePhoto(photo, index)}
    aria-selected={isChosen}
    aria-busy={isBusy}
    delayLongPress={longPressTime}
    onPress={() => press.onPress(photo.id)}
    onLongPress={() => press.onLongPress(photo.id)}
    style={{ position: 'absolute', top, left, width: size, height: size, padding: 1 }}
  >
    <CustomImage
      accessibilityLabel={photo.id}
      source={{ uri: photo.uri }}
      displayOptimization="list"
      {...(cachePolicy && { cachePolicy })}
      recyclingKey={photo.id}
      style={{ flex: 1, borderRadius: useTheme().radius[2] }}
    />
    {children}
  </Pressable>
);
