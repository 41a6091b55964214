/** For a gesture that begins while a finger is on something to press. Phones take the press away by themselves. */
export const cancelPress = (): void => undefined;
