import type { AutoScaleMethod } from './AutoScaleMethod';
import type { AutoScaleSlideRange } from './AutoScaleSlideRange';

/** One pass over some of the slides. */
export interface AutoScaleStrategyData {
  method: AutoScaleMethod;
  /** All slides without one. */
  slideRange?: AutoScaleSlideRange;
  /** For the range of specific slides. */
  slides?: readonly { slideId: string }[];
}
