import { AFDataObject } from '@/engine/base/AFDataObject';
import { BindArray } from '@/engine/base/BindArray';
import { ClassRegistry, type DataClass } from '@/engine/base/ClassRegistry';
import { setOwnValue } from '@/engine/base/plainRecord';

type StoredRecord = Readonly<Record<string, unknown>>;
type Fields = Record<string, unknown>;

/** What a stored key means to a class: the field that it fills and what that field holds. */
interface FieldPlan {
  field: string;
  holds: 'list' | 'object' | 'value' | 'nothing stored';
}

// Real documents nest about 20 levels deep. The limit turns a hostile one into an error before the stack ends.
const MAX_DEPTH = 400;

const BOOKKEEPING_KEYS = new Set(['__proto__', '__type', '__nonSerializableFields', '__serializableName']);

const plans = new WeakMap<object, Map<string, FieldPlan>>();

/**
 * Builds engine objects from their stored form.
 *
 * Documents come from the network, so a key decides nothing but the field that it names: it can't reach a prototype,
 * a method, a read-only accessor or a field that lives only while the program runs.
 */
export function readStoredValue(stored: unknown, depth = 0): unknown {
  if (typeof stored !== 'object' || stored === null) return stored;
  if (depth > MAX_DEPTH) throw new Error('The document is nested too deeply');
  if (Array.isArray(stored)) return new BindArray(readItems(stored, depth));

  const record = stored as StoredRecord;
  const dataClass = typeof record.__type === 'string' ? ClassRegistry.getClass(record.__type) : undefined;
  // Records of unknown types are kept as they are, tag included: dropping them would delete content at the next save.
  if (!dataClass) return readPlainRecord(record, depth);

  const object = new dataClass();
  if (object instanceof AFDataObject) object.__type = record.__type as string;
  fillObject(object, record, dataClass, depth);
  return object;
}

function readItems(stored: readonly unknown[], depth: number): unknown[] {
  return stored.map((item) => readStoredValue(item, depth + 1));
}

function readPlainRecord(record: StoredRecord, depth: number): Fields {
  const plain: Fields = {};
  for (const key of Object.keys(record)) setOwnValue(plain, key, readStoredValue(record[key], depth + 1));
  return plain;
}

function fillObject(object: object, record: StoredRecord, dataClass: DataClass, depth: number): void {
  const fields = object as Fields;
  const plan = planOf(dataClass, fields);
  for (const key of Object.keys(record)) {
    const stored = record[key];
    // A key without a value counts as absent, here as everywhere.
    if (stored === undefined || BOOKKEEPING_KEYS.has(key)) continue;
    const known = plan.get(key);
    if (!known) {
      if (!(key in object) || hasSetter(object, key)) fields[key] = readStoredValue(stored, depth + 1);
    } else if (known.holds === 'value') {
      fields[known.field] = readStoredValue(stored, depth + 1);
    } else if (known.holds === 'list') {
      // Anything but a list leaves the empty one in place, for everybody walks it without asking.
      const { keyString } = fields[known.field] as BindArray<unknown>;
      if (Array.isArray(stored)) fields[known.field] = new BindArray(readItems(stored, depth + 1), keyString);
    } else if (known.holds === 'object') {
      fillObjectField(fields, known.field, stored, depth + 1);
    }
  }
  dataClass.__initAfterDeserialization?.(object, record);
}

function fillObjectField(fields: Fields, field: string, stored: unknown, depth: number): void {
  if (stored === null) {
    fields[field] = null;
  } else if (typeof stored === 'object' && !Array.isArray(stored)) {
    const record = stored as StoredRecord;
    if (record.__type === undefined) {
      // An untagged record fills the object that the field starts with, so that its class is kept.
      const initial = fields[field] as AFDataObject;
      fillObject(initial, record, initial.constructor as DataClass, depth);
    } else {
      fields[field] = readStoredValue(record, depth);
    }
  }
}

/** Works out once a class, from an object fresh from its constructor, what the class's own keys mean. */
function planOf(dataClass: DataClass, fresh: Fields): Map<string, FieldPlan> {
  const known = plans.get(dataClass);
  if (known) return known;
  const plan = new Map<string, FieldPlan>();
  const { __nonSerializableFields: runTimeOnly, __serializableName: names } = fresh as unknown as AFDataObject;
  for (const field of Object.keys(fresh)) {
    const holds = runTimeOnly.includes(field) ? 'nothing stored' : kindOf(fresh[field]);
    plan.set(field, { field, holds });
  }
  for (const [field, key] of Object.entries(names)) plan.set(key, { field, holds: kindOf(fresh[field]) });
  plans.set(dataClass, plan);
  return plan;
}

function kindOf(initial: unknown): FieldPlan['holds'] {
  if (initial instanceof BindArray) return 'list';
  if (initial instanceof AFDataObject) return 'object';
  return typeof initial === 'function' ? 'nothing stored' : 'value';
}

function hasSetter(object: object, key: string): boolean {
  for (let owner: object | null = object; owner; owner = Object.getPrototypeOf(owner) as object | null) {
    const property = Object.getOwnPropertyDescriptor(owner, key);
    if (property) return property.set !== undefined;
  }
  return false;
}
