import { observer } from 'mobx-react-lite';
import { useEffect, useRef } from 'react';
import { FlatList, View } from 'react-native';
import { useSafeAreaFrame } from 'react-native-safe-area-context';
import type { PageSide } from '@/editor/kinds/PagePosition';
import type { Slide } from '@/editor/presentation/Slide';
import { SlideLayoutMode } from '@/engine/constants/SlideLayoutMode';
import { useStores } from '@/stores/useStores';
import { useMouseScroll } from '@/ui/components/touch/useMouseScroll';
import { LayoutThumbnail } from './LayoutThumbnail';
import { TagButtonComp } from './TagButtonComp';

interface LayoutPickerBottomSheetProps {
  slide: Slide;
  /** Whose layout is chosen, where each page of the spread has its own. */
  page: PageSide;
}

/** In points. */
const height = 82;
const gap = 12;
const strip = { gap, paddingHorizontal: 16 };

/** The arrangements that a page can take, grouped by tags. */
export const LayoutPickerBottomSheet = observer(function LayoutPickerBottomSheet({
  slide,
  page,
}: LayoutPickerBottomSheetProps) {
  const { productFamily } = useStores().editorStore;
  const { width } = useSafeAreaFrame();
  const tags = useRef<FlatList>(null);
  const list = useRef<FlatList>(null);
  useMouseScroll(tags);
  useMouseScroll(list);

  const { layoutTags, layoutMode } = slide;
  const tagId = slide.getSelectedLayoutTagId(page);
  const layouts = slide.getLayoutAssetsForSelectedTagForPage(page);
  const selectedLayoutId = slide.getSelectedLayoutAssetId(page);
  const shownIndex = Math.max(
    layouts.findIndex(({ id }) => id === selectedLayoutId),
    0,
  );
  const latest = useRef({ index: 0, count: 0 });
  useEffect(() => {
    latest.current = { index: shownIndex, count: layouts.length };
  });
  // Not when a layout is chosen: it was in sight already.
  useEffect(() => {
    const { index, count } = latest.current;
    // Of a theme without layouts, the list is empty and would throw.
    if (count > 0) list.current?.scrollToIndex({ index, animated: true });
  }, [tagId]);

  const format = productFamily && slide.workspace?.getWorkspacePageBySlideIndex(slide.index, productFamily.productType);
  const { singlePageAspectRatio = 1, aspectRatio: spreadAspectRatio = 1 } = format ?? {};
  const aspectRatio = layoutMode === SlideLayoutMode.SINGLE_PAGE ? singlePageAspectRatio : spreadAspectRatio;
  const length = height * aspectRatio;
  // A list without room to scroll would never draw what stands before its first index.
  const canScroll = layouts.length * (length + gap) - gap + 2 * strip.paddingHorizontal > width;
  return (
    <View style={{ gap: 16 }}>
      {layoutTags.length > 1 ? (
        <FlatList
          ref={tags}
          horizontal
          bounces={false}
          showsHorizontalScrollIndicator={false}
          data={layoutTags}
          keyExtractor={({ id }) => id}
          renderItem={({ item: tag }) => (
            <TagButtonComp tag={tag} selectedTagId={tagId} onPress={() => slide.setSelectedLayoutTagId(tag.id, page)} />
          )}
          contentContainerStyle={strip}
        />
      ) : null}
      <FlatList
        ref={list}
        horizontal
        bounces={false}
        showsHorizontalScrollIndicator={false}
        data={layouts}
        keyExtractor={({ id }) => id}
        initialScrollIndex={canScroll ? shownIndex : undefined}
        // Without the padding before the first: whatever is scrolled to stands as far from the edge as that one.
        getItemLayout={(_, index) => ({ index, length, offset: (length + gap) * index })}
        renderItem={({ item: layout, index }) => (
          <LayoutThumbnail
            layout={layout}
            number={index + 1}
            slide={slide}
            page={page}
            tagId={tagId}
            aspectRatio={aspectRatio}
            height={height}
          />
        )}
        contentContainerStyle={strip}
      />
    </View>
  );
});
