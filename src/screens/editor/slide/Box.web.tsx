import type { CSSProperties } from 'react';
import './bareElements.css';
import type { BoxProps } from './Box';

/** A bare element of the browser: a page list draws hundreds at once, and the app's own views take several times as long. */
export const Box = ({ style, testID, isTouchable = false, children }: BoxProps) => (
  <div
    className={isTouchable ? 'slide-box slide-box-touchable' : 'slide-box'}
    data-testid={testID}
    style={style as CSSProperties}
  >
    {children}
  </div>
);
