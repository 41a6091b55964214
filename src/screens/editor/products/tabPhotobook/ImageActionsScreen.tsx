/*
 * Lists all slides with their photo actions and follows the photo in focus. When the focus
 * changes, touches are paused and the list scrolls to the slide concerned. Focus and drag live in
 * the editor store and not in this screen, so both are cancelled when it goes.
 */
import { reaction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useEffect, useRef } from 'react';
import { FlatList, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Slide } from '@/editor/presentation/Slide';
import { renderWindow } from '@/screens/editor/pageList/renderWindow';
import { DragCancelArea } from '@/screens/editor/slide/DragCancelArea';
import { useStores } from '@/stores/useStores';
import { useTouchPause } from '@/ui/components/touch/useTouchPause';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { ImageActionsProjectPageUI } from './ImageActionsProjectPageUI';
import { ImageActionsTutorial } from './ImageActionsTutorial';

/** The photos of the whole book in one place, to be edited, moved, replaced and taken out. */
export const ImageActionsScreen = observer(function ImageActionsScreen() {
  const { editorStore } = useStores();
  const { imageActions, drag, presentation } = editorStore;
  const { gray } = useTheme().color;
  const { bottom } = useSafeAreaInsets();
  const { width } = useWindowDimensions();
  const list = useRef<FlatList<Slide>>(null);
  // The options come and go between the pages, which move under the finger.
  useTouchPause(imageActions.focusedImageSlot);
  useEffect(
    () => () => {
      // The store outlives the screen: without this, a focused photo or a drag would still be set
      // at the next visit.
      imageActions.cancel();
      drag.cancel();
    },
    [imageActions, drag],
  );
  useEffect(
    () =>
      reaction(
        () => [imageActions.focusedImageSlot, imageActions.focusedSlideIndex] as const,
        ([slot, index]) => {
          // The offset leaves 0.4 of the window's width above the page: 160 points at a width of
          // 400.
          if (slot && index) list.current?.scrollToIndex({ index, viewOffset: 0.4 * width, animated: true });
        },
      ),
    [imageActions, width],
  );

  // Has to come after the hooks, which must run in the same order at every render.
  if (!presentation) return null;
  return (
    <>
      <DragCancelArea>
        <FlatList
          ref={list}
          data={[...presentation.slides]}
          keyExtractor={getId}
          renderItem={showPage}
          ItemSeparatorComponent={Gap}
          initialNumToRender={4}
          {...renderWindow}
          style={{ backgroundColor: gray[100] }}
          contentContainerStyle={{
            flexGrow: 1,
            justifyContent: 'center',
            paddingHorizontal: 16,
            paddingTop: 16,
            paddingBottom: bottom + 16,
          }}
        />
      </DragCancelArea>
      <ImageActionsTutorial />
    </>
  );
});

/**
 * This and the two below stand outside the component to stay the same between renders; a separator
 * defined inside would be a new component each time and be mounted anew.
 */
const getId = ({ id }: Slide) => id;
const showPage = ({ item, index }: { item: Slide; index: number }) => (
  <ImageActionsProjectPageUI slide={item} index={index} />
);
const Gap = () => <View style={{ height: 24 }} />;
