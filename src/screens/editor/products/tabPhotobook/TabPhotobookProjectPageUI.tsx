/*
 * Draws a spread in a frame whose proportions are the same for the whole book, with page numbers
 * below if wanted. The same content is wrapped in one of two ways: as a touchable when there is an
 * onPress, otherwise as a plain image for screen readers. The wrapper carries the label and
 * reports the layout, while the content lets touches through to it.
 */
import { observer } from 'mobx-react-lite';
import { View, type ViewProps } from 'react-native';
import { OfferProductGroup } from '@/common/OfferProductGroup';
import type { Slide } from '@/editor/presentation/Slide';
import { PageNumberLabel } from '@/screens/editor/slide/PageNumberLabel';
import { SlideBox } from '@/screens/editor/slide/SlideBox';
import { usePageCaptions } from '@/screens/editor/slide/usePageCaptions';
import { useStores } from '@/stores/useStores';
import { Coverable } from '@/ui/components/touch/Coverable';
import { Touchable, type TouchableProps } from '@/ui/components/touch/Touchable';
import { useRoomAspectRatio } from './useRoomAspectRatio';

/**
 * Leaving out onPress is what makes the spread a mere picture; editable only governs the page
 * numbers.
 */
interface TabPhotobookProjectPageUIProps extends Pick<TouchableProps, 'onPress'>, Pick<ViewProps, 'onLayout'> {
  slide: Slide;
  slideIndex: number;
  /** With its page numbers. */
  editable?: boolean;
}

/** A spread of the book as one thing: its photos and texts take no touches of their own. */
export const TabPhotobookProjectPageUI = observer(function TabPhotobookProjectPageUI({
  slide,
  slideIndex,
  editable = true,
  onPress,
  onLayout,
}: TabPhotobookProjectPageUIProps) {
  const { presentation, productGroup } = useStores().editorStore;
  // Taken from the book's first two slides and not from this one alone, so a wider cover is
  // centred in a frame as high as the others.
  const roomAspectRatio = useRoomAspectRatio(slide);
  // Empty captions are dropped before joining, or the label would hold stray commas.
  const label = usePageCaptions(slide.index, true).filter(Boolean).join(', ');
  // Compared with true because the workspace may be missing, which counts as having no end papers.
  // With them, in a book of 10 slides, slide 1 shows the inner cover text on its left and slide 9
  // on its right. If the presentation is missing, the last index becomes -1 and no slide matches.
  const hasEndPapers = slide.workspace?.areFirstAndLastPageNotEditable === true;
  const content = (
    <Coverable isCovered style={{ pointerEvents: 'none' }}>
      <View style={{ aspectRatio: roomAspectRatio, justifyContent: 'center' }}>
        <SlideBox
          testID="TabPhotobookProjectPageUI"
          slide={slide}
          slideIndex={slideIndex}
          disabledDrag
          withBackground={slideIndex > 0 || productGroup !== OfferProductGroup.ACCORDION}
          showLeftInnerCoverText={hasEndPapers && slide.index === 1}
          showRightInnerCoverText={hasEndPapers && slide.index === (presentation?.slides.length ?? 0) - 1}
        />
      </View>
      {editable ? <PageNumberLabel slide={slide} showCoverLabels /> : null}
    </Coverable>
  );
  // Both branches pass on onLayout, so a caller can measure the spread whether or not it can be
  // pressed.
  return onPress ? (
    <Touchable accessibilityLabel={label} pressedOpacity={0.9} onPress={onPress} onLayout={onLayout}>
      {content}
    </Touchable>
  ) : (
    <View accessible role="img" aria-label={label} onLayout={onLayout}>
      {content}
    </View>
  );
});
