import { AssetsModel } from '@/engine/assets/AssetsModel';
import { LibraryActions } from '@/engine/assets/LibraryActions';
import { AFRect } from '@/engine/base/AFRect';
import { BindUtil } from '@/engine/base/BindUtil';
import { SG } from '@/engine/base/SG';
import { WorkspaceSplit } from '@/engine/constants/WorkspaceSplit';
import { CompDataPositioningUtil } from '@/engine/geometry/CompDataPositioningUtil';
import { CompGeometryActions } from '@/engine/geometry/CompGeometryActions';
import { ContentImageImageRectActions } from '@/engine/geometry/ContentImageImageRectActions';
import { sampleSegments, sampleWorkspace } from '@/engine/geometry/sampleSegments';
import { VarnelComponentGeometryUtil } from '@/engine/geometry/VarnelComponentGeometryUtil';
import { ContentImageData } from '@/engine/model/document/ContentImageData';
import { EdgeMetricDimensions } from '@/engine/model/document/EdgeMetricDimensions';
import { MetricEdge } from '@/engine/model/document/MetricEdge';
import { VarnelLabelData } from '@/engine/model/document/VarnelLabelData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { FileData } from '@/engine/model/project/FileData';
import { TrimOverflowedTextInitializer } from '@/engine/modules/TrimOverflowedText';
import { SM } from '@/engine/settings/SM';
import { median, row } from './support/measure';

SM.assets = new AssetsModel();
SG.trimOverflowedText = TrimOverflowedTextInitializer();
LibraryActions.getPhotoData = () => ({ width: 4000, height: 3000 });

const RUNS = 21;
const WARM_UPS = 5;
const BOOK_SLIDES = 51;

function pin(component: ContentImageData | VarnelLabelData): void {
  component.edgeDimensions = new EdgeMetricDimensions();
  component.edgeDimensions.horizontalEdges.push(new MetricEdge('left', 10, 'mm'), new MetricEdge('width', 30, '%'));
  component.edgeDimensions.verticalEdges.push(new MetricEdge('top', 10, 'mm'), new MetricEdge('height', 30, '%'));
}

/** Spreads with six photos and two texts each, all placed by metric edges; 51 are a book of 100 pages. */
function createBook(slideCount = BOOK_SLIDES): EditorSegments {
  const split = { splitType: WorkspaceSplit.HORIZONTAL };
  const [coverWorkspace, blockWorkspace] = [0, 1].map(() => sampleWorkspace({ width: 200, height: 300 }, split));
  const book = sampleSegments({ coverWorkspace, blockWorkspace }, { pagesPerSlide: 2, slideCount });
  for (const { id, components } of book.presentation.slides) {
    for (let i = 0; i < 6; i += 1) {
      const fileData = new FileData(`${id}-${i}`, 'userMedia');
      components.push(Object.assign(new ContentImageData(), { width: 0.3, height: 0.3, rotation: i, fileData }));
    }
    components.push(new VarnelLabelData(), new VarnelLabelData());
    components.forEach((component) => pin(component as ContentImageData));
    components.forEach((component) => book.presentation.allCompData.set(component.id, component));
  }
  return book;
}

const wholeBook: [name: string, work: (book: EditorSegments) => void][] = [
  [
    'Place all components by their edges',
    (book) => CompDataPositioningUtil.applyMetricEdgesForSlides(book.presentation.slides, book),
  ],
  [
    'Box every component',
    (book) =>
      book.presentation.slides.forEach((slide) => {
        for (const component of slide.components) {
          VarnelComponentGeometryUtil.getCompBoundingBox(component, '%', book, slide);
        }
      }),
  ],
];

/** Placing uses the edges up, so each run gets a book of its own. */
async function measureBook(work: (book: EditorSegments) => void, slideCount?: number): Promise<number> {
  const book = createBook(slideCount);
  const copies = Array.from({ length: RUNS + WARM_UPS }, () => ({
    ...book,
    presentation: BindUtil.cloneAFDataObject(book.presentation),
  }));
  return median(() => work(copies.pop()!), RUNS);
}

const text = JSON.stringify(createBook().presentation);
for (const [name, work] of wholeBook) {
  row(`${name} of a 100-page book`, async () => ({
    figure: await measureBook(work),
    comparedWith: 'JSON.parse',
    reference: await median(() => JSON.parse(text)),
    limit: 10,
  }));
  row(`${name} of a 200-page book`, async () => ({
    figure: await measureBook(work, 2 * BOOK_SLIDES),
    comparedWith: 'half the pages',
    reference: await measureBook(work),
    limit: 5,
  }));
}

// While a finger drags, pinches or crops. The components are on the last slide, where look-ups take longest.
const book = createBook();
const { presentation } = book;
const slide = presentation.slides.last()!;
const photo = slide.components.get(0) as ContentImageData;
const label = Object.assign(slide.components.get(7)!, { trimOverflowedText: true });
const [small, wide] = [
  { width: 300, height: 200 },
  { width: 310, height: 200 },
];
let frame = 0;

const perFrame: [name: string, work: () => void][] = [
  ['Move a component', () => CompGeometryActions.changePosition(photo, { x: frame / 1e6, y: 0.1 })],
  ['Turn a component', () => CompGeometryActions.changeRotation(photo, frame % 360)],
  [
    'Resize a photo',
    () => CompGeometryActions.changeSize(photo, { width: 0.2 + frame / 1e6, height: 0.3 }, presentation),
  ],
  [
    'Resize a text that may be cut',
    () => CompGeometryActions.changeSize(label, { width: 0.2 + frame / 1e6, height: 0.3 }, presentation),
  ],
  [
    'Keep a crop inside its photo',
    () => ContentImageImageRectActions.fixImageRectInImage(photo, new AFRect(-0.1, 0.2, 1.2, 0.5), true, book),
  ],
  [
    'Fit a crop to its slot',
    () =>
      ContentImageImageRectActions.updateImageRectAfterCompChangedSize(
        photo,
        frame % 2 ? small : wide,
        frame % 2 ? wide : small,
        book,
      ),
  ],
];

const CALLS = 500;
for (const [name, work] of perFrame) {
  row(`${name}, at every frame`, async () => ({
    figure:
      (await median(() => {
        for (let call = 0; call < CALLS; call += 1) {
          frame += 1;
          work();
        }
      })) / CALLS,
    comparedWith: 'its share of a frame',
    reference: 0.05,
    limit: 1,
  }));
}
