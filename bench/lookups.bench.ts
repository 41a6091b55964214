import { AssetsManager } from '@/engine/assets/AssetsManager';
import { AssetsModel } from '@/engine/assets/AssetsModel';
import { BindUtil } from '@/engine/base/BindUtil';
import { ProjectParamsUtil } from '@/engine/lookup/ProjectParamsUtil';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { ProjectData } from '@/engine/model/project/ProjectData';
import { ProjectParamsData } from '@/engine/model/project/ProjectParamsData';
import { SlideCopyData } from '@/engine/model/project/SlideCopyData';
import { RegisterClasses } from '@/engine/registration/RegisterClasses';
import { sampleProject } from '../backend/designs/sampleProject';
import { createBook } from './support/createBook';
import { median, row } from './support/measure';

RegisterClasses.register();

function openBook(slideCount?: number): EditorSegments {
  const { product, productFamily, project } = sampleProject('photobook');
  const documents = BindUtil.initDeserializedObject<EditorSegments>({ product, productFamily, project });
  const { coverWorkspace, blockWorkspace } = documents.project;
  for (const workspace of [coverWorkspace!, blockWorkspace!]) {
    workspace.pages.forEach((page) => page.initSizeRects(workspace.splitType, documents.productFamily.dpi));
  }
  return { ...documents, presentation: createBook(slideCount) };
}

const book = openBook();
const text = JSON.stringify(book.presentation);

const listComponents = (segments: EditorSegments) =>
  segments.presentation.slides.forEach((slide) => slide.getComponentsOnSlide(segments));

row('List the components of all slides of a 100-page book', async () => ({
  figure: await median(() => listComponents(book)),
  comparedWith: 'JSON.parse',
  reference: await median(() => JSON.parse(text)),
  limit: 10,
}));

row('The same with twice the slides', async () => {
  const twice = openBook(102);
  return {
    figure: await median(() => listComponents(twice)),
    comparedWith: '100 pages',
    reference: await median(() => listComponents(book)),
    limit: 5,
  };
});

row('Find the assets that a 100-page book lacks', async () => {
  const manager = new AssetsManager(new AssetsModel());
  return {
    figure: await median(() => manager.getMissingAssets(book.presentation)),
    comparedWith: 'JSON.parse',
    reference: await median(() => JSON.parse(text)),
    limit: 1,
  };
});

row('Find the combinations of all of 500 prints', async () => {
  const project = new ProjectData();
  const ids = Array.from({ length: 500 }, (_, index) => `slide-${index}`);
  for (let size = 0; size < 5; size += 1) {
    const params = new ProjectParamsData();
    params.slideCopiesAF.push(...ids.slice(size * 100, size * 100 + 100).map((id) => new SlideCopyData(id, 1)));
    project.params.push(params);
  }
  return {
    figure: await median(() => ids.forEach((id) => ProjectParamsUtil.getParamsForSlide(id, project))),
    comparedWith: 'a fixed time',
    reference: 1,
    limit: 20,
  };
});

row('Place a component in pixels, once a frame', async () => {
  const slide = book.presentation.slides.last()!;
  const comp = slide.components.get(0)!;
  const hundredTimes = () => {
    for (let time = 0; time < 100; time += 1) comp.getRenderRectInPixels(slide, book);
  };
  return { figure: (await median(hundredTimes)) / 100, comparedWith: 'a fixed time', reference: 1, limit: 0.05 };
});
