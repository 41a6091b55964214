import { t } from '@/i18n/t';
import { ImageEditorHeader } from '@/screens/editor/crop/ImageEditorHeader';
import { NavigationUtil } from '@/ui/navigation/NavigationUtil';
import { Stack } from '@/ui/navigation/Stack';
import { useDefaultHeaderOptions } from '@/ui/navigation/useDefaultHeaderOptions';

const { confirmationModalScreenOptions } = NavigationUtil;
const modal = {
  animation: 'slide_from_bottom',
  presentation: 'containedTransparentModal',
  headerShown: false,
} as const;

/** The pages of the open project and what can be done with them. */
export const PresentationStack = () => (
  <Stack screenOptions={useDefaultHeaderOptions()}>
    <Stack.Screen name="index" options={{ headerTitle: t('editor:header.title') }} />
    <Stack.Screen name="validation" options={confirmationModalScreenOptions} />
    <Stack.Screen
      name="image-editor"
      options={{ animation: 'slide_from_bottom', headerTransparent: true, header: ImageEditorHeader }}
    />
    <Stack.Screen name="image-editor-dismiss-confirmation" options={confirmationModalScreenOptions} />
    <Stack.Screen name="calendar-events-list" options={{ headerTitle: t('calendarEvents:header.title') }} />
    <Stack.Screen name="single-photo-selection" options={modal} />
    <Stack.Screen name="preview" options={modal} />
    <Stack.Screen name="image-actions" options={{ headerTitle: t('imageActions:header.title') }} />
    <Stack.Screen name="slides-order" options={{ headerTitle: t('slidesOrder:header.title') }} />
    <Stack.Screen name="slide-editor" options={{ headerTitle: t('slideEditor:header.title') }} />
    <Stack.Screen name="tab-slide-editor" options={{ headerTitle: t('tabSlideEditor:header.title') }} />
  </Stack>
);
