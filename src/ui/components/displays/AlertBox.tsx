import { useEffect } from 'react';
import { View, type ViewProps } from 'react-native';
import { announceAlert } from '@/platform/announcer';

interface AlertBoxProps extends Omit<ViewProps, 'role'> {
  /** What a screen reader says of it. */
  text: string;
}

/** Around something that comes by itself and that nobody may miss. */
export function AlertBox({ text, ...props }: AlertBoxProps) {
  useEffect(() => announceAlert(text), [text]);
  return <View role="alert" {...props} />;
}
