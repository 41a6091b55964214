import { runInAction } from 'mobx';
import type { ReactElement, ReactNode } from 'react';
import type { SampleGroup } from '../backend/designs/sampleProject';
// Loaded ahead: on a busy machine it takes longer than a test may.
import '@/editor/bridge/engineSide';
import type { EditorSegments } from '@/editor/kinds/EditorSegments';
import { SM } from '@/engine/settings/SM';
import { Photo } from '@/stores/photo/Photo';
import { asset } from '@/stores/photo/testPhotos';
import { RootStore } from '@/stores/RootStore';
import { RootStoreProvider } from '@/stores/useStores';
import { fakeServices } from './fakeServices';
import { renderInApp } from './renderInApp';
import { createSampleProject } from './sampleEngine';

/** All stores with a new project open in the editor, three photos on the phone and one of them in the first empty slot. */
export async function openSlides(group: SampleGroup, change?: (segments: EditorSegments) => void) {
  const services = fakeServices();
  const stores = new RootStore(services);
  const { editorStore, photoStore } = stores;
  await editorStore.bridge.init();
  const segments: EditorSegments = { ...(await createSampleProject(group)), assets: SM.assets };
  change?.(segments);
  editorStore.updateFromJSON(segments);
  const presentation = editorStore.presentation!;
  runInAction(() => {
    for (const id of ['1', '2', '3']) {
      photoStore.sync.syncedPhotos.set(id, new Photo(asset(id)));
      editorStore.projectPhotos.add(id);
    }
    presentation.emptyImageSlots[0]?.updateSource('1');
  });
  const Stores = ({ children }: { children: ReactNode }) => (
    <RootStoreProvider value={stores}>{children}</RootStoreProvider>
  );
  const render = (element: ReactElement) => renderInApp(<Stores>{element}</Stores>);
  return { stores, services, editorStore, presentation, Stores, render };
}
