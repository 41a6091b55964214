import { useEffect, type RefObject } from 'react';
import { BackHandler, type View } from 'react-native';

/** While a sheet is open, the phone's back button closes it instead of leaving the screen. */
export function useSheetKeys(isOpen: boolean, dismiss: () => void, _firstStop: RefObject<View | null>): void {
  useEffect(() => {
    if (!isOpen) return;
    const listener = BackHandler.addEventListener('hardwareBackPress', () => {
      dismiss();
      return true;
    });
    return () => listener.remove();
  }, [isOpen, dismiss]);
}
