/*
 * Draws one day label of a calendar and, when an event falls on its date, a marker inside the same
 * box. The event is looked up at each render, and as a MobX observer the component renders again
 * when observable values that it has read change. The marker is a child of `CalendarLabel`, which
 * places children before the text.
 */
import { observer } from 'mobx-react-lite';
import type { CalendarLabelElementData } from '@/editor/kinds/CalendarCalculatedData';
import { CalendarCelebrationUtil } from '@/screens/editor/geometry/CalendarCelebrationUtil';
import { useStores } from '@/stores/useStores';
import { CalendarEventMarker } from './CalendarEventMarker';
import { CalendarLabel } from './CalendarLabel';
import { CalendarUtil } from './CalendarUtil';

interface CalendarDayNumbersOrCelebrationProps {
  label: CalendarLabelElementData;
  /**
   * The marker's style gets the label's box multiplied by this, but the font size as it is, with
   * the scale beside it.
   */
  scale: number;
  userCelebrationIconSizeMultiplier: number;
}

/** The number of a day, with a marker behind it where the customer has put an event. */
export const CalendarDayNumbersOrCelebration = observer(function CalendarDayNumbersOrCelebration({
  label,
  scale,
  userCelebrationIconSizeMultiplier,
}: CalendarDayNumbersOrCelebrationProps) {
  const { presentation, productFamily } = useStores().editorStore;
  // Without a presentation the list is empty, so the number stands alone.
  const event = CalendarUtil.findCalendarLabelCelebration(label, presentation?.calendarEvents ?? []);
  return (
    <CalendarLabel label={label} scale={scale} justifyContent="center">
      {event ? (
        <CalendarEventMarker
          type={event.type}
          decoratorColor={event.decoratorColor}
          style={CalendarCelebrationUtil.getCelebrationStyle(
            { width: label.width * scale, height: label.height * scale },
            event.type,
            label,
            label.fontSize,
            userCelebrationIconSizeMultiplier,
            scale,
            0,
            productFamily?.dpi ?? 0,
          )}
        />
      ) : null}
    </CalendarLabel>
  );
});
