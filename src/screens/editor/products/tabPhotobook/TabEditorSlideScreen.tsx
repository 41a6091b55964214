/*
 * Edits one page at a time, on top of a state in the store that exists only while this screen is
 * mounted. An effect creates that state from the route's page side, and the screen draws nothing
 * until it is there. The carousel and the page switcher are joined by a ref, the bottom bar and
 * the switcher's padding by a hook for the sheets. The text editor is a registered sheet, drawn
 * beside the page view rather than in it.
 */
import { useLocalSearchParams } from 'expo-router';
import { observer } from 'mobx-react-lite';
import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import Animated from 'react-native-reanimated';
import type { PageSide } from '@/editor/kinds/PagePosition';
import type { Text } from '@/editor/presentation/Text';
import { t } from '@/i18n/t';
import { maxTextSheetHeight, TextEditorBottomSheet } from '@/screens/editor/sheets/TextEditorBottomSheet';
import { useRegisteredSheet } from '@/screens/editor/sheets/useRegisteredSheet';
import { BottomSheetRegisteredModals } from '@/screens/editor/slide/BottomSheetRegisteredModals';
import { LayoutProgress } from '@/screens/editor/slideEditor/LayoutProgress';
import { useSlideEditorBottomSheets } from '@/screens/editor/slideEditor/useSlideEditorBottomSheets';
import { useStores } from '@/stores/useStores';
import { DataBottomSheet } from '@/ui/components/sheets/DataBottomSheet';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { type PageCarouselHandle, PageCarousel } from './PageCarousel';
import { PageSwitcher } from './PageSwitcher';
import { SlideBottomBar } from './SlideBottomBar';

/** One page of the book at a time, as wide as the screen, with the tools for it. */
export const TabEditorSlideScreen = observer(function TabEditorSlideScreen() {
  // The type is only a promise, as nothing checks the parameter at run time. A route without it
  // opens the left page.
  const { initialPage = 'left' } = useLocalSearchParams<{ initialPage?: PageSide }>();
  const { editorStore } = useStores();
  const { gray } = useTheme().color;
  // Handed to the switcher as well, so that it can reach the carousel, its sibling, without state
  // in this screen.
  const carousel = useRef<PageCarouselHandle>(null);
  const textEditor = useRegisteredSheet<readonly Text[]>(BottomSheetRegisteredModals.SLIDE_TEXT_EDITOR);
  const { onBottomSheetChange, animatedPaddingBottom } = useSlideEditorBottomSheets(true);
  // Runs after the first render and again if initialPage changes; then the old state is cleared
  // before the new one is made. The slide itself isn't in the route, so the store's focused index
  // must be set before navigating here.
  useEffect(() => {
    editorStore.initSlideEditorState(initialPage);
    return () => {
      editorStore.clearSlideEditorState();
      // A photo that was held long can't be put down here.
      editorStore.drag.cancel();
    };
  }, [editorStore, initialPage]);

  // Follows all the hooks, since their number must not differ between renders. Once the effect has
  // filled the state, the observer renders again and gets past this line.
  if (!editorStore.slideEditorState) return null;
  return (
    <>
      <View testID="TabEditorSlideScreen" style={{ flex: 1, overflow: 'hidden', backgroundColor: gray[100] }}>
        <View style={{ flex: 1 }}>
          <PageCarousel ref={carousel} />
          <LayoutProgress />
        </View>
        <Animated.View style={animatedPaddingBottom}>
          <PageSwitcher carouselRef={carousel} />
        </Animated.View>
        <SlideBottomBar onBottomSheetChange={onBottomSheetChange} />
      </View>
      <DataBottomSheet
        ref={textEditor}
        title={t('editor:editionBottomSheetTextEditor.title')}
        backdropOpacity={0.2}
        withScroll
        maxDynamicContentSize={maxTextSheetHeight}
        renderContent={showTexts}
      />
    </>
  );
});

/**
 * Stands outside the component, so the sheet gets the same function on every render.
 */
const showTexts = (texts: readonly Text[]) => <TextEditorBottomSheet texts={texts} />;
