import { format } from 'date-fns';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { type Photo } from '@/stores/photo/Photo';
import { PhotoLimitationsUtil } from '@/stores/photo/PhotoLimitationsUtil';
import { useStores } from '@/stores/useStores';
import { CustomImage } from '@/ui/components/CustomImage';
import { Touchable } from '@/ui/components/Touchable';
import { CaptionNormal } from '@/ui/components/Typography';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { PhotoSelectionItemMark } from './PhotoSelectionItemMark';
import { UnselectablePhotoOverlay } from './UnselectablePhotoOverlay';
import { usePhotoPress } from './usePhotoPress';

/** One cell of the grid. It stays empty until the photo has been synced. */
export const PhotoSelectionItem = observer(function PhotoSelectionItem({ photoId }: { photoId: string }) {
  const { photoStore, configStore } = useStores();
  const { radius } = useTheme();
  const photo = photoStore.sync.syncedPhotos.get(photoId);
  const press = usePhotoPress(photoId);
  if (!photo) return null;

  const isSelectable = PhotoLimitationsUtil.isPhotoSelectable(photoStore.getPhotoLimitations(), photo);
  return (
    <Touchable accessibilityLabel={photoId} delayLongPress={300} {...press} style={{ flex: 1, padding: 1 }}>
      <CustomImage
        source={{ uri: photo.uri }}
        displayOptimization="list"
        recyclingKey={photoId}
        draggable={false}
        style={{ flex: 1, borderRadius: radius[2] }}
      />
      <PhotoSelectionItemMark photoId={photoId} />
      {isSelectable ? null : <UnselectablePhotoOverlay />}
      {configStore.showPhotoScoring ? <ScoringBadges photo={photo} /> : null}
    </Touchable>
  );
});

const badge = { position: 'absolute', margin: 8, padding: 4, backgroundColor: 'rgba(0, 0, 0, 0.5)' } as const;

/** For testers. */
function ScoringBadges({ photo: { analysis, creationTime } }: { photo: Photo }) {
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
