import { ClassRegistry, type DataClass } from './ClassRegistry';

const BOOKKEEPING_FIELDS: readonly string[] = ['__nonSerializableFields', '__serializableName'];
const NO_NAMES: Readonly<Record<string, string>> = {};

// The constructor sets these. As class fields they would take up half the time in which a document is read.
// oxlint-disable-next-line typescript/no-unsafe-declaration-merging
export interface AFDataObject {
  __type: string;
  // Both are replaced, never changed in place: objects of one class start with the same ones.
  __nonSerializableFields: readonly string[];
  __serializableName: Readonly<Record<string, string>>;
}

/**
 * Base of everything a document is made of.
 *
 * The stored form lists the fields in the order in which they were first set, so the order of the declarations is
 * part of the file format. Every field gets its first value where it is declared, or they all do in the constructor:
 * compilers disagree about the place of a field that is declared without one. A subclass must not declare an
 * inherited field again: it sets it in its constructor.
 */
// oxlint-disable-next-line typescript/no-unsafe-declaration-merging
export class AFDataObject {
  constructor(typeName?: string) {
    const dataClass = this.constructor as DataClass;
    this.__type = typeName ?? ClassRegistry.nameOf(dataClass);
    this.__nonSerializableFields = BOOKKEEPING_FIELDS;
    this.__serializableName = NO_NAMES;
    ClassRegistry.registerClass(dataClass);
  }

  /** Names fields that live only while the program runs; they are neither written nor read. */
  markAsNonSerializable(...fields: string[]): void {
    this.__nonSerializableFields = [...this.__nonSerializableFields, ...fields];
  }

  /** Has a field written under another key than its own name. */
  setSerializableName(field: string, key: string): void {
    this.__serializableName = { ...this.__serializableName, [field]: key };
  }

  /**
   * What the JSON writer writes in place of the object. Nested objects are asked in their turn. Fields that are not
   * written stay as keys without a value, which the writer leaves out: a copy of the whole object takes half the time of
   * choosing its fields.
   */
  toJSON(): Record<string, unknown> {
    const stored = { ...(this as unknown as Record<string, unknown>) };
    for (const field of this.__nonSerializableFields) stored[field] = undefined;
    return this.__serializableName === NO_NAMES ? stored : renameKeys(stored, this.__serializableName);
  }
}

function renameKeys(record: Record<string, unknown>, names: Readonly<Record<string, string>>): Record<string, unknown> {
  return Object.fromEntries(
    Object.entries(record).map(([key, value]) => [Object.hasOwn(names, key) ? names[key]! : key, value]),
  );
}
