import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import type { RectLike } from '@/engine/base/geometryTypes';
import { YolEditorEventLogger } from '@/engine/base/YolEditorEventLogger';
import { ProductType } from '@/engine/constants/ProductType';
import { CompData } from '@/engine/model/document/CompData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { CompGeometryActions } from './CompGeometryActions';
import { ComponentDataUtil } from './ComponentDataUtil';
import { sampleSegments, sampleWorkspace } from './sampleSegments';
import { VarnelComponentGeometryUtil } from './VarnelComponentGeometryUtil';

// 3000 × 2000 px, nearly
const workspace = sampleWorkspace({ width: 300, height: 200, edgeWidthLeft: 10, edgeWidthRight: 10 });
let segments: EditorSegments;
let comp: CompData;
const reported: string[] = [];

beforeEach(() => {
  segments = sampleSegments({ workspace }, { productType: ProductType.SIMPLE_PRODUCT });
  comp = place({ x: 0.5, y: 0.5, width: 0.2, height: 0.1 });
  vi.spyOn(YolEditorEventLogger, 'handleEvent').mockImplementation(({ event }) => void reported.push(event!));
});
afterEach(() => {
  vi.restoreAllMocks();
  reported.length = 0;
});

function place(fields: Partial<CompData>): CompData {
  const component = Object.assign(new CompData(), fields);
  segments.presentation.slides.get(0)!.components.push(component);
  return component;
}

const rectOf = ({ x, y, width, height }: RectLike) => [x, y, width, height].map((value) => Number(value.toFixed(5)));

describe('the setters', () => {
  const { presentation } = sampleSegments({});

  test.each([
    ['a width of 0 is refused, the height stored', { width: 0, height: 0.3 }, [0.5, 0.5, 0.2, 0.3], ['size']],
    ['one side alone can change', { height: 0.3 }, [0.5, 0.5, 0.2, 0.3], ['size']],
    ['no numbers change nothing', { width: Number.NaN, height: Infinity }, [0.5, 0.5, 0.2, 0.1], ['size']],
    ['a component can be larger than the page', { width: 2, height: 3 }, [0.5, 0.5, 2, 3], []],
  ])('%s', (_, size, rect, refused) => {
    CompGeometryActions.changeSize(comp, size, presentation);
    expect(rectOf(comp)).toEqual(rect);
    expect(reported).toEqual(refused.map((what) => `Trying to set invalid component ${what}`));
  });

  test('a component can stand off the page, but not nowhere', () => {
    CompGeometryActions.changePosition(comp, { x: -0.2, y: Infinity });
    expect(rectOf(comp)).toEqual([-0.2, 0.5, 0.2, 0.1]);
    CompGeometryActions.changeRect(comp, { x: Number.NaN, y: 0, width: 0.4, height: -1 }, presentation);
    expect(rectOf(comp)).toEqual([-0.2, 0, 0.4, 0.1]);
    const [position, size] = ['position', 'size'].map((what) => `Trying to set invalid component ${what}`);
    expect(reported).toEqual([position, position, size]);
  });

  test('a rotation is kept as it is, unless it is no number', () => {
    CompGeometryActions.changeRotation(comp, 370);
    CompGeometryActions.changeRotation(comp, '90' as never);
    expect(comp.rotation).toBe(370);
    expect(reported).toEqual(['Trying to set invalid component rotation']);
  });
});

describe('the box round a component', () => {
  // 60 × 20 mm with its corner at (150, 100) mm.
  test.each([
    [0, 'mm', [150, 100, 60, 20]],
    [90, 'mm', [130, 100, 20, 60]],
    [180, 'mm', [90, 80, 60, 20]],
    [90, '%', [0.43333, 0.5, 0.06667, 0.3]],
    [0, '%', [0.5, 0.5, 0.2, 0.1]],
  ] as const)('turned by %i° in %s', (rotation, unit, box) => {
    comp.rotation = rotation;
    expect(rectOf(VarnelComponentGeometryUtil.getCompBoundingBox(comp, unit, segments))).toEqual(box);
  });

  test.each([
    [0, [30, 40]],
    [90, [60, 30]],
    [180, [70, 60]],
  ])('tells where a component turned by %i° must stand', (rotation, position) => {
    const box = { x: 20, y: 20, width: 60, height: 60 };
    const { x, y } = VarnelComponentGeometryUtil.getPositionFromBoundingBox(box, rotation, { width: 40, height: 20 });
    expect([x, y].map((value) => Number(value.toFixed(9)))).toEqual(position);
  });

  test('components off the page are counted by what is on it', () => {
    const onRightEdge = place({ x: 0.8, y: 0, width: 0.5, height: 0.2 });
    // Its width isn't cut on the left, so only three fifths of it lie in the area.
    place({ x: -0.2, y: 0, width: 0.5, height: 0.2 });
    const [slide] = segments.presentation.slides;
    const inArea = (area: number[], threshold?: number) => {
      const [x, y, width, height] = area as [number, number, number, number];
      return VarnelComponentGeometryUtil.getComponentsOfSlideBoundingRect(slide!, { x, y, width, height }, threshold);
    };
    expect(inArea([0.8, 0, 0.2, 0.2])).toEqual([onRightEdge]);
    expect(inArea([0, 0, 0.3, 0.2])).toEqual([]);
    expect(inArea([0, 0, 0.3, 0.2], 0.6)).toHaveLength(1);
  });

  test('needs a slide with a page', () => {
    segments.project.params.get(0)!.workspace = null;
    expect(() => VarnelComponentGeometryUtil.getCompBoundingBox(comp, '%', segments)).toThrow(
      'contentRectMM is not defined',
    );
    expect(() => ComponentDataUtil.getCompDataMMRect(comp, segments)).toThrow('WorkspacePageData not found');
    expect(() => VarnelComponentGeometryUtil.getCompBoundingBox(new CompData(), '%', segments)).toThrow(
      'Slide not found',
    );
  });
});

test('millimetres are those of the box that the coordinates refer to, from its corner', () => {
  expect(rectOf(ComponentDataUtil.getCompDataMMRect(comp, segments))).toEqual([150, 100, 60, 20]);
  comp.coordinateType = 'bleedBox';
  expect(rectOf(ComponentDataUtil.getCompDataMMRect(comp, segments))).toEqual([160, 100, 64, 20]);
});

test('a height in proportion to the width is one on the paper', () => {
  comp.width = 0.3;
  ComponentDataUtil.changeComponentHeightToFitRatio(comp, 2 / 3, 'slide0', segments);
  expect(comp.height).toBeCloseTo(0.3, 12);
  expect(() => ComponentDataUtil.changeComponentHeightToFitRatio(comp, 1, 'gone', segments)).toThrow(
    'SlideData not found',
  );
});

describe('a new component', () => {
  const add = (x: number, y: number, slideId?: string) => {
    const added = Object.assign(new CompData(), { x, y });
    ComponentDataUtil.setNewPositionsForNewComponents(added, slideId, segments);
    return [added.x, added.y].map((value) => Number(value.toFixed(5)));
  };

  test('moves off one that it would hide, and back where there is no room', () => {
    place({ x: 0.99, y: 0.2 });
    place({ x: 0.2, y: 0.99 });
    expect(add(0.5, 0.5, 'slide0')).toEqual([0.51803, 0.52704]);
    expect(add(0.99, 0.2, 'slide0')).toEqual([0.97197, 0.17296]);
    expect(add(0.2, 0.99, 'slide0')).toEqual([0.18197, 0.96296]);
    expect(add(0.5, 0.4, 'slide0')).toEqual([0.5, 0.4]);
  });

  test('is compared with those above from its new place, in one pass', () => {
    const next = Object.assign(new CompData(), { x: 0.5, y: 0.5 });
    ComponentDataUtil.setNewPositionsForNewComponents(next, 'slide0', segments);
    place({ x: next.x, y: next.y });
    expect(add(0.5, 0.5, 'slide0')).toEqual([0.53606, 0.55408]);
    // From below it would have met the other only at its old place.
    const { components } = segments.presentation.slides.get(0)!;
    components.push(components.get(0)!);
    components.splice(0, 1);
    expect(add(0.5, 0.5, 'slide0')).toEqual([0.51803, 0.52704]);
  });

  test('for all slides is compared with the components of all slides', () => {
    segments.presentation.selectedSlideId = 'slide0';
    expect(add(0.5, 0.5)).toEqual([0.5, 0.5]);
    segments.presentation.globalComponents.push(comp);
    expect(add(0.5, 0.5)).toEqual([0.51803, 0.52704]);
  });
});

test('only the grids count as calendars', () => {
  const types = ['CalendarCompData', 'calendarWeekData', 'calendarMonthLabel', 'calendarYearLabelData'];
  expect(types.map((type) => ComponentDataUtil.isCalendarComp(type))).toEqual([true, true, false, false]);
});
