/**
 * The phone's back button, or the browser's. `getPath` tells the address of the screen that wants to stay; while
 * the listener is there, every press ends in `onPress` and goes no further. Returns the function that takes the
 * listener away.
 */
export type BlockHardwareBack = (getPath: () => string, onPress: () => void) => () => void;
