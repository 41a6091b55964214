/** A class whose objects can be stored in a document. Each can be built without arguments. */
export interface DataClass<T extends object = object> {
  new (): T;
  readonly name: string;
  /** The name that documents know the class by. Release builds rename classes, documents don't. */
  readonly className?: string;
  /**
   * The class, by the field's name, that the engine relies on in a field or in the elements of a list. A record of an
   * unknown type is read as this class and keeps its type name and all its fields; what is no record at all, null
   * included, counts as missing.
   */
  readonly recordClasses?: Readonly<Record<string, DataClass>>;
  /** Completes an object after its fields were read; `source` is the record as it was stored. */
  __initAfterDeserialization?(object: T, source: Readonly<Record<string, unknown>>): void;
}

const classes = new Map<string, DataClass>();

/** The process-wide table from the type names in documents to their classes. */
export class ClassRegistry {
  /** The class's own name. A subclass without a name of its own must not answer to that of its base. */
  static nameOf(dataClass: DataClass): string {
    return Object.hasOwn(dataClass, 'className') && dataClass.className ? dataClass.className : dataClass.name;
  }

  static registerClass(dataClass: DataClass): void {
    classes.set(ClassRegistry.nameOf(dataClass), dataClass);
  }

  /** Registers the class under its own name, by building one object, and under the given name. */
  static registerClassByName(dataClass: DataClass, name: string): void {
    ClassRegistry.initClass(dataClass);
    classes.set(name, dataClass);
  }

  /** Builds one object of the class; building registers it. */
  static initClass(dataClass: DataClass): void {
    new dataClass();
  }

  static getClass(name: string): DataClass | undefined {
    return classes.get(name);
  }
}
