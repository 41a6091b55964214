/*
 * Draws a pressable area as a plain div, which is a button only when `onPress` is given.
 */
import type { CSSProperties } from 'react';
import { useBareTouches } from '@/ui/components/touch/useBareTouches';
import './bareElements.css';
import type { PressBoxProps } from './PressBox';

/**
 * Hooks can't be called conditionally, so `useBareTouches` gets a handler even where nothing can
 * be pressed.
 */
const doNothing = () => undefined;

/** Bare for the same reason as `Box`. */
export function PressBox({
  onPress,
  onLongPress,
  accessibilityLabel,
  accessibilityHint,
  testID,
  style,
  children,
}: PressBoxProps) {
  const touches = useBareTouches({ onPress: onPress ?? doNothing, onLongPress });
  // Without `onPress` this is undefined and spreads to nothing: no role, tab stop, label or touch
  // handlers. A lone `onLongPress` therefore has no effect.
  const button = onPress && {
    role: 'button',
    tabIndex: 0,
    'aria-label': accessibilityLabel,
    'aria-description': accessibilityHint,
    ...touches,
  };
  return (
    <div
      {...button}
      className={onPress ? 'slide-press' : 'slide-box'}
      data-testid={testID}
      style={style as CSSProperties}
    >
      {children}
    </div>
  );
}
