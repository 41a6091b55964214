/*
 * A logo placed on the page, with its frame kept by `PlacedComponent` and its URL and mode read
 * from the document.
 */
import { SlideComponentType } from '@/editor/kinds/SlideComponentType';
import { LogoMode } from '@/engine/constants/LogoMode';
import type { LogoData } from '@/engine/model/document/LogoData';
import type { GlobalComponentMode } from './Barcode';
import { PlacedComponent } from './PlacedComponent';

export class Logo extends PlacedComponent<LogoData> {
  readonly type = SlideComponentType.LOGO;
  logoUrl: string;
  readonly mode: GlobalComponentMode;

  constructor(originalJson: LogoData) {
    super(originalJson);
    this.logoUrl = originalJson.logoUrl;
    this.mode = originalJson.mode === LogoMode.LAST_PAGE_MODE ? 'lastPage' : 'default';
  }

  toServerJSON(): LogoData {
    // Only the frame and the URL are written; the mode in the document stays as it was read.
    return this.write({ logoUrl: this.logoUrl });
  }
}
