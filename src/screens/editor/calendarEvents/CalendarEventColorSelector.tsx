import { View } from 'react-native';
import { t } from '@/i18n/t';
import { CalendarEventsUtil } from './CalendarEventsUtil';
import { ChoiceRow } from './ChoiceRow';

interface CalendarEventColorSelectorProps {
  value: string;
  onChange: (color: string) => void;
}

export const CalendarEventColorSelector = (props: CalendarEventColorSelectorProps) => (
  <ChoiceRow
    {...props}
    title={t('calendarEvents:chooseColor.text')}
    values={CalendarEventsUtil.AVAILABLE_COLORS}
    nameValue={(color) => t(`calendarEvents:${color}.accessibilityLabel`)}
    renderValue={(color) => <View style={{ width: 16, height: 16, borderRadius: 8, backgroundColor: color }} />}
  />
);
