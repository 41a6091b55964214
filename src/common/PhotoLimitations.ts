/** What a product takes. Photos exactly at a limit pass. */
export interface PhotoLimitations {
  readonly photoMaxSizeMpix: number;
  readonly photoMaxSizeMB: number;
  /** Pixels. */
  readonly photoLongEdgeMax: number;
}

export const defaultPhotoLimitations: PhotoLimitations = {
  photoMaxSizeMpix: 65,
  photoMaxSizeMB: 65,
  photoLongEdgeMax: 16500,
};

/** A limit that the back end leaves out or gives as 0 is the default one. */
export const readPhotoLimitations = (limits: {
  readonly [Key in keyof PhotoLimitations]?: number | null;
}): PhotoLimitations => ({
  photoMaxSizeMpix: limits.photoMaxSizeMpix || defaultPhotoLimitations.photoMaxSizeMpix,
  photoMaxSizeMB: limits.photoMaxSizeMB || defaultPhotoLimitations.photoMaxSizeMB,
  photoLongEdgeMax: limits.photoLongEdgeMax || defaultPhotoLimitations.photoLongEdgeMax,
});
