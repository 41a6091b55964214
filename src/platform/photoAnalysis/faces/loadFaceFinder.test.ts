import { readFileSync } from 'node:fs';
import { expect, onTestFinished, test, vi } from 'vitest';
import { drawScene } from '@/platform/simulatedDevice/samples/drawScene';
import { faceFinderSize, loadFaceFinder } from './loadFaceFinder';

/** Red, green and blue, and an oval in fractions of the face: its middle and its half size. */
const parts: readonly (readonly [color: readonly number[], x: number, y: number, across: number, down: number])[] = [
  [[60, 40, 30], 0.5, 0.3, 0.75, 0.8],
  [[225, 180, 150], 0.5, 0.45, 0.6, 0.8],
  [[60, 40, 30], 0.22, 0.12, 0.16, 0.03],
  [[60, 40, 30], 0.78, 0.12, 0.16, 0.03],
  [[250, 250, 250], 0.22, 0.25, 0.13, 0.06],
  [[250, 250, 250], 0.78, 0.25, 0.13, 0.06],
  [[40, 30, 30], 0.22, 0.25, 0.06, 0.06],
  [[40, 30, 30], 0.78, 0.25, 0.06, 0.06],
  [[190, 140, 115], 0.5, 0.55, 0.08, 0.05],
  [[170, 60, 60], 0.5, 0.82, 0.22, 0.06],
];

test('a face is found where it is, also in an upright photo, and none in a landscape', async () => {
  onTestFinished(() => void vi.unstubAllGlobals());
  vi.stubGlobal('fetch', async (path: string) => new Response(readFileSync(`public${path}`)));
  const findFaces = await loadFaceFinder('/face-finder/', 'node_modules/@tensorflow/tfjs-backend-wasm/dist/');
  expect(await findFaces(drawScene({ kind: 'sea', number: 1, variant: 0 }, faceFinderSize, 192))).toEqual([]);

  const [width, height] = [192, faceFinderSize];
  const size = 50;
  const [left, top] = [100, 40];
  const data = new Uint8Array(width * height * 4).fill(150);
  for (let at = 0; at < width * height; at += 1) {
    const [x, y] = [((at % width) - left) / size, (Math.floor(at / width) - top) / size];
    for (const [color, middleX, middleY, across, down] of parts) {
      if (((x - middleX) / across) ** 2 + ((y - middleY) / down) ** 2 < 1) data.set(color, at * 4);
    }
  }
  const found = await findFaces({ width, height, data });
  const middles = found.map((its) => [(its.x + its.width / 2) * width, (its.y + its.height / 2) * height]);
  // Between the eyes and the mouth.
  expect(middles).toEqual([[expect.closeTo(left + size * 0.5, -1), expect.closeTo(top + size * 0.55, -1)]]);
});
