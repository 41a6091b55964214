/*
 * Shows how far the photos of the cart's selected projects have come and steers the upload store
 * meanwhile. Once the delivery providers are known, an effect starts the upload if nothing else
 * has. Two MobX reactions then watch the store: one starts the upload again when a project is
 * missing, the other opens the error page for a project with a problem. The button leads to the
 * summary only when the status is DONE, and otherwise asks the store to resume.
 */
import { useFocusEffect } from 'expo-router';
import { reaction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect } from 'react';
import { FlatList, View } from 'react-native';
import { LoadingState } from '@/common/LoadingState';
import { t } from '@/i18n/t';
import { announce } from '@/platform/announcer';
import { keepAwake } from '@/platform/keepAwake';
import { router } from '@/platform/router';
import { toast } from '@/platform/toast';
import { ForegroundUploadStatus } from '@/stores/upload/ForegroundUploadStatus';
import { useStores } from '@/stores/useStores';
import { BottomBar } from '@/ui/components/controls/BottomBar';
import { Button } from '@/ui/components/controls/Button';
import { LoadingStateSwitcher } from '@/ui/components/displays/LoadingStateSwitcher';
import { useEarlierSteps } from '../delivery/useEarlierSteps';
import { ProjectUploadItem } from './ProjectUploadItem';

/** In milliseconds. The screen's own title comes first, which speaks of an upload. */
const sayingDelay = 500;

/** The photos on their way to the lab. They also travel while this screen is closed. */
export const ForegroundUploadScreen = observer(function ForegroundUploadScreen() {
  const { uploadStore, deliveryStore, services } = useStores();
  const { providers, getDeliveryProvidersLoadingState } = deliveryStore;
  // Providers already held are enough, even while they are being loaded again. An empty list
  // counts only once its loading is DONE.
  const areEarlierStepsDone = providers.length > 0 || getDeliveryProvidersLoadingState === LoadingState.DONE;
  useEarlierSteps(areEarlierStepsDone);
  useEffect(() => {
    // A link may lead here past the screen that starts it.
    if (!areEarlierStepsDone || uploadStore.isStarted) return undefined;
    void uploadStore.startForegroundUpload();
    // Only an effect that started the upload ends it. isStarted is left out of the dependencies,
    // since a change to it would otherwise run this cleanup and end a running upload.
    return () => uploadStore.endForegroundUpload();
  }, [areEarlierStepsDone, uploadStore]);
  useEffect(
    () =>
      reaction(
        () => uploadStore.isProjectMissing,
        (isMissing) => {
          // Only the value of isProjectMissing is tracked; isStarted is merely read when that
          // value changes. The first start is left to the effect above.
          if (isMissing && uploadStore.isStarted) void uploadStore.startForegroundUpload();
        },
        { fireImmediately: true },
      ),
    [uploadStore],
  );

  // Fires when the first upload with a problem becomes a different one, so further changes to the
  // same failed project do not navigate again. If its problem clears and later returns, the value
  // passes through undefined and the page opens once more. Firing immediately covers a failure
  // from before the screen was opened.
  useEffect(
    () =>
      reaction(
        () => uploadStore.projectUploadsForCartSelection.find(({ problem }) => problem),
        (failed) => {
          if (!failed) return;
          router.navigate({ pathname: '/cart/upload-error', params: { projectId: failed.projectId } });
        },
        { fireImmediately: true },
      ),
    [uploadStore],
  );
  const isEveryPhotoThere =
    uploadStore.initForegroundUploadLoadingState === LoadingState.DONE &&
    uploadStore.foregroundUploadStatus === ForegroundUploadStatus.DONE;
  // The cleanup drops the message if the screen unmounts or the state changes back within the
  // delay.
  useEffect(() => {
    if (!isEveryPhotoThere) return undefined;
    const timer = setTimeout(() => announce(t('upload:allPhotosUploaded.text')), sayingDelay);
    return () => clearTimeout(timer);
  }, [isEveryPhotoThere]);
  useFocusEffect(
    useCallback(() => {
      services.analytics.openUpload();
      // What keepAwake returns becomes the effect's cleanup, run when the screen loses focus.
      return keepAwake();
    }, [services]),
  );

  const goOn = () => {
    if (uploadStore.foregroundUploadStatus === ForegroundUploadStatus.DONE) {
      router.navigate('/cart/summary');
      return;
    }
    // Waiting would lead nowhere while nothing is sent.
    void uploadStore.resumeUpload();
    toast.show({ type: 'warning', text1: t('upload:photosNotUploadedWarning.text'), visibilityTime: 2000 });
  };

  // The uploads are copied into a new array on each render, because FlatList compares its data by
  // identity and would miss a change made in place.
  return (
    <LoadingStateSwitcher
      loadingState={uploadStore.initForegroundUploadLoadingState}
      tryAgainCallback={() => void uploadStore.startForegroundUpload()}
    >
      <View style={{ flex: 1 }}>
        <FlatList
          data={[...uploadStore.projectUploadsForCartSelection]}
          keyExtractor={({ projectId }) => projectId}
          renderItem={({ item }) => <ProjectUploadItem projectUpload={item} />}
          contentContainerStyle={{ padding: 16, gap: 16 }}
        />
        <BottomBar>
          <Button title={t('upload:bottomBarButton.title')} style={{ flex: 1 }} onPress={goOn} />
        </BottomBar>
      </View>
    </LoadingStateSwitcher>
  );
});
