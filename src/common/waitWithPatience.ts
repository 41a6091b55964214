import { Utilities } from './Utilities';

/** How long the app waits for an answer that it can go on without, in milliseconds. */
const longestWait = 10_000;

/** For several waits that share one patience. */
export const startPatience = (): Promise<void> => Utilities.sleep(longestWait);

/**
 * The answer, or nothing when it takes too long: some networks swallow requests, which then fail only after minutes.
 * What the work itself makes of a late answer still counts.
 */
export function waitWithPatience<T>(work: PromiseLike<T>, patience = startPatience()): Promise<T | undefined> {
  return Promise.race([work, patience.then(() => undefined)]);
}
