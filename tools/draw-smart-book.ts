// npx tsx tools/draw-smart-book.ts [photos] [seed] [theme]: makes an automatic photobook of sample photos and draws all of its
// slides on one sheet, .local/smart/book.png.
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { encode } from 'jpeg-js';
import { chromium } from 'playwright-core';
import { drawScene } from '../src/platform/simulatedDevice/samples/drawScene';
import { sceneOf } from '../src/platform/simulatedDevice/samples/Scene';
import { createSmartBook, sampleSelection } from '../tests/smartBook';
import { bookSheet } from './lib/bookSheet';
import { findChromium } from './lib/chromium.mjs';

const [count = '60', seed = '1', theme = 'porto'] = process.argv.slice(2);
const root = join(import.meta.dirname, '..');

async function draw() {
  const photos = sampleSelection(Number(count));
  const book = await createSmartBook(photos, { seed: Number(seed), theme });
  const pictures = new Map(
    photos.map(({ id, seed: scene, width, height }) => {
      const scale = 240 / Math.max(width, height);
      const pixels = drawScene(sceneOf(scene), Math.round(width * scale), Math.round(height * scale));
      const jpeg = encode({ ...pixels, data: Buffer.from(pixels.data) }, 80).data;
      return [id, `data:image/jpeg;base64,${jpeg.toString('base64')}`];
    }),
  );
  const background = (id: string) =>
    `data:image/webp;base64,${readFileSync(join(root, 'backend/pictures', `${id}.webp`), 'base64')}`;
  const title = `${count} photos, seed ${seed}, ${theme}; without a place: ${book.smart.unusedPhotosId.length}`;
  const html = bookSheet(book, title, (id) => pictures.get(id) ?? (id.startsWith('bg-') ? background(id) : undefined));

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
