import type { Region } from '@/common/Region';
import type { Attributes } from '@/editor/controllers/Attributes';
import type { CalendarElement, CalendarLabelElementData } from '@/editor/kinds/CalendarCalculatedData';
import { SlideComponentType } from '@/editor/kinds/SlideComponentType';
import type { CalendarEvent } from '@/editor/presentation/CalendarEvent';
import type { Presentation } from '@/editor/presentation/Presentation';
import type { CalendarContent } from '@/editor/project/CalendarContent';
import { AttributeId } from '@/engine/constants/AttributeId';
import { CalendarElementsTypes } from '@/engine/constants/CalendarElementsTypes';
import { RegionUtil } from '@/services/config/RegionUtil';

type AttributeLookUp = Pick<Attributes, 'findSelectedAttributeValue'>;

/**
 * What calendars show on the screen. The engine's `CalendarUtil` counts slides from 0 and includes the cover; here slide 1
 * shows the first month.
 */
export const CalendarUtil = {
  /** Of the marker on an event's day, as a multiple of the height of the day's number. */
  USER_CELEBRATION_ICON_SIZE_MULTIPLIER: 1.5,

  /** Of several events on one day, the first one is shown. */
  findCalendarLabelCelebration(
    { date }: Pick<CalendarLabelElementData, 'date'>,
    events: readonly CalendarEvent[],
  ): CalendarEvent | undefined {
    if (!date) return undefined;
    // The engine counts days in UTC.
    const [year, month, day] = [date.getUTCFullYear(), date.getUTCMonth() + 1, date.getUTCDate()];
    return events.find((event) => event.day === day && event.month === month && event.year === year);
  },

  allowRenderCalendarElement(
    element: CalendarElement,
    calendarContent: Pick<CalendarContent, 'displayStandardNameDays' | 'displayHolidaysNameDays'> | null,
  ): boolean {
    if (!calendarContent) return false;
    const { type, elementData } = element;
    if (type === CalendarElementsTypes.NAME_DAYS) {
      return calendarContent.displayStandardNameDays || calendarContent.displayHolidaysNameDays;
    }
    const isForEvent = type === CalendarElementsTypes.DAY_NUMBERS && elementData.userCelebration;
    return !isForEvent || (elementData.width > 0 && elementData.height > 0);
  },

  /** Undefined for a product that has no starting month; empty for one that begins with the present month. */
  getStartingMonth: (attributes: AttributeLookUp): string | undefined =>
    attributes.findSelectedAttributeValue(AttributeId.STARTING_MONTH)?.id,

  /** Slide 1 shows the first month. The words are separated by one space. */
  getMothAndYearBySlideIndexForSelectedFirstMonth(
    slideIndex: number,
    attributes: AttributeLookUp,
    region: Region,
  ): string {
    const startingMonth = CalendarUtil.getStartingMonth(attributes);
    if (startingMonth === undefined) return '';
    if (startingMonth === '') return nameMonth(new Date(), region);
    // As the text says it: read as a moment, the month would depend on where the phone is.
    const [, year, month] = /^(\d{4})-(\d{2})/.exec(startingMonth) ?? [];
    return year ? nameMonth(new Date(Number(year), Number(month) - 1 + slideIndex - 1, 1), region) : '';
  },
};

function nameMonth(date: Date, region: Region): string {
  const month = new Intl.DateTimeFormat(RegionUtil.getDateLocale(region), { month: 'long' }).format(date);
  return `${month} ${date.getFullYear()}`;
}

/** Whether a calendar begins with a slide that shows no month. */
export const hasCalendarCover = ({ globalComponents, slides }: Pick<Presentation, 'globalComponents' | 'slides'>) =>
  slides.length > 1 &&
  !globalComponents.some((component) => component.type === SlideComponentType.CALENDAR && !component.hideOnFirstPage);

/**
 * The number that `getMothAndYearBySlideIndexForSelectedFirstMonth` takes for a slide, so that it names the month which
 * the lab prints there. A cover belongs to the first month. `offset` is in months.
 */
export const getCalendarSlideIndex = (slideIndex: number, hasCover: boolean, offset = 0): number =>
  1 + offset + slideIndex - (slideIndex > 0 && hasCover ? 1 : 0);
