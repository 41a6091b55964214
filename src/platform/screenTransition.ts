import { Platform } from 'react-native';

let waiting: (() => void)[] = [];

/** For the stack that holds the screens. */
export function tellEndOfTransition(): void {
  const resolvers = waiting;
  waiting = [];
  resolvers.forEach((resolve) => resolve());
}

/**
 * Waits until the screen that was just closed is out of sight. What an iPhone's system opens earlier comes up over that
 * screen, and goes with it.
 */
export const endOfTransition = (): Promise<void> =>
  Platform.OS === 'ios' ? new Promise((resolve) => waiting.push(resolve)) : Promise.resolve();
