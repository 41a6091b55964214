/*
 * Drives the editor stores from creating a project to ordering it, against a test back end that is
 * started once, together with one editor, for all tests. Helpers create a project, fill it with
 * photos, change it and reduce it to a plain description, which tests compare before and after
 * saving, closing, opening or a failure. Stores, photos and the offer outlive a single test:
 * beforeEach closes the open project and empties the records of messages and opened paths, while
 * tests that hide photos or exchange the offer put these back at their end.
 */
import { runInAction } from 'mobx';
import { afterAll, beforeAll, beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { buildOffer } from '../../backend/shop/offer/buildOffer';
import { regionOf } from '../../backend/shop/regions';
import { startTestBackend } from '../../backend/testBackend';
import { refuseAll } from '../../tests/fakeServices';
import { startEditor } from '../../tests/startEditor';
import { EditorType } from '@/common/EditorType';
import { type LoadingState, LoadingStateUtil } from '@/common/LoadingState';
import { Variant, type VariantJson } from '@/common/offer/Variant';
import { defaultPhotoLimitations } from '@/common/PhotoLimitations';
import { Rect } from '@/common/Rect';
import { Utilities } from '@/common/Utilities';
import type { PageSide } from '@/editor/kinds/PagePosition';
import { getSegments } from '@/editor/util/getSegments';
import { ComponentDataUtil } from '@/engine/geometry/ComponentDataUtil';
import type { SlideData } from '@/engine/model/document/SlideData';
import { ThemePageLimiter } from '@/engine/smart/pages/ThemePageLimiter';
import { HttpClientError, type HttpResponse } from '@/platform/http';
import { keyValueStores } from '@/platform/keyValueStore';
import { router } from '@/platform/router';
import { toast } from '@/platform/toast';
import { Offer } from './offer/Offer';
import type { OfferResponse } from './offer/OfferValidatorUtil';
import { Photo } from './photo/Photo';
import { asset } from './photo/testPhotos';

const { YOL } = EditorType;
/**
 * A type query vanishes at run time, so it may name the variable before its declaration.
 */
type Stores = (typeof editor)['stores'];

let backend: Awaited<ReturnType<typeof startTestBackend>>;
let editor: Awaited<ReturnType<typeof startEditor>>;
beforeAll(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  backend = await startTestBackend();
  editor = await startEditor(backend, 60);
});
afterAll(() => backend.stop());
beforeEach(() => {
  // Closing comes first, so that a message or a path it might cause is wiped by the next two lines
  // and isn't counted in the coming test.
  editor.stores.editorStore.dispose();
  // Emptied in place, because the toast host pushes into this very array.
  messages.length = 0;
  waysOut.forEach((way) => way.mockClear());
});

const messages: string[] = [];
// Keeps the first text of each toast, in the order of appearance, so tests can compare the whole
// list and notice one message too many as well.
toast.attachHost({ show: ({ text1 }) => messages.push(text1) });
/**
 * vi.mocked changes only the type. The router must already be mocked when this file runs, or
 * mockClear would not exist.
 */
const waysOut = [vi.mocked(router.navigate), vi.mocked(router.dismissTo)];
/**
 * Lists the calls of navigate before those of dismissTo, whichever happened first. The order tells
 * something only within one of the two.
 */
const openedPaths = () => waysOut.flatMap(({ mock }) => mock.calls.map(([path]) => path));

/**
 * An unknown product id gives undefined in spite of the type, and the failure shows up later,
 * where the variant is used.
 */
const variantOf = (productId: string) => editor.offer.getVariantByTarnwellProductId(productId)!;

/**
 * Goes the way of a new project: fetch the options, choose a theme if one is given, then create.
 * The theme belongs between the two, since creating reads what is selected by then. If the options
 * don't come, nothing is created and the answer is false.
 */
async function create(productId: string, theme?: string): Promise<boolean> {
  const { editorStore } = editor.stores;
  const isFetched = await editorStore.fetchConfigurationOptionsForNewProject(variantOf(productId), YOL);
  if (theme) editorStore.attributes.setSelectedValueForProject('theme', { id: theme });
  return isFetched && editorStore.createNewProject(YOL, false, 'standard');
}

/**
 * Selects the photos '1' to photoCount and lets the store lay them out. It adds to what is already
 * selected, so a photo chosen before is then wanted more than once. The project counts as opened
 * only after success.
 */
async function fill(photoCount: number): Promise<boolean> {
  const { editorStore, photoStore } = editor.stores;
  for (let id = 1; id <= photoCount; id += 1) photoStore.selection.addPhotoToSelection(String(id));
  // Each progress text of a smart book is shown for three seconds.
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
  // Not awaited yet: the filling waits for intervals that are faked, and only the loop below makes
  // them pass.
  const filling = editorStore.adaptProject(YOL);
  // The state must be 'loading' as soon as adaptProject returns, or this loop would end before it
  // began. Each pass sleeps a real 10 ms, which lets promises settle, and then moves the fake
  // intervals on by 3 seconds.
  while (editorStore.adaptProjectLoadingState === 'loading') {
    await Utilities.sleep(10);
    vi.advanceTimersByTime(3000);
  }
  // Real timers come back before the result is awaited, so a rejection can't leave fake ones
  // behind for later tests.
  vi.useRealTimers();
  const isFilled = await filling;
  if (isFilled) editorStore.presentation!.markAsOpened();
  return isFilled;
}

async function applyLayout(slideIndex: number, page: PageSide = 'left'): Promise<void> {
  const { presentation, assets } = editor.stores.editorStore;
  const slide = presentation!.slides[slideIndex]!;
  const layout = slide.getLayoutAssetsForSelectedTagForPage(page).at(-1);
  // A page without a layout to offer, such as a missing right one, is passed over, so callers may
  // try both sides of every slide.
  if (!layout) return;
  const applied = assets!.applyLayoutForSlide(slide.id, layout.id, layout.tags[0]!, page, YOL);
  // Also while its content is still being downloaded.
  expect(assets!.isApplyingLayout).toBe(true);
  await applied;
}

const changeFormat = (valueId: string) =>
  editor.stores.editorStore.attributes.setSelectedValueForProjectAndReloadPresentation('format', valueId, YOL);

/** All that the customer sees of the open project: the format, and on each page its photos, their crops and the texts. */
function describeProject() {
  const { project, presentation, projectPhotos } = editor.stores.editorStore;
  // Five decimals are plenty for a place on a page and hide the noise of floating point: 0.1 + 0.2
  // and 0.3 both become "0.30000".
  const round = ({ x, y, width, height }: Readonly<Record<'x' | 'y' | 'width' | 'height', number>>) =>
    [x, y, width, height].map((value) => value.toFixed(5)).join(' ');
  const pages = presentation?.slides.map(({ imageSlots, texts }) => ({
    photos: imageSlots.map((slot) => {
      // In the project a photo goes by an id of its own. Translated back to the id on the phone,
      // the description can be compared across openings and with the numbers that fill has used.
      const photoId = slot.source ? projectPhotos.getId(slot.source.id) : 'none';
      return `${photoId} at ${round(slot)} shows ${round(slot.imageRect)}, turned ${slot.imageRotated}`;
    }),
    texts: texts.map((text) => `${text.value} at ${round(text)}`),
  }));
  // With no project open both values are undefined, so a closed editor can be described and
  // compared too.
  return { format: project?.globalParameters.attributeValues.format, pages };
}

/**
 * Leaves traces of three kinds of work: a crop and a text on the slide at index 2, and another
 * layout at index 3. A project that comes back without one of them differs in its description.
 * Returns the id under which it can be opened again.
 */
async function makeBook(productId: string): Promise<string> {
  await create(productId);
  await fill(40);
  const { presentation, project } = editor.stores.editorStore;
  presentation!.slides[2]!.imageSlots[0]!.updateImageRect(Rect.create({ x: 0.1, y: 0.2, width: 0.3, height: 0.4 }));
  presentation!.slides[2]!.texts[0]!.applyText('Our year');
  await applyLayout(3);
  return project!.id;
}

test.each([
  ['a book that is as long as its photos need', '1145', '1146'],
  ['a book whose spine grows', '1161', '1162'],
])('%s comes back from the cart and from the device as it was left', async (_title, productId, otherFormat) => {
  const { editorStore, myProjectsStore } = editor.stores;
  const projectId = await makeBook(productId);
  // Changing the format makes the book another variant than the one it was created with, and this
  // is the variant the cart has to be opened with below.
  await changeFormat(otherFormat);
  const book = describeProject();
  expect(book.format).toBe(otherFormat);
  expect(book.pages![2]!.texts[0]).toContain('Our year');
  // parseInt reads the number at the start of a description: "12 at 0.1…" gives 12. An empty slot
  // begins with "none", which gives NaN, then 0, and is filtered out.
  const photoIds = book.pages!.flatMap(({ photos }) => photos.map((photo) => parseInt(photo, 10) || 0));
  // Sorted, the ids must be exactly 1 to 40: no photo is lost by the change of format, and none
  // appears twice.
  expect(photoIds.filter(Boolean).sort((a, b) => a - b)).toEqual(Array.from({ length: 40 }, (_, index) => index + 1));
  // As when the editor closes.
  expect(await myProjectsStore.keepOpenProject()).toBe(true);
  expect(await editorStore.saveProject(YOL)).toBe(true);
  expect(describeProject()).toEqual(book);

  // Closed before each opening, so that what is compared comes from the cart or the device and not
  // from memory.
  editorStore.dispose();
  expect(await editorStore.openCartProject(projectId, variantOf(otherFormat), YOL)).toBe(true);
  expect(describeProject()).toEqual(book);

  editorStore.dispose();
  expect(await editorStore.openLocalProject(projectId, YOL)).toBe(true);
  expect(describeProject()).toEqual(book);
});

test('a kept book is ordered by the page limits of today, and by its own when those do not come', async () => {
  const { editorStore, myProjectsStore } = editor.stores;
  const projectId = await makeBook('1161');
  await myProjectsStore.keepOpenProject();
  const limits = () => editorStore.project!.globalParameters.pagesSettings!;
  // Both are read while the kept project is open, as the measure for the three openings that
  // follow.
  const [{ pagesTo }, pages] = [limits(), describeProject()];
  const { editorApi } = editorStore.bridge;
  // Bound before the spy takes its place; called through editorApi later, it would lead back into
  // the mock.
  const getParams = editorApi.getProjectParams.bind(editorApi);
  const answers = vi.spyOn(editorApi, 'getProjectParams');
  // An empty or null answer leaves the book with the pagesTo it was kept with. Undefined stands
  // for the true answer, changed below to a limit of 48, which the book then has to take over.
  for (const [answer, expected] of [
    [{ data: [] }, pagesTo],
    [{ data: null }, pagesTo],
    [undefined, 48],
  ] as const) {
    answers.mockImplementationOnce(async (...request) => {
      if (answer) return answer as never;
      const { data } = await getParams(...request);
      return {
        data: data.map((set) => ({ ...set, pagesSettings: { ...(set.pagesSettings as object), pagesTo: 48 } })),
      };
    });
    editorStore.dispose();
    expect(await editorStore.openLocalProject(projectId, YOL)).toBe(true);
    // Whatever limits apply, the pages themselves stay as they were.
    expect([limits().pagesTo, describeProject()]).toEqual([expected, pages]);
  }
  answers.mockRestore();
});

test.each([
  ['a new project', false, true],
  ['a changed project of the cart', true, true],
  ['one without a word on its product', true, false],
])('%s that the back end has forgotten is kept, opens again whole, and can be ordered', async (...options) => {
  // The title is skipped; the flags say whether the project has gone through the cart, and whether
  // the answer for it still names its product.
  const [, isFromCart, isProductNamed] = options;
  const { editorStore, myProjectsStore } = editor.stores;
  const projectId = await makeBook('1145');
  // Saved, marked as added to the cart, removed from the device and closed: after this the back
  // end has the only copy. The project is then opened from there and changed, so that there is
  // something to lose.
  if (isFromCart) {
    await editorStore.saveProject(YOL);
    myProjectsStore.saveThatProjectWasAddedToCart(projectId);
    myProjectsStore.removeLocalProject(projectId);
    editorStore.dispose();
    const { editorApi } = editorStore.bridge;
    const getProject = editorApi.getProject.bind(editorApi);
    const answers = vi.spyOn(editorApi, 'getProject').mockImplementation(async (...request) => {
      const answer = await getProject(...request);
      // Only the product is taken out of the real answer, so that opening and everything after it
      // has to do without.
      return isProductNamed ? answer : { ...answer, data: { ...answer.data, product: undefined } };
    });
    await editorStore.openCartProject(projectId, variantOf('1145'), YOL);
    answers.mockRestore();
    editorStore.presentation!.slides[2]!.texts[0]!.applyText('Changed');
  }
  const book = describeProject();
  const keptIds = () => myProjectsStore.localProjectsMeta.map((meta) => meta.projectId);
  await backend.control('forget-project', { project: projectId });
  // The first attempt to write to the device is refused, the next one succeeds. So the first save
  // leaves the editor open with its project, and the second one, with the copy written, leads to
  // the start page.
  const flush = vi.spyOn(keyValueStores, 'flush').mockImplementationOnce(refuseAll);
  expect(await editorStore.saveProject(YOL)).toBe(false);
  // Closed now, the editor would take the only copy along.
  expect(openedPaths()).toEqual([]);
  expect(await editorStore.saveProject(YOL)).toBe(false);
  expect(openedPaths()).toEqual(['/']);
  editorStore.dispose();

  const createProject = vi.spyOn(editorStore.bridge.editorApi, 'createProject');
  // The forgotten project has to be created anew when it is opened. If that fails, the old entry
  // must survive for another try.
  createProject.mockRejectedValueOnce(new Error('No answer'));
  expect(await editorStore.openLocalProject(projectId, YOL)).toBe(false);
  // Now the device refuses each write. The project opens all the same, but its old entry has to
  // stay, because the new one isn't stored yet.
  flush.mockImplementation(refuseAll);
  expect(await editorStore.openLocalProject(projectId, YOL)).toBe(true);
  expect(keptIds()).toContain(projectId);
  flush.mockRestore();

  // With the device writing again, the copy under the new id replaces the old one; only now may
  // the old entry go.
  expect(await myProjectsStore.keepOpenProject()).toBe(true);
  expect(describeProject()).toEqual(book);
  expect(keptIds()).toContain(editorStore.project!.id);
  expect(keptIds()).not.toContain(projectId);
  expect(await editorStore.saveProject(YOL)).toBe(true);
  const isFull = 'Your phone seems to be full. Changes are not saved.';
  // Traced through the steps: the first save reports the expiry and then the full phone, the
  // second save only the expiry, and the opening during refused writes once more the full phone.
  // The failed opening adds no message.
  expect(messages).toEqual(['Project has expired', isFull, 'Project has expired', isFull]);
});

test('the entry of a forgotten project goes when it has lost its copy', async () => {
  const { editorStore, myProjectsStore } = editor.stores;
  const projectId = await makeBook('1161');
  await myProjectsStore.keepOpenProject();
  editorStore.dispose();
  // Removes the copy behind the store's back, so its entry in localProjectsMeta still stands when
  // the project is opened. With neither a copy nor a project on the back end, nothing is left to
  // open.
  keyValueStores.open('user-anonymous-storage').remove(`localProjects@${projectId}`);
  await backend.control('forget-project', { project: projectId });
  expect(await editorStore.openLocalProject(projectId, YOL)).toBe(false);
  expect(myProjectsStore.localProjectsMeta.map((meta) => meta.projectId)).not.toContain(projectId);
  expect(messages).toEqual(['Project has expired']);
});

test('a project of the cart keeps its picture on a phone that lacks one of the photos in it', async () => {
  const { editorStore, photoStore } = editor.stores;
  const projectId = await makeBook('1145');
  await editorStore.saveProject(YOL);
  editorStore.dispose();
  await editorStore.openCartProject(projectId, variantOf('1145'), YOL);
  // Taking the picture fails on purpose: saving must succeed nevertheless, and the calls are all
  // that is counted.
  const capture = vi.fn<() => Promise<string>>().mockRejectedValue(new Error('Nothing to see'));
  editorStore.setViewShotRef({ capture });
  const { syncedPhotos } = photoStore.sync;
  const saveWithout = async (slideIndex: number) => {
    // Hides the photo in the first slot of the given slide for the time of one save, then puts it
    // back. Returns the number of pictures tried so far, not just in this save.
    const photo = syncedPhotos.get(editorStore.presentation!.slides[slideIndex]!.imageSlots[0]!.photo!.id)!;
    runInAction(() => syncedPhotos.delete(photo.id));
    expect(await editorStore.saveProject(YOL)).toBe(true);
    runInAction(() => syncedPhotos.set(photo.id, photo));
    return capture.mock.calls.length;
  };
  // A photo missing at index 5 doesn't keep the picture from being taken, which makes one call.
  // One missing on the first slide does: the count stays at 1, and the picture of the earlier save
  // isn't replaced by one with a gap.
  expect([await saveWithout(5), await saveWithout(0)]).toEqual([1, 1]);
});

/** Answers the given request to the editor back end with a failure; the others go through. */
function breakRequest(brokenNumber: number) {
  const { editorStore } = editor.stores;
  const { request } = editorStore.bridge.editorApi.yolApi.interceptors;
  let number = 0;
  const interceptor = request.use((config) => {
    // A kept project opens without them too.
    if (editorStore.openLocalProjectLoadingState === 'loading' && config.url?.includes('project-params')) return config;
    // Counts from the moment of the call on. Requests before and after the chosen one pass, and
    // the chosen one fails before it is sent, with the error that a status 500 would bring.
    number += 1;
    if (number !== brokenNumber) return config;
    throw new HttpClientError('Status 500', 'ERR_BAD_RESPONSE', config, {}, { status: 500, data: {} } as HttpResponse);
  });
  return {
    // False when the run sent fewer requests than the number asked for, which means that nothing
    // was broken in it.
    wasReached: () => number >= brokenNumber,
    // Has to be called after each run, or the interceptors would pile up and disturb the next one.
    mend: () => request.eject(interceptor),
  };
}

test('whichever request fails, the project stays as it was, a message comes, and the next try works', async () => {
  const { editorStore } = editor.stores;
  const projectId = await makeBook('1145');
  const changeTheme = () =>
    editorStore.attributes.setSelectedValueForProjectAndReloadPresentation('theme', 'nordlys', YOL);
  // Each step comes with the state that it reports. The order matters: changing the theme and
  // saving need the open book, while the steps after them begin with a closed editor.
  const steps: [title: string, run: () => Promise<unknown>, getState: () => LoadingState][] = [
    ['change the theme', changeTheme, () => editorStore.attributes.reloadPresentationLoadingState],
    ['save', () => editorStore.saveProject(YOL), () => editorStore.saveProjectLoadingState],
    [
      'open from the cart',
      () => editorStore.openCartProject(projectId, variantOf('1145'), YOL),
      () => editorStore.openProjectLoadingState,
    ],
    [
      'open from the device',
      () => editorStore.openLocalProject(projectId, YOL),
      () => editorStore.openLocalProjectLoadingState,
    ],
    [
      'create',
      () => create('1145'),
      () =>
        LoadingStateUtil.getCombinedState([
          editorStore.fetchConfigurationOptionsLoadingState,
          editorStore.createNewProjectLoadingState,
        ]),
    ],
  ];
  for (const [title, run, getState] of steps) {
    if (/open|create/.test(title)) editorStore.dispose();
    const before = describeProject();
    const states: LoadingState[] = [];
    const projects = [];
    // Breaks the first request, then the second, and so on, until a run gets through undisturbed.
    // A step with three requests runs four times and leaves 'error' three times, then 'done'.
    for (let number = 1, isBroken = true; isBroken; number += 1) {
      const broken = breakRequest(number);
      await run();
      broken.mend();
      states.push(getState());
      isBroken = broken.wasReached();
      if (isBroken) projects.push(describeProject());
    }
    for (const project of projects) expect(project).toEqual(before);
    // The last run had nothing broken, so its state is judged apart. What remains has one entry
    // per request of the step.
    const lastState = states.pop();
    // The title stands on both sides only to name the step when the comparison fails.
    expect([title, new Set(states), lastState]).toEqual([title, new Set(['error']), 'done']);
    // What people wait for at every opening.
    expect(states.length).toBeLessThanOrEqual(7);
  }
});

test('a new project that cannot be read leaves the open one whole', async () => {
  const { editorStore } = editor.stores;
  await makeBook('1145');
  const book = describeProject();
  const { bridge, project } = editorStore;
  const answer = await bridge.createNewProjectAndPresentation(getSegments(editorStore), false);
  // A real answer with an empty slide added at the end: all that comes before it can be read, so
  // the new project fails although most of it is in order.
  answer.presentation.slides.push({} as SlideData);
  vi.spyOn(bridge, 'createNewProjectAndPresentation').mockResolvedValueOnce(answer);
  expect(await editorStore.createNewProject(YOL, false)).toBe(false);
  // The very same object, not one that looks alike: the open project must not have been exchanged
  // for a moment and restored.
  expect(editorStore.project).toBe(project);
  expect(describeProject()).toEqual(book);
});

test('a book that is begun from the set-up of another one opens at its cover', async () => {
  const { editorStore } = editor.stores;
  await makeBook('1161');
  // Without moving away from the cover first, the index 0 at the end would prove nothing.
  editorStore.setSlideFocusedIndex(3);
  await editorStore.createNewProject(YOL, false);
  expect(editorStore.slideFocusedIndex).toBe(0);
});

test('what is done while a layout is still on its way stays done', async () => {
  const { editorStore } = editor.stores;
  await makeBook('1145');
  const { presentation, projectPhotos, bridge } = editorStore;
  const [, , otherSlide, changedSlide, removedSlide] = presentation!.slides;
  const { yolMigrationTool } = bridge.engine!;
  // Bound before the spy is set, so that the held call can still do the real work once it is let
  // go.
  const migrateLayout = yolMigrationTool.migrateLayout.bind(yolMigrationTool);
  // The executor of a promise runs at once, so this is assigned before anybody can call it; the
  // exclamation mark tells the compiler so.
  let answerOfService!: () => void;
  const service = new Promise<void>((resolve) => (answerOfService = resolve));
  // Holds the layout at this point until answerOfService is called. All edits below happen within
  // that gap.
  vi.spyOn(yolMigrationTool, 'migrateLayout').mockImplementationOnce(async (...request) => {
    await service;
    return migrateLayout(...request);
  });
  const layout = editorStore.assets!.layouts.find(({ id }) => id === 'book-3-text')!;
  // Loaded beforehand, so that the short sleep after the start is enough to reach the held call
  // instead of waiting for a download.
  await layout.fetchPresentationFragment();
  const applied = editorStore.assets!.applyLayoutForSlide(changedSlide!.id, layout.id, layout.tags[0]!, 'left', YOL);
  await Utilities.sleep(10);

  // The text editor and the photo selection hold them while they are open.
  const text = otherSlide!.texts[0]!;
  const slot = presentation!.slides.at(-1)!.imageSlots[0]!;
  // Objects are taken and changed while the layout is held, and typed into again after it has
  // landed. If the layout had put copies in their place, the later words would go into objects
  // that no page shows.
  text.applyText('Typed bef');
  const [changedText] = changedSlide!.texts;
  changedText!.applyText('Here t');
  const clearedSlot = changedSlide!.imageSlots.at(-1)!;
  clearedSlot.clearSource();
  presentation!.deleteSlideById(removedSlide!.id, true);
  // The selection is an index, and the slot lies behind the slide that gets the layout. When slots
  // are added or removed before it, the index has to move along.
  projectPhotos.setSelectedImageSlotIndex(presentation!.getImageSlotIndex(slot));
  const slotCount = presentation!.imageSlots.length;
  answerOfService();
  await applied;
  text.applyText('Typed before and after');
  changedText!.applyText('Here too');

  expect(changedSlide!.getSelectedLayoutAssetId('left')).toBe(layout.id);
  // Makes sure that the number of slots did change; otherwise the old index would still fit, and
  // the next check would pass without any work done.
  expect(presentation!.imageSlots.length).not.toBe(slotCount);
  expect(presentation!.imageSlots[projectPhotos.selectedImageSlotIndex!]).toBe(slot);
  // Found again by its id after the new layout, and still empty: the photo taken out meanwhile
  // must not come back.
  expect(changedSlide!.imageSlots.find(({ id }) => id === clearedSlot.id)!.source).toBeNull();
  expect(presentation!.getSlideById(removedSlide!.id)).toBeUndefined();
  const { pages } = describeProject();
  expect(pages![2]!.texts[0]).toContain('Typed before and after');
  expect(pages![3]!.texts.join()).toContain('Here too');
});

test('photos that the phone hides for a while stay in the project, and in shape through a new layout', async () => {
  const { editorStore, photoStore } = editor.stores;
  const projectId = await makeBook('1145');
  const book = describeProject();
  const { syncedPhotos } = photoStore.sync;
  // All photos but the first five disappear from the phone, so most pages of the book refer to
  // something that isn't there.
  const hidden = [...syncedPhotos.values()].slice(5);
  runInAction(() => hidden.forEach(({ id }) => syncedPhotos.delete(id)));
  expect(await editorStore.saveProject(YOL)).toBe(true);
  editorStore.dispose();
  await editorStore.openCartProject(projectId, variantOf('1145'), YOL);
  expect(describeProject()).toEqual(book);
  expect(messages).toEqual([]);

  await applyLayout(5);
  // Only after the layout was applied, so the crops had to be worked out without the photos at
  // hand.
  runInAction(() => hidden.forEach((photo) => syncedPhotos.set(photo.id, photo)));
  for (const { photo, imageRect, ratio } of editorStore.presentation!.slides[5]!.imageSlots) {
    // The visible part must have the ratio of the slot. Half the width and three quarters of the
    // height of a photo with ratio 1.5 give 1.5 × 0.5 / 0.75 = 1, which fits a square slot. The
    // result may be off by less than 0.05.
    expect((photo!.ratio * imageRect.width) / imageRect.height / ratio).toBeCloseTo(1, 1);
  }
});

test.each([
  ['prints begin with their photos', '151', '/editor/photo-gallery'],
  ['a book begins with the choice of its theme', '1145', '/editor/blank-step'],
])('%s', async (_title, productId, path) => {
  const { editorStore } = editor.stores;
  await editorStore.openNewProject(variantOf(productId));
  expect(openedPaths()).toEqual([path]);
  // Prints have their editor mounted already when the gallery opens; the book waits for its theme
  // and has none yet.
  expect([editorStore.isEditorMounted, editorStore.openNewProjectLoadingState]).toEqual([productId === '151', 'done']);
});

test.each([
  ['another product can be', ({ editorStore }: Stores) => editorStore.openNewProject(variantOf('411'))],
  [
    'a kept one opens with its own settings',
    ({ editorStore }: Stores, id: string) => editorStore.openLocalProject(id, YOL),
  ],
])('after a book sized by its photos could not be created, %s', async (_title, open) => {
  const { editorStore, myProjectsStore } = editor.stores;
  // A small finished project of another product is kept first, so that the second case has
  // something to open.
  await create('411');
  await fill(1);
  const { id } = editorStore.project!;
  await myProjectsStore.keepOpenProject();
  editorStore.dispose();
  await editorStore.openNewProject(variantOf('1145'));
  // The next request to create a project is answered with status 500, after the book's settings
  // have already been applied.
  await backend.control('next', { path: '/editor/api/editor/projects', status: 500 });
  expect(await editorStore.createNewProject(YOL, false)).toBe(false);
  await open(editor.stores, id);
  expect(editorStore.isEditorMounted).toBe(true);
  // This setting belongs to the book that failed. Left on, it would apply to a product whose pages
  // don't depend on the number of photos.
  expect(editorStore.bridge.settings.mobileSetPagesBasedOnPhotosCountMode).toBe(false);
});

test('a selected print whose photo was deleted on the phone is not ordered again with a copy more', async () => {
  const { editorStore } = editor.stores;
  await create('151');
  await fill(3);
  const { presentation, project, slideSelection, projectPhotos } = editorStore;
  slideSelection.activate();
  slideSelection.selectAll();
  projectPhotos.deleteById('2');
  presentation!.clearFromUnreachablePhotos();
  slideSelection.increaseQuantityOfSelectedSlides();
  expect([slideSelection.areAllSelected, slideSelection.isActive]).toEqual([true, true]);
  // Three prints were selected and one lost its photo. The two that remain go from one copy to
  // two, and no entry for the third is left to be ordered.
  expect(Object.values(project!.toServerJSON().params.get(0)!.slideCopies)).toEqual([2, 2]);
});

test('a project goes on with the variant that the shop sells today, and one from the cart keeps its own', async () => {
  const { editorStore, offerStore } = editor.stores;
  const text = JSON.stringify(buildOffer(regionOf('gb'), backend.origin));
  const changeOffer = () => {
    // $& puts the matched text back, so the hash abc becomes new-abc. Each call starts from the
    // untouched text, and two calls don't make it new-new-abc.
    const changed = text.replaceAll('"virtualProductHash":"', '$&new-');
    runInAction(
      () => (offerStore.offer = new Offer(JSON.parse(changed) as OfferResponse, editor.services.errorTracking)),
    );
  };
  const { virtualProductHash } = variantOf('411');
  await create('411');
  await editorStore.saveProject(YOL);
  changeOffer();
  expect(editorStore.virtualProductHash).toBe(`new-${virtualProductHash}`);

  const projectId = editorStore.project!.id;
  editorStore.dispose();
  // Not awaited, so that the offer changes while the project is opening. It changes once more
  // afterwards, and in both cases the project keeps the variant from the cart.
  const opening = editorStore.openCartProject(projectId, variantOf('411'), YOL);
  changeOffer();
  expect(await opening).toBe(true);
  changeOffer();
  expect(editorStore.virtualProductHash).toBe(virtualProductHash);
  runInAction(() => (offerStore.offer = editor.offer));
});

test('a project that has expired leaves the cart, and the next one is kept on the device again', async () => {
  const { editorStore } = editor.stores;
  await create('151');
  const { id: project } = editorStore.project!;
  await backend.control('forget-project', { project });
  const removeOrder = vi.fn<(id: number) => Promise<void>>(async () => {});
  const getOrderByUuid = (uuid: string) => (uuid === project ? { id: 7 } : undefined);
  const { dependencies } = editorStore;
  const { cartStore } = dependencies;
  // The editor asks the cart through its dependencies, so exchanging the cart there is enough.
  // This one knows a single order, number 7, for the project in question.
  Object.assign(dependencies, { cartStore: { getOrderByUuid, removeOrder } });
  // Runs even if an expectation fails, so that later tests get the real cart back.
  onTestFinished(() => void Object.assign(dependencies, { cartStore }));
  expect(await editorStore.saveProject(YOL)).toBe(false);
  expect(openedPaths()).toEqual(['/']);
  expect(await editorStore.openCartProject(project, variantOf('151'), YOL)).toBe(false);
  // Both saving and opening find the project expired, and each of them removes the order.
  expect(removeOrder.mock.calls).toEqual([[7], [7]]);
  expect(messages).toEqual(['Project has expired', 'Project has expired']);
  // Opening returned false, yet its state is 'done': an expired project is reported by its own
  // flag and message, not as a failure to load. The flag is lowered when the next project is
  // created.
  expect([editorStore.openProjectLoadingState, editorStore.projectWasRemovedOnServer]).toEqual(['done', true]);
  await create('151');
  expect(editorStore.projectWasRemovedOnServer).toBe(false);
});

test('a book that could not be filled has its pages back, and the photos stay chosen', async () => {
  const { stores, services } = editor;
  const { editorStore, photoStore } = stores;
  await create('1145');
  const slideCount = editorStore.presentation!.slides.length;
  const analyser = vi.mocked(services.photoAnalyser);
  // A single photo that can't be analysed is enough to stop the filling.
  analyser.findImportantBoundingBoxesInPhoto.mockRejectedValueOnce(new Error('Out of memory'));
  expect(await fill(20)).toBe(false);
  expect(editorStore.adaptProjectLoadingState).toBe('error');
  expect(editorStore.presentation!.slides).toHaveLength(slideCount);
  expect(photoStore.selection.numberOfSelectedPhotos).toBe(20);
  // fill adds from '1' again. With the first twenty still selected, these would be wanted twice.
  photoStore.selection.dispose();
  await fill(60);
  expect(editorStore.presentation!.numberOfUsedPhotos).toBe(60);
});

/** The photos whose visible part has another shape than their slot has on paper. */
function findMisshapenPhotos(): string[] {
  const segments = getSegments(editor.stores.editorStore);
  return editor.stores.editorStore.presentation!.imageSlotsWithSource.flatMap((slot) => {
    const { id, photo, imageRect, imageRotated } = slot;
    // A picture that belongs to the design has a source but no photo on the phone, and its crop
    // isn't judged here.
    if (!photo) return [];
    const paper = ComponentDataUtil.getCompDataMMRect(slot.toServerJSON(), segments);
    // An odd number of turns swaps width and height, so a photo of ratio 1.5 then counts as 0.667.
    const photoRatio = imageRotated % 2 ? 1 / photo.ratio : photo.ratio;
    // Crops are fractions of the photo, so their ratio has to be multiplied by the photo's own.
    // Full width and 0.75 of the height at ratio 1.5 show a ratio of 2. On paper 200 by 100 mm the
    // change is 0; on 210 by 100 it is 2 / 2.1 - 1, about -4.76 %.
    const change = ((imageRect.width / imageRect.height) * photoRatio) / (paper.width / paper.height) - 1;
    return Math.abs(change) < 1e-6 ? [] : [`${id}: ${(change * 100).toFixed(2)} %`];
  });
}

test('every photo of every product has the shape of its slot, also after a new layout, another orientation and back', async () => {
  const { editorStore } = editor.stores;
  const variants = editor.offer.categories.flatMap(({ products }) => products.flatMap((product) => product.variants));
  // Collected over all products and compared once at the end, so that a single run names every
  // misshapen photo with its product and step.
  const misshapen: unknown[] = [];
  // Several variants share one product id, and the set makes sure that each id is tried once.
  for (const productId of new Set(variants.map(({ tarnwellProductId }) => tarnwellProductId))) {
    const look = (step: string) => {
      const photos = findMisshapenPhotos();
      if (photos.length) misshapen.push([productId, step, photos]);
    };
    editorStore.dispose();
    await create(productId);
    await fill(60);
    expect(editorStore.presentation!.numberOfUsedPhotos).toBeGreaterThan(0);
    look('new');
    for (const { index } of editorStore.presentation!.slides) {
      await applyLayout(index, 'left');
      await applyLayout(index, 'right');
    }
    look('with new layouts');
    if (!editorStore.productFamily!.getAttributesByIds(['orientation']).length) continue;
    // One of the two is what the project has already, so taking both in turn changes the
    // orientation at least once.
    for (const orientation of ['portrait', 'landscape']) {
      await editorStore.attributes.setSelectedValueForProjectAndReloadPresentation('orientation', orientation, YOL);
      look(orientation);
    }
  }
  expect(misshapen).toEqual([]);
});

test('photos that are cropped on the phone get new crops, also in a project that was closed meanwhile', async () => {
  const { editorStore, photoStore } = editor.stores;
  const { syncedPhotos } = photoStore.sync;
  const originals = ['1', '2'].map((id) => syncedPhotos.get(id)!);
  // Puts a photo of the same id but four times as wide as high in the place of the old one, as a
  // crop on the phone would.
  const cropOnPhone = (id: string) =>
    runInAction(() => syncedPhotos.set(id, new Photo(asset(id, { width: 4000, height: 1000 }))));
  await create('1145');
  await fill(40);
  const uuids = ['1', '2', '3'].map((id) => editorStore.projectPhotos.getUuid(id));
  // Tells for each of the three photos whether the project still knows it by the same uuid. A new
  // one shows that the photo was taken up again with its new shape.
  const areKept = () => uuids.map((uuid, index) => uuid === editorStore.projectPhotos.getUuid(String(index + 1)));
  cropOnPhone('1');
  expect([findMisshapenPhotos(), areKept()]).toEqual([[], [false, true, true]]);

  const projectId = editorStore.project!.id;
  await editorStore.saveProject(YOL);
  editorStore.dispose();
  cropOnPhone('2');
  await editorStore.openCartProject(projectId, variantOf('1145'), YOL);
  // The second photo was exchanged while the project was closed, so opening had to notice it. The
  // first stays false because the comparison is with the uuids from the very beginning.
  expect([findMisshapenPhotos(), areKept()]).toEqual([[], [false, false, true]]);
  // Or the new crops would be lost with the next step back to the cart.
  expect(editorStore.presentation!.isModified).toBe(true);
  runInAction(() => originals.forEach((photo) => syncedPhotos.set(photo.id, photo)));
});

test.each([
  ['canvas', '1471'],
  ['poster', '1481'],
])(
  'a new layout covers a %s as far out as its theme does, and shows as much of the photo',
  async (_name, productId) => {
    const { editorStore } = editor.stores;
    await create(productId);
    await fill(1);
    const describePhoto = () => {
      const { placeOnPage, imageRect } = editorStore.presentation!.imageSlots[0]!;
      // The place on the page and the visible part of the photo are joined into one list of
      // rounded numbers, so a shift of either one shows.
      return [placeOnPage, imageRect].flatMap(({ x, y, width, height }) =>
        [x, y, width, height].map((n) => n.toFixed(5)),
      );
    };
    const before = describePhoto();
    const slide = editorStore.presentation!.slides[0]!;
    await editorStore.assets!.applyLayoutForSlide(slide.id, 'canvas-1-1', '2516', 'left', YOL);
    // Pins down how the slot of this layout gives its coordinates. The equal places below are thus
    // reached from values relative to the content box.
    expect(slide.imageSlots[0]!.toServerJSON().coordinateType).toBe('contentBox');
    expect(describePhoto()).toEqual(before);
  },
);

test('a new layout, format or theme keeps in view what is important', async () => {
  const { editorStore, photoStore } = editor.stores;
  const photos = [...photoStore.sync.syncedPhotos.values()];
  const head = Rect.create({ x: 0.1, y: 0.05, width: 0.1, height: 0.1 });
  // The photos are shared by all tests, so the boxes are taken off again when this test ends.
  runInAction(() => photos.forEach((photo) => (photo.importantBoundingBoxes = [head])));
  onTestFinished(() => runInAction(() => photos.forEach((photo) => (photo.importantBoundingBoxes = []))));
  // Looks at the left and top edges only. A crop that starts at x 0.1 or further left still has
  // the head; one that starts at x 0.25 has cut it off.
  const countLostHeads = () =>
    editorStore.presentation!.imageSlots.filter(({ photo, imageRect: { x, y } }) => photo && (x > head.x || y > head.y))
      .length;
  await create('1141');
  await fill(20);
  // One count after filling, then one each after new layouts, another format and another theme.
  // The position of a number other than 0 in the list tells which step lost a head.
  const lost = [countLostHeads()];
  for (const { index } of editorStore.presentation!.slides) await applyLayout(index);
  lost.push(countLostHeads());
  await changeFormat('1142');
  lost.push(countLostHeads());
  await editorStore.attributes.setSelectedValueForProjectAndReloadPresentation('theme', 'nordlys', YOL);
  expect([...lost, countLostHeads()]).toEqual([0, 0, 0, 0]);
});

test('the caption of a layout can be read on a dark page', async () => {
  const { editorStore } = editor.stores;
  // The theme has to be chosen before creation, because the colour expected below depends on the
  // page that it brings.
  await create('1145', 'nordlys');
  await fill(20);
  const slide = editorStore.presentation!.slides[2]!;
  await editorStore.assets!.applyLayoutForSlide(slide.id, 'book-1-text', '694', 'left', YOL);
  expect(slide.texts.map(({ page, color }) => [page, color])).toContainEqual(['left', '#F5EFE6']);
});

test('a photo that replaces another on a card stands upright over the words, as a new one does', async () => {
  const { editorStore } = editor.stores;
  await create('171');
  await fill(3);
  const { presentation, projectPhotos } = editorStore;
  projectPhotos.setSelectedImageSlotIndex(0);
  presentation!.replacePhoto('3');
  // Photo '3' now stands in the first slot and, since filling, in the third one. The third shows
  // how a newly added photo is placed and serves as the measure for the first.
  const [replaced, , added] = presentation!.imageSlots;
  // Makes sure that the photo is higher than wide; with any other the question of turning it would
  // not arise.
  expect(added!.photo!.ratio).toBeLessThan(1);
  expect([replaced!.imageRotated, replaced!.imageRect]).toEqual([0, added!.imageRect]);
});

test('every card shows the picture that its design brings beside a photo of the customer, and counts only that', async () => {
  const { editorStore } = editor.stores;
  await create('171', 'nordlys');
  await fill(3);
  const look = () => {
    const { slides, numberOfUsedPhotos } = editorStore.presentation!;
    // A picture of the design has no photo, so the id of its source is listed in its place.
    const pictures = slides.map(({ imageSlots }) => imageSlots.map(({ photo, source }) => photo?.id ?? source?.id));
    return { pictures, numberOfUsedPhotos };
  };
  // Three cards with two pictures each, but only the three photos of the customer are counted, so
  // the number must not be 6.
  const cards = { pictures: ['1', '2', '3'].map((id) => [id, 'photo-sky']), numberOfUsedPhotos: 3 };
  expect(look()).toEqual(cards);
  expect(await editorStore.saveProject(YOL)).toBe(true);
  const { id } = editorStore.project!;
  editorStore.dispose();
  await editorStore.openCartProject(id, variantOf('171'), YOL);
  expect(look()).toEqual(cards);
});

test('a smart book is made of the chosen photos', async () => {
  const { editorStore } = editor.stores;
  await create('1141');
  expect(editorStore.photosLimits.min).toBeGreaterThan(0);
  expect(await fill(60)).toBe(true);
  const { presentation, smart } = editorStore;
  expect(smart.smartConfiguration!.isAfterSmart).toBe(true);
  // Counts different photos, so all sixty must have found a place, and none may stand in for
  // another.
  expect(presentation!.uniquePhotosUsed).toHaveLength(60);
  expect(presentation!.emptyImageSlots).toEqual([]);
  expect(messages).toEqual([]);
});

test.each([
  [
    'a plain book has to stand in for it',
    ({ bridge }: typeof editor.stores.editorStore) =>
      vi.spyOn(bridge, 'recalculateNewPresentationAfterPhotosSelection').mockRejectedValueOnce(new Error()),
  ],
  [
    'the engine leaves some out',
    () => vi.spyOn(ThemePageLimiter.prototype, 'getPotentiallyUsedPhotosCountForThemePage').mockReturnValue(2),
  ],
])('when a smart book takes fewer photos than were chosen, people learn how many: %s', async (_case, limit) => {
  const { editorStore, photoStore } = editor.stores;
  await create('1141');
  const limiting = limit(editorStore);
  // Two more copies of each.
  for (let index = 0; index < 120; index += 1) photoStore.selection.addPhotoToSelection(String((index % 60) + 1));
  expect(await fill(60)).toBe(true);
  limiting.mockRestore();
  const { numberOfUsedPhotos, emptyImageSlots } = editorStore.presentation!;
  expect(numberOfUsedPhotos).toBeLessThan(180);
  expect(emptyImageSlots).toEqual([]);
  // The message has to name the number that the book really holds, so it is built from the
  // presentation and not written down here.
  expect(messages).toEqual([`Too many photos selected (maximum ${numberOfUsedPhotos})`]);
});

test('the upload learns which photos a closed project needs and how large they may be, and sends them', async () => {
  const { editorStore } = editor.stores;
  const projectId = await makeBook('1145');
  await editorStore.saveProject(YOL);
  // Asked once with the project open and once after closing it. Both answers must name the same
  // photos in the same order.
  const used = await editorStore.getAllSelectedPhotosInProject(projectId, YOL);
  editorStore.dispose();
  const stored = await editorStore.getAllSelectedPhotosInProject(projectId, YOL);
  expect(stored.map(({ photoUuid }) => photoUuid)).toEqual(used.map(({ photoUuid }) => photoUuid));
  expect(stored).toHaveLength(40);
  expect(await editorStore.getInstanceConfiguration(projectId, YOL)).toEqual(defaultPhotoLimitations);

  const id = stored[0]!.photoUuid;
  // The size of 3 is the length of "foo", the content in the data URI below.
  const file = { filename: 'a.jpg', mimeType: 'image/jpeg', size: 3, checksum: 'acbd18db4cc2f85cedef654fccc4a4d8' };
  const photo = { ...file, id, origin: 'device', uri: 'data:image/jpeg,foo', width: 4000, height: 3000 };
  await editorStore.uploadPhotoToCloud(projectId, photo, false, YOL);
  expect(await editorStore.getPhotosFromCloudForProject(projectId, YOL)).toMatchObject([{ id, ...file }]);
});

test('a photo that was taken out of an order is not sent, and one that only another phone has is', async () => {
  const { editorStore, photoStore } = editor.stores;
  const { syncedPhotos } = photoStore.sync;
  const projectId = await makeBook('1145');
  await editorStore.saveProject(YOL);
  editorStore.dispose();
  const missing = ['1', '2', '3', '4', '5'].map((id) => syncedPhotos.get(id)!);
  // These five stay in the order although this phone no longer has them, as if another phone had
  // made the book.
  runInAction(() => missing.forEach(({ id }) => syncedPhotos.delete(id)));
  await editorStore.openCartProject(projectId, variantOf('1145'), YOL);
  const { presentation } = editorStore;
  presentation!.deleteSlideById(presentation!.slides.at(-2)!.id);
  const usedUuids = [...presentation!.uniquePhotosUsed].sort();
  // Makes sure that the deleted slide really held photos; otherwise all forty would still be used,
  // and nothing would be tested.
  expect(usedUuids.length).toBeLessThan(40);
  await editorStore.saveProject(YOL);
  editorStore.dispose();
  const sent = await editorStore.getAllSelectedPhotosInProject(projectId, YOL);
  // Sorted on both sides, since it matters which photos are sent and not in what order. Photos of
  // the removed slide must be missing, and hidden ones that are still in use must be there.
  expect(sent.map(({ photoUuid }) => photoUuid).sort()).toEqual(usedUuids);
  runInAction(() => missing.forEach((photo) => syncedPhotos.set(photo.id, photo)));
});

test('a proposed calendar shows its best photo on the cover, and once more in its month', async () => {
  const { editorStore } = editor.stores;
  // Photos '2' and '3' share the highest score, and the earlier one takes the cover. Inside, all
  // three follow in their given order, so '2' is seen twice.
  const photos = [3, 5, 5].map((score, index) => ({ id: String(index + 1), score, isSelected: false }));
  const proposition = { id: 'calendar', variant: variantOf('781'), photos };
  expect(await editorStore.openAutoCreationProposition(proposition, YOL)).toBe(true);
  const { presentation, projectPhotos, projectSource } = editorStore;
  const shownIds = presentation!.imageSlotsWithSource.map(({ source }) => projectPhotos.getId(source!.id));
  expect(shownIds).toEqual(['2', '1', '2', '3']);
  expect([projectSource, presentation!.wasOpened, openedPaths()]).toEqual([
    'autocreation',
    true,
    ['/editor/presentation'],
  ]);
});

test.each([
  ['as many as it has places for', 13, [1, 5], '5 1 2 3 4 6 7 8 9 10 11 12 13'],
  ['few that are chosen', 20, [3, 18], '18 3 7 8 9 10 11 12 13 14 15 16 17'],
  ['too many that are chosen', 20, [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 13, 14, 15, 16], '13 2 3 4 5 6 7 8 9 10 14 15 16'],
])('a calendar proposed with %s has the photo of its card on the cover, and the best inside', async (...example) => {
  const [, count, chosen, shown] = example;
  const { editorStore } = editor.stores;
  // The score falls by 0.01 with each step away from id 12. In the second case 18 has 0.94 and 3
  // has 0.91, so 18 gets the cover; inside come 3, because it was chosen, and the best eleven
  // others, 7 to 17.
  const photos = Array.from({ length: count }, (_, index) => ({
    id: String(index + 1),
    // The twelfth is the best.
    score: 1 - Math.abs(index - 11) / 100,
    isSelected: chosen.includes(index + 1),
  }));
  await editorStore.openAutoCreationProposition({ id: 'calendar', variant: variantOf('781'), photos }, YOL);
  const { presentation, projectPhotos } = editorStore;
  // Read slot by slot, cover first. In the third case fourteen are chosen for thirteen places: 13
  // leads with 0.99, and 1 is left out as the weakest with 0.89. Number 12 is missing despite its
  // best score, since nobody chose it.
  expect(presentation!.imageSlots.map(({ source }) => source && projectPhotos.getId(source.id)).join(' ')).toBe(shown);
  expect(messages).toEqual([]);
});

test('of other proposed products the gallery shows the photos, some of them chosen', async () => {
  const { editorStore, photoStore, smartStore } = editor.stores;
  const photos = [1, 2, 3].map((id) => ({ id: String(id), score: 1, isSelected: id !== 2 }));
  const proposition = { id: 'prints', variant: variantOf('151'), photos };
  await editorStore.openAutoCreationProposition(proposition, YOL);
  expect(smartStore.autoCreation.getSelectedProposition()).toBe(proposition);
  smartStore.autoCreation.unselectProposition();
  expect(photoStore.selection.selectedPhotoIds).toEqual(['1', '3']);
  // The recorded argument is an object with parameters here and not a plain path, hence the cast.
  const [target] = openedPaths() as unknown as [{ params: { albumId: string } }];
  // The album holds all proposed photos, also '2', which isn't selected, so people can still add
  // it.
  expect(photoStore.getAlbumById(target.params.albumId)?.photoIds).toEqual(['1', '2', '3']);
  photoStore.selection.dispose();
});

test('a notification pressed while another project opens leaves that alone, and its own on the card', async () => {
  const { editorStore, smartStore, configStore } = editor.stores;
  const { autoCreation } = smartStore;
  const proposition = {
    id: 'prints',
    configId: 1,
    used: false,
    thumbnailUrl: '',
    ratio: 1,
    product: { name: 'Prints' },
  };
  autoCreation.addAutoCreationProposition({ ...proposition, photos: [], variant: variantOf('151').toServerJSON() });
  runInAction(() => (configStore.isMainNavigatorReady = true));
  // Left running, so that the notification arrives while this project is being opened.
  const opening = editorStore.openNewProject(variantOf('411'));
  await autoCreation.onLocalNotificationListener({ propositionId: 'prints' });
  await opening;
  await vi.waitFor(() => expect(editorStore.openAutoCreationPropositionLoadingState).toBe('done'));
  // The product is still the one opened first, and the gallery was opened once and not a second
  // time for the notification.
  expect([editorStore.product?.id, openedPaths()]).toEqual(['411', ['/editor/photo-gallery']]);
  expect(autoCreation.notUsedPropositions.map(({ id }) => id)).toEqual(['prints']);
  autoCreation.removeAutoCreationProposition('prints');
});

test('what the slider adds goes to its place among the proposed photos, and last once somebody has changed their order', async () => {
  const { editorStore, photoStore, smartStore } = editor.stores;
  // The proposed order differs from the order of the ids, so sorting by id could not pass for it.
  // '4' and '2' are selected from the start.
  const photos = ['5', '4', '3', '2', '1', '6'].map((id) => ({ id, score: 1, isSelected: '42'.includes(id) }));
  await editorStore.openAutoCreationProposition({ id: 'prints', variant: variantOf('151'), photos }, YOL);
  const { selection } = photoStore;
  smartStore.autoCreation.updatePhotoSelection(5);
  // The expected list is the proposed order, reduced to what is selected now. The additions of the
  // slider must stand between the others and not behind them.
  expect(selection.selectedPhotoIds).toEqual(photos.map(({ id }) => id).filter((id) => selection.containsPhoto(id)));
  // Unticked and ticked again, '4' moves to the end. From here on the order is the customer's own.
  selection.togglePhotoSelection('4');
  selection.togglePhotoSelection('4');
  const chosen = [...selection.selectedPhotoIds];
  smartStore.autoCreation.updatePhotoSelection(6);
  // The five stay exactly where they were, so the sixth can only have come last.
  expect(selection.selectedPhotoIds.slice(0, 5)).toEqual(chosen);
  smartStore.autoCreation.unselectProposition();
  selection.dispose();
});

// Each row names what happens, whether the choice still counts as untouched, and the act itself.
// What the slider or the phone does leaves it untouched, and so does a tick that is taken back; a
// lasting change by hand does not.
test.each<[string, boolean, (stores: typeof editor.stores) => void]>([
  ['nothing was done', true, () => {}],
  [
    'the slider has taken some out and others in',
    true,
    ({ smartStore }) => [2, 5, 3].forEach((count) => smartStore.autoCreation.updatePhotoSelection(count)),
  ],
  ['one is gone', true, ({ photoStore }) => photoStore.sync.deletedIds.add('1')],
  [
    'a tick was taken back',
    true,
    ({ photoStore }) => ['4', '4'].forEach((id) => photoStore.selection.togglePhotoSelection(id)),
  ],
  ['one was ticked', false, ({ photoStore }) => photoStore.selection.togglePhotoSelection('4')],
  ['one was unticked', false, ({ photoStore }) => photoStore.selection.togglePhotoSelection('1')],
  ['one is wanted twice', false, ({ photoStore }) => photoStore.selection.increasePhotoCount('1')],
  [
    'the slider has only changed others since',
    false,
    ({ photoStore, smartStore }) => {
      // Copies added by hand are a choice of the customer. Moving the slider afterwards must not
      // make that forgotten.
      for (let copy = 0; copy < 9; copy += 1) photoStore.selection.addPhotoToSelection('4');
      smartStore.autoCreation.updatePhotoSelection(10);
    },
  ],
])('whether the photos of a proposed project are still the proposed ones when %s: %s', async (_case, expected, act) => {
  const { editorStore, photoStore, smartStore } = editor.stores;
  const { syncedPhotos, deletedIds } = photoStore.sync;
  // This one is proposed as selected, yet a film clip can't be chosen, so it is missing from the
  // selection below. That difference alone must not count as a change by the customer.
  const refused = new Photo(asset('refused', { filename: 'clip.mov' }));
  runInAction(() => syncedPhotos.set('refused', refused));
  const photos = ['1', '2', '3', 'refused', '4', '5'].map((id) => ({ id, score: 1, isSelected: !'45'.includes(id) }));
  await editorStore.openAutoCreationProposition({ id: 'prints', variant: variantOf('151'), photos }, YOL);
  expect(photoStore.selection.selectedPhotoIds).toEqual(['1', '2', '3']);
  runInAction(() => act(editor.stores));
  expect(smartStore.autoCreation.isChoiceUntouched).toBe(expected);
  smartStore.autoCreation.unselectProposition();
  photoStore.selection.dispose();
  // Photos and deleted ids are shared with the other tests and have to be as before.
  runInAction(() => [deletedIds.clear(), syncedPhotos.delete('refused')]);
});

test('a proposed product that fails to open leaves the next project alone', async () => {
  const { editorStore, smartStore } = editor.stores;
  const proposition = { id: 'prints', variant: variantOf('151'), photos: [] };
  // Refuses the next attempt to create a project, which is the one made for the proposition.
  await backend.control('next', { path: '/editor/api/editor/projects', status: 403 });
  expect(await editorStore.openAutoCreationProposition(proposition, YOL)).toBe(false);
  // A proposition that stayed selected would be taken for the origin of whatever is opened next.
  expect(smartStore.autoCreation.getSelectedProposition()).toBeNull();
});

test('a product proposed with an order is filled with the photos of the order', async () => {
  const { editorStore } = editor.stores;
  const proposition = { id: 'mug', creationVariant: { variant: variantOf('411') }, photoIds: ['4', '5'] };
  expect(await editorStore.openProjectProposition(proposition, YOL)).toBe(true);
  // No call of fill is needed: the photos are in their places as soon as opening is done.
  expect(editorStore.presentation!.numberOfUsedPhotos).toBe(2);
  expect([editorStore.mode, editorStore.propositionId]).toEqual(['editFromCrossSelling', 'mug']);
});

test.each(['411', '781', '1141', '1471', '151'])(
  'product %s made of a suggestion is kept from the first change on, and opens as the variant that it was',
  async (productId) => {
    const { stores, services, offer } = editor;
    const { editorStore, myProjectsStore, offerStore } = stores;
    const plain = variantOf(productId);
    // A variant that the offer doesn't contain, with its own id and hash, as a suggestion may
    // bring one along.
    const gilded = new Variant({ ...plain.toServerJSON(), id: 9999, virtualProductHash: 'gilded' });
    const photoIds = Array.from({ length: 60 }, (_, index) => String(index + 1));
    const proposition = { id: 'suggestion', creationVariant: { variant: gilded }, photoIds };
    expect(await editorStore.openProjectProposition(proposition, YOL)).toBe(true);
    // Undefined means that there was nothing to keep: a suggestion that was only looked at leaves
    // no project on the device. The crop below is the first change, and from then on it is kept.
    expect(await myProjectsStore.keepOpenProject()).toBeUndefined();
    editorStore.presentation!.imageSlotsWithSource[0]!.updateImageRect(
      Rect.create({ x: 0, y: 0, width: 0.5, height: 0.5 }),
    );
    expect(await myProjectsStore.keepOpenProject()).toBe(true);
    const { id } = editorStore.project!;
    editorStore.dispose();

    const json = buildOffer(regionOf('gb'), backend.origin) as OfferResponse;
    const products = json.categories!.flatMap((category) => category.products);
    // The product is found through the plain variant, since the offer doesn't know the other one
    // yet.
    const { variants } = products.find((product) => product.variants.some((variant) => variant.id === plain.id))!;
    // Adds the variant to the offer with the same id but a new hash. The project has to find it by
    // what stays the same, and take the hash that is valid today.
    (variants as VariantJson[]).push({ ...gilded.toServerJSON(), virtualProductHash: 'gilded anew' });
    runInAction(() => (offerStore.offer = new Offer(json, services.errorTracking)));
    expect(await editorStore.openLocalProject(id, YOL)).toBe(true);
    expect([editorStore.virtualProductHash, editorStore.propositionId]).toEqual(['gilded anew', 'suggestion']);
    runInAction(() => (offerStore.offer = offer));
  },
);
