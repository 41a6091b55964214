/*
 * Checks how a text's style changes through the actions, which fonts are remembered and when a
 * saved look is offered. Each case builds its own label on a small sample canvas, calls an action
 * with the label's id and reads the fields of the same object afterwards. Settings and assets are
 * shared globals, so they are replaced before each case.
 */
import { beforeEach, describe, expect, test } from 'vitest';
import { AssetsManager } from '@/engine/assets/AssetsManager';
import { AssetsModel } from '@/engine/assets/AssetsModel';
import { SG } from '@/engine/base/SG';
import { UnitsUtil } from '@/engine/base/UnitsUtil';
import { ProductType } from '@/engine/constants/ProductType';
import { sampleSegments, sampleWorkspace } from '@/engine/geometry/sampleSegments';
import { VarnelLabelData } from '@/engine/model/document/VarnelLabelData';
import { ProjectSettingsData } from '@/engine/settings/ProjectSettingsData';
import { SM } from '@/engine/settings/SM';
import { RecentlyUsedFontsActions } from './RecentlyUsedFontsActions';
import { VarnelLabelActions } from './VarnelLabelActions';
import { VarnelLabelPresetsControlUnit } from './VarnelLabelPresetsControlUnit';

// The manager takes the model from SM, so the model has to be replaced first. New project settings
// empty the list of recent fonts, which would otherwise leak from one case into the next.
beforeEach(() => {
  SM.assets = new AssetsModel();
  SM.projectSettings = new ProjectSettingsData();
  SG.assets = new AssetsManager(SM.assets);
});

function createLabel(fields: Partial<VarnelLabelData> = {}) {
  const workspace = sampleWorkspace({ width: 200, height: 300 });
  const segments = sampleSegments({ workspace }, { productType: ProductType.CANVAS });
  const label = Object.assign(new VarnelLabelData(), { font: 'Lato', ...fields });
  // The label goes into the slide's components and into the map by id, because the actions are
  // given an id and then need the slide that holds the label.
  segments.presentation.slides.get(0)!.components.push(label);
  segments.presentation.allCompData.set(label.id, label);
  return { label, segments };
}

const recentFonts = () => SM.projectSettings.recentlyUsedFontsFamily.toArray();

describe('a text', () => {
  test('takes a new font, which is remembered, and drops the style that the font lacks', () => {
    const { label, segments } = createLabel({ bold: true, italic: true });
    VarnelLabelActions.setFontFamily(label.id, 'Lato', segments);
    VarnelLabelActions.setFontFamily(label.id, 'No such font', segments);
    // The font that the text already has and an unknown one are both turned down before anything
    // is remembered.
    expect(recentFonts()).toEqual([]);

    VarnelLabelActions.setFontFamily(label.id, 'Great Vibes', segments);
    expect(label).toMatchObject({ font: 'Great Vibes', bold: false, italic: false });
    expect(recentFonts()).toEqual(['Great Vibes']);
  });

  // An opacity of 0 becomes 1. One of 1.5 is out of range, so the text keeps its 0.7 but still
  // takes the colour.
  test.each([
    [0.5, 0.5],
    [0, 1],
    [1.5, 0.7],
  ])('in a colour of opacity %d gets the opacity %d', (alpha, opacity) => {
    const { label, segments } = createLabel({ opacity: 0.7 });
    VarnelLabelActions.setColor(label.id, UnitsUtil.colorDec2IColorResult(0x12ab34, alpha), segments);
    expect(label).toMatchObject({ color: 0x12ab34, opacity });
  });

  // The ends 1 and 999 are accepted; a refused size leaves the 12 that a new label starts with.
  test.each([
    [0.5, 12],
    [1, 1],
    [13, 13],
    [999, 999],
    [1000, 12],
    [Number.NaN, 12],
  ])('asked for the size %d has the size %d', (size, expected) => {
    const { label, segments } = createLabel();
    VarnelLabelActions.setFontSize(label.id, size, segments);
    expect(label.fontSize).toBe(expected);
  });

  test('on a page without rules keeps its style', () => {
    const { label, segments } = createLabel();
    // With no params for the page, the policy refuses each change, and the setters return without
    // throwing.
    segments.project.params.clear();
    VarnelLabelActions.setUnderline(label.id, true, segments);
    VarnelLabelActions.setAlign(label.id, 'right', segments);
    VarnelLabelActions.setVerticalAlign(label.id, 'bottom', segments);
    VarnelLabelActions.setFontSize(label.id, 20, segments);
    expect(label).toMatchObject({ underline: false, textAlign: 'left', verticalAlign: 'top', fontSize: 12 });
  });
});

test('the last three fonts are remembered, the newest first', () => {
  ['A', 'B', 'C', 'D'].forEach((font) => RecentlyUsedFontsActions.setRecentlyUsedFonts(font));
  expect(recentFonts()).toEqual(['D', 'C', 'B']);
  // A font that is already in the list moves to the front instead of appearing twice.
  RecentlyUsedFontsActions.setRecentlyUsedFonts('B');
  expect(recentFonts()).toEqual(['B', 'D', 'C']);
});

test('a saved look is offered when the text can take all that it changes', () => {
  const { label, segments } = createLabel({ font: 'A font that is gone' });
  const isAvailable = () =>
    VarnelLabelPresetsControlUnit.isDefaultFontPresetAvailableForVarnelLabel(label, 'slide0', segments);
  // No look has been saved yet.
  expect(isAvailable()).toBe(false);

  const { font, fontSize, bold, italic, underline } = label;
  const preset = { font, fontSize, bold, italic, underline, color: 0xff0000 };
  SM.projectSettings.defaultFontPreset = preset;
  // The label's own font is gone, but the look keeps it, so nobody asks whether it is valid. The
  // colour is what gets checked here.
  expect(isAvailable()).toBe(true);
  SM.projectSettings.defaultFontPreset = { ...preset, fontSize: 2000 };
  expect(isAvailable()).toBe(false);
});
