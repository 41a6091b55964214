/*
 * Runs resizing passes over a presentation's slides. Strategies are worked through in list order,
 * and each one picks slides by range and hands them, with their position, to the code that chooses
 * the starting sizes. A changed spine takes a separate path that rescales backgrounds of slide 0
 * alone, deriving the old page size from the new one.
 */
import { AFSize } from '@/engine/base/AFSize';
import { UnitsUtil } from '@/engine/base/UnitsUtil';
import { YolEditorEventLogger } from '@/engine/base/YolEditorEventLogger';
import { RepositoryName } from '@/engine/constants/RepositoryName';
import { SpineUtil } from '@/engine/geometry/SpineUtil';
import { WorkspacePageUtil } from '@/engine/lookup/WorkspacePageUtil';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { AutoScaleActions } from './AutoScaleActions';
import type { AutoScaleConfig } from './AutoScaleConfig';
import { AutoScalePresentationLogic } from './AutoScalePresentationLogic';
import type { AutoScaleOptions } from './AutoScaleSlideActions';
import { AutoScaleSlideRange } from './AutoScaleSlideRange';
import type { AutoScaleStrategyData } from './AutoScaleStrategyData';
import { AutoScaleUtil } from './AutoScaleUtil';

interface Pass extends AutoScaleOptions {
  appModels: EditorSegments;
  config: AutoScaleConfig;
}

/** Fits a presentation to pages that have changed their size. */
export class AutoScalePresentationActions {
  static scaleWithDifferentStrategies({
    strategiesData,
    ...pass
  }: Pass & { strategiesData?: readonly AutoScaleStrategyData[] | null | undefined }): void {
    // A null or undefined list means no pass and no change. The passes share the same models, so a
    // later one sees what an earlier one left.
    for (const strategyData of strategiesData ?? []) {
      AutoScalePresentationActions.scaleWithStrategy({ ...pass, strategyData });
    }
  }

  static scaleWithStrategy({
    appModels,
    config,
    strategyData: { method, slideRange = AutoScaleSlideRange.ALL, slides },
    ...options
  }: Pass & { strategyData: AutoScaleStrategyData }): void {
    // Stays undefined when the strategy names no slides; the range check receives it either way.
    const slideIds = slides?.map(({ slideId }) => slideId);
    // The position in the list is passed on because the page lookups go by index, not by slide id.
    appModels.presentation?.slides.forEach((slide, slideIndex) => {
      if (!AutoScaleUtil.isSlideInSlideRange(slide.id, slideRange, { slideIds }, appModels)) return;
      AutoScalePresentationLogic.executeSlideStrategy(method, config, { slideIndex, slide }, appModels, options);
    });
  }

  /** The cover's backgrounds follow its spine, which the pages have just set to its new width. */
  static scaleAfterSpineChange(previousSpineWidthMM: number, appModels: EditorSegments): void {
    const { presentation, productFamily, project } = appModels;
    const cover = presentation.slides.get(0);
    const page = WorkspacePageUtil.getWorkspacePage(0, appModels);
    if (!page?.contentRectMM || !page.bleedBoxPX) {
      YolEditorEventLogger.handleEvent({
        event: 'Scale after spine change is impossible because of missing (or incomplete) workspace page data',
        level: 'warning',
        trackAsError: true,
      });
      return;
    }
    // Checked after the page, so missing page data is logged even when there is no cover.
    if (!cover) return;
    const newSize = AFSize.from(page.bleedBoxPX);
    const growthMM = SpineUtil.getCurrentCoverSpineWidthMM(project) - previousSpineWidthMM;
    // The page already has its new width, so the old one is found by taking the growth off. A
    // spine going from 10 to 12 mm makes the old size 2 mm narrower, in pixels at the product
    // family's dpi; a shrinking spine gives negative growth and a wider old size. The height is
    // taken as unchanged.
    const oldSize = new AFSize(newSize.width - UnitsUtil.mm2px(growthMM, productFamily.dpi), newSize.height);
    // The paper is as wide as before, and the shape of a theme's photo is told by the paper that it was cropped for.
    const images = cover.background
      .getAllBackgroundImages()
      .filter(({ fileData }) => fileData?.repository !== RepositoryName.THEME_PHOTO);
    AutoScaleActions.scaleSlideBackgrounds(cover, oldSize, newSize, appModels, images);
  }
}
