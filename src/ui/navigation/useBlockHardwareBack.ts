import { useFocusEffect, usePathname } from 'expo-router';
import { useCallback, useEffect, useRef } from 'react';
import { blockHardwareBack } from '@/platform/hardwareBack';

/** The screen can't be left by the back button; every press calls `callback` instead. */
export function useBlockHardwareBack(callback?: () => void, isBlocked = true): void {
  const path = usePathname();
  const current = useRef({ callback, path });
  useEffect(() => {
    current.current = { callback, path };
  });
  useFocusEffect(
    useCallback(() => {
      if (!isBlocked) return undefined;
      return blockHardwareBack(
        () => current.current.path,
        () => current.current.callback?.(),
      );
    }, [isBlocked]),
  );
}
