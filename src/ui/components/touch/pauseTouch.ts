import { raiseTouchShield } from './TouchShield';
import { longTouchPause } from './touchPause';

/** For the moment in which something new slides in: the second of two quick taps is not meant for it. */
export const pauseTouch = (): void => raiseTouchShield();

/** Before a button that can’t be taken back: whoever tapped twice on the screen before has not seen it yet. */
export const pauseTouchLonger = (): void => raiseTouchShield(longTouchPause);
