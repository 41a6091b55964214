import { LibraryActions } from '@/engine/assets/LibraryActions';
import type { SizeLike } from '@/engine/base/geometryTypes';
import type { ProjectData } from '@/engine/model/project/ProjectData';

interface StoredPhoto {
  photo?: Partial<SizeLike> | null;
  photoUuid?: string;
}

/**
 * Lets the project's photos be measured while the work runs. The app finds them on the phone only once the project is
 * open; by then crops must have followed the pages, or photos would be printed stretched. The last save noted their sizes.
 */
export async function withStoredPhotoSizes({ projectSave }: ProjectData, work: () => Promise<void>): Promise<void> {
  const sizes = new Map<string, SizeLike>();
  for (const { photo, photoUuid } of projectSave.extraData.selectedPhotosMap as Iterable<StoredPhoto>) {
    if (photoUuid && photo?.width && photo.height) sizes.set(photoUuid, { width: photo.width, height: photo.height });
  }
  const lookUp = LibraryActions.getPhotoData;
  LibraryActions.getPhotoData = (photoId) => lookUp(photoId) ?? sizes.get(photoId);
  try {
    await work();
  } finally {
    LibraryActions.getPhotoData = lookUp;
  }
}
