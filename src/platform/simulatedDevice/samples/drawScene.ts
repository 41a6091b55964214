/*
 * Draws pictures by calculation for scenes such as a boat at sea or a page of text. drawScene
 * picks the function for the scene's kind, which paints from back to front and returns the box of
 * its subject, if it has one. Colors, sizes and places come from Palette and chance, both fed by
 * the scene's number, so they depend neither on the pixel size nor on earlier calls. Places are in
 * units where y runs from 0 to 1 and x from 0 to painter.right. Blur and darkness are applied to a
 * finished drawing.
 */
import { chance } from './chance';
import { type Color, mix, noise, Painter, type Pixels, type Point } from './Painter';
import type { Scene } from './Scene';

interface Light {
  readonly top: Color;
  readonly horizon: Color;
  readonly sun: Color;
  readonly land: Color;
}

const lights: readonly [Light, ...Light[]] = [
  { top: [38, 112, 190], horizon: [200, 228, 243], sun: [255, 250, 228], land: [74, 122, 62] },
  { top: [58, 52, 104], horizon: [255, 158, 104], sun: [255, 222, 160], land: [82, 70, 76] },
  { top: [70, 132, 178], horizon: [250, 222, 186], sun: [255, 240, 206], land: [108, 124, 58] },
  { top: [86, 120, 168], horizon: [248, 198, 208], sun: [255, 232, 224], land: [72, 98, 92] },
  { top: [96, 124, 146], horizon: [214, 222, 226], sun: [244, 244, 240], land: [66, 96, 74] },
];
const vivid: readonly [Color, ...Color[]] = [
  [214, 48, 44],
  [238, 152, 26],
  [38, 84, 168],
  [196, 40, 112],
  [26, 138, 122],
];
const white: Color = [250, 248, 242];

/** What a scene draws with: its numbers stay the same at every size. */
class Palette {
  readonly light: Light;
  readonly accent: Color;
  readonly second: Color;

  constructor(private readonly scene: Scene) {
    // chance stays below 1, so the index stays inside the list, and the fallback is there for the
    // type.
    this.light = lights[Math.floor(this.pick(1) * lights.length)] ?? lights[0];
    const index = Math.floor(this.pick(2) * vivid.length);
    this.accent = vivid[index] ?? vivid[0];
    // Two places further, around the end if need be, so it is never the accent itself: index 4
    // leads to 6 % 5 = 1.
    this.second = vivid[(index + 2) % vivid.length] ?? vivid[0];
  }

  /**
   * Each use is a draw of its own that gives the same result however often it is asked for. Uses
   * have to stay below 64, or they would meet those of the next scene number. The constructor
   * takes 1 and 2, the scenes 3 to 8. With a chance of 0.5, pick(3, 0.42, 0.56) gives 0.49.
   */
  pick(use: number, from = 0, to = 1): number {
    return from + chance(this.scene.number * 64 + use, this.scene.kind.length) * (to - from);
  }

  /** Photos of one burst differ by a small step aside. */
  get step(): number {
    // The scenes add this to the place of the subject, or of the sun in the mountains, while the
    // land stays where it is. Variant 3 moves it by 0.036.
    return this.scene.variant * 0.012;
  }
}

/**
 * Has to come before the land, which covers what reaches below the skyline. The exponent holds the
 * upper color longer: halfway down, only 0.41 of the horizon's color is mixed in.
 */
function sky(painter: Painter, { light }: Palette, horizon: number, sun: Point): void {
  painter.rows(0, horizon, (part) => mix(light.top, light.horizon, part ** 1.3));
  painter.glow(sun, 0.45, light.sun, 0.55);
  painter.ellipse(sun, 0.035, 0.035, light.sun);
}

/**
 * Gives a function from x to the height of a skyline. As y grows downwards, the noise is
 * subtracted to raise the line above `base`. The weights add up to 1, so `height` is the full rise
 * for noise between 0 and 1: a broad shape, bumps on it and a fine roughness. It uses the seeds
 * from `seed` to `seed + 2`.
 */
const ridge = (base: number, height: number, seed: number, fineness: number) => (x: number) =>
  base -
  height *
    (noise(x * fineness, seed) * 0.65 +
      noise(x * fineness * 2.7, seed + 1) * 0.25 +
      noise(x * fineness * 9, seed + 2) * 0.1);

function hills(painter: Painter, palette: Palette, horizon: number, seed: number, layers: number): void {
  const { light } = palette;
  // The farthest layer comes first, so that nearer ones cover its foot. With three layers and a
  // horizon of 0.7 the bases are 0.7, 0.775 and 0.85, while the rise shrinks from 0.18 to 0.05.
  for (let layer = 0; layer < layers; layer += 1) {
    const near = (layer + 1) / layers;
    const base = horizon + (1 - horizon) * (layer / layers) * 0.75;
    // Far layers keep more of the sky's colors, which looks like haze. The nearest has the pure
    // color of the land.
    const color = mix(mix(light.horizon, light.top, 0.35), light.land, near ** 0.8);
    // Seeds five apart keep the three noises of one layer from returning in the next.
    const line = ridge(base, 0.2 * (1.25 - near), seed + layer * 5, 1.6 + layer * 0.7);
    painter.ground(line, mix(color, light.horizon, 0.12), mix(color, [20, 34, 30], 0.35 * near), 0.1 + near * 0.22);
  }
}

/** Sharp ridges with snow on them, the farthest first. */
function peaks(painter: Painter, { light }: Palette, base: number, seed: number): void {
  for (let layer = 0; layer < 3; layer += 1) {
    const line = (x: number) => {
      // Folds the noise in the middle: 0.5 gives 1, and both 0 and 1 give 0. The kink at the fold
      // makes the sharp crest that plain noise would not have.
      const fold = (fineness: number, use: number) => 1 - Math.abs(noise(x * fineness, seed + layer * 7 + use) * 2 - 1);
      return base + layer * 0.1 - fold(2.2, 0) * 0.3 - fold(5.5, 1) * 0.09 - fold(19, 2) * 0.025;
    };
    const rock = mix(mix(light.horizon, light.top, 0.55), [44, 54, 76], layer * 0.34);
    painter.ground(line, mix(white, light.horizon, 0.3 + layer * 0.16), rock, 0.08);
  }
}

function sea(painter: Painter, { light }: Palette, horizon: number, sunX: number, seed: number): void {
  const deep = mix(light.top, [8, 46, 74], 0.45);
  painter.ground(() => horizon, mix(light.horizon, deep, 0.35), deep, 0.05);
  // Waves look wider and stronger the nearer they are.
  for (let row = 0; row < 70; row += 1) {
    // The power crowds the rows towards the horizon: row 35 of 70 lies at a depth of 0.31, not
    // 0.5.
    const depth = (row / 70) ** 1.7;
    const y = horizon + 0.004 + depth * (1 - horizon);
    const width = 0.02 + depth * 0.16;
    for (let wave = 0; wave < 5; wave += 1) {
      // The first two waves of a row gather below the sun as its reflection, in a band that widens
      // towards the viewer. The other three spread over the whole width.
      const spread = wave < 2 ? 0.12 + depth * 0.2 : painter.right;
      const x = (wave < 2 ? sunX : painter.right / 2) + (chance(row * 7 + wave, seed) - 0.5) * spread;
      const color = mix(deep, wave < 2 ? light.sun : light.horizon, wave < 2 ? 0.75 : 0.4);
      painter.ellipse([x, y], width, 0.0012 + depth * 0.004, color);
    }
  }
}

/**
 * The point is the middle of the hull's upper edge. The mast rises by `size` above it and the hull
 * reaches 0.15 of `size` below, which the box in the sea scene has to match.
 */
function boat(painter: Painter, { accent }: Palette, [x, y]: Point, size: number): void {
  painter.polygon(
    [
      [x - size * 0.42, y],
      [x + size * 0.5, y],
      [x + size * 0.34, y + size * 0.15],
      [x - size * 0.32, y + size * 0.15],
    ],
    [62, 38, 30],
  );
  painter.polygon(
    [
      [x, y - size],
      [x, y - size * 0.05],
      [x - size * 0.36, y - size * 0.05],
    ],
    white,
  );
  painter.polygon(
    [
      [x + size * 0.03, y - size * 0.92],
      [x + size * 0.44, y - size * 0.05],
      [x + size * 0.03, y - size * 0.05],
    ],
    accent,
  );
}

function balloon(painter: Painter, { accent, second }: Palette, [x, y]: Point, size: number): void {
  const radius = size * 0.4;
  // Painted before the envelope, which hides the upper end of this funnel.
  painter.polygon(
    [
      [x - radius * 0.72, y + radius * 0.6],
      [x + radius * 0.72, y + radius * 0.6],
      [x + radius * 0.16, y + size * 0.62],
      [x - radius * 0.16, y + size * 0.62],
    ],
    mix(accent, [0, 0, 0], 0.15),
  );
  painter.ellipse([x, y], radius, radius * 1.06, (px, py) => {
    // The half width of the balloon at this height, so that the stripes draw together towards the
    // top and bottom. The lower limit keeps the division below away from zero.
    const bend = Math.sqrt(Math.max(0.05, 1 - ((py - y) / (radius * 1.08)) ** 2));
    // The 20 keeps the number positive, since the remainder of a negative one would be negative
    // and match no stripe. In the middle, 20 % 3 = 2 gives the second color.
    const stripe = Math.floor(((px - x) / (radius * bend)) * 3.5 + 20) % 3;
    const color = stripe === 0 ? accent : stripe === 1 ? white : second;
    // Only the right half gets darker, up to 0.3 at its edge.
    return mix(color, [30, 20, 40], Math.max(0, (px - x) / radius) * 0.3);
  });
  painter.rectangle(x - size * 0.06, y + size * 0.66, size * 0.12, size * 0.09, [98, 62, 34]);
}

function house(painter: Painter, { accent }: Palette, [x, y]: Point, size: number): void {
  painter.rectangle(x - size * 0.4, y - size * 0.45, size * 0.8, size * 0.45, white);
  // The roof begins a little below the top of the wall, so no gap can show between them.
  painter.polygon(
    [
      [x - size * 0.5, y - size * 0.43],
      [x, y - size * 0.9],
      [x + size * 0.5, y - size * 0.43],
    ],
    accent,
  );
  painter.rectangle(x - size * 0.07, y - size * 0.26, size * 0.14, size * 0.26, [88, 54, 38]);
  for (const side of [-1, 1])
    painter.rectangle(x + side * size * 0.24 - size * 0.06, y - size * 0.32, size * 0.12, size * 0.13, [70, 104, 134]);
}

function flower(painter: Painter, { accent }: Palette, [x, y]: Point, radius: number): void {
  // The stem ends at 1.05, below the lower edge of the picture, so its end is not seen.
  painter.polygon(
    [
      [x - radius * 0.05, y],
      [x + radius * 0.05, y],
      [x + radius * 0.1, 1.05],
      [x, 1.05],
    ],
    [62, 112, 50],
  );
  painter.shape(
    [x - radius, y - radius, x + radius, y + radius],
    (px, py) => {
      const distance = Math.hypot(px - x, py - y) / radius;
      return mix(mix(accent, white, 0.25), accent, distance);
    },
    (px, py) => {
      // The edge swings eleven times around the center, between 0.48 and 1 of the radius, which
      // makes eleven petals. The result is positive inside the edge and negative outside. No petal
      // leaves the box given above.
      const angle = Math.atan2(py - y, px - x);
      return radius * (0.74 + 0.26 * Math.cos(angle * 11)) - Math.hypot(px - x, py - y);
    },
  );
  // Speckles in cells of 1/220 of the height. The cells are fixed in the drawing's units, so they
  // do not change with the pixel size.
  painter.ellipse([x, y], radius * 0.3, radius * 0.3, (px, py) =>
    mix([74, 46, 22], [196, 138, 40], chance((px * 220) | 0, (py * 220) | 0) * 0.6),
  );
}

/** The box of the subject as fractions of the picture, or nothing when the scene has none. */
export interface SubjectBox {
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
}

type Draw = (painter: Painter, palette: Palette, seed: number) => SubjectBox | undefined;

/**
 * `left` and `top` are the distances from the point to the edges of the box. Only x and width are
 * divided, as y already runs from 0 to 1: with right = 4/3, a point at 0.6 and left = 0.1, x
 * becomes 0.375.
 */
const boxAround = ({ right }: Painter, [x, y]: Point, left: number, top: number, width: number, height: number) => ({
  x: (x - left) / right,
  y: y - top,
  width: width / right,
  height,
});

const draw: Record<Scene['kind'], Draw> = {
  sea(painter, palette, seed) {
    const horizon = palette.pick(3, 0.42, 0.56);
    const sunX = palette.pick(4, 0.15, 0.85) * painter.right;
    sky(painter, palette, horizon, [sunX, horizon - palette.pick(5, 0.08, 0.26)]);
    painter.ground(
      ridge(horizon, 0.09, seed, 2),
      mix(palette.light.land, palette.light.horizon, 0.45),
      palette.light.land,
      0.08,
      horizon,
    );
    // This calls the function above, not this method: a method's name is not in scope inside its
    // body. The same holds for flower.
    sea(painter, palette, horizon, sunX, seed);
    const size = palette.pick(6, 0.26, 0.4);
    const at: Point = [
      painter.right * palette.pick(7, 0.28, 0.68) + palette.step,
      horizon + palette.pick(8, 0.1, 0.24),
    ];
    boat(painter, palette, at, size);
    return boxAround(painter, at, size * 0.42, size, size * 0.92, size * 1.15);
  },
  mountains(painter, palette, seed) {
    sky(painter, palette, 0.6, [painter.right * palette.pick(4, 0.1, 0.9) + palette.step, palette.pick(3, 0.12, 0.3)]);
    peaks(painter, palette, palette.pick(5, 0.54, 0.62), seed);
    hills(painter, palette, 0.74, seed, 2);
    return undefined;
  },
  meadow(painter, palette, seed) {
    sky(painter, palette, 0.72, [painter.right * palette.pick(4), 0.5]);
    hills(painter, palette, 0.7, seed, 3);
    const size = palette.pick(6, 0.34, 0.5);
    const at: Point = [painter.right * palette.pick(7, 0.28, 0.72) + palette.step, palette.pick(8, 0.26, 0.36)];
    balloon(painter, palette, at, size);
    return boxAround(painter, at, size * 0.4, size * 0.42, size * 0.8, size * 1.17);
  },
  village(painter, palette, seed) {
    sky(painter, palette, 0.6, [painter.right * palette.pick(4), 0.3]);
    hills(painter, palette, 0.55, seed, 4);
    const size = palette.pick(6, 0.34, 0.46);
    const at: Point = [painter.right * palette.pick(7, 0.3, 0.7) + palette.step, palette.pick(8, 0.78, 0.86)];
    house(painter, palette, at, size);
    return boxAround(painter, at, size * 0.5, size * 0.9, size, size * 0.9);
  },
  flower(painter, palette, seed) {
    const green = mix(palette.light.land, [44, 84, 48], 0.5);
    painter.rows(0, 1, (part) => mix(mix(green, palette.light.horizon, 0.45), green, part));
    // Blurred spots of light behind the flower. Four neighbouring seeds give each its x, y, size
    // and brightness.
    for (let spot = 0; spot < 14; spot += 1) {
      const at: Point = [chance(spot, seed) * painter.right, chance(spot, seed + 1)];
      painter.glow(at, 0.05 + chance(spot, seed + 2) * 0.12, mix(green, white, chance(spot, seed + 3) * 0.6), 0.5);
    }
    const radius = palette.pick(6, 0.22, 0.32);
    const at: Point = [painter.right * palette.pick(7, 0.35, 0.65) + palette.step, palette.pick(8, 0.36, 0.5)];
    flower(painter, palette, at, radius);
    return boxAround(painter, at, radius, radius, radius * 2, radius * 2);
  },
  document(painter, _palette, seed) {
    painter.rows(0, 1, () => [252, 252, 250]);
    painter.rectangle(0.08, 0.07, painter.right * 0.45, 0.035, [40, 40, 44]);
    for (let line = 0; line < 22; line += 1) {
      // The limit applies to where a word starts, so the last one may reach a little beyond it.
      // The right margin is ragged because each line draws its own limit.
      for (let x = 0.08; x < painter.right * (0.72 + chance(line, seed) * 0.2);) {
        const word = 0.02 + chance(Math.round(x * 900), line + seed) * 0.055;
        painter.rectangle(x, 0.16 + line * 0.036, word, 0.011, [70, 70, 74]);
        x += word + 0.012;
      }
    }
    return undefined;
  },
};

/** Draws small and enlarges, as a lens out of focus would show it. */
function blur(sharp: Pixels, width: number, height: number): Pixels {
  // Filled with 255 for the alpha channel, as the loop below writes only the three colors.
  const data = new Uint8ClampedArray(width * height * 4).fill(255);
  const at = (x: number, y: number, channel: number) =>
    sharp.data[(Math.min(y, sharp.height - 1) * sharp.width + Math.min(x, sharp.width - 1)) * 4 + channel] ?? 0;
  for (let y = 0; y < height; y += 1) {
    // Each pixel blends its four neighbours in the small picture by distance. Halfway down a
    // picture enlarged from 32 rows, 15.5 means equal parts of rows 15 and 16.
    const [top, down] = split((y / height) * (sharp.height - 1));
    for (let x = 0; x < width; x += 1) {
      const [left, across] = split((x / width) * (sharp.width - 1));
      for (let channel = 0; channel < 3; channel += 1) {
        const upper = at(left, top, channel) * (1 - across) + at(left + 1, top, channel) * across;
        const lower = at(left, top + 1, channel) * (1 - across) + at(left + 1, top + 1, channel) * across;
        data[(y * width + x) * 4 + channel] = upper * (1 - down) + lower * down;
      }
    }
  }
  return { width, height, data };
}

const split = (value: number): [whole: number, part: number] => [Math.floor(value), value - Math.floor(value)];

/** A drawn picture in place of a photo: the same scene gives the same picture, at every size. */
export function drawScene(scene: Scene, width: number, height: number): Pixels & { subject?: SubjectBox } {
  if (scene.flaw === 'blurred') {
    // The shorter side shrinks to about 32 pixels, so 4032 x 3024 is drawn about 43 pixels wide.
    const small = 32 / Math.min(width, height);
    // Without its flaw the scene takes the normal path below. Otherwise this call would repeat
    // itself without end.
    const clear = { ...scene, flaw: undefined };
    return blur(drawScene(clear, Math.ceil(width * small), Math.ceil(height * small)), width, height);
  }
  const painter = new Painter(width, height);
  // Scenes add at most 21 to the seed, so a distance of 31 keeps the seeds of neighbouring numbers
  // apart.
  const subject = draw[scene.kind](painter, new Palette(scene), scene.number * 31);
  // Keeps 12 percent of each color, so 200 becomes 24, and leaves every fourth value, the alpha,
  // as it is.
  if (scene.flaw === 'dark')
    painter.data.forEach((value, index, data) => index % 4 < 3 && (data[index] = value * 0.12));
  return { width, height, data: painter.data, subject };
}
