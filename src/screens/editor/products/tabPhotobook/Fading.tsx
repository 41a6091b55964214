/*
 * Keeps its children mounted until their fade-out has ended, then takes them out of the row.
 */
import { type ReactNode, useEffect, useState } from 'react';
import Animated, { LinearTransition, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

interface FadingProps {
  isShown: boolean;
  children: ReactNode;
}

/** Of a row. It fades in and out, and the others close up when it has gone. */
export function Fading({ isShown, children }: FadingProps) {
  const [isThere, setIsThere] = useState(isShown);
  // Set during render, so the children are back at once and the fade-in has something to show.
  if (isShown && !isThere) setIsThere(true);
  // Starts at 0, so a child that is shown from the beginning fades in too.
  const opacity = useSharedValue(0);
  useEffect(() => {
    const leave = (hasFinished?: boolean) => {
      'worklet';
      // A fade cut off by a new one reports false and removes nothing.
      if (hasFinished && !isShown) scheduleOnRN(setIsThere, false);
    };
    opacity.set(withTiming(isShown ? 1 : 0, { duration: 300 }, leave));
  }, [isShown, opacity]);
  const look = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  if (!isThere) return null;
  return (
    <Animated.View
      layout={LinearTransition}
      style={[{ flex: 1, minWidth: 82, maxWidth: 106, pointerEvents: isShown ? 'auto' : 'none' }, look]}
    >
      {children}
    </Animated.View>
  );
}
