/*
 * Draws print text as a div, after turning a React Native text style into one for the browser.
 */
import type { CSSProperties } from 'react';
import { StyleSheet } from 'react-native';
import { fonts } from '@/platform/fonts';
import './bareElements.css';
import type { PrintTextProps } from './PrintText';

/**
 * React takes a bare number as a multiple of the font size, so a line height of 20 has to become
 * `20px`. Undefined and 0 set none.
 */
const px = (length: number | undefined) => (length ? `${length}px` : undefined);

/** A bare element, as a calendar has a hundred of them on each page. */
export function PrintText({ style, numberOfLines, children }: PrintTextProps) {
  // `includeFontPadding` exists only on Android and is kept out of the CSS.
  const { fontFamily, lineHeight, includeFontPadding: _, ...look } = StyleSheet.flatten(style);
  return (
    <div
      className={numberOfLines === 1 ? 'slide-text slide-text-line' : 'slide-text'}
      style={{
        ...(look as CSSProperties),
        fontFamily: fonts.familyOf(fontFamily),
        lineHeight: px(lineHeight),
      }}
    >
      {children}
    </div>
  );
}
