import type { SizeLike } from '@/engine/base/geometryTypes';
import type { CompData } from '@/engine/model/document/CompData';
import type { ClusterBuildPhoto } from './ClusterBuildPhoto';
import type { ThemePageContentImageRectsName } from './ThemePageContentImageRectsNames';
import type { ThemePageInfo } from './ThemePageInfo';
import type { WorkspacePartAssignment } from './WorkspacePartAssignment';

/** One part of a slide whose collage is being edited. The first three are null where no collage goes. */
export interface LayoutPartData {
  layoutAssigment: WorkspacePartAssignment | null;
  /** The collage's own components: what changes here is on the slide later. */
  layoutComponents: CompData[] | null;
  layoutPhotosData: ClusterBuildPhoto[] | null;
  // Written while the slide is edited. Sizes are in millimetres.
  workspaceName?: ThemePageContentImageRectsName;
  ciIdToClosestCIDistance?: Map<string, SizeLike>;
  /** Only of a part with several photos. */
  smallestGapBetweenContentImages?: SizeLike;
}

/** A slide between the choice of its collages and its building. */
export interface SlideLayoutData {
  primaryLayoutData: LayoutPartData;
  secondaryLayoutData: LayoutPartData;
  bothLayoutData: LayoutPartData;
  themePage: ThemePageInfo;
}
