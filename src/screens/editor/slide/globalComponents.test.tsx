/*
 * Checks which shared components useGlobalComponentsForSlide gives to a slide, and with what
 * words. The expected lists come from the engine's own lookups over the segments of the same
 * project, so the screen is held against the print rather than against fixed names. Further tests
 * cover the marks on the last slide of a book, renders while typing, and a calendar without a
 * starting month.
 */
import { renderHook } from '@testing-library/react';
import { runInAction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { expect, test } from 'vitest';
import type { Text } from '@/editor/presentation/Text';
import { getSegments } from '@/editor/util/getSegments';
import { CalendarUtil } from '@/engine/lookup/CalendarUtil';
import { GlobalComponentUtil } from '@/engine/lookup/GlobalComponentUtil';
import type { CalendarLabelData } from '@/engine/model/document/CalendarLabelData';
import { openSlides } from '../../../../tests/openSlides';
import { useGlobalComponentsForSlide } from './useGlobalComponentsForSlide';

/**
 * Tells texts from calendars and marks by a property, since the hook returns them in one mixed
 * list.
 */
const isText = (component: object): component is Text => 'textSubType' in component;

/** With a cover, without one, and a whole year on one slide. */
test.each(['calendar', 'deskCalendar', 'planner', 'yearSheet'] as const)(
  'the pages of a %s show what the lab prints on them, and name its months',
  async (group) => {
    const { editorStore, presentation, Stores } = await openSlides(group);
    const segments = getSegments(editorStore);
    for (const slide of presentation.slides) {
      // The hook reads the stores from context, so it has to be rendered inside the project's own
      // wrapper.
      const { result } = renderHook(() => useGlobalComponentsForSlide(slide), { wrapper: Stores });
      const printed = segments.presentation.globalComponents.filter((component) =>
        GlobalComponentUtil.isGlobalCompOnSlide(component, slide.id, segments),
      );
      // Order counts as well as membership: both sides keep the order of the presentation's global
      // components.
      expect(result.current.map(({ id }) => id)).toEqual(printed.map(({ id }) => id));
      // Components that are neither month nor year labels add no entry. A month label without a
      // name adds an empty string, which keeps the two lists aligned.
      const printedWords = printed.flatMap((component) => {
        const { type, offset } = component as CalendarLabelData;
        if (type === 'calendarMonthLabel') return CalendarUtil.getMonthName(slide.index, offset, segments) ?? '';
        return type === 'calendarYearLabelData' ? CalendarUtil.getYearName(slide.index, offset, segments) : [];
      });
      expect(result.current.filter(isText).map(({ value }) => value)).toEqual(printedWords);
    }
  },
);

test('the barcode and the logo of a book stand on its last slide only', async () => {
  const { presentation, Stores } = await openSlides('tabPhotobook');
  const marks = presentation.slides.map(
    (slide) => renderHook(() => useGlobalComponentsForSlide(slide), { wrapper: Stores }).result.current.length,
  );
  // For a book of five slides this would be 0, 0, 0, 0, 2.
  expect(marks).toEqual([...Array.from({ length: marks.length - 1 }, () => 0), 2]);
});

test('typing lays no month out again', async () => {
  const { presentation, render, Stores } = await openSlides('calendar');
  // Gets one entry for each render of Page, so its length is the number of renders.
  const seen: unknown[] = [];
  const Page = observer(function Page({ text }: { text: string }) {
    seen.push(useGlobalComponentsForSlide(presentation.slides[1]!));
    return text;
  });
  const { rerender } = render(<Page text="before" />);
  // The typing happens on the first slide, while Page shows the components of the second.
  runInAction(() => presentation.slides[0]!.texts[0]!.applyText('Our year'));
  rerender(
    <Stores>
      <Page text="after" />
    </Stores>,
  );
  // One render comes from mounting and one from rerender; another one would make the count three.
  expect([seen.length, seen[1]]).toEqual([2, seen[0]]);
});

test('a calendar without a starting month is empty, and the slide is there', async () => {
  const { editorStore, presentation, Stores } = await openSlides('calendar');
  // Emptying the attributes takes away the starting month that the labels and the calendar are
  // worked out from.
  runInAction(() => Object.assign(editorStore.productFamily!, { attributes: [] }));
  const { result } = renderHook(() => useGlobalComponentsForSlide(presentation.slides[1]!), { wrapper: Stores });
  // Both labels stay in the list with empty words instead of disappearing.
  expect(result.current.filter(isText).map(({ value }) => value)).toEqual(['', '']);
  // The calendar also keeps its place, without calculated days.
  expect(result.current[0]).toMatchObject({ calendarCalculatedData: null });
});
