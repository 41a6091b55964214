/*
 * Draws the sample shop's pictures into backend/pictures: tsx backend/drawing/draw.ts [parts of names]
 * Needs Chromium (CHROMIUM, else /usr/bin/chromium). The photos take some minutes and are
 * kept in .local/drawing; delete one there to have it drawn again.
 */
import { existsSync, mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { type BrowserContext, chromium } from 'playwright-core';
import { designFonts } from './designSlide';
import { css } from './objects';
import { drawPhoto, photoNames } from './photos';
import type { Scene } from './scenes/Scene';
import { scenes } from './scenes/scenes';

const work = join(__dirname, '..', '..', '.local', 'drawing');
const target = join(__dirname, '..', 'pictures');

async function drawScene(context: BrowserContext, { name, width, height, html, isCutout = false }: Scene) {
  const file = join(work, 'scene.html');
  writeFileSync(
    file,
    `<!doctype html><meta charset="utf-8"><style>${css}${designFonts}</style><div class="scene">${html}</div>`,
  );
  // A page of its own: a reused one keeps unpainted parts of the picture before.
  const page = await context.newPage();
  await page.setViewportSize({ width, height });
  await page.goto(pathToFileURL(file).href);
  const browser = await context.newCDPSession(page);
  const color = isCutout ? { r: 0, g: 0, b: 0, a: 0 } : { r: 255, g: 255, b: 255, a: 1 };
  await browser.send('Emulation.setDefaultBackgroundColorOverride', { color });
  const { data } = await browser.send('Page.captureScreenshot', { format: 'webp', quality: 80 });
  await page.close();
  writeFileSync(join(target, `${name}.webp`), Buffer.from(data, 'base64'));
}

const open = (args: string[]) =>
  chromium.launch({ executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium', args: ['--no-sandbox', ...args] });

async function drawMissingPhotos(folder: string) {
  const missing = photoNames.filter((name) => !existsSync(join(folder, `${name}.jpg`)));
  if (!missing.length) return;
  const browser = await open(['--use-angle=swiftshader', '--enable-unsafe-swiftshader', '--ignore-gpu-blocklist']);
  const page = await browser.newPage();
  for (const name of missing) writeFileSync(join(folder, `${name}.jpg`), await drawPhoto(page, name, 880));
  await browser.close();
}

async function main() {
  const wanted = process.argv.slice(2);
  const isWanted = ({ name }: Scene) => !wanted.length || wanted.some((part) => name.includes(part));
  const photos = join(work, 'photos');
  mkdirSync(photos, { recursive: true });
  mkdirSync(target, { recursive: true });
  await drawMissingPhotos(photos);
  // The graphics emulation that the photos need leaves parts of large pages unpainted.
  const browser = await open(['--disable-gpu', '--run-all-compositor-stages-before-draw']);
  const context = await browser.newContext();
  for (const scene of scenes.filter(isWanted)) await drawScene(context, scene);
  await browser.close();
}

main().catch((error: unknown) => {
  console.error(error);
  process.exit(1);
});
