/** Where the engine takes chance from, so that every case can be replayed. */
export interface RandomSource {
  /** From 0 up to, not including, 1. */
  random(): number;
  /** As `random`, for new ids only: a layout made again from the same seed must not repeat the ids of the first. */
  randomForIds(): number;
  /** From a cryptographic source: these name a sender, so nobody may guess them. */
  randomUUID(): string;
}

export const randomSource: RandomSource = {
  random: () => Math.random(),
  randomForIds: () => Math.random(),
  randomUUID: () => {
    if (typeof globalThis.crypto?.randomUUID !== 'function') {
      throw new Error('No source of random UUIDs is installed: call installRandomSource at start-up');
    }
    return globalThis.crypto.randomUUID();
  },
};

/** Replaces the given parts. Phones have no random UUIDs of their own, so start-up must hand one in. */
export function installRandomSource(source: Partial<RandomSource>): void {
  Object.assign(randomSource, source);
}
