import { randomSource } from './randomSource';

export interface ListDiff<T> {
  /** Only in the current list. */
  first: T[];
  both: T[];
  /** Only in the previous list. */
  second: T[];
}

/** Plain lists. Chance comes from the engine's random source. */
export class ArrayUtil {
  static concat<T>(a: readonly T[], b: readonly T[]): T[] {
    return [...a, ...b];
  }

  static addIfNotExist<T>(list: T[], element: T): void {
    if (!list.includes(element)) list.push(element);
  }

  /** Elements are the same when they are the same object. */
  static diff<T>(current: readonly T[], previous: readonly T[]): ListDiff<T> {
    const now = new Set(current);
    const before = new Set(previous);
    return {
      first: current.filter((element) => !before.has(element)),
      both: current.filter((element) => before.has(element)),
      second: previous.filter((element) => !now.has(element)),
    };
  }

  /** An element of a list that has any. */
  static random<T>(list: readonly T[]): T {
    return list[randomIndex(list.length)]!;
  }

  /** In place. */
  static shuffleArray<T>(list: T[]): void {
    for (let i = list.length - 1; i > 0; i -= 1) {
      const j = randomIndex(i + 1);
      [list[i], list[j]] = [list[j]!, list[i]!];
    }
  }
}

function randomIndex(length: number): number {
  return Math.floor(randomSource.random() * length);
}
