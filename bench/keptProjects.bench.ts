import { EditorMode } from '@/common/EditorMode';
import type { EditorSegments } from '@/editor/kinds/EditorSegments';
import { MyProjectsStore, type MyProjectsStoreOwner } from '@/stores/myProjects/MyProjectsStore';
import { sampleProject } from '../backend/designs/sampleProject';
import { fakeServices } from '../tests/fakeServices';
import { createBook } from './support/createBook';
import { median, row } from './support/measure';

/** Enough for the first runs, in which the engine still compiles, not to count. */
const runs = 101;

row('See that a book of 100 pages has not changed since it was kept, as every 20 seconds', async () => {
  const { product, productFamily, project } = sampleProject('photobook');
  const segments = { product, productFamily, project, presentation: createBook() } as unknown as EditorSegments;
  const editorStore = {
    mode: EditorMode.NEW,
    projectWasRemovedOnServer: false,
    project,
    presentation: { wasOpened: true },
  };
  const owner = { services: fakeServices(), lifetime: new AbortController().signal, editorStore };
  const store = new MyProjectsStore(owner as unknown as MyProjectsStoreOwner);
  if (!(await store.storeProjectLocally(segments))) throw new Error('The project was not kept');
  return {
    figure: await median(() => store.storeProjectLocally(segments), runs),
    comparedWith: 'JSON.stringify',
    reference: await median(() => JSON.stringify(segments), runs),
    limit: 2,
  };
});
