import { AFDataObject } from './AFDataObject';
import { BindArray } from './BindArray';
import { ClassRegistry, type DataClass } from './ClassRegistry';
import { setOwnValue } from './plainRecord';

type StoredRecord = Readonly<Record<string, unknown>>;
type Fields = Record<string, unknown>;

/** The field that a stored key fills. */
interface FieldPlan {
  field: string;
  /** Bookkeeping, and what lives only while the program runs, is never filled. */
  isStored: boolean;
  /** See `DataClass.recordClasses`. */
  recordClass?: DataClass;
}

// Real documents nest about 20 levels deep. The limit turns a hostile one into an error before the stack ends.
const MAX_DEPTH = 400;

// The largest real documents, of thousands of prints, hold tens of thousands. An object takes a hundred times the memory
// of the few characters that can ask for it, so a hostile document could use up the phone's.
const MAX_OBJECTS = 100_000;

/** How many the present reading has built. */
let builtObjects = 0;

/** By class. */
const fieldPlans = new WeakMap<DataClass, Map<string, FieldPlan>>();

/**
 * Builds engine objects from their stored form.
 *
 * Documents come from the network, so a key decides nothing but the field that it names: it can't reach a prototype,
 * a method, a read-only accessor or a field that lives only while the program runs.
 */
export function readStoredValue(stored: unknown): unknown {
  builtObjects = 0;
  return readValue(stored, 0);
}

function readValue(stored: unknown, depth: number): unknown {
  if (typeof stored !== 'object' || stored === null) return stored;
  if (depth > MAX_DEPTH) throw new Error('The document is nested too deeply');
  if (Array.isArray(stored)) return new BindArray(readItems(stored, undefined, depth));
  const record = stored as StoredRecord;
  const dataClass = classOf(record);
  // Records of unknown types are kept as they are, tag included: dropping them would delete content at the next save.
  return dataClass ? readObject(record, dataClass, depth) : readPlainRecord(record, depth);
}

function classOf(record: StoredRecord): DataClass | undefined {
  return typeof record.__type === 'string' ? ClassRegistry.getClass(record.__type) : undefined;
}

/** The record's class where the engine relies on one: a type that is unknown or doesn't belong there counts as it. */
function classAtLeast(expected: DataClass, record: StoredRecord): DataClass {
  const dataClass = classOf(record);
  return dataClass && dataClass.prototype instanceof expected ? dataClass : expected;
}

function readObject(record: StoredRecord, dataClass: DataClass, depth: number): object {
  builtObjects += 1;
  if (builtObjects > MAX_OBJECTS) throw new Error('The document holds too many objects');
  return fillObject(new dataClass(), record, dataClass, depth);
}

function readPlainRecord(record: StoredRecord, depth: number): Fields {
  const plain: Fields = {};
  for (const key of Object.keys(record)) setOwnValue(plain, key, readValue(record[key], depth + 1));
  return plain;
}

function fillObject(object: object, record: StoredRecord, dataClass: DataClass, depth: number): object {
  const fields = object as Fields;
  // An alias, or the name of an unknown type, is written back as it came.
  if (typeof record.__type === 'string') fields.__type = record.__type;
  const plans = fieldPlansOf(dataClass);
  for (const key of Object.keys(record)) {
    const stored = record[key];
    // A key without a value counts as absent, here as everywhere.
    if (stored === undefined) continue;
    const plan = plans.get(key);
    if (plan) {
      if (!plan.isStored) continue;
      const initial = fields[plan.field];
      // Most fields of most documents hold their defaults; leaving them alone saves a third of the time.
      if (stored !== initial) fields[plan.field] = readField(stored, initial, plan.recordClass, depth + 1);
    } else if (key !== '__proto__' && (!(key in object) || hasSetter(object, key))) {
      fields[key] = readValue(stored, depth + 1);
    }
  }
  dataClass.__initAfterDeserialization?.(object, record);
  return object;
}

function readField(stored: unknown, initial: unknown, recordClass: DataClass | undefined, depth: number): unknown {
  if (initial instanceof BindArray) {
    // Anything but a list leaves the empty one in place, for everybody walks it without asking.
    if (!Array.isArray(stored)) return initial;
    // The new list keeps the key field, or look-ups by key would find nothing.
    return new BindArray(readItems(stored, recordClass, depth), initial.keyString);
  }
  const initialClass = initial instanceof AFDataObject ? (initial.constructor as DataClass) : undefined;
  const expected = recordClass ?? initialClass;
  if (expected) {
    if (!isRecord(stored)) return stored === null && !recordClass ? null : initial;
    const dataClass = classAtLeast(expected, stored);
    // The object that the field starts with is as good as a new one, and costs nothing more.
    return dataClass === initialClass
      ? fillObject(initial as AFDataObject, stored, dataClass, depth)
      : readObject(stored, dataClass, depth);
  }
  // Some servers write an empty map as an empty list.
  if (isPlainMap(initial)) return isRecord(stored) ? readPlainRecord(stored, depth) : initial;
  return readValue(stored, depth);
}

function isPlainMap(value: unknown): boolean {
  return typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype;
}

function readItems(stored: unknown[], recordClass: DataClass | undefined, depth: number): unknown[] {
  if (depth > MAX_DEPTH) throw new Error('The document is nested too deeply');
  return recordClass
    ? stored.filter(isRecord).map((item) => readObject(item, classAtLeast(recordClass, item), depth + 1))
    : stored.map((item) => readValue(item, depth + 1));
}

function isRecord(stored: unknown): stored is StoredRecord {
  return typeof stored === 'object' && stored !== null && !Array.isArray(stored);
}

function fieldPlansOf(dataClass: DataClass): Map<string, FieldPlan> {
  const known = fieldPlans.get(dataClass);
  if (known) return known;
  const plans = new Map<string, FieldPlan>();
  const fresh = new dataClass() as Partial<AFDataObject>;
  const { __nonSerializableFields: runTimeOnly = [], __serializableName: names = {} } = fresh;
  for (const field of Object.keys(fresh)) {
    const plan: FieldPlan = {
      field,
      isStored: field !== '__type' && !runTimeOnly.includes(field),
      recordClass: dataClass.recordClasses?.[field],
    };
    plans.set(field, plan);
    if (Object.hasOwn(names, field)) plans.set(names[field]!, plan);
  }
  fieldPlans.set(dataClass, plans);
  return plans;
}

function hasSetter(object: object, key: string): boolean {
  for (let owner: object | null = object; owner; owner = Object.getPrototypeOf(owner) as object | null) {
    const property = Object.getOwnPropertyDescriptor(owner, key);
    if (property) return property.set !== undefined;
  }
  return false;
}
