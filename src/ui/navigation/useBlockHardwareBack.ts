import { useFocusEffect } from 'expo-router';
import { useCallback, useEffect, useRef } from 'react';
import { blockHardwareBack } from '@/platform/hardwareBack';

/** The screen can't be left by the back button; every press calls `callback` instead. */
export function useBlockHardwareBack(callback?: () => void, isBlocked = true): void {
  const current = useRef(callback);
  useEffect(() => {
    current.current = callback;
  });
  useFocusEffect(
    useCallback(() => (isBlocked ? blockHardwareBack(() => current.current?.()) : undefined), [isBlocked]),
  );
}
