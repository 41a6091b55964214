import type { CSSProperties } from 'react';
import type { BoxProps } from './Box';

const base: CSSProperties = {
  position: 'relative',
  boxSizing: 'border-box',
  display: 'flex',
  flexDirection: 'column',
  borderStyle: 'solid',
};

/** A bare element of the browser: a page list draws hundreds at once, and the app's own views take several times as long. */
export const Box = ({ style, testID, isTouchable = false, children }: BoxProps) => (
  <div
    data-testid={testID}
    style={{ ...base, borderWidth: 0, pointerEvents: isTouchable ? 'auto' : 'none', ...(style as CSSProperties) }}
  >
    {children}
  </div>
);
