import { chance } from './chance';

/** How many landscapes there are in public/device-samples, named 01.webp and so on. */
export const viewCount = 40;

/** A sample photo of one of the landscapes. */
export interface Shot {
  /** From 1 to `viewCount`. */
  readonly view: number;
  /** The first take shows the whole landscape; each later one a part of it, mirrored or in another light. */
  readonly take: number;
  /** Photos of one burst share the other fields and differ in this one, 0 to 3. */
  readonly step: number;
}

/** The last digit, in base 8, that no drawn scene has. */
const mark = 7;

/** One number that holds the whole shot, which is all that is kept of the photo. */
export const seedOfShot = ({ view, take, step }: Shot): number => ((take * 64 + view) * 4 + step) * 8 + mark;

/** Nothing when the number is a drawn scene's. */
export function shotOf(seed: number): Shot | undefined {
  if (seed % 8 !== mark) return undefined;
  const rest = Math.floor(seed / 32);
  return { view: rest % 64, take: Math.floor(rest / 64), step: Math.floor(seed / 8) % 4 };
}

/** All landscapes are four wide and three high. */
const viewRatio = 4 / 3;
const lights = ['#ff9a3c66', '#3c7dff4d', '#ffffff59', '#00000040', '#ff5f7a4d'] as const;

export interface Framing {
  /** The part of the landscape that the photo shows, as fractions of it. */
  readonly left: number;
  readonly top: number;
  readonly width: number;
  readonly height: number;
  readonly isMirrored: boolean;
  /** Laid over the picture as soft light. */
  readonly light?: string;
}

/** `ratio` is the photo's width by its height. */
export function frameShot({ view, take, step }: Shot, ratio: number): Framing {
  const pick = (use: number) => chance(view * 512 + take, use);
  // Less than that would look blurred on a page of a book.
  const zoom = take === 0 ? 1 : 0.6 + 0.25 * pick(1);
  const width = Math.min(1, ratio / viewRatio) * zoom;
  const height = Math.min(1, viewRatio / ratio) * zoom;
  const left = Math.min((1 - width) * pick(2) + step * 0.01, 1 - width);
  const isMirrored = (view + take) % 2 === 1;
  const light = take === 0 ? undefined : lights[(view + take) % (lights.length + 1)];
  return { left, top: (1 - height) * pick(3), width, height, isMirrored, light };
}
