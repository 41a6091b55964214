import { createSampleProject, sampleEditorApi } from '../tests/sampleEngine';
import { BindUtil } from '@/engine/base/BindUtil';
import { WorkspaceSplit } from '@/engine/constants/WorkspaceSplit';
import { sampleSegments, sampleWorkspace } from '@/engine/geometry/sampleSegments';
import { G } from '@/engine/migration/G';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import type { ReplyRecord } from '@/engine/model/product/replyRecords';
import { AdaptPresentationActions } from '@/engine/operations/adaptation/AdaptPresentationActions';
import { AttributesManager } from '@/engine/operations/attributes/AttributesManager';
import { YolCalendarElements } from '@/engine/operations/calendar/YolCalendarElements';
import { AddRemoveComponentAction } from '@/engine/operations/components/AddRemoveComponentAction';
import { ContentImageActions } from '@/engine/operations/components/ContentImageActions';
import { LayoutApplier } from '@/engine/operations/layout/LayoutApplier';
import { MobileUtil } from '@/engine/operations/pages/MobileUtil';
import { VarnelPresentationUtil } from '@/engine/operations/processes/VarnelPresentationUtil';
import { AutoScaleStrategyUtil } from '@/engine/operations/scaling/AutoScaleStrategyUtil';
import { SlideActions } from '@/engine/operations/slides/SlideActions';
import { YolEditorInitializer } from '@/engine/operations/YolEditorInitializer';
import type { EditorApi } from '@/engine/ports/EditorApi';
import { host, installHost } from '@/engine/ports/host';
import { md5OfText } from '@/platform/md5OfText';
import { nextTask } from '@/platform/nextTask';
import { createBook } from './support/createBook';
import { median, row } from './support/measure';

YolEditorInitializer.init({
  getPhotoInfo: () => ({ width: 4000, height: 3000 }),
  channel: { uri: '', clock: { now: () => new Date(0), after: () => () => {} } },
  storeName: '',
});

installHost({ md5: md5OfText, nextTask });

/** Spreads with six photos and two texts each; 51 slides are a book of 100 pages. */
function openBook(slideCount?: number): EditorSegments {
  const split = { splitType: WorkspaceSplit.HORIZONTAL, allowMoreSlidesThanPages: true };
  const [coverWorkspace, blockWorkspace] = [0, 1].map(() => sampleWorkspace({ width: 200, height: 300 }, split));
  const documents = sampleSegments({ coverWorkspace, blockWorkspace }, { pagesPerSlide: 2 });
  const segments = { ...documents, presentation: createBook(slideCount) };
  for (const { components } of segments.presentation.slides) {
    components.forEach((component, i) =>
      Object.assign(component, { x: (i % 4) / 4, y: i < 4 ? 0 : 0.5, width: 0.2, height: 0.4 }),
    );
  }
  MobileUtil.calculateWorkspaceRects(segments);
  return segments;
}

const book = openBook();
const text = JSON.stringify(book.presentation);
const parseBook = () => JSON.parse(text) as unknown;

row('Apply a layout to a slide of a 100-page book', async () => {
  // The remote page's share of the work, and the way there, are not the engine's.
  G.yolMigrationTool.migrateLayout = async (layout) => layout;
  const places = Array.from({ length: 6 }, (_, i) => ({
    type: i < 4 ? 'contentImage' : 'varnelLabel',
    x: 0.1 + (i % 2) / 2,
    y: i / 7,
    width: 0.4,
    height: 0.1,
    rotation: 0,
    font: 'Lato',
    bold: true,
    italic: false,
    underline: false,
    color: 0,
    fontSize: 12,
  }));
  const slideId = book.presentation.slides.last()!.id;
  const applier = new LayoutApplier(book, slideId, 'primary', () => {});
  await applier.initialize(JSON.stringify({ components: places, originalDiagonalLength: 1000 }));
  return {
    figure: await median(() => applier.apply(), 51),
    comparedWith: 'JSON.parse',
    reference: await median(parseBook, 51),
    limit: 5,
  };
});

/** Changes the pages as a choice of another format does, but for the network. */
async function measureAdaptation(slideCount: number, width: number): Promise<number> {
  const original = openBook(slideCount);
  let appModels = original;
  return median(
    () =>
      AdaptPresentationActions.adaptPresentation({
        appModels,
        oldPresentation: appModels.presentation,
        oldProjectData: original.project,
        autoscaleStrategiesData: AutoScaleStrategyUtil.generateAutoScaleStrategyData({}, appModels),
        applyMetricPositioning: true,
      }),
    41,
    () => {
      const project = BindUtil.cloneAFDataObject(original.project);
      for (const workspace of [project.coverWorkspace, project.blockWorkspace]) workspace!.pages.get(0)!.width = width;
      appModels = { ...original, project, presentation: BindUtil.cloneAFDataObject(original.presentation) };
      MobileUtil.calculateWorkspaceRects(appModels);
    },
  );
}

const SLIDES = 51;
for (const [pages, width, limit] of [
  ['the same pages', 200, 10],
  ['pages of another shape', 300, 20],
] as const) {
  row(`Adapt a 100-page book to ${pages}`, async () => ({
    figure: await measureAdaptation(SLIDES, width),
    comparedWith: 'JSON.parse',
    reference: await median(parseBook),
    limit,
  }));
}
row('Adapt a 200-page book to pages of another shape', async () => ({
  figure: await measureAdaptation(2 * SLIDES, 300),
  comparedWith: 'half the pages',
  reference: await measureAdaptation(SLIDES, 300),
  limit: 5,
}));

row('Text and MD5 of a save of a 100-page book', async () => {
  const { project, presentation } = openBook();
  const plainBook = parseBook();
  return {
    figure: await median(() => {
      host.md5(VarnelPresentationUtil.stringifyPresentationForSaveForMobile(project, presentation, []));
    }, 51),
    comparedWith: 'JSON.stringify of its plain form',
    reference: await median(() => JSON.stringify(plainBook), 51),
    limit: 6,
  };
});

row('Give 500 prints another format', async () => {
  const prints = await createSampleProject('prints');
  for (let print = 0; print < 500; print += 1) {
    const slide = SlideActions.addSlide(prints)!;
    const { id } = AddRemoveComponentAction.addByName(prints, 'contentImage', slide.id);
    ContentImageActions.setFileData(id, 'photo', 'userMedia', prints);
  }
  const params = JSON.parse(JSON.stringify(prints.project.params.get(0))) as ReplyRecord;
  const editorApi: EditorApi = {
    ...sampleEditorApi,
    getProjectParams: async (_, combinations) => ({
      data: combinations.map((attributeValues) => ({ ...params, attributeValues })),
    }),
  };
  const ids = prints.presentation.slides.pluck('id');
  return {
    figure: await median(() =>
      new AttributesManager().setSelectedValueForSlides(ids, 'format', '152', prints, editorApi),
    ),
    comparedWith: 'a fixed time',
    reference: 300,
    limit: 1,
  };
});

const calendar = await createSampleProject('calendar');
const calendarId = calendar.presentation.globalComponents.get(0)!.id;
const drawPage = (slideIndex: number) => {
  const process = new YolCalendarElements(calendar);
  const { elements } = process.calculateCalendarElementsForSlide(slideIndex, 2480, 3508, calendarId);
  return elements.map((element) => element && process.mapElementData(element));
};
row('Compute the days of a calendar page', async () => ({
  figure: await median(() => drawPage(5), 51),
  comparedWith: 'its share of the first display',
  reference: 2,
  limit: 1,
}));
row('Compute the days of 13 calendar cards', async () => ({
  figure: await median(() => Array.from({ length: 13 }, (_, i) => drawPage(i))),
  comparedWith: 'their share of the first display',
  reference: 50,
  limit: 1,
}));
