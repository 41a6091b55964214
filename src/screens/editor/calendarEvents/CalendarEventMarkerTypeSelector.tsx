/*
 * Offers the marker types of calendar events as a row of pictures, by giving the shared choice row
 * its values, their names and a way to draw them.
 */
import type { CalendarEventMarkerType } from '@/editor/kinds/CalendarEventMarkerType';
import { t } from '@/i18n/t';
import { CalendarEventMarker } from '@/screens/editor/slide/CalendarEventMarker';
import { CalendarEventsUtil } from './CalendarEventsUtil';
import { ChoiceRow } from './ChoiceRow';

interface CalendarEventMarkerTypeSelectorProps {
  value: string;
  onChange: (type: CalendarEventMarkerType) => void;
}

/**
 * The size that ChoiceRow asks for, kept outside the component so that each drawing gets the same
 * object.
 */
const size = { width: 16, height: 16 };

export const CalendarEventMarkerTypeSelector = (props: CalendarEventMarkerTypeSelectorProps) => (
  <ChoiceRow
    {...props}
    title={t('calendarEvents:chooseType.text')}
    values={CalendarEventsUtil.AVAILABLE_MARKER_TYPES}
    nameValue={(type) => t(`calendarEvents:${type}.accessibilityLabel`)}
    renderValue={(type) => <CalendarEventMarker type={type} size={size} />}
  />
);
