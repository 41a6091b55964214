/*
 * Tests how a Slide reads a SlideData document, changes its content and writes it back. Most
 * slides come from createSlide, which sets up a theme, three layouts and one workspace, and hands
 * back the document together with the slide, because toServerJSON writes into that very object.
 * The tests then compare the slide's getters with the written document. The canvas test builds a
 * host of its own, since it needs two pages of different size.
 */
import { expect, test } from 'vitest';
import { BindArray } from '@/engine/base/BindArray';
import { ProductType } from '@/engine/constants/ProductType';
import { SlideCompState } from '@/engine/constants/SlideCompState';
import { SlideLayoutMode } from '@/engine/constants/SlideLayoutMode';
import { WorkspaceSplit } from '@/engine/constants/WorkspaceSplit';
import { sampleSegments, sampleWorkspace } from '@/engine/geometry/sampleSegments';
import { ColoredRectData } from '@/engine/model/document/ColoredRectData';
import type { CompData } from '@/engine/model/document/CompData';
import { ContentImageData } from '@/engine/model/document/ContentImageData';
import { EllipseData } from '@/engine/model/document/EllipseData';
import { SlideData } from '@/engine/model/document/SlideData';
import { VarnelLabelData } from '@/engine/model/document/VarnelLabelData';
import { AssetTagData } from '@/engine/model/project/AssetTagData';
import { FileData } from '@/engine/model/project/FileData';
import { ThemeData } from '@/engine/model/project/ThemeData';
import type { LayoutAsset } from './LayoutAsset';
import { sampleEditor, samplePhoto } from './sampleEditor';
import { Slide } from './Slide';

/**
 * The id doubles as the id of the file, so one string names both the slot and its photo. Width and
 * height are shares, not millimetres: the shape on paper depends on the page.
 */
const slot = (id: string, x = 0) =>
  Object.assign(new ContentImageData(), { id, x, width: 0.3, height: 0.3, fileData: new FileData(id, 'userMedia') });
const text = (id: string) => Object.assign(new VarnelLabelData(), { id, text: 'Hello' });

/**
 * The fields are assigned last, so a test can override the id, the components or the layout mode
 * of the document.
 */
function createSlide(
  components: CompData[],
  fields: Partial<SlideData> = {},
  familyId = '',
  splitType: WorkspaceSplit = WorkspaceSplit.HORIZONTAL,
) {
  const theme = new ThemeData();
  for (const id of ['a', 'b', 'c']) theme.layoutTags.push(Object.assign(new AssetTagData(), { id, name: id }));
  const workspace = sampleWorkspace({ width: 200, height: 300 }, { splitType });
  const params = { coverWorkspace: workspace, blockWorkspace: workspace, blockTheme: theme };
  const segments = sampleSegments(params, { productType: ProductType.PHOTOBOOK });
  // Must be set before the slide is made: its constructor reads the family's id to preset the
  // layout tags.
  segments.productFamily.id = familyId;
  const { host } = sampleEditor(segments);
  // Tag 'a' occurs only on a full spread, 'b' and 'c' only on single pages, so the tags on offer
  // tell which layout mode was used. The cast lets the layouts carry just the fields that Slide
  // reads.
  const layouts = [
    { id: '1', tags: ['b'], layoutType: 'singlePage' },
    { id: '2', tags: ['a'], layoutType: 'fullSpread' },
    { id: '3', tags: ['b', 'c'], layoutType: 'singlePage' },
  ] as unknown as LayoutAsset[];
  const document = Object.assign(new SlideData(), { id: 'slide', components: new BindArray(components) }, fields);
  return { slide: new Slide({ ...host, assets: { layouts } }, document, 1), document };
}

test('what the editor does not draw stays in its place', () => {
  // These go to places 0, 2 and 5: the start, the middle and the end. On writing they are spliced
  // back in rising order; inserting the last one first would shift it when the others follow.
  const [below, between, above] = [1, 2, 3].map(() => new ColoredRectData());
  const components = [below!, slot('first'), between!, new EllipseData(), slot('second'), above!];
  const { slide, document } = createSlide(components);
  expect(slide.imageSlots.map(({ id }) => id)).toEqual(['first', 'second']);
  // The slide writes into the document itself, so comparing the object with itself later would
  // prove nothing. The string keeps its earlier state.
  const before = JSON.stringify(document);
  expect(slide.toServerJSON()).toBe(document);
  expect(document.components.toArray()).toEqual(components);
  expect(JSON.stringify(document)).toBe(before);
});

test('a copy holds only what the design brings, and shares no id with its slide', () => {
  // The repository decides what a copy keeps: a theme photo stays, while the slot with the
  // 'userMedia' file is emptied.
  const sky = Object.assign(slot('sky'), { fileData: new FileData('sky', 'themePhoto') });
  // A locked text isn't editable, so clone leaves its words alone.
  const motto = Object.assign(text('motto'), { state: SlideCompState.LOCKED });
  const { slide, document } = createSlide([sky, slot('photo'), new ColoredRectData(), text('text'), motto]);
  const copy = slide.clone();
  expect(copy.imageSlots.map(({ source }) => source?.id)).toEqual(['sky', undefined]);
  expect(copy.texts.map(({ value }) => value)).toEqual(['', 'Hello']);
  // Emptying the copy must not reach the original, which still has its one customer photo and its
  // text.
  expect([slide.customerPhotoCount, slide.texts[0]!.value]).toEqual([1, 'Hello']);
  const written = copy.toServerJSON();
  const ids = [written, document].flatMap(({ id, components, background }) => [
    id,
    ...components.pluck('id'),
    ...background.getAllBackgroundImages().map((image) => image.id),
  ]);
  // Two documents with 8 ids each: the slide, its 5 components and 2 background images. The
  // rectangle counts too, although it isn't drawn. One shared id would make the set smaller.
  expect(new Set(ids).size).toBe(16);
});

test('a photo has the shape of its slot on each piece of a canvas', () => {
  const workspace = sampleWorkspace({ width: 300, height: 300 }, { pageCount: 2 });
  const [, second] = workspace.pages;
  Object.assign(second!, { width: 200, height: 600 }).initSizeRects(workspace.splitType, 254);
  const segments = sampleSegments({ workspace }, { productType: ProductType.CANVAS });
  const { host } = sampleEditor(segments, { photos: [samplePhoto('photo', [3000, 3000])] });
  host.projectPhotos.add('photo');
  const crops = [0, 1].map((index) => {
    // The index picks the piece of the canvas, and with it the page that gives the slot its shape.
    const slide = new Slide(host, Object.assign(new SlideData(), { components: new BindArray([slot('a')]) }), index);
    slide.imageSlots[0]!.updateSource('photo');
    return slide.imageSlots[0]!.imageRect.width;
  });
  // Equal shares of both pages give different shapes. On 300 by 300 the slot is square and shows
  // the whole width of the square photo; on 200 by 600 it is 60 by 180, so a third of the width is
  // left.
  expect(crops).toEqual([1, expect.closeTo(1 / 3, 9)]);
});

test('a new document replaces the components, and the slide stays the same', () => {
  const { slide } = createSlide([slot('old')]);
  // The second slide is made only for its document. That document's id 'other' must not replace
  // 'slide', by which the parameters are looked up.
  slide.updateFromJSON(createSlide([text('new')], { id: 'other', layoutMode: 'fullSpread' }).document);
  expect([slide.id, slide.index, slide.layoutMode, slide.components.map(({ id }) => id)]).toEqual([
    'slide',
    1,
    'fullSpread',
    ['new'],
  ]);
});

test('a page offers the layouts of its tag, for its own mode', () => {
  const { slide } = createSlide([]);
  expect(slide.layoutTags.map(({ id }) => id)).toEqual(['b', 'c']);
  // Nothing has been chosen yet, so the first tag on offer is the answer.
  expect(slide.getSelectedLayoutTagId('right')).toBe('b');
  slide.setSelectedLayoutTagId('c', 'right');
  // On single pages the right side has a tag id of its own, so the left one still falls back to
  // 'b'.
  expect([slide.getSelectedLayoutTagId('left'), slide.getSelectedLayoutTagId('right')]).toEqual(['b', 'c']);
  expect(slide.getLayoutAssetsForSelectedTagForPage('right').map(({ id }) => id)).toEqual(['3']);

  const spread = createSlide([], { layoutMode: SlideLayoutMode.FULL_SPREAD }).slide;
  // A full spread has one choice for both sides: what is set for the right is stored as the
  // primary tag and read back for the left.
  spread.setSelectedLayoutTagId('a', 'right');
  expect(spread.getSelectedLayoutTagId('left')).toBe('a');
  expect(spread.toServerJSON().slideLayoutExtraData).toMatchObject({
    primaryLayoutTagId: 'a',
    secondaryLayoutTagId: '',
  });
});

test('slides begin with the layouts for their number of photos, where the family has such', () => {
  // Each slot is 0.3 wide: 'a' lies in the left half, 'b' and 'c' in the right, and 'd' runs from
  // 0.3 to 0.6 across the middle. A slot on both pages counts for each, which makes 2 on the left
  // and 3 on the right.
  const photos = [slot('a'), slot('b', 0.6), slot('c', 0.6), slot('d', 0.3)];
  const pages = createSlide(photos, {}, '14').slide;
  expect(pages.toServerJSON().slideLayoutExtraData).toMatchObject({
    primaryLayoutTagId: '695',
    secondaryLayoutTagId: '696',
  });
  // Its theme has no such layouts.
  expect(pages.getLayoutAssetsForSelectedTagForPage('left').map(({ id }) => id)).toEqual(['1', '3']);
  const spread = createSlide(photos, { layoutMode: SlideLayoutMode.FULL_SPREAD }, '14').slide;
  expect(spread.toServerJSON().slideLayoutExtraData.primaryLayoutTagId).toBe('696');
  // Without a split there are no halves to tell apart, so all 4 photos count together.
  const single = createSlide(photos, { layoutMode: SlideLayoutMode.FULL_SPREAD }, '14', WorkspaceSplit.JOINED).slide;
  expect(single.toServerJSON().slideLayoutExtraData.primaryLayoutTagId).toBe('697');
});

test('a new slide is white and empty', () => {
  const { slide } = createSlide([]);
  const fresh = new Slide(slide.editorStore);
  expect([fresh.components, fresh.quantity, fresh.background.secondary]).toEqual([[], 0, null]);
  // A precision of -4 allows a difference of less than 5000 milliseconds, enough for the time
  // between making the slide and this check.
  expect(fresh.toServerJSON()).toMatchObject({
    id: fresh.id,
    background: { primary: { backgroundColor: 0xffffff } },
    creationTime: expect.closeTo(Date.now(), -4),
  });
});
