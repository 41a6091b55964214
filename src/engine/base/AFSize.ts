import { AFDataObject } from './AFDataObject';
import type { SizeLike } from './geometryTypes';
import { SizeUtil } from './SizeUtil';

/** A stored size, written with the type name "Size". */
export class AFSize extends AFDataObject implements SizeLike {
  static className = 'AFSize';

  width: number;
  height: number;

  constructor(width = 0, height = 0) {
    super('Size');
    this.width = width;
    this.height = height;
  }

  static from(size: SizeLike): AFSize {
    return new AFSize(size.width, size.height);
  }

  clone(): AFSize {
    return AFSize.from(this);
  }

  toString(): string {
    return SizeUtil.toString(this);
  }
}
