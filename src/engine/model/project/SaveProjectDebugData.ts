import { AFDataObject } from '@/engine/base/AFDataObject';
import { BindArray } from '@/engine/base/BindArray';

/** How a save was made. This app writes none, and keeps the one a loaded document holds. */
export class SaveProjectDebugData extends AFDataObject {
  static className = 'SaveProjectDebugData';

  saveSource: unknown = null;
  mobileDebugData: unknown = null;
  userAgent = '';
  internalSessionId = '';
  appBuildInfo = '';
  badlyDecodedOrIncorrectSizePhotos = new BindArray<unknown>();
  unprocessedAttributes = new BindArray<unknown>();
  savedAttributes = new BindArray<unknown>();
  projectValidationStatus = '';
}
