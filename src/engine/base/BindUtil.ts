import type { AFDataObject } from './AFDataObject';
import { BindArray } from './BindArray';
import { deepCopy } from './deepCopy';
import { readStoredValue } from './documentReader';

/** Reads and copies engine documents. */
export class BindUtil {
  /**
   * The engine object, list or value of a plain JSON value. With a target list, the records are appended to it once
   * all of them are read. The caller names the type that it expects; hostile documents can hold another.
   */
  static initDeserializedObject<T>(stored: unknown): T;
  static initDeserializedObject<T>(stored: unknown, target: BindArray<T>): BindArray<T>;
  static initDeserializedObject<T>(stored: unknown, target?: BindArray<T>): T | BindArray<T> {
    const value = readStoredValue(stored);
    if (!target) return value as T;
    if (value instanceof BindArray) target.pushArray(value as BindArray<T>);
    else if (value !== undefined && value !== null) target.push(value as T);
    return target;
  }

  /** The engine object written in a JSON text. */
  static deserialize<T>(text: string): T {
    return BindUtil.initDeserializedObject<T>(JSON.parse(text));
  }

  static cloneAFDataObject<T extends AFDataObject>(object: T): T {
    return deepCopy(object);
  }

  static cloneBindArray<T>(list: BindArray<T>): BindArray<T> {
    return deepCopy(list);
  }
}
