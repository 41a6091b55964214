import { FindSlideUtil } from '@/engine/lookup/FindSlideUtil';

/** The older name of the look-up. */
export class SlideFinder extends FindSlideUtil {}
