/*
 * Runs whole projects against a test back end: create, edit, save, read again and open, then
 * compare the two sets of documents. The helpers at the top cover these steps, and the tests
 * combine them for different products. Documents are compared as plain JSON, without the fields
 * that an opening is expected to set, and crops are checked by their shape instead. The last part
 * stores presentations of older versions and takes them through the same path. Back end, API and
 * session are shared by all tests.
 */
import { afterAll, afterEach, beforeAll, describe, expect, test, vi } from 'vitest';
import { startTestBackend } from '../../../../backend/testBackend';
import { createEditorApi, openRemotePage } from '../../../../tests/editorBackend';
import { BindUtil } from '@/engine/base/BindUtil';
import { NumberUtil } from '@/engine/base/NumberUtil';
import { SizeUtil } from '@/engine/base/SizeUtil';
import { WorkspacePart } from '@/engine/constants/WorkspacePart';
import { ComponentDataUtil } from '@/engine/geometry/ComponentDataUtil';
import { CalendarUtil } from '@/engine/lookup/CalendarUtil';
import { EditorActions } from '@/engine/lookup/EditorActions';
import { createStoredPresentation } from '@/engine/migration/eras/createStoredPresentation';
import { G } from '@/engine/migration/G';
import type { ContentImageData } from '@/engine/model/document/ContentImageData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { ApiUtil } from '@/engine/model/product/ApiUtil';
import type { ProductData } from '@/engine/model/product/ProductData';
import type { ProductFamily } from '@/engine/model/product/ProductFamily';
import type { ReplyRecord } from '@/engine/model/product/replyRecords';
import { AttributesManager } from '@/engine/operations/attributes/AttributesManager';
import { AddRemoveComponentAction } from '@/engine/operations/components/AddRemoveComponentAction';
import { ContentImageActions } from '@/engine/operations/components/ContentImageActions';
import { LayoutApplier } from '@/engine/operations/layout/LayoutApplier';
import { ProjectActions } from '@/engine/operations/pages/ProjectActions';
import { SlideActions } from '@/engine/operations/slides/SlideActions';
import { YolEditorInitializer } from '@/engine/operations/YolEditorInitializer';
import type { EditorApi } from '@/engine/ports/EditorApi';
import { installHost } from '@/engine/ports/host';
import { SM } from '@/engine/settings/SM';
import { md5OfText } from '@/platform/md5OfText';
import { YolCreateNewPresentation } from './YolCreateNewPresentation';
import { YolCreateNewProject } from './YolCreateNewProject';
import { YolOpenProjectAndPresentation } from './YolOpenProjectAndPresentation';
import { YolSaveProjectAndPresentation } from './YolSaveProjectAndPresentation';

let backend: Awaited<ReturnType<typeof startTestBackend>>;
let editorApi: EditorApi;
let sessionId: string;
/**
 * Reads the variable at the time of the call, since the session id is known only after
 * `beforeAll`.
 */
const dependencies = { getSessionId: async () => sessionId };

beforeAll(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  backend = await startTestBackend();
  editorApi = createEditorApi(backend);
  // Two steps: the sign-in gives access to the shop, and the shop's login answers with the session
  // id that the editor requests need.
  const signedIn = await backend.signIn();
  sessionId = (await backend.send<{ session_id: string }>('GET', '/shop/tarnwell/login', undefined, signedIn)).body
    .session_id;
  // Saving takes the checksum of its text from the host, so this has to be installed before the
  // first save.
  installHost({ md5: md5OfText });
  YolEditorInitializer.init({
    // Each photo counts as 4000 × 3000 pixels, whatever its id. The crop check further down relies
    // on the same numbers.
    getPhotoInfo: () => ({ width: 4000, height: 3000 }),
    channel: { uri: '', clock: { now: () => new Date(), after: () => () => {} } },
    storeName: 'quillmere_com_de_mobile',
  });
  await openRemotePage(backend, G.st);
});
// As whenever the editor closes.
afterEach(() => YolEditorInitializer.clean());
// The spy on the console lasts for the whole file, unlike the engine state, which is cleaned after
// each test.
afterAll(async () => {
  vi.restoreAllMocks();
  await backend.stop();
});

async function read(path: string): Promise<ReplyRecord> {
  // Reads directly from the back end with the session of `beforeAll`, and fails at once on any
  // status but 200 rather than passing an error body on.
  const headers = { 'session-id': sessionId };
  const { status, body } = await backend.send<ReplyRecord>('GET', `/editor/api/editor/${path}/`, undefined, headers);
  expect(status).toBe(200);
  return body;
}

async function create(familyId: string, productId: string): Promise<EditorSegments> {
  const product = BindUtil.initDeserializedObject<ProductData>(
    ApiUtil.simplifyProductDataResponse(await read(`products/${productId}`)),
  );
  const productFamily = BindUtil.initDeserializedObject<ProductFamily>(
    ApiUtil.simplifyProductFamilyResponse(await read(`product-families/${familyId}`)),
  );
  // Has to come before the project is created, because the project starts with the values that are
  // selected in the family.
  EditorActions.setupStartingAttributes(product, productFamily, new Date());
  const project = await YolCreateNewProject.create({ productFamily }, editorApi, dependencies, false);
  return YolCreateNewPresentation.create({ product, productFamily }, project, editorApi);
}

/**
 * Resolves after the upload is confirmed, so the project may be read back right after it.
 */
const save = (segments: EditorSegments) => new YolSaveProjectAndPresentation(dependencies).save(segments, editorApi);

/**
 * Takes nothing from the live documents but the id. Project, family and presentation are all
 * fetched again, so whatever a save left out is missing here too.
 */
async function open(projectId: string): Promise<EditorSegments> {
  const project = await read(`projects/${projectId}`);
  const family = await read(`product-families/${String(project.productFamilyId)}`);
  // The project record holds the address of its presentation, not the presentation itself.
  const { data } = await editorApi.getPresentation((project.projectSave as { url: string }).url);
  return YolOpenProjectAndPresentation.openFromCloud(
    {
      product: ApiUtil.simplifyProductDataResponse(project.product as ReplyRecord),
      productFamily: ApiUtil.simplifyProductFamilyResponse(family),
      project: ApiUtil.simplifyProjectDataResponse(project),
      presentation: ApiUtil.simplifyPresentationModelResponse(data),
    },
    editorApi,
  );
}

const slots = ({ presentation }: EditorSegments) =>
  presentation.getAllComps<ContentImageData>({ ofType: 'contentImage' });

function fill(segments: EditorSegments): void {
  // Photos are numbered by the position of their slot: the first gets photo-0, the second photo-1.
  // A second call also numbers the slots that hold a photo already.
  slots(segments).forEach(({ id }, i) => ContentImageActions.setFileData(id, `photo-${i}`, 'userMedia', segments));
}

async function choose(segments: EditorSegments, attributeId: string, valueId: string): Promise<EditorSegments> {
  // A change of attribute hands back segments of its own, and undefined when there is no result.
  // Callers go on with the returned ones.
  const changed = await new AttributesManager().setSelectedValueForProjectAndReload(
    attributeId,
    valueId,
    segments,
    editorApi,
  );
  expect(changed).toBeDefined();
  return changed!;
}

async function applyLayout(segments: EditorSegments, slideIndex: number, part: WorkspacePart): Promise<EditorSegments> {
  const slide = segments.presentation.slides.get(slideIndex)!;
  // Uses the last layout among the shared assets, so a project must have been created or opened
  // before.
  const { data } = await editorApi.getPresentation(SM.assets.layout.last()!.url);
  const applier = new LayoutApplier(segments, slide.id, part, () => {});
  // The applier takes the layout as text, and has to be initialized before it can apply anything.
  await applier.initialize(JSON.stringify(data));
  return applier.apply();
}

/**
 * What differs after an opening: slides that were added record their page, and crops that the customer saw are not made
 * anew. The rest are fields that migrated themes hold for the web editor, and that the app doesn't read.
 */
const setByOpening = new Set([
  'workspaceBleedBoxMM',
  'workspaceSpineWidthMM',
  'workspaceTrimBoxMM',
  'shouldSmartCrop',
  'personalizeId',
  'clientsCustomizationData',
  'putAsidePhotos',
  'slideIdsAffectedByLayoutRecomposition',
  'idFromDesign',
  'treatAsUnique',
]);
/**
 * A replacer that returns undefined drops the key at every depth, so the ignored fields disappear
 * from nested slides and components too.
 */
const plain = (document: unknown, left: ReadonlySet<string> = new Set()) =>
  JSON.parse(JSON.stringify(document, (key, value: unknown) => (left.has(key) ? undefined : value))) as object;

/** The presentation, and the combinations with all that they select and the slides ordered with each. */
const contentOf = ({ presentation, project }: EditorSegments) => ({
  presentation: plain(presentation, setByOpening),
  params: project.params.map((params) => plain(params, new Set(['slideCopies']))),
  orders: project.params.map((params) => params.getSlideCopiesForServer()),
});

/** Photos whose crop has not the shape of their slot. */
const stretchedPhotos = (segments: EditorSegments) =>
  slots(segments).filter((slot) => {
    // The crop is in fractions of the photo. For a slot twice as wide as high, the whole photo
    // gives 4000 / 3000 = 1.33 and counts as stretched, while a crop of 1 × 2/3 gives 4000 / 2000
    // = 2 and fits.
    const { width, height } = slot.imageRect;
    const ratio = SizeUtil.w2h(ComponentDataUtil.getCompDataMMRect(slot, segments));
    // Empty slots are left out, as they show no photo that could be stretched.
    return !slot.isEmpty() && !NumberUtil.areClose((width * 4000) / (height * 3000), ratio, 1e-6);
  });

async function reopen(segments: EditorSegments) {
  // Saving changes the documents, for instance the list of used photos. The content of both sides
  // is therefore taken after it.
  await save(segments);
  const opened = await open(segments.project.id);
  // The saved side simply expects no stretched photos, so a bad crop after the opening shows up as
  // a difference between the two.
  return {
    saved: { ...contentOf(segments), stretchedPhotos: [] },
    opened: { ...contentOf(opened), stretchedPhotos: stretchedPhotos(opened) },
  };
}

describe('what was saved comes back', () => {
  // Family, product and a second format for each kind. Where the format is null, the project is
  // saved as it was created.
  test.each([
    ['a photobook sized by its photos', '115', '1145', '1146'],
    ['a yearbook', '116', '1161', '1162'],
    ['a tab photobook', '14', '770', '771'],
    ['an accordion', '75', '751', null],
    ['a planner', '80', '801', '802'],
    ['a year on one sheet', '81', '811', null],
    ['a mug', '41', '411', '412'],
  ])('%s', async (_kind, familyId, productId, otherFormat) => {
    const segments = await create(familyId, productId);
    fill(segments);
    // The format changes after the photos are in, so the comparison also covers content that was
    // fitted to another page.
    const { saved, opened } = await reopen(otherFormat ? await choose(segments, 'format', otherFormat) : segments);
    expect(opened).toEqual(saved);
  });

  test('a photobook with another format, theme, number of pages and layouts', async () => {
    let book = await create('114', '1141');
    fill(book);
    book = await choose(book, 'format', '1142');
    book = await choose(book, 'theme', 'sahara');
    // Checked before the save, so a crop spoiled by the format or theme is not blamed on the
    // opening.
    expect(stretchedPhotos(book)).toEqual([]);
    // Guards the line above: with all slots empty there would be no stretched photos either.
    expect(slots(book).filter((slot) => !slot.isEmpty()).length).toBeGreaterThan(10);

    const { length } = book.presentation.slides;
    SlideActions.addSlide(book);
    SlideActions.addSlide(book);
    SlideActions.removeSlide(book.presentation.slides.get(2)!.id, book);
    // Two slides added and one removed leave one more than before.
    expect(book.presentation.slides.length).toBe(length + 1);
    book = await applyLayout(book, 2, WorkspacePart.PRIMARY);
    book = await applyLayout(book, 3, WorkspacePart.SECONDARY);
    // New layouts may bring empty slots, so the photos are dealt out again before the save.
    fill(book);
    const { saved, opened } = await reopen(book);
    expect(opened).toEqual(saved);
  });

  test('a calendar with another theme, format and layout', async () => {
    let calendar = await create('78', '781');
    fill(calendar);
    calendar = await choose(calendar, 'theme', 'nordlys');
    // The format is chosen after the theme, so the new theme has to survive the change of page
    // size.
    calendar = await choose(calendar, 'format', '782');
    const { saved, opened } = await reopen(await applyLayout(calendar, 3, WorkspacePart.BOTH));
    expect(opened).toEqual(saved);
  });

  test('a calendar whose first month has passed and is offered no more', async () => {
    // Replaces the date alone. With faked timers as well, requests to the back end could wait
    // forever.
    vi.useFakeTimers({ toFake: ['Date'], now: new Date('2027-01-31') });
    const calendar = await create('78', '781');
    await save(calendar);
    // One day later January 2027 has passed, though it is the month the calendar starts with.
    vi.setSystemTime(new Date('2027-02-01'));
    const opened = await open(calendar.project.id);
    const larger = await choose(opened, 'format', '782');
    // Real time is back before the comparison, so a failed expectation there doesn't leave the
    // fake date to later tests.
    vi.useRealTimers();
    // The year must hold through the opening and through the change of format, the two places
    // where the starting month might be chosen anew.
    expect([calendar, opened, larger].map((segments) => CalendarUtil.getYearName(1, 0, segments))).toEqual([
      '2027',
      '2027',
      '2027',
    ]);
  });

  test('a canvas with another format and layout', async () => {
    const canvas = await create('147', '1471');
    fill(canvas);
    const larger = await choose(canvas, 'format', '1473');
    const { saved, opened } = await reopen(await applyLayout(larger, 0, WorkspacePart.BOTH));
    expect(opened).toEqual(saved);
  });

  test('prints, some of them with a border', async () => {
    const prints = await create('15', '151');
    // The letters just make three slides. The ids that the engine gives them are what counts.
    const ids = ['a', 'b', 'c'].map(() => SlideActions.addSlide(prints)!.id);
    for (const id of ids) AddRemoveComponentAction.addByName(prints, 'contentImage', id, {});
    fill(prints);
    const manager = new AttributesManager();
    // The first print is skipped: it keeps its crop type while the other two get a border.
    const [, ...others] = ids;
    const changed = await manager.setSelectedValueForSlides(
      others,
      'crop_type',
      'photo_fit_to_print',
      prints,
      editorApi,
    );
    // One combination for the first print and one for the two with a border, so the saved orders
    // have to keep them apart.
    expect(changed.project.params.length).toBe(2);
    const { saved, opened } = await reopen(changed);
    expect(opened).toEqual(saved);
  });

  test('cards that took another format after an earlier opening, with their captions', async () => {
    const cards = await create('17', '171');
    // A clone, so that filling the card leaves the stored template as it was for further cards.
    const card = BindUtil.cloneAFDataObject(cards.project.projectSave.extraData.cachedSlideForThemedPrints!);
    SlideActions.addSlideToPresentation(card, 0, cards);
    // The slide in the presentation is not enough: the project lists separately which slides are
    // ordered.
    ProjectActions.addSlideCopyToProject(null, card.id, cards.project);
    fill(cards);
    await save(cards);
    // The change of format starts from opened documents rather than from those just created, as it
    // does for a returning customer.
    const again = await open(cards.project.id);
    const larger = await new AttributesManager().setSelectedValueForSlides(
      [card.id],
      'format',
      '172',
      again,
      editorApi,
    );
    const { saved, opened } = await reopen(larger);
    expect(opened).toEqual(saved);
  });

  test('every key, once the project was opened before', async () => {
    const calendar = await create('78', '781');
    fill(calendar);
    await save(calendar);
    const opened = await open(calendar.project.id);
    await save(opened);
    // No field is left out this time. The first opening may add some, but once they are saved, a
    // second one must change nothing more.
    expect(plain((await open(calendar.project.id)).presentation)).toEqual(plain(opened.presentation));
  });
});

async function store(projectId: string, presentation: object): Promise<void> {
  const text = JSON.stringify(presentation);
  // Opened just to learn the attribute values, which the info record has to repeat for the project
  // to keep its selection.
  const { project } = await open(projectId);
  const simpleParams = project.params.map(({ attributeValues }) => ({ attributeValues, slideCopies: {} }));
  // Checksum and size are taken from the very text that is uploaded, as in a normal save.
  const info = { projectId, checksum: md5OfText(text), size: text.length, pageCount: 13, simpleParams, extraData: {} };
  // Skips `save` and uploads directly, because `save` would write the presentation from live
  // documents instead of the given text.
  const saving = new YolSaveProjectAndPresentation(dependencies);
  await saving.uploadProjectToCloud(projectId, text, info as never, sessionId, editorApi);
}

test.each([0, 4, 11, 14, 26, 39, 46, 59, 72, 83, 91, 96, 103])(
  'a calendar stored at version %i opens, takes a new size and is saved',
  async (version) => {
    const calendar = await create('78', '781');
    await save(calendar);
    // The project was saved in today's form first, so it exists with its parameters. Now its
    // presentation alone is replaced by one of the given version.
    await store(calendar.project.id, createStoredPresentation(version));
    const changed = await choose(await open(calendar.project.id), 'format', '782');
    await save(changed);
    // Migrated documents hold more fields than the app reads.
    const again = plain((await open(calendar.project.id)).presentation, setByOpening);
    // A one-sided comparison: what comes back must be found in the changed documents, which may
    // hold more fields than that.
    expect(plain(changed.presentation)).toMatchObject(again);
  },
);
