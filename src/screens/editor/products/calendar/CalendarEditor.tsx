/*
 * Draws the slides of a calendar as a list of cards, with one options sheet that the cards share.
 * A press on a card's options travels up through a fixed callback to the sheet, which is presented
 * with that slide and draws its content from it. A tap on the card itself leads to the slide
 * editor, with the slide's index in the address.
 */
import { observer } from 'mobx-react-lite';
import { useCallback, useRef } from 'react';
import type { Slide } from '@/editor/presentation/Slide';
import { t } from '@/i18n/t';
import { router } from '@/platform/router';
import { CalendarProjectPageUI } from '@/screens/editor/cards/CalendarProjectPageUI';
import { SlideCard } from '@/screens/editor/products/SlideCard';
import { SlideList } from '@/screens/editor/products/SlideList';
import { SlideOptionsBottomSheet } from '@/screens/editor/sheets/SlideOptionsBottomSheet';
import { useMonthCaption } from '@/screens/editor/slide/useMonthCaption';
import { DataBottomSheet, type DataBottomSheetHandle } from '@/ui/components/sheets/DataBottomSheet';

/** The cover and the months of a calendar. */
export function CalendarEditor() {
  const options = useRef<DataBottomSheetHandle<Slide>>(null);
  const openOptions = useCallback((slide: Slide) => options.current?.presentWithData(slide), []);
  // `SlideList` wants the same function at each drawing. The only dependency never changes, so
  // neither does this one.
  const renderSlide = useCallback(
    (slide: Slide, index: number) => <Month slide={slide} index={index} onOptionsPress={openOptions} />,
    [openOptions],
  );
  return (
    <>
      <SlideList renderSlide={renderSlide} isAnimated />
      <DataBottomSheet
        ref={options}
        title={t('editor:photobookSlideOptionsBottomSheetTitle.text')}
        backdropOpacity={0.2}
        renderContent={showOptions}
      />
    </>
  );
}

const showOptions = (slide: Slide) => <SlideOptionsBottomSheet slide={slide} isCalendar />;

interface MonthProps {
  slide: Slide;
  index: number;
  onOptionsPress: (slide: Slide) => void;
}

const Month = observer(function Month({ slide, index, onOptionsPress }: MonthProps) {
  const caption = useMonthCaption(index);
  // The index is the position in the list, counted from 0: the third card opens `slideIndex=2`.
  const open = () => router.navigate(`/editor/presentation/slide-editor?slideIndex=${index}`);
  return (
    <SlideCard index={index} caption={caption} onPress={open}>
      <CalendarProjectPageUI slide={slide} index={index} onSlideOptionsPress={onOptionsPress} />
    </SlideCard>
  );
});
