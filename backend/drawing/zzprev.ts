import { writeFileSync, mkdirSync } from 'node:fs';
import { chromium } from 'playwright-core';
import { drawLandscape, type Light } from './photos';
const lights: Light[] = [
  [0, 0, 0, 0],
  [2.4, 0.6, -0.4, 0.1],
  [0.9, 0.2, 0.2, -0.08],
  [-0.7, 1.2, -0.6, 0.05],
  [1.6, -0.35, 0.1, 0.22],
  [3.1, 0.9, 0, 0],
];
async function main() {
  const browser = await chromium.launch({
    executablePath: '/usr/bin/chromium',
    args: ['--no-sandbox', '--use-angle=swiftshader', '--enable-unsafe-swiftshader', '--ignore-gpu-blocklist'],
  });
  const page = await browser.newPage();
  mkdirSync('/tmp/team/prev2', { recursive: true });
  const counts = [18, 12, 14, 8, 5, 10, 14];
  for (let scene = 0; scene < 7; scene += 1)
    for (let i = 0; i < counts[scene]!; i += 1) {
      const seed = Math.round((1.7 + i * 5.3 + scene * 1.9) * 10) / 10;
      const light = lights[i % (scene === 3 || scene === 4 || scene === 5 ? 1 : lights.length)]!;
      writeFileSync(
        `/tmp/team/prev2/${scene}_${String(i).padStart(2, '0')}_${seed}_${i % 6}.jpg`,
        await drawLandscape(page, scene, seed, 200, light),
      );
    }
  await browser.close();
}
void main();
