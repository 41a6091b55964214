export class NumberUtil {
  /** Limits the value; the maximum wins over the minimum. What is not a number counts as 1. */
  static cap(value: number, min: number, max: number): number {
    const number = typeof value === 'number' && !Number.isNaN(value) ? value : 1;
    return Math.min(Math.max(number, min), max);
  }

  /** Halves go up, below zero too: -2.5 gives -2. */
  static round(value: number, places = 0): number {
    const factor = 10 ** places;
    return Math.round(value * factor) / factor;
  }

  static isValidNumber(value: unknown): value is number {
    return typeof value === 'number' && Number.isFinite(value);
  }

  static isBetween(value: number, a: number, b: number, { closedInterval = false } = {}): boolean {
    return closedInterval ? a <= value && value <= b : a < value && value < b;
  }

  /** `from`, `from` + `step` … up to `to`, or downwards. */
  static generateIntSequence(from: number, to: number, { step = 1, ascending = true } = {}): number[] {
    if (!(step > 0)) throw new RangeError('The step of a sequence must be above 0');
    const sequence: number[] = [];
    if (ascending) for (let value = from; value <= to; value += step) sequence.push(value);
    else for (let value = from; value >= to; value -= step) sequence.push(value);
    return sequence;
  }

  static areClose(a: number, b: number, tolerance: number): boolean {
    return Math.abs(a - b) <= tolerance;
  }

  static getClosestToFromPossibleEmptySet(set: readonly number[], value: number): number {
    return NumberUtil.getClosestToFromSet(set, value) ?? value;
  }

  /** The member nearest to the value, the lower one at equal distance; nothing for an empty set. */
  static getClosestToFromSet(set: readonly number[], value: number): number | undefined {
    const sorted = [...set].sort((a, b) => a - b);
    const lower = sorted.findLast((member) => member <= value);
    const upper = sorted.find((member) => member >= value);
    if (lower === undefined || upper === undefined) return lower ?? upper;
    return upper - value < value - lower ? upper : lower;
  }
}
