/** Which ornaments a part of a theme page offers. */
export const SmartWorkspaceDataType = {
  SIMPLE: 'simple',
  COMPLEX: 'complex',
  MIXED: 'mixed',
  /** Another part of the slide shows one photo up to its edges. */
  FULL_PHOTO_SLIDE: 'fullPhotoSlide',
} as const;

export type SmartWorkspaceDataType = (typeof SmartWorkspaceDataType)[keyof typeof SmartWorkspaceDataType];
