import { observer } from 'mobx-react-lite';
import type { ViewStyle } from 'react-native';
import type { Slide } from '@/editor/presentation/Slide';
import { CalendarProjectPageUI } from '@/screens/editor/cards/CalendarProjectPageUI';
import { shadow, ThumbnailCanvas, useCanvasSize, usePageSize } from './ThumbnailCanvas';

export interface CalendarThumbnailProps {
  slide1: Slide;
  slide2?: Slide;
  shadowOpacity: number;
}

/** How far each of two pages may be from the middle, in fractions of its size: more would tear them apart. */
const reach = 0.4;

/** The cover in front of the first month, beside each other or one above the other. */
const CalendarThumbnail = observer(function CalendarThumbnail({
  slide1,
  slide2,
  shadowOpacity,
  isHorizontal,
}: CalendarThumbnailProps & { isHorizontal: boolean }) {
  const { canvas } = useCanvasSize();
  const { width, height } = usePageSize(slide1, 0);
  const side = isHorizontal ? height : width;
  // As far as the edges of the picture.
  const distance = slide2 ? Math.min((canvas - side) / 2, side * reach) : 0;
  const moved = (way: number): ViewStyle => ({
    position: 'absolute',
    width,
    backgroundColor: '#FFFFFF',
    boxShadow: shadow(shadowOpacity),
    transform: [isHorizontal ? { translateY: way } : { translateX: way }],
  });
  return (
    <ThumbnailCanvas>
      {slide2 ? <CalendarProjectPageUI slide={slide2} index={1} editable={false} style={moved(distance)} /> : null}
      <CalendarProjectPageUI slide={slide1} index={0} editable={false} style={moved(-distance)} />
    </ThumbnailCanvas>
  );
});

/** For portrait pages. */
export const VerticalCalendarThumbnail = (props: CalendarThumbnailProps) => (
  <CalendarThumbnail {...props} isHorizontal={false} />
);

/** For landscape pages. */
export const HorizontalCalendarThumbnail = (props: CalendarThumbnailProps) => (
  <CalendarThumbnail {...props} isHorizontal />
);
