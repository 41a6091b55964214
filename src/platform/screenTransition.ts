import { Platform } from 'react-native';
import { Utilities } from '@/common/Utilities';

/** In milliseconds. By then each has ended, also one that the system says nothing of: nobody may wait for ever. */
const longestTransition = 2000;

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
export async function endOfTransition(): Promise<void> {
  if (Platform.OS !== 'ios') return;
  await Promise.race([new Promise<void>((resolve) => waiting.push(resolve)), Utilities.sleep(longestTransition)]);
}
