import type { CSSProperties } from 'react';
import type { SlotBoxProps } from './SlotBox';

/** Its places are fractions of the slide, so a change of the slide's size moves nothing. */
const base: CSSProperties = {
  boxSizing: 'border-box',
  transition: 'linear 300ms',
  transitionProperty: 'left, top, width, height',
};

export const SlotBox = ({ style, children }: SlotBoxProps) => (
  <div style={{ ...base, ...(style as CSSProperties) }}>{children}</div>
);
