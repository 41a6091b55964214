// npx tsx tools/draw-brand-icons.ts: draws the pictures in assets/brands/<brand>/ from the marks that the app draws too.
import { join } from 'node:path';
import { chromium } from 'playwright-core';
import { brandMarks } from '../src/ui/icons/brandMarks';
import { brandPrints } from '../src/ui/icons/brandPictures';
import type { Shape } from '../src/ui/icons/Picture';
import type { Brand } from '../src/common/Brand';
import { toPaths } from './lib/brandSvg';
import { findChromium } from './lib/chromium.mjs';

/** Of the grid that everything is drawn on, with 0 in its middle. */
const grid = 1024;
const whole = `x="${-grid / 2}" y="${-grid / 2}" width="${grid}" height="${grid}"`;

const ground = (brand: Brand, rounding = 0): string => {
  const [top, bottom] = brandMarks[brand].ground;
  return `
    <linearGradient id="ground" x2="0" y2="1"><stop stop-color="${top}"/><stop offset="1" stop-color="${bottom}"/></linearGradient>
    <rect ${whole} rx="${rounding}" fill="url(#ground)"/>`;
};

const mark = (shapes: readonly Shape[], scale: number): string =>
  `<g transform="scale(${scale}) translate(${-grid / 2} ${-grid / 2})">${toPaths(shapes)}</g>`;

/** For places where the system gives the colour: the letter in full, the photo inside it half as strong. */
function silhouette(brand: Brand, scale: number): string {
  const { ground: grounds, shapes } = brandMarks[brand];
  const hidden = [...grounds, shapes[0]?.fill];
  const letter = shapes.findLast(({ strokeWidth = 0 }) => strokeWidth > 80)?.stroke;
  const strength = (color: string | undefined) =>
    color && (hidden.includes(color) ? '#000' : color === letter ? '#FFF' : '#888');
  const tones = shapes.map(({ fill, stroke, ...shape }) => ({
    ...shape,
    ...(fill && { fill: strength(fill) }),
    ...(stroke && { stroke: strength(stroke) }),
  }));
  return `<mask id="ink" maskUnits="userSpaceOnUse" ${whole}>${mark(tones, scale)}</mask>
    <rect ${whole} fill="#FFF" mask="url(#ink)"/>`;
}

/** By file name: the width in pixels and the drawing. */
const pictures: Record<string, readonly [size: number, draw: (brand: Brand) => string]> = {
  icon: [1024, (brand) => ground(brand) + mark(brandMarks[brand].shapes, 1)],
  favicon: [192, (brand) => ground(brand, 200) + mark(brandMarks[brand].shapes, 1.2)],
  // Phones cut a third off these two, each in a shape of its own.
  'adaptive-icon': [1024, (brand) => mark(brandMarks[brand].shapes, 2 / 3)],
  'themed-icon': [1024, (brand) => silhouette(brand, 2 / 3)],
  notification: [96, (brand) => silhouette(brand, 1.45)],
  // 288 points wide at the finest screens.
  splash: [1152, (brand) => `<g transform="scale(${grid / 288})">${toPaths(brandPrints(brand))}</g>`],
};

async function drawAll() {
  const browser = await chromium.launch({ executablePath: (await findChromium()) as string, args: ['--no-sandbox'] });
  const page = await browser.newPage();
  for (const brand of Object.keys(brandMarks) as Brand[]) {
    for (const [name, [size, draw]] of Object.entries(pictures)) {
      await page.setViewportSize({ width: size, height: size });
      await page.setContent(
        `<body style="margin: 0"><svg viewBox="${-grid / 2} ${-grid / 2} ${grid} ${grid}" style="display: block">${draw(brand)}</svg>`,
      );
      const path = join(import.meta.dirname, '..', 'assets', 'brands', brand, `${name}.png`);
      await page.screenshot({ path, omitBackground: true });
    }
  }
  await browser.close();
}

void drawAll();
