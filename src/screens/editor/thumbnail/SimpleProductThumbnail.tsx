import { observer } from 'mobx-react-lite';
import type { Slide } from '@/editor/presentation/Slide';
import { ProductType } from '@/engine/constants/ProductType';
import { ProjectPageUI } from '@/screens/editor/cards/ProjectPageUI';
import { useStores } from '@/stores/useStores';
import { shadow, ThumbnailCanvas, usePageSize } from './ThumbnailCanvas';

interface SimpleProductThumbnailProps {
  slide1: Slide;
  shadowOpacity: number;
}

/** The product's only page. A mug has a picture of its own around it, a canvas is a card on the wall. */
export const SimpleProductThumbnail = observer(function SimpleProductThumbnail({
  slide1,
  shadowOpacity,
}: SimpleProductThumbnailProps) {
  const isCanvas = useStores().editorStore.isProductType(ProductType.CANVAS);
  const size = usePageSize(slide1, 0);
  return (
    <ThumbnailCanvas>
      <ProjectPageUI
        slide={slide1}
        index={0}
        editable={false}
        withBackground={isCanvas}
        style={[size, isCanvas && { boxShadow: shadow(shadowOpacity) }]}
      />
    </ThumbnailCanvas>
  );
});
