import { AFDataObject } from '@/engine/base/AFDataObject';
import { AssetFontSettings } from '@/engine/constants/AssetFontSettings';
import { TextAlign } from '@/engine/constants/TextAlign';

/** The look of one kind of text in a calendar. */
export class CalendarTextFormat extends AFDataObject {
  static className = 'CalendarTextFormat';

  fontFace = AssetFontSettings.defaultFontFamily;
  /** In points. */
  size = 3;
  bold = false;
  italic = false;
  /** 0xRRGGBB. */
  color = 0;
  textAlign: TextAlign = TextAlign.CENTER;
}
