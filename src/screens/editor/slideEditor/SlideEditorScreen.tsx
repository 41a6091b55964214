/*
 * Finds the slide that the route names, picks a layout for the product and puts the loading cover
 * and the sheets beside it. Layout and sheets don't know each other; they meet in the state held
 * here. A sheet that opens or closes changes the animated styles that the layout applies, and a
 * photobook reports the page in view, which the layout picker then works on.
 */
import { useLocalSearchParams } from 'expo-router';
import { observer } from 'mobx-react-lite';
import { type ComponentType, useState } from 'react';
import { View } from 'react-native';
import type { PageSide } from '@/editor/kinds/PagePosition';
import { ProductType } from '@/engine/constants/ProductType';
import { BottomSheetRegisteredModals } from '@/screens/editor/slide/BottomSheetRegisteredModals';
import { useStores } from '@/stores/useStores';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { HorizontalCalendarSlideEditorScreen } from './HorizontalCalendarSlideEditorScreen';
import { LayoutProgress } from './LayoutProgress';
import { PhotobookSlideEditorScreen } from './PhotobookSlideEditorScreen';
import { SlideEditorBottomSheet } from './SlideEditorBottomSheet';
import type { SlideEditorLayoutProps } from './SlideEditorLayoutProps';
import { useSlideEditorBottomSheets } from './useSlideEditorBottomSheets';
import { VerticalCalendarSlideEditorScreen } from './VerticalCalendarSlideEditorScreen';

const facingPage: Record<PageSide, PageSide> = { left: 'right', right: 'left' };

/** One slide, large enough to edit its photos and texts in place. */
export const SlideEditorScreen = observer(function SlideEditorScreen() {
  const params = useLocalSearchParams<{ slideIndex: string; initialPage?: PageSide }>();
  // Route parameters are strings. One that is no number becomes NaN, finds no slide, and the
  // screen stays empty.
  const slideIndex = Number(params.slideIndex);
  const { editorStore } = useStores();
  const { presentation, productFamily } = editorStore;
  const slide = presentation?.slides[slideIndex];
  // Only the left page of slide 1 and the right page of the last slide can be end papers: with 12
  // slides, the left of slide 1 and the right of slide 11. The presentation is surely there in the
  // last comparison, as a slide was found in it.
  const isEndPaper = (side: PageSide) =>
    slide?.workspace?.areFirstAndLastPageNotEditable === true &&
    slideIndex === (side === 'left' ? 1 : presentation!.slides.length - 1);
  const wantedPage = params.initialPage ?? 'left';
  // An end paper fills the screen with nothing, and has no button that leads on.
  const initialPage = isEndPaper(wantedPage) ? facingPage[wantedPage] : wantedPage;
  // The initial value counts for the first drawing only. The calendar layouts never set another,
  // so there it stays. Like the hooks below, it must come before the early return, or their order
  // would change between drawings.
  const [currentPage, setCurrentPage] = useState(initialPage);
  const { onBottomSheetChange, animatedTop, animatedPaddingBottom } = useSlideEditorBottomSheets();
  const { color } = useTheme();
  // The project may be closed while the screen still slides out.
  if (!slide || !productFamily) return null;

  const format = slide.workspace?.getWorkspacePageBySlideIndex(slideIndex, productFamily.productType);
  // A slide without a known page format counts as one whose layout can't be changed.
  const areLayoutsAvailable = slide.layoutTags.length > 0 && format?.allowLayoutChange === true;
  const layoutProps: SlideEditorLayoutProps = {
    slide,
    slideIndex,
    initialPage,
    setCurrentPage,
    // The sheet is looked up at the press; if none is registered by then, nothing happens.
    openSlideEditorOptions: () =>
      editorStore.getBottomSheetRefByName(BottomSheetRegisteredModals.SLIDE_EDITOR_OPTIONS)?.presentWithData(slide),
    // Asked for each page: on slide 1 with an end paper the left page gets no button, while the
    // right one still may.
    isAnyOptionAvailableForPage: (side) => !isEndPaper(side) && (slide.isEditableTextAvailable || areLayoutsAvailable),
    boxStyle: animatedPaddingBottom,
    floatingButtonsBoxStyle: animatedTop,
  };
  const [firstSlide] = presentation.slides;
  // The first page of the first slide decides for the whole calendar. A ratio of 1.4 is wide; a
  // square one, or none at all, gets the upright layout.
  const isWide = (firstSlide?.workspace?.pages[0]?.aspectRatio ?? 0) > 1;
  const CalendarLayout = isWide ? HorizontalCalendarSlideEditorScreen : VerticalCalendarSlideEditorScreen;
  const Layout: ComponentType<SlideEditorLayoutProps> = editorStore.isProductType(ProductType.PHOTOBOOK)
    ? PhotobookSlideEditorScreen
    : CalendarLayout;
  return (
    <View testID="SlideEditorScreen" style={{ flex: 1, overflow: 'hidden', backgroundColor: color.gray[100] }}>
      <Layout {...layoutProps} />
      <LayoutProgress />
      <SlideEditorBottomSheet
        slide={slide}
        currentPage={currentPage}
        layoutsAreAvailable={areLayoutsAvailable}
        onBottomSheetChange={onBottomSheetChange}
      />
    </View>
  );
});
