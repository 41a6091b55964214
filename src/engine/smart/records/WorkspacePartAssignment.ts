import type { ContentImagesBoundingRect } from './ContentImagesBoundingRect';

/** How one part of a slide is filled. */
export interface WorkspacePartAssignment {
  /** The chosen collage; null where the designed photo slots stay. */
  layoutAssetId: string | null;
  /** The collage's components as they are written; null where the designed photo slots stay. */
  layoutJSON: string | null;
  /** Photo ids by the ids of their slots. */
  componentsMap: Map<string, string>;
  /** The theme page's record, with the ornaments of this slide; null where the designed photo slots stay. */
  contentImagesBoundingRect: ContentImagesBoundingRect | null;
  /** The part's only photo fills it up to the bleed. */
  singlePhotoStretchedToWholeSlide: boolean;
}
