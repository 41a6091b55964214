/*
 * Turns a flag into an animated number.
 */
import { useEffect } from 'react';
import { type SharedValue, useSharedValue, withTiming } from 'react-native-reanimated';

/** From 0 to 1 while something gets selected, and back. */
export function useSelectionProgress(isSelected: boolean): SharedValue<number> {
  // Starts at its target, so a card that is selected from the beginning doesn't animate when it
  // appears.
  const progress = useSharedValue(isSelected ? 1 : 0);
  useEffect(() => {
    progress.set(withTiming(isSelected ? 1 : 0, { duration: 260 }));
  }, [isSelected, progress]);
  return progress;
}
