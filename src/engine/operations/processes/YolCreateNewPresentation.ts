/*
 * Turns the designs of a project's themes into a presentation that fits the project's own pages.
 * The order of steps matters: the design is fetched, its assets are listed, the page rectangles
 * are calculated, and only then are the slides scaled from the theme's pages to the project's.
 * Products whose page count follows the photos get all possible slides at first and are cut down
 * by a second call, once the photos are known.
 */
import { ProductType } from '@/engine/constants/ProductType';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { EditorTypeUtil } from '@/engine/model/product/EditorTypeUtil';
import type { ProjectData } from '@/engine/model/project/ProjectData';
import { AdaptPresentationActions } from '@/engine/operations/adaptation/AdaptPresentationActions';
import { MobileSlideUtil } from '@/engine/operations/pages/MobileSlideUtil';
import { MobileUtil } from '@/engine/operations/pages/MobileUtil';
import { AutoScaleMethod } from '@/engine/operations/scaling/AutoScaleMethod';
import { AutoScaleSlideRange } from '@/engine/operations/scaling/AutoScaleSlideRange';
import type { EditorApi } from '@/engine/ports/EditorApi';
import { SM } from '@/engine/settings/SM';
import { GetThemeProcess } from './GetThemeProcess';
import { ListAllAssetsProcess } from './ListAllAssetsProcess';
import { SlideCountActions } from './SlideCountActions';

/** Builds a project's first presentation from the designs of its themes. */
export class YolCreateNewPresentation {
  static async create(
    { product, productFamily }: Pick<EditorSegments, 'product' | 'productFamily'>,
    project: ProjectData,
    editorApi: EditorApi,
  ): Promise<EditorSegments> {
    const isPageCountFromPhotos = MobileSlideUtil.isPhotoCountControlMode(productFamily);
    const presentation = await GetThemeProcess.getPresentation(project, productFamily, editorApi);
    const appModels: EditorSegments = { product, presentation, project, productFamily };

    await ListAllAssetsProcess.listAssets(presentation, project, editorApi);
    MobileUtil.calculateWorkspaceRects(appModels);
    await AdaptPresentationActions.adaptPresentation({
      appModels,
      applyMetricPositioning: productFamily.productType !== ProductType.PRINTS,
      autoscaleStrategiesData: [
        {
          method: AutoScaleMethod.FROM_THEME_DESIGN_WORKSPACE_TO_PROJECT_WORKSPACE,
          slideRange: AutoScaleSlideRange.ALL,
        },
      ],
      isNewProjectCreatedFromTheme: !isPageCountFromPhotos,
    });
    // Only now: the prints made from the first slide need its assets, and its size on the project's pages.
    if (EditorTypeUtil.isThemedPrints(productFamily)) GetThemeProcess.adaptPresentationForThemedPrints(appModels);
    if (isPageCountFromPhotos) SlideCountActions.prepareFullSlidePresentation(appModels);
    // Read at the end, when the listing has put this presentation's lists into the global
    // catalogue.
    return { ...appModels, assets: SM.assets };
  }

  /** For products that get as many pages as the chosen photos need. */
  static trimPresentationToDesiredSlidesCount(segments: EditorSegments, selectedPhotos: readonly unknown[]): void {
    // With one photo slot on each slide, 5 photos need 4 slides before the last and the last
    // itself, so 5, which is then adjusted to a count that the page range allows. No photos at all
    // still ask for one slide.
    SlideCountActions.setDesiredSlidesCountBySelectedPhotos(selectedPhotos, segments);
  }
}
