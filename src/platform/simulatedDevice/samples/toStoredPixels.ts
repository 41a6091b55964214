import type { Pixels } from './Painter';

/**
 * Turns a picture the way a camera would have stored it, so that the orientation's code turns it back. Codes above
 * 4 swap the sides.
 */
export function toStoredPixels(shown: Pixels, orientation = 1): Pixels {
  if (orientation === 1) return shown;
  const [width, height] = orientation > 4 ? [shown.height, shown.width] : [shown.width, shown.height];
  const from = new Uint32Array(shown.data.buffer);
  const to = new Uint32Array(width * height);
  const isMirroredAcross = [2, 3, 7, 8].includes(orientation);
  const isMirroredDown = [3, 4, 6, 7].includes(orientation);
  for (let y = 0; y < height; y += 1) {
    const down = isMirroredDown ? height - 1 - y : y;
    for (let x = 0; x < width; x += 1) {
      const across = isMirroredAcross ? width - 1 - x : x;
      to[y * width + x] = from[orientation > 4 ? across * shown.width + down : down * shown.width + across] ?? 0;
    }
  }
  return { width, height, data: new Uint8ClampedArray(to.buffer) };
}
