/** What stays with a photo when it is copied to another phone, more or less. */
export interface PhotoOrigin {
  readonly filename?: string;
  readonly creationTime?: number;
}

/**
 * Android numbers the photos of each phone anew, so one id stands for two photos on two phones. A copy may have got
 * another name or another time; only where both differ, it is another photo.
 */
export function isAnotherPhoto(photo?: PhotoOrigin | null, other?: PhotoOrigin | null): boolean {
  if (!photo?.filename || !photo.creationTime || !other?.filename || !other.creationTime) return false;
  return photo.filename !== other.filename && photo.creationTime !== other.creationTime;
}
