/*
 * Turns clusters, page settings and a finished project into lines of text, without changing them.
 * The methods are static and independent of one another, so the report can use them in any order.
 * The cluster texts read the weights and types that the clusters already carry, and the tallies by
 * type share one helper.
 */
import { SlideCompType } from '@/engine/constants/SlideCompType';
import { SlidePositionTypeUtil } from '@/engine/lookup/SlidePositionTypeUtil';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import type { PagesSettings } from '@/engine/model/project/PagesSettings';
import type { ClusteringParams } from './ClusteringParams';
import { ClusterType } from './ClusterType';
import type { SmartMobilePhotoCluster } from './SmartMobilePhotoCluster';

type Clusters = readonly SmartMobilePhotoCluster[];

/** Bigger clusters are left out of the tallies. */
const BIGGEST_TALLIED_CLUSTER = 52;

/** The texts of the report that every automatic creation writes to the console. */
export class ClusteringTestUtil {
  static getClusterParamsLog({ clustersRange }: ClusteringParams): string {
    return `cluster range <${clustersRange.from};${clustersRange.to}>`;
  }

  static getClusterStats(photos: readonly unknown[], clusters: Clusters, pagesSettings: PagesSettings): string {
    const { pagesFrom, pagesInitial, pagesTo } = pagesSettings;
    return `photos: ${photos.length} clusters: ${clusters.length} pageSettings: <${pagesFrom}, ${pagesInitial}, ${pagesTo}>`;
  }

  static getProjectStats(appModels: EditorSegments): string {
    const { presentation } = appModels;
    // Covers the whole presentation, cover included, so the cover's images are taken off again
    // below: 50 images with 1 on the cover are reported as 49 and 1.
    const total = presentation.getAllComps({ ofType: SlideCompType.CONTENT_IMAGE }).length;
    // Slide 0 counts separately only if it is a cover. Otherwise its images stay in the total and
    // the cover count is 0.
    const cover = SlidePositionTypeUtil.isCover(0, appModels)
      ? (presentation.getSlideByIdx(0)?.getAllComponentOfType(SlideCompType.CONTENT_IMAGE).length ?? 0)
      : 0;
    return `total CI count (without cover): ${total - cover}  cover CI count: ${cover}`;
  }

  static getClusterCountByTypeLog(clusters: Clusters): string {
    const timed = getTallies(clusters, ClusterType.CLUSTER_WITH_EXIF_CREATE_TIME);
    const named = getTallies(clusters, ClusterType.CLUSTER_WITH_NAME);
    return `Exif type cluster:\n${timed}\nName type cluster: \n${named}`;
  }

  static getClusterLog(clusters: Clusters): string {
    const lines = clusters.map(({ photos, clusterType, weight }, index) => {
      const previousTime = clusters[index - 1]?.weight.averageCreationTime;
      // The first cluster has no predecessor, and an average of 0 means that no time is known.
      // Both give 0 here, instead of NaN or a difference as large as the time itself.
      const delta = previousTime ? weight.averageCreationTime - previousTime : 0;
      return ` -> photos: ${photos.length}; clusterType: ${clusterType}; photosDeltaCreateTime: ${weight.clusterDeltaCreationDate}; photosAverageCreateTime: ${weight.averageCreationTime}; prevClusterDelta: ${delta} \n`;
    });
    return `Clusters: \n${lines.join('')}`;
  }
}

function getTallies(clusters: Clusters, type: ClusterType): string {
  // The index is the number of photos in a cluster, so one more place is needed than the biggest
  // size counted.
  const tallies = Array.from({ length: BIGGEST_TALLIED_CLUSTER + 1 }, () => 0);
  for (const { photos, clusterType } of clusters) {
    if (clusterType === type && photos.length <= BIGGEST_TALLIED_CLUSTER) tallies[photos.length]! += 1;
  }
  return tallies
    .map((tally, count) => {
      // A share of all clusters, not just those of this type: 3 of 8 clusters give 37.5%. Clusters
      // too big for the tallies still count in the 8. An empty list gives NaN, but with a tally of
      // 0 it isn't printed.
      const percent = ((tally / clusters.length) * 100).toFixed(1);
      return tally > 0 ? `${tally} clusters of count ${count} (${percent}%)\n` : '';
    })
    .join('');
}
