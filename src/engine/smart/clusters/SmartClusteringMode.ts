/**
 * Names the one clustering mode, as both value and type.
 */
export const SmartClusteringMode = {
  USE_ALL_PHOTOS: 'use_all_photos',
} as const;

export type SmartClusteringMode = (typeof SmartClusteringMode)[keyof typeof SmartClusteringMode];
