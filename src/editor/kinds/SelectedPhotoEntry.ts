import type { PhotoOrigin } from '@/common/isAnotherPhoto';
import type { SizeLike } from '@/engine/base/geometryTypes';
import type { DevicePhoto } from './DevicePhoto';

/** A photo of the project that is on the device. */
export interface UsedPhotoEntry {
  readonly photo: DevicePhoto;
  /** The photo's id in the project. */
  readonly photoUuid: string;
}

/** What is read of a photo's record in a project's save. */
export interface PhotoInSave extends Partial<Readonly<SizeLike>>, PhotoOrigin {
  readonly id: string;
}

/** An entry of the photo map that is kept with a project's save. */
export interface SelectedPhotoEntry {
  readonly photo?: PhotoInSave | null;
  readonly photoId?: string | null;
  readonly photoUuid: string;
}
