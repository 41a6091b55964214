/*
 * Stacks the album list, one album and a full photo preview under a shared title, with the preview
 * fading in transparently over the gallery.
 */
import { t } from '@/i18n/t';
import { HeaderCloseStackButton } from '@/ui/navigation/HeaderCloseStackButton';
import { Stack } from '@/ui/navigation/Stack';
import { useDefaultHeaderOptions } from '@/ui/navigation/useDefaultHeaderOptions';

/** The gallery, to choose one photo for one slot. */
export const SinglePhotoSelectionStack = () => (
  <Stack screenOptions={useDefaultHeaderOptions()}>
    <Stack.Screen
      name="index"
      options={{
        headerTitle: t('photosSelection:header.title.single'),
        headerBackVisible: false,
        // With the back button hidden, this is the way out that the first header offers. The album
        // screen sets neither option and keeps the defaults.
        headerRight: (props) => <HeaderCloseStackButton {...props} />,
      }}
    />
    <Stack.Screen name="[albumId]" options={{ headerTitle: t('photosSelection:header.title.single') }} />
    <Stack.Screen
      name="photo-preview"
      options={{ headerShown: false, presentation: 'containedTransparentModal', animation: 'fade' }}
    />
  </Stack>
);
