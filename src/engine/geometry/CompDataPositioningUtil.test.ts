import { beforeEach, describe, expect, test, vi } from 'vitest';
import { LibraryActions } from '@/engine/assets/LibraryActions';
import { Rect } from '@/engine/base/Rect';
import type { BoxTypes } from '@/engine/constants/BoxTypes';
import { MetricEdgeNames, type MetricEdgeName } from '@/engine/constants/MetricEdgeNames';
import type { UnitType } from '@/engine/constants/UnitType';
import { WorkspaceSplit } from '@/engine/constants/WorkspaceSplit';
import { CompData } from '@/engine/model/document/CompData';
import { ContentImageData } from '@/engine/model/document/ContentImageData';
import { EdgeMetricDimensions } from '@/engine/model/document/EdgeMetricDimensions';
import { LogoData } from '@/engine/model/document/LogoData';
import { MetricEdge } from '@/engine/model/document/MetricEdge';
import { VarnelLabelData } from '@/engine/model/document/VarnelLabelData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { FileData } from '@/engine/model/project/FileData';
import { CompDataPositioningUtil } from './CompDataPositioningUtil';
import { CoverWorkspacePageData } from './CoverWorkspacePageData';
import { sampleBleed, sampleSegments, sampleWorkspace } from './sampleSegments';

type Edge = [name: MetricEdgeName, value: number, unit?: UnitType, box?: BoxTypes];

function pin<T extends CompData>(component: T, edges: Edge[]): T {
  const dimensions = new EdgeMetricDimensions();
  for (const [name, value, unit = 'mm', box] of edges) {
    const list = MetricEdgeNames.isHorizontal(name) ? dimensions.horizontalEdges : dimensions.verticalEdges;
    list.push(new MetricEdge(name, value, unit, box));
  }
  component.edgeDimensions = dimensions;
  return component;
}

function addTo(segments: EditorSegments, ...components: CompData[]): void {
  segments.presentation.slides.get(0)!.components.push(...components);
}

const rectOf = ({ x, y, width, height }: CompData) => [x, y, width, height].map((value) => Number(value.toFixed(9)));
const own = { x: 0.7, y: 0.6, width: 0.2, height: 0.3 };

let page: EditorSegments;
beforeEach(() => {
  page = sampleSegments({ blockWorkspace: sampleWorkspace({ width: 200, height: 100, ...sampleBleed(3) }) });
});

describe('on a page of 200 × 100 mm, a component of 40 × 30 mm is placed by', () => {
  test.each<[string, Edge[], number[]]>([
    [
      'start and size',
      [
        ['left', 10],
        ['width', 50],
        ['top', 5],
        ['height', 20],
      ],
      [0.05, 0.05, 0.25, 0.2],
    ],
    [
      'an end and a size in "%"',
      [
        ['right', 10],
        ['width', 50, '%'],
      ],
      [0.45, 0.6, 0.5, 0.3],
    ],
    [
      'its centre, which is listed before its size',
      [
        ['hCenter', 0],
        ['width', 40],
      ],
      [0.4, 0.6, 0.2, 0.3],
    ],
    [
      'both ends',
      [
        ['left', 10],
        ['right', 10],
      ],
      [0.05, 0.6, 0.9, 0.3],
    ],
    [
      'start and centre',
      [
        ['left', 10],
        ['hCenter', 0],
      ],
      [0.05, 0.6, 0.9, 0.3],
    ],
    [
      'centre and end',
      [
        ['vCenter', 10],
        ['bottom', 10],
      ],
      [0.7, 0.3, 0.2, 0.6],
    ],
    [
      'a size too small to see',
      [
        ['width', 0.4],
        ['height', -5],
      ],
      [0.7, 0.6, 0.005, 0.01],
    ],
    [
      'the bleed',
      [
        ['left', 0, 'mm', 'bleedBox'],
        ['width', 100, '%', 'bleedBox'],
      ],
      [-0.015, 0.6, 1.03, 0.3],
    ],
    [
      'its centre alone, with its own size',
      [
        ['hCenter', 0],
        ['vCenter', 0, '%'],
      ],
      [0.4, 0.35, 0.2, 0.3],
    ],
    ['edges that no page has', [['constructor' as never, 5]], [0.7, 0.6, 0.2, 0.3]],
  ])('%s', (_, edges, expected) => {
    const component = pin(Object.assign(new CompData(), own), edges);
    addTo(page, component);
    CompDataPositioningUtil.applyMetricEdgesToComponentFromTheme(component, page);
    expect(rectOf(component)).toEqual(expected);
    expect(component.metricPositioningWasApplied).toBe(true);
  });
});

test('a text keeps its height, and the last edge places it', () => {
  const label = pin(Object.assign(new VarnelLabelData(), own), [
    ['top', 5],
    ['bottom', 5],
  ]);
  addTo(page, label);
  CompDataPositioningUtil.applyMetricPositioningForComponent(label, page);
  expect(rectOf(label)).toEqual([0.7, 0.65, 0.2, 0.3]);
});

// Upright it is 40 × 20 mm; turned, 20 × 40 mm with its left edge at 120 mm.
test.each<[string, Edge[], number[]]>([
  [
    'the edges pin the box round it, and its size stays',
    [
      ['left', 10],
      ['width', 20],
      ['top', 20],
      ['height', 40],
    ],
    [0.15, 0.2, 0.2, 0.2],
  ],
  ['an edge without a size pins the box as it is', [['left', 10]], [0.15, 0.6, 0.2, 0.2]],
  [
    'sizes alone move nothing',
    [
      ['width', 50],
      ['height', 50],
    ],
    [0.7, 0.6, 0.2, 0.2],
  ],
])('of a rotated component %s', (_, edges, expected) => {
  const component = pin(Object.assign(new CompData(), { ...own, height: 0.2, rotation: 90 }), edges);
  addTo(page, component);
  CompDataPositioningUtil.applyMetricPositioningForComponent(component, page);
  expect(rectOf(component)).toEqual(expected);
});

test('a component without edges stays where it is, also a rotated one', () => {
  const component = Object.assign(new CompData(), { ...own, rotation: 90 });
  addTo(page, component);
  CompDataPositioningUtil.applyMetricPositioningForComponent(component, page);
  expect(rectOf(component)).toEqual(Object.values(own));
});

test('sizes are stored first from then on', () => {
  const component = pin(new CompData(), [
    ['left', 1],
    ['right', 1],
    ['width', 9],
    ['top', 1],
    ['height', 9],
  ]);
  addTo(page, component);
  CompDataPositioningUtil.applyMetricPositioningForComponent(component, page);
  const { horizontalEdges, verticalEdges } = component.edgeDimensions!;
  expect([horizontalEdges.pluck('name'), verticalEdges.pluck('name')]).toEqual([
    ['width', 'left', 'right'],
    ['height', 'top'],
  ]);
});

test("a photo's crop takes the new shape of its slot", () => {
  vi.spyOn(LibraryActions, 'getPhotoData').mockReturnValue({ width: 4000, height: 3000 });
  const photo = Object.assign(new ContentImageData(), { width: 0.2, height: 0.3, fileData: new FileData('photo') });
  addTo(
    page,
    pin(photo, [
      ['width', 60],
      ['height', 60],
    ]),
  );
  CompDataPositioningUtil.applyMetricPositioningForComponent(photo, page);
  vi.restoreAllMocks();
  expect(rectOf(photo)).toEqual([0, 0, 0.3, 0.6]);
  expect(photo.imageRect).toMatchObject({
    x: expect.closeTo(0.125, 9),
    y: 0,
    width: expect.closeTo(0.75, 9),
    height: 1,
  });
});

test('a layout for one page serves both halves, beside the spine', () => {
  const format = { width: 200, height: 300 };
  const split = { splitType: WorkspaceSplit.HORIZONTAL };
  const coverWorkspace = sampleWorkspace(format, split);
  const book = sampleSegments({ coverWorkspace, blockWorkspace: sampleWorkspace(format, split) }, { slideCount: 2 });
  const cover = new CoverWorkspacePageData(() => 12);
  cover.fillWithWorkspacePageData(coverWorkspace.pages.get(0)!);
  coverWorkspace.pages.set(0, cover);
  cover.initSizeRectWithAppModels(split.splitType, book);

  const placedOn = (slideIndex: number, part: 'primary' | 'secondary') => {
    const component = pin(new CompData(), [
      ['left', 10],
      ['width', 10],
    ]);
    book.presentation.slides.get(slideIndex)!.components.push(component);
    CompDataPositioningUtil.applyMetricEdgesToComponentFromLayout(component, part, book);
    return component.x;
  };
  expect(placedOn(1, 'primary')).toBeCloseTo(0.025, 12);
  expect(placedOn(1, 'secondary')).toBeCloseTo(0.525, 12);
  expect(placedOn(0, 'secondary')).toBeCloseTo(0.54, 12);
});

test('once placed, only what is locked and logos of a fixed size keep their edges', () => {
  const inMM: Edge[] = [
    ['width', 20],
    ['height', 10],
  ];
  const inPercent: Edge[] = [
    ['width', 20, '%'],
    ['height', 10],
  ];
  const locked = { state: 'locked' as const };
  const cases: [CompData, boolean][] = [
    [pin(new LogoData(), inMM), true],
    [pin(new LogoData(), inPercent), false],
    [pin(Object.assign(new LogoData(), locked), inPercent), true],
    [pin(new CompData(), inMM), false],
    [pin(Object.assign(new CompData(), locked), inPercent), true],
    [pin(Object.assign(new VarnelLabelData(), locked), inMM), false],
    [new CompData(), false],
  ];
  addTo(page, ...cases.map(([component]) => component));
  CompDataPositioningUtil.applyMetricEdgesForSlides(page.presentation.slides, page);
  expect(cases.map(([component]) => component.edgeDimensions !== null)).toEqual(cases.map(([, keeps]) => keeps));
  expect(cases.map(([component]) => component.metricPositioningWasApplied)).toEqual([...Array(6).fill(true), false]);
});

test('a logo for the last page is measured on the last page', () => {
  const workspace = sampleWorkspace({ width: 200, height: 100 }, { pageCount: 2 });
  Object.assign(workspace.pages.get(1)!, { width: 400 }).initSizeRects('joined');
  const product = sampleSegments({ workspace }, { productType: 'simple product', slideCount: 2 });
  const logo = pin(Object.assign(new LogoData(), { mode: 'lastPageMode' }), [['width', 100]]);
  addTo(product, logo);
  CompDataPositioningUtil.applyMetricEdgesForSlides(product.presentation.slides, product);
  expect(logo.width).toBe(0.25);
});

test.each<[MetricEdgeName, UnitType, number]>([
  ['left', 'mm', 20],
  ['right', 'mm', 80],
  ['hCenter', 'mm', -30],
  ['width', '%', 50],
  ['vCenter', 'mm', -17.5],
  ['bottom', '%', 55],
])('the edge %s in %s is measured from a rectangle', (name, unit, value) => {
  const measured = CompDataPositioningUtil.getMetricDimensionFromRect(
    new Rect(0.1, 0.2, 0.5, 0.25),
    new Rect(0, 0, 200, 100),
    { width: 200, height: 100 },
    name,
    unit,
    'trimBox',
  );
  expect(measured).toMatchObject({ name, unit, box: 'trimBox' });
  expect(measured.value).toBeCloseTo(value, 9);
});

test('a component that stands on no slide has no place', () => {
  const component = pin(new CompData(), [['left', 1]]);
  expect(() => CompDataPositioningUtil.applyMetricPositioningForComponent(component, page)).toThrow('Slide not found');
});
