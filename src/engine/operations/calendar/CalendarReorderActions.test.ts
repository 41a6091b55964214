/*
 * Starts a sample calendar of a cover and twelve months in November and checks that the slides
 * turn round by ten places while the cover stays.
 */
import { beforeAll, expect, test } from 'vitest';
import { createSampleProject, setUpSampleEngine } from '../../../../tests/sampleEngine';
import { AttributeId } from '@/engine/constants/AttributeId';
import { CalendarReorderActions } from './CalendarReorderActions';

beforeAll(setUpSampleEngine);

test("a calendar that starts in November begins with the design's November", async () => {
  const calendar = await createSampleProject('calendar');
  const { slides } = calendar.presentation;
  slides.forEach((slide, month) => Object.assign(slide, { creationTime: month }));
  const attribute = calendar.productFamily.getAttribute(AttributeId.STARTING_MONTH)!;
  const november = attribute.values.find(({ id }) => new Date(id).getUTCMonth() === 10)!;
  attribute.setSelectedValue(november.id);

  CalendarReorderActions.reorderSlidesToMatchMonths(calendar);
  // The first month is 10, so place 1 gets design (10 + 0) % 12, marked 11, and place 3 gets (10 +
  // 2) % 12 = 0, marked 1.
  expect(slides.pluck('creationTime')).toEqual([0, 11, 12, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10]);
});
