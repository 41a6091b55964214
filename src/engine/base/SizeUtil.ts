import { Orientation } from '@/engine/constants/Orientation';
import type { SizeLike } from './geometryTypes';
import { Size } from './Size';

/**
 * Sizes and anything else with a `width` and a `height`. What changes its target also returns it. The `SizeUtil` of
 * `editor/util` answers otherwise for a flat size: its `w2h` is 0.
 */
export class SizeUtil {
  static clone(size: SizeLike): Size {
    return Size.from(size);
  }

  /** In place. */
  static scale<T extends SizeLike>(size: T, factor: number | SizeLike): T {
    size.width *= typeof factor === 'number' ? factor : factor.width;
    size.height *= typeof factor === 'number' ? factor : factor.height;
    return size;
  }

  /** In place. */
  static scaleByValue<T extends SizeLike>(size: T, value: number): T {
    return SizeUtil.scale(size, value);
  }

  /** A new size, in fractions of the other. */
  static normalize(size: SizeLike, by: SizeLike): Size {
    return new Size(size.width / by.width, size.height / by.height);
  }

  /** Swaps width and height in place. */
  static invert<T extends SizeLike>(size: T): T {
    const { width, height } = size;
    size.width = height;
    size.height = width;
    return size;
  }

  /** In place. */
  static grow<T extends SizeLike>(target: T, dw: number, dh: number): T {
    target.width += dw;
    target.height += dh;
    return target;
  }

  /** In place. */
  static shrink<T extends SizeLike>(target: T, dw: number, dh: number): T {
    return SizeUtil.grow(target, -dw, -dh);
  }

  /** Width divided by height, infinite for a flat size. */
  static w2h(size: SizeLike): number {
    return size.width / size.height;
  }

  static getDiagonalSize(size: SizeLike): number {
    return Math.sqrt(size.width ** 2 + size.height ** 2);
  }

  static getOrientation({ width, height }: SizeLike): Orientation {
    if (width === height) return Orientation.SQUARE;
    return width > height ? Orientation.LANDSCAPE : Orientation.PORTRAIT;
  }

  static toString(size: SizeLike): string {
    return `${size.width} x ${size.height}`;
  }
}
