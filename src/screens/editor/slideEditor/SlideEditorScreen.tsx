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

/** One slide, large enough to edit its photos and texts in place. */
export const SlideEditorScreen = observer(function SlideEditorScreen() {
  const params = useLocalSearchParams<{ slideIndex: string; initialPage?: PageSide }>();
  const slideIndex = Number(params.slideIndex);
  const initialPage = params.initialPage ?? 'left';
  const [currentPage, setCurrentPage] = useState(initialPage);
  const { onBottomSheetChange, animatedTop, animatedPaddingBottom } = useSlideEditorBottomSheets();
  const { editorStore } = useStores();
  const { color } = useTheme();
  const { presentation, productFamily } = editorStore;
  const slide = presentation?.slides[slideIndex];
  // The project may be closed while the screen still slides out.
  if (!slide || !productFamily) return null;

  const { workspace } = slide;
  const format = workspace?.getWorkspacePageBySlideIndex(slideIndex, productFamily.productType);
  const areLayoutsAvailable = slide.layoutTags.length > 0 && format?.allowLayoutChange === true;
  const isEditable = (side: PageSide) => {
    const endPaperIndex = side === 'left' ? 1 : presentation.slides.length - 1;
    return !workspace?.areFirstAndLastPageNotEditable || slideIndex !== endPaperIndex;
  };
  const layoutProps: SlideEditorLayoutProps = {
    slide,
    slideIndex,
    initialPage,
    setCurrentPage,
    openSlideEditorOptions: () =>
      editorStore.getBottomSheetRefByName(BottomSheetRegisteredModals.SLIDE_EDITOR_OPTIONS)?.presentWithData(slide),
    isAnyOptionAvailableForPage: (side) => isEditable(side) && (slide.isEditableTextAvailable || areLayoutsAvailable),
    boxStyle: animatedPaddingBottom,
    floatingButtonsBoxStyle: animatedTop,
  };
  const [firstSlide] = presentation.slides;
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
