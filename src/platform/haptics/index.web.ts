import type { Haptics, ImpactStrength } from './types';

/** In milliseconds. */
const durations: Record<ImpactStrength, number> = { light: 5, medium: 10, heavy: 20 };

export const haptics: Haptics = {
  impact: (strength) => void globalThis.navigator?.vibrate?.(durations[strength]),
  select: () => void globalThis.navigator?.vibrate?.(3),
  warn: () => void globalThis.navigator?.vibrate?.([20, 60, 20]),
  error: () => void globalThis.navigator?.vibrate?.([20, 40, 20, 40, 20]),
};
