import { useSyncExternalStore } from 'react';
import { AppState } from 'react-native';

let hasBeenInFront = false;

const onChange = (listener: () => void) => {
  const subscription = AppState.addEventListener('change', listener);
  return () => subscription.remove();
};

/**
 * Whether nobody has seen a screen of this process yet, because the system started it for a silent message or a
 * task. Somebody may still open the app in the same process.
 */
export const useIsWithoutScreens = (): boolean =>
  useSyncExternalStore(onChange, () => {
    hasBeenInFront ||= AppState.currentState !== 'background';
    return !hasBeenInFront;
  });
