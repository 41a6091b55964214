/*
 * Checks how photo frames are scored, handed out to the slots of a page and applied to a finished
 * collage. The first groups feed hand-made ornaments to SmartOrnamentData and SmartWorkspaceData,
 * while the later ones go through prepare, which reads a sample theme and lays a collage over its
 * left half. LayoutPostCreationEditor changes that collage in place, so the assertions look at the
 * very slots and rect that went in. The frame catalogue in SM.assets is shared state, so a test
 * that needs a frame image calls addFrame before anything looks it up.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { AssetsModel } from '@/engine/assets/AssetsModel';
import { AFRect } from '@/engine/base/AFRect';
import { randomSource } from '@/engine/base/randomSource';
import { SG } from '@/engine/base/SG';
import { YolEditorEventLogger } from '@/engine/base/YolEditorEventLogger';
import type { CompData } from '@/engine/model/document/CompData';
import type { ContentImageData } from '@/engine/model/document/ContentImageData';
import { SimpleFrameData } from '@/engine/model/document/SimpleFrameData';
import { SM } from '@/engine/settings/SM';
import { ContentImagesBoundingRectCreatorOptions } from '@/engine/smart/pages/ContentImagesBoundingRectCreatorOptions';
import { photoSlot, sampleTheme, textLabel } from '@/engine/smart/pages/sampleTheme';
import { SmartThemePagesProvider } from '@/engine/smart/pages/SmartThemePagesProvider';
import type { ContentImageOrnament } from '@/engine/smart/records/ContentImageOrnament';
import { ThemePageType } from '@/engine/smart/records/ThemePageType';
import { LayoutOrnamentsFitCalculator } from './LayoutOrnamentsFitCalculator';
import { LayoutPostCreationEditor } from './LayoutPostCreationEditor';
import { addFrame, sampleLayout, sampleOrnament } from './sampleLayouts';
import { SmartOrnamentData, WORST_SCORE } from './SmartOrnamentData';
import { SmartWorkspaceData } from './SmartWorkspaceData';

beforeEach(() => {
  // addFrame pushes into this catalogue, so without a new one the frames of one test would still
  // be found by the next.
  SM.assets = new AssetsModel();
  SG.smartThemePageProvider = undefined;
});
afterEach(() => vi.restoreAllMocks());

/**
 * Makes a new SimpleFrameData on each call, so that no two slots share one frame object.
 */
const framed = (sizeInMM: number) => ({ simpleFrame: Object.assign(new SimpleFrameData(), { sizeInMM }) });
const book = sampleTheme([], [], [], []);

describe('an ornament', () => {
  test('knows its frame', () => {
    // At 254 dpi a millimetre is 10 pixels, so the 2 mm frame adds 20 to the slot's 1000: one
    // border's width, not two.
    expect(new SmartOrnamentData(sampleOrnament({ sizeInMM: 2 }))).toMatchObject({
      framePhotoGapMM: 2,
      emptyOrnament: false,
      size: { width: expect.closeTo(1020, 3) as number },
    });
    addFrame('wood', 60);
    // 60 pixels measure 10.16 mm at 150 dpi; at the ornament's own 254 dpi they would be only 6
    // mm.
    expect(new SmartOrnamentData(sampleOrnament({ bitmapFrameId: 'wood' })).framePhotoGapMM).toBeCloseTo(10.16);
    expect(() => new SmartOrnamentData(sampleOrnament({ bitmapFrameId: 'lost' }))).toThrow('Frame not found');
  });

  test('suits large slots of its own size, and other proportions', () => {
    // A page is 2000 pixels wide and high.
    const rate = (ornament: ContentImageOrnament, width: number, height: number) =>
      new SmartOrnamentData(ornament).getFrameScoreForContentImage(photoSlot(0, 0, width, height), 2, book);
    // The frame must be thicker than 0, or the ornament gets WORST_SCORE as in the last case. This
    // one is too thin to move the rounded scores.
    const square = sampleOrnament({ sizeInMM: 0.0001 });
    // Half of a 2000 pixel page is 1000, exactly the ornament's 1000 × 1000. A quarter is 500 ×
    // 500, which has the same proportions but scores about 0.
    expect(rate(square, 0.5, 0.5)).toBeCloseTo(2000, 0);
    expect(rate(square, 0.25, 0.25)).toBeCloseTo(0, 0);
    expect(rate(square, 0.5, 0.25)).toBeCloseTo(1000 + 500, 0);
    expect(rate(sampleOrnament({}), 0.5, 0.5)).toBe(WORST_SCORE);
  });
});

describe('the ornaments of a page', () => {
  const workspaceSizePx = { width: 2000, height: 2000 };
  const choose = (ornaments: ContentImageOrnament[], slots: ContentImageData[]) =>
    new SmartWorkspaceData({
      ornaments: ornaments.map((ornament) => new SmartOrnamentData(ornament)),
      workspaceName: 'primaryWorkspaceContentImagesRect',
      workspaceSizePx,
    }).getBestOrnamentsForCids(slots, 2, book);
  const slots = (count: number, side = 0.5) => Array.from({ length: count }, () => photoSlot(0, 0, side, side));

  test('go to one slot each, as far as they last', () => {
    const ornaments = [1, 2, 3].map((sizeInMM) => sampleOrnament({ sizeInMM }));
    const chosen = choose(ornaments, slots(5));
    // Compared as sets, because the order of the ornaments is left open. The length below then
    // proves that none is used twice and that two of the five slots go without.
    expect(new Set(chosen)).toEqual(new Set(ornaments));
    expect(chosen).toHaveLength(3);
  });

  test('are given to none when one slot is too small for all of them', () => {
    // 20 mm are 200 pixels at 254 dpi. The slots are 1800 and 1000 pixels wide, so two such
    // borders take 400 from either, which weighs far more on the smaller one.
    const thick = sampleOrnament({ sizeInMM: 20 });
    expect(choose([thick, thick], [...slots(1, 0.9), ...slots(1, 0.5)])).toEqual([]);
    expect(choose([thick], [...slots(1, 0.9), ...slots(1, 0.5)])).toEqual([thick]);
  });
});

/** Reads a theme whose second spread has these components, and prepares a collage for its left half. */
function prepare(themeComponents: CompData[], collage: CompData[]) {
  const theme = sampleTheme([], [], themeComponents, []);
  const themePageProvider = new SmartThemePagesProvider(new ContentImagesBoundingRectCreatorOptions(), theme);
  const themePage = themePageProvider.getAllThemePages()[2]!;
  const layout = sampleLayout(themePage, collage);
  const params = { stretchSinglePhotoOnEmptyDynamicLayout: true, normalizeFrames: true, addNewFrames: true };
  // A function, so that a test can finish its own changes to the theme page or the catalogue
  // before the editor is built.
  const createEditor = () =>
    new LayoutPostCreationEditor({ ...params, photoDpiWarning: 70, themePageProvider, disableCoverEdition: true });
  // This rect is the same object that sampleLayout puts into the layout's assignment, so ornaments
  // the editor stores there can be read from here.
  return { theme, themePage, layout, createEditor, rect: themePage.primaryWorkspaceContentImagesRect! };
}

/**
 * Two upright photos with 0.1 of the page around and between them. Each call builds new slots,
 * because the editor alters those it is given.
 */
const pair = () => [photoSlot(0.1, 0.1, 0.35, 0.8), photoSlot(0.55, 0.1, 0.35, 0.8)];

describe('editing a collage', () => {
  test('gives each photo a frame of the theme', () => {
    const { theme, layout, createEditor, rect } = prepare(
      [photoSlot(0.05, 0.1, 0.2, 0.3, framed(2)), photoSlot(0.05, 0.5, 0.2, 0.3, framed(3))],
      pair(),
    );
    const editor = createEditor();
    editor.applySlideModifications(layout, theme);
    expect(editor.layoutModified).toBe(true);
    const sizes = rect.contentImagesOrnaments.map((ornament) => ornament?.simpleFrame?.sizeInMM);
    // Either photo may get either frame, so only the set of sizes is compared.
    expect(new Set(sizes)).toEqual(new Set([2, 3]));
  });

  test('shrinks photos whose frame images need room, and keeps their middle', () => {
    addFrame('wood', 60);
    const slot = { bitmapFrameId: 'wood' };
    const collage = pair();
    const { theme, layout, createEditor } = prepare(
      [photoSlot(0.05, 0.1, 0.2, 0.4, slot), photoSlot(0.05, 0.5, 0.2, 0.4, slot)],
      collage,
    );
    createEditor().applySlideModifications(layout, theme);
    // A second call of pair supplies the untouched slots to compare with, since those in collage
    // have been changed by now.
    for (const [index, before] of pair().entries()) {
      const after = collage[index]!;
      expect(after.width).toBeLessThan(before.width);
      expect(after.width).toBeGreaterThan(0);
      // makeRoom takes the border off both ends, which keeps the middle, but lining up the frames
      // afterwards may move a single edge. One digit of precision allows for that, accepting
      // differences below 0.05.
      expect(after.y + after.height / 2).toBeCloseTo(before.y + before.height / 2, 1);
    }
  });

  test('goes on without a frame image that the catalogue lacks', () => {
    // The simple frame remains usable once withoutMissingFrame has dropped the unknown image.
    // Looking that image up in SmartOrnamentData would throw instead, and the failure would show
    // up as a reported event.
    const slot = { bitmapFrameId: 'lost', ...framed(2) };
    const { theme, layout, createEditor } = prepare([photoSlot(0.05, 0.1, 0.3, 0.8, slot)], pair());
    const report = vi.spyOn(YolEditorEventLogger, 'handleEvent');
    createEditor().applySlideModifications(layout, theme);
    expect(report).not.toHaveBeenCalled();
  });

  test('leaves covers alone, and reports what fails', () => {
    const { theme, layout, createEditor, themePage } = prepare([photoSlot(0.1, 0.1, 0.2, 0.3, framed(2))], pair());
    const editor = createEditor();
    const report = vi.spyOn(YolEditorEventLogger, 'handleEvent');
    // A copy takes the cover type, so that the original page can be put back unchanged for the
    // second half.
    layout.themePage = { ...themePage, pageType: ThemePageType.COVER };
    editor.applySlideModifications(layout, theme);
    expect(editor.layoutModified).toBe(false);
    layout.themePage = themePage;
    // Without the content rect the editor fails on an ordinary page. The error must end in a
    // logged event and not reach the caller.
    theme.project.blockWorkspace!.pages.get(0)!.contentRectPX = null;
    editor.applySlideModifications(layout, theme);
    expect(report).toHaveBeenCalledWith(
      expect.objectContaining({ event: '[autocreation] smart LayoutPostCreationEditor error' }),
    );
  });
});

test('one full-page photo changes the frames of its own slide only', () => {
  const ornaments = [1, 2].map((sizeInMM) => sampleOrnament({ sizeInMM }));
  const { theme, layout, themePage } = prepare([photoSlot(0.1, 0.1, 0.2, 0.3)], pair());
  const workspaceOrnamentsData = new Map([['primaryWorkspaceContentImagesRect' as const, ornaments]]);
  const calculator = new LayoutOrnamentsFitCalculator([{ themePageId: themePage.id, workspaceOrnamentsData }]);
  const part = { ...layout.primaryLayoutData, workspaceName: 'primaryWorkspaceContentImagesRect' as const };
  const recommend = (isFullPhoto: boolean) =>
    new Set(calculator.getOrnamentsBestRecommendation(part, themePage, isFullPhoto, theme)).size;
  // The third call repeats the first: the single ornament used for a full-page photo must not
  // stick in the calculator for later slides.
  expect([recommend(false), recommend(true), recommend(false)]).toEqual([2, 1, 2]);
});

test('slots beyond the thick frames of a page get thin ones of other pages', () => {
  addFrame('wood', 60);
  const thick = sampleOrnament({ bitmapFrameId: 'wood' });
  const thin = sampleOrnament({ sizeInMM: 1 });
  const { theme, layout, themePage } = prepare([photoSlot(0.1, 0.1, 0.2, 0.3)], pair());
  const name = 'primaryWorkspaceContentImagesRect' as const;
  const calculator = new LayoutOrnamentsFitCalculator([
    { themePageId: themePage.id, workspaceOrnamentsData: new Map([[name, [thick]]]) },
    { themePageId: 'other', workspaceOrnamentsData: new Map([[name, [thin]]]) },
    { themePageId: themePage.id, workspaceOrnamentsData: new Map([[name, [thin]]]) },
  ]);
  const part = { ...layout.primaryLayoutData, workspaceName: name };
  // Two slots, but one thick ornament: the first slot takes it and the second falls back to a thin
  // one. Both other entries hold the same thin object, so the result doesn't tell which of them
  // supplied it.
  expect(calculator.getOrnamentsBestRecommendation(part, themePage, false, theme)).toEqual([thick, thin]);
});

describe('a lone photo', () => {
  const draw = (chance: number) => vi.spyOn(randomSource, 'random').mockReturnValue(chance);

  /** The photo is square, and so is the page. */
  function stretch(themeComponents: CompData[], collage: CompData[]) {
    const { theme, layout, createEditor } = prepare(themeComponents, collage);
    // The paper reaches 5 mm beyond a spread of two 200 mm pages, from -5 to 405 across and from
    // -5 to 205 down.
    layout.themePage.slide.workspaceBleedBoxMM = new AFRect(-5, -5, 410, 210);
    createEditor().applySlideModifications(layout, theme);
    return layout.primaryLayoutData.layoutAssigment!.singlePhotoStretchedToWholeSlide;
  }

  test('fills its page up to the outer edges of the paper', () => {
    // Even a draw close to 1 leads to stretching here, while the next test keeps the size with a
    // draw of 0.
    draw(0.999);
    const slot = photoSlot(0.1, 0.1, 0.8, 0.8, { rotation: 3 });
    expect(stretch([photoSlot(0.1, 0.1, 0.3, 0.8)], [slot])).toBe(true);
    const edges = [slot.x, slot.y, slot.x + slot.width, slot.y + slot.height].map((edge) => edge.toFixed(6));
    // 5 mm of 200 are 0.025, added on the left, top and bottom. The right edge stops at 1, the
    // fold, where the other page begins.
    expect(edges).toEqual(['-0.025000', '-0.025000', '1.000000', '1.025000']);
    expect(slot.rotation).toBe(0);
  });

  test('keeps its size beside a text, and beside other photos', () => {
    draw(0);
    const theme = [photoSlot(0.1, 0.1, 0.3, 0.8)];
    // The photo already covers the page, so the flag alone shows the decision. The text lies first
    // on the theme page, then in the collage itself.
    expect(stretch([...theme, textLabel(0.1, 0.92)], [photoSlot(0, 0, 1, 1)])).toBe(false);
    expect(stretch(theme, [textLabel(0, 0), photoSlot(0, 0, 1, 1)])).toBe(false);
    expect(stretch(theme, pair())).toBe(false);
  });
});
