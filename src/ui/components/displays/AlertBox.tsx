import { useEffect, useRef } from 'react';
import { View, type ViewProps } from 'react-native';
import { announceAlert } from '@/platform/announcer';
import { useQuietLeave } from './useQuietLeave';

interface AlertBoxProps extends Omit<ViewProps, 'role'> {
  /** What a screen reader says of it. */
  text: string;
}

/** Around something that comes by itself and that nobody may miss. */
export function AlertBox({ text, ...props }: AlertBoxProps) {
  const view = useRef<View>(null);
  useEffect(() => announceAlert(text), [text]);
  useQuietLeave(view);
  return <View ref={view} role="alert" {...props} />;
}
