/*
 * Turns the settings and photos of one automatic creation into the parameters that the clustering
 * works with. The constructor fills in defaults and builds the range calculator, which refuses a
 * wrong page configuration, so such input fails before any parameters exist. The getters derive
 * their answers from these fixed fields at each call.
 */
import type { Range } from '@/engine/base/Range';
import type { PagesSettings } from '@/engine/model/project/PagesSettings';
import type { SmartThemePagesProvider } from '@/engine/smart/pages/SmartThemePagesProvider';
import type { ClusteringPhoto } from '@/engine/smart/records/ClusteringPhoto';
import type { ClusteringParams } from './ClusteringParams';
import { MAXIMUM_CLUSTER_SIZE } from './maximumClusterSize';
import { PresentationRangeCalculator } from './PresentationRangeCalculator';

interface Input {
  themeProvider?: SmartThemePagesProvider | null;
  pagesSettings: PagesSettings;
  pagesPerSlide: number;
  areEndPapersInUse: boolean;
  /** Both pages of a slide make one large page, which holds as many photos as a small one. */
  arePagesJoined?: boolean;
  photos?: ClusteringPhoto[];
}

/** What one automatic creation starts from. */
export class SmartMobileInputData {
  private readonly presentationRangeCalculator: PresentationRangeCalculator;
  private readonly photos: ClusteringPhoto[];
  private readonly areEndPapersInUse: boolean;
  private readonly arePagesJoined: boolean;
  private readonly smartThemePagesProvider: SmartThemePagesProvider | null;

  constructor({
    themeProvider = null,
    pagesSettings,
    pagesPerSlide,
    areEndPapersInUse,
    arePagesJoined = false,
    photos = [],
  }: Input) {
    this.presentationRangeCalculator = new PresentationRangeCalculator(pagesSettings, pagesPerSlide, areEndPapersInUse);
    this.photos = photos;
    this.areEndPapersInUse = areEndPapersInUse;
    this.arePagesJoined = arePagesJoined;
    this.smartThemePagesProvider = themeProvider;
  }

  getClusteringParams(): ClusteringParams {
    // The list is copied because the cluster collection sorts the list it gets in place. Joined
    // pages halve the limit from 12 photos to 6, but leave the range of clusters as it is.
    return {
      photos: [...this.photos],
      maximumClusterSize: this.arePagesJoined ? MAXIMUM_CLUSTER_SIZE / 2 : MAXIMUM_CLUSTER_SIZE,
      reduceSizeForFirstAndLastCluster: this.areEndPapersInUse,
      clustersRange: this.presentationRangeCalculator.getClustersRangeFromPagesRange(),
    };
  }

  getSmartThemePagesProvider(): SmartThemePagesProvider {
    // A theme is optional until somebody asks for it; from then on its absence is an error, so
    // callers need no null check.
    if (!this.smartThemePagesProvider) throw new Error('SmartThemeProvider is not set');
    return this.smartThemePagesProvider;
  }

  getCalculatedPhotosPerPage(): Range {
    return this.presentationRangeCalculator.getCalculatedPhotosPerPage();
  }
}
