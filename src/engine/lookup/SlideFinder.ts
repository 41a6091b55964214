import { FindSlideUtil } from './FindSlideUtil';

/** The older name of the look-up. */
export class SlideFinder extends FindSlideUtil {}
