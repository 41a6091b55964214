import { AFSize } from '@/engine/base/AFSize';
import type { SizeLike } from '@/engine/base/geometryTypes';
import { RepositoryName } from '@/engine/constants/RepositoryName';
import type { FileData } from '@/engine/model/project/FileData';
import { SM } from '@/engine/settings/SM';
import { LibraryPhotoRepositoryUtil } from './LibraryPhotoRepositoryUtil';
import { LibraryUtil } from './LibraryUtil';

/** Answers the photo of a project's photo id, at least its size in pixels. */
export type PhotoLookup = (photoId: string) => SizeLike | null | undefined;

/** Whether the image behind a reference is there, and how large it is. */
export class LibraryActions {
  /** The photos live on the phone, so the set-up puts the phone's own look-up here. */
  static getPhotoData: PhotoLookup = () => {
    throw new Error('This method depends on bridge dependency. It must be overwrite by bridge implementation');
  };

  static isFileDataAvailable(fileData: FileData | null | undefined): boolean {
    if (!fileData) return false;
    if (LibraryPhotoRepositoryUtil.isBackgroundPhoto(fileData)) return !!SM.assets.getBackgroundById(fileData.id);
    return !!LibraryActions.getPhotoData(fileData.id);
  }

  /** In pixels; null for an image that isn't there. */
  static getOriginalSize(fileData: FileData): AFSize | null {
    const size = LibraryPhotoRepositoryUtil.isBackgroundPhoto(fileData)
      ? SM.assets.getBackgroundById(fileData.id)?.originalImageSize
      : LibraryActions.getPhotoData(fileData.id);
    return size ? AFSize.from(size) : null;
  }

  static isUserPhotoAvailable(photoId: string): boolean {
    return LibraryActions.isFileDataAvailable(LibraryUtil.getFileData(photoId, RepositoryName.USER_MEDIA));
  }
}
