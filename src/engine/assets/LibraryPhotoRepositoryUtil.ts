import { RepositoryName } from '@/engine/constants/RepositoryName';
import { FileData } from '@/engine/model/project/FileData';
import { CollectionItem } from './CollectionItem';

/** Where an image comes from. */
export class LibraryPhotoRepositoryUtil {
  static isUserPhoto(item: CollectionItem | FileData | null | undefined): boolean {
    if (item instanceof CollectionItem) return item.repository?.name === RepositoryName.USER_MEDIA;
    return item instanceof FileData && item.repository === RepositoryName.USER_MEDIA;
  }

  static isBackgroundPhoto(fileData: FileData | null | undefined): boolean {
    return fileData?.repository === RepositoryName.BACKGROUND;
  }
}
