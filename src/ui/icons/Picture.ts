import type { PathProps } from 'react-native-svg';

export type Shape = PathProps & { readonly d: string };

/** A drawing with colours of its own. */
export interface Picture {
  readonly width: number;
  readonly height: number;
  readonly shapes: readonly Shape[];
}
