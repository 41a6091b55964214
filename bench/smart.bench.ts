import { afterAll } from 'vitest';
import { AssetsModel } from '@/engine/assets/AssetsModel';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { installHost } from '@/engine/ports/host';
import { SM } from '@/engine/settings/SM';
import { getBestLayoutForContentImagesBoundingRect } from '@/engine/smart/build/collageChoice';
import { sampleAssignmentTools } from '@/engine/smart/build/sampleAssignmentTools';
import { YolCreateSmartPresentation } from '@/engine/smart/build/YolCreateSmartPresentation';
import { photoSlot, sampleTheme } from '@/engine/smart/pages/sampleTheme';
import { LayoutAssignmentStrategy } from '@/engine/smart/records/LayoutAssignmentStrategy';
import { GenerateCollageStrategy } from '@/engine/smart/scoring/GenerateCollageStrategy';
import type { LayoutLabelInfo } from '@/engine/smart/records/LayoutLabelInfo';
import type { PhotoCollageOptions } from '@/engine/smart/records/PhotoCollageOptions';
import { SmartDynamicLayoutGenerator } from '@/engine/smart/scoring/SmartDynamicLayoutGenerator';
import { type OpenApp, openApp } from '../e2e/support/openApp';
import { choosePhotos, openGallery } from '../e2e/support/openProject';
import { createSampleProject } from '../tests/sampleEngine';
import { sampleSelection, setUpSmartEngine } from '../tests/smartBook';
import { createBook } from './support/createBook';
import { longestFrame } from './support/longestFrame';
import { median, row } from './support/measure';

const text = JSON.stringify(createBook());
const comparison = async () => ({ comparedWith: 'JSON.parse', reference: await median(() => JSON.parse(text)) });

const createPhotos = (count: number) =>
  Array.from({ length: count }, (_, seqIdx) => ({
    id: `photo-${seqIdx}`,
    name: '',
    size: seqIdx % 3 ? { width: 4000, height: 3000 } : { width: 3000, height: 4000 },
    seqIdx,
    score: 0,
  }));

row('Offer collages of 8 photos, up to 6 times a slide', async () => {
  const page = { width: 2400, height: 2400 };
  // Tilted slots and a text in the theme: every kind of collage is asked for.
  const options: PhotoCollageOptions = {
    boundingRectSizePx: page,
    workspaceSizePx: page,
    paddingPx: 24,
    marginPx: 118,
    projectDPI: 300,
    slideId: '',
    imagesRotationInfo: { rotations: [5], ratioOfCompsWithRotationsToCompsWithout: 0.5, maxRotation: 5 },
    labelsInfoFromTheme: [{ renderedLabelHeightPx: 200, labelHeightRelatedWithFontSize: 0.08 } as LayoutLabelInfo],
    hasVarnelLabel: false,
  };
  const photos = createPhotos(8);
  const generator = new SmartDynamicLayoutGenerator().getLayoutGenerator();
  return {
    figure: await median(() => generator.generateBestLayouts(photos, options)),
    ...(await comparison()),
    limit: 8,
  };
});

row('Choose the collages of a spread for 10 photos, once a slide', async () => {
  SM.assets = new AssetsModel();
  const half = (x: number) => photoSlot(x, 0.1, 0.3, 0.8, { rotation: 5 });
  const theme = sampleTheme([], [], [half(0.1), half(0.6)], []);
  const tools = sampleAssignmentTools(theme);
  const themePage = tools.themePageProvider.getAllThemePages()[2]!;
  const photos = createPhotos(10);
  const choose = () =>
    getBestLayoutForContentImagesBoundingRect(
      tools,
      photos,
      LayoutAssignmentStrategy.SPLIT,
      themePage.slide.id,
      themePage,
      (count) => GenerateCollageStrategy.getMaxNumberOfGeneratedCollages(count),
      {
        forMainContentImagesBoundingRect: themePage.primaryWorkspaceContentImagesRect!,
        forAdditionalContentImagesBoundingRect: themePage.secondaryWorkspaceContentImagesRect,
      },
      theme,
    );
  return { figure: await median(choose), ...(await comparison()), limit: 15 };
});

row('Make a whole automatic book of 180 photos', async () => {
  // The pauses for the progress view are no work, and the report of each book would hide the table.
  installHost({ wait: () => Promise.resolve() });
  const log = console.log;
  console.log = () => {};
  const photos = sampleSelection(180);
  setUpSmartEngine(photos);
  const projects: EditorSegments[] = [];
  while (projects.length < 16) projects.push(await createSampleProject('smartPhotobook'));
  const figure = await median(() => new YolCreateSmartPresentation().create(projects.pop()!, photos), 11);
  console.log = log;
  return { figure, ...(await comparison()), limit: 150 };
});

let app: OpenApp | undefined;
afterAll(() => app?.close());

row('Longest frame while a book of 60 photos fills itself, processor slowed 4 times', async () => {
  app = await openApp();
  const { page, address } = app;
  await page.waitForFunction(() => window.device);
  await page.evaluate(async () => {
    await window.device?.setAccess('all');
    await window.device?.loadSamples(200);
  });
  const classicPhotobook = 11;
  await page.goto(`${address}/product-card/${classicPhotobook}`);
  await openGallery(page);
  await choosePhotos(page, 60);
  // To look for the button while frames are measured would hold them up.
  const button = await page.getByRole('button', { name: 'Next', exact: true }).last().boundingBox();
  const figure = await longestFrame(page, async () => {
    const report = page.waitForEvent('console', (message) => message.text().includes('[Clustering]'));
    await page.touchscreen.tap(button!.x + button!.width / 2, button!.y + button!.height / 2);
    await report;
  });
  return { figure, comparedWith: 'allowed', reference: 150, limit: 1 };
});
