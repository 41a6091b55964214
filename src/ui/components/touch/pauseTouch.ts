import { raiseTouchShield } from './TouchShield';

/** For the moment in which something new slides in: the second of two quick taps is not meant for it. */
export const pauseTouch = (): void => raiseTouchShield();
