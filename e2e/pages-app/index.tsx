/*
 * Shows the gallery of pages once the stores have finished loading. When the gallery calls onOpen,
 * the printed places of that editor's project are left on the window, where a test can read them
 * from outside the app.
 */
import { observer } from 'mobx-react-lite';
import { LoadingState } from '@/common/LoadingState';
import type { EditorStore } from '@/editor/store/EditorStore';
import { PageGallery } from '@/screens/kitGallery/pages/PageGallery';
import { useStores } from '@/stores/useStores';
import { findPrintedPlaces, type PrintedPlace } from './findPrintedPlaces';

declare global {
  interface Window {
    /** Slide by slide, for the product that is shown. */
    printedPlaces?: readonly (readonly PrintedPlace[])[];
  }
}

const showPlaces = (editorStore: EditorStore) => {
  window.printedPlaces = findPrintedPlaces(editorStore);
};

export default observer(function Pages() {
  return useStores().loadingState === LoadingState.DONE ? <PageGallery onOpen={showPlaces} /> : null;
});
