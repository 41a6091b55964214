import { AFDataObject } from './AFDataObject';
import { BindArray } from './BindArray';
import { setOwnValue } from './plainRecord';

type Fields = Record<string, unknown>;

/**
 * An independent copy that is written exactly as the original. Objects keep their class and every field, those that
 * live only while the program runs included; neither constructors nor read hooks run, which would add to them.
 */
export function deepCopy<T>(value: T): T {
  return copyValue(value, new Map()) as T;
}

/** `copies` lets an object that is met twice, or that holds itself, be copied once. */
function copyValue(value: unknown, copies: Map<object, unknown>): unknown {
  if (typeof value !== 'object' || value === null) return value;
  const known = copies.get(value);
  if (known !== undefined) return known;

  if (value instanceof AFDataObject) return copyDataObject(value, copies);
  if (value instanceof BindArray) {
    const list = new BindArray<unknown>([], value.keyString);
    copies.set(value, list);
    for (const item of value) list.push(copyValue(item, copies));
    return list;
  }
  if (Array.isArray(value)) {
    const list: unknown[] = [];
    copies.set(value, list);
    for (const item of value) list.push(copyValue(item, copies));
    return list;
  }
  if (value instanceof Map) {
    const map = new Map<unknown, unknown>();
    copies.set(value, map);
    for (const [key, item] of value) map.set(key, copyValue(item, copies));
    return map;
  }
  if (value instanceof Date) return new Date(value);

  const prototype = Object.getPrototypeOf(value) as object | null;
  if (prototype === Object.prototype || prototype === null) {
    const record = Object.create(prototype) as Fields;
    copies.set(value, record);
    for (const key of Object.keys(value)) setOwnValue(record, key, copyValue((value as Fields)[key], copies));
    return record;
  }
  // Plain values such as sizes copy themselves; anything else is a handle that only its owner can copy.
  return 'clone' in value && typeof value.clone === 'function' ? value.clone() : value;
}

function copyDataObject(object: AFDataObject, copies: Map<object, unknown>): AFDataObject {
  const { __nonSerializableFields, __serializableName } = object;
  // All fields at once: an object that grows field by field takes three times as long to be written.
  const copy = { __proto__: Object.getPrototypeOf(object) as object, ...(object as unknown as Fields) } as Fields;
  copies.set(object, copy);
  for (const field of Object.keys(copy)) {
    const value = copy[field];
    // The bookkeeping is never changed in place, so copies can share it.
    if (value === __nonSerializableFields || value === __serializableName) continue;
    if (typeof value === 'object' && value !== null) copy[field] = copyValue(value, copies);
  }
  return copy as unknown as AFDataObject;
}
