import { AFDataObject } from '@/engine/base/AFDataObject';

/** The short form of an attribute combination that the editor back end receives. */
export class SimpleProjectParamsData extends AFDataObject {
  static className = 'SimpleProjectParamsData';

  /** Attribute id to value id. */
  attributeValues: Record<string, string> = {};
  /** Slide id to the number of copies ordered. */
  slideCopies: Record<string, number> = {};
}
