import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { touchPause } from './touchPause';

let raise = (_duration: number): void => undefined;

/** Catches what is pressed while something new slides in. */
export const raiseTouchShield = (duration = touchPause): void => raise(duration);

/** Stands once, above everything else. */
export function TouchShield() {
  const [isUp, setIsUp] = useState(false);
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    let end = 0;
    raise = (duration) => {
      const now = performance.now();
      // A shorter pause does not cut a longer one off.
      end = Math.max(end, now + duration);
      clearTimeout(timer);
      setIsUp(true);
      timer = setTimeout(() => setIsUp(false), end - now);
    };
    return () => {
      clearTimeout(timer);
      raise = () => undefined;
    };
  }, []);
  // Fingers that go on tapping as fast have still not seen what is new.
  return isUp ? <View style={StyleSheet.absoluteFill} onTouchStart={() => raise(touchPause)} /> : null;
}
