import { usePathname } from 'expo-router';
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { View } from 'react-native';
import { LoadingState, LoadingStateUtil } from '@/common/LoadingState';
import { t } from '@/i18n/t';
import { useStores } from '@/stores/useStores';
import { LoadingStateSwitcher } from '@/ui/components/displays/LoadingStateSwitcher';
import { HeaderBackButtonForNestedStackFirstScreen } from '@/ui/navigation/HeaderBackButtonForNestedStackFirstScreen';
import { Stack } from '@/ui/navigation/Stack';
import { useDefaultHeaderOptions } from '@/ui/navigation/useDefaultHeaderOptions';
import { useIsAutoCreation } from './chosenPhotos';
import { OpenProjectProgress } from './OpenProjectProgress';
import { PhotoGalleryBottomBar } from './PhotoGalleryBottomBar';
import { useFillProject } from './useFillProject';
import { useKeptChoice } from './useKeptChoice';

const renderProgress = () => <OpenProjectProgress />;

/** The gallery of the open project: albums, photos and preview above the bar that leads on to the editor. */
export const GalleryStack = observer(function GalleryStack() {
  const { editorStore, smartStore } = useStores();
  const { autoCreation } = smartStore;
  const fillProject = useFillProject();
  useKeptChoice();
  // The permission screen may lie over the gallery, and has a bar of its own.
  const isCovered = usePathname().includes('permissions');

  // Whoever leaves without going on has given the proposition up.
  useEffect(
    () => () => {
      if (autoCreation.getSelectedProposition() !== null) autoCreation.unselectProposition();
    },
    [autoCreation],
  );

  return (
    <View style={{ flex: 1 }}>
      <LoadingStateSwitcher
        loadingState={LoadingStateUtil.getCombinedState([
          editorStore.adaptProjectLoadingState,
          autoCreation.updatePhotoSelectionLoadingState,
        ])}
        shouldRenderChildren
        renderProgress={renderProgress}
        isProgressOpaque
        tryAgainCallback={() => editorStore.setAdaptProjectLoadingState(LoadingState.DONE)}
      >
        <Screens />
        {isCovered ? null : <PhotoGalleryBottomBar onNextPress={() => void fillProject()} />}
      </LoadingStateSwitcher>
    </View>
  );
});

const Screens = observer(function Screens() {
  const isAutoCreation = useIsAutoCreation();
  return (
    <Stack screenOptions={useDefaultHeaderOptions()}>
      <Stack.Screen
        name="index"
        options={{
          headerTitle: t('photoGallery:header.title'),
          headerLeft: HeaderBackButtonForNestedStackFirstScreen,
        }}
      />
      <Stack.Screen
        name="[albumId]"
        options={{
          headerTitle: t('photosSelection:header.title'),
          // There are no albums below a proposition's photos.
          headerLeft: isAutoCreation ? HeaderBackButtonForNestedStackFirstScreen : undefined,
        }}
      />
      <Stack.Screen
        name="photo-preview"
        options={{ headerShown: false, presentation: 'transparentModal', animation: 'none', animationDuration: 0 }}
      />
    </Stack>
  );
});
