import { BarcodeMode } from '@/engine/constants/BarcodeMode';
import { LogoMode } from '@/engine/constants/LogoMode';
import { SlideCompType } from '@/engine/constants/SlideCompType';
import type { BarcodeData } from '@/engine/model/document/BarcodeData';
import type { CalendarCompData } from '@/engine/model/document/CalendarCompData';
import type { CompData } from '@/engine/model/document/CompData';
import type { LogoData } from '@/engine/model/document/LogoData';
import type { PresentationModel } from '@/engine/model/document/PresentationModel';
import type { EditorSegments } from '@/engine/model/EditorSegments';

/** Which slides a global component is drawn on. */
export class GlobalComponentUtil {
  static isGlobalCompOnSlide(comp: CompData, slideId: string, { presentation }: EditorSegments): boolean {
    switch (comp.type) {
      case SlideCompType.CALENDAR:
      case SlideCompType.CALENDAR_WEEK:
      case SlideCompType.CALENDAR_MONTH_LABEL:
      case SlideCompType.CALENDAR_YEAR_LABEL:
        return GlobalComponentUtil.checkCalendarGlobalComponent(comp, slideId, presentation);
      case SlideCompType.BARCODE:
        return (comp as BarcodeData).mode !== BarcodeMode.LAST_PAGE_MODE || presentation.isSlideLast(slideId);
      case SlideCompType.LOGO:
        return (comp as LogoData).mode !== LogoMode.LAST_PAGE_MODE || presentation.isSlideLast(slideId);
      default:
        return true;
    }
  }

  static isComponentGlobal(compId: string, presentation: PresentationModel): boolean {
    return presentation.globalComponents.findIndex(compId) >= 0;
  }

  /** A calendar of one slide shows its components there, even those that leave out the first page. */
  static checkCalendarGlobalComponent(comp: CompData, slideId: string, presentation: PresentationModel): boolean {
    const { hideOnFirstPage, hideOnLastPage } = comp as Pick<CalendarCompData, 'hideOnFirstPage' | 'hideOnLastPage'> &
      CompData;
    if (hideOnFirstPage && presentation.slides.length > 1 && presentation.isSlideFirst(slideId)) return false;
    return !(hideOnLastPage && presentation.isSlideLast(slideId));
  }
}
