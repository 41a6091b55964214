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
    raise = (duration) => {
      clearTimeout(timer);
      setIsUp(true);
      timer = setTimeout(() => setIsUp(false), duration);
    };
    return () => {
      clearTimeout(timer);
      raise = () => undefined;
    };
  }, []);
  return isUp ? <View style={StyleSheet.absoluteFill} /> : null;
}
