// npx tsx tools/draw-smart-book.ts [photos] [seed] [theme]: makes an automatic photobook of sample photos and draws all of its
// slides on one sheet, .local/smart/book.png.
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { encode } from 'jpeg-js';
import { chromium } from 'playwright-core';
import { drawScene } from '../src/platform/simulatedDevice/samples/drawScene';
import { sceneOf } from '../src/platform/simulatedDevice/samples/Scene';
import { frameShot, type Shot, shotOf } from '../src/platform/simulatedDevice/samples/Shot';
import { createSmartBook, sampleSelection } from '../tests/smartBook';
import { bookSheet } from './lib/bookSheet';
import { findChromium } from './lib/chromium.mjs';

const [count = '60', seed = '1', theme = 'porto'] = process.argv.slice(2);
const root = join(import.meta.dirname, '..');

const readPicture = (...path: string[]) => `data:image/webp;base64,${readFileSync(join(root, ...path), 'base64')}`;

/** The part of the landscape that the photo shows. */
function cutShot(shot: Shot, ratio: number): string {
  const { left, top, width, height } = frameShot(shot, ratio);
  const landscape = readPicture('public/device-samples', `${String(shot.view).padStart(2, '0')}.webp`);
  const part = [left * 400, top * 300, width * 400, height * 300].join(' ');
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${part}"><image href="${landscape}" width="400" height="300"/></svg>`;
  return `data:image/svg+xml;base64,${Buffer.from(svg).toString('base64')}`;
}

async function draw() {
  const photos = sampleSelection(Number(count));
  const book = await createSmartBook(photos, { seed: Number(seed), theme });
  const pictures = new Map(
    photos.map(({ id, seed: scene, width, height }) => {
      const shot = shotOf(scene);
      if (shot) return [id, cutShot(shot, width / height)];
      const scale = 240 / Math.max(width, height);
      const pixels = drawScene(sceneOf(scene), Math.round(width * scale), Math.round(height * scale));
      const jpeg = encode({ ...pixels, data: Buffer.from(pixels.data) }, 80).data;
      return [id, `data:image/jpeg;base64,${jpeg.toString('base64')}`];
    }),
  );
  const title = `${count} photos, seed ${seed}, ${theme}; without a place: ${book.smart.unusedPhotosId.length}`;
  const html = bookSheet(
    book,
    title,
    (id) => pictures.get(id) ?? (id.startsWith('bg-') ? readPicture('backend/pictures', `${id}.webp`) : undefined),
  );

  const folder = join(root, '.local', 'smart');
  mkdirSync(folder, { recursive: true });
  const browser = await chromium.launch({ executablePath: (await findChromium()) as string, args: ['--no-sandbox'] });
  const page = await browser.newPage({ viewport: { width: 1920, height: 1080 } });
  await page.setContent(html);
  writeFileSync(join(folder, 'book.png'), await page.screenshot({ fullPage: true }));
  await browser.close();
  console.log(`${title}\n${join(folder, 'book.png')}`);
}

void draw();
