import { UnitsUtil } from '@/engine/base/UnitsUtil';
import { AttributeId } from '@/engine/constants/AttributeId';
import { SlideCompType } from '@/engine/constants/SlideCompType';
import type { BaseCalendarCompData } from '@/engine/model/document/BaseCalendarCompData';
import type { CalendarCompData } from '@/engine/model/document/CalendarCompData';
import type { CalendarCompWeekData } from '@/engine/model/document/CalendarCompWeekData';
import type { PresentationModel } from '@/engine/model/document/PresentationModel';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { CalendarContentUtil } from './CalendarContentUtil';
import { DateUtil } from './DateUtil';
import { FindSlideUtil, type SlideReference } from './FindSlideUtil';

const ENGLISH_MONTHS = [
  'January',
  'February',
  'March',
  'April',
  'May',
  'June',
  'July',
  'August',
  'September',
  'October',
  'November',
  'December',
];

/**
 * Which dates a calendar's slides show. A slide stands one month or one week after the slide before it; `offset` is a
 * component's own shift on top of that, in months or weeks. Slides count from 0 here; the `CalendarUtil` of the screens
 * counts months from 1.
 */
export class CalendarUtil {
  static getCalendarStartingDate(editorSegments: EditorSegments): Date {
    const text = CalendarUtil.getStartingMonthFromAttribute(editorSegments);
    if (!text) throw new Error('Calendar starting date not set in attribute');
    const date = DateUtil.parseUTCDate(text);
    if (Number.isNaN(date.getTime())) throw new Error(`Calendar starting date "${text}" is not a date`);
    return date;
  }

  static getStartingMonthFromAttribute({ productFamily }: EditorSegments): string | undefined {
    return productFamily.getAttribute(AttributeId.STARTING_MONTH)?.getSelectedOrDefaultValue()?.id;
  }

  /** As the document stores it; the dates of the slides don't come from here. */
  static getStartingMonth({ presentation }: EditorSegments): unknown {
    return presentation.additionalFields.calendarStartingDate;
  }

  /** A starting day that the month lacks rolls into the month after. */
  static getFirstDayOfMonthSlide(slideIndex: number, offset: number, editorSegments: EditorSegments): Date {
    const date = CalendarUtil.getCalendarStartingDate(editorSegments);
    const front =
      slideIndex === 0
        ? 0
        : CalendarUtil.getFrontSlideIndexOffsetBasedOnGlobalCalendarsVisibility(editorSegments.presentation);
    date.setUTCMonth(date.getUTCMonth() + offset + slideIndex - front);
    return date;
  }

  static getLastDayOfMonthSlide(slideIndex: number, offset: number, editorSegments: EditorSegments): Date {
    const date = CalendarUtil.getFirstDayOfMonthSlide(slideIndex, offset, editorSegments);
    date.setUTCMonth(date.getUTCMonth() + 1, 0);
    return date;
  }

  /** Unlike the month of a cover, its week is the one before the starting week. */
  static getFirstDayOfWeekSlide(slideIndex: number, offset: number, editorSegments: EditorSegments): Date {
    const front = CalendarUtil.getFrontSlideIndexOffsetBasedOnGlobalCalendarsVisibility(editorSegments.presentation);
    const date = CalendarUtil.getCalendarStartingDate(editorSegments);
    date.setUTCDate(date.getUTCDate() + 7 * (offset + slideIndex - front));
    return DateUtil.getFirstWeekDayUTCDate(date, CalendarContentUtil.getFirstWeekDay(editorSegments));
  }

  static getLastDayOfWeekSlide(slideIndex: number, offset: number, editorSegments: EditorSegments): Date {
    const date = CalendarUtil.getFirstDayOfWeekSlide(slideIndex, offset, editorSegments);
    date.setUTCDate(date.getUTCDate() + 6);
    return date;
  }

  /** 0 is January. */
  static getMonthIndex(slideIndex: number, offset: number, editorSegments: EditorSegments): number {
    return getNamedDate(slideIndex, offset, editorSegments).getUTCMonth();
  }

  static getMonthName(slideIndex: number, offset: number, editorSegments: EditorSegments): string | undefined {
    const { calendarContent } = editorSegments.project;
    if (!calendarContent) throw new Error('Calendar content not set in project');
    return calendarContent.monthsNames.get(CalendarUtil.getMonthIndex(slideIndex, offset, editorSegments));
  }

  static getYearName(slideIndex: number, offset: number, editorSegments: EditorSegments): string {
    return String(getNamedDate(slideIndex, offset, editorSegments).getUTCFullYear());
  }

  /** In English, whatever the calendar's language. */
  static getMonthNameForSlideList(slide: SlideReference, editorSegments: EditorSegments): string {
    const offset = CalendarUtil.getMonthOffsetBasedOnComponentsSettings(editorSegments);
    const slideIndex = FindSlideUtil.getSlideIndex(slide, editorSegments.presentation);
    return ENGLISH_MONTHS[CalendarUtil.getMonthIndex(slideIndex, offset, editorSegments)] ?? '';
  }

  static getMonthOffsetBasedOnComponentsSettings({ presentation }: EditorSegments): number {
    const grid = presentation.globalComponents.findWhere({ type: SlideCompType.CALENDAR });
    return (grid as CalendarCompData | undefined)?.monthOffset ?? 0;
  }

  static getWeekDaysComps({ presentation }: EditorSegments): CalendarCompWeekData[] {
    return presentation.getAllComps<CalendarCompWeekData>({ ofType: SlideCompType.CALENDAR_WEEK });
  }

  static areThereAnyWeekDaysComps(editorSegments: EditorSegments): boolean {
    return CalendarUtil.getWeekDaysComps(editorSegments).length > 0;
  }

  /** The month grids, then the week grids. Labels of months and years are no calendars. */
  static getAllGlobalCalendarComps({ globalComponents }: PresentationModel): BaseCalendarCompData[] {
    const ofType = (type: SlideCompType) => globalComponents.filter((comp) => comp.type === type);
    return [...ofType(SlideCompType.CALENDAR), ...ofType(SlideCompType.CALENDAR_WEEK)] as BaseCalendarCompData[];
  }

  static globalCalendarExist(presentation: PresentationModel): boolean {
    return CalendarUtil.getAllGlobalCalendarComps(presentation).length > 0;
  }

  static showEveryCalendarOnFirstSlide({ slides }: PresentationModel): boolean {
    return slides.length === 1;
  }

  /** Without a calendar on it, the first slide is a cover. */
  static isAnyGlobalCalendarOnFirstSlide(presentation: PresentationModel): boolean {
    return (
      CalendarUtil.showEveryCalendarOnFirstSlide(presentation) ||
      CalendarUtil.getAllGlobalCalendarComps(presentation).some((calendar) => !calendar.hideOnFirstPage)
    );
  }

  static isAnyGlobalCalendarOnLastSlide(presentation: PresentationModel): boolean {
    return CalendarUtil.getAllGlobalCalendarComps(presentation).some((calendar) => !calendar.hideOnLastPage);
  }

  /** The number of slides before the calendar starts. */
  static getFrontSlideIndexOffsetBasedOnGlobalCalendarsVisibility(presentation: PresentationModel): number {
    return CalendarUtil.isAnyGlobalCalendarOnFirstSlide(presentation) ? 0 : 1;
  }

  /** The number of slides after the calendar has ended. */
  static getBackSlideIndexOffsetBasedOnGlobalCalendarsVisibility(presentation: PresentationModel): number {
    return CalendarUtil.isAnyGlobalCalendarOnLastSlide(presentation) ? 0 : 1;
  }

  static getColorAsHex<T>(color: T): T | string {
    return typeof color === 'number' ? UnitsUtil.colorDec2Hex(color) : color;
  }
}

/** The date whose month and year a slide is named after: a week belongs to those of its last day. */
function getNamedDate(slideIndex: number, offset: number, editorSegments: EditorSegments): Date {
  return CalendarUtil.areThereAnyWeekDaysComps(editorSegments)
    ? CalendarUtil.getLastDayOfWeekSlide(slideIndex, offset, editorSegments)
    : CalendarUtil.getFirstDayOfMonthSlide(slideIndex, offset, editorSegments);
}
