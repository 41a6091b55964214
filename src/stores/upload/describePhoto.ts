/*
 * Combines a photo's library data with facts about its file into the record used for an upload.
 * Checksum and size come from the file system, and the dimensions from the photo or, if it has
 * none, from the image itself. A missing local URI, file or measurement rejects with a
 * PhotoUploadError that carries its own reason. The MIME type rests on name endings alone, not on
 * the file's content.
 */
import type { SelectedPhotoEntry } from '@/editor/kinds/SelectedPhotoEntry';
import type { PhotoForUpload } from '@/engine/operations/processes/YolUploadPhotos';
import { fileSystem } from '@/platform/fileSystem';
import { ImageUtil } from '@/platform/imageSize';
import type { PhotoInfo } from '@/platform/photoLibrary';
import { PhotoUploadError } from './PhotoUploadError';
import { UploadErrorReason } from './UploadErrorReason';

/**
 * Keys are lower case and have no dot, because typeOf looks them up that way.
 */
const types: Partial<Record<string, string>> = {
  jpg: 'image/jpeg',
  jpeg: 'image/jpeg',
  png: 'image/png',
  heic: 'image/heic',
  heif: 'image/heif',
  webp: 'image/webp',
  avif: 'image/avif',
  gif: 'image/gif',
  bmp: 'image/bmp',
  tif: 'image/tiff',
  tiff: 'image/tiff',
  dng: 'image/x-adobe-dng',
};

/**
 * "a.b.JPG" gives "jpg" and so image/jpeg. A name without a dot is looked up whole, so "scan"
 * finds nothing and the caller's next fallback applies.
 */
const typeOf = (path = ''): string | undefined => types[path.split('.').at(-1)?.toLowerCase() ?? ''];

/** What the lab is told of a photo on the device before its file is sent. */
export async function describePhoto(photo: PhotoInfo, { photoUuid }: SelectedPhotoEntry): Promise<PhotoForUpload> {
  const { uri, localUri, filename, creationTime, location } = photo;
  if (!localUri) throw new PhotoUploadError(UploadErrorReason.LACK_OF_PHOTO_URI_OR_LOCAL_URI);
  const file = await fileSystem.getInfo(localUri);
  if (!file) throw new PhotoUploadError(UploadErrorReason.PHOTO_DOES_NOT_EXIST_IN_FILE_SYSTEM);

  // One side of -1 is enough to measure both again, so width and height come from the same source.
  const isUnmeasured = photo.width === -1 || photo.height === -1;
  const size = isUnmeasured ? await ImageUtil.getImageWidthHeight(localUri) : photo;
  if (!size) {
    const details = { photoUri: uri, photo, file, getImageSizesResult: size };
    throw new PhotoUploadError(UploadErrorReason.PHOTO_WIDTH_HEIGHT_SET_TO_MINUS_ONE, details);
  }
  return {
    id: photoUuid,
    filename,
    // What follows a "#" tells of an edit. One that belongs to a name reads "%23" in this path, and stays in `filename`.
    mimeType: typeOf(photo.libraryPath?.split('#')[0]) ?? typeOf(filename) ?? 'image/*',
    checksum: file.md5,
    size: file.size,
    uri: localUri,
    exifCreateTime: creationTime,
    origin: 'device',
    width: size.width,
    height: size.height,
    exifLatitude: location?.latitude,
    exifLongitude: location?.longitude,
    exifOrientation: photo.orientation ?? readOrientation(photo),
  };
}

/**
 * Asked only when the photo has no orientation of its own. A value that is not a number, such as
 * the text "6", is dropped.
 */
function readOrientation({ exif }: PhotoInfo): number | undefined {
  const code = exif?.['Orientation'];
  return typeof code === 'number' ? code : undefined;
}
