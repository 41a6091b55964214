import type { Rect } from '@/common/Rect';

/** What the editor needs to know of a photo on the device. */
export interface DevicePhoto {
  readonly id: string;
  readonly uri: string;
  readonly filename: string;
  /** In pixels. */
  readonly width: number;
  readonly height: number;
  /** Width divided by height. */
  readonly ratio: number;
  /** EXIF code; 0 or absent means unknown. */
  readonly orientation?: number;
  /** In milliseconds since 1970. */
  readonly creationTime: number;
  /** In fractions of the photo as it is stored. */
  readonly importantBoundingBoxes: readonly Rect[];
  toServerJson(): object;
}

/** The device's photos by their id, without those that are gone. */
export interface SyncedPhotosSource {
  readonly sync: { readonly syncedPhotos: ReadonlyMap<string, DevicePhoto> };
}
