/**
 * The phone's back button, or the browser's. While the listener is there, every press ends in `onPress` and goes no
 * further. Returns the function that takes the listener away.
 */
export type BlockHardwareBack = (onPress: () => void) => () => void;
