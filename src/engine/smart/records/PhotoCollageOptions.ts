import type { SizeLike } from '@/engine/base/geometryTypes';
import type { ImagesRotationInfo } from './ContentImagesBoundingRect';
import type { LayoutLabelInfo } from './LayoutLabelInfo';

/** What one request for collages asks for. */
export interface PhotoCollageOptions {
  /** The rectangle to fill. */
  boundingRectSizePx: SizeLike;
  /** Half of the gap between two photos. */
  paddingPx: number;
  /** Between the rectangle's edge and the collage. */
  marginPx: number;
  projectDPI: number;
  slideId: string;
  imagesRotationInfo: ImagesRotationInfo | null;
  /** The label styles of the slide's theme page. */
  labelsInfoFromTheme: LayoutLabelInfo[];
  /** The page's content rectangle. */
  workspaceSizePx: SizeLike;
  /** The theme page has a text label here already. */
  hasVarnelLabel: boolean;
}
