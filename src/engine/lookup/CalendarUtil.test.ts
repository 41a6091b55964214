import { afterEach, expect, test, vi } from 'vitest';
import { BindArray } from '@/engine/base/BindArray';
import { CalendarCompData } from '@/engine/model/document/CalendarCompData';
import { CalendarCompWeekData } from '@/engine/model/document/CalendarCompWeekData';
import { PresentationModel } from '@/engine/model/document/PresentationModel';
import { SlideData } from '@/engine/model/document/SlideData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { BaseAttribute } from '@/engine/model/product/BaseAttribute';
import { BaseValue } from '@/engine/model/product/BaseValue';
import { ProductData } from '@/engine/model/product/ProductData';
import { ProductFamily } from '@/engine/model/product/ProductFamily';
import { CalendarContent } from '@/engine/model/project/CalendarContent';
import { ProjectData } from '@/engine/model/project/ProjectData';
import { ProjectParamsData } from '@/engine/model/project/ProjectParamsData';
import { CalendarUtil } from './CalendarUtil';

afterEach(() => {
  vi.unstubAllEnvs();
});

interface Calendar {
  start?: string;
  slides?: number;
  comps?: (CalendarCompData | CalendarCompWeekData)[];
  isSundayFirst?: boolean;
}

const monthGrid = (fields: Partial<CalendarCompData> = {}) => Object.assign(new CalendarCompData(), fields);
const weekGrid = (fields: Partial<CalendarCompWeekData> = {}) => Object.assign(new CalendarCompWeekData(), fields);

function calendar({
  start = '2025-01-01T00:00:00',
  slides = 13,
  comps = [monthGrid()],
  isSundayFirst = false,
}: Calendar) {
  const month = Object.assign(new BaseAttribute(), { id: 'starting_month', defaultValueId: start });
  month.values.push(Object.assign(new BaseValue(), { id: start }));
  const productFamily = new ProductFamily();
  productFamily.attributes.push(month);

  const calendarContent = Object.assign(new CalendarContent(), {
    isSundayFirstDayOfTheWeek: isSundayFirst,
    monthsNames: new BindArray(Array.from({ length: 12 }, (_, index) => `month ${index}`)),
  });
  const project = new ProjectData();
  project.params.push(Object.assign(new ProjectParamsData(), { calendarContent }));

  const presentation = new PresentationModel();
  presentation.slides.push(...Array.from({ length: slides }, () => new SlideData()));
  presentation.globalComponents.push(...comps);
  return { product: new ProductData(), productFamily, project, presentation } satisfies EditorSegments;
}

const day = (date: Date) => date.toISOString().slice(0, 10);

test.each([
  ['a cover', {}, 0, 0, '2025-01-01', '2025-01-31'],
  ['the slide after a cover', {}, 1, 0, '2025-01-01', '2025-01-31'],
  ['the last slide', {}, 12, 0, '2025-12-01', '2025-12-31'],
  ['the last slide, one month on', {}, 12, 1, '2026-01-01', '2026-01-31'],
  ['a slide, two months back', {}, 1, -2, '2024-11-01', '2024-11-30'],
  [
    'a slide without a cover before it',
    { comps: [monthGrid({ hideOnFirstPage: false })] },
    1,
    0,
    '2025-02-01',
    '2025-02-28',
  ],
  ['the only slide', { slides: 1 }, 0, 0, '2025-01-01', '2025-01-31'],
  ['a month shorter than the starting day', { start: '2025-01-31' }, 2, 0, '2025-03-03', '2025-03-31'],
])('months: %s', (_, options, slideIndex, offset, first, last) => {
  const segments = calendar(options);
  expect(day(CalendarUtil.getFirstDayOfMonthSlide(slideIndex, offset, segments))).toBe(first);
  expect(day(CalendarUtil.getLastDayOfMonthSlide(slideIndex, offset, segments))).toBe(last);
});

test.each([
  ['the week before the start, on a cover', {}, 0, '2024-12-23'],
  ['the starting week', {}, 1, '2024-12-30'],
  ['weeks from Sunday', { isSundayFirst: true }, 1, '2024-12-29'],
  ['no cover', { comps: [weekGrid({ hideOnFirstPage: false })] }, 1, '2025-01-06'],
])('weeks: %s', (_, options, slideIndex, first) => {
  const segments = calendar({ comps: [weekGrid()], ...options });
  expect(day(CalendarUtil.getFirstDayOfWeekSlide(slideIndex, 0, segments))).toBe(first);
});

test('a week is named after the month and year of its last day', () => {
  const segments = calendar({ start: '2024-12-30', comps: [weekGrid()] });
  expect(CalendarUtil.getMonthName(1, 0, segments)).toBe('month 0');
  expect(CalendarUtil.getYearName(1, 0, segments)).toBe('2025');
});

test.each(['Europe/Warsaw', 'America/Los_Angeles', 'Pacific/Auckland'])(
  'a calendar starts in the month that its value names, also on a phone in %s',
  (zone) => {
    vi.stubEnv('TZ', zone);
    const months = ['2025-01-01T00:00:00', '2025-01-01 00:00', '2025-01-01', '2025-01-01T00:00:00Z'].map((start) =>
      CalendarUtil.getMonthNameForSlideList(1, calendar({ start })),
    );
    expect(months).toEqual(['January', 'January', 'January', 'January']);
  },
);

test('month labels do not make a calendar, and month grids come before week grids', () => {
  const [week, month] = [weekGrid({ hideOnLastPage: true }), monthGrid({ hideOnLastPage: true, monthOffset: 2 })];
  const { presentation, ...rest } = calendar({ comps: [week, month] });
  expect(CalendarUtil.getAllGlobalCalendarComps(presentation)).toEqual([month, week]);
  expect(CalendarUtil.getBackSlideIndexOffsetBasedOnGlobalCalendarsVisibility(presentation)).toBe(1);
  expect(CalendarUtil.getMonthOffsetBasedOnComponentsSettings({ presentation, ...rest })).toBe(2);
});

test('dates without a starting month and names without calendar texts are refused', () => {
  const segments = calendar({});
  segments.project = new ProjectData();
  expect(() => CalendarUtil.getMonthName(0, 0, segments)).toThrow('Calendar content not set in project');
  segments.productFamily = new ProductFamily();
  expect(() => CalendarUtil.getYearName(0, 0, segments)).toThrow('Calendar starting date not set in attribute');
  expect(() => CalendarUtil.getYearName(0, 0, calendar({ start: 'soon' }))).toThrow('"soon" is not a date');
});
