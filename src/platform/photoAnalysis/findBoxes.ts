import type { RectRecord } from '@/common/Rect';
import type { Pixels } from './types';

/** Cells along the longer side. */
const cellsAlong = 32;
const mostBoxes = 3;

/** Longer strips are horizons, shores and fences. */
const longestShape = 4.5;

interface Grid {
  readonly columns: number;
  readonly rows: number;
  /** Mean red, green and blue of each cell, 0 to 1. */
  readonly colors: Float32Array;
}

function toGrid({ width, height, data }: Pixels): Grid {
  const scale = Math.min(1, cellsAlong / Math.max(width, height));
  const [columns, rows] = [Math.max(1, Math.round(width * scale)), Math.max(1, Math.round(height * scale))];
  const colors = new Float32Array(columns * rows * 3);
  const counts = new Uint32Array(columns * rows);
  for (let y = 0; y < height; y += 1) {
    const row = Math.floor((y * rows) / height);
    for (let x = 0; x < width; x += 1) {
      const cell = row * columns + Math.floor((x * columns) / width);
      counts[cell]! += 1;
      for (let channel = 0; channel < 3; channel += 1)
        colors[cell * 3 + channel]! += data[(y * width + x) * 4 + channel]!;
    }
  }
  return { columns, rows, colors: colors.map((sum, index) => sum / (counts[Math.floor(index / 3)]! * 255)) };
}

/**
 * How unlike the picture's edge each cell is. A landscape reaches the edge with every colour that it has; what a
 * photo was taken of mostly does not.
 */
function importanceOf({ columns, rows, colors }: Grid): Float32Array {
  const edge: number[] = [];
  for (let cell = 0; cell < columns * rows; cell += 1) {
    const [x, y] = [cell % columns, Math.floor(cell / columns)];
    if (x === 0 || y === 0 || x === columns - 1 || y === rows - 1) edge.push(cell);
  }
  return Float32Array.from({ length: columns * rows }, (_, cell) => {
    // The second nearest colour: one odd cell at the edge must not hide the subject.
    let [nearest, second] = [Infinity, Infinity];
    for (const other of edge) {
      const red = colors[cell * 3]! - colors[other * 3]!;
      const green = colors[cell * 3 + 1]! - colors[other * 3 + 1]!;
      const blue = colors[cell * 3 + 2]! - colors[other * 3 + 2]!;
      const distance = red * red + green * green + blue * blue;
      if (distance < nearest) [nearest, second] = [distance, nearest];
      else if (distance < second) second = distance;
    }
    return Math.sqrt(second);
  });
}

interface Area {
  left: number;
  top: number;
  right: number;
  bottom: number;
  cells: number;
  importance: number;
}

/** Joins neighbouring cells, also over corners. */
function joinAreas(importance: Float32Array, columns: number, threshold: number): Area[] {
  const isOpen = Array.from(importance, (value) => value >= threshold);
  const areas: Area[] = [];
  for (let start = 0; start < isOpen.length; start += 1) {
    if (!isOpen[start]) continue;
    const area = { left: columns, top: Infinity, right: 0, bottom: 0, cells: 0, importance: 0 };
    const waiting = [start];
    isOpen[start] = false;
    for (let cell = waiting.pop(); cell !== undefined; cell = waiting.pop()) {
      const [x, y] = [cell % columns, Math.floor(cell / columns)];
      area.left = Math.min(area.left, x);
      area.right = Math.max(area.right, x + 1);
      area.top = Math.min(area.top, y);
      area.bottom = Math.max(area.bottom, y + 1);
      area.cells += 1;
      area.importance += importance[cell]!;
      for (const [dx, dy] of [-1, 0, 1].flatMap((a) => [-1, 0, 1].map((b) => [a, b] as const))) {
        const next = cell + dy * columns + dx;
        if (x + dx < 0 || x + dx >= columns || !isOpen[next]) continue;
        isOpen[next] = false;
        waiting.push(next);
      }
    }
    areas.push(area);
  }
  return areas;
}

const isNear = (a: Area, b: Area): boolean =>
  a.left <= b.right + 1 && b.left <= a.right + 1 && a.top <= b.bottom + 1 && b.top <= a.bottom + 1;

/** Differently coloured parts of one thing lie side by side. */
function mergeNeighbours(areas: readonly Area[]): Area[] {
  const merged: Area[] = [];
  for (let area of areas) {
    for (let index = merged.findIndex((other) => isNear(area, other)); index >= 0;) {
      const [other = area] = merged.splice(index, 1);
      area = {
        left: Math.min(area.left, other.left),
        top: Math.min(area.top, other.top),
        right: Math.max(area.right, other.right),
        bottom: Math.max(area.bottom, other.bottom),
        cells: area.cells + other.cells,
        importance: area.importance + other.importance,
      };
      index = merged.findIndex((its) => isNear(area, its));
    }
    merged.push(area);
  }
  return merged;
}

/** Up to three regions that stand out, the most important first, as fractions of the picture; none when none does. */
export function findBoxes(pixels: Pixels): RectRecord[] {
  const grid = toGrid(pixels);
  const importance = importanceOf(grid);
  const strongest = importance.reduce((most, value) => Math.max(most, value), 0);
  if (strongest < 0.14) return [];
  const areas = joinAreas(importance, grid.columns, Math.max(0.08, strongest * 0.28));
  const largest = areas.reduce((most, area) => Math.max(most, area.importance), 0);
  const isCompact = ({ left, top, right, bottom }: Area) => {
    const shape = (right - left) / (bottom - top);
    return shape <= longestShape && shape >= 1 / longestShape;
  };
  // A lamp or the sun beside the subject is no part of it.
  return mergeNeighbours(areas.filter((area) => area.cells >= 4 && area.importance >= largest * 0.2))
    .filter(isCompact)
    .sort((one, other) => other.importance - one.importance)
    .slice(0, mostBoxes)
    .map(({ left, top, right, bottom }) => ({
      x: left / grid.columns,
      y: top / grid.rows,
      width: (right - left) / grid.columns,
      height: (bottom - top) / grid.rows,
    }));
}
