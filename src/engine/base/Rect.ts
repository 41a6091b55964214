import type { RectLike } from './geometryTypes';

/** A plain rectangle. Documents store `AFRect` instead. */
export class Rect implements RectLike {
  constructor(
    public x = 0,
    public y = 0,
    public width = 0,
    public height = 0,
  ) {}

  static from(rect: RectLike): Rect {
    return new Rect(rect.x, rect.y, rect.width, rect.height);
  }

  clone(): Rect {
    return Rect.from(this);
  }
}
