import { SlideCompType } from '@/engine/constants/SlideCompType';
import { CalendarUtil } from '@/engine/lookup/CalendarUtil';
import { GlobalComponentUtil } from '@/engine/lookup/GlobalComponentUtil';
import type { SlideData } from '@/engine/model/document/SlideData';
import type { EditorSegments } from '@/engine/model/EditorSegments';

const MONTHS = 12;

export class CalendarReorderActions {
  /**
   * Designs are drawn from January on: snow first, falling leaves near the end. Puts each month's slide where the
   * calendar shows that month. Covers stay, and so do calendars of weeks or of more or less than a year.
   */
  static reorderSlidesToMatchMonths(appModels: EditorSegments): void {
    const { slides } = appModels.presentation;
    const places = slides.toArray().flatMap((slide, index) => (showsMonth(slide, appModels) ? [index] : []));
    const [firstPlace] = places;
    if (firstPlace === undefined || places.length !== MONTHS) return;

    const designs = places.map((index) => slides.get(index)!);
    const offset = CalendarUtil.getMonthOffsetBasedOnComponentsSettings(appModels);
    const firstMonth = CalendarUtil.getMonthIndex(firstPlace, offset, appModels);
    places.forEach((index, i) => slides.set(index, designs[(firstMonth + i) % MONTHS]!));
  }
}

function showsMonth(slide: SlideData, appModels: EditorSegments): boolean {
  return (
    slide.components.some(({ type }) => type === SlideCompType.CALENDAR) ||
    appModels.presentation.globalComponents.some(
      (comp) =>
        comp.type === SlideCompType.CALENDAR && GlobalComponentUtil.isGlobalCompOnSlide(comp, slide.id, appModels),
    )
  );
}
