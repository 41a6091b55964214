/*
 * Shows the albums in two columns below the offer of more access, inside a switcher that is given
 * the loading state of the store. Albums are loaded on mount, each time the app becomes active,
 * and when the list is pulled down. All parts read the same photo store and draw again when it
 * changes, so no albums are handed from one to another.
 */
import { useFocusEffect } from 'expo-router';
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useState } from 'react';
import { FlatList, View } from 'react-native';
import { t } from '@/i18n/t';
import { appState } from '@/platform/appState';
import { addPhotos } from '@/platform/photoLibrary';
import { useStores } from '@/stores/useStores';
import { Button } from '@/ui/components/controls/Button';
import { LoadingStateSwitcher } from '@/ui/components/displays/LoadingStateSwitcher';
import { PullToRefresh } from '@/ui/components/displays/PullToRefresh';
import { H3 } from '@/ui/components/text/Typography';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { PhotoAlbumItem } from './PhotoAlbumItem';
import { PhotoGalleryGrantMore } from './PhotoGalleryGrantMore';

/** The albums of the phone. */
export const PhotoGalleryScreen = observer(function PhotoGalleryScreen() {
  const { photoStore, services } = useStores();

  useEffect(() => {
    void photoStore.loadAlbums();
    // The person may come back from the system settings with another access.
    const subscription = appState.addListener((state) => {
      if (state === 'active') void photoStore.loadAlbums();
    });
    return () => subscription.remove();
  }, [photoStore]);
  // The callback has to be memoised: useFocusEffect runs its effect again when the function
  // changes, so a new one at each drawing would report the gallery as opened again and again.
  useFocusEffect(useCallback(() => services.analytics.openGallery(), [services]));

  return (
    <LoadingStateSwitcher loadingState={photoStore.albumsLoadingState}>
      <PhotoGalleryGrantMore />
      <Albums />
    </LoadingStateSwitcher>
  );
});

const Albums = observer(function Albums() {
  const { photoStore } = useStores();
  const { spacing } = useTheme();
  // Kept here and not in the store, so that the wheel of the pull shows only for a refresh that
  // the person asked for.
  const [isRefreshing, setIsRefreshing] = useState(false);
  const refresh = async () => {
    setIsRefreshing(true);
    try {
      // The wheel goes away after a failed refresh as well, thanks to the finally.
      await photoStore.refreshAlbums();
    } finally {
      setIsRefreshing(false);
    }
  };
  // The slice gives the list a new array at each drawing. FlatList compares its props by reference
  // and could miss a change made inside the same array.
  return (
    <FlatList
      data={photoStore.albums.slice()}
      numColumns={2}
      keyExtractor={({ id }) => id}
      renderItem={({ item, index }) => <PhotoAlbumItem album={item} index={index} />}
      ItemSeparatorComponent={Gap}
      ListEmptyComponent={EmptyScreen}
      bounces={false}
      overScrollMode="never"
      refreshControl={<PullToRefresh refreshing={isRefreshing} onRefresh={() => void refresh()} />}
      style={{ flex: 1 }}
      contentContainerStyle={{ flexGrow: 1, paddingHorizontal: spacing[16], paddingVertical: spacing[24] }}
    />
  );
});

/**
 * Defined outside the list, so that it stays the same component from one drawing to the next and
 * isn't mounted anew.
 */
const Gap = () => <View style={{ height: 16 }} />;

const EmptyScreen = observer(function EmptyScreen() {
  // The app would not see them before it has access.
  const canAdd = useStores().photoStore.permissions.isFullAccessGranted && addPhotos;
  // canAdd is either falsy or the function addPhotos itself, so it decides about the button and
  // also serves as its handler.
  return (
    <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center', gap: 24 }}>
      <H3 style={{ textAlign: 'center' }}>{t('photoGallery:noAlbums.text')}</H3>
      {canAdd ? (
        <Button title={t('photoGallery:addPhotosButton.title')} onPress={canAdd} style={{ width: 'auto' }} />
      ) : null}
    </View>
  );
});
