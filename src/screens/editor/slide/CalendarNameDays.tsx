import type { ViewStyle } from 'react-native';
import type { CalendarLabelElementData } from '@/editor/kinds/CalendarCalculatedData';
import { CalendarLabel } from './CalendarLabel';

const places: Readonly<Record<string, ViewStyle['justifyContent']>> = {
  'flex-start': 'flex-start',
  'flex-end': 'flex-end',
};

interface CalendarNameDaysProps {
  label: CalendarLabelElementData;
  scale: number;
}

/** The names on a day, and those of the week days. The engine says their alignment across also for that down. */
export const CalendarNameDays = ({ label, scale }: CalendarNameDaysProps) => (
  <CalendarLabel label={label} scale={scale} justifyContent={places[label.justifyContent] ?? 'center'} />
);
