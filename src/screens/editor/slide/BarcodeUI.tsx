/*
 * Draws a barcode component as a white box with a pattern of bars above one line of digits. The
 * pattern is built once when the module loads and is the same for each barcode; colour and text
 * come from the component. The drawing is stretched to the box, while the font size is worked out
 * from the box's size on the screen.
 */
import { use } from 'react';
import type { Barcode } from '@/editor/presentation/Barcode';
import { getFrameStyle } from '@/screens/editor/geometry/componentFrame';
import { getSizeOnScreen } from '@/screens/editor/geometry/sizeOnScreen';
import { Path, Svg } from '@/ui/components/pictures/Svg';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { Box } from './Box';
import { PrintText } from './PrintText';
import { SlideArea } from './SlideArea';

const codeWidth = 178;
const barCount = 49;
const barWidths = [1, 1, 2, 1, 3, 1];

/** They say nothing: the lab prints the real ones. */
const bars = Array.from({ length: barCount }, (_, index) => {
  // Middles lie 178 / 49 = 3.63 units apart and are shifted by -0.5, 0 or 0.5 in turn. Bar 1 has
  // its middle at 3.63 and a width of 1, so it starts at 3.13.
  const middle = (codeWidth * index) / barCount + ((index % 3) - 1) / 2;
  const width = barWidths[index % barWidths.length]!;
  return `M${(middle - width / 2).toFixed(2)} 0h${width}v1h${-width}z`;
}).join('');

/** The digits take the lowest fifth and not the whole width. */
const digitsHeight = 0.2;
const digitsWidth = 0.7;
/** Of one digit and of a line, in fractions of the font size. */
const digitWidth = 0.62;
const lineHeight = 1.2;

export function BarcodeUI({ barcode, zIndex }: { barcode: Barcode; zIndex: number }) {
  const { fontFamily, fontSize } = useTheme().text.bodyNormal;
  const { text, color, textAlignStyle } = barcode;
  const { width, height } = getSizeOnScreen(barcode, use(SlideArea));
  // The theme's size is the upper limit. In a box of 100 by 50 with 13 digits the height allows 50
  // * 0.2 / 1.2 = 8.3 and the width 100 * 0.7 / (13 * 0.62) = 8.7. An empty text would divide by
  // zero, hence the 1.
  const fittingSize = Math.min(
    fontSize,
    (height * digitsHeight) / lineHeight,
    (width * digitsWidth) / (text.length * digitWidth || 1),
  );
  return (
    <Box
      testID="BarcodeUI"
      style={{ ...getFrameStyle(barcode), zIndex, alignItems: 'center', backgroundColor: 'white' }}
    >
      <Svg viewBox={`0 0 ${codeWidth} 1`} preserveAspectRatio="none" style={{ width: '100%', height: '80%' }}>
        <Path d={bars} fill={color} />
      </Svg>
      <PrintText
        numberOfLines={1}
        style={{
          width: `${digitsWidth * 100}%`,
          height: `${digitsHeight * 100}%`,
          includeFontPadding: false,
          fontFamily,
          fontSize: fittingSize,
          color,
          textAlign: textAlignStyle,
        }}
      >
        {text}
      </PrintText>
    </Box>
  );
}
