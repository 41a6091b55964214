import type { DevicePhoto } from './DevicePhoto';

/** A photo of the project that is on the device. */
export interface UsedPhotoEntry {
  readonly photo: DevicePhoto;
  /** The photo's id in the project. */
  readonly photoUuid: string;
}

/** The same for a photo that the device doesn't show now. */
export interface MissingPhotoEntry {
  readonly photoId: string;
  readonly photoUuid: string;
}

/** An entry of the photo map that is kept with a project's save. Read back, the photo is a plain record. */
export interface SelectedPhotoEntry {
  readonly photo?: { readonly id: string } | null;
  readonly photoId?: string | null;
  readonly photoUuid: string;
}
