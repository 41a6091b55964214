import type { RefObject } from 'react';
import type { View } from 'react-native';

/** Phones say nothing of what goes. */
export const useQuietLeave = (_alert: RefObject<View | null>): void => undefined;
