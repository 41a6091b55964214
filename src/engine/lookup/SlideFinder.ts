import { FindSlideUtil } from '@/engine/lookup/FindSlideUtil';

export class SlideFinder {
  static getSlideIndex = FindSlideUtil.getSlideIndex;
}
