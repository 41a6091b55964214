import type { EditorSegments } from '@/engine/model/EditorSegments';
import type { SmartThemePagesProvider } from '@/engine/smart/pages/SmartThemePagesProvider';
import type { LayoutPartData, SlideLayoutData } from '@/engine/smart/records/SlideLayoutData';
import { themePageContentImageRectsNames } from '@/engine/smart/records/ThemePageContentImageRectsNames';
import type { ThemePageInfo } from '@/engine/smart/records/ThemePageInfo';
import type { LayoutOrnamentsFitCalculator } from './LayoutOrnamentsFitCalculator';
import { getLayoutParts, type SlideLayoutModification } from './SlideLayoutModification';

interface Collaborators {
  themePageProvider: SmartThemePagesProvider;
  layoutOrnamentsFitCalculator: LayoutOrnamentsFitCalculator;
}

/** Proposes an ornament of the theme for each photo of a collage. */
export class DynamicLayoutOrnamentsModifier implements SlideLayoutModification {
  constructor(private readonly collaborators: Collaborators) {}

  modifySlideLayouts(slideLayoutData: SlideLayoutData, appModels: EditorSegments): void {
    const { themePageProvider, layoutOrnamentsFitCalculator } = this.collaborators;
    const themePage = themePageProvider.getThemePageForSlideWithHistoryLookup(slideLayoutData.themePage.slide.id);
    const parts = getLayoutParts(slideLayoutData);
    const hasFullPhoto = parts.some((part) => part.layoutAssigment?.singlePhotoStretchedToWholeSlide);
    parts.forEach((part, position) => {
      part.workspaceName = themePageContentImageRectsNames[position];
      const rect = part.layoutAssigment?.contentImagesBoundingRect;
      if (!rect || !themePage || !this.shouldModifyWorkspacePart(part, themePage)) return;
      rect.contentImagesOrnaments = layoutOrnamentsFitCalculator.getOrnamentsBestRecommendation(
        part,
        themePage,
        hasFullPhoto,
        appModels,
      );
    });
  }

  private shouldModifyWorkspacePart({ layoutAssigment }: LayoutPartData, { creationSource }: ThemePageInfo): boolean {
    if (!layoutAssigment || layoutAssigment.singlePhotoStretchedToWholeSlide) return false;
    if (creationSource.baseThemePageId) return true;
    return !layoutAssigment.contentImagesBoundingRect?.contentImagesOrnaments.some((ornament) => ornament?.maskId);
  }
}
