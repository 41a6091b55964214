/*
 * Draws a rounded rectangle as a single styled box, with no picture or drawing surface. Its frame
 * comes from the place on the page, its border and corners from the slide's size in `SlideArea`.
 */
import { use } from 'react';
import type { RoundedRectangle } from '@/editor/presentation/RoundedRectangle';
import { getFrameStyle } from '@/screens/editor/geometry/componentFrame';
import { getHalfShorterSide } from '@/screens/editor/geometry/sizeOnScreen';
import { Box } from './Box';
import { SlideArea } from './SlideArea';

interface RoundedRectangleUIProps {
  roundedRectangle: RoundedRectangle;
  zIndex: number;
}

export function RoundedRectangleUI({ roundedRectangle, zIndex }: RoundedRectangleUIProps) {
  const { placeOnPage, fillColor, borderColor, borderWidth, roundness, opacity } = roundedRectangle;
  // Border and corners are fractions of this half: where it is 50, a `borderWidth` of 0.1 gives 5,
  // and a `roundness` of 1 gives 50, which makes the shorter ends fully round.
  const half = getHalfShorterSide(placeOnPage, use(SlideArea));
  return (
    <Box
      testID="RoundedRectangleUI"
      style={{
        ...getFrameStyle(placeOnPage),
        zIndex,
        backgroundColor: fillColor,
        borderColor,
        borderWidth: half * borderWidth,
        borderRadius: half * roundness,
        opacity,
      }}
    />
  );
}
