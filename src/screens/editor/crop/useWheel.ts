import type { RefObject } from 'react';
import type { View } from 'react-native';

export interface WheelTurn {
  /** From the top-left corner of the browser's window. */
  readonly absoluteX: number;
  readonly absoluteY: number;
  /** By how much it enlarges what is under it. */
  readonly factor: number;
}

/** Phones have no wheel. */
export const useWheel = (_view: RefObject<View | null>, _onTurn: (turn: WheelTurn) => void): void => undefined;
