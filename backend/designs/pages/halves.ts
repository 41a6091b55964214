import type { Item, Rect, Size } from './Sheet';

/** One page of an open book: where it begins on the sheet, and its size. */
export interface Page {
  left: number;
  size: Size;
}

/** Draws what stands on one page. */
export type Half = (page: Page) => Item[];

const gap = 4;
/** The white around photos; the same on all sides of a page, and in proportion to it. */
export const marginOf = ([width, height]: Size) => Math.min(width, height) * 0.07;

/*
 * Smart creation keeps the photo slots of a page that has something else on it and whose photos cover less than half
 * of it. On all other pages it arranges the photos by itself.
 */
const photoShare = 0.47;

/** Equal rows of equal photos that fill an area. */
export function fill([x, y, width, height]: Rect, columns: number, rows: number, space = gap): Rect[] {
  const cell = { width: (width - space * (columns - 1)) / columns, height: (height - space * (rows - 1)) / rows };
  return Array.from({ length: columns * rows }, (_, index) => [
    x + (index % columns) * (cell.width + space),
    y + Math.floor(index / columns) * (cell.height + space),
    cell.width,
    cell.height,
  ]);
}

const inner = ({ left, size }: Page): Rect => {
  const margin = marginOf(size);
  return [left + margin, margin, size[0] - 2 * margin, size[1] - 2 * margin];
};

export const empty: Half = () => [];

/** One photo over the whole page. */
export const whole: Half = ({ left, size }) => [{ bleeding: [left, 0, ...size] }];

/** Photos that fill the page up to its margins. */
export const filled =
  (columns: number, rows: number): Half =>
  (page) =>
    fill(inner(page), columns, rows).map((photo) => ({ photo }));

/** The largest block of this width and height, in any unit, with air around it; a little above the middle. */
function block(page: Page, width: number, height: number): Rect {
  const [x, y, roomWidth, roomHeight] = inner(page);
  const caption = marginOf(page.size);
  const scale = Math.min(
    Math.sqrt((photoShare * page.size[0] * page.size[1]) / (width * height)),
    roomWidth / width,
    (roomHeight - caption) / height,
  );
  const [w, h] = [width * scale, height * scale];
  return [x + (roomWidth - w) / 2, y + (roomHeight - caption - h) / 2, w, h];
}

/** Under a block of photos: a text, or a thin line that only rounds it off. */
const under = ([x, y, width, height]: Rect, hasText: boolean): Item =>
  hasText ? { text: [x, y + height + 4, width, 8], as: 'caption' } : { line: [x, y + height + 6, width, 0.35] };

/** Photos of the same shape in rows; `ratio` is width by height. */
export const group =
  (columns: number, rows: number, ratio: number, hasText = false): Half =>
  (page) => {
    const area = block(page, columns * ratio, rows);
    return [...fill(area, columns, rows).map((photo) => ({ photo })), under(area, hasText)];
  };

/** An upright photo, and two wide ones beside it. */
export const trio =
  (hasText = false): Half =>
  (page) => {
    const area = block(page, 2 / 3 + 3 / 4, 1);
    const [x, y, width, height] = area;
    const large = (width - gap) * 0.47;
    const small = fill([x + large + gap, y, width - large - gap, height], 1, 2);
    return [{ photo: [x, y, large, height] }, ...small.map((photo) => ({ photo })), under(area, hasText)];
  };

/** Two prints that somebody has laid on the page. */
export const tilted: Half = ({ left, size: [width, height] }) => {
  const side = Math.min(width, height);
  const print = (x: number, y: number, tilt: number): Item => {
    const [w, h] = [side * 0.5, side / 3];
    return { photo: [left + width * x - w / 2, height * y - h / 2, w, h], tilt };
  };
  return [
    print(0.37, 0.28, -4),
    print(0.63, 0.64, 3),
    { text: [left + width * 0.15, height * 0.88, width * 0.7, 8], as: 'caption', align: 'center' },
  ];
};

/** One photo in a paper frame. */
export const framed: Half = (page) => {
  const area = block(page, 5, 4);
  return [{ photo: area, frame: 'frame-paper' }, under(area, true)];
};
