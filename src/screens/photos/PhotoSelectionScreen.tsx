import { useLocalSearchParams } from 'expo-router';
import { observer } from 'mobx-react-lite';
import { useCallback, useRef, useState } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import type { Album } from '@/stores/photo/Album';
import { PhotoUtil } from '@/stores/photo/PhotoUtil';
import type { VirtualAlbum } from '@/stores/photo/VirtualAlbum';
import { useStores } from '@/stores/useStores';
import { PullToRefresh } from '@/ui/components/displays/PullToRefresh';
import { useIsAutoCreation } from './chosenPhotos';
import { FastScrollIndicator, type FastScrollHandle } from './FastScrollIndicator';
import type { CellPlace } from './PhotoCell';
import { PhotoGrid } from './PhotoGrid';
import { PhotoSelectionItem } from './PhotoSelectionItem';
import { PhotoSelectionTutorial } from './PhotoSelectionTutorial';
import { PhotoSlider } from './PhotoSlider';
import { useAutoScroll } from './useAutoScroll';
import { useDragSelection } from './useDragSelection';
import { usePhotoPress } from './usePhotoPress';
import { useReadAlbum } from './useReadAlbum';

/** The photos of one album, to choose from. */
export const PhotoSelectionScreen = observer(function PhotoSelectionScreen() {
  const { albumId } = useLocalSearchParams<{ albumId: string }>();
  const album = useStores().photoStore.getAlbumById(albumId);
  return album ? <AlbumPhotos album={album} /> : null;
});

const thumbSize = { height: 45, width: 4, borderRadius: 4 };

const AlbumPhotos = observer(function AlbumPhotos({ album }: { album: Album | VirtualAlbum }) {
  const isAutoCreation = useIsAutoCreation();
  const verticalPadding = isAutoCreation ? 0 : PhotoUtil.LIST_VERTICAL_PADDING;
  const shownAlbum = useReadAlbum(album);
  const photoIds = shownAlbum.photoIds.slice();
  const [frame, setFrame] = useState({ width: 0, height: 0 });
  // In a browser the app is narrower than the screen, and the window may change.
  const itemSize = frame.width > 0 ? PhotoUtil.getItemSize(frame.width) : 0;

  const press = usePhotoPress();
  const renderPhoto = useCallback(
    (photoId: string, place: CellPlace, slot: number) => (
      <PhotoSelectionItem key={slot} photoId={photoId} press={press} {...place} />
    ),
    [press],
  );

  const autoScroll = useAutoScroll();
  const indicator = useRef<FastScrollHandle>(null);
  const dragSelection = useDragSelection(autoScroll, photoIds, verticalPadding, itemSize);

  const onListScroll = (event: NativeSyntheticEvent<NativeScrollEvent>) => {
    autoScroll.onScroll(event);
    indicator.current?.onScrollToOffsetPercentage(autoScroll.scrollOffset() / (autoScroll.contentHeight() || 1));
  };
  const scrollToFraction = useCallback(
    (fraction: number) => autoScroll.scrollTo(fraction * (autoScroll.contentHeight() || 1)),
    [autoScroll],
  );

  return (
    <View style={{ flex: 1 }}>
      {isAutoCreation ? <PhotoSlider albumLength={photoIds.length} /> : null}
      <View style={{ flex: 1, overflow: 'hidden' }}>
        <GestureDetector gesture={dragSelection} touchAction="pan-y">
          <View
            style={{ flex: 1 }}
            onLayout={({ nativeEvent: { layout } }) => {
              setFrame({ width: layout.width, height: layout.height });
              autoScroll.setScrollHeight(layout.height);
            }}
          >
            <PhotoGrid
              ref={autoScroll.scrollViewRef}
              photoIds={photoIds}
              itemSize={itemSize}
              height={frame.height}
              verticalPadding={verticalPadding}
              onScroll={onListScroll}
              isDragging={autoScroll.isDragging}
              onContentSizeChange={(_width, height) => autoScroll.setContentHeight(height)}
              renderPhoto={renderPhoto}
              refreshControl={
                isAutoCreation ? undefined : (
                  <PullToRefresh
                    refreshing={shownAlbum.isRefreshing}
                    onRefresh={() => void shownAlbum.fetchPhotos(true)}
                  />
                )
              }
            />
          </View>
        </GestureDetector>
        <View pointerEvents="box-none" style={{ position: 'absolute', top: 0, right: 1, height: '90%' }}>
          <FastScrollIndicator
            ref={indicator}
            side="right"
            thumbSize={thumbSize}
            thumbColor="rgba(65, 64, 66, 0.6)"
            scrollBarColor="transparent"
            hideFastScrollIndicatorTimeout={2000}
            scrollToOffsetPercentage={scrollToFraction}
          />
        </View>
      </View>
      <PhotoSelectionTutorial />
    </View>
  );
});
