import { observer } from 'mobx-react-lite';
import { OfferProductGroup } from '@/common/OfferProductGroup';
import type { Slide } from '@/editor/presentation/Slide';
import { SlideBox } from '@/screens/editor/slide/SlideBox';
import { useStores } from '@/stores/useStores';

interface TabEditorPageItemProps {
  slide: Slide;
  slideIndex: number;
}

/** A spread of the carousel. It is only drawn when one of its pages, or a strip of it, may be in sight soon. */
export const TabEditorPageItem = observer(function TabEditorPageItem({ slide, slideIndex }: TabEditorPageItemProps) {
  const { slideEditorState, presentation, productGroup } = useStores().editorStore;
  const focusedIndex = slideEditorState?.focusedSurface.slideIndex ?? 0;
  if (Math.abs(slideIndex - focusedIndex) > 1) return null;

  const hasEndPapers = slide.workspace?.areFirstAndLastPageNotEditable === true;
  return (
    <SlideBox
      testID="TabEditorPageItem"
      slide={slide}
      slideIndex={slideIndex}
      disabledDrag
      withBackground={slideIndex > 0 || productGroup !== OfferProductGroup.ACCORDION}
      showLeftInnerCoverText={hasEndPapers && slide.index === 1}
      showRightInnerCoverText={hasEndPapers && slide.index === (presentation?.slides.length ?? 0) - 1}
      style={{ marginHorizontal: 16 }}
    />
  );
});
