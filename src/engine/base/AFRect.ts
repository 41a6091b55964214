import { AFDataObject } from './AFDataObject';
import type { RectLike } from './geometryTypes';
import { RectUtil } from './RectUtil';

/** A stored rectangle, written with the type name "Rect". */
export class AFRect extends AFDataObject implements RectLike {
  static className = 'AFRect';

  x: number;
  y: number;
  width: number;
  height: number;

  constructor(x = 0, y = 0, width = 0, height = 0) {
    super('Rect');
    this.x = x;
    this.y = y;
    this.width = width;
    this.height = height;
  }

  static from(rect: RectLike): AFRect {
    return RectUtil.validateValues(new AFRect(rect.x, rect.y, rect.width, rect.height));
  }

  clone(): AFRect {
    return new AFRect(this.x, this.y, this.width, this.height);
  }

  toString(): string {
    return RectUtil.toString(this);
  }
}
