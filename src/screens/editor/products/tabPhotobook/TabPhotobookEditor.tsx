/*
 * Fills the shared list of slides with spreads that open the page editor when tapped. A tap passes
 * from the spread to the store, which learns the slide, and then to the route, which carries only
 * the page side. The focused item also gets a gap above it and its options below.
 */
import { type GestureResponderEvent, View } from 'react-native';
import type { Slide } from '@/editor/presentation/Slide';
import { getTappedSide } from '@/screens/editor/products/getTappedSide';
import { useStores } from '@/stores/useStores';
import { getPageToOpen } from './getPageToOpen';
import { openTabSlideEditor } from './openTabSlideEditor';
import { TabEditorCore } from './TabEditorCore';
import { TabEditorFocusedSlideOptions } from './TabEditorFocusedSlideOptions';
import { TabPhotobookProjectPageUI } from './TabPhotobookProjectPageUI';

/** In points. */
const gapAbove = 8;

/** A book that is worked on page by page. */
export const TabPhotobookEditor = () => (
  <TabEditorCore
    renderItem={showPage}
    itemAboveHeight={gapAbove}
    renderItemExtraAboveFocused={showGap}
    renderItemExtraBelowFocused={showOptions}
  />
);

/**
 * These three are defined once, outside the component, so their identity is the same on every
 * render of the list.
 */
const showPage = (slide: Slide, index: number) => <Page slide={slide} index={index} />;
/**
 * Must be as high as the itemAboveHeight given to the list, hence the shared constant.
 */
const showGap = () => <View style={{ height: gapAbove }} />;
const showOptions = (slide: Slide, index: number) => <TabEditorFocusedSlideOptions slide={slide} index={index} />;

function Page({ slide, index }: { slide: Slide; index: number }) {
  const { editorStore } = useStores();
  const open = (event: GestureResponderEvent) => {
    // Read at the time of the tap, since slides may have been added or removed. With no
    // presentation it is -1, which no index equals.
    const lastIndex = (editorStore.presentation?.slides.length ?? 0) - 1;
    // Has to precede the navigation: the route names no slide, so the editor would otherwise open
    // the one focused before.
    editorStore.setSlideFocusedIndex(index);
    const tapped = getTappedSide(event);
    // Only end papers make a side unavailable. In a book of 10 slides with them, a tap on the left
    // of slide 1 opens its right page, and a tap on the right of slide 9 its left page. Without
    // them the tapped side opens as it is.
    const hasEndPapers = slide.workspace?.areFirstAndLastPageNotEditable === true;
    openTabSlideEditor(hasEndPapers ? getPageToOpen(tapped, index, lastIndex) : tapped);
  };
  return <TabPhotobookProjectPageUI slide={slide} slideIndex={index} onPress={open} />;
}
