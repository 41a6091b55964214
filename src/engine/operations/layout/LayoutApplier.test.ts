/*
 * Runs whole layout applications on small books held in memory and checks what becomes of the
 * first slide. Components go into a book as a stack, the layout goes to `LayoutApplier` as JSON
 * text, and the assertions read the stacking order, the rounded places and the removal reports
 * from the presentation that comes back. Several tests hold a rule for one page of a split spread,
 * where the other page must keep its own components. The stack order matters throughout, because
 * components of one type are paired with their places from the lowest upwards.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { createSampleProject, setUpSampleEngine } from '../../../../tests/sampleEngine';
import type { RectLike } from '@/engine/base/geometryTypes';
import { SlideCompState } from '@/engine/constants/SlideCompState';
import { SlideCompType } from '@/engine/constants/SlideCompType';
import { WorkspacePart } from '@/engine/constants/WorkspacePart';
import { WorkspaceSplit } from '@/engine/constants/WorkspaceSplit';
import { sampleBleed, sampleSegments, sampleWorkspace } from '@/engine/geometry/sampleSegments';
import { SpineUtil } from '@/engine/geometry/SpineUtil';
import { WorkspacePageUtil } from '@/engine/lookup/WorkspacePageUtil';
import { G } from '@/engine/migration/G';
import { BarcodeData } from '@/engine/model/document/BarcodeData';
import { ClipartData } from '@/engine/model/document/ClipartData';
import type { CompData } from '@/engine/model/document/CompData';
import { ContentImageData } from '@/engine/model/document/ContentImageData';
import { RoundedRectangleData } from '@/engine/model/document/RoundedRectangleData';
import { SlideData } from '@/engine/model/document/SlideData';
import { VarnelLabelData } from '@/engine/model/document/VarnelLabelData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { FileData } from '@/engine/model/project/FileData';
import { ContentImageActions } from '@/engine/operations/components/ContentImageActions';
import { SM } from '@/engine/settings/SM';
import { LayoutApplier } from './LayoutApplier';

beforeEach(() => {
  setUpSampleEngine();
  // Migration hands the layout back untouched, so the places reach the applier just as a test
  // writes them, with whatever type names and missing fields it chose. The mock has to be async,
  // since `initialize` awaits the result.
  vi.spyOn(G.yolMigrationTool, 'migrateLayout').mockImplementation(async (layout) => layout);
});

/** Spreads of two pages of 100 × 100 mm, with the components on the first one. The bleed is in millimetres, too. */
function createBook(
  components: CompData[],
  splitType: WorkspaceSplit = WorkspaceSplit.JOINED,
  bleed = 0,
): EditorSegments {
  const blockWorkspace = sampleWorkspace({ width: 100, height: 100, ...sampleBleed(bleed) }, { splitType });
  const segments = sampleSegments({ blockWorkspace }, { slideCount: 2 });
  // The order of the array is the stack: the first component becomes the lowest. Tests rely on it
  // twice, for which component is taken off first and for which place each one gets.
  segments.presentation.slides.get(0)!.components.push(...components);
  return segments;
}

/**
 * A photo with a file counts as filled. Pass `fileData: null` for an empty slot, which a layout
 * gives up first. The given fields are spread last, so they win over the defaults, and a photo
 * without x and y lies at 0, 0.
 */
const photo = (id: string, fields: Partial<ContentImageData> = {}) =>
  Object.assign(new ContentImageData(), { id, width: 0.2, height: 0.2, fileData: new FileData(id), ...fields });
/**
 * Coordinates are fractions of the page that gets the layout, not of the slide. On the right page
 * of a split spread an x of 0.5 therefore ends up at 0.5 + 0.5 × 0.5 = 0.75 of the slide.
 */
const place = (type: string, x: number, fields = {}) => ({
  type,
  x,
  y: 0.1,
  width: 0.2,
  height: 0.4,
  rotation: 0,
  ...fields,
});

/** 1,000 px wide and high, as a page of the book is. */
const DIAGONAL = Math.hypot(1000, 1000);

interface Options {
  part?: WorkspacePart;
  originalDiagonalLength?: number;
  onRemove?: (component: CompData) => void;
}

/**
 * With the default diagonal the layout counts as drawn on a page of the same size, so font sizes
 * stay as they are. Tests of scaling pass another one.
 */
async function apply(
  segments: EditorSegments,
  components: object[],
  { part = WorkspacePart.BOTH, originalDiagonalLength = DIAGONAL, onRemove = () => {} }: Options = {},
) {
  const applier = new LayoutApplier(segments, 'slide0', part, onRemove);
  await applier.initialize(JSON.stringify({ components, originalDiagonalLength }));
  // The result must be read from the returned presentation. `apply` works on a clone, so the book
  // that was passed in still shows the state before.
  const { presentation } = applier.apply();
  return { presentation, components: presentation.slides.get(0)!.components.toArray() };
}

/**
 * Scaling into a page leaves rounding noise in the fractions; four decimals are enough to compare
 * places exactly.
 */
const placeOf = ({ x, y, width, height }: RectLike) => [x, y, width, height].map((value) => Number(value.toFixed(4)));

describe('a layout', () => {
  test('with fewer places takes the empty slots off first, then the lowest', async () => {
    const removed: string[] = [];
    const book = createBook([photo('a'), photo('b'), photo('empty', { fileData: null }), photo('c')]);
    const places = [place('ContentImageData', 0.1), place('contentImage', 0.5)];
    const { components } = await apply(book, places, { onRemove: ({ id }) => removed.push(id) });
    // Four slots for two places means that two must go. The empty one has the lowest value, and
    // among the three filled ones the lowest in the stack goes next, so b and c move up to the
    // first and second place.
    expect(removed).toEqual(['empty', 'a']);
    expect(components.map((component) => [component.id, ...placeOf(component)])).toEqual([
      ['b', 0.1, 0.1, 0.2, 0.4],
      ['c', 0.5, 0.1, 0.2, 0.4],
    ]);
  });

  test('with fewer places takes the design’s own pictures off before any photo', async () => {
    const removed: string[] = [];
    // The repository is what marks a picture as part of the design and ranks it between an empty
    // slot and a photo. It lies above a and b here, so going by depth alone would have cost the
    // customer a photo.
    const picture = photo('picture', { fileData: new FileData('sky', 'themePhoto') });
    const book = createBook([photo('a'), photo('empty', { fileData: null }), photo('b'), picture, photo('c')]);
    const places = [0, 0.3, 0.6].map((x) => place('contentImage', x));
    const { components } = await apply(book, places, { onRemove: ({ id }) => removed.push(id) });
    expect(removed).toEqual(['empty', 'picture']);
    expect(components.map(({ id, x }) => [id, x])).toEqual([
      ['a', 0],
      ['b', 0.3],
      ['c', 0.6],
    ]);
  });

  test('with more places adds empty slots just above the first one', async () => {
    const book = createBook([photo('a', { maskId: 'heart' }), new VarnelLabelData()]);
    const places = [place('contentImage', 0), place('contentImage', 0.3), place('contentImage', 0.6)];
    const { components, presentation } = await apply(book, [...places, place('varnelLabel', 0)]);
    expect(components.map(({ type, x }) => [type, x])).toEqual([
      ['contentImage', 0],
      ['contentImage', 0.3],
      ['contentImage', 0.6],
      ['varnelLabel', 0],
    ]);
    // The first photo keeps its identity and takes the first place, yet loses its mask, because
    // `apply` clears frame and mask of the photos in the area at the end.
    expect(components[0]).toMatchObject({ id: 'a', maskId: '' });
    // New slots must also be found by id in the new presentation, not just be present in the
    // slide's list.
    expect(components.every(({ id }) => presentation.getCompData(id))).toBe(true);
  });

  // Each stack from the lowest to the topmost. The photos get the left and the right half of the upper part of the page.
  test.each<[string, string, object[], string]>([
    ['on a photo', 'text left sticker right', [{ x: 0.1 }], 'left text sticker right'],
    ['on both photos', 'text left sticker right', [{ x: 0.4 }], 'left sticker right text'],
    ['on a photo below it', 'left text right', [{ x: 0.1 }], 'left text right'],
    ['beside the photos', 'text left right', [{ y: 0.6 }], 'text left right'],
    ['just touching the photos', 'text left right', [{ y: 0.5 - 1e-4 }], 'text left right'],
    ['tilted onto a photo', 'text left right', [{ x: 0.3, y: 0.6, rotation: -90 }], 'left text right'],
    // The upright box round it reaches over the photo's corner.
    ['tilted past a photo', 'text right left', [{ x: 0.35, y: 0.66, width: 0.4, rotation: -45 }], 'right text left'],
    ['among others on a photo', 'text text2 left right', [{ x: 0.1 }, { x: 0.2 }], 'left text text2 right'],
    ['on a photo, below one beside it', 'text text2 left right', [{ x: 0.1 }, { y: 0.6 }], 'left text text2 right'],
    ['on a photo, above one beside it', 'text text2 left right', [{ y: 0.6 }, { x: 0.1 }], 'text left text2 right'],
  ])('puts a text %s where it can be read', async (_where, before, texts, after) => {
    const create = (id: string) => {
      // Locked, the sticker is no part of the area, so the layout neither looks for a place for it
      // nor takes it off. It only serves to show where a text lands among other things in the
      // stack.
      if (id === 'sticker') return Object.assign(new ClipartData(), { state: SlideCompState.LOCKED });
      return id.startsWith('text') ? new VarnelLabelData() : photo(id);
    };
    const book = createBook(before.split(' ').map((id) => Object.assign(create(id), { id })));
    const photoPlaces = { left: 0, right: 0.5 };
    const photos = before.split(' ').flatMap((id) => {
      const x = photoPlaces[id as keyof typeof photoPlaces];
      // The left photo has an x of 0, so the check is for undefined and not for a falsy value;
      // texts and the sticker get no photo place this way.
      return x === undefined ? [] : place('contentImage', x, { y: 0, width: 0.5, height: 0.5 });
    });
    // The place is 0.2 wide and now 0.1 high, so with x at 0.4 a text spans 0.4 to 0.6 and crosses
    // the line between the photos at 0.5.
    const labels = texts.map((fields) => place('varnelLabel', 0, { height: 0.1, ...fields }));
    const { components } = await apply(book, [...photos, ...labels]);
    // For two texts on the left photo, the stack "text text2 left right" first becomes "text2 left
    // text right", as the text moves to index 2. The second text then has to go to index 2 as
    // well, which pushes the first one down to 1 and restores their order. A text beside the
    // photos is carried along in the same way when one below it was lifted.
    expect(components.map(({ id }) => id).join(' ')).toBe(after);
  });

  // From the lowest to the topmost. The photo gets the left half of the page, and a new one the right half.
  test.each([
    ['under the new photo when words lie on it', 'photo card words', 'photo card new words'],
    ['under both photos when it lay beside the old one', 'photo picture', 'picture photo new'],
    ['under both photos when it lay on the old one, and words on it', 'photo caption words', 'caption photo new words'],
    ['on top when it lay on the old photo', 'photo tape', 'photo new tape'],
    ['on top when it framed the old photo, with words on it', 'photo frame words', 'photo new frame words'],
    ['on top of the old photo when it hides little of it', 'photo star', 'photo new star'],
    ['under the new photos when there was none', 'star', 'star new new'],
  ])('leaves what is locked %s', async (_where, before, after) => {
    const state = SlideCompState.LOCKED;
    // The old photo is a strip from 0 to 0.2. Picture and card begin beside it, while tape,
    // caption and frame reach over it. The layout widens it to 0.5, so the star at 0.3 lies on it
    // only afterwards. Changing one of these numbers can turn a case into another one.
    const kinds: Record<string, () => CompData> = {
      photo: () => photo('photo', { width: 0.2, height: 1 }),
      words: () => Object.assign(new VarnelLabelData(), { x: 0.3, y: 0.4, width: 0.5, height: 0.1 }),
      card: () => Object.assign(new RoundedRectangleData(), { state, x: 0.5, width: 0.5, height: 1 }),
      picture: () => photo('', { state, fileData: new FileData('', 'themePhoto'), x: 0.2, width: 0.8, height: 1 }),
      frame: () => Object.assign(new ClipartData(), { state, width: 1, height: 1 }),
      tape: () => Object.assign(new ClipartData(), { state, x: 0.1, width: 0.7, height: 0.1 }),
      caption: () => Object.assign(new RoundedRectangleData(), { state, x: 0.1, y: 0.4, width: 0.7, height: 0.1 }),
      star: () => Object.assign(new ClipartData(), { state, x: 0.3, y: 0.7, width: 0.1, height: 0.1 }),
    };
    const book = createBook(before.split(' ').map((id) => Object.assign(kinds[id]!(), { id })));
    const halves = [0, 0.5].map((x) => place('contentImage', x, { y: 0, width: 0.5, height: 1 }));
    // A place for a text is given only where there are words. Without it they would be taken off,
    // and in the other cases it would add a text that the expected stack doesn't have.
    const texts = before.includes('words') ? [place('varnelLabel', 0.3)] : [];
    const { components } = await apply(book, [...halves, ...texts]);
    // Slots that the layout adds have generated ids, which don't occur in the stack's description
    // and so read as "new".
    expect(components.map(({ id }) => (before.includes(id) ? id : 'new')).join(' ')).toBe(after);
  });

  test('leaves a picture on the card that it lies on, also when both go under new photos', async () => {
    const state = SlideCompState.LOCKED;
    const card = Object.assign(new RoundedRectangleData(), { id: 'card', state, x: 0.75, width: 0.25, height: 1 });
    const star = Object.assign(new ClipartData(), { id: 'star', state, x: 0.7, y: 0.3, width: 0.1, height: 0.1 });
    const book = createBook([photo('left'), card, star], WorkspaceSplit.HORIZONTAL);
    // The card is under the second one only.
    const halves = [0, 0.5].map((x) => place('contentImage', x, { y: 0, width: 0.5, height: 1 }));
    // On the right page the halves become 0.5 to 0.75 and 0.75 to 1 of the slide. The star spans
    // 0.7 to 0.8, so it touches both slots, while its card lies under one; they must still move as
    // a pair.
    const { components } = await apply(book, halves, { part: WorkspacePart.SECONDARY });
    expect(components.slice(0, 3).map(({ id }) => id)).toEqual(['left', 'card', 'star']);
  });

  test('for one page leaves a ribbon over both on the photos of the other one', async () => {
    const ribbon = Object.assign(new ClipartData(), {
      id: 'ribbon',
      state: SlideCompState.LOCKED,
      width: 1,
      height: 0.1,
    });
    const words = Object.assign(new VarnelLabelData(), { id: 'words', x: 0.6, y: 0.7, width: 0.3, height: 0.1 });
    const book = createBook([photo('a'), photo('b', { x: 0.25 }), words, ribbon], WorkspaceSplit.HORIZONTAL);
    const places = [0, 0.5].map((x) => place('contentImage', x, { y: 0, width: 0.5, height: 1 }));
    // On the right page this gives x 0.5 + 0.2 × 0.5 = 0.6 and a width of 0.3, just where the
    // words lie already. What changes is the two new photos, which must slip in between the ribbon
    // and the words.
    const text = place('varnelLabel', 0.2, { y: 0.7, width: 0.6, height: 0.1 });
    const { components } = await apply(book, [...places, text], { part: WorkspacePart.SECONDARY });
    const ids = components.map(({ id }) => id);
    expect(ids).toEqual(['a', 'b', 'ribbon', expect.any(String), expect.any(String), 'words']);
  });

  test('gives texts its look, and fonts that the app lacks give way', async () => {
    const style = { font: 'Lato', bold: true, italic: false, underline: true, color: 0xff, fontSize: 20 };
    const places = [
      place('varnelLabel', 0, { ...style, verticalAlign: 'middle' }),
      place('VarnelLabelData', 0.5, { ...style, font: 'Gone', verticalAlign: 'bottom' }),
    ];
    const text = Object.assign(new VarnelLabelData(), { text: 'Summer' });
    // The page is 1.5 times as large as the one the layout was drawn on, so the font size grows
    // from 20 to 30. The second place has no text to take, so a new and empty one fills it.
    const { components } = await apply(createBook([text]), places, { originalDiagonalLength: DIAGONAL / 1.5 });
    expect(components[0]).toMatchObject({ ...style, text: 'Summer', fontSize: expect.closeTo(30, 4) });
    expect(components[1]).toMatchObject({ font: 'Allura', bold: false, text: '' });
    // They are shown so, whatever the layout says.
    expect(components.map((label) => (label as VarnelLabelData).verticalAlign)).toEqual(['top', 'top']);

    // A diagonal of 0 makes the scale infinite; `initialize` then falls back to 1 and the size
    // stays 20. The same text can go into a second book, since the first application changed only
    // a clone.
    const unscaled = await apply(createBook([text]), places, { originalDiagonalLength: 0 });
    expect(unscaled.components[0]).toMatchObject({ fontSize: 20 });
  });

  test('without a colour leaves texts theirs, and new ones take that of the others', async () => {
    const text = Object.assign(new VarnelLabelData(), { color: 0xffeedd });
    const places = [place('varnelLabel', 0), place('varnelLabel', 0.5)];
    const colorsOf = async (book: EditorSegments) =>
      (await apply(book, places)).components.map((component) => (component as VarnelLabelData).color);
    expect(await colorsOf(createBook([text]))).toEqual([0xffeedd, 0xffeedd]);
    const book = createBook([]);
    // The slide itself has no text here, so the colour has to come from another slide of the book.
    // With no text anywhere, as in the last case, new ones keep their default.
    book.presentation.slides.get(1)!.components.push(text);
    expect(await colorsOf(book)).toEqual([0xffeedd, 0xffeedd]);
    expect(await colorsOf(createBook([]))).toEqual([0, 0]);
  });

  test('for one page leaves the other one and what is locked alone', async () => {
    const locked = photo('locked', { x: 0.6, state: SlideCompState.LOCKED });
    const book = createBook([photo('left'), locked, photo('right', { x: 0.7 })], WorkspaceSplit.HORIZONTAL);
    // A place can be pinned to an edge in millimetres, and that wins over its x of 0. The slide is
    // 200 mm wide, so 5 mm from the right page's trimmed left edge is 0.5 + 5 / 200 = 0.525.
    const pinned = {
      __type: 'EdgeMetricDimensions',
      workspacePart: 'both',
      horizontalEdges: [{ __type: 'MetricEdge', name: 'left', value: 5, unit: 'mm', box: 'trimBox' }],
      verticalEdges: [],
    };
    const places = [place('contentImage', 0.5), place('contentImage', 0, { edgeDimensions: pinned })];
    const { components } = await apply(book, places, { part: WorkspacePart.SECONDARY });
    expect(components.map((component) => [component.id, ...placeOf(component)])).toEqual([
      ['left', 0, 0, 0.2, 0.2],
      ['locked', 0.6, 0, 0.2, 0.2],
      [expect.any(String), 0.75, 0.1, 0.1, 0.4],
      ['right', 0.525, 0.1, 0.1, 0.4],
    ]);
    // The pinned edge serves only to work out the place and must not stay on the component.
    expect(components[3]!.edgeDimensions).toBeNull();
  });

  test.each([
    [WorkspacePart.PRIMARY, [0.05, 0.1, 0.1, 0.4], [0.5, -0.05, 0.525, 1.1]],
    [WorkspacePart.SECONDARY, [0.55, 0.1, 0.1, 0.4], [-0.025, -0.05, 0.525, 1.1]],
  ])(
    'for the %s page takes the photo that fills both, and leaves an empty slot on the other',
    async (part, ...places) => {
      const wide = photo('wide', { width: 1, height: 1, coordinateType: 'bleedBox' });
      // They reach over the fold no further than the lab may cut.
      const neighbours = [photo('left', { x: 0.325 }), photo('right', { x: 0.475 })];
      // With a bleed of 5 mm a photo counts as lying on both pages from 5.1 mm over the fold. The
      // left neighbour spans 65 to 105 mm and the right one 95 to 135 mm, so each reaches over by
      // 5 mm and stays with its page.
      const book = createBook([wide, ...neighbours], WorkspaceSplit.HORIZONTAL, 5);
      const { components } = await apply(book, [place('contentImage', 0.1), place('contentImage', 0.5)], { part });
      // The empty slot goes in directly above the photo it stands for, so the two are the lowest
      // components. It fills the other page up to the bleed: 105 of 200 mm is 0.525, and 110 of
      // 100 mm is 1.1.
      const [taken, left] = components;
      expect([taken!.id, taken!.coordinateType, left!.isEmpty()]).toEqual(['wide', 'contentBox', true]);
      expect([taken!, left!].map(placeOf)).toEqual(places);
      // The neighbour on the page that gets the layout takes the second place and shrinks to a
      // width of 0.1, so the width of 0.2 finds the one left alone.
      const untouched = part === WorkspacePart.PRIMARY ? 'right' : 'left';
      expect(components.filter(({ width }) => width === 0.2).map(({ id }) => id)).toEqual([untouched]);
    },
  );

  test('for one page leaves the other one a photo that reaches over the fold by less than a tenth', async () => {
    // The photo spans 17 to 107 mm. Its 7 mm over the fold are more than the bleed allows for, but
    // only about 8 % of its 90 mm, so the share decides and the right page gets a new slot.
    const book = createBook([photo('left', { x: 0.085, width: 0.45 })], WorkspaceSplit.HORIZONTAL, 5);
    const { components } = await apply(book, [place('contentImage', 0.1)], { part: WorkspacePart.SECONDARY });
    expect(components.map(placeOf)).toEqual([
      [0.085, 0, 0.45, 0.2],
      [0.55, 0.1, 0.1, 0.4],
    ]);
  });

  test('for one page leaves the other one the photo that fills both when it has no room for it', async () => {
    const onRemove = vi.fn<(component: CompData) => void>();
    const wide = photo('wide', { width: 1, height: 1, rotation: 1, coordinateType: 'bleedBox', imageRotated: 1 });
    const book = createBook([photo('own'), wide], WorkspaceSplit.HORIZONTAL);
    // Two photos compete for one place. The one on the fold gives way first, although it lies
    // higher, because it can live on in the slot on the other page. The slide loses nothing, so
    // nothing may be reported.
    const { components } = await apply(book, [place('contentImage', 0)], { part: WorkspacePart.PRIMARY, onRemove });
    expect(components.map(({ id, x }) => [id, x])).toEqual([
      ['own', 0],
      ['wide', 0.5],
    ]);
    // The photo takes over the slot's rotation of 0, while the turn of the image inside its frame
    // has to survive.
    const { imageRect, ...kept } = components[1] as ContentImageData;
    expect(kept).toMatchObject({ rotation: 0, imageRotated: 1, fileData: { id: 'wide' } });
    expect((imageRect.width * 3000) / (imageRect.height * 4000)).toBeCloseTo(1, 1);
    expect(onRemove).not.toHaveBeenCalled();
  });

  test.each([WorkspacePart.PRIMARY, WorkspacePart.SECONDARY])(
    'for the %s page keeps its heading the heading',
    async (part) => {
      const texts = [0, 0.5].map((x) => Object.assign(new VarnelLabelData(), { x, width: 0.4, text: 'Summer' }));
      const book = createBook(texts, WorkspaceSplit.HORIZONTAL);
      const places = [place('varnelLabel', 0), place('varnelLabel', 0, { y: 0.8 })];
      const { components } = await apply(book, places, { part });
      // The new text goes above the page's own first text, which therefore still comes first and
      // gets the upper place. Going by the slide's first text would fail for the right page: the
      // new one would land below its heading. The other page's text has a y of 0 and can't be
      // found here.
      const text = components.find(({ y }) => y === 0.1);
      expect(text).toMatchObject({ text: 'Summer' });
    },
  );

  test.each([WorkspacePart.PRIMARY, WorkspacePart.SECONDARY])(
    'for the %s page of a cover leaves the words and pictures on its spine alone',
    async (part) => {
      const book = await createSampleProject('yearbook');
      const { id, components } = book.presentation.slides.get(0)!;
      const { width } = WorkspacePageUtil.getWorkspacePage(0, book)!.contentRectMM!;
      // Half a millimetre off the middle, to the side of the page that gets the layout.
      const middle = 0.5 + (part === WorkspacePart.PRIMARY ? -0.5 : 0.5) / width;
      const words = { x: middle + 2 / width, y: 0.2, width: 0.3, height: 0.01, rotation: 90 };
      const spine = [
        Object.assign(new VarnelLabelData(), words),
        Object.assign(new ClipartData(), { x: middle - 1 / width, width: 2 / width, height: 0.001 }),
      ];
      // Its centre lies a hair left of the middle, so it belongs to the left page. It is centred
      // on the spine but much wider than that and not upright, so it must not pass for spine text.
      const title = Object.assign(new VarnelLabelData(), { id: 'title', x: 0.1, width: 0.8 - 1e-9, height: 0.1 });
      components.push(...spine, title);
      const before = JSON.stringify(spine);
      const applier = new LayoutApplier(book, id, part, () => {});
      // An empty list is valid and clears the page, so whatever survives does so because it
      // belongs to the spine or to the other page.
      await applier.initialize(JSON.stringify({ components: [], originalDiagonalLength: DIAGONAL }));
      const { components: after } = applier.apply().presentation.slides.get(0)!;
      // Comparing the whole JSON catches a change to any stored field, not just a removal.
      expect(JSON.stringify(after.filter((component) => spine.some((other) => other.id === component.id)))).toBe(
        before,
      );
      expect(after.some((component) => component.id === 'title')).toBe(part === WorkspacePart.SECONDARY);
    },
  );

  test('leaves a photo on a canvas enough to go round the edges, wherever it lay before', async () => {
    const canvas = await createSampleProject('canvas');
    const slide = canvas.presentation.slides.get(0)!;
    // It starts out at the right edge and has to fill the page. `fit` moves it before it resizes
    // it, because the crop is worked out from where the slot lies at that moment.
    const kept = photo('kept', { x: 0.6, width: 0.4, height: 1 });
    slide.components.push(kept);
    const applier = new LayoutApplier(canvas, slide.id, WorkspacePart.BOTH, () => {});
    const wholePage = place('contentImage', 0, { y: 0, width: 1, height: 1 });
    await applier.initialize(JSON.stringify({ components: [wholePage], originalDiagonalLength: DIAGONAL }));
    const [slot] = applier.apply().presentation.slides.get(0)!.components as Iterable<ContentImageData>;
    const { x, y, width, height } = slot!.imageRect;
    // The page has 400 × 300 mm and 40 mm more on each side.
    expect(Math.min(x - width * 0.1, y - (height * 40) / 300)).toBeGreaterThan(-1e-9);
    expect(slot!.id).toBe('kept');
  });

  test('for the cover of a book that has grown begins where the spine ends by now', async () => {
    const book = await createSampleProject('yearbook');
    const { slides } = book.presentation;
    // More pages make a thicker spine, and nothing measures it again until `apply` does. That has
    // to happen before the area works out its page, or the slot would begin where the old spine
    // ended.
    for (let i = 0; i < 10; i += 1) slides.push(new SlideData());
    const { id } = slides.get(0)!;
    const applier = new LayoutApplier(book, id, WorkspacePart.SECONDARY, () => {});
    const wholePage = place('contentImage', 0, { width: 1 });
    await applier.initialize(JSON.stringify({ components: [wholePage], originalDiagonalLength: DIAGONAL }));
    const slots = applier.apply().presentation.slides.get(0)!.getAllComponentOfType(SlideCompType.CONTENT_IMAGE);
    const { width } = WorkspacePageUtil.getWorkspacePage(0, book)!.contentRectMM!;
    const halfSpine = SpineUtil.calculateCoverSpineWidthMM(false, book) / 2;
    expect(slots.map(({ x }) => x * width)).toContainEqual(expect.closeTo(width / 2 + halfSpine, 5));
  });

  test('can’t take a barcode off, yet says that it has no place for it', async () => {
    const onRemove = vi.fn<(component: CompData) => void>();
    const { components } = await apply(createBook([new BarcodeData()]), [], { onRemove });
    expect(components.map(({ type }) => type)).toEqual(['barcode']);
    // The callback gets the barcode although it is still on the slide, so a caller can't take a
    // report as proof that the component is gone.
    expect(onRemove).toHaveBeenCalledWith(components[0]);
  });

  test('keeps and lifts what the product wants kept and on top, and leaves out kinds that can’t be built', async () => {
    SM.settings.keepComponentsTypesOnLayoutApply = [SlideCompType.CONTENT_IMAGE];
    SM.settings.bringOnTopComponentTypesOnLayoutApply = [SlideCompType.VARNEL_LABEL];
    const book = createBook([new VarnelLabelData(), photo('a'), photo('b')]);
    const places = [place('contentVideo', 0), place('varnelLabel', 0), place('contentImage', 0.5)];
    const { components } = await apply(book, places);
    // One place for two photos: the first moves to 0.5, and the second is surplus but kept, so it
    // stays at 0. The video's place yields nothing, as there is no class to build one from.
    expect(components.map(({ type, x }) => [type, x])).toEqual([
      ['contentImage', 0.5],
      ['contentImage', 0],
      ['varnelLabel', 0],
    ]);
  });

  test('that fails on the way leaves the book as it was, and no photo is reported as removed', async () => {
    const book = createBook([photo('a'), photo('b'), new VarnelLabelData()]);
    const before = JSON.stringify(book.presentation);
    const onRemove = vi.fn<(component: CompData) => void>();
    // This step comes after the surplus photo was taken off the clone and before the removals are
    // reported, so a failure here would show both a change to the given book and a report sent too
    // early.
    vi.spyOn(ContentImageActions, 'clearFrameAndMask').mockImplementationOnce(() => {
      throw new Error('broken');
    });
    await expect(apply(book, [place('contentImage', 0)], { onRemove })).rejects.toThrow('broken');
    const applier = new LayoutApplier(book, 'slide0', WorkspacePart.BOTH, onRemove);
    await expect(applier.initialize('{}')).rejects.toThrow('The layout has no list of components');
    await expect(applier.initialize('<html>')).rejects.toThrow(SyntaxError);

    // The mock throws only once, so this application succeeds and clears the slide of the clone.
    // The book must come through that unchanged, too. No callback is passed here, so the spy still
    // tells about the failed attempts alone.
    await apply(book, []);
    expect(JSON.stringify(book.presentation)).toBe(before);
    expect(onRemove).not.toHaveBeenCalled();
  });
});
