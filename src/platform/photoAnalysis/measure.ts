import type { Pixels } from './types';

/** What the score, the labels and the search for documents are made of. All shares lie between 0 and 1. */
export interface Measures {
  /** How steep the steepest edges are, compared with the picture's own contrast. */
  readonly sharpness: number;
  readonly brightness: number;
  readonly contrast: number;
  readonly colorfulness: number;
  /** Pixels that are plain black or plain white. */
  readonly clipped: number;
  readonly dark: number;
  /** Pixels of the most common tone, in steps of a sixteenth. */
  readonly ground: number;
  readonly groundBrightness: number;
  /** Pixels with a strong step to their right neighbour, as letters give. */
  readonly edges: number;
  readonly green: number;
  readonly blue: number;
  readonly warm: number;
}

export function toBrightness({ width, height, data }: Pixels): Float32Array {
  const values = new Float32Array(width * height);
  for (let at = 0; at < values.length; at += 1) {
    values[at] = (data[at * 4]! * 0.299 + data[at * 4 + 1]! * 0.587 + data[at * 4 + 2]! * 0.114) / 255;
  }
  return values;
}

/** Steps are counted by their height, in this many classes: sorting them would take as long as all the rest. */
const stepClasses = 1024;

/** The mean step of the steepest fiftieth of all edges. */
function steepness(values: Float32Array, width: number, height: number): { steepest: number; edges: number } {
  const counts = new Uint32Array(stepClasses + 1);
  let strong = 0;
  for (let y = 0; y < height - 1; y += 1) {
    for (let at = y * width, end = at + width - 1; at < end; at += 1) {
      const value = values[at]!;
      const across = Math.abs(values[at + 1]! - value);
      const down = Math.abs(values[at + width]! - value);
      counts[Math.round((across > down ? across : down) * stepClasses)]! += 1;
      if (across > 0.12) strong += 1;
    }
  }
  const count = (width - 1) * (height - 1) || 1;
  const wanted = Math.ceil(count / 50);
  let [sum, taken] = [0, 0];
  for (let step = stepClasses; step > 0 && taken < wanted; step -= 1) {
    const its = Math.min(counts[step]!, wanted - taken);
    sum += (its * step) / stepClasses;
    taken += its;
  }
  return { steepest: sum / wanted, edges: strong / count };
}

export function measure(pixels: Pixels): Measures {
  const { width, height, data } = pixels;
  const values = toBrightness(pixels);
  const count = values.length;
  const tones = new Uint32Array(4096);
  let [sum, squares, clipped, dark, green, blue, warm] = [0, 0, 0, 0, 0, 0, 0];
  let [redGreen, redGreenSquares, yellowBlue, yellowBlueSquares] = [0, 0, 0, 0];
  for (let at = 0; at < count; at += 1) {
    const r = data[at * 4]!;
    const g = data[at * 4 + 1]!;
    const b = data[at * 4 + 2]!;
    const value = values[at]!;
    sum += value;
    squares += value * value;
    if (value < 0.02 || value > 0.985) clipped += 1;
    if (value < 0.35) dark += 1;
    tones[((r >> 4) << 8) | ((g >> 4) << 4) | (b >> 4)]! += 1;
    if (g > r * 1.05 && g > b * 1.1) green += 1;
    if (b > r * 1.15 && b >= g) blue += 1;
    if (r > b * 1.35 && r > g * 1.1 && r > 90) warm += 1;
    const rg = (r - g) / 255;
    const yb = ((r + g) / 2 - b) / 255;
    redGreen += rg;
    redGreenSquares += rg * rg;
    yellowBlue += yb;
    yellowBlueSquares += yb * yb;
  }
  const mean = (total: number) => total / count;
  const spread = (total: number, totalSquares: number) => Math.sqrt(Math.max(0, mean(totalSquares) - mean(total) ** 2));
  const contrast = spread(sum, squares);
  const { steepest, edges } = steepness(values, width, height);
  const tone = tones.indexOf(tones.reduce((most, its) => Math.max(most, its), 0));
  const color =
    Math.hypot(spread(redGreen, redGreenSquares), spread(yellowBlue, yellowBlueSquares)) +
    0.3 * Math.hypot(mean(redGreen), mean(yellowBlue));
  return {
    sharpness: Math.min(1, steepest / (contrast * 2.4 + 0.02)),
    brightness: mean(sum),
    contrast,
    colorfulness: Math.min(1, color * 2.2),
    clipped: mean(clipped),
    dark: mean(dark),
    ground: mean(tones[tone] ?? 0),
    groundBrightness: ((tone >> 8) * 0.299 + ((tone >> 4) & 15) * 0.587 + (tone & 15) * 0.114) / 15,
    edges,
    green: mean(green),
    blue: mean(blue),
    warm: mean(warm),
  };
}
