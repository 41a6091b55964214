import type { RectLike, SizeLike } from '@/engine/base/geometryTypes';
import type { LayoutLabelInfo } from '@/engine/smart/records/LayoutLabelInfo';

interface PhotoCollageLayoutPhotoBox {
  photoId: string;
  rect: RectLike;
  /** In degrees, about the middle of the box. */
  rotation: number;
}

interface PhotoCollageLayoutLabelBox {
  rect: RectLike;
  labelInfo: LayoutLabelInfo;
}

/** A finished collage, in pixels of its rectangle. */
export interface PhotoCollageLayout {
  size: SizeLike;
  /** In the order of the photos. */
  photos: PhotoCollageLayoutPhotoBox[];
  labels: PhotoCollageLayoutLabelBox[];
}
