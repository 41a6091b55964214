/*
 * Connects a cell of the grid with the stores: it looks the photo up by its id, and works out
 * whether it is chosen, awaited or not selectable. The place and the press handlers go on to the
 * cell unchanged, while the states become layers over the picture. Being an observer, each cell
 * can draw again by itself when its photo arrives or its count changes.
 */
import { format } from 'date-fns/format';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { type Photo } from '@/stores/photo/Photo';
import { PhotoLimitationsUtil } from '@/stores/photo/PhotoLimitationsUtil';
import { useStores } from '@/stores/useStores';
import { CaptionNormal } from '@/ui/components/text/Typography';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { type CellPlace, PhotoCell } from './PhotoCell';
import { PhotoProgress } from './PhotoProgress';
import { PhotoSelectionItemMark } from './PhotoSelectionItemMark';
import { UnselectablePhotoOverlay } from './UnselectablePhotoOverlay';
import type { GridPress } from './usePhotoPress';

interface PhotoSelectionItemProps extends CellPlace {
  photoId: string;
  /**
   * Used twice: the cell calls its handlers, and this component asks it whether the photo is
   * awaited.
   */
  press: GridPress;
}

/** One cell of the grid. It stays empty until the photo has been synced. */
export const PhotoSelectionItem = observer(function PhotoSelectionItem({ photoId, ...cell }: PhotoSelectionItemProps) {
  const { photoStore, configStore } = useStores();
  const photo = photoStore.sync.syncedPhotos.get(photoId);
  if (!photo) return null;

  const isAwaited = cell.press.isAwaited(photoId);
  const isSelectable = PhotoLimitationsUtil.isPhotoSelectable(photoStore.getPhotoLimitations(), photo);
  // Later children lie over earlier ones, so the progress also covers the mark of a chosen photo.
  // A photo that can't be selected keeps its cell and its mark, and only gets an overlay.
  return (
    <PhotoCell
      photo={photo}
      isChosen={photoStore.selection.getPhotoSelectionCount(photoId) > 0}
      isBusy={isAwaited}
      {...cell}
    >
      <PhotoSelectionItemMark photoId={photoId} />
      {isSelectable ? null : <UnselectablePhotoOverlay />}
      {isAwaited ? <PhotoProgress /> : null}
      {configStore.showPhotoScoring ? <ScoringBadges photo={photo} /> : null}
    </PhotoCell>
  );
});

/**
 * Shared by the two badges, which take the upper right and the lower left corner; the lower right
 * one belongs to the mark with the number of copies.
 */
const badge = { position: 'absolute', margin: 8, padding: 4, backgroundColor: 'rgba(0, 0, 0, 0.5)' } as const;

/** For testers. */
function ScoringBadges({ photo: { analysis, creationTime } }: { photo: Photo }) {
  // White, to be read on the half transparent black of the badge. A score of 0.12345 is shown as
  // 0.123.
  const text = { color: useTheme().color.white };
  return (
    <>
      <View style={[badge, { top: 0, right: 0 }]}>
        <CaptionNormal style={text}>{analysis.score.toFixed(3)}</CaptionNormal>
        {analysis.utility ? <CaptionNormal style={text}>utility</CaptionNormal> : null}
      </View>
      <View style={[badge, { bottom: 0, left: 0 }]}>
        <CaptionNormal style={text}>{format(creationTime, 'y-MM-dd  H:m')}</CaptionNormal>
      </View>
    </>
  );
}
