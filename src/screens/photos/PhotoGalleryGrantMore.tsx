/*
 * Shows a coloured row that leads to the permission screen for the gallery, as long as access to
 * the photos is not full. While it is mounted it also listens to the media library and has the
 * store load the albums again at each event.
 */
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { t } from '@/i18n/t';
import { router } from '@/platform/router';
import { useStores } from '@/stores/useStores';
import { GrayIcon } from '@/ui/components/pictures/GrayIcon';
import { Touchable } from '@/ui/components/touch/Touchable';
import { BodyNormal } from '@/ui/components/text/Typography';
import { useTheme } from '@/ui/theme/ThemeProvider';

/** Offers access to the remaining photos. With any access it also keeps the albums in step with the library. */
export const PhotoGalleryGrantMore = observer(function PhotoGalleryGrantMore() {
  const { photoStore } = useStores();
  const { color, spacing } = useTheme();

  useEffect(() => {
    // The listener is removed on unmount; left in place, it would go on loading albums for a
    // screen that is gone.
    const subscription = photoStore.services.mediaLibrary.addEventListener(() => void photoStore.loadAlbums(true));
    return () => subscription.remove();
  }, [photoStore]);

  // This has to stay below the effect: hooks must run in the same order at every drawing, and the
  // listener is needed with full access too.
  if (photoStore.permissions.isFullAccessGranted) return null;
  return (
    <Touchable
      accessibilityLabel={t('photoGallery:grantMoreAccess.text')}
      onPress={() => router.navigate('/permissions/gallery')}
      style={{
        width: '100%',
        flexDirection: 'row',
        alignItems: 'center',
        gap: spacing[8],
        paddingHorizontal: spacing[16],
        paddingVertical: spacing[12],
        backgroundColor: color.warning[300],
      }}
    >
      <GrayIcon source="icon_permission" size={24} />
      <BodyNormal style={{ flex: 1 }}>{t('photoGallery:grantMoreAccess.text')}</BodyNormal>
    </Touchable>
  );
});
