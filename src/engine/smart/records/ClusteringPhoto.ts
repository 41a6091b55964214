import type { SizeLike } from '@/engine/base/geometryTypes';

/** A selected photo on its way into a cluster. */
export interface ClusteringPhoto {
  /** The project's photo id. */
  id: string;
  /** The photo's address; orders photos without a capture time. */
  name: string;
  /** In milliseconds since 1970; 0 when nobody knows. */
  exifCreateTime: { createTimeMs: number };
  colorScore: { dominant: string };
  /** In pixels. */
  size: SizeLike;
}
