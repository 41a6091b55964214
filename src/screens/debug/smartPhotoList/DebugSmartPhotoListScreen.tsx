import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useMemo, useState } from 'react';
import { View } from 'react-native';
import { LoadingStateUtil } from '@/common/LoadingState';
import { router } from '@/platform/router';
import { useTask } from '@/screens/account/useTask';
import type { CellPlace } from '@/screens/photos/PhotoCell';
import { PhotoGrid } from '@/screens/photos/PhotoGrid';
import type { PhotoPress } from '@/screens/photos/usePhotoPress';
import { PhotoUtil } from '@/stores/photo/PhotoUtil';
import { useStores } from '@/stores/useStores';
import { LoadingStateSwitcher } from '@/ui/components/displays/LoadingStateSwitcher';
import { DebugSmartPhotoItem } from './DebugSmartPhotoItem';
import { cornerHeight, OptionsCorner } from './OptionsCorner';

/** An album's photos with what the phone's own analysis says of them, to be compared. */
export const DebugSmartPhotoListScreen = observer(function DebugSmartPhotoListScreen() {
  const { photoStore, debugStore, services } = useStores();
  const { debugSmart } = debugStore;
  const run = useTask();
  useEffect(() => {
    run(() => debugSmart.loadListPhotos(services.storage.getDebugAlbumName()));
    return () => debugSmart.dispose();
  }, [debugSmart, services, run]);

  return (
    <LoadingStateSwitcher
      loadingState={LoadingStateUtil.getCombinedState([
        photoStore.albumsLoadingState,
        debugSmart.photoListLoadingState,
      ])}
    >
      <PhotoList />
      <OptionsCorner />
    </LoadingStateSwitcher>
  );
});

const columns = 2;
const nothing = () => undefined;
const neverDragged = () => false;

const PhotoList = observer(function PhotoList() {
  const { photoIdsToList } = useStores().debugStore.debugSmart;
  const [frame, setFrame] = useState({ width: 0, height: 0 });
  const press = useTilePress();
  const renderPhoto = useCallback(
    (photoId: string, place: CellPlace, slot: number) => (
      <DebugSmartPhotoItem key={slot} photoId={photoId} press={press} {...place} />
    ),
    [press],
  );
  return (
    <View
      style={{ flex: 1 }}
      onLayout={({ nativeEvent: { layout } }) => setFrame({ width: layout.width, height: layout.height })}
    >
      <PhotoGrid
        photoIds={photoIdsToList}
        columns={columns}
        itemSize={frame.width > 0 ? PhotoUtil.getItemSize(frame.width, columns) : 0}
        height={frame.height}
        // The button in the corner would hide the first photo's score.
        verticalPadding={cornerHeight}
        onScroll={nothing}
        isDragging={neverDragged}
        renderPhoto={renderPhoto}
      />
    </View>
  );
});

/** One for all tiles: a tile has to appear quickly. */
function useTilePress(): PhotoPress {
  const { debugSmart } = useStores().debugStore;
  const run = useTask();
  return useMemo(
    () => ({
      onPress(photoId) {
        if (debugSmart.selectedSmartPhoto.has(photoId)) debugSmart.deselectSmartPhoto(photoId);
        else {
          const type = debugSmart.mainPhotoId ? 'similarityCompare' : 'similarityMain';
          run(() => debugSmart.selectSmartPhoto(photoId, type));
        }
      },
      // The editor has the same preview, but its screens close the open project when they are left.
      onLongPress: (photoId) =>
        router.push(`/debug/smart-photo-list/photo-preview?photoId=${encodeURIComponent(photoId)}&blockSelection=true`),
    }),
    [debugSmart, run],
  );
}
