import { expect, test } from 'vitest';
import { encodeBitmap, type Pixels, putPixels } from './pixels';

const picture = (width: number, height: number, value: number): Pixels => ({
  width,
  height,
  data: new Uint8Array(width * height * 4).fill(value),
});

test('a layer that reaches over the edges is cut off there', () => {
  const base = picture(3, 2, 0);
  putPixels(base, picture(2, 2, 9), -1, -1);
  putPixels(base, picture(2, 2, 7), 2, 1);
  putPixels(base, picture(2, 2, 5), 3, 0);

  const reds = Array.from({ length: 6 }, (_, index) => base.data[index * 4]);
  expect(reds).toEqual([9, 0, 0, 0, 0, 7]);
});

test('a bitmap file keeps the colours, blue first', () => {
  const file = encodeBitmap({ width: 1, height: 1, data: Uint8Array.of(1, 2, 3, 4) });
  expect([...file.slice(0, 2), ...file.slice(-4)]).toEqual([0x42, 0x4d, 3, 2, 1, 255]);
});
