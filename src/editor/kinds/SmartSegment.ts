import type { PhotosLimit } from '@/common/PhotosLimit';

/** What the engine keeps of the smart creation beside the documents of a smart photobook. */
export interface SmartSegment {
  readonly photosLimit: PhotosLimit;
  /** The slides were built by it already. */
  readonly isAfterSmart: boolean;
  /** Uuids of the photos that found no place. */
  readonly unusedPhotosId: readonly string[];
}
