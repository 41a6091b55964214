import { toBrightness } from './measure';
import type { Pixels } from './types';

const columns = 9;
const rows = 8;

/**
 * 64 bits that tell for each place of the picture whether it gets darker to the right. Size, light and compression
 * hardly change them; another view changes about half.
 */
export function featureHashOf(pixels: Pixels): string {
  const { width, height } = pixels;
  const values = toBrightness(pixels);
  const meanOf = (column: number, row: number): number => {
    const [left, right] = [Math.floor((column * width) / columns), Math.ceil(((column + 1) * width) / columns)];
    const [top, bottom] = [Math.floor((row * height) / rows), Math.ceil(((row + 1) * height) / rows)];
    let sum = 0;
    for (let y = top; y < bottom; y += 1) for (let x = left; x < right; x += 1) sum += values[y * width + x]!;
    return sum / ((right - left) * (bottom - top));
  };
  let hash = '';
  for (let row = 0; row < rows; row += 1) {
    const means = Array.from({ length: columns }, (_, column) => meanOf(column, row));
    const bits = means.slice(1).reduce((all, mean, column) => all * 2 + (mean < means[column]! ? 1 : 0), 0);
    hash += bits.toString(16).padStart(2, '0');
  }
  return hash;
}
