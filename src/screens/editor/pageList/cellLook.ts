import type { ViewStyle } from 'react-native';
import { getExtraOpacity, isExtraTouchable } from './cellFocus';

/** Of the cell itself, beside its place and size. */
export function getCellLook(_focus: number): ViewStyle {
  'worklet';
  return {};
}

/** Of what stands beside the cell in focus. */
export function getExtraLook(focus: number): ViewStyle {
  'worklet';
  return { opacity: getExtraOpacity(focus), pointerEvents: isExtraTouchable(focus) ? 'auto' : 'none' };
}
