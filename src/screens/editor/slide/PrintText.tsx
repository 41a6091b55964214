import type { ReactNode } from 'react';
import { Text, type TextStyle } from 'react-native';

export interface PrintTextProps {
  style: TextStyle;
  numberOfLines?: number;
  children: ReactNode;
}

/**
 * Letters that are part of the print: their size follows the page, never the phone's settings, and their lines are filled
 * one by one, as at the lab. Android would balance them.
 */
export const PrintText = (props: PrintTextProps) => (
  <Text allowFontScaling={false} ellipsizeMode="clip" textBreakStrategy="simple" {...props} />
);
