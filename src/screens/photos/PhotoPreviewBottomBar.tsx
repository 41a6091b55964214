/*
 * Offers two ways out of the preview of a photo: one takes the photo out of the selection, the
 * other leaves the selection as it is. Both go back.
 */
import { t } from '@/i18n/t';
import { router } from '@/platform/router';
import { useStores } from '@/stores/useStores';
import { BottomBar } from '@/ui/components/controls/BottomBar';
import { Button } from '@/ui/components/controls/Button';

export function PhotoPreviewBottomBar({ photoId }: { photoId: string }) {
  const { selection } = useStores().photoStore;
  const unselectImage = () => {
    router.back();
    selection.unselectPhoto(photoId);
  };
  // Nothing is left to save here, as the counter above the bar changes the selection with each
  // press.
  const confirmSelection = () => router.back();
  return (
    <BottomBar addSafeAreaInsets={false}>
      <Button
        size="small"
        type="outline"
        title={t('photoPreview:unselectButton.title')}
        onPress={unselectImage}
        style={{ width: 'auto' }}
      />
      <Button size="small" title={t('photoPreview:okButton.title')} onPress={confirmSelection} style={{ flex: 1 }} />
    </BottomBar>
  );
}
