import type { RefObject } from 'react';
import type { View } from 'react-native';

/** Phones have no wheel. */
export const useSidewaysWheel = (_view: RefObject<View | null>, _turn: (step: 1 | -1) => void): void => undefined;
