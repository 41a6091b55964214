/**
 * Defines the types of fixing errors and a table with one general message for each. The constant
 * object and the union type share a name, so one import serves for values and for annotations. The
 * entries are templates: their fields are readonly, and a report with details is a new
 * DetailedFixingError.
 */
export const FixingErrorType = {
  UNKNOWN: 'unknown',
  NO_PRESENTATION_DATA: 'noPresentationData',
  STRETCHED_IMAGES: 'stretchedImages',
  REMOVED_IMAGES: 'removedImages',
  SMART_FULL_PAGE_PHOTOS_BLEEDS: 'SmartFullPagePhotosBleeds',
  INVALID_PRESENTATION_SCHEMA: 'invalidPresentationSchema',
} as const;

/**
 * Follows the values of the object above, so a new key widens it by itself. The table of messages
 * has to be extended by hand.
 */
export type FixingErrorType = (typeof FixingErrorType)[keyof typeof FixingErrorType];

/** What could not be mended, in words for the error report. */
export class DetailedFixingError {
  constructor(
    readonly type: FixingErrorType,
    readonly message: string,
  ) {}

  /**
   * The type is followed by a space and a line break, then the message.
   */
  getErrorAsString(): string {
    return `${this.type} \n${this.message}`;
  }
}

/** What the reports say of each type, before the details of the case. */
export const DetailedFixingErrors: readonly DetailedFixingError[] = [
  new DetailedFixingError(
    FixingErrorType.NO_PRESENTATION_DATA,
    'There was a problem with save file - no presentation data available.',
  ),
  new DetailedFixingError(
    FixingErrorType.STRETCHED_IMAGES,
    'Some images are stretched.\nContent Image ID / File ID / Height stretched by',
  ),
  new DetailedFixingError(FixingErrorType.UNKNOWN, 'Unknown error occurred.'),
  new DetailedFixingError(FixingErrorType.REMOVED_IMAGES, 'Some images were removed externally on slides.'),
  new DetailedFixingError(
    FixingErrorType.SMART_FULL_PAGE_PHOTOS_BLEEDS,
    'Some images were not snapped to bleedbox after smart process.',
  ),
  new DetailedFixingError(FixingErrorType.INVALID_PRESENTATION_SCHEMA, 'JSON presentation scheme is invalid'),
];
