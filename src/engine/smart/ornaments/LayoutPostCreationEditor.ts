import { YolEditorEventLogger } from '@/engine/base/YolEditorEventLogger';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import type { SmartThemePagesProvider } from '@/engine/smart/pages/SmartThemePagesProvider';
import type { LayoutPartData, SlideLayoutData } from '@/engine/smart/records/SlideLayoutData';
import { ThemePageType } from '@/engine/smart/records/ThemePageType';
import { DynamicFrameExtender } from './DynamicFrameExtender';
import { DynamicLayoutOrnamentsModifier } from './DynamicLayoutOrnamentsModifier';
import { DynamicLayoutSinglePhotoModifier } from './DynamicLayoutSinglePhotoModifier';
import { LayoutOrnamentsFitCalculator } from './LayoutOrnamentsFitCalculator';
import { OrnamentsApplier } from './OrnamentsApplier';
import type { SlideLayoutModification } from './SlideLayoutModification';

interface LayoutPostCreationEditorParams {
  /** Lets a lone photo fill its part up to the edge of the paper. */
  stretchSinglePhotoOnEmptyDynamicLayout: boolean;
  /** Gives photos of collages the frames and masks of the theme. */
  addNewFrames: boolean;
  /** Also looks for one frame that suits all photos of a part. */
  normalizeFrames: boolean;
  /** Lone photos of a lower resolution keep their size. */
  photoDpiWarning: number;
  themePageProvider: SmartThemePagesProvider;
  disableCoverEdition: boolean;
}

/** Gives the chosen collages of a slide their finish. */
export class LayoutPostCreationEditor {
  /** Whether the photos of the latest slide have ornaments of their own. */
  layoutModified = false;
  private readonly layoutOrnamentsFitCalculator: LayoutOrnamentsFitCalculator;
  private readonly modificationCallbacksList: SlideLayoutModification[];

  constructor(private readonly params: LayoutPostCreationEditorParams) {
    this.layoutOrnamentsFitCalculator = new LayoutOrnamentsFitCalculator(
      params.themePageProvider.getAllOrnamentsData(),
    );
    this.modificationCallbacksList = this.setupAvailableModifications();
  }

  /** Changes the collages in place. A failure leaves the slide as it is by then, and the book goes on. */
  applySlideModifications(slideLayoutData: SlideLayoutData, appModels: EditorSegments): void {
    if (this.params.disableCoverEdition && slideLayoutData.themePage.pageType === ThemePageType.COVER) return;
    this.layoutModified = false;
    try {
      this.layoutOrnamentsFitCalculator.setupDataForSlide(slideLayoutData, appModels);
      for (const modification of this.modificationCallbacksList) {
        modification.modifySlideLayouts(slideLayoutData, appModels);
      }
    } catch (error) {
      YolEditorEventLogger.handleEvent({
        event: '[autocreation] smart LayoutPostCreationEditor error',
        error,
        level: 'warning',
        trackAsError: true,
        showInConsole: true,
      });
    }
  }

  private setupAvailableModifications(): SlideLayoutModification[] {
    const { params, layoutOrnamentsFitCalculator } = this;
    const collaborators = { themePageProvider: params.themePageProvider, layoutOrnamentsFitCalculator };
    const modifications: SlideLayoutModification[] = [];
    if (params.stretchSinglePhotoOnEmptyDynamicLayout) {
      modifications.push(new DynamicLayoutSinglePhotoModifier(params.photoDpiWarning));
    }
    if (!params.addNewFrames) return modifications;
    modifications.push(new DynamicLayoutOrnamentsModifier(collaborators));
    if (params.normalizeFrames) modifications.push(new DynamicFrameExtender(collaborators));
    modifications.push(new OrnamentsApplier(layoutOrnamentsFitCalculator, this.onSuccessfulModificationCallback));
    return modifications;
  }

  private readonly onSuccessfulModificationCallback = (part: LayoutPartData): void => {
    this.layoutModified = true;
    this.layoutOrnamentsFitCalculator.resizeCIsForComplexOrnaments(part);
  };
}
