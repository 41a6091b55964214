/*
 * Draws a slot's frame as a plain div, styled through the shared stylesheet.
 */
import type { CSSProperties } from 'react';
import './bareElements.css';
import type { SlotBoxProps } from './SlotBox';

export const SlotBox = ({ style, children }: SlotBoxProps) => (
  <div className="slide-slot" style={style as CSSProperties}>
    {children}
  </div>
);
