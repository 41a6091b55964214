/*
 * Wraps the list of slides for editors that bring their own way to draw an item. Scrolling writes
 * the focused index to the store, and the list's handle is stored there too, for as long as this
 * component is mounted.
 */
import { untracked } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import type { Slide } from '@/editor/presentation/Slide';
import { PresentationFlatList, type PresentationFlatListProps } from '@/screens/editor/pageList/PresentationFlatList';
import { useStores } from '@/stores/useStores';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { TabEditorBottomBar } from './TabEditorBottomBar';

/**
 * Only renderItem is required. The props are spread after the defaults below, so a caller that
 * passes onFocusItemIndex or onComponentMount replaces the link to the store.
 */
type TabEditorCoreProps = Partial<PresentationFlatListProps<Slide>> &
  Pick<PresentationFlatListProps<Slide>, 'renderItem'>;

/** The slides of the book, of which the one in the middle is the store's focused one, and the ways on from them. */
export const TabEditorCore = observer(function TabEditorCore(props: TabEditorCoreProps) {
  const { editorStore } = useStores();
  const { gray } = useTheme().color;
  // Read once, for the first render. Scrolling changes slideFocusedIndex all the time, and a
  // tracked read would render the whole list again with each change.
  const [initialItemIndex] = useState(() => untracked(() => editorStore.slideFocusedIndex));
  // Without this the store would keep the handle of an unmounted list, and the check for an empty
  // flatListRef below would turn the next list away.
  useEffect(() => () => editorStore.setFlatListRef(null), [editorStore]);
  const slides = editorStore.presentation?.slides;
  if (!slides) return null;
  return (
    <View style={{ flex: 1 }}>
      <PresentationFlatList
        data={[...slides]}
        initialItemIndex={initialItemIndex}
        onFocusItemIndex={(index) => editorStore.setSlideFocusedIndex(index, false)}
        onComponentMount={(status, list) => {
          if (status === 'rendered' && !editorStore.flatListRef) editorStore.setFlatListRef(list.current);
        }}
        wrapperStyle={{ backgroundColor: gray[200] }}
        {...props}
      />
      <TabEditorBottomBar />
    </View>
  );
});
