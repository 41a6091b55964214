import { use } from 'react';
import type { ImageSlot } from '@/editor/presentation/ImageSlot';
import { percent } from '@/screens/editor/geometry/componentFrame';
import { calculatePhotoRect } from '@/screens/editor/geometry/photoRect';
import { getSizeOnScreen } from '@/screens/editor/geometry/sizeOnScreen';
import { SlideArea } from './SlideArea';

export interface PhotoPlace {
  readonly left: `${number}%`;
  readonly top: `${number}%`;
  readonly width: `${number}%`;
  readonly height: `${number}%`;
  readonly transform?: string;
  /** Of the whole photo, in points; 0 while it is unknown. */
  readonly shorterSide: number;
}

/**
 * Where the whole photo lies so that its slot shows exactly the crop. In fractions of the slot, which needs no
 * measurement for it, and leaves no hairlines where a browser rounds sizes. Without a ratio the photo has the crop's.
 */
export function usePhotoRect(slot: ImageSlot, ratio: number | undefined): PhotoPlace | undefined {
  const area = use(SlideArea);
  const { imageRect, imageRotated, isFlippedHorizontally } = slot;
  // The unit doesn't matter: while the slide's width is unknown, it is 1.
  const { width, height } = getSizeOnScreen(slot.placeOnPage, { ...area, width: area.width || 1 });
  if (!(imageRect.width > 0 && imageRect.height > 0 && width > 0 && height > 0)) return undefined;
  const ratioOfCrop = height / imageRect.height / (width / imageRect.width);
  const photo = { ratio: ratio ?? ratioOfCrop };
  const rect = calculatePhotoRect({ width, height }, { imageRect, imageRotated, photo });
  // The mirror acts on the photo as it was taken, the turn follows.
  const turns = [imageRotated && `rotate(${imageRotated * 90}deg)`, isFlippedHorizontally && 'scaleX(-1)'];
  const transform = turns.filter(Boolean).join(' ');
  return {
    left: percent(rect.x / width),
    top: percent(rect.y / height),
    width: percent(rect.width / width),
    height: percent(rect.height / height),
    ...(transform && { transform }),
    shorterSide: area.width ? Math.min(rect.width, rect.height) : 0,
  };
}
