import { describe, expect, test } from 'vitest';
import { ProductType } from '@/engine/constants/ProductType';
import type { WorkspacePart } from '@/engine/constants/WorkspacePart';
import { WorkspaceSplit } from '@/engine/constants/WorkspaceSplit';
import { CompData } from '@/engine/model/document/CompData';
import type { SlideData } from '@/engine/model/document/SlideData';
import { PagesSettings } from '@/engine/model/project/PagesSettings';
import { sampleSegments, sampleWorkspace } from './sampleSegments';
import { SlideUtil } from './SlideUtil';

/** Components by the order of their ids, on a slide of 400 × 300 mm. */
const places = {
  left: { x: 0.1, y: 0.1, width: 0.2, height: 0.2 },
  onFold: { x: 0.4, y: 0.4, width: 0.2, height: 0.2 },
  overFold: { x: 0.2, y: 0.7, width: 0.4, height: 0.2 },
  right: { x: 0.7, y: 0.8, width: 0.2, height: 0.1 },
  // Turned about its corner, it lies left of the fold.
  turned: { x: 0.55, y: 0.1, width: 0.2, height: 0.2, rotation: 90 },
};

function createSlide(splitType: WorkspaceSplit, pagesPerSlide = 2) {
  const size = splitType === WorkspaceSplit.HORIZONTAL ? { width: 200, height: 300 } : { width: 400, height: 150 };
  const segments = sampleSegments({ blockWorkspace: sampleWorkspace(size, { splitType }) }, { pagesPerSlide });
  const slide = segments.presentation.slides.get(0)!;
  slide.components.pushArray(Object.entries(places).map(([id, place]) => Object.assign(new CompData(), place, { id })));
  return { segments, slide };
}

const idsOf = (components: CompData[]) => components.map(({ id }) => id);
const { HORIZONTAL, VERTICAL, JOINED } = WorkspaceSplit;
const all = Object.keys(places);

describe('the components of a half', () => {
  test.each<[WorkspaceSplit, WorkspacePart, string[]]>([
    [HORIZONTAL, 'primary', ['left', 'onFold', 'overFold', 'turned']],
    [HORIZONTAL, 'secondary', ['right']],
    [VERTICAL, 'primary', ['left', 'onFold', 'turned']],
    [VERTICAL, 'secondary', ['overFold', 'right']],
    [HORIZONTAL, 'both', all],
    [JOINED, 'spine', all],
  ])('of a %s slide, %s, are those with their centre there', (split, part, ids) => {
    const { segments, slide } = createSlide(split);
    expect(idsOf(SlideUtil.getComponentsOfWorkspacePart(slide, part, { appModels: segments }))).toEqual(ids);
    const components = slide.components.toArray();
    expect(idsOf(SlideUtil.selectComponentsOfWorkspacePart(components, part, split, segments))).toEqual(ids);
    const ofLayout = idsOf(SlideUtil.getComponentsOfLayoutArea(segments, slide, part));
    // A layout is for one half, or for a slide that has one layout.
    expect(ofLayout).toEqual(part === 'both' ? [] : ids);
    slide.layoutMode = 'fullSpread';
    expect(idsOf(SlideUtil.getComponentsOfLayoutArea(segments, slide, part))).toEqual(all);
  });

  test('that lie wholly in it reach over no fold', () => {
    const { segments, slide } = createSlide(HORIZONTAL);
    const wholeIn = (part: WorkspacePart) =>
      idsOf(SlideUtil.getComponentsThatAreOnlyWholeInWorkspacePart(slide, part, segments));
    expect(wholeIn('primary')).toEqual(['left']);
    expect(wholeIn('secondary')).toEqual(['right']);
  });

  test.each(['', 'spine'] as const)('%j is no half', (part) => {
    const { segments, slide } = createSlide(HORIZONTAL);
    expect(() => SlideUtil.getComponentsOfWorkspacePart(slide, part, { appModels: segments })).toThrow(
      `unsupported workspacePart (${part})`,
    );
    expect(SlideUtil.getComponentsOfLayoutArea(segments, slide, part)).toEqual([]);
  });
});

test('a copied slide has ids of its own, and takes the selection over', () => {
  const { segments, slide } = createSlide(JOINED);
  const { presentation } = segments;
  const allIds = ({ id, components, background }: SlideData) => [
    id,
    ...components.pluck('id'),
    ...background.getAllBackgroundImages().map((image) => image.id),
  ];
  const unselected = SlideUtil.cloneSlideData(presentation, slide);
  expect(presentation.selectedSlideId).toBe('');
  presentation.selectedSlideId = slide.id;
  const selected = SlideUtil.cloneSlideData(presentation, slide);
  expect(presentation.selectedSlideId).toBe(selected.id);
  expect(new Set([slide, unselected, selected].flatMap(allIds)).size).toBe(3 * (all.length + 3));
  expect(presentation.slides.length).toBe(1);
  expect(selected.components.get(0)).toMatchObject(places.left);
});

test.each([
  [2, [21, 41], [22, 40]],
  [2, [20, 40], [20, 40]],
  [1, [21, 41], [21, 41]],
  [0, [21, 41], [21, 41]],
])('with %i pages a slide, %j pages are %j in whole slides', (pagesPerSlide, [pagesFrom, pagesTo], expected) => {
  const { segments } = createSlide(HORIZONTAL, pagesPerSlide);
  expect(SlideUtil.getFixedPagesSettings(segments)).toBeNull();
  const own = Object.assign(new PagesSettings(), {
    pagesFrom,
    pagesTo,
    pagesInitial: 25,
    additionalPagesMultiplier: 4,
  });
  segments.project.params.get(0)!.pagesSettings = own;
  const fixed = SlideUtil.getFixedPagesSettings(segments)!;
  expect([fixed.pagesFrom, fixed.pagesTo]).toEqual(expected);
  expect(fixed).toMatchObject({ pagesInitial: 25, additionalPagesMultiplier: 1 });
  expect(own).toMatchObject({ pagesFrom, pagesTo });
});

test('the workspace that counts says whether there may be more slides than pages', () => {
  const many = sampleWorkspace({}, { allowMoreSlidesThanPages: true });
  const allowedFor = (params: object) =>
    [ProductType.PHOTOBOOK, ProductType.CANVAS, ProductType.PRINTS, 'hologram'].map((productType) =>
      SlideUtil.isAllowedMoreSlidesThanWorkspacePages(sampleSegments(params).project.params, productType),
    );
  expect(allowedFor({ blockWorkspace: many })).toEqual([true, false, true, false]);
  expect(allowedFor({ workspace: many })).toEqual([false, true, true, false]);
});

test('a new component is moved by 1.5 % of the diagonal', () => {
  const segments = sampleSegments({ blockWorkspace: sampleWorkspace({ width: 300, height: 400 }) });
  const { x, y } = SlideUtil.getNewComponentOffsetForSlide('slide0', segments);
  expect([x, y].map((value) => Number(value.toFixed(9)))).toEqual([0.025, 0.01875]);
});
