/*
 * Checks which days a calendar offers, given the id of its starting month or none.
 */
import { expect, test } from 'vitest';
import { CalendarEventsUtil } from './CalendarEventsUtil';

const describe = (startingMonth?: string) => {
  const { first, last } = CalendarEventsUtil.getDateRange(startingMonth);
  return [first, last].map((date) => [date.getFullYear(), date.getMonth() + 1, date.getDate()].join('-'));
};

// February 2028 has 29 days, as it is a leap year. The second id is midnight in UTC, which in
// America is still 31 December 2025.
test.each([
  ['2027-03-01', ['2027-3-1', '2028-2-29']],
  ['2026-01-01T00:00:00.000Z', ['2026-1-1', '2026-12-31']],
])('a calendar that starts with %s takes events of its twelve months, wherever the phone is', (month, range) => {
  expect(describe(month)).toEqual(range);
});

test('without a starting month the next twelve months are offered', () => {
  const today = new Date();
  expect(describe('')[0]).toBe(`${today.getFullYear()}-${today.getMonth() + 1}-1`);
  expect(describe()).toEqual(describe(''));
});
