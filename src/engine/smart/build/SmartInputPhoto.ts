/** A selected photo. Of one that was deleted since, only the id is known. */
export interface SmartInputPhoto {
  /** The project's photo id. */
  readonly id: string;
  readonly uri?: string;
  /** In milliseconds since 1970; 0 when nobody knows. */
  readonly creationTime?: number;
  readonly colorScore?: string;
  /** In pixels. */
  readonly width?: number;
  readonly height?: number;
}

export type MeasuredPhoto = SmartInputPhoto & Required<Pick<SmartInputPhoto, 'width' | 'height'>>;

export function isMeasured(photo: SmartInputPhoto): photo is MeasuredPhoto {
  return Boolean(photo.width && photo.width > 0 && photo.height && photo.height > 0);
}
