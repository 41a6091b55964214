/*
 * Groups the photos of the input into clusters, then fills a book with them, one slide at a time.
 * The caller sets an algorithm, runs the clustering and hands the resulting clusters to the build
 * step, which brings the book to the right number of slides before it picks a design for a cluster
 * and builds on it. Both halves share the input data and one page limiter, so the photo ranges
 * that shape the clusters come from the same limits that the design assignment works with. The
 * build step changes the given documents and pauses between slides.
 */
import { SlidePositionTypeUtil } from '@/engine/lookup/SlidePositionTypeUtil';
import { WorkspacePageUtil } from '@/engine/lookup/WorkspacePageUtil';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { MobileUtil } from '@/engine/operations/pages/MobileUtil';
import { VarnelPresentationUtil } from '@/engine/operations/processes/VarnelPresentationUtil';
import { SlideActions } from '@/engine/operations/slides/SlideActions';
import type { ClusteringAlgorithm } from '@/engine/smart/clusters/ClusteringAlgorithm';
import type { ClusteringParams } from '@/engine/smart/clusters/ClusteringParams';
import { DefaultClusterCollectionOperations } from '@/engine/smart/clusters/DefaultClusterCollectionOperations';
import { fitClustersToDesigns, type PhotosOfDesigns } from '@/engine/smart/clusters/fitClustersToDesigns';
import { SmartClusteringMode } from '@/engine/smart/clusters/SmartClusteringMode';
import type { SmartMobileInputData } from '@/engine/smart/clusters/SmartMobileInputData';
import type { SmartMobilePhotoCluster } from '@/engine/smart/clusters/SmartMobilePhotoCluster';
import { SmartMobilePhotoClusterCollection } from '@/engine/smart/clusters/SmartMobilePhotoClusterCollection';
import { LayoutPostCreationEditor } from '@/engine/smart/ornaments/LayoutPostCreationEditor';
import { ThemePageLimiter } from '@/engine/smart/pages/ThemePageLimiter';
import type { ClusterBuildPhoto } from '@/engine/smart/records/ClusterBuildPhoto';
import type { SlidePositionInfo } from '@/engine/smart/records/SlidePositionInfo';
import { SlotAndPhotoStacking, SlotAndPhotoStackingMode } from '@/engine/smart/records/SlotAndPhotoStacking';
import { ThemePageType } from '@/engine/smart/records/ThemePageType';
import { GenerateCollageStrategy } from '@/engine/smart/scoring/GenerateCollageStrategy';
import { LayoutErrorCalculator } from '@/engine/smart/scoring/LayoutErrorCalculator';
import { LayoutErrorCalculatorWeights } from '@/engine/smart/scoring/LayoutErrorCalculatorWeights';
import { SmartDynamicLayoutGenerator } from '@/engine/smart/scoring/SmartDynamicLayoutGenerator';
import { ThemePageErrorCalculator } from '@/engine/smart/scoring/ThemePageErrorCalculator';
import { ThemePageErrorCalculatorWeights } from '@/engine/smart/scoring/ThemePageErrorCalculatorWeights';
import { AssignThemePageToCluster } from './AssignThemePageToCluster';
import { DefaultSmartPageBuildStrategy } from './DefaultSmartPageBuildStrategy';
import { ThemePageBasedSlideBuilder } from './ThemePageBasedSlideBuilder';

/** Long enough for the progress view to be drawn between two steps. */
export const PAUSE_MS = 1;

/** The two heavy steps of one automatic creation: grouping the photos, and building the book a slide at a time. */
export class SmartManager {
  /**
   * Null until setClusteringAlgorithm is called; performClustering throws in that state, while
   * buildProduct doesn't need it.
   */
  private clusteringAlgorithm: ClusteringAlgorithm | null = null;
  /**
   * Shared on purpose: a second limiter with other parameters could allow cluster sizes here that
   * the assignment of designs then judges by different ranges.
   */
  private readonly themePageLimiter: ThemePageLimiter;

  /**
   * The photos per page are read once, here, whereas the clustering parameters are read anew at
   * each performClustering call.
   */
  constructor(private readonly inputData: SmartMobileInputData) {
    this.themePageLimiter = new ThemePageLimiter({
      photosPerPage: inputData.getCalculatedPhotosPerPage(),
      clusteringMode: SmartClusteringMode.USE_ALL_PHOTOS,
    });
  }

  /**
   * Takes the class, not an instance, so each call starts with a fresh algorithm and drops the one
   * set before. Clustering twice without another call here runs buildAlgorithm again on the same
   * instance.
   */
  setClusteringAlgorithm(Algorithm: new () => ClusteringAlgorithm): void {
    this.clusteringAlgorithm = new Algorithm();
  }

  performClustering(): SmartMobilePhotoClusterCollection {
    if (!this.clusteringAlgorithm) throw new Error('No clustering algorithm is set');
    const params = this.inputData.getClusteringParams();
    const collection = new SmartMobilePhotoClusterCollection(params.photos);
    this.clusteringAlgorithm.buildAlgorithm(collection, params, new DefaultClusterCollectionOperations());
    // The algorithm's own result is what goes on from here, not the collection that was handed to
    // it.
    const clusters = this.clusteringAlgorithm.performClustering();
    // Has to come after the grouping and before the return. No result is taken from it, so
    // whatever it adjusts must be adjusted in the clusters themselves.
    fitClustersToDesigns(clusters, this.getPhotosOfDesigns(params), params.maximumClusterSize);
    return clusters;
  }

  /** Changes the documents in place. */
  async buildProduct<T extends EditorSegments>(
    clusters: readonly SmartMobilePhotoCluster[],
    segments: T,
    onProgress?: (fraction: number) => void,
  ): Promise<T> {
    onProgress?.(0.33);
    await MobileUtil.sleep(PAUSE_MS);
    const { presentation } = segments;
    const themePageProvider = this.inputData.getSmartThemePagesProvider();
    const assignment = this.createAssignment();
    const slideBuilder = new ThemePageBasedSlideBuilder(new DefaultSmartPageBuildStrategy());
    // The cover needs a slide beyond those for the clusters: 12 clusters in a book with a cover
    // ask for 13 slides, without one for 12.
    const coverSlides = SlidePositionTypeUtil.hasCover(segments) ? 1 : 0;
    // Must be finished before the loop, which finds its slides by index and adds none itself.
    await this.createPresentationWithDesiredSlidesCount(clusters.length + coverSlides, segments);
    const firstSlide = presentation.getSlideByIdx(0);
    if (firstSlide) SlideActions.switchSlide(firstSlide.id, segments);
    onProgress?.(0.66);

    // The two counters advance separately: the slide index on every pass, the cluster index only
    // once a slide was built. If slide 0 gets no build data, cluster 0 is offered to slide 1, and
    // so on.
    let slideIndex = 0;
    for (let clusterIndex = 0; clusterIndex < clusters.length; slideIndex += 1) {
      const slide = presentation.getSlideByIdx(slideIndex);
      // Reached when too many slides were passed over and clusters remain. Slides built until then
      // stay changed in the documents, so a caller can't take the segments as untouched after this
      // error.
      if (!slide) throw new Error(`No slide of the book takes photo cluster ${clusterIndex + 1} of ${clusters.length}`);
      const buildData = assignment.createSlideBuildDataForWholeSlide(
        toBuildPhotos(clusters[clusterIndex]!),
        getPosition(slideIndex, clusterIndex, clusters.length, segments),
        (photosCount) => GenerateCollageStrategy.getMaxNumberOfGeneratedCollages(photosCount),
        segments,
      );
      // Without build data the slide stays as it is and the same cluster is tried on the next one.
      if (buildData) {
        themePageProvider.modifySlideThemePageId(slideIndex, buildData.themePage.id, segments);
        await MobileUtil.sleep(PAUSE_MS);
        // Puts a new slide in the place of the old one, so the slide constant is outdated after
        // this call. The index still holds, since one slide replaces one.
        slideBuilder.buildFromData(buildData, presentation, slide, segments);
        clusterIndex += 1;
      }
      await MobileUtil.sleep(PAUSE_MS);
    }
    VarnelPresentationUtil.regenerateAllComponents(presentation);
    themePageProvider.updateThemePagesInfo(segments);
    return segments;
  }

  /** Surplus slides go from before the last one, which is designed to close the book. */
  async createPresentationWithDesiredSlidesCount(count: number, segments: EditorSegments): Promise<void> {
    // This has to be the presentation's live list: the loop ends only because adding and removing
    // slides changes its length.
    const { slides } = segments.presentation;
    while (slides.length !== count) {
      // One slide is added or removed per pass. From 10 slides to 8, index 7 is removed twice:
      // first the eighth slide, then the former ninth, which has moved up. The former tenth ends
      // at index 7 and still closes the book.
      const countBefore = slides.length;
      if (countBefore < count) SlideActions.addSlide(segments);
      else SlideActions.removeSlide(slides.get(count - 1)?.id ?? '', segments);
      // An add or remove that has no effect would otherwise keep this loop running forever.
      if (slides.length === countBefore) {
        throw new Error(`The book has ${countBefore} slides and can't be brought to the ${count} that it needs`);
      }
    }
    VarnelPresentationUtil.regenerateAllComponents(segments.presentation);
  }

  /**
   * The ranges for the two ends are given as a pair, first and then last, or as null when the
   * parameters don't ask for smaller first and last clusters.
   */
  private getPhotosOfDesigns({ reduceSizeForFirstAndLastCluster: hasEndPapers }: ClusteringParams): PhotosOfDesigns {
    const themePageProvider = this.inputData.getSmartThemePagesProvider();
    const getRange = (type: ThemePageType) => this.themePageLimiter.getPhotosRange(themePageProvider, type);
    return {
      inner: getRange(ThemePageType.PAGE),
      ends: hasEndPapers ? [getRange(ThemePageType.FIRST_END_PAGE), getRange(ThemePageType.LAST_END_PAGE)] : null,
    };
  }

  private createAssignment(): AssignThemePageToCluster {
    const themePageProvider = this.inputData.getSmartThemePagesProvider();
    // Made anew for each build, but with the manager's own limiter. In the layout error, area
    // coverage is weighted three times as much as ratio fit.
    return new AssignThemePageToCluster(
      themePageProvider,
      new ThemePageErrorCalculator(new ThemePageErrorCalculatorWeights()),
      new LayoutErrorCalculator(new LayoutErrorCalculatorWeights({ weightForAreaCoverage: 3, weightForRatioFit: 1 })),
      new SmartDynamicLayoutGenerator({
        shouldGenerateOnlyCollagesWithRotations: themePageProvider.shouldGenerateOnlyCollagesWithRotations(),
      }).getLayoutGenerator(),
      new SlotAndPhotoStacking(SlotAndPhotoStackingMode.BY_PHOTO_CHRONOLOGY),
      this.themePageLimiter,
      new LayoutPostCreationEditor({
        stretchSinglePhotoOnEmptyDynamicLayout: true,
        normalizeFrames: true,
        addNewFrames: true,
        photoDpiWarning: 70,
        themePageProvider,
        disableCoverEdition: true,
      }),
    );
  }
}

/**
 * The sequence index is the photo's position within its cluster and starts at 0 again for the next
 * one, so it can't identify a photo across the book. All scores are 0, which gives no photo
 * precedence by score.
 */
function toBuildPhotos({ photos }: SmartMobilePhotoCluster): ClusterBuildPhoto[] {
  return photos.map(({ id, name, size }, seqIdx) => ({ id, name, size, seqIdx, score: 0 }));
}

/**
 * Call it only with the index of an existing slide, as the id is read without a check.
 */
function getPosition(
  slideIndex: number,
  clusterIndex: number,
  clustersCount: number,
  segments: EditorSegments,
): SlidePositionInfo {
  // First and last go by the cluster, not by the slide. With 5 clusters and a cover that was
  // passed over, slide 5 takes cluster index 4 and counts as last; the cover and slide 1 were both
  // asked about as first.
  return {
    isFirstCluster: clusterIndex === 0,
    isLastCluster: clusterIndex === clustersCount - 1,
    useEndPapers: SlidePositionTypeUtil.areEndPapersInUse(segments.project),
    isCoverOnlyBook: false,
    isBlockOnlyBook: false,
    isSlideCover: SlidePositionTypeUtil.isCover(slideIndex, segments),
    slideId: segments.presentation.getSlideByIdx(slideIndex)!.id,
    workspacePage: WorkspacePageUtil.getWorkspacePage(slideIndex, segments),
  };
}
