import { expect, test } from 'vitest';
import { migrate } from './cases';

type Edge = { name: string; value: number; unit: string; box: string };
type Component = { edgeDimensions?: { workspacePart: string; horizontalEdges: Edge[]; verticalEdges: Edge[] } };

const page = (width: number, height: number) => ({ contentRectMM: { x: 0, y: 0, width, height } });
const onePage = { project: { workspace: { pages: [page(200, 100)] } }, productFamily: { productType: 'calendar' } };
const place = { x: 0.25, y: 0.5, width: 0.25, height: 0.125 };

function migrated(metricDimensions: object, context: object = onePage): Component {
  const document = { slides: [{ components: [{ ...place, metricDimensions }] }] };
  return (migrate(14, document, context) as { slides: { components: Component[] }[] }).slides[0]!.components[0]!;
}

/** The edges as texts: name, value, unit and a star for the bleed box. */
function edges(metricDimensions: object, context?: object) {
  const { horizontalEdges, verticalEdges } = migrated(metricDimensions, context).edgeDimensions!;
  const text = ({ name, value, unit, box }: Edge) => `${name} ${value}${unit}${box === 'bleedBox' ? '*' : ''}`;
  return [...horizontalEdges, ...verticalEdges].map(text).join(', ');
}

test('the new record as it is stored', () => {
  const edge = (name: string, value: number) => ({ __type: 'MetricEdge', name, value, unit: '%', box: 'trimBox' });
  expect(migrated({ positioningSource: 'both' })).toEqual({
    ...place,
    edgeDimensions: {
      __type: 'EdgeMetricDimensions',
      workspacePart: 'both',
      horizontalEdges: [edge('left', 25), edge('width', 25)],
      verticalEdges: [edge('top', 50), edge('height', 12.5)],
    },
  });
});

const at = (align: string | null, value: number | null, unit: string) => ({ align, value, unit });
const size = { width: 50, widthUnit: 'mm', height: 0.5, heightUnit: '%' };
test.each([
  [
    'from the right in mm',
    { horizontalPosition: at('right', 25, 'mm') },
    'right 25mm, width 25%, top 50%, height 12.5%',
  ],
  [
    'fractions of the page become percent',
    { horizontalPosition: at('center', 0.125, '%') },
    'hCenter 12.5%, width 25%, top 50%, height 12.5%',
  ],
  ['sizes keep their units', { size }, 'left 25%, width 50mm, top 50%, height 50%'],
  [
    'a new size counts for the place',
    { size, verticalPosition: at('bottom', 10, 'mm'), horizontalPosition: at('left', 0.125, '%') },
    'left 12.5%, width 50mm, bottom 10mm, height 50%',
  ],
  [
    'without a known align the component stays',
    { horizontalPosition: at(null, 5, 'mm'), verticalPosition: at('none', 0, '%') },
    'left 25%, width 25%, top 50%, height 12.5%',
  ],
  [
    'from the top and from the middle',
    { verticalPosition: at('top', 10, 'mm'), horizontalPosition: at('center', 0, 'mm') },
    'hCenter 0mm, width 25%, top 10mm, height 12.5%',
  ],
  ['half way down', { verticalPosition: at('middle', 0.25, '%') }, 'left 25%, width 25%, vCenter 25%, height 12.5%'],
  [
    'numbers that were lost leave the place and size',
    { horizontalPosition: at('right', null, 'mm'), size: { ...size, width: null } },
    'left 25%, width 25%, top 50%, height 50%',
  ],
  [
    'snapped to both sides it spans the bleed',
    { horizontalPosition: at('left', 5, 'mm'), snap: { left: true, right: true, top: false, bottom: true } },
    'left 0mm*, right 0%*, bottom 0%*, height 12.5%',
  ],
])('%s', (_rule, record, expected) => {
  expect(edges(record)).toBe(expected);
});

test('a component without the old record stays as it is', () => {
  const document = { slides: [{ components: [place, { ...place, metricDimensions: null }] }] };
  expect(migrate(14, document, onePage)).toEqual(document);
});

test('a missing height counts as 0', () => {
  const component = { x: 0.25, y: 0.5, width: 0.25, metricDimensions: {} };
  const migratedText = JSON.stringify(migrate(14, { slides: [{ components: [component] }] }, onePage));
  expect(migratedText).toContain('"name":"height","value":0,');
});

test('another unit of a position stops the migration', () => {
  expect(() => migrated({ horizontalPosition: at('left', 1, 'px') })).toThrow(
    'Invalid units for component positioning.',
  );
});

test.each([
  ['placed on the first half of the spread', { positioningSource: 'primary' }, onePage],
  ['placed on the second', { positioningSource: 'secondary' }, onePage],
  ['without project', {}, {}],
  ['with a stored project, which has its workspaces elsewhere', {}, { project: { params: [{ workspace: {} }] } }],
  ['beyond the last page', {}, { project: { workspace: { pages: [] } } }],
])('a component %s keeps its place and gets no edges', (_rule, record, context) => {
  expect(migrated({ horizontalPosition: at('left', 0, '%'), ...record }, context)).toEqual(place);
});

test.each([
  ['the cover first, then the block', { coverWorkspace: [300], blockWorkspace: [200] }, 'photobook', [300, 200, 200]],
  ['the cover alone', { coverWorkspace: [300, 1] }, 'photobook', [300, 300, 300]],
  ['the one page of a calendar', { workspace: [100, 200, 300] }, 'calendar', [100, 100, 100]],
  ['the first page of a photobook', { workspace: [100, 200, 300] }, 'photobook', [100, 100, 100]],
  ['a page each for other products', { workspace: [100, 200, 300] }, 'prints', [100, 200, 300]],
])('slides are measured on %s', (_rule, workspaces, productType, expected) => {
  const project = Object.fromEntries(
    Object.entries(workspaces).map(([name, widths]) => [name, { pages: widths.map((width) => page(width, 100)) }]),
  );
  // A width in a unit that was never used counts as a fraction and comes out in mm: the width of the page.
  const wholeWidth = { ...place, metricDimensions: { size: { ...size, width: 1, widthUnit: 'in' } } };
  const slides = expected.map(() => ({ components: [wholeWidth] }));
  const result = migrate(14, { slides }, { project, productFamily: { productType } }) as {
    slides: { components: Component[] }[];
  };
  expect(result.slides.map(({ components }) => components[0]!.edgeDimensions!.horizontalEdges[1]!.value)).toEqual(
    expected,
  );
});

test('where a page serves many slides, all are measured on the first', () => {
  const workspace = { allowMoreSlidesThanPages: true, pages: [page(200, 100)] };
  const slide = { components: [{ ...place, metricDimensions: {} }] };
  const context = { project: { workspace }, productFamily: { productType: 'prints' } };
  const { slides } = migrate(14, { slides: [slide, slide] }, context) as { slides: { components: Component[] }[] };
  expect(slides[1]).toEqual(slides[0]);
  expect(slides[1]!.components[0]!.edgeDimensions).toBeDefined();
});

test('global components keep the old record, layouts lose it', () => {
  const component = { metricDimensions: { positioningSource: 'both' } };
  const document = { slides: [], globalComponents: [component] };
  expect(migrate(14, document, onePage)).toEqual(document);
  expect(migrate(14, { components: [component, {}] }, onePage, 'layout')).toEqual({ components: [{}, {}] });
});
