import { type GestureResponderEvent, View } from 'react-native';
import type { PageSide } from '@/editor/kinds/PagePosition';
import type { Slide } from '@/editor/presentation/Slide';
import { getTappedSide } from '@/screens/editor/products/getTappedSide';
import { useStores } from '@/stores/useStores';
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

const showPage = (slide: Slide, index: number) => <Page slide={slide} index={index} />;
const showGap = () => <View style={{ height: gapAbove }} />;
const showOptions = (slide: Slide, index: number) => <TabEditorFocusedSlideOptions slide={slide} index={index} />;

function Page({ slide, index }: { slide: Slide; index: number }) {
  const { editorStore } = useStores();
  const open = (event: GestureResponderEvent) => {
    const lastIndex = (editorStore.presentation?.slides.length ?? 0) - 1;
    editorStore.setSlideFocusedIndex(index);
    openTabSlideEditor(getPageToOpen(getTappedSide(event), index, lastIndex));
  };
  return <TabPhotobookProjectPageUI slide={slide} slideIndex={index} onPress={open} />;
}

/** The first page after the cover is the inside of it, and so is the last one of the book. */
function getPageToOpen(tapped: PageSide, index: number, lastIndex: number): PageSide {
  if (index === lastIndex) return 'left';
  return index === 1 ? 'right' : tapped;
}
