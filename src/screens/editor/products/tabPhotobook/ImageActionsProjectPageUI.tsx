import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { OfferProductGroup } from '@/common/OfferProductGroup';
import type { Slide } from '@/editor/presentation/Slide';
import { PageNumberLabel } from '@/screens/editor/slide/PageNumberLabel';
import { SlideBox } from '@/screens/editor/slide/SlideBox';
import { useStores } from '@/stores/useStores';
import { TabEditorFocusedImageOptions } from './TabEditorFocusedImageOptions';

interface ImageActionsProjectPageUIProps {
  slide: Slide;
  /** The slide's place in the list. */
  index: number;
}

/** A spread whose photos can be tapped, with what can then be done with them below it. */
export const ImageActionsProjectPageUI = observer(function ImageActionsProjectPageUI({
  slide,
  index,
}: ImageActionsProjectPageUIProps) {
  const { productGroup } = useStores().editorStore;
  return (
    <View>
      <SlideBox
        testID="ImageActionsProjectPageUI"
        slide={slide}
        slideIndex={index}
        withBackground={index > 0 || productGroup !== OfferProductGroup.ACCORDION}
        activateFocusedOptionsOnImageSlotPress
      />
      <PageNumberLabel slide={slide} showCoverLabels />
      <Options index={index} />
    </View>
  );
});

/** By itself, so that a tap on a photo draws no slide anew. */
const Options = observer(function Options({ index }: { index: number }) {
  const { imageActions, drag } = useStores().editorStore;
  return imageActions.focusedSlideIndex === index && !drag.isOn ? <TabEditorFocusedImageOptions /> : null;
});
