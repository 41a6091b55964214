import type { ClusteringPhoto } from '@/engine/smart/records/ClusteringPhoto';

/** In milliseconds since 1970. Cameras without a clock write 0, which counts as no time. */
export function getCaptureTime({ exifCreateTime }: ClusteringPhoto): number | null {
  const time = exifCreateTime?.createTimeMs;
  return typeof time === 'number' && Number.isFinite(time) && time !== 0 ? time : null;
}

/** Photos with a capture time first, the oldest of them leading; the others by name, whatever its case. */
export function compareByHistory(a: ClusteringPhoto, b: ClusteringPhoto): number {
  const timeA = getCaptureTime(a);
  const timeB = getCaptureTime(b);
  if (timeA !== null && timeB !== null) return timeA - timeB;
  if (timeA !== null) return -1;
  if (timeB !== null) return 1;
  const nameA = a.name.toLowerCase();
  const nameB = b.name.toLowerCase();
  if (nameA === nameB) return 0;
  return nameA < nameB ? -1 : 1;
}

/** How long nothing was photographed between two neighbours, in milliseconds; 0 where nobody knows. */
export function getPause(earlier: ClusteringPhoto, later: ClusteringPhoto): number {
  const from = getCaptureTime(earlier);
  const to = getCaptureTime(later);
  return from === null || to === null ? 0 : to - from;
}
