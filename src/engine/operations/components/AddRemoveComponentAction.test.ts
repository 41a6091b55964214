/*
 * Checks how components enter and leave a slide and how the index `allCompData` keeps up. New ones
 * are tested for size, place, order, permission and look, removed ones for what holds them back.
 * The last test swaps a component for another with the same id. All of it runs on small made-up
 * segments with real settings, which live in the shared `SM` and `SG`.
 */
import { beforeEach, describe, expect, test } from 'vitest';
import { AssetsManager } from '@/engine/assets/AssetsManager';
import { AssetsModel } from '@/engine/assets/AssetsModel';
import type { RectLike } from '@/engine/base/geometryTypes';
import { SG } from '@/engine/base/SG';
import { AssetCategory } from '@/engine/constants/AssetCategory';
import { ProductType } from '@/engine/constants/ProductType';
import { SlideCompType } from '@/engine/constants/SlideCompType';
import { WorkspaceSplit } from '@/engine/constants/WorkspaceSplit';
import { sampleSegments, sampleWorkspace } from '@/engine/geometry/sampleSegments';
import { CalendarCompData } from '@/engine/model/document/CalendarCompData';
import { ContentImageData } from '@/engine/model/document/ContentImageData';
import { VarnelLabelData } from '@/engine/model/document/VarnelLabelData';
import { MobileVarnelSettingsInitializer } from '@/engine/settings/MobileVarnelSettingsInitializer';
import { ProjectSettingsData } from '@/engine/settings/ProjectSettingsData';
import { SM } from '@/engine/settings/SM';
import { VarnelSettings } from '@/engine/settings/VarnelSettings';
import { AddRemoveComponentAction } from './AddRemoveComponentAction';
import { AddRemoveComponentRawAction } from './AddRemoveComponentRawAction';

const { CONTENT_IMAGE, VARNEL_LABEL, CLIPART, LOGO, ELLIPSE } = SlideCompType;

// `SM` and `SG` are shared by all tests, and one below sets a font preset in them, so everything
// is made anew each time. The assets manager is built on the model in `SM.assets`, which therefore
// has to exist first.
beforeEach(() => {
  SM.assets = new AssetsModel();
  SG.assets = new AssetsManager(SM.assets);
  SM.projectSettings = new ProjectSettingsData();
  SM.settings = new VarnelSettings();
  MobileVarnelSettingsInitializer.init();
});

function createSlide(width = 300, height = 200, splitType: WorkspaceSplit = WorkspaceSplit.JOINED) {
  const workspace = sampleWorkspace({ width, height }, { splitType });
  const segments = sampleSegments({ workspace }, { productType: ProductType.CANVAS });
  const { presentation } = segments;
  const [slide] = presentation.slides;
  presentation.selectedSlideId = slide!.id;
  return { segments, presentation, slide: slide! };
}

const add = (segments: ReturnType<typeof createSlide>['segments'], ...rest: [SlideCompType, object?]) =>
  AddRemoveComponentAction.addByName(segments, rest[0], 'slide0', rest[1]);
/**
 * Sizes and places are fractions of the page; rounding to four decimals lets values such as 1/6 be
 * compared as 0.1667.
 */
const valuesOf = ({ x, y, width, height }: RectLike) => [x, y, width, height].map((value) => Number(value.toFixed(4)));

// All rows ask for the secondary half, which counts only on a split page: the centre then lies at
// 0.75 across the split, else at 0.5. The first photo is 0.7 × 300 = 210 mm by 0.7 × 200 = 140 mm,
// and on the page of 600 mm 0.35 gives the same 210 mm. The ellipse is 60 mm both ways.
describe('a new component', () => {
  test.each([
    [CONTENT_IMAGE, 300, 200, 'joined', [0.15, 0.15, 0.7, 0.7]],
    [CONTENT_IMAGE, 200, 300, 'joined', [0.15, 0.3444, 0.7, 0.3111]],
    [CONTENT_IMAGE, 600, 200, 'joined', [0.325, 0.15, 0.35, 0.7]],
    [CONTENT_IMAGE, 300, 200, 'split_h', [0.575, 0.15, 0.35, 0.7]],
    [CLIPART, 300, 200, 'split_h', [0.65, 0.35, 0.2, 0.3]],
    [CLIPART, 300, 200, 'split_v', [0.3, 0.675, 0.4, 0.15]],
    [ELLIPSE, 300, 200, 'joined', [0.4, 0.35, 0.2, 0.3]],
    [LOGO, 300, 200, 'joined', [0.4, 0.4, 0.2, 0.2]],
    [VARNEL_LABEL, 300, 200, 'joined', [0.3, 0.4167, 0.4, 0.1667]],
  ] as const)('of type %s on a page of %d × %d mm (%s) lies at %j', (type, width, height, split, expected) => {
    const { segments } = createSlide(width, height, split);
    expect(valuesOf(add(segments, type, { workspacePart: 'secondary' }))).toEqual(expected);
  });

  test('lies beside one of the same place, on top unless told otherwise', () => {
    const { segments, slide, presentation } = createSlide(300, 400);
    const first = add(segments, CLIPART);
    // An index of 0 puts it on top like no index at all, so the list is first, second before the
    // third goes in between at 1.
    const second = add(segments, CLIPART, { insertAtIdx: 0 });
    // 1.5 % of the diagonal of 500 mm.
    expect([second.x - first.x, second.y - first.y]).toEqual([expect.closeTo(0.025, 5), expect.closeTo(0.01875, 5)]);
    const third = add(segments, CLIPART, { insertAtIdx: 1 });
    expect(slide.components.toArray()).toEqual([first, third, second]);
    expect(presentation.getCompData(third.id)).toBe(third);
  });

  test('is refused where the page takes none of its type, but not when a layout brings it', () => {
    const { segments, slide } = createSlide();
    // The policy is asked before anything is made, so the refused photo leaves the slide empty.
    segments.project.workspace!.pages.get(0)!.componentPolicy!.contentImagesObject!.enabled = false;
    expect(() => add(segments, CONTENT_IMAGE)).toThrow(
      "Component of type contentImage can't be added because of settings configuration",
    );
    expect(slide.components.length).toBe(0);
    expect(add(segments, CONTENT_IMAGE, { componentOrigin: AssetCategory.LAYOUT }).type).toBe(CONTENT_IMAGE);
  });

  test('that is a text takes the project’s default look', () => {
    const { segments } = createSlide();
    expect(add(segments, VARNEL_LABEL)).toMatchObject({ font: 'Open Sans', color: 0, bold: false });
    const look = { font: 'Lato', fontSize: 30, color: 0xff, bold: true, italic: false, underline: false };
    // The preset carries an id and a type of its own. Neither may reach the label, or two labels
    // could share an id and the index would lose one of them.
    SM.projectSettings.defaultFontPreset = { ...look, id: 'preset', type: 'a preset' };
    const label = add(segments, VARNEL_LABEL);
    expect(label).toMatchObject({ ...look, type: VARNEL_LABEL });
    expect(label.id).not.toBe('preset');
  });
});

describe('a removed component', () => {
  test('leaves its slide and the index, when its permissions allow it or nobody asks them', () => {
    const { segments, slide, presentation } = createSlide();
    const photo = add(segments, CONTENT_IMAGE);
    // `addByName` gives no permissions, and a component without them counts as not removable, so
    // the first call leaves the photo where it is.
    AddRemoveComponentRawAction.remove(photo.id, true, segments);
    expect(slide.components.toArray()).toEqual([photo]);
    AddRemoveComponentRawAction.remove(photo.id, false, segments);
    expect([slide.components.length, presentation.allCompData.size]).toEqual([0, 0]);
  });

  test('is never a logo, and a calendar leaves all slides', () => {
    const { segments, slide, presentation } = createSlide();
    const logo = add(segments, LOGO);
    const calendar = new CalendarCompData();
    presentation.globalComponents.push(calendar);
    // The calendar was pushed by hand and `remove` finds components through the index, so it has
    // to be entered there first.
    AddRemoveComponentAction.updateAfterComponentsAddedOrRemoved([], segments);
    // The logo stays because of its type, whatever its permissions say. The calendar is global,
    // and for those the permission isn't asked.
    [logo, calendar].forEach(({ id }) => AddRemoveComponentRawAction.remove(id, true, segments));
    expect(slide.components.toArray()).toEqual([logo]);
    expect(presentation.globalComponents.length).toBe(0);
  });
});

// The second update gets the old list, so `old` counts as gone, `renewed` as new and `kept` as
// neither. The shared id is deleted and then set again, which moves it behind `kept` in the map.
// `kept` must hold on to the very same transform object, since making it again would drop changes
// made to it.
test('the index follows the presentation, also when new components come under old ids', () => {
  const { segments, slide, presentation } = createSlide();
  const [old, kept] = [new ContentImageData(), new VarnelLabelData()];
  slide.components.push(old, kept);
  AddRemoveComponentAction.updateAfterComponentsAddedOrRemoved([], segments);
  expect(kept.transform).toMatchObject({ canResizeY: false, canBeRemoved: true });
  const { transform } = kept;

  const renewed = Object.assign(new ContentImageData(), { id: old.id });
  slide.components.set(0, renewed);
  AddRemoveComponentAction.updateAfterComponentsAddedOrRemoved([old, kept], segments);
  expect([...presentation.allCompData.values()]).toEqual([kept, renewed]);
  expect(presentation.getCompData(old.id)).toBe(renewed);
  expect(kept.transform).toBe(transform);
});
