import { beforeEach, expect, test } from 'vitest';
import { BindArray } from '@/engine/base/BindArray';
import { BindUtil } from '@/engine/base/BindUtil';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { BaseAttribute } from '@/engine/model/product/BaseAttribute';
import { BaseValue } from '@/engine/model/product/BaseValue';
import { ProductData } from '@/engine/model/product/ProductData';
import { ProductFamily } from '@/engine/model/product/ProductFamily';
import { CalendarContent } from '@/engine/model/project/CalendarContent';
import { ProjectData } from '@/engine/model/project/ProjectData';
import { ProjectParamsData } from '@/engine/model/project/ProjectParamsData';
import { CalendarCompData } from './CalendarCompData';
import { CalendarCompWeekData } from './CalendarCompWeekData';
import { CalendarMonthLabelData } from './CalendarMonthLabelData';
import { CalendarTextFormat } from './CalendarTextFormat';
import { CalendarYearLabelData } from './CalendarYearLabelData';
import { GridCalendarLayoutData } from './GridCalendarLayoutData';
import { PresentationModel } from './PresentationModel';
import { SlideData } from './SlideData';

let segments: EditorSegments;

beforeEach(() => {
  const month = Object.assign(new BaseAttribute(), { id: 'starting_month', defaultValueId: '2027-12-01' });
  month.values.push(Object.assign(new BaseValue(), { id: '2027-12-01' }));
  const monthsNames = new BindArray('Jan Feb Mar Apr May Jun Jul Aug Sep Oct Nov Dec'.split(' '));
  const calendarContent = Object.assign(new CalendarContent(), { monthsNames });
  segments = {
    product: new ProductData(),
    productFamily: new ProductFamily(),
    project: new ProjectData(),
    presentation: new PresentationModel(),
  };
  segments.productFamily.attributes.push(month);
  segments.project.params.push(Object.assign(new ProjectParamsData(), { calendarContent }));
  segments.presentation.slides.push(new SlideData(), new SlideData(), new SlideData(), new SlideData());
  segments.presentation.globalComponents.push(Object.assign(new CalendarCompData(), { hideOnFirstPage: false }));
});

test('a month grid counts the days of its month, leap years included', () => {
  const grid = new CalendarCompData();
  expect([0, 1, 2].map((slide) => grid.getDaysCountForSlide(slide, segments))).toEqual([31, 31, 29]);
});

test('a week grid ends six days after it begins, across a new year, too', () => {
  const grid = Object.assign(new CalendarCompWeekData(), { weekOffset: 4 });
  const [first, last] = [grid.getFirstDateForSlide(0, segments), grid.getLastDateForSlide(0, segments)];
  expect(first.getUTCFullYear()).toBe(2027);
  expect(last.getUTCFullYear()).toBe(2028);
  expect(last.getTime() - first.getTime()).toBe(6 * 86_400_000);
});

test('month and year labels show the month that their offset names and are never empty', () => {
  const [month, year] = [new CalendarMonthLabelData(), new CalendarYearLabelData()];
  month.offset = year.offset = 1;
  expect([month.getText(0, segments), year.getText(0, segments)]).toEqual(['Jan', '2028']);
  expect(month.isEmpty() || year.isEmpty()).toBe(false);
});

test('calendar components belong to the selected slide', () => {
  expect(() => new CalendarCompData().getSlide(segments)).toThrow('Selected slide not found');
  segments.presentation.selectedSlideId = segments.presentation.slides.get(2)!.id;
  expect(new CalendarMonthLabelData().getSlide(segments)).toBe(segments.presentation.slides.get(2));
});

test('what is set under a newer name is saved under the older one', () => {
  const grid = new CalendarCompData();
  grid.weekDayNamesFormat = Object.assign(new CalendarTextFormat(), { size: 8 });
  const layout = new GridCalendarLayoutData();
  layout.weekDayNamesHeight = 0.3;
  grid.layout = layout;
  const saved = JSON.parse(JSON.stringify(grid)) as Record<string, Record<string, unknown>>;
  expect([saved.namesOfDaysFormat?.size, saved.layout?.daysNamesHeight]).toEqual([8, 0.3]);
  expect('weekDayNamesFormat' in saved || 'weekDayNamesHeight' in saved.layout!).toBe(false);

  const read = BindUtil.initDeserializedObject<GridCalendarLayoutData>({
    __type: 'GridCalendarLayoutData',
    weekDayNamesHeight: 0.4,
  });
  expect(read.daysNamesHeight).toBe(0.4);
});
