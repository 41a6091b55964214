import { useLayoutEffect, type RefObject } from 'react';
import type { View } from 'react-native';

/** On its way out an animated view is put into the page once more, and browsers would say an alert in it again. */
export function useQuietLeave(alert: RefObject<View | null>): void {
  useLayoutEffect(() => {
    const element = alert.current as unknown as HTMLElement;
    return () => element.removeAttribute('role');
  }, [alert]);
}
