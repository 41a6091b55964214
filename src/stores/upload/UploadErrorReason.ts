/** Why a photo doesn't get to the lab. */
export const UploadErrorReason = {
  TO_BIG_PHOTO: 'toBigPhoto',
  PHOTO_SIZES_DO_NOT_MATCH: 'photoSizesDoNotMatch',
  /** It was cropped after it was ordered. */
  PHOTO_RESHAPED: 'photoReshaped',
  COULD_NOT_GET_ASSET_INFO: 'couldNotGetAssetInfo',
  LACK_OF_PHOTO_URI_OR_LOCAL_URI: 'lackOfPhotoUriOrLocalUri',
  PHOTO_DOES_NOT_EXIST_IN_FILE_SYSTEM: 'photoDoesNotExistInFileSystem',
  ACCESS_MEDIA_LOCATION_NOT_GRANTED: 'accessMediaLocationNotGranted',
  PHOTO_WIDTH_HEIGHT_SET_TO_MINUS_ONE: 'photoWidthHeightSetToMinusOne',
  CANNOT_UPLOAD_TO_CLOUD: 'cannotUploadToCloud',
} as const;

export type UploadErrorReason = (typeof UploadErrorReason)[keyof typeof UploadErrorReason];
