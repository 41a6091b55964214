/*
 * Shows a bar with the number of chosen photos next to the maximum, and a button that hands its
 * press to the caller. The button's title depends on whether the editor is in its new mode; the
 * press is handled alike in both. The count comes from a hook and is passed down to the counter,
 * which adds the limit from the editor store.
 */
import { observer } from 'mobx-react-lite';
import { EditorMode } from '@/common/EditorMode';
import { t } from '@/i18n/t';
import { useStores } from '@/stores/useStores';
import { BottomBar } from '@/ui/components/controls/BottomBar';
import { Button } from '@/ui/components/controls/Button';
import { BodyBold, BodyNormal } from '@/ui/components/text/Typography';
import { useChosenPhotosCount } from './chosenPhotos';

/** How many photos are chosen, and the way on. The minimum is enforced by the action, not by the button. */
export const PhotoGalleryBottomBar = observer(function PhotoGalleryBottomBar({
  onNextPress,
}: {
  onNextPress: () => void;
}) {
  const isNew = useStores().editorStore.mode === EditorMode.NEW;
  return (
    <BottomBar style={{ justifyContent: 'space-between' }}>
      <BodyNormal style={{ flexShrink: 1 }}>
        {t('photoGallery:chosenPhotos.text')}: <PhotosCounter selectedPhotosCount={useChosenPhotosCount()} />
      </BodyNormal>
      <Button
        title={t(isNew ? 'photoGallery:nextButton.title' : 'photoGallery:confirmButton.title')}
        onPress={onNextPress}
        style={{ width: 'auto' }}
      />
    </BottomBar>
  );
});

const PhotosCounter = observer(function PhotosCounter({ selectedPhotosCount }: { selectedPhotosCount: number }) {
  // Read from the store at drawing time, so the text follows the limits: 3 chosen of at most 20
  // gives "3 / 20".
  const { max } = useStores().editorStore.photosLimits;
  return <BodyBold testID="photos-counter">{`${selectedPhotosCount} / ${max}`}</BodyBold>;
});
