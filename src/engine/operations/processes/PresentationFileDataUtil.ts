/*
 * Collects the image files behind a presentation's photo slots and backgrounds, and narrows them
 * to the ids of the customer's own photos. Files are told apart by object, ids by value: one photo
 * held by two separate file objects is listed twice as a file but once as an id.
 */
import { LibraryPhotoRepositoryUtil } from '@/engine/assets/LibraryPhotoRepositoryUtil';
import { YolEditorEventLogger } from '@/engine/base/YolEditorEventLogger';
import { SlideCompType } from '@/engine/constants/SlideCompType';
import type { EditableImageData } from '@/engine/model/document/EditableImageData';
import type { PresentationModel } from '@/engine/model/document/PresentationModel';
import type { FileData } from '@/engine/model/project/FileData';

/** Which image files a presentation shows. */
export class PresentationFileDataUtil {
  /** The customer's own photos, each once. */
  static getAllUserFileDataIds(presentation: PresentationModel): string[] {
    const files = PresentationFileDataUtil.getAllFileData(presentation);
    const photos = files.filter((file) => LibraryPhotoRepositoryUtil.isUserPhoto(file));
    return [...new Set(photos.map(({ id }) => id))];
  }

  /** All photo slots first, then the backgrounds. */
  static getAllFileData(presentation: PresentationModel): FileData[] {
    const files = new Set<FileData>();
    const add = ({ fileData }: EditableImageData) => fileData && files.add(fileData);
    presentation.getAllComps<EditableImageData>({ ofType: SlideCompType.CONTENT_IMAGE }).forEach(add);
    try {
      // A failure here is reported and does not reach the caller, who still gets the slot photos
      // and the backgrounds collected up to then.
      for (const { background } of presentation.slides) background.getAllBackgroundImages().forEach(add);
    } catch (error) {
      YolEditorEventLogger.handleEvent({ error, level: 'warning', trackAsError: true });
    }
    return [...files];
  }
}
