import type { ClusteringPhoto } from '@/engine/smart/records/ClusteringPhoto';

// Small photo records, for tests and measurements.

export function samplePhoto(name: string, createTimeMs = 0, dominant = ''): ClusteringPhoto {
  return {
    id: name,
    name,
    exifCreateTime: { createTimeMs },
    colorScore: { dominant },
    size: { width: 4000, height: 3000 },
  };
}

/** Photos taken at these times; 0 for one without a time. */
export function samplePhotos(times: readonly number[]): ClusteringPhoto[] {
  return times.map((time, index) => samplePhoto(`photo ${String(index).padStart(3, '0')}`, time));
}
