import { AFDataObject } from '@/engine/base/AFDataObject';

/** How many copies of one slide are ordered with one attribute combination. */
export class SlideCopyData extends AFDataObject {
  static className = 'SlideCopyData';

  slideId: string;
  quantity: number;

  constructor(slideId = '', quantity = 0) {
    super();
    this.slideId = slideId;
    this.quantity = quantity;
  }
}
