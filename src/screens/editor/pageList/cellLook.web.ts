import type { ViewStyle } from 'react-native';
import { getExtraOpacity, isExtraTouchable } from './cellFocus';

/** A cell that moves is drawn once and only moved, which leaves it soft where it rests enlarged: there, it is drawn anew. */
export const getCellLook = (focus: number) =>
  ({ willChange: focus > 0.999 ? 'auto' : 'transform' }) as unknown as ViewStyle;

/** The keyboard and screen readers of a browser find what has no opacity. */
export const getExtraLook = (focus: number) =>
  ({
    opacity: getExtraOpacity(focus),
    pointerEvents: isExtraTouchable(focus) ? 'auto' : 'none',
    visibility: getExtraOpacity(focus) > 0 ? 'visible' : 'hidden',
  }) as unknown as ViewStyle;
