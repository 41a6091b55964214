import { AlgorithmDebugData } from '@/engine/model/project/AlgorithmDebugData';
import type { SmartAnalyticsAndDebugData } from '@/engine/model/project/SmartAnalyticsAndDebugData';
import { SimpleClusterDebugData } from '@/engine/model/project/SimpleClusterDebugData';
import { SimpleClusterPhotoDebugData } from '@/engine/model/project/SimpleClusterPhotoDebugData';
import { SmartClusteringDebugData } from '@/engine/model/project/SmartClusteringDebugData';

/** What the recorder reads of a photo cluster. Times are in milliseconds. */
export interface RecordedCluster {
  readonly id: string;
  readonly clusterType: string;
  readonly photos: readonly {
    readonly name: string;
    readonly exifCreateTime?: { readonly createTimeMs: number } | null;
  }[];
  readonly weight: { readonly averageCreationTime: number; readonly clusterDeltaCreationDate: number };
}

interface Owner {
  /** The record to fill. */
  getDataStore(): SmartAnalyticsAndDebugData;
  /** While false, nothing is recorded and the store isn't asked for. */
  allowSendDeveloperDebugData(): boolean;
}

/** Keeps the steps in which photos are sorted into clusters, so that developers can follow them afterwards. */
export class SmartAnalyticsAndDebug {
  constructor(private readonly owner: Owner) {}

  logClusteringDebugData(
    algorithmName: string,
    clusters: Iterable<RecordedCluster>,
    message: string,
    extra: unknown = null,
  ): void {
    if (!this.owner.allowSendDeveloperDebugData()) return;
    const { algorithmsDebugData } = this.owner.getDataStore();
    let algorithm = algorithmsDebugData.last();
    if (algorithm?.algorithmName !== algorithmName) {
      algorithm = new AlgorithmDebugData(algorithmName);
      algorithmsDebugData.push(algorithm);
    }
    const previous = algorithm.clusteringIteration.last();
    const summaries = Array.from(clusters, (cluster) => summarise(cluster, previous));
    algorithm.clusteringIteration.push(new SmartClusteringDebugData(algorithmName, summaries, message, extra));
  }

  /** Leaves out the clusters that a step did not change. */
  simplifyLogData(): void {
    if (!this.owner.allowSendDeveloperDebugData()) return;
    for (const { clusteringIteration } of this.owner.getDataStore().algorithmsDebugData) {
      for (const { clusters } of clusteringIteration) clusters.removeWhere({ removeIfSimplifying: true });
    }
  }
}

function summarise(cluster: RecordedCluster, previous: SmartClusteringDebugData | undefined): SimpleClusterDebugData {
  const { averageCreationTime, clusterDeltaCreationDate } = cluster.weight;
  const summary = new SimpleClusterDebugData();
  summary.id = cluster.id;
  summary.size = cluster.photos.length;
  summary.clusterType = cluster.clusterType;
  summary.averageExifCreateTimeMs = averageCreationTime;
  summary.averageExifCreateTime = formatTime(averageCreationTime);
  summary.clusterDeltaCreationDateMs = clusterDeltaCreationDate;
  summary.clusterDeltaCreationDate = formatDuration(clusterDeltaCreationDate);
  for (const { name, exifCreateTime } of cluster.photos) {
    const photo = new SimpleClusterPhotoDebugData();
    photo.uri = name;
    photo.createTimeMs = formatTime(exifCreateTime?.createTimeMs ?? 0);
    summary.photos.push(photo);
  }
  const { id, averageExifCreateTimeMs, clusterDeltaCreationDateMs } = summary;
  summary.removeIfSimplifying =
    previous?.clusters.findWhere({ id, averageExifCreateTimeMs, clusterDeltaCreationDateMs }) !== undefined;
  return summary;
}

const formatTime = (time: number) => new Date(time).toLocaleString('pl-PL');

/** Such as "1 d 2 h 3 min 4 s". */
function formatDuration(milliseconds: number): string {
  const seconds = Math.round(milliseconds / 1000);
  const parts: [number, string][] = [
    [Math.floor(seconds / 86_400), 'd'],
    [Math.floor(seconds / 3600) % 24, 'h'],
    [Math.floor(seconds / 60) % 60, 'min'],
    [seconds % 60, 's'],
  ];
  const shown = parts.filter(([count]) => count > 0).map(([count, unit]) => `${count} ${unit}`);
  return shown.join(' ') || '0 s';
}
