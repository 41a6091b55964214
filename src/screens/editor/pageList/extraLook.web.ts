import { getExtraOpacity, isExtraTouchable } from './cellFocus';
import type { getExtraLook as ofPhones } from './extraLook';

/** The keyboard and screen readers of a browser find what has no opacity. */
export const getExtraLook = ((focus: number) => ({
  opacity: getExtraOpacity(focus),
  pointerEvents: isExtraTouchable(focus) ? 'auto' : 'none',
  visibility: getExtraOpacity(focus) > 0 ? 'visible' : 'hidden',
})) as typeof ofPhones;
