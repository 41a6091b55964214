import type { RectLike } from '@/engine/base/geometryTypes';
import type { WorkspacePart } from '@/engine/constants/WorkspacePart';
import type { WorkspaceSplit } from '@/engine/constants/WorkspaceSplit';
import type { CompData } from '@/engine/model/document/CompData';
import type { ContentImageData } from '@/engine/model/document/ContentImageData';
import type { ContentImageOrnament } from './ContentImageOrnament';

/** How the photo slots that a designer tilted are tilted. Angles are in degrees. */
export interface ImagesRotationInfo {
  /** One angle a tilted slot. */
  rotations: number[];
  /** Tilted slots among all slots of the part. */
  ratioOfCompsWithRotationsToCompsWithout: number;
  maxRotation: number;
}

/**
 * Where photos go in one part of a theme page: the whole slide, or one of its halves.
 *
 * Rectangles are in fractions of the slide's content rectangle. Every slide built from a theme page shares these
 * records, so the ornaments chosen for one slide are what the next one starts from.
 */
export interface ContentImagesBoundingRect {
  /** Where a generated collage goes. */
  rect: RectLike;
  /** The part itself. */
  wholeRect: RectLike;
  /** The designed photo slots stay; otherwise a collage fills `rect`. */
  isFixedImagesCount: boolean;
  isEndPaper: boolean;
  /** The theme slide's own slots, in its order. */
  contentImages: ContentImageData[];
  otherComponents: CompData[];
  /** Components that reach over the fold. */
  sharedComponents: CompData[];
  /** One a photo slot, in the same order. Ornament fitting may leave a slot without one. */
  contentImagesOrnaments: (ContentImageOrnament | null)[];
  /** What all photos of a collage get. */
  contentImageOrnamentToUse: ContentImageOrnament | null;
  /** Between the edge of `rect` and the collage. */
  dynamicLayoutMarginMM: number;
  dynamicLayoutPhotosGapMM: number;
  imagesRotationInfo: ImagesRotationInfo | null;
  /** Null where a universal page shows one photo over a whole slide that has two halves. */
  workspacePart: WorkspacePart | null;
  /** Null in the same case. */
  workspaceSplit: WorkspaceSplit | null;
  /** The place of the first photo slot among the part's components. */
  firstContentImageIndex: number | null;
  hasVarnelLabel: boolean;
}

/** The photo areas of one slide: `both`, or one or two halves. */
export interface SlideContentImagesBoundingRects {
  primary: ContentImagesBoundingRect | null;
  secondary: ContentImagesBoundingRect | null;
  both: ContentImagesBoundingRect | null;
}
