import { runInAction } from 'mobx';
import { EditorMode } from '@/common/EditorMode';
import { Rect } from '@/common/Rect';
import { copySegments } from '@/editor/bridge/copySegments';
import { Presentation } from '@/editor/presentation/Presentation';
import { sampleEditor, samplePhoto } from '@/editor/presentation/sampleEditor';
import { getSegments } from '@/editor/util/getSegments';
import { ProductType } from '@/engine/constants/ProductType';
import { WorkspaceSplit } from '@/engine/constants/WorkspaceSplit';
import { sampleSegments, sampleWorkspace } from '@/engine/geometry/sampleSegments';
import { ContentImageData } from '@/engine/model/document/ContentImageData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { FileData } from '@/engine/model/project/FileData';
import { MyProjectsStore } from '@/stores/myProjects/MyProjectsStore';
import { fakeServices } from '../tests/fakeServices';
import { median, row } from './support/measure';

/** Enough for the first runs, in which the engine still compiles, not to count. */
const RUNS = 101;

const faces = [0.1, 0.4, 0.7].map((x) => Rect.create({ x, y: 0.3, width: 0.1, height: 0.1 }));
const photos = Array.from({ length: 50 }, (_, index) => samplePhoto(`photo${index}`, [4000, 3000], faces));

/** Every slot shows a photo of the device. */
function fill({ presentation }: EditorSegments, slotsPerSlide: number): void {
  let count = 0;
  for (const { components, background } of presentation.slides) {
    background.primary.backgroundColor = 0xffffff;
    for (let i = 0; i < slotsPerSlide; i += 1) {
      const fileData = new FileData(photos[(count += 1) % photos.length]!.id, 'userMedia');
      components.push(Object.assign(new ContentImageData(), { x: 0.1, width: 0.3, height: 0.3, fileData }));
    }
  }
}

function createBook(slideCount = 51): EditorSegments {
  const split = { splitType: WorkspaceSplit.HORIZONTAL };
  const [coverWorkspace, blockWorkspace] = [0, 1].map(() => sampleWorkspace({ width: 200, height: 300 }, split));
  const book = sampleSegments({ coverWorkspace, blockWorkspace }, { pagesPerSlide: 2, slideCount });
  fill(book, 8);
  return book;
}

function createPrints(slideCount = 500): EditorSegments {
  const workspace = sampleWorkspace({ width: 150, height: 100 });
  const prints = sampleSegments({ workspace }, { productType: ProductType.PRINTS, slideCount });
  fill(prints, 1);
  return prints;
}

function open(segments: EditorSegments) {
  const editor = sampleEditor(segments, { photos });
  editor.host.projectPhotos.updateFromJSON(photos.map(({ id }) => ({ photoId: id, photoUuid: id })));
  return { ...editor, presentation: new Presentation(segments.presentation, editor.host) };
}

for (const [name, create] of [
  ['a book of 51 slides with 408 photos', createBook],
  ['500 prints', createPrints],
] as const) {
  const segments = create();
  const text = JSON.stringify(segments.presentation);
  const { host, presentation } = open(segments);

  row(`Build all slots and slides of ${name}`, async () => ({
    figure: await median(() => new Presentation(segments.presentation, host).dispose(), RUNS),
    comparedWith: 'JSON.parse',
    reference: await median(() => JSON.parse(text)),
    limit: 5,
  }));

  row(`Write the changes of ${name} into their document`, async () => ({
    figure: await median(() => presentation.toServerJSON()),
    comparedWith: 'JSON.stringify',
    reference: await median(() => JSON.stringify(segments.presentation)),
    limit: 3,
  }));

  row(`Copy ${name} for the engine`, async () => {
    const plainDocument = JSON.parse(text) as object;
    return {
      figure: await median(() => copySegments(segments)),
      comparedWith: 'a structured copy',
      reference: await median(() => structuredClone(plainDocument)),
      limit: 6,
    };
  });
}

const wholeProject: readonly [name: string, work: (presentation: Presentation) => unknown][] = [
  ['Crop all photos anew', (presentation) => presentation.refreshSlotsSource()],
  ['Find the worst photo', (presentation) => presentation.validationStatus],
  ['Count the photos with all copies', (presentation) => presentation.numberOfUsedPhotos],
  ['Give each combination of attributes its slides', (presentation) => presentation.syncSlidesWithParameters()],
];
for (const [name, work] of wholeProject) {
  row(`${name}, 4000 prints`, async () => {
    const [few, many] = [400, 4000].map((count) => open(createPrints(count)).presentation);
    return {
      figure: await median(() => work(many!), RUNS),
      comparedWith: '400 prints',
      reference: await median(() => work(few!), RUNS),
      limit: 15,
    };
  });
}

row('Times that a project is kept while 200 selected prints are deleted', () => {
  const { presentation, stored } = open(createPrints());
  runInAction(() => {
    for (const { id } of presentation.slides.slice(0, 200)) presentation.deleteSlideById(id);
  });
  return { figure: stored.length, comparedWith: 'once', reference: 1, unit: 'times', limit: 1 };
});

row('Keep a book of 51 slides on the device', async () => {
  const { host, presentation } = open(createBook());
  presentation.markAsOpened();
  const origin = { tarnwellProductId: null, virtualProductHash: null, variantId: null, propositionId: null };
  const editorStore = { ...host, ...origin, mode: EditorMode.NEW, projectWasRemovedOnServer: false, presentation };
  const services = fakeServices();
  const store = new MyProjectsStore({ services, lifetime: new AbortController().signal, editorStore });
  return {
    // As after a change: a copy that is the same would not be written.
    figure: await median(
      () => store.keepOpenProject(),
      RUNS,
      () => {
        presentation.slides[0]!.creationTime += 1;
      },
    ),
    comparedWith: 'JSON.stringify',
    // The engine puts the parts of a long text together only when somebody reads it, which belongs to writing it.
    reference: await median(() => JSON.stringify(getSegments(editorStore)).charCodeAt(0), RUNS),
    limit: 2,
  };
});
