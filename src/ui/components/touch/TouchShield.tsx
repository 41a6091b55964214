import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { touchPause } from './touchPause';

let raise = (): void => undefined;

/** Catches what is pressed while something new slides in. */
export const raiseTouchShield = (): void => raise();

/** Stands once, above everything else. */
export function TouchShield() {
  const [isUp, setIsUp] = useState(false);
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    raise = () => {
      clearTimeout(timer);
      setIsUp(true);
      timer = setTimeout(() => setIsUp(false), touchPause);
    };
    return () => {
      clearTimeout(timer);
      raise = () => undefined;
    };
  }, []);
  return isUp ? <View style={StyleSheet.absoluteFill} /> : null;
}
