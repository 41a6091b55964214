import type { RefObject } from 'react';
import type { View } from 'react-native';

/** Phones keep the focus in an open sheet by themselves. */
export const useSheetKeys = (
  _isOpen: boolean,
  _dismiss: () => void,
  _firstStop: RefObject<View | null>,
  _isPageInUse: boolean,
): void => undefined;
