import type { CSSProperties } from 'react';
import { StyleSheet } from 'react-native';
import { fonts } from '@/platform/fonts';
import type { PrintTextProps } from './PrintText';

const base: CSSProperties = {
  // Above whatever is drawn behind it.
  position: 'relative',
  whiteSpace: 'pre-wrap',
  overflowWrap: 'break-word',
  // The lab breaks lines where they are full.
  textWrapStyle: 'auto',
  // As on phones: the letters of a face that is missing are not made up.
  fontSynthesis: 'none',
};

const oneLine: CSSProperties = { whiteSpace: 'pre', overflow: 'hidden' };

const px = (length: number | undefined) => (length ? `${length}px` : undefined);

/** A bare element, as a calendar has a hundred of them on each page. */
export function PrintText({ style, numberOfLines, children }: PrintTextProps) {
  const { fontFamily, lineHeight, includeFontPadding: _, ...look } = StyleSheet.flatten(style);
  return (
    <div
      style={{
        ...base,
        ...(numberOfLines === 1 && oneLine),
        ...(look as CSSProperties),
        fontFamily: fonts.familyOf(fontFamily),
        lineHeight: px(lineHeight),
      }}
    >
      {children}
    </div>
  );
}
