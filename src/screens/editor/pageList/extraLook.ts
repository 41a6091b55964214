import { getExtraOpacity, isExtraTouchable } from './cellFocus';

/** Of what stands beside the cell in focus. */
export function getExtraLook(focus: number) {
  'worklet';
  return { opacity: getExtraOpacity(focus), pointerEvents: isExtraTouchable(focus) ? 'auto' : 'none' } as const;
}
