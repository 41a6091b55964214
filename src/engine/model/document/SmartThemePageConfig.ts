import { AFDataObject } from '@/engine/base/AFDataObject';

/** A slide's settings for automatic creation. */
export class SmartThemePageConfig extends AFDataObject {
  static className = 'SmartThemePageConfig';

  themePageInfoId = '';
  slideExcludedFromSmart = false;

  constructor() {
    super();
    this.markAsNonSerializable('themePageInfoId');
  }
}
