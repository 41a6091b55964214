import type { RefObject } from 'react';
import type { View } from 'react-native';

export interface DrawerGestureOptions {
  readonly isOpen: boolean;
  /** Whether a swipe from the screen's edge opens the drawer now. */
  readonly canOpen: boolean;
  setOpen(isOpen: boolean): void;
}

/** The reference goes to the view that holds the drawer's content. */
export type UseDrawerGesture = (options: DrawerGestureOptions) => RefObject<View | null> | undefined;
