import { use } from 'react';
import type * as Presentation from '@/editor/presentation/Ellipse';
import { getFrameStyle } from '@/screens/editor/geometry/componentFrame';
import { getHalfShorterSide, getSizeOnScreen } from '@/screens/editor/geometry/sizeOnScreen';
import { Ellipse, Svg } from '@/ui/components/pictures/Svg';
import { Box } from './Box';
import { SlideArea } from './SlideArea';

/** Unlike all other decoration it takes the touches on what lies below it. */
export function EllipseUI({ ellipse, zIndex }: { ellipse: Presentation.Ellipse; zIndex: number }) {
  const { placeOnPage, fillColor, borderColor, borderWidth, opacity } = ellipse;
  const area = use(SlideArea);
  const { width, height } = getSizeOnScreen(placeOnPage, area);
  const strokeWidth = getHalfShorterSide(placeOnPage, area) * borderWidth;
  // Half of the border lies outside of the ellipse's own box, and browsers round the surface to whole pixels.
  const margin = strokeWidth / 2 + 1;
  const surface = { width: width + 2 * margin, height: height + 2 * margin };
  return (
    <Box testID="EllipseUI" isTouchable style={{ ...getFrameStyle(placeOnPage), zIndex }}>
      <Svg {...surface} style={{ position: 'absolute', left: -margin, top: -margin }}>
        <Ellipse
          cx={surface.width / 2}
          cy={surface.height / 2}
          rx={width / 2}
          ry={height / 2}
          fill={fillColor}
          stroke={borderColor}
          strokeWidth={strokeWidth}
          opacity={opacity}
        />
      </Svg>
    </Box>
  );
}
