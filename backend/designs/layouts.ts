import { type Box, label, photoSlot } from './components';
import { type Tagged, tagged } from './tagged';

/** How many photos each row holds, for every number of photos that a layout tag stands for. */
const rows: Record<number, number[][]> = {
  1: [[1]],
  2: [[2], [1, 1]],
  3: [
    [1, 2],
    [2, 1],
  ],
  4: [
    [2, 2],
    [1, 3],
  ],
  5: [
    [2, 3],
    [3, 2],
  ],
  6: [
    [3, 3],
    [2, 2, 2],
  ],
  7: [[2, 3, 2]],
  8: [[3, 2, 3]],
  9: [[3, 3, 3]],
  10: [[3, 4, 3]],
};

interface Group {
  /** The tag for 1 photo, 2 photos … 10 and more. */
  tags: string[];
  /** 0 covers one page, 1 the whole slide. */
  layoutType: 0 | 1;
  /** The part of the page that photos may take. Those that reach over its edge go on to the end of the bleed. */
  area: Box;
  /** Diagonal in pixels of the slide that the layouts were drawn for. */
  diagonal: number;
}

const sequence = (first: number, count: number) => Array.from({ length: count }, (_, index) => String(first + index));

/** The tags are fixed: the app looks for them by the product's family. */
const groups: Record<string, Group> = {
  book: { tags: [...sequence(694, 9), '704'], layoutType: 0, area: [0.07, 0.07, 0.86, 0.86], diagonal: 5282 },
  wall: { tags: sequence(2267, 10), layoutType: 1, area: [0.07, 0.114, 0.86, 0.405], diagonal: 4296 },
  desk: { tags: sequence(2279, 10), layoutType: 1, area: [0.035, 0.07, 0.49, 0.86], diagonal: 2747 },
  accordion: { tags: ['2091'], layoutType: 0, area: [0.07, 0.07, 0.86, 0.86], diagonal: 2641 },
  canvas: { tags: ['2516'], layoutType: 1, area: [-0.005, -0.005, 1.01, 1.01], diagonal: 5906 },
};
export type LayoutGroup = keyof typeof groups;

interface Layout {
  id: string;
  group: Group;
  tag: string;
  photos: Box[];
  text?: Box;
}

const gap = 0.02;

function arrange(perRow: number[], [left, top, width, height]: Box): Box[] {
  const rowHeight = (height - gap * (perRow.length - 1)) / perRow.length;
  return perRow.flatMap((count, row) => {
    const cell = (width - gap * (count - 1)) / count;
    return Array.from({ length: count }, (_, column): Box => [
      left + column * (cell + gap),
      top + row * (rowHeight + gap),
      cell,
      rowHeight,
    ]);
  });
}

/** One large photo, and the others one below the other beside it. */
function besideLarge(count: number, [left, top, width, height]: Box): Box[] {
  const large = (width - gap) * 0.64;
  const others = arrange(
    Array.from({ length: count - 1 }, () => 1),
    [left + large + gap, top, width - large - gap, height],
  );
  return [[left, top, large, height], ...others];
}

const layouts: Layout[] = Object.entries(groups).flatMap(([name, group]) =>
  Object.entries(rows).flatMap(([count, arrangements]) => {
    // Families with a single tag offer all their layouts under it.
    const tag = group.tags.length === 1 ? group.tags[0]! : group.tags[Number(count) - 1]!;
    const [left, top, width, height] = group.area;
    const textHeight = 0.1;
    const plain = arrangements.map((perRow, index) => ({
      id: `${name}-${count}-${index + 1}`,
      group,
      tag,
      photos: arrange(perRow, group.area),
    }));
    const large: Layout[] = [3, 4].includes(Number(count))
      ? [{ id: `${name}-${count}-large`, group, tag, photos: besideLarge(Number(count), group.area) }]
      : [];
    const withText: Layout = {
      id: `${name}-${count}-text`,
      group,
      tag,
      photos: arrange(arrangements[0]!, [left, top, width, height - textHeight - 0.02]),
      text: [left, top + height - textHeight, width, textHeight],
    };
    return name === 'book' ? [...plain, ...large, withText] : [...plain, ...large];
  }),
);

/** Formats have bleeds of their own, so an edge that lies off the page is pinned to the end of the bleed. */
function pinToBleed([left, top, width, height]: Box): Tagged | null {
  const [right, bottom] = [1 - left - width, 1 - top - height];
  if (Math.min(left, top, right, bottom) >= 0) return null;
  const edge = (name: string, inset: number) =>
    tagged('MetricEdge', {
      name,
      ...(inset < 0 ? { value: 0, unit: 'mm', box: 'bleedBox' } : { value: inset * 100, unit: '%', box: 'trimBox' }),
    });
  return tagged('EdgeMetricDimensions', {
    workspacePart: 'both',
    horizontalEdges: [edge('left', left), edge('right', right)],
    verticalEdges: [edge('top', top), edge('bottom', bottom)],
  });
}

/** The tags of all layouts that a product offers, as its themes list them. */
export const layoutTags = (group: LayoutGroup): Tagged[] =>
  groups[group]!.tags.map((id, index) => tagged('AssetTagData', { id, name: String(index + 1) }));

/** The layouts with any of the tags; all of them when none is asked for. */
export const layoutAssets = (tagIds: string[], origin: string): Tagged[] =>
  layouts
    .filter(({ tag }) => !tagIds.length || tagIds.includes(tag))
    .map(({ id, tag, group, photos, text }) =>
      tagged('LayoutAssetData', {
        id,
        tags: [tag],
        url: `${origin}/editor/documents/layouts/${id}.json`,
        imageCount: photos.length,
        textCount: text ? 1 : 0,
        layoutType: group.layoutType,
      }),
    );

export function layoutDocument(id: string): Tagged | undefined {
  const layout = layouts.find((candidate) => candidate.id === id);
  if (!layout) return undefined;
  return tagged('LayoutData', {
    id: `${id}-document`,
    version: 96,
    originalDiagonalLength: layout.group.diagonal,
    components: [
      ...layout.photos.map((box, index) => ({
        ...photoSlot(`${id}-photo-${index}`, box),
        edgeDimensions: pinToBleed(box),
      })),
      ...(layout.text ? [label(`${id}-text`, layout.text, '…', { fontSize: 14 })] : []),
    ],
  });
}
