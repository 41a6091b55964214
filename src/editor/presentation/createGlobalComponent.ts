/*
 * Builds the model for a component that is shown across slides, choosing the class by the stored
 * type. The casts rely on that type matching the shape of the data.
 */
import { SlideCompType } from '@/engine/constants/SlideCompType';
import type { BarcodeData } from '@/engine/model/document/BarcodeData';
import type { BaseCalendarCompData } from '@/engine/model/document/BaseCalendarCompData';
import type { CompData } from '@/engine/model/document/CompData';
import type { LogoData } from '@/engine/model/document/LogoData';
import type { VarnelLabelData } from '@/engine/model/document/VarnelLabelData';
import { Barcode } from './Barcode';
import { Calendar } from './Calendar';
import { Logo } from './Logo';
import type { GlobalComponent } from './SlideComponent';
import { Text } from './Text';

/** Null for the kinds that aren't drawn on every slide. */
export function createGlobalComponent(document: CompData): GlobalComponent | null {
  switch (document.type) {
    case SlideCompType.BARCODE:
      return new Barcode(document as BarcodeData);
    case SlideCompType.LOGO:
      return new Logo(document as LogoData);
    case SlideCompType.CALENDAR_MONTH_LABEL:
    case SlideCompType.CALENDAR_YEAR_LABEL:
      // One class serves both labels, since Text works out its subtype from the document. With a
      // null workspace it takes the page position of a joined spread.
      return new Text(null, document as VarnelLabelData);
    case SlideCompType.CALENDAR:
      return new Calendar(document as BaseCalendarCompData);
    // Ordinary texts and photos end here too; createSlideComponent handles those.
    default:
      return null;
  }
}
