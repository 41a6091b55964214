/** How far a stored photo record has been enriched. Stored as a number. */
export enum PhotoSyncLevel {
  NONE = 0,
  /** The library's own data of the photo is stored. */
  BASIC = 1,
  /** Its location and orientation have been read. */
  LOCATION = 2,
  /** Declared only: a photo's score lives in its analysis. */
  SCORE = 3,
}

/** Format of the stored photo records. Records with a lower or no version are stored again. */
export const CURRENT_SYNC_VERSION = 1;
