/*
 * Lays out a sample calendar for one slide and checks the records made of its elements, then maps
 * hand-made elements to see which fields come out. The layout needs a whole sample project, while
 * the mapping looks at nothing but the element.
 */
import { beforeAll, expect, test } from 'vitest';
import { createSampleProject, setUpSampleEngine } from '../../../../tests/sampleEngine';
import { CalendarElementsTypes } from '@/engine/constants/CalendarElementsTypes';
import type { CalendarElement } from '@/engine/settings/calendar/CalendarElement';
import { YolCalendarElements } from './YolCalendarElements';

beforeAll(setUpSampleEngine);

test('a calendar on a slide becomes labels and lines in pixels of the page', async () => {
  const segments = await createSampleProject('calendar');
  const calendar = segments.presentation.globalComponents.get(0)!;
  const process = new YolCalendarElements(segments);
  const { elements } = process.calculateCalendarElementsForSlide(2, 2480, 3508, calendar.id);
  const records = elements.map((element) => process.mapElementData(element!));

  // Elements that aren't drawn by themselves map to null, and grids have no `text`, so both are
  // passed over before the text is compared.
  const number = records.find((record) => record && 'text' in record && record.text === '14');
  expect(number).toMatchObject({ date: new Date('2027-02-14T12:00:00Z'), rotationDeg: 0 });
  expect(number).toHaveProperty('justifyContent', Reflect.get(number!, 'textAlign'));
  expect(number).not.toHaveProperty('realSizeRectPx');
  expect(() => process.calculateCalendarElementsForSlide(2, 2480, 3508, 'unknown')).toThrow('unknown');
});

test.each([
  [CalendarElementsTypes.GRID, ['x', 'y', 'width', 'height', 'rotationDeg', 'color', 'lineThicknessPx', 'lines']],
  ['holidayColor', []],
])('an element of the type %s gives a record of these fields', async (type, fields) => {
  // Colour and line thickness are left out here, yet their keys are expected: the grid record
  // names every field, even when its value is undefined. A type without a record gives null, hence
  // the empty list.
  const element = { type, realSizeRectPx: { x: 1, y: 2, width: 3, height: 4 }, rotationDeg: 0, lines: [] };
  const process = new YolCalendarElements(await createSampleProject('calendar'));
  expect(Object.keys(process.mapElementData(element as unknown as CalendarElement) ?? {})).toEqual(fields);
});
