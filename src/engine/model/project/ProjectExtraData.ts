import { AFDataObject } from '@/engine/base/AFDataObject';
import { BindArray } from '@/engine/base/BindArray';
import type { SlideData } from '@/engine/model/document/SlideData';

/** What the app keeps with a project's save. */
export class ProjectExtraData extends AFDataObject {
  static className = 'ProjectExtraData';

  /** The template of every new print, for prints whose attributes choose a theme. */
  cachedSlideForThemedPrints: SlideData | null = null;
  /** Pairs of a device photo (the record, or its id) and the photo's uuid on the editor back end. */
  selectedPhotosMap = new BindArray<unknown>();
  sourceOfProject: string | null = null;
}
