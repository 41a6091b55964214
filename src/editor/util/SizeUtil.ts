import type { SizeLike } from '@/engine/base/geometryTypes';

/** The engine's `SizeUtil` answers otherwise for a flat size: its `w2h` is infinite. */
export const SizeUtil = {
  /** Width divided by height, 0 for a flat size. */
  w2h: ({ width, height }: Readonly<SizeLike>): number => (height === 0 ? 0 : width / height),

  /** Swaps width and height in place. */
  invert<T extends SizeLike>(size: T): T {
    const { width, height } = size;
    size.width = height;
    size.height = width;
    return size;
  },

  /** A single number gives a square; what is no number comes back as it is. */
  convertArgsToSize: <T>(width: number | T, height?: number): SizeLike | T =>
    typeof width === 'number' ? { width, height: height ?? width } : width,
};
