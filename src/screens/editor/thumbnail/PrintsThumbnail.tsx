/*
 * Draws the prints from back to front, since later siblings cover earlier ones: the third turned
 * by 16 degrees, the second by 8, the first upright on top. Only the first is sized here; it
 * reports its layout to the caller, who supplies the style that places the others.
 */
import { observer } from 'mobx-react-lite';
import type { LayoutChangeEvent, ViewStyle } from 'react-native';
import type { Slide } from '@/editor/presentation/Slide';
import { ProjectPageUI } from '@/screens/editor/cards/ProjectPageUI';
import { ThumbnailCanvas, usePageSize } from './ThumbnailCanvas';

interface PrintsThumbnailProps {
  slide1: Slide;
  slide2?: Slide;
  slide3?: Slide;
  /** Of the front print. */
  onLayout: (event: LayoutChangeEvent) => void;
  /** Lays a print exactly behind it. */
  rotatedSlideStyle: ViewStyle;
}

/** Up to three prints, fanned out behind the first. */
export const PrintsThumbnail = observer(function PrintsThumbnail({
  slide1,
  slide2,
  slide3,
  onLayout,
  rotatedSlideStyle,
}: PrintsThumbnailProps) {
  const size = usePageSize(slide1);
  // The rotation comes after the spread, so it replaces any transform in the caller's style.
  const turned = (degrees: number): ViewStyle => ({ ...rotatedSlideStyle, transform: [{ rotate: `${degrees}deg` }] });
  return (
    <ThumbnailCanvas>
      {slide3 ? <ProjectPageUI slide={slide3} editable={false} style={turned(16)} /> : null}
      {slide2 ? <ProjectPageUI slide={slide2} editable={false} style={turned(8)} /> : null}
      <ProjectPageUI slide={slide1} editable={false} onLayout={onLayout} style={size} />
    </ThumbnailCanvas>
  );
});
