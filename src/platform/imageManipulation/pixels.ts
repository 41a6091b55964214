import type { PixelSize } from './types';

/** Four bytes a pixel: red, green, blue, opacity. */
export interface Pixels extends PixelSize {
  readonly data: Uint8Array;
}

/** Copies `layer` onto `base`, which changes; what lies outside is cut off. */
export function putPixels(base: Pixels, layer: Pixels, x: number, y: number): void {
  const left = Math.max(0, -x);
  const right = Math.min(layer.width, base.width - x);
  if (right <= left) return;
  for (let row = Math.max(0, -y); row < Math.min(layer.height, base.height - y); row++) {
    const from = row * layer.width;
    const line = layer.data.subarray((from + left) * 4, (from + right) * 4);
    base.data.set(line, ((row + y) * base.width + x + left) * 4);
  }
}

const headerLength = 54;

/** An uncompressed bitmap file, which every system reads. */
export function encodeBitmap({ width, height, data }: Pixels): Uint8Array {
  const file = new Uint8Array(headerLength + width * height * 4);
  const header = new DataView(file.buffer);
  header.setUint16(0, 0x424d);
  header.setUint32(2, file.length, true);
  header.setUint32(10, headerLength, true);
  header.setUint32(14, 40, true);
  header.setInt32(18, width, true);
  // A negative height means that the first row is the top one.
  header.setInt32(22, -height, true);
  header.setUint16(26, 1, true);
  header.setUint16(28, 32, true);
  for (let index = 0; index < data.length; index += 4) {
    file[headerLength + index] = data[index + 2] ?? 0;
    file[headerLength + index + 1] = data[index + 1] ?? 0;
    file[headerLength + index + 2] = data[index] ?? 0;
    file[headerLength + index + 3] = 255;
  }
  return file;
}
