/*
 * Lays out the stack of screens around the project's pages and puts one loading state over all of
 * them. That state combines the new layout of the pages with the submission of the order, so
 * either can cover the screens or report a failure. The screens sit in an observer of their own,
 * apart from the one that follows the loading state.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { LoadingState } from '@/common/LoadingState';
import { t } from '@/i18n/t';
import { ImageEditorHeader } from '@/screens/editor/crop/ImageEditorHeader';
import { useStores } from '@/stores/useStores';
import { LoadingStateSwitcher } from '@/ui/components/displays/LoadingStateSwitcher';
import { NavigationUtil } from '@/ui/navigation/NavigationUtil';
import { Stack } from '@/ui/navigation/Stack';
import { useBlockHardwareBack } from '@/ui/navigation/useBlockHardwareBack';
import { useDefaultHeaderOptions } from '@/ui/navigation/useDefaultHeaderOptions';
import { useEditorHeader } from './EditorHeader';
import { usePresentationLoadingState } from './usePresentationLoadingState';

/** The pages of the open project, and what can be done with them. Nothing can while it is laid out anew or sent off. */
export const PresentationStack = observer(function PresentationStack() {
  const { editorStore, submitOrderStore } = useStores();
  const loadingState = usePresentationLoadingState();
  // The second argument limits the block to the time of loading. After a failure the hardware
  // button works again.
  useBlockHardwareBack(undefined, loadingState === LoadingState.LOADING);

  // Trying again repeats neither the layout nor the submission: it clears the failure, and the
  // person starts anew from the pages. Both states are reset because the combined one doesn't tell
  // which of them failed, and a failure left in the other would keep showing.
  const clearFailure = () => {
    submitOrderStore.resetLoadingState();
    editorStore.attributes.setLoadingState(LoadingState.DONE);
  };
  return (
    <View style={{ flex: 1 }}>
      <LoadingStateSwitcher loadingState={loadingState} shouldRenderChildren tryAgainCallback={clearFailure}>
        <Screens />
      </LoadingStateSwitcher>
    </View>
  );
});

const { confirmationModalScreenOptions } = NavigationUtil;
/** The sign-in may follow at once, and iPhones drop a modal that opens while another is still sliding away. */
const passage = { ...confirmationModalScreenOptions, presentation: 'card' } as const;
/**
 * Transparent, so the pages stay drawn beneath. The stack's header is off, and what opens here
 * brings its own controls, as the single photo selection does with its nested stack.
 */
const modal = {
  animation: 'slide_from_bottom',
  presentation: 'containedTransparentModal',
  headerShown: false,
} as const;

/**
 * It takes no props and observers are memoized, so a change of the loading state above doesn't
 * render the stack again. It has to observe because useEditorHeader reads the stores during this
 * render.
 */
const Screens = observer(function Screens() {
  return (
    <Stack screenOptions={useDefaultHeaderOptions()}>
      <Stack.Screen name="index" options={useEditorHeader()} />
      <Stack.Screen name="validation" options={passage} />
      <Stack.Screen
        name="image-editor"
        options={{
          title: t('imageEditor:header.title'),
          animation: 'slide_from_bottom',
          headerTransparent: true,
          header: ImageEditorHeader,
        }}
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
});
