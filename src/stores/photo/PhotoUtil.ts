import type { Rect } from '@/common/Rect';
import { t } from '@/i18n/t';
import type { PhotoProblem } from './PhotoLimitationsUtil';
import { type PhotoStorage, storeFindings, type SyncedPhotos } from './updateStoredPhoto';

const LIST_HORIZONTAL_PADDING = 1;
const LIST_COLUMNS_NUMBER = 3;

/** By the standard table of file types; it names no extension for some of the types that are taken. */
const acceptedTypes: Readonly<Record<string, readonly string[]>> = {
  'image/jpeg': ['jpeg', 'jpg', 'jpe'],
  'image/png': ['png'],
  'image/webp': ['webp'],
  'image/heic': ['heic'],
  'image/heif': ['heif'],
  'image/avif': ['avif'],
  'image/tiff': ['tif', 'tiff'],
};
const acceptedExtensions = new Set(Object.values(acceptedTypes).flat());

/** The side of one square cell in a grid of that width. Cells and hit test must use the same. */
const getItemSize = (gridWidth: number, columns = LIST_COLUMNS_NUMBER): number =>
  (gridWidth - 2 * LIST_HORIZONTAL_PADDING) / columns;

export const PhotoUtil = {
  LIST_HORIZONTAL_PADDING,
  LIST_VERTICAL_PADDING: 24,
  LIST_COLUMNS_NUMBER,
  /** On a usual phone. A grid that is on the screen goes by its own width. */
  ESTIMATED_ITEM_SIZE: getItemSize(390),
  getItemSize,

  isPhotoWithCorrectExtension: (filename: string): boolean =>
    acceptedExtensions.has(PhotoUtil.getPhotoExtension(filename).toLowerCase()),

  getPhotoExtension: (filename: string): string => /\.([a-z\d]+)$/i.exec(filename)?.[1] ?? 'Unknown',

  getMappedPhotoProblem([cause, currentValue, expectedValue]: PhotoProblem): string | undefined {
    const values = { currentValue, expectedValue };
    switch (cause) {
      case 'too_large_area':
        return t('photosSelection:tooBigPhotoAreaError.text', values);
      case 'too_long_height':
        return t('photosSelection:tooLongPhotoHeightError.text', values);
      case 'too_large_size':
        return t('photosSelection:tooBigPhotoSizeError.text', values);
      case 'too_long_width':
        return t('photosSelection:tooLongPhotoWidthError.text', values);
      case 'unhandled_extension':
        return t('photosSelection:unhandledExtensionError.text', { currentValue });
      case 'damaged':
        return t('photosSelection:damagedPhotoError.text');
      default:
        return undefined;
    }
  },

  getPhotoProblemMessage: (problems: readonly PhotoProblem[]): string =>
    problems.map((problem) => PhotoUtil.getMappedPhotoProblem(problem)).join('\n'),

  /** For the photo analyser, which tells the important regions of one photo after the other. */
  photoImportantBoundingBoxesUpdater:
    ({ syncedPhotos }: SyncedPhotos, storage: PhotoStorage) =>
    (photoId: string, boxes: readonly Rect[], orientation: number): void => {
      const photo = syncedPhotos.get(photoId);
      if (!photo) return;
      // In place, so that slots which hold this very photo see them.
      photo.importantBoundingBoxes = boxes;
      photo.orientation = orientation;
      storeFindings(photoId, { importantBoundingBoxes: boxes.map((box) => box.toJSON()), orientation }, storage);
    },
};
