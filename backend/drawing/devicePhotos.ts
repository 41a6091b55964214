/*
 * Draws the landscapes among the simulated device's sample photos into public/device-samples:
 * tsx backend/drawing/devicePhotos.ts
 * Needs Chromium (CHROMIUM, else /usr/bin/chromium) and about an hour. Pictures that are there stay: delete one to
 * have it drawn again.
 */
import { existsSync, mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { chromium } from 'playwright-core';
import { drawLandscape, type Light } from './photos';

const width = 1600;
const folder = join(__dirname, '..', '..', 'public', 'device-samples');

const own: Light = [0, 0, 0, 0];
const high: Light = [2.4, 0.6, -0.4, 0.1];
const cool: Light = [0.9, 0.2, 0.2, -0.08];
const noon: Light = [-0.7, 1.2, -0.6, 0.05];
const low: Light = [1.6, -0.35, 0.1, 0.22];
const behind: Light = [3.1, 0.9, 0, 0];

/** The scene in landscapes.glsl, the place from which it is seen, and its light. */
type View = readonly [scene: number, seed: number, light: Light];
const lake = 0;
const dunes = 1;
const fields = 2;
const sunset = 3;
const stars = 4;
const beach = 5;
const dawn = 6;

/** Their places in this list are their names: keep the order. */
const views: readonly View[] = [
  [lake, 1.7, own],
  [lake, 7, high],
  [lake, 17.6, noon],
  [lake, 28.2, behind],
  [lake, 33.5, own],
  [lake, 38.8, high],
  [lake, 44.1, cool],
  [lake, 54.7, low],
  [lake, 65.3, own],
  [lake, 70.6, high],
  [lake, 75.9, cool],
  [lake, 86.5, low],
  [dunes, 14.2, cool],
  [dunes, 24.8, low],
  [dunes, 30.1, behind],
  [dunes, 35.4, own],
  [dunes, 40.7, high],
  [dunes, 46, cool],
  [dunes, 56.6, low],
  [fields, 5.5, own],
  [fields, 10.8, high],
  [fields, 37.3, own],
  [fields, 47.9, cool],
  [fields, 63.8, behind],
  [fields, 69.1, own],
  [sunset, 7.4, own],
  [sunset, 18.2, [0.25, 1.5, 0.1, -0.1]],
  [sunset, 33.9, [-0.3, 0.4, -0.5, 0.1]],
  [stars, 19.9, own],
  [stars, 25.2, own],
  [beach, 11.2, own],
  [beach, 48.3, own],
  [dawn, 18.4, high],
  [dawn, 29, noon],
  [dawn, 39.6, behind],
  [dawn, 34.3, high],
  [dawn, 50.2, high],
  [dawn, 55.5, cool],
  [dawn, 60.8, noon],
  [dawn, 71.4, behind],
];

async function main() {
  mkdirSync(folder, { recursive: true });
  const browser = await chromium.launch({
    executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium',
    args: ['--no-sandbox', '--use-angle=swiftshader', '--enable-unsafe-swiftshader', '--ignore-gpu-blocklist'],
  });
  const page = await browser.newPage();
  for (const [index, [scene, seed, light]] of views.entries()) {
    const file = join(folder, `${String(index + 1).padStart(2, '0')}.webp`);
    if (!existsSync(file)) writeFileSync(file, await drawLandscape(page, scene, seed, width, light, 'image/webp'));
  }
  await browser.close();
}

main().catch((error: unknown) => {
  console.error(error);
  process.exit(1);
});
