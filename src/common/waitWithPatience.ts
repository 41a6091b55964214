import { Utilities } from './Utilities';

/** For an answer that the app can go on without. Several waits may share one patience. */
export const startPatience = (): Promise<void> => Utilities.sleep(10_000);

/**
 * For an answer that keeps people from harm, or is their only way on. On a train, or in a busy shop, every answer takes
 * longer than the short patience.
 */
export const startLongPatience = (): Promise<void> => Utilities.sleep(60_000);

/**
 * The answer, or nothing when it takes too long: some networks swallow requests, which then fail only after minutes.
 * What the work itself makes of a late answer still counts.
 */
export function waitWithPatience<T>(work: PromiseLike<T>, patience = startPatience()): Promise<T | undefined> {
  return Promise.race([work, patience.then(() => undefined)]);
}
