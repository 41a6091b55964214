import type { ReactNode } from 'react';
import type { ViewStyle } from 'react-native';
import type { CalendarLabelElementData } from '@/editor/kinds/CalendarCalculatedData';
import { Box } from './Box';
import { PrintText } from './PrintText';
import { useFontStyle } from './useFontStyle';

interface CalendarLabelProps {
  label: CalendarLabelElementData;
  /** Points on the screen for a pixel of the print. */
  scale: number;
  justifyContent: ViewStyle['justifyContent'];
  /** Behind the text. */
  children?: ReactNode;
}

/** One text of a calendar. Longer ones stick out of their box, as they do in print. */
export function CalendarLabel({ label, scale, justifyContent, children }: CalendarLabelProps) {
  const style = useFontStyle({ ...label, font: label.fontFace }, scale);
  const { rotationDeg } = label;
  return (
    <Box
      style={{
        position: 'absolute',
        left: label.x * scale,
        top: label.y * scale,
        width: label.width * scale,
        height: label.height * scale,
        justifyContent,
      }}
    >
      {children}
      <PrintText
        style={{
          ...style,
          ...(rotationDeg && { transform: `rotate(${rotationDeg}deg)`, transformOrigin: 'top left' }),
        }}
      >
        {label.text}
      </PrintText>
    </Box>
  );
}
