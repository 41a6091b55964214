import { deepCopy } from './deepCopy';
import { randomSource } from './randomSource';

/** Ids, copies and small tests on records. */
export class ObjectUtil {
  /**
   * A new id. Random, because a counter would start again with the process and meet stored ids; it begins with a
   * letter, because records list keys of digits only in another order.
   */
  static generateId(): string {
    return `i${randomDigits()}${randomDigits()}${randomDigits()}`;
  }

  static getRandomUUID(): string {
    return randomSource.randomUUID();
  }

  static isNullish(value: unknown): value is null | undefined {
    return value === undefined || value === null;
  }

  static regenerateIds(objects: Iterable<{ id?: unknown }>): void {
    for (const object of objects) object.id = ObjectUtil.generateId();
  }

  static shallowClone<T extends object>(record: T): T {
    return { ...record };
  }

  /** A deep copy that is written to JSON exactly as the value itself. */
  static deepClone<T>(value: T): T {
    return deepCopy(value);
  }
}

/** 31 random bits as six digits. */
function randomDigits(): string {
  return Math.floor(randomSource.randomForIds() * 0x7fffffff)
    .toString(36)
    .padStart(6, '0');
}
