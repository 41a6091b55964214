import type { SizeLike } from '@/engine/base/geometryTypes';

/** One photo of the cluster that a slide is built from. */
export interface ClusterBuildPhoto {
  id: string;
  name: string;
  /** In pixels. */
  size: SizeLike;
  /** The photo's place within its cluster. */
  seqIdx: number;
  score: number;
  /** A rating of the photo itself, from 0 to 100. Not every source of photos has one. */
  itemScore?: number;
}
