/*
 * Tests how projects and presentations are created and opened, using sample documents and a sample
 * editor API instead of a back end. Many tests create a project, pass it through JSON to get what
 * a store would hold, change that plain form and open it again. Spies on the API count downloads
 * or replace answers. The engine keeps its assets and settings in the shared `SM`, so cleaning up
 * after each test is part of the setup.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { sampleProject, type SampleGroup } from '../../../../backend/designs/sampleProject';
import {
  createSampleProject,
  readSampleProject,
  sampleEditorApi,
  setUpSampleEngine,
} from '../../../../tests/sampleEngine';
import { LibraryActions } from '@/engine/assets/LibraryActions';
import { BindUtil } from '@/engine/base/BindUtil';
import { ComponentDataUtil } from '@/engine/geometry/ComponentDataUtil';
import { LayoutAssetData } from '@/engine/model/document/LayoutAssetData';
import { SlideData } from '@/engine/model/document/SlideData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { ImageAssetData } from '@/engine/model/project/ImageAssetData';
import { ContentImageActions } from '@/engine/operations/components/ContentImageActions';
import { YolEditorInitializer } from '@/engine/operations/YolEditorInitializer';
import type { EditorApi } from '@/engine/ports/EditorApi';
import { SM } from '@/engine/settings/SM';
import { GetThemeProcess } from './GetThemeProcess';
import { ListAllAssetsProcess } from './ListAllAssetsProcess';
import { YolCreateNewPresentation } from './YolCreateNewPresentation';
import { YolCreateNewProject } from './YolCreateNewProject';
import { YolOpenProjectAndPresentation } from './YolOpenProjectAndPresentation';

beforeAll(setUpSampleEngine);
// `void` matters: Vitest takes a function returned from `beforeEach` for a cleanup, and a spy is a
// function.
beforeEach(() => void vi.spyOn(console, 'log').mockImplementation(() => {}));
afterEach(() => {
  // The spies sit on objects that the tests share, such as `sampleEditorApi`, so one left in place
  // would change the next test.
  vi.restoreAllMocks();
  YolEditorInitializer.clean();
});

/**
 * Without a replacement the spy still calls the real method, so the sample themes keep loading
 * while the calls are counted.
 */
const countDownloads = () => vi.spyOn(sampleEditorApi, 'getPresentation');

test('plain prints start empty and need no theme', async () => {
  const download = countDownloads();
  const { presentation } = await createSampleProject('prints');
  expect(presentation.slides.length).toBe(0);
  expect(download).not.toHaveBeenCalled();
});

test('themed prints start empty and keep the theme’s first slide as their template, with its assets', async () => {
  const [design] = sampleProject('cards').designs as unknown as [{ slides: { components: object[] }[] }];
  // Puts a clipart on the first slide, the one that becomes the template. Its asset is then needed
  // although the presentation itself has no slides.
  design.slides[0]!.components.push({ __type: 'ClipartData', type: 'clipart', assetId: 'heart' });
  vi.spyOn(sampleEditorApi, 'getPresentation').mockResolvedValue({ data: { ...design } });
  const getClipArts = vi.spyOn(sampleEditorApi, 'getClipArtsByIds');
  const { presentation, project } = await createSampleProject('cards');
  expect(presentation.slides.length).toBe(0);
  expect(project.projectSave.extraData.cachedSlideForThemedPrints).toBeInstanceOf(SlideData);
  // The id comes from the template alone, which shows that assets are looked up there as well as
  // in the slides.
  expect(getClipArts).toHaveBeenCalledExactlyOnceWith(['heart']);
});

test('the template of themed prints is as large as the project’s page, whatever page the theme was drawn for', async () => {
  // Each call reads fresh sample documents, so the enlarged page of the second call doesn't affect
  // the first template.
  const createTemplate = async (page: object) => {
    const segments = readSampleProject('cards');
    const { theme, workspace } = segments.project;
    // The theme gets its own copy of the workspace before the next line resizes the project's
    // page. With a shared object both would grow together and there would be nothing to scale.
    theme!.designWorkspace = BindUtil.cloneAFDataObject(workspace!);
    Object.assign(workspace!.pages.get(0)!, page);
    const { project, presentation } = await YolCreateNewPresentation.create(
      segments,
      segments.project,
      sampleEditorApi,
    );
    // Making the template must leave nothing behind: no slide copy to order and no component data
    // in the presentation.
    expect([project.params.get(0)!.slideCopiesAF.length, presentation.allCompData.size]).toEqual([0, 0]);
    return project.projectSave.extraData.cachedSlideForThemedPrints!;
  };
  const [drawn, large] = [await createTemplate({}), await createTemplate({ width: 696, height: 496 })];
  // With 2 mm of bleed on each side.
  expect(drawn.workspaceBleedBoxMM).toMatchObject({ width: 154, height: 104 });
  // 696 + 2 × 2 = 700 and 496 + 2 × 2 = 500.
  expect(large.workspaceBleedBoxMM).toMatchObject({ width: 700, height: 500 });
  // Text grows with the diagonal of the page, bleed included: about 860.2 / 185.8, or 4.63 times.
  const growth = Math.hypot(700, 500) / Math.hypot(154, 104);
  expect(large.text(0)!.fontSize).toBeCloseTo(drawn.text(0)!.fontSize * growth, 6);
});

test.each([
  [true, 0],
  [false, 1],
])('opening themed prints whose template is stored (%s) downloads %i themes', async (isStored, downloads) => {
  // The round trip through JSON leaves plain records without classes, which is the form that
  // `open` takes.
  const stored = JSON.parse(JSON.stringify(await createSampleProject('cards'))) as Parameters<
    typeof YolOpenProjectAndPresentation.open
  >[0];
  // The template lives in the extra data, so without it the opening has to fetch the theme once.
  if (!isStored) delete (stored.project.projectSave as Record<string, unknown>).extraData;
  const download = countDownloads();
  const { project, presentation, assets } = await YolOpenProjectAndPresentation.open(stored, sampleEditorApi);
  expect(download).toHaveBeenCalledTimes(downloads);
  // Holds in both cases: the template is either read from the store or made during the opening.
  expect(YolOpenProjectAndPresentation.hasProjectCachedSlide(project)).toBe(true);
  expect(presentation.slides.length).toBe(0);
  expect(assets).toBe(SM.assets);
});

test.each<[string, SampleGroup]>([
  ['mobile', 'calendar'],
  // Or its next save would send no attributes.
  ['web', 'calendar'],
])('a project made in the "%s" editor opens with its attributes selected', async (editorType, group) => {
  // The designs are no part of the project's documents. The first one serves as the stored
  // presentation below.
  const { designs, ...documents } = sampleProject(group, 'nordlys');
  const project = { ...documents.project, editorType };
  const { productFamily } = await YolOpenProjectAndPresentation.open(
    { ...documents, project, presentation: designs[0]! },
    sampleEditorApi,
  );
  // The selection has to come from the stored project, as nothing in this test selects a theme.
  expect(productFamily.getSelectedAttributeValueById('theme')?.id).toBe('nordlys');
});

test('crops follow pages that changed while the project was closed', async () => {
  const canvas = await createSampleProject('canvas');
  const slot = canvas.presentation.slides.get(0)!.image(0)!;
  ContentImageActions.setFileData(slot.id, 'beach', 'userMedia', canvas);
  // Records the photo's size in the project itself, the one place where the opening can find it
  // once the lookup below answers null.
  canvas.project.projectSave.extraData.selectedPhotosMap.push({
    photo: { id: '7', width: 4000, height: 3000 },
    photoUuid: 'beach',
  });
  const stored = JSON.parse(JSON.stringify(canvas)) as Parameters<typeof YolOpenProjectAndPresentation.open>[0];
  const [params] = stored.project.params as { workspace: { pages: { width: number }[] } }[];
  // Stands for a product whose page became twice as wide after the save. The stored crop still has
  // the shape of the old slot.
  params!.workspace.pages[0]!.width *= 2;

  // The app knows the photos of an open project only.
  const getPhotoData = vi.spyOn(LibraryActions, 'getPhotoData').mockReturnValue(null);
  const opened = await YolOpenProjectAndPresentation.open(stored, sampleEditorApi);
  const reopenedSlot = opened.presentation.slides.get(0)!.image(0)!;
  // The crop is held in fractions of the photo, so its sides are multiplied by the photo's pixels
  // before they are compared. A crop of 1 × 0.5 covers 4000 × 1500 pixels here and has the ratio
  // 2.67.
  const { width, height } = reopenedSlot.imageRect;
  const { width: slotWidth, height: slotHeight } = ComponentDataUtil.getCompDataMMRect(reopenedSlot, opened);
  expect((width * 4000) / (height * 3000)).toBeCloseTo(slotWidth / slotHeight, 6);
  // Whatever lookup the opening uses meanwhile, the one that was there before must be back
  // afterwards.
  expect(LibraryActions.getPhotoData).toBe(getPhotoData);
});

test('a project may be created without asking who is signed in', async () => {
  // The only API method supplied, so a call to any other one would fail the test.
  const createProject = vi.fn<EditorApi['createProject']>(async () => ({ data: sampleProject('canvas').project }));
  const getSessionId = vi.fn(async () => 'session');
  const { productFamily } = readSampleProject('canvas');
  const create = (withoutSession: boolean) =>
    YolCreateNewProject.create({ productFamily }, { createProject } as never, { getSessionId }, withoutSession);
  await create(true);
  expect(getSessionId).not.toHaveBeenCalled();
  expect((await create(false)).id).toBe('sample-canvas');
  const params = [expect.objectContaining({ attributeValues: expect.objectContaining({ format: '1471' }) as object })];
  // Both requests carry the same parameters and differ in the session alone.
  expect(createProject.mock.calls).toEqual([
    ['147', params, undefined],
    ['147', params, 'session'],
  ]);
});

test('a book that is sized by its photos starts with all pages and is cut to those that it needs', async () => {
  const segments = readSampleProject('photobook');
  Object.assign(SM.settings, segments.productFamily.module.extraParams);
  // Creates a new book for each count, because trimming shortens the one it is given.
  const countSlides = async (photoCount: number) => {
    const book = await YolCreateNewPresentation.create(segments, segments.project, sampleEditorApi);
    expect(book.presentation.slides.length).toBe(31);
    // The entries are all undefined: the number of photos decides, not what they are.
    YolCreateNewPresentation.trimPresentationToDesiredSlidesCount(book, Array.from({ length: photoCount }));
    return book.presentation.slides.length;
  };
  // The two ends of the range: no photos leave 11 slides, and 1000 photos need more than there
  // are, so all 31 stay.
  expect([await countSlides(0), await countSlides(1000)]).toEqual([11, 31]);
  const between = await countSlides(50);
  expect(between).toBeGreaterThan(11);
  expect(between).toBeLessThan(31);
});

test('a cover without slides is refused', () => {
  // The block has a slide, so the empty cover alone can cause the error.
  expect(() => GetThemeProcess.mergeCoverWithBlock({ slides: [] }, { slides: [{}] })).toThrow(
    'Cover theme has no slides',
  );
});

test('a book whose inside was copied from its cover keeps every photo when it is opened again', async () => {
  // Bound before the spy is set. Calling the method by name inside the replacement would call the
  // replacement again, without end.
  const getPresentation = sampleEditorApi.getPresentation.bind(sampleEditorApi);
  const [cover] = sampleProject('photobook').designs as unknown as [{ slides: unknown[] }];
  vi.spyOn(sampleEditorApi, 'getPresentation').mockImplementation(async (url) => {
    const { data } = await getPresentation(url);
    const design = data as { slides: unknown[] };
    // Every downloaded design now starts with the cover's first slide, so cover and inside bring
    // the same ids. The clone keeps the designs from sharing objects as well.
    return { data: structuredClone({ ...design, slides: [cover.slides[0], ...design.slides.slice(1)] }) };
  });
  const book = await createSampleProject('photobook');
  const countSlots = ({ presentation }: EditorSegments) =>
    presentation.slides.map((slide) => slide.getAllComponentOfType('contentImage').length);
  const stored = JSON.parse(JSON.stringify(book)) as Parameters<typeof YolOpenProjectAndPresentation.open>[0];
  const opened = await YolOpenProjectAndPresentation.open(stored, sampleEditorApi);
  // Counts photo slots slide by slide, so a slot that moved to another slide fails the test just
  // like a lost one.
  expect(countSlots(opened)).toEqual(countSlots(book));
  const ids = book.presentation.slides.map(({ id, background }) => [
    id,
    background.primary.id,
    background.secondary.id,
  ]);
  // A set drops duplicates, so equal sizes mean that no slide and no half of a background shares
  // its id with another.
  expect(new Set(ids.flat()).size).toBe(ids.flat().length);
});

test('the fonts of the block join those of the cover', () => {
  // Plain strings stand in for slides and fonts, as merging just joins the lists. The cover comes
  // first and its `themeId` wins.
  const design = (name: string) => ({ slides: [name], additionalFields: { themeId: name, fontAssetData: [name] } });
  expect(GetThemeProcess.mergeCoverWithBlock(design('cover'), design('block'))).toEqual({
    slides: ['cover', 'block'],
    additionalFields: { themeId: 'cover', fontAssetData: ['cover', 'block'] },
  });
});

test('assets change all at once, and stay as they were after a failed request', async () => {
  const { presentation, project } = await createSampleProject('calendar', 'sahara');
  const records = (...ids: string[]) => ids.map((id) => ({ __type: LayoutAssetData.className, id }));
  const list = (api: Partial<EditorApi>) =>
    ListAllAssetsProcess.listAssets(presentation, project, { ...sampleEditorApi, ...api });
  await list({ getLayouts: async () => ({ data: records('one', 'two') }) });
  // The second listing replaces the first: "one" is gone rather than kept beside "two".
  await list({ getLayouts: async () => ({ data: records('two') }) });
  // A marker that no request delivers. It would vanish if the assets were emptied before the
  // answers are in.
  SM.assets.background.push(Object.assign(new ImageAssetData(), { id: 'kept' }));
  const ids = () => [SM.assets.layout.pluck('id'), SM.assets.background.pluck('id')];
  const before = ids();
  expect(before[0]).toEqual(['two']);
  await expect(list({ getLayouts: () => Promise.reject(new Error('offline')) })).rejects.toThrow('offline');
  // Checks two kinds of assets: the layouts, whose request failed, and the backgrounds, whose
  // request did not have to fail.
  expect(ids()).toEqual(before);
});
