/*
 * Draws the spreads of a photobook as a list of cards, with one options sheet for them all. The
 * sheet gets its slide from the card whose options were pressed. A tap on a card leads to the
 * slide editor with two things in the address: the index of the spread and the side that was
 * tapped.
 */
import { observer } from 'mobx-react-lite';
import { useCallback, useRef } from 'react';
import type { GestureResponderEvent } from 'react-native';
import type { Slide } from '@/editor/presentation/Slide';
import { t } from '@/i18n/t';
import { router } from '@/platform/router';
import { PhotobookProjectPageUI } from '@/screens/editor/cards/PhotobookProjectPageUI';
import { getTappedSide } from '@/screens/editor/products/getTappedSide';
import { SlideCard } from '@/screens/editor/products/SlideCard';
import { SlideList } from '@/screens/editor/products/SlideList';
import { SlideOptionsBottomSheet } from '@/screens/editor/sheets/SlideOptionsBottomSheet';
import { usePageCaptions } from '@/screens/editor/slide/usePageCaptions';
import { useStores } from '@/stores/useStores';
import { DataBottomSheet, type DataBottomSheetHandle } from '@/ui/components/sheets/DataBottomSheet';

/** The spreads of a photobook. A tap opens the page under the finger. */
export function PhotobookEditor() {
  const options = useRef<DataBottomSheetHandle<Slide>>(null);
  const openOptions = useCallback((slide: Slide) => options.current?.presentWithData(slide), []);
  const renderSlide = useCallback(
    (slide: Slide, index: number) => <Spread slide={slide} index={index} onOptionsPress={openOptions} />,
    [openOptions],
  );
  return (
    <>
      <SlideList renderSlide={renderSlide} />
      <DataBottomSheet
        ref={options}
        title={t('editor:photobookSlideOptionsBottomSheetTitle.text')}
        backdropOpacity={0.2}
        renderContent={showOptions}
      />
    </>
  );
}

const showOptions = (slide: Slide) => <SlideOptionsBottomSheet slide={slide} />;

interface SpreadProps {
  slide: Slide;
  index: number;
  onOptionsPress: (slide: Slide) => void;
}

const Spread = observer(function Spread({ slide, index, onOptionsPress }: SpreadProps) {
  const { presentation } = useStores().editorStore;
  // Empty captions are dropped first, so that one page alone leaves no stray comma. If none is
  // left, `SlideCard` falls back to its title and number.
  const pages = usePageCaptions(index).filter(Boolean).join(', ');
  // In a frame 400 wide that starts at 0, a tap at 300 gives 0.75 and opens the right page; at
  // exactly 200 it is still the left one.
  const open = (event: GestureResponderEvent) =>
    router.navigate(`/editor/presentation/slide-editor?slideIndex=${index}&initialPage=${getTappedSide(event)}`);
  // With 10 slides the button to add pages stands at index 8. With 2 slides, 2 - 2 = 0 is raised
  // to 1, so the cover at 0 never gets it.
  return (
    <SlideCard index={index} caption={index === 0 ? t('editor:cover.text') : pages} onPress={open}>
      <PhotobookProjectPageUI
        slide={slide}
        index={index}
        onSlideOptionsPress={onOptionsPress}
        // Before the last spread, but never right after the cover, which would be copied.
        hasAddPageButton={index === Math.max((presentation?.slides.length ?? 0) - 2, 1)}
      />
    </SlideCard>
  );
});
