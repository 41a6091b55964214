/*
 * Plays choices of attribute values through `AttributesManager` against a test backend, for whole
 * projects and for single prints. `create` reads a product and its family, sets the starting
 * values, builds project and presentation and fills the slots; `choose` and `chooseFor` then make
 * the choice. A choice that affects slides returns new documents and leaves the given ones as they
 * were, while one that doesn't is written into the given documents and returns undefined. Tests
 * therefore compare the written form before and after. The backend serves all tests, but the
 * parameter cache is emptied and the api created anew for each.
 */
import { afterAll, afterEach, beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';
import { startTestBackend } from '../../../../backend/testBackend';
import { createEditorApi } from '../../../../tests/editorBackend';
import { setUpSampleEngine } from '../../../../tests/sampleEngine';
import { AFRect } from '@/engine/base/AFRect';
import { BindUtil } from '@/engine/base/BindUtil';
import type { RectLike } from '@/engine/base/geometryTypes';
import { SizeUtil } from '@/engine/base/SizeUtil';
import { RepositoryName } from '@/engine/constants/RepositoryName';
import { SlideCompType } from '@/engine/constants/SlideCompType';
import { EditorActions } from '@/engine/lookup/EditorActions';
import type { ContentImageData } from '@/engine/model/document/ContentImageData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { ApiUtil } from '@/engine/model/product/ApiUtil';
import type { ProductData } from '@/engine/model/product/ProductData';
import type { ProductFamily } from '@/engine/model/product/ProductFamily';
import type { ReplyRecord } from '@/engine/model/product/replyRecords';
import { AdaptPresentationActions } from '@/engine/operations/adaptation/AdaptPresentationActions';
import { AddRemoveComponentAction } from '@/engine/operations/components/AddRemoveComponentAction';
import { ContentImageActions } from '@/engine/operations/components/ContentImageActions';
import { ContentImageSizeActions } from '@/engine/operations/components/ContentImageSizeActions';
import { ProjectActions } from '@/engine/operations/pages/ProjectActions';
import { YolCreateNewPresentation } from '@/engine/operations/processes/YolCreateNewPresentation';
import { YolCreateNewProject } from '@/engine/operations/processes/YolCreateNewProject';
import { SlideActions } from '@/engine/operations/slides/SlideActions';
import type { EditorApi } from '@/engine/ports/EditorApi';
import { host } from '@/engine/ports/host';
import { SM } from '@/engine/settings/SM';
import { AttributesManager } from './AttributesManager';

let backend: Awaited<ReturnType<typeof startTestBackend>>;
let editorApi: EditorApi;

beforeAll(async () => {
  backend = await startTestBackend();
  setUpSampleEngine();
});
afterAll(() => backend.stop());
beforeEach(() => {
  // Parameters are cached for the whole module, so without this an earlier test could answer a
  // request that a later one counts.
  SM.cachedParams.clear();
  // Tests overwrite methods of the api directly, which restoring mocks does not undo. A new object
  // before each test drops those changes.
  editorApi = createEditorApi(backend);
});
// Takes back the spies on shared objects such as `host` and `AdaptPresentationActions`, which
// would otherwise reach into later tests.
afterEach(() => vi.restoreAllMocks());

async function read(path: string): Promise<ReplyRecord> {
  const { status, body } = await backend.send<ReplyRecord>('GET', `/editor/api/editor/${path}/`);
  // Stops at a failed request, rather than later at some field missing from an error reply.
  expect(status).toBe(200);
  return body;
}

/** A new project of the sample shop with a photo in each slot. */
async function create(familyId: string, productId: string, prints = 0): Promise<EditorSegments> {
  // The reply is simplified first and then turned into model objects, since the tests need their
  // methods, such as `getAttribute`, and not just the data.
  const product = BindUtil.initDeserializedObject<ProductData>(
    ApiUtil.simplifyProductDataResponse(await read(`products/${productId}`)),
  );
  const productFamily = BindUtil.initDeserializedObject<ProductFamily>(
    ApiUtil.simplifyProductFamilyResponse(await read(`product-families/${familyId}`)),
  );
  // The project is created from the values selected in the family, so these have to be set before.
  EditorActions.setupStartingAttributes(product, productFamily, new Date());
  const project = await YolCreateNewProject.create(
    { productFamily },
    editorApi,
    { getSessionId: async () => '' },
    true,
  );
  const segments = await YolCreateNewPresentation.create({ product, productFamily }, project, editorApi);
  // Adds slides with one empty slot each. This has to happen before `fill`, which reaches just the
  // slots that exist by then.
  for (let print = 0; print < prints; print += 1) {
    AddRemoveComponentAction.addByName(segments, SlideCompType.CONTENT_IMAGE, SlideActions.addSlide(segments)!.id);
  }
  fill(segments);
  return segments;
}

function fill(segments: EditorSegments): void {
  slotsOf(segments).forEach(({ id }, i) =>
    ContentImageActions.setFileData(id, `photo-${i}`, RepositoryName.USER_MEDIA, segments),
  );
}

const slotsOf = ({ presentation }: EditorSegments) =>
  presentation.getAllComps<ContentImageData>({ ofType: SlideCompType.CONTENT_IMAGE });
const photosOf = (segments: EditorSegments) => slotsOf(segments).map(({ fileData }) => fileData?.id);
/**
 * Size of the first page of one parameter combination. Prints can have several combinations in one
 * project, hence the index.
 */
const formatOf = ({ project }: EditorSegments, i = 0) => {
  const { width, height } = project.params.get(i)!.workspace!.pages.get(0)!;
  return [width, height];
};
/**
 * Uses a new manager for each choice, so nothing can carry over from one to the next except
 * through the documents, the api and the shared `SM`.
 */
const choose = (segments: EditorSegments, attributeId: string, valueId: string) =>
  new AttributesManager().setSelectedValueForProjectAndReload(attributeId, valueId, segments, editorApi);

/** The written form of everything that a change could touch. */
const write = ({ productFamily, project, presentation }: EditorSegments) =>
  JSON.stringify([productFamily, project, presentation, SM.assets]);

/** Photos are stretched when the crop has another shape than its slot on the paper. */
function expectNoStretchedPhoto(segments: EditorSegments): void {
  for (const slot of slotsOf(segments)) {
    const { width, height } = slot.getRenderRectInPixels(slot.getSlide(segments)!, segments);
    const { imageRect } = slot;
    // The crop is in shares of a photo of 4000 by 3000 pixels. The full photo, 1 by 1, gives 1.333
    // and fits just a slot of that shape.
    expect((imageRect.width * 4000) / (imageRect.height * 3000)).toBeCloseTo(width / height, 3);
  }
}

describe('a new choice for the whole project', () => {
  test('of a format fits the pages and keeps the photos', async () => {
    const book = await create('114', '1141');
    // A written copy, because comparing the object with itself after the choice would show
    // nothing.
    const before = write(book);
    const changed = (await choose(book, 'format', '1142'))!;
    expect(changed.project.blockWorkspace!.pages.get(0)).toMatchObject({ width: 300, height: 200 });
    expect(photosOf(changed)).toEqual(photosOf(book));
    expect(changed.presentation.slides.length).toBe(book.presentation.slides.length);
    expectNoStretchedPhoto(changed);
    // The choice must have worked on copies, so that the old book can still be used.
    expect(write(book)).toBe(before);

    // The way back starts from the changed book, not from the first one, so the slots have to find
    // their places again from what the other format left.
    const back = (await choose(changed, 'format', '1141'))!;
    const places = (segments: EditorSegments) =>
      slotsOf(segments).map(({ x, y, width, height }: RectLike) => [x, y, width, height].map((n) => n.toFixed(3)));
    expect(places(back)).toEqual(places(book));
  });

  test('of a theme brings its design and its assets, with the photos of the old one', async () => {
    const mug = await create('41', '411');
    const theme = mug.productFamily.getAttribute('theme')!;
    const other = theme.values.last()!;
    const changed = (await choose(mug, 'theme', other.id))!;
    expect(changed.project.theme!.id).not.toBe(mug.project.theme!.id);
    expect(changed.presentation.id).not.toBe(mug.presentation.id);
    // The project and the shared `SM` must hold the same assets object, or the two could go apart
    // later.
    expect(changed.assets).toBe(SM.assets);
    // Photos move over in their order. If the new theme has fewer slots, the surplus ones at the
    // end are dropped, which `slice` allows for.
    expect(photosOf(changed)).toEqual(photosOf(mug).slice(0, slotsOf(changed).length));
    // The selection is made in a copy of the family, so the given one still shows the old theme.
    expect(theme.selectedValueId).not.toBe(other.id);
    expectNoStretchedPhoto(changed);
  });

  describe('of a theme with words of its own', () => {
    const words: Record<string, string> = { porto: 'Best Dad', nordlys: 'Best Mum' };
    const wordsOf = ({ presentation }: EditorSegments) => presentation.slides.get(0)!.text(0)!;
    /** As a project is that was kept meanwhile. */
    const reopen = ({ presentation, ...others }: EditorSegments): EditorSegments => ({
      ...others,
      presentation: BindUtil.deserialize(JSON.stringify(presentation)),
    });
    let fetchedThemes: string[];

    beforeEach(() => {
      fetchedThemes = [];
      // Bound because it is called below as a plain function and would otherwise lose its `this`.
      const getPresentation = editorApi.getPresentation.bind(editorApi);
      editorApi.getPresentation = async (url) => {
        const { data } = await getPresentation(url);
        // Takes the word before the size in the file name: "porto-300x200.json" gives "porto". An
        // address of another form gives an empty name.
        const [, theme = ''] = /(\w+)-\d+x\d+\.json/.exec(url) ?? [];
        fetchedThemes.push(theme);
        const [{ components }] = data.slides as [{ components: ReplyRecord[] }];
        // Puts the words into the reply before the engine reads it, so they count as the theme's
        // own. A theme missing from `words`, such as "sahara", gets an empty label.
        components.find(({ type }) => type === SlideCompType.VARNEL_LABEL)!.text = words[theme] ?? '';
        return { data };
      };
    });

    test.each([
      ['new', (mug: EditorSegments) => mug],
      ['reopened', reopen],
    ])('replaces those of the old one in a %s project, but none that somebody wrote', async (_, prepare) => {
      // Writing the project out and reading it back loses the note of which words were ready-made,
      // so the reopened case depends on comparing them with the old theme's design.
      const mug = prepare(await create('41', '411'));
      expect(wordsOf(mug).text).toBe('Best Dad');
      expect(wordsOf((await choose(mug, 'theme', 'nordlys'))!).text).toBe('Best Mum');

      // This theme has an empty label, so the old words stay visible. They must still count as
      // ready-made, or the next theme could not replace them.
      const wordless = (await choose(mug, 'theme', 'sahara'))!;
      expect(wordsOf(wordless).text).toBe('Best Dad');
      expect(wordsOf((await choose(wordless, 'theme', 'nordlys'))!).text).toBe('Best Mum');

      // The text now differs from the ready-made one, which makes it a written text. The mug can
      // be used again because the choices before returned new documents.
      wordsOf(mug).text = 'Best Dan';
      expect(wordsOf((await choose(mug, 'theme', 'nordlys'))!).text).toBe('Best Dan');
    });

    test('keeps written ones that are also those of a theme tried on the way', async () => {
      const mug = await create('41', '411');
      // The same words that "nordlys" brings, but written by hand. Passing through that theme must
      // not turn them into ready-made ones, or going on to "porto" would replace them.
      wordsOf(mug).text = 'Best Mum';
      const tried = (await choose(mug, 'theme', 'nordlys'))!;
      expect(wordsOf((await choose(tried, 'theme', 'porto'))!).text).toBe('Best Mum');
    });

    test('fetches the old one only for a reopened project, once', async () => {
      const mug = await create('41', '411');
      const second = (await choose(mug, 'theme', 'nordlys'))!;
      // One fetch for creating the mug and one for the new theme. The words of "porto" were noted
      // at creation, so its design is not needed again.
      expect(fetchedThemes).toEqual(['porto', 'nordlys']);
      const third = (await choose(reopen(second), 'theme', 'sahara'))!;
      // Skips the two fetches before. The old and the new design may be asked for in either order,
      // hence the sorting.
      expect(fetchedThemes.slice(2).sort()).toEqual(['nordlys', 'sahara']);
      await choose(third, 'theme', 'porto');
      // The third project was not reopened after its choice, so it knows its ready-made words and
      // just the new theme is fetched.
      expect(fetchedThemes.slice(4)).toEqual(['porto']);
    });

    test.each<[string, () => Promise<never>]>([
      ['fails', () => Promise.reject(new Error('404'))],
      ['never comes', () => new Promise(() => {})],
    ])('keeps all words when the design of the old one %s', async (_, answer) => {
      const mug = reopen(await create('41', '411'));
      const getPresentation = editorApi.getPresentation.bind(editorApi);
      // Just the old theme's design fails to come; that of the new theme still arrives, so the
      // choice itself can succeed.
      editorApi.getPresentation = (url) => (url.includes('porto') ? answer() : getPresentation(url));
      // Waiting is over at once, so a design that never comes is given up without holding the test
      // for a real time limit.
      vi.spyOn(host, 'wait').mockResolvedValue();
      // These are the theme's own words, but without its design nobody can tell, and keeping them
      // loses nothing that was written.
      expect(wordsOf((await choose(mug, 'theme', 'nordlys'))!).text).toBe('Best Dad');
    });
  });

  test('that touches no slide is written into the given documents', async () => {
    const canvas = await create('147', '1471');
    const { presentation } = canvas;
    const slides = JSON.stringify(presentation);
    // Undefined means that there are no new documents and the given ones hold the change, as the
    // checks below confirm.
    expect(await choose(canvas, 'border', 'mirror')).toBeUndefined();
    expect(canvas.productFamily.getAttribute('border')!.selectedValueId).toBe('mirror');
    expect(canvas.project.params.map(({ attributeValues }) => attributeValues.border)).toEqual(['mirror']);
    // The parameters belong to another combination now, but must still list the slides in the same
    // order.
    expect(canvas.project.params.get(0)!.slideCopiesAF.map(({ slideId }) => slideId)).toEqual(
      presentation.slides.pluck('id'),
    );
    // The pixel rectangles are derived values, so they have to be there for the new parameters
    // too, although no slide was adapted.
    expect(canvas.project.workspace!.pages.get(0)!.contentRectPX).not.toBeNull();
    expect(JSON.stringify(presentation)).toBe(slides);
  });

  test('of a photo that goes round the edges keeps the room for it', async () => {
    const canvas = await create('147', '1471');
    // With a mirrored edge the crop may reach the borders of the photo, so the whole photo is a
    // valid starting point.
    await choose(canvas, 'border', 'mirror');
    const [slot] = slotsOf(canvas);
    const whole = { x: 0, y: 0, width: 1, height: 1 };
    Object.assign(slot!, { ...whole, coordinateType: 'contentBox', imageRect: AFRect.from(whole) });
    expect(await choose(canvas, 'border', 'solidColor')).toBeUndefined();
    expect(slot!.imageRect).toMatchObject(whole);
    expect(await choose(canvas, 'border', 'natural')).toBeUndefined();
    const { x, y, width, height } = slot!.imageRect;
    // The four margins between crop and photo border: left, top, right and bottom. A natural edge
    // continues the photo past the front, so each side needs something left over.
    expect(Math.min(x, y, 1 - x - width, 1 - y - height)).toBeGreaterThan(0.01);
  });

  describe.each(['natural', 'mirror'])('for a canvas with the edge "%s" whose photo ends with the front', (border) => {
    async function createHalf(productId: string) {
      const canvas = await create('147', productId);
      // Changing the edge writes into `canvas` itself, so the result can be ignored here.
      await choose(canvas, 'border', border);
      const [slot] = slotsOf(canvas);
      // The left half of the front: the slot meets the edges on the left, at the top and at the
      // bottom, while its right side ends inside the front. The crop has to be worked out again
      // for this shape.
      Object.assign(slot!, { x: 0, y: 0, width: 0.5, height: 1, coordinateType: 'contentBox' });
      ContentImageSizeActions.resetImageToFillComp(slot!, canvas);
      return canvas;
    }
    const valuesOf = (rect: RectLike) => [rect.x, rect.y, rect.width, rect.height].map((n) => n.toFixed(6));
    // Pairs the place of each slot with its crop, since either could change while the other stays.
    const looksOf = (canvas: EditorSegments) => slotsOf(canvas).map((slot) => [slot, slot.imageRect].map(valuesOf));

    test('turning it there and back changes neither its place nor its crop', async () => {
      const canvas = await createHalf('1471');
      // The upper left quarter of what it shows, which no crop of the turned canvas has as its middle.
      SizeUtil.scale(slotsOf(canvas)[0]!.imageRect, 0.5);
      let turned = canvas;
      // Two full turns, each step starting from the last result, so a small loss per turn would
      // add up and show in the comparison.
      for (const orientation of ['portrait', 'landscape', 'portrait', 'landscape']) {
        turned = (await choose(turned, 'orientation', orientation))!;
        expectNoStretchedPhoto(turned);
      }
      expect(looksOf(turned)).toEqual(looksOf(canvas));
    });

    test('a smaller one keeps room for what goes round the edges, which are as wide as before', async () => {
      const canvas = await createHalf('1473');
      const smaller = (await choose(canvas, 'format', '1472'))!;
      const { x, y, width, height } = slotsOf(smaller)[0]!.imageRect;
      const edge = border === 'natural' ? 40 : 0;
      // The front is 600 by 400, so the slot covers 300 by 400 of it. With an edge of 40, a crop
      // 0.6 wide needs 0.6 * 40 / 300 = 0.08 of the photo beside it. The right side is left out
      // because it meets no edge. A smallest remainder of 0 means that no side lacks room and one
      // has just enough, so the crop is as large as it can be.
      const room = [x - (width * edge) / 300, y - (height * edge) / 400, 1 - y - height - (height * edge) / 400];
      expect(Math.min(...room)).toBeCloseTo(0, 6);
      // Back in the larger format, place and crop must be those of the start, although the smaller
      // one had to crop more narrowly for its edges.
      expect(looksOf((await choose(smaller, 'format', '1473'))!)).toEqual(looksOf(canvas));
    });
  });

  test('asks the back end once a combination, and not for the value that is chosen already', async () => {
    const canvas = await create('147', '1471');
    // The spy passes calls on to the backend and counts them from here, so the requests made while
    // creating the project are left out.
    const ask = vi.spyOn(editorApi, 'getProjectParams');
    expect(await choose(canvas, 'format', '1471')).toBeUndefined();
    expect(ask).not.toHaveBeenCalled();

    const larger = (await choose(canvas, 'format', '1472'))!;
    const first = (await choose(larger, 'format', '1471'))!;
    // Damages the page in a project that was returned earlier. The check for 600 by 400 below then
    // shows that the cache keeps parameters of its own.
    larger.project.params.get(0)!.workspace!.pages.get(0)!.width = 1;
    const again = (await choose(first, 'format', '1472'))!;
    // Three choices but two requests, since the third asks for the same combination as the first.
    expect(ask).toHaveBeenCalledTimes(2);
    expect(formatOf(again)).toEqual([600, 400]);
  });

  test('never takes the pages of another family that has the same words', async () => {
    const canvas = await create('147', '1471');
    await choose(canvas, 'orientation', 'portrait');
    const cached = SM.cachedParams.get(0)!;
    // The cached entry still has the same attribute values but another family, and its page is
    // made recognisable by a width of 1. A lookup by values alone would return that width.
    cached.productFamilyId = 'another';
    cached.workspace!.pages.get(0)!.width = 1;
    const changed = (await choose(canvas, 'orientation', 'portrait'))!;
    expect(formatOf(changed)).toEqual([300, 400]);
  });

  // Each row breaks a different stage, from the parameters through the theme and its assets to the
  // slides. The last one fails after the fetching, when the most could already have been changed.
  test.each<[string, (api: EditorApi) => void, string]>([
    ['the parameters are missing', (api) => (api.getProjectParams = async () => ({ data: [] })), 'sent no parameters'],
    ['the theme can’t be fetched', (api) => (api.getPresentation = () => Promise.reject(new Error('503'))), '503'],
    ['its assets can’t be fetched', (api) => (api.getLayouts = () => Promise.reject(new Error('504'))), '504'],
    [
      'the slides can’t be adapted',
      () => vi.spyOn(AdaptPresentationActions, 'clearPhotosWhenRequired').mockThrow(new Error('broken')),
      'broken',
    ],
  ])('changes nothing when %s', async (_, breakIt, message) => {
    const book = await create('114', '1141');
    const other = book.productFamily.getAttribute('theme')!.values.last()!;
    const before = write(book);
    // Has to come after `create`, which uses the same api and would fail itself.
    breakIt(editorApi);
    await expect(choose(book, 'theme', other.id)).rejects.toThrow(message);
    // The written form includes the shared `SM.assets`, so assets of a theme that was not taken in
    // the end would be noticed as well.
    expect(write(book)).toBe(before);
  });

  test('of a value that the family lacks fails clearly', async () => {
    await expect(choose(await create('147', '1471'), 'format', 'huge')).rejects.toThrow('huge is missing');
  });
});

describe('a new choice for some prints', () => {
  const chooseFor = (ids: string[], attributeId: string, valueId: string, segments: EditorSegments) =>
    new AttributesManager().setSelectedValueForSlides(ids, attributeId, valueId, segments, editorApi);
  // One list per parameter combination, with the slide ids and quantities in their order, which
  // shows both where a print went and how many copies it has.
  const ordersOf = ({ project }: EditorSegments) =>
    project.params.map(({ slideCopiesAF }) => slideCopiesAF.map(({ slideId, quantity }) => [slideId, quantity]));

  test('moves them with their quantities, and crops their photos anew', async () => {
    const prints = await create('15', '151', 3);
    const ids = prints.presentation.slides.pluck('id');
    // An unusual quantity for one print, so it can be told whether the number moves along with it.
    prints.project.params.get(0)!.slideCopiesAF.get(2)!.quantity = 5;
    const before = write(prints);
    const ask = vi.spyOn(editorApi, 'getProjectParams');

    // The ids are out of order and one does not exist. The moved prints follow the order given
    // here, and the unknown id is passed over.
    const changed = await chooseFor([ids[2]!, 'gone', ids[1]!], 'format', '152', prints);
    expect(ordersOf(changed)).toEqual([
      [[ids[0], 1]],
      [
        [ids[2], 5],
        [ids[1], 1],
      ],
    ]);
    // The print that was not chosen keeps its old page, while the moved ones form a second
    // combination with a page of its own.
    expect([formatOf(changed), formatOf(changed, 1)]).toEqual([
      [150, 100],
      [180, 130],
    ]);
    expectNoStretchedPhoto(changed);
    expect(write(prints)).toBe(before);

    // Prints already in the combination keep their places and the remaining one is added at the
    // end. The first combination is empty then and disappears.
    const all = await chooseFor(ids, 'format', '152', changed);
    expect(ordersOf(all)).toEqual([
      [
        [ids[2], 5],
        [ids[1], 1],
        [ids[0], 1],
      ],
    ]);
    // The second choice leads to the combination fetched by the first, so the cache answers it.
    expect(ask).toHaveBeenCalledTimes(1);
  });

  test('of their orientation, which decides the page together with the format, crops their photos anew', async () => {
    const prints = await create('15', '151', 1);
    const { productFamily } = await create('147', '1471');
    // The prints have no orientation of their own, so the attribute is borrowed from the canvas
    // family before the choice.
    prints.productFamily.attributes.push(productFamily.getAttribute('orientation')!);
    const changed = await chooseFor(prints.presentation.slides.pluck('id'), 'orientation', 'portrait', prints);
    expect(formatOf(changed)).toEqual([100, 150]);
    expectNoStretchedPhoto(changed);
  });

  test('of a crop type lays them out by it', async () => {
    const prints = await create('15', '151', 2);
    const [first] = prints.presentation.slides.pluck('id');
    const changed = await chooseFor([first!], 'crop_type', 'polaroid', prints);
    // Just the chosen print gets the narrower slot; the other one still fills its full width of 1.
    expect(slotsOf(changed).map(({ width }) => width.toFixed(4))).toEqual(['0.8627', '1.0000']);
    expectNoStretchedPhoto(changed);
  });

  // Letters grow with the diagonal of the page including its bleed: 214 by 152 against 154 by 104
  // gives 262.5 / 185.8, about 1.41. The slots keep the same shares of the page in both cases.
  test.each([
    ['letters that grow with the page', Math.hypot(214, 152) / Math.hypot(154, 104)],
    // Older projects hold templates of the design's own size, and so do all their prints.
    ['the letters of an older template', 1],
  ])('leaves the slots of a theme where they are, with %s', async (_, growth) => {
    const prints = await create('17', '171');
    const template = prints.project.projectSave.extraData.cachedSlideForThemedPrints!;
    // Without these boxes the template does not say for which page it was made, so there is no
    // size to scale the letters from and they stay as they are.
    if (growth === 1) Object.assign(template, { workspaceTrimBoxMM: null, workspaceBleedBoxMM: null });
    // A copy, so that the photo and the new format reach the print but not the template in the
    // project.
    const slide = BindUtil.cloneAFDataObject(template);
    SlideActions.addSlideToPresentation(slide, 0, prints);
    // A print has to be in the presentation and also listed in the project's parameters, because
    // the choice looks up there which combination it belongs to.
    ProjectActions.addSlideCopyToProject(null, slide.id, prints.project);
    fill(prints);
    const places = (segments: EditorSegments) =>
      slotsOf(segments).map(({ x, y, width, height }) => [x, y, width, height]);
    const letters = (segments: EditorSegments) => segments.presentation.slides.get(0)!.text(0)!.fontSize;

    const changed = await chooseFor([slide.id], 'format', '172', prints);
    expect(places(changed)).toEqual(places(prints));
    expect(letters(changed)).toBeCloseTo(letters(prints) * growth, 6);
    expect(formatOf(changed)).toEqual([210, 148]);
    expectNoStretchedPhoto(changed);
  });
});
