import type { ClusteringPhoto } from '@/engine/smart/records/ClusteringPhoto';
import { getCaptureTime } from './photoHistory';
import { SmartPhotoColorScoreUtil } from './SmartPhotoColorScoreUtil';

type ColorScore = ClusteringPhoto['colorScore'];

interface ColorSpread {
  extreme: ColorScore;
  /** From the extreme colour to the one farthest from it. */
  max: number;
  average: number;
}

/** What tells whether the photos of a cluster belong together. Times are in milliseconds, 0 when none is known. */
export class ClusterWeight {
  readonly averageCreationTime: number;
  readonly clusterDeltaCreationDate: number;

  private colorSpread: ColorSpread | null = null;

  constructor(private readonly photos: readonly ClusteringPhoto[]) {
    const times = photos.map(getCaptureTime).filter((time) => time !== null);
    this.averageCreationTime = times.length > 0 ? times.reduce((sum, time) => sum + time, 0) / times.length : 0;
    this.clusterDeltaCreationDate = times.length > 0 ? Math.max(...times) - Math.min(...times) : 0;
  }

  get maxColorScoreDistance(): number {
    return this.getColorSpread().max;
  }

  get averageColorScoreDistance(): number {
    return this.getColorSpread().average;
  }

  /** The colour that stands out the most. */
  get extremeClusterColor(): ColorScore {
    return this.getColorSpread().extreme;
  }

  /** Compares every photo with every other, and few callers ask for it. */
  private getColorSpread(): ColorSpread {
    this.colorSpread ??= measureColorSpread(this.photos);
    return this.colorSpread;
  }
}

function measureColorSpread(photos: readonly ClusteringPhoto[]): ColorSpread {
  let spread: ColorSpread = { extreme: photos[0]?.colorScore ?? { dominant: '' }, max: 0, average: 0 };
  for (const { colorScore } of photos) {
    const distances = photos.map((photo) =>
      SmartPhotoColorScoreUtil.colorDistance(colorScore.dominant, photo.colorScore.dominant),
    );
    const average = distances.reduce((sum, distance) => sum + distance, 0) / distances.length;
    if (average > spread.average) spread = { extreme: colorScore, max: Math.max(...distances), average };
  }
  return spread;
}
