import type { ReactNode } from 'react';
import { Text, type TextStyle } from 'react-native';

export interface PrintTextProps {
  style: TextStyle;
  numberOfLines?: number;
  children: ReactNode;
}

/** Letters that are part of the print: their size follows the page, never the phone's settings. */
export const PrintText = (props: PrintTextProps) => <Text allowFontScaling={false} ellipsizeMode="clip" {...props} />;
