import { type ReactNode } from 'react';
import { useWindowDimensions, View, type ViewStyle } from 'react-native';
import { useSkin } from '@/screens/editor/slide/useSkin';
import type { Slide } from '@/editor/presentation/Slide';
import { GeometryUtil } from '@/editor/util/GeometryUtil';

/** Around the product, in points. */
const space = 40;

export const useCanvasSize = () => {
  const { width } = useWindowDimensions();
  return { canvas: width, inside: width - 2 * space };
};

/** How large a slide with its product is drawn to fill the canvas, whatever its shape. The caller is an observer. */
export function usePageSize(slide: Slide, slideIndex?: number): { width: number; height: number } {
  const { inside } = useCanvasSize();
  const { wrapperAspectRatio } = useSkin(slide, slideIndex);
  return GeometryUtil.getMaxSizeWithRatioInBoundSize(wrapperAspectRatio, { width: inside, height: inside });
}

/** The square that becomes the project's picture. What sticks out of it is cut off. */
export function ThumbnailCanvas({ style, children }: { style?: ViewStyle; children: ReactNode }) {
  const { canvas } = useCanvasSize();
  return (
    <View
      style={[
        { width: canvas, height: canvas, overflow: 'hidden', alignItems: 'center', justifyContent: 'center' },
        style,
      ]}
    >
      {children}
    </View>
  );
}

export const shadow = (opacity: number) => `0px 3px 4px rgba(0, 0, 0, ${opacity})`;
