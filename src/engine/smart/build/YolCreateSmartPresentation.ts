/*
 * Turns a selection of photos into a filled book, working on the documents it is handed. Both
 * `configureParams` and `create` start from the settings of `getPagesSettings`, so the photo
 * limits and the clustering rest on the same page range. `create` fills the cover first, clusters
 * the photos that are left, has the slides built from the clusters, and only then compares the
 * chosen photos with the slots of the presentation. The theme provider goes into a slot of `SG` on
 * the way and stays there afterwards.
 */
import { SG } from '@/engine/base/SG';
import { SlideCompType } from '@/engine/constants/SlideCompType';
import { WorkspaceSplit } from '@/engine/constants/WorkspaceSplit';
import { PagesSlideCorrelationsResolver } from '@/engine/geometry/PagesSlideCorrelationsResolver';
import { SlideUtil } from '@/engine/geometry/SlideUtil';
import { SlidePositionTypeUtil } from '@/engine/lookup/SlidePositionTypeUtil';
import { G } from '@/engine/migration/G';
import type { ContentImageData } from '@/engine/model/document/ContentImageData';
import type { PresentationModel } from '@/engine/model/document/PresentationModel';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import type { PagesSettings } from '@/engine/model/project/PagesSettings';
import { AdditionalPagesMultiplierResolver } from '@/engine/operations/pages/AdditionalPagesMultiplierResolver';
import { MobileUtil } from '@/engine/operations/pages/MobileUtil';
import type { ClusteringParams } from '@/engine/smart/clusters/ClusteringParams';
import { ClusteringTestUtil } from '@/engine/smart/clusters/ClusteringTestUtil';
import { ClusterWithPhotoInEveryPage } from '@/engine/smart/clusters/ClusterWithPhotoInEveryPage';
import { PresentationRangeCalculator } from '@/engine/smart/clusters/PresentationRangeCalculator';
import { SmartMobileInputData } from '@/engine/smart/clusters/SmartMobileInputData';
import type { SmartMobilePhotoCluster } from '@/engine/smart/clusters/SmartMobilePhotoCluster';
import { ContentImagesBoundingRectCreatorOptions } from '@/engine/smart/pages/ContentImagesBoundingRectCreatorOptions';
import { SmartThemePagesProvider } from '@/engine/smart/pages/SmartThemePagesProvider';
import type { ClusteringPhoto } from '@/engine/smart/records/ClusteringPhoto';
import { SmartCoverPhotosUtil } from './SmartCoverPhotosUtil';
import type { SmartCreationParams } from './SmartCreationParams';
import { isMeasured, type MeasuredPhoto, type SmartInputPhoto } from './SmartInputPhoto';
import { PAUSE_MS, SmartManager } from './SmartManager';

/** Makes a whole photobook of a selection of photos. */
export class YolCreateSmartPresentation {
  /** How many photos the book needs. */
  configureParams(segments: EditorSegments): SmartCreationParams {
    const calculator = new PresentationRangeCalculator(
      getPagesSettings(segments),
      PagesSlideCorrelationsResolver.getPagesPerSlide(segments.productFamily),
      SlidePositionTypeUtil.areEndPapersInUse(segments.project),
    );
    // The cover's slots come on top of those that the page range gives, so both limits depend on
    // the cover that the presentation has at this moment.
    const coverSlots = SmartCoverPhotosUtil.getCoverContentImagesCount(segments.presentation);
    return {
      photosLimit: {
        min: calculator.getMinPhotoSlotsForClustersCount(coverSlots),
        max: calculator.getMaxPhotoSlotsForClustersCount(coverSlots),
      },
      isAfterSmart: false,
      unusedPhotosId: [],
    };
  }

  /**
   * Changes the documents in place, also when it fails halfway: the caller then drops them and fills a new project
   * without it. `onProgress` is told 0.33 and 0.66.
   */
  async create<T extends EditorSegments & { smart?: SmartCreationParams }>(
    segments: T,
    photos: readonly SmartInputPhoto[],
    onProgress?: (fraction: number) => void,
  ): Promise<T & { smart: SmartCreationParams }> {
    // Limits that came with the segments are kept. Otherwise they are worked out here, before the
    // cover and the slides change what they are counted from.
    const smart = segments.smart ?? this.configureParams(segments);
    // Fetched before any photo is placed, so that missing page settings stop the creation while
    // the documents are still untouched.
    const pagesSettings = getPagesSettings(segments);
    // Whoever asked for the book has just changed the screen, which is to be seen first.
    await MobileUtil.sleep(PAUSE_MS);
    // In its slot only once it is complete: the cover is read with the provider of the creation before.
    const themeProvider = new SmartThemePagesProvider(new ContentImagesBoundingRectCreatorOptions(), segments);
    SG.smartThemePageProvider = themeProvider;
    await MobileUtil.sleep(PAUSE_MS);

    // A photo without a size was deleted since it was chosen.
    const remaining = SmartCoverPhotosUtil.setCoverPhotos(photos.filter(isMeasured), segments);
    // Only the photos that the cover left over are clustered; passing the whole selection would
    // show the cover's photos a second time. The page settings are the object that
    // `getPagesSettings` has already cut to a reachable number of pages.
    const inputData = new SmartMobileInputData({
      themeProvider,
      pagesSettings,
      pagesPerSlide: PagesSlideCorrelationsResolver.getPagesPerSlide(segments.productFamily),
      areEndPapersInUse: SlidePositionTypeUtil.areEndPapersInUse(segments.project),
      arePagesJoined: segments.project.blockWorkspace?.splitType === WorkspaceSplit.JOINED,
      photos: remaining.map(toClusteringPhoto),
    });
    const manager = new SmartManager(inputData);
    // The algorithm has to be chosen before `performClustering` runs, as the clusters are read
    // from its result in the same chain.
    manager.setClusteringAlgorithm(ClusterWithPhotoInEveryPage);
    const clusters = manager.performClustering().getClusters();
    // Awaited, because the unused photos and the statistics below are both read from the finished
    // slides.
    await manager.buildProduct(clusters, segments, onProgress);

    // Compared with the full selection and not with the measured photos: one that was dropped for
    // want of a size is thus reported as unused too.
    const unusedPhotosId = this.getUnusedPhotosId(photos, segments.presentation);
    this.logSmartStats(inputData.getClusteringParams(), clusters, pagesSettings, segments);
    // A new outer object around the same documents. The photo limits carry over from `smart`,
    // while the flag and the list of unused photos replace what an earlier creation left there.
    return { ...segments, smart: { ...smart, isAfterSmart: true, unusedPhotosId } };
  }

  /** A photo that was chosen twice and is shown once stays in the list once. */
  getUnusedPhotosId(photos: readonly SmartInputPhoto[], presentation: PresentationModel): string[] {
    // One entry for each choice, not for each different photo. With a, a, b chosen and a shown
    // once, one a is struck off and the answer is a, b.
    const unused = photos.map(({ id }) => id);
    for (const { fileData } of presentation.getAllComps<ContentImageData>({ ofType: SlideCompType.CONTENT_IMAGE })) {
      // Empty slots, and photos that are shown more often than they were chosen, give -1 and are
      // passed over. Without the check below, `splice(-1, 1)` would strike off the last photo of
      // the list instead.
      const index = fileData?.id ? unused.indexOf(fileData.id) : -1;
      if (index >= 0) unused.splice(index, 1);
    }
    return unused;
  }

  logSmartStats(
    params: ClusteringParams,
    clusters: readonly SmartMobilePhotoCluster[],
    pagesSettings: PagesSettings,
    segments: EditorSegments,
  ): void {
    // The empty first entry moves the statistics to a line of their own below the label, and the
    // later one parts the totals from the list of clusters.
    const lines = [
      '',
      ClusteringTestUtil.getClusterStats(params.photos, clusters, pagesSettings),
      ClusteringTestUtil.getProjectStats(segments),
      ClusteringTestUtil.getClusterParamsLog(params),
      '',
      ClusteringTestUtil.getClusterCountByTypeLog(clusters),
      ClusteringTestUtil.getClusterLog(clusters),
    ];
    console.log('[Smart] [Clustering]', `${lines.join('\n')}\n\n`);
    G.smartAnalyticsAndDebug.simplifyLogData();
  }
}

/**
 * The page range that a book can really have. It throws when the segments yield no settings, so
 * callers needn't check for that.
 */
function getPagesSettings(segments: EditorSegments): PagesSettings {
  const pagesSettings = SlideUtil.getFixedPagesSettings(segments);
  if (!pagesSettings) throw new Error('Invalid pages settings');
  if (AdditionalPagesMultiplierResolver.shouldRespectAdditionalPagesMultiplierWhileSlidesAdding(segments)) {
    // The last step can fall short of the most pages.
    const pageCounts = AdditionalPagesMultiplierResolver.getAvailablePagesConfiguration(segments);
    // With 20 to 42 pages in steps of 4, the counts run 20, 24 and so on up to 40, so 40 replaces
    // 42. Left at 42, the range would promise room for photos on pages that can't be added. An
    // empty list of counts leaves the setting as it is.
    pagesSettings.pagesTo = pageCounts.at(-1) ?? pagesSettings.pagesTo;
  }
  return pagesSettings;
}

/**
 * Fills in what a photo may lack, since clustering expects each field. Photos without a creation
 * time all get time 0, so their times can't tell them apart.
 */
function toClusteringPhoto({ id, uri, creationTime, colorScore, width, height }: MeasuredPhoto): ClusteringPhoto {
  return {
    id,
    name: uri ?? '',
    exifCreateTime: { createTimeMs: creationTime ?? 0 },
    colorScore: { dominant: colorScore ?? '' },
    size: { height, width },
  };
}
