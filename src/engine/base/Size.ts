import type { SizeLike } from './geometryTypes';

/** A plain size. Documents store `AFSize` instead. */
export class Size implements SizeLike {
  constructor(
    public width = 0,
    public height = 0,
  ) {}

  static from(size: SizeLike): Size {
    return new Size(size.width, size.height);
  }

  clone(): Size {
    return Size.from(this);
  }
}
