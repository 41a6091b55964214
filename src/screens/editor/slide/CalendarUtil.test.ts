/*
 * Checks which month a slide names, which event a day gets and which calendar elements are drawn.
 * The functions are called with small objects that have just the fields they need. The language is
 * written straight into `RegionConfig` and not put back, so each test that names a month sets it
 * first.
 */
import { expect, test } from 'vitest';
import type { CalendarElement } from '@/editor/kinds/CalendarCalculatedData';
import { RegionConfig } from '@/services/config/RegionConfig';
import { CalendarUtil } from './CalendarUtil';

/**
 * Gives the same id for whatever attribute is asked for.
 */
const startingIn = (id: string) => ({ findSelectedAttributeValue: () => ({ id }) }) as never;

// Slide 12 from January gives month index 1 - 1 + 12 - 1 = 11, December. Slide 0 gives -1, which
// `Date` carries over into December of the year before.
test.each([
  ['2027-03-01', 1, 'March 2027'],
  // On the other side of the world this moment lies in another month.
  ['2027-03-01T00:00:00+12:00', 1, 'March 2027'],
  ['2027-01-01T12:00:00.000Z', 12, 'December 2027'],
  ['2027-01-01T12:00:00.000Z', 0, 'December 2026'],
  ['soon', 1, ''],
])('a calendar from %s names the month of slide %i', (id, slideIndex, expected) => {
  Object.assign(RegionConfig, { language: 'en' });
  expect(CalendarUtil.getMothAndYearBySlideIndexForSelectedFirstMonth(slideIndex, startingIn(id), 'gb')).toBe(expected);
});

test('months stand by themselves in the language of the region', () => {
  Object.assign(RegionConfig, { language: 'pl' });
  expect(CalendarUtil.getMothAndYearBySlideIndexForSelectedFirstMonth(1, startingIn('2027-03-01'), 'pl')).toBe(
    'marzec 2027',
  );
});

test('an event belongs to the day that the engine counts in UTC', () => {
  // At +12:00 this moment is already 1 June, so reading the local day there would miss the events.
  const date = new Date('2027-05-31T12:00:00Z');
  const events = [
    { year: 2027, month: 5, day: 30 },
    { year: 2027, month: 5, day: 31, text: 'first' },
    { year: 2027, month: 5, day: 31, text: 'second' },
  ] as never;
  expect(CalendarUtil.findCalendarLabelCelebration({ date }, events)).toMatchObject({ text: 'first' });
  expect(CalendarUtil.findCalendarLabelCelebration({ date: null }, events)).toBeUndefined();
});

const element = (type: string, elementData = {}) => ({ type, elementData }) as CalendarElement;
const both = { displayStandardNameDays: true, displayHolidaysNameDays: true };
const neither = { displayStandardNameDays: false, displayHolidaysNameDays: false };
/**
 * The height is never zero here, so the width alone decides.
 */
const ofEvent = (width: number) => element('daysNumbersFormat', { userCelebration: {}, width, height: 10 });

// Name days need one of their two switches. A day number without an event is drawn even with no
// size, while one with an event needs a size.
test.each([
  [element('nameDaysFormat'), both, true],
  [element('nameDaysFormat'), neither, false],
  [element('nameDaysFormat'), { ...neither, displayHolidaysNameDays: true }, true],
  [element('grid'), neither, true],
  [element('grid'), null, false],
  [element('daysNumbersFormat', { width: 0, height: 0 }), neither, true],
  [ofEvent(0), neither, false],
  [ofEvent(10), neither, true],
])('%o is drawn with %o: %s', (drawn, content, isAllowed) => {
  expect(CalendarUtil.allowRenderCalendarElement(drawn, content)).toBe(isAllowed);
});
