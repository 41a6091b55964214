import { useNavigation } from 'expo-router';
import { AnalyticsEventTag } from '@/common/AnalyticsEventTag';
import { AnalyticsEventType } from '@/common/AnalyticsEventType';
import { EditorType } from '@/common/EditorType';
import { t } from '@/i18n/t';
import { haptics } from '@/platform/haptics';
import { NavigationPromises } from '@/platform/navigationPromises';
import { nextTask } from '@/platform/nextTask';
import { toast } from '@/platform/toast';
import { ErrorHandler } from '@/services/api/ErrorHandler';
import { useStores } from '@/stores/useStores';
import { useCancellableFlow } from '@/ui/navigation/useCancellableFlow';
import { getChosenPhotosCount } from './chosenPhotos';

interface Tabs {
  reset(state: object): void;
  jumpTo(tab: string): void;
  isFocused(): boolean;
  getParent(): { isFocused(): boolean; addListener(type: 'focus', listener: () => void): () => void };
}

/** The way on from the gallery: the project takes the chosen photos, then the editor shows it. */
export function useFillProject(): () => Promise<void> {
  const stores = useStores();
  const { editorStore, photoStore, smartStore, services } = stores;
  const tabs = useNavigation<Tabs>();
  const { execute } = useCancellableFlow();

  const openEditor = async () => {
    // Somebody is being asked whether the editor may close.
    if (await NavigationPromises.waitForNavigationPromiseIfExists('confirmEditorUnmount')) return;
    const selected = smartStore.autoCreation.getSelectedProposition();
    const turnToPages = () => {
      // Whoever has gone back to the pages meanwhile, and on from there, stays where they are.
      if (!selected) return tabs.jumpTo('presentation');
      // Also drops the screens stacked in the gallery, which show an album that ends here. Without parameters of its
      // own, the gallery would get those that the editor was opened with, and with them that album.
      const gallery = { name: 'photo-gallery', params: { screen: 'index', params: {} } };
      tabs.reset({ index: 1, routes: [gallery, { name: 'presentation' }] });
    };
    turnToPages();
    const editor = tabs.getParent();
    if (!editor.isFocused()) {
      // From a message above it, a browser's Back leads to what was there when the message was opened: the photos.
      const stop = editor.addListener('focus', () => {
        stop();
        // The router first takes note of the way back, or it would go back once more.
        void nextTask().then(() => {
          if (tabs.isFocused()) turnToPages();
        });
      });
    }
    if (selected) {
      photoStore.deleteVirtualAlbums();
      smartStore.autoCreation.markPropositionAsUsed(selected.id);
    }
    editorStore.presentation?.markAsOpened();
  };

  return async () => {
    const photosCount = getChosenPhotosCount(stores);
    const tags = [AnalyticsEventTag.BUTTON_PRESSED, AnalyticsEventTag.GALLERY];
    services.analytics.logEvent(AnalyticsEventType.EVENT, tags, 'Next', { photosCount });
    const { min: count } = editorStore.photosLimits;
    if (photosCount < count) {
      const missingPhotos = count - photosCount;
      const text1 = t('photoGallery:toLittlePhotosSelectedError.text', { count, missingPhotos });
      toast.show({ type: 'warning', text1 });
      haptics.warn();
      return;
    }
    try {
      if (await execute(editorStore.adaptProject(EditorType.YOL))) await openEditor();
    } catch (error) {
      if (!ErrorHandler.isCanceled(error)) services.errorTracking.logError(error);
    }
  };
}
