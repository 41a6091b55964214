import { useEffect, type RefObject } from 'react';
import type { View } from 'react-native';

/**
 * The sheet stands at the end of the page: the keyboard's focus moves there when it opens and back to where it
 * was when it closes. Escape closes it.
 */
export function useSheetKeys(isOpen: boolean, dismiss: () => void, firstStop: RefObject<View | null>): void {
  useEffect(() => {
    if (!isOpen) return;
    const before = document.activeElement;
    firstStop.current?.focus();
    const press = (event: KeyboardEvent) => event.key === 'Escape' && dismiss();
    document.addEventListener('keydown', press);
    return () => {
      document.removeEventListener('keydown', press);
      if (before instanceof HTMLElement) before.focus({ preventScroll: true });
    };
  }, [isOpen, dismiss, firstStop]);
}
