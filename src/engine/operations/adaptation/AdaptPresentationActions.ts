/*
 * Runs the adaptation of a presentation as one fixed sequence on the shared `appModels`, which it
 * changes in place. The places of the components are noted early; then the slide count and the
 * cover are corrected, photos cleared and fixes applied, and only after that is everything scaled
 * with the noted places at hand. The options decide which steps run, and `choosePageCount` turns
 * them into the page count that the slides are corrected to. Page sizes are recorded after the
 * scaling, and the merge of a new theme comes last. The methods hold no state of their own: each
 * passes its result on through the presentation or the project.
 */
import { NumberUtil } from '@/engine/base/NumberUtil';
import { Rect } from '@/engine/base/Rect';
import { SG } from '@/engine/base/SG';
import { UnitsUtil } from '@/engine/base/UnitsUtil';
import { YolEditorEventLogger } from '@/engine/base/YolEditorEventLogger';
import { ProductType } from '@/engine/constants/ProductType';
import { RepositoryName } from '@/engine/constants/RepositoryName';
import { SlideCompType } from '@/engine/constants/SlideCompType';
import { VarnelSettingsConsts } from '@/engine/constants/VarnelSettingsConsts';
import { CompDataPositioningUtil } from '@/engine/geometry/CompDataPositioningUtil';
import { PagesSlideCorrelationsResolver } from '@/engine/geometry/PagesSlideCorrelationsResolver';
import { SpineUtil } from '@/engine/geometry/SpineUtil';
import { WorkspaceDimensionsUtil } from '@/engine/geometry/WorkspaceDimensionsUtil';
import { SlidePositionTypeUtil } from '@/engine/lookup/SlidePositionTypeUtil';
import { WorkspacePageUtil } from '@/engine/lookup/WorkspacePageUtil';
import type { CompData } from '@/engine/model/document/CompData';
import type { ContentImageData } from '@/engine/model/document/ContentImageData';
import type { PresentationModel } from '@/engine/model/document/PresentationModel';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import type { ProjectData } from '@/engine/model/project/ProjectData';
import { CalendarReorderActions } from '@/engine/operations/calendar/CalendarReorderActions';
import { AddRemoveComponentAction } from '@/engine/operations/components/AddRemoveComponentAction';
import { ContentImageActions } from '@/engine/operations/components/ContentImageActions';
import { PresentationLogger } from '@/engine/operations/fixers/PresentationLogger';
import { AdditionalPagesMultiplierResolver } from '@/engine/operations/pages/AdditionalPagesMultiplierResolver';
import { SlidePolicyUtil } from '@/engine/operations/pages/SlidePolicyUtil';
import { AutoScaleConfig } from '@/engine/operations/scaling/AutoScaleConfig';
import { AutoScalePresentationActions } from '@/engine/operations/scaling/AutoScalePresentationActions';
import { AutoScaleSlideActions } from '@/engine/operations/scaling/AutoScaleSlideActions';
import type { AutoScaleStrategyData } from '@/engine/operations/scaling/AutoScaleStrategyData';
import { SlideActions } from '@/engine/operations/slides/SlideActions';
import { SM } from '@/engine/settings/SM';
import { AdaptPresentationCorrectSlidesCountActions } from './AdaptPresentationCorrectSlidesCountActions';
import { AdaptPresentationUtil } from './AdaptPresentationUtil';

/**
 * `choosePageCount` reads these in a fixed priority: a mere change of format counts the present
 * slides, otherwise the old presentation is counted, and only without one does a new project use
 * its own page count.
 */
interface SlidesCountOptions {
  /** Before a change of attributes; where only a format changes, it is the adapted presentation itself. */
  oldPresentation?: PresentationModel | null | undefined;
  /** The slides come straight from a theme, which says nothing about the project's number of pages. */
  isNewProjectCreatedFromTheme?: boolean | undefined;
  /** Only the pages changed their format: the range of pages and the design are what they were. */
  reloadingProjectInsideEditorWhenThemeAndThemeDesignDoesntChangeAndWorkspaceDoes?: boolean | undefined;
}

export interface AdaptPresentationOptions extends SlidesCountOptions {
  appModels: EditorSegments;
  /** A copy from before a change of attributes. */
  oldProjectData?: ProjectData | null | undefined;
  autoscaleStrategiesData: readonly AutoScaleStrategyData[];
  applyMetricPositioning: boolean;
  switchSlideOrderInCalendars?: boolean | undefined;
  /** Takes the customer's work over into a new theme, at the very end. */
  mergeThemeFn?: (() => void) | null | undefined;
}

/** Brings a presentation into line with its project: after it was made from a theme, opened, or given new attributes. */
export class AdaptPresentationActions {
  /**
   * Nothing in here is awaited, so the whole sequence has run by the time the call returns. An
   * error in any step after the guarded first one surfaces as a rejected promise, with the earlier
   * steps already applied.
   */
  static async adaptPresentation(options: AdaptPresentationOptions): Promise<void> {
    const { appModels, oldPresentation, oldProjectData, isNewProjectCreatedFromTheme = false } = options;
    const { presentation } = appModels;

    // A failure here is only written to the console, and the adaptation goes on with the
    // components as they are.
    try {
      AddRemoveComponentAction.updateAfterComponentsAddedOrRemoved(oldPresentation?.getAllComps() ?? [], appModels);
    } catch (error) {
      console.warn('adaptPresentation', error);
    }
    // Has to come before slides are added or removed. The list serves twice: its rects are the
    // state before scaling, and further down it is the old side of the second comparison of
    // components.
    const components = presentation.getAllComps();
    const rects = AdaptPresentationActions.getCompsRectsBeforeRunAutoscaling(components);

    // Any one of these four reasons is enough for both corrections. A project that is merely
    // opened, with its cover in the old proportions, skips them and keeps its slides.
    if (
      isNewProjectCreatedFromTheme ||
      AdaptPresentationUtil.hasWorkspaceChangedOnCover(oldProjectData, appModels) ||
      oldPresentation ||
      options.reloadingProjectInsideEditorWhenThemeAndThemeDesignDoesntChangeAndWorkspaceDoes
    ) {
      AdaptPresentationActions.correctSlidesCountInPresentation(options, appModels);
      // The old side is a shallow copy: only the presentation and the project are swapped, the
      // other segments are shared. Without an old project it stays null or undefined.
      AdaptPresentationActions.correctCoverContentSizes(
        oldProjectData && { ...appModels, presentation: oldPresentation ?? presentation, project: oldProjectData },
        appModels,
      );
    }
    // Comes after the slide count is settled, so that slides added above are put in order too.
    if (options.switchSlideOrderInCalendars) CalendarReorderActions.reorderSlidesToMatchMonths(appModels);
    AdaptPresentationActions.setDefaultBorderColorForCanvas(appModels);
    // For the slides that came and went since.
    AddRemoveComponentAction.updateAfterComponentsAddedOrRemoved(components, appModels);
    // Added slides repeat those of the design, and have to reach past the cut like them.
    for (const added of presentation.getAllComps()) if (!rects.has(added.id)) rects.set(added.id, Rect.from(added));

    // Emptied before the fixers and the scaling, which therefore meet the slots in their final
    // state.
    AdaptPresentationActions.clearPhotosWhenRequired(appModels);
    AdaptPresentationActions.applyPresentationFixesToNewPresentation(appModels);
    if (oldPresentation) AdaptPresentationActions.applyPresentationFixesToOldPresentation(appModels);

    // The map may still hold ids of components that went with their slides; those that were added
    // got their rects above.
    AutoScalePresentationActions.scaleWithDifferentStrategies({
      appModels,
      oldProjectData,
      config: new AutoScaleConfig(isNewProjectCreatedFromTheme),
      strategiesData: options.autoscaleStrategiesData,
      allCompsRectsBeforeRunAutoscaling: rects,
    });
    // Follows the scaling, so that the edges are applied to the places it has produced.
    if (options.applyMetricPositioning) {
      CompDataPositioningUtil.applyMetricEdgesForSlides(presentation.slides, appModels);
    }
    // Only now, because recording earlier would replace the sizes the slides carry before the
    // scaling has run.
    AdaptPresentationActions.recordPageSizes(appModels);
    options.mergeThemeFn?.();
  }

  /**
   * Where slides are bound to the workspace pages, the pages alone give the count and the options
   * are not looked at. Otherwise the count comes from `choosePageCount`.
   */
  static correctSlidesCountInPresentation(options: SlidesCountOptions, appModels: EditorSegments): void {
    const { productFamily, project } = appModels;
    const { productType } = productFamily;
    if (!SlidePolicyUtil.mayDifferFromWorkspacePages(appModels)) {
      PagesSlideCorrelationsResolver.correctSlideCountFromWorkspacePageCount(appModels);
      return;
    }
    const pageCount = choosePageCount(options, appModels);
    if (pageCount === undefined) return;
    const { pagesSettings } = project;
    // Kept within the project's range when it has one: with 20 to 60 pages allowed, 72 becomes 60
    // and 12 becomes 20. Without page settings the number goes through unchanged.
    AdaptPresentationCorrectSlidesCountActions.updateSlideCount(
      pagesSettings ? NumberUtil.cap(pageCount, pagesSettings.pagesFrom, pagesSettings.pagesTo) : pageCount,
      productType,
      appModels,
    );
  }

  /** `oldAppModels` tell how wide the spine was; without them the cover slide does. */
  static correctCoverContentSizes(oldAppModels: EditorSegments | null | undefined, appModels: EditorSegments): void {
    if (!SlidePositionTypeUtil.hasCover(appModels)) return;
    // Worked out first, since the call below needs the former width to scale the cover from.
    const previousSpineWidthMM = SpineUtil.getProperPreviousSpineWidthMM(oldAppModels, appModels);
    SlideActions.recalculateSpineSizeAndAutoScaleCover(previousSpineWidthMM, appModels);
  }

  static setDefaultBorderColorForCanvas({ presentation, productFamily }: EditorSegments): void {
    const { productType } = productFamily;
    const { additionalFields } = presentation;
    const hasBorder = productType === ProductType.CANVAS || productType === ProductType.SIMPLE_PRODUCT;
    // A colour that is already set is kept, so running the adaptation again does not overwrite it.
    if (!hasBorder || additionalFields.borderColor) return;
    const color = SM.settings.defaultCanvasBorderSolidColorInHexFormat;
    // The setting counts only if it is a hex colour; anything else gives way to the constant.
    additionalFields.borderColor = UnitsUtil.isColorHex(color)
      ? color
      : VarnelSettingsConsts.CANVAS_DEFAULT_BORDER_COLOR;
  }

  /** Once: the customer fills the slots again, and the next change must not empty them. */
  static clearPhotosWhenRequired(appModels: EditorSegments): void {
    const { presentation, project } = appModels;
    if (!project.projectSave?.clearPhotosRequired) return;
    for (const { id, fileData } of presentation.getAllComps<ContentImageData>({
      ofType: SlideCompType.CONTENT_IMAGE,
    })) {
      // A slot without file data passes this test as well and is cleaned too; only theme photos
      // are spared.
      if (fileData?.repository !== RepositoryName.THEME_PHOTO) ContentImageActions.cleanImage(id, appModels);
    }
    // Reset after the loop, so an error while cleaning leaves the request standing.
    project.projectSave.clearPhotosRequired = false;
  }

  static applyPresentationFixesToNewPresentation(appModels: EditorSegments): void {
    AdaptPresentationActions.runDefaultPresentationFixers(appModels);
  }

  static runDefaultPresentationFixers(appModels: EditorSegments): void {
    // Without a fixer in `SG` there is no summary, and the method ends without an event. Critical
    // errors are reported but do not stop the adaptation.
    const summary = SG.presentationFixer?.runDefaultFixers({}, appModels);
    if (!summary?.doesCriticalErrorsFound()) return;
    YolEditorEventLogger.handleEvent({
      event: 'Fixing with critical errors',
      level: 'error',
      trackAsError: true,
      data: { errors: summary.getDetailedCriticalFixingErrors() },
    });
  }

  static applyPresentationFixesToOldPresentation(appModels: EditorSegments): void {
    PresentationLogger.run({}, appModels);
  }

  /** A design that was drawn for these very pages needed no scaling, and records them only here. */
  static recordPageSizes(appModels: EditorSegments): void {
    appModels.presentation.slides.forEach((slide, slideIndex) => {
      // Slides and workspace pages are matched by index, so this relies on the slide count and
      // order being final.
      const page = WorkspacePageUtil.getWorkspacePage(slideIndex, appModels);
      const dimensions = WorkspaceDimensionsUtil.getWorkspaceDimensionsFromWorkspacePage(page);
      // A slide whose page yields no dimensions keeps whatever record it had.
      if (dimensions) AutoScaleSlideActions.saveWorkspaceSizesInformation(slide, dimensions);
    });
  }

  /** By component id. Where a component touched the bleed before the change is told by its old place. */
  static getCompsRectsBeforeRunAutoscaling(components: readonly CompData[]): Map<string, Rect> {
    // Ids have to be unique across the presentation: of two components with the same id, only the
    // later rect would remain.
    return new Map(components.map((component) => [component.id, Rect.from(component)]));
  }
}

/** Nothing where the slides stay as many as they are. */
function choosePageCount(
  {
    oldPresentation,
    isNewProjectCreatedFromTheme,
    reloadingProjectInsideEditorWhenThemeAndThemeDesignDoesntChangeAndWorkspaceDoes: hasOnlyNewFormat,
  }: SlidesCountOptions,
  appModels: EditorSegments,
): number | undefined {
  // The change of format wins even if an old presentation is given as well.
  const counted = hasOnlyNewFormat ? appModels.presentation : oldPresentation;
  if (counted) return AdditionalPagesMultiplierResolver.getPageCountOfSlides(counted.slides.length, appModels);
  const { project } = appModels;
  if (!isNewProjectCreatedFromTheme || !project.pagesSettings) return undefined;
  // A page count of 0 is treated like a missing one: with `pagesInitial` at 24, both give 24.
  return project.pageCount || project.pagesSettings.pagesInitial;
}
