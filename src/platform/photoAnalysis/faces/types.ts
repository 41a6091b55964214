import type { RectRecord } from '@/common/Rect';

/** From the brows to the chin, in fractions of the photo as displayed. It can reach beyond the photo. */
export interface Face extends RectRecord {
  /** From a half to 1. */
  readonly certainty: number;
}

export type FindFaces = (uri: string) => Promise<readonly Face[]>;

/** For photos that are to be placed soon. Fails in browsers that can't start the finder. */
export type PrepareToFindFaces = () => Promise<void>;
