import type { EditorSegments } from '@/engine/model/EditorSegments';
import type { LayoutPostCreationEditor } from '@/engine/smart/ornaments/LayoutPostCreationEditor';
import type { SmartThemePagesProvider } from '@/engine/smart/pages/SmartThemePagesProvider';
import type { ThemePageLimiter } from '@/engine/smart/pages/ThemePageLimiter';
import type { ClusterBuildPhoto } from '@/engine/smart/records/ClusterBuildPhoto';
import type { SlidePositionInfo } from '@/engine/smart/records/SlidePositionInfo';
import type { SlotAndPhotoStacking } from '@/engine/smart/records/SlotAndPhotoStacking';
import type { ThemePageBasedSlideBuildData } from '@/engine/smart/records/ThemePageBasedSlideBuildData';
import type { DynamicLayoutGenerator } from '@/engine/smart/scoring/DynamicLayoutGenerator';
import type { LayoutErrorCalculator } from '@/engine/smart/scoring/LayoutErrorCalculator';
import type { ThemePageErrorCalculator } from '@/engine/smart/scoring/ThemePageErrorCalculator';
import type { AssignmentTools, CollagesCountFunction } from './AssignmentTools';
import { createSlideBuildDataForWholeSlide } from './themePageAssignment';

/** Chooses the design of every slide of one book: its theme page, and what goes where on it. */
export class AssignThemePageToCluster {
  private readonly tools: AssignmentTools;

  constructor(
    themePageProvider: SmartThemePagesProvider,
    themePageErrorCalculator: ThemePageErrorCalculator,
    layoutErrorCalculator: LayoutErrorCalculator,
    dynamicLayoutGenerator: DynamicLayoutGenerator,
    slotAndPhotosStacking: SlotAndPhotoStacking,
    themePageLimiter: ThemePageLimiter,
    layoutPostCreationEditor: LayoutPostCreationEditor,
  ) {
    this.tools = {
      themePageProvider,
      themePageErrorCalculator,
      layoutErrorCalculator,
      dynamicLayoutGenerator,
      slotAndPhotosStacking,
      themePageLimiter,
      layoutPostCreationEditor,
    };
  }

  /** Null for a cover, which is never rebuilt, and where the theme has no page for the slide's place in the book. */
  createSlideBuildDataForWholeSlide(
    photos: ClusterBuildPhoto[],
    positionInfo: SlidePositionInfo,
    getCollagesCount: CollagesCountFunction,
    appModels: EditorSegments,
  ): ThemePageBasedSlideBuildData | null {
    return createSlideBuildDataForWholeSlide(this.tools, photos, positionInfo, getCollagesCount, appModels);
  }
}
