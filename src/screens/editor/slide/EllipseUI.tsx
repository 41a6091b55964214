import { use } from 'react';
import type * as Presentation from '@/editor/presentation/Ellipse';
import { getFrameStyle } from '@/screens/editor/geometry/componentFrame';
import { getHalfShorterSide } from '@/screens/editor/geometry/sizeOnScreen';
import { Ellipse, Svg } from '@/ui/components/pictures/Svg';
import { Box } from './Box';
import { SlideArea } from './SlideArea';

/** Unlike all other decoration it takes the touches on what lies below it. */
export function EllipseUI({ ellipse, zIndex }: { ellipse: Presentation.Ellipse; zIndex: number }) {
  const { fillColor, borderColor, borderWidth, opacity } = ellipse;
  return (
    <Box testID="EllipseUI" isTouchable style={{ ...getFrameStyle(ellipse), zIndex }}>
      <Svg width="100%" height="100%">
        <Ellipse
          cx="50%"
          cy="50%"
          rx="50%"
          ry="50%"
          fill={fillColor}
          stroke={borderColor}
          strokeWidth={getHalfShorterSide(ellipse, use(SlideArea)) * borderWidth}
          opacity={opacity}
        />
      </Svg>
    </Box>
  );
}
