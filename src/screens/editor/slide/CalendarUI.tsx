/*
 * Draws a calendar by going through the elements that the engine has calculated, in their order,
 * and handing each allowed one to the component for its type. All of them lie in the calendar's
 * box and get the same scale. Without calculated data the box stays empty.
 */
import { observer } from 'mobx-react-lite';
import { memo } from 'react';
import type { CalendarElement } from '@/editor/kinds/CalendarCalculatedData';
import type { Calendar } from '@/editor/presentation/Calendar';
import { CalendarElementsTypes } from '@/engine/constants/CalendarElementsTypes';
import { getFrameStyle } from '@/screens/editor/geometry/componentFrame';
import { useStores } from '@/stores/useStores';
import { Box } from './Box';
import { CalendarDayNumbersOrCelebration } from './CalendarDayNumbersOrCelebration';
import { CalendarGrid } from './CalendarGrid';
import { CalendarNameDays } from './CalendarNameDays';
import { CalendarUtil } from './CalendarUtil';

interface CalendarUIProps {
  /** The slide's own copy, which has the slide's month. */
  calendar: Calendar;
  /** Points on the screen for a pixel of the print. */
  scale: number;
  zIndex: number;
}

export const CalendarUI = observer(function CalendarUI({ calendar, scale, zIndex }: CalendarUIProps) {
  // Null without a project, and then `allowRenderCalendarElement` refuses each element, even the
  // grid.
  const calendarContent = useStores().editorStore.project?.globalParameters.calendarContent ?? null;
  return (
    <Box testID="CalendarUI" style={{ ...getFrameStyle(calendar), zIndex }}>
      {calendar.calendarCalculatedData?.calendarElements.map((element, index) =>
        CalendarUtil.allowRenderCalendarElement(element, calendarContent) ? (
          <CalendarElementUI key={index} element={element} scale={scale} />
        ) : null,
      )}
    </Box>
  );
});

/**
 * `memo` compares the element by identity, so the same object at the same scale is not rendered
 * again along with the calendar. Changed events still reach the day numbers, since that component
 * is an observer itself.
 */
const CalendarElementUI = memo(function CalendarElementUI({
  element: { type, elementData },
  scale,
}: {
  element: CalendarElement;
  scale: number;
}) {
  switch (type) {
    case CalendarElementsTypes.DAY_NUMBERS:
      return (
        <CalendarDayNumbersOrCelebration
          label={elementData}
          scale={scale}
          userCelebrationIconSizeMultiplier={CalendarUtil.USER_CELEBRATION_ICON_SIZE_MULTIPLIER}
        />
      );
    case CalendarElementsTypes.GRID:
      return <CalendarGrid grid={elementData} scale={scale} />;
    // Whatever is neither a day number nor a grid is drawn as a plain label, so a new type with
    // other data needs its own case.
    default:
      return <CalendarNameDays label={elementData} scale={scale} />;
  }
});
