/*
 * Paints bands, light, ground and smooth-edged shapes into an array of colour bytes in memory. The
 * drawing methods turn fractions of the height into pixel ranges, cut these to the picture, and
 * find a colour and a cover for each pixel. They all end in one blending step that mixes the
 * colour into what is already there, so later calls lie on top of earlier ones.
 */
import { chance } from './chance';

export interface Pixels {
  readonly width: number;
  readonly height: number;
  /** Red, green, blue and opacity of each pixel, row by row. */
  readonly data: Uint8ClampedArray<ArrayBuffer>;
}

export type Color = readonly [red: number, green: number, blue: number];
export type Point = readonly [x: number, y: number];

/**
 * A part of 0 gives `a` and 1 gives `b`; a part outside that range is not held back and runs past
 * them.
 */
export const mix = (a: Color, b: Color, part: number): Color => [
  a[0] + (b[0] - a[0]) * part,
  a[1] + (b[1] - a[1]) * part,
  a[2] + (b[2] - a[2]) * part,
];

const clamp = (value: number): number => Math.min(1, Math.max(0, value));

/** Soft hills between 0 and 1 along a line. */
export function noise(x: number, seed: number): number {
  const whole = Math.floor(x);
  const part = x - whole;
  // The curve is flat at both ends, so neighbouring hills join without a kink: a part of 0.25
  // becomes about 0.16.
  const smooth = part * part * (3 - 2 * part);
  return chance(whole, seed) * (1 - smooth) + chance(whole + 1, seed) * smooth;
}

/**
 * Paints into plain pixels. Positions are fractions of the picture's height, from the top left corner, so a scene
 * looks the same at every size.
 */
export class Painter implements Pixels {
  readonly data: Uint8ClampedArray<ArrayBuffer>;
  /** The right edge. */
  readonly right: number;

  constructor(
    readonly width: number,
    readonly height: number,
  ) {
    // White and opaque from the start. Blending leaves the fourth byte alone, so the picture stays
    // opaque.
    this.data = new Uint8ClampedArray(width * height * 4).fill(255);
    this.right = width / height;
  }

  /** Rows from `top` to `bottom`, each with a colour of its own. */
  rows(top: number, bottom: number, colorAt: (part: number) => Color): void {
    // Rows are painted whole, rounded outwards. At a height of 100, a band ending at 0.505
    // includes row 50, and one starting there paints that row again.
    const last = Math.min(this.height, Math.ceil(bottom * this.height));
    for (let y = Math.max(0, Math.floor(top * this.height)); y < last; y += 1) {
      const [red, green, blue] = colorAt(clamp((y / this.height - top) / (bottom - top)));
      for (let x = 0; x < this.width; x += 1) this.blend(x, y, red, green, blue, 1);
    }
  }

  /** Light around a point that fades with the distance. */
  glow([x0, y0]: Point, radius: number, [red, green, blue]: Color, strength: number): void {
    const { width, height } = this;
    // The falloff of a distance is the product of the falloffs across and down, so the columns are
    // worked out once and reused for each row. At 2.4 radii it is about 0.003, less than one step
    // of 255.
    const falloff = (distance: number) => Math.exp(-((distance / radius) ** 2));
    const columns = Float32Array.from({ length: width }, (_, x) => falloff(x / height - x0));
    // Farther out nothing of it can be seen.
    const reach = radius * 2.4;
    const [left, right] = [Math.max(0, Math.floor((x0 - reach) * height)), Math.min(width, (x0 + reach) * height)];
    for (let y = Math.max(0, Math.floor((y0 - reach) * height)); y < Math.min(height, (y0 + reach) * height); y += 1) {
      const row = falloff(y / height - y0) * strength;
      for (let x = left; x < right; x += 1) this.blend(x, y, red, green, blue, row * columns[x]!);
    }
  }

  /** Everything below a line, lighter towards its top, with a little grain like grass, rock or leaves. */
  ground(lineAt: (x: number) => number, top: Color, bottom: Color, grain: number, end = 1): void {
    const { width, height } = this;
    const last = Math.min(height, Math.round(end * height));
    // Grains are counted in 700ths of the height, not in pixels: at a height of 1400, two pixels
    // in a row share one.
    const grains = 700 / height;
    for (let x = 0; x < width; x += 1) {
      const line = lineAt(x / height) * height;
      const first = Math.max(0, Math.floor(line));
      const column = Math.floor(x * grains);
      for (let y = first; y < last; y += 1) {
        const shade = 1 + (chance(column, Math.floor(y * grains)) - 0.5) * grain;
        // The factor reaches the bottom colour after about 71% of the way from the line to the
        // picture's lower edge, wherever `end` is.
        const part = clamp(((y - line) / (height - line)) * 1.4);
        // Only the pixel that the line crosses is partly covered: a line at 10.3 covers 0.7 of row
        // 10.
        const cover = y === first ? clamp(first + 1 - line) : 1;
        const red = (top[0] + (bottom[0] - top[0]) * part) * shade;
        const green = (top[1] + (bottom[1] - top[1]) * part) * shade;
        this.blend(x, y, red, green, (top[2] + (bottom[2] - top[2]) * part) * shade, cover);
      }
    }
  }

  ellipse([x0, y0]: Point, radiusX: number, radiusY: number, color: Color | ((x: number, y: number) => Color)): void {
    // Exact for a circle. In a long ellipse the depth is understated along the longer axis, which
    // makes the edge softer there.
    const thinner = Math.min(radiusX, radiusY);
    this.shape([x0 - radiusX, y0 - radiusY, x0 + radiusX, y0 + radiusY], color, (x, y) => {
      const [across, down] = [(x - x0) / radiusX, (y - y0) / radiusY];
      return (1 - Math.sqrt(across * across + down * down)) * thinner;
    });
  }

  /** Corners of a shape without dents, clockwise. */
  polygon(corners: readonly Point[], color: Color): void {
    const [xs, ys] = [corners.map(([x]) => x), corners.map(([, y]) => y)];
    const edges = corners.map(([x1, y1], index) => {
      const [x2, y2] = corners[(index + 1) % corners.length] ?? [x1, y1];
      const length = Math.hypot(x2 - x1, y2 - y1) || 1;
      return { x1, y1, dx: (x2 - x1) / length, dy: (y2 - y1) / length };
    });
    this.shape([Math.min(...xs), Math.min(...ys), Math.max(...xs), Math.max(...ys)], color, (x, y) => {
      let inside = Infinity;
      // With unit directions this is the distance from the edge, positive on the inner side only
      // if the corners run clockwise. The nearest edge decides.
      for (const { x1, y1, dx, dy } of edges) inside = Math.min(inside, dx * (y - y1) - dy * (x - x1));
      return inside;
    });
  }

  rectangle(x: number, y: number, width: number, height: number, color: Color): void {
    const [x2, y2] = [x + width, y + height];
    this.polygon(
      [
        [x, y],
        [x2, y],
        [x2, y2],
        [x, y2],
      ],
      color,
    );
  }

  /** `insideBy` tells how far a point lies inside the shape; edges are smoothed over one pixel. */
  shape(
    [left, top, right, bottom]: readonly [number, number, number, number],
    color: Color | ((x: number, y: number) => Color),
    insideBy: (x: number, y: number) => number,
  ): void {
    const { width, height } = this;
    // One pixel more on each side leaves room for the smoothed edge. The limits matter, since
    // blending checks no bounds and a column too far would land in the next row.
    const [endX, endY] = [
      Math.min(width, Math.ceil(right * height) + 1),
      Math.min(height, Math.ceil(bottom * height) + 1),
    ];
    for (let y = Math.max(0, Math.floor(top * height) - 1); y < endY; y += 1) {
      for (let x = Math.max(0, Math.floor(left * height) - 1); x < endX; x += 1) {
        const [px, py] = [(x + 0.5) / height, (y + 0.5) / height];
        // A pixel centre right on the edge is half covered. At a height of 100, a depth of 0.002
        // is 0.2 pixels and gives 0.7.
        const cover = clamp(insideBy(px, py) * height + 0.5);
        if (!cover) continue;
        const [red, green, blue] = typeof color === 'function' ? color(px, py) : color;
        this.blend(x, y, red, green, blue, cover);
      }
    }
  }

  /**
   * Expects a pixel within the picture and a cover from 0 to 1. A quarter of 100 over 200 gives
   * 175.
   */
  private blend(x: number, y: number, red: number, green: number, blue: number, cover: number): void {
    const { data } = this;
    const at = (y * this.width + x) * 4;
    if (cover === 1) {
      data[at] = red;
      data[at + 1] = green;
      data[at + 2] = blue;
      return;
    }
    const rest = 1 - cover;
    data[at] = data[at]! * rest + red * cover;
    data[at + 1] = data[at + 1]! * rest + green * cover;
    data[at + 2] = data[at + 2]! * rest + blue * cover;
  }
}
