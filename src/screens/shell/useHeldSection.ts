import { useFocusEffect } from 'expo-router';
import { observable, runInAction } from 'mobx';
import { useCallback } from 'react';
import { useBlockHardwareBack } from '@/ui/navigation/useBlockHardwareBack';

/** Whether the section in front can't be left now. */
export const isSectionHeld = observable.box(false);

/** What was begun in a section is about to lead on: neither the back button nor a swipe to the menu leads away first. */
export function useHeldSection(isHeld: boolean): void {
  useBlockHardwareBack(undefined, isHeld);
  useFocusEffect(
    useCallback(() => {
      runInAction(() => isSectionHeld.set(isHeld));
      return () => runInAction(() => isSectionHeld.set(false));
    }, [isHeld]),
  );
}
