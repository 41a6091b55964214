import { beforeAll, expect, test } from 'vitest';
import { sampleProject } from '../../../../backend/designs/sampleProject';
import { AFSize } from '@/engine/base/AFSize';
import { BindUtil } from '@/engine/base/BindUtil';
import { CalendarLayoutType } from '@/engine/constants/CalendarLayoutType';
import { CalendarCompWeekData } from '@/engine/model/document/CalendarCompWeekData';
import type { BaseCalendarCompData } from '@/engine/model/document/BaseCalendarCompData';
import { UserCelebrationData } from '@/engine/model/document/UserCelebrationData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { RegisterClasses } from '@/engine/registration/RegisterClasses';
import { MobileVarnelSettingsInitializer } from '@/engine/settings/MobileVarnelSettingsInitializer';
import { SM } from '@/engine/settings/SM';
import type { CalendarTextElement } from './CalendarElement';

const PAGE = new AFSize(2480, 3508);
/** The calendar begins with January 2027 on slide 1, after the cover. */
const FEBRUARY = 2;

beforeAll(() => {
  RegisterClasses.register();
  MobileVarnelSettingsInitializer.init();
});

function openCalendar(): { segments: EditorSegments; calendar: BaseCalendarCompData } {
  const { designs, ...documents } = sampleProject('calendar');
  const read = BindUtil.initDeserializedObject<EditorSegments>({ ...documents, presentation: designs[0] });
  return { segments: read, calendar: read.presentation.globalComponents.get(0) as BaseCalendarCompData };
}

function textsOf(
  calendar: BaseCalendarCompData,
  segments: EditorSegments,
  type: CalendarLayoutType = CalendarLayoutType.GRID,
): CalendarTextElement[] {
  const Layout = SM.settings.calendarLayoutsDataMap.get(type)!;
  calendar.layout = new Layout();
  const { elements } = SM.settings.calendarLayoutsMap.get(type)!.calculateElements(FEBRUARY, PAGE, calendar, segments);
  return elements.filter((element) => element.type !== 'grid');
}

const numbersOf = (texts: CalendarTextElement[]) => texts.filter(({ type }) => type === 'daysNumbersFormat');

test.each(Object.values(CalendarLayoutType))('%s shows the days of its slide, each inside the calendar', (type) => {
  const { segments, calendar: month } = openCalendar();
  month.height = 0.9;
  const week = Object.assign(new CalendarCompWeekData(), { width: month.width, height: month.height });
  const calendar = type.startsWith('week') ? week : month;
  const texts = textsOf(calendar, segments, type);
  const days = Array.from({ length: calendar === week ? 7 : 28 }, (_, i) => String(i + (calendar === week ? 4 : 1)));
  expect(numbersOf(texts).map(({ text }) => text)).toEqual(days);
  for (const { realSizeRectPx: box } of texts) {
    expect(Math.min(box.x, box.y)).toBeGreaterThanOrEqual(-0.001);
    expect(box.x + box.width).toBeLessThanOrEqual(calendar.width * PAGE.width + 0.001);
    expect(box.y + box.height).toBeLessThanOrEqual(calendar.height * PAGE.height + 0.001);
  }
});

test('days stand under the name of their week day, whichever day the week starts with', () => {
  const { segments, calendar } = openCalendar();
  for (const isSundayFirstDayOfTheWeek of [false, true]) {
    segments.project.calendarContent!.isSundayFirstDayOfTheWeek = isSundayFirstDayOfTheWeek;
    const texts = textsOf(calendar, segments);
    const sunday = texts.find(({ text }) => text === 'Sunday')!;
    // 7 February 2027
    const seventh = numbersOf(texts).find(({ text }) => text === '7')!;
    expect(seventh.realSizeRectPx.x).toBe(sunday.realSizeRectPx.x);
    expect(sunday.realSizeRectPx.x === 0).toBe(isSundayFirstDayOfTheWeek);
    expect(seventh.color).toBe('#c0503a');
  }
});

test('names of week days that are too long for their columns are all cut alike', () => {
  const { segments, calendar } = openCalendar();
  calendar.width /= 2;
  const headings = textsOf(calendar, segments).filter(({ type }) => type === 'namesOfDaysFormat');
  expect(headings.map(({ text }) => text)).toEqual(['Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat', 'Sun']);
});

test("a day knows the customer's event, and shows the names of its year's holidays", () => {
  const { segments, calendar } = openCalendar();
  calendar.showNameDays = true;
  const birthday = Object.assign(new UserCelebrationData(), { year: 2020, month: 2, day: 14 });
  segments.presentation.additionalFields.userCelebrations.push(birthday);
  const { stationaryHolidays, movableHolidays } = segments.project.calendarContent!;
  Object.assign(stationaryHolidays.get(0)!, { month: 2, day: 2, displayName: 'Rest' });
  [2026, 2027, 2028].forEach((year, i) =>
    Object.assign(movableHolidays.get(i)!, { year, month: 2, day: 8 + i, displayName: `Carnival ${year}` }),
  );
  const texts = textsOf(calendar, segments);
  const withEvent = numbersOf(texts).filter(({ userCelebration }) => userCelebration === birthday);
  expect(withEvent.map(({ date }) => date?.toISOString())).toEqual(['2027-02-14T12:00:00.000Z']);
  expect(texts.filter(({ type }) => type === 'nameDaysFormat').map(({ text }) => text)).toEqual([
    'Rest',
    'Carnival 2027',
  ]);
});
