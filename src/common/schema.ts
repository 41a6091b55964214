// What an answer of a back end must look like, and the type that follows from it. The first screen waits for this code,
// so it knows only what answers need; forms have a library.

interface SchemaIssue {
  readonly path: readonly (string | number)[];
  readonly expected: string;
}

type Issues = readonly SchemaIssue[] | undefined;
/** Hears of what was left out or replaced. */
type Report = (issues: readonly SchemaIssue[]) => void;

/** `AccountJson = Infer<typeof AccountSchema>` */
export type Infer<Described> = Described extends Schema<infer Value> ? Value : never;

/** An answer that isn't what was agreed on. */
export class SchemaError extends Error {
  constructor(readonly issues: readonly SchemaIssue[]) {
    super(`Unexpected answer: ${describeIssues(issues)}`);
  }
}

const describeIssues = (issues: readonly SchemaIssue[]) =>
  issues.map(({ path, expected }) => `${path.join('.') || 'it'} is no ${expected}`).join(', ');

export class Schema<Value> {
  constructor(
    readonly findIssues: (value: unknown) => Issues,
    /** For a checked value of which a part may still be broken. Whatever is whole stays the same object. */
    readonly mend?: (value: unknown, report: Report) => Value,
  ) {}

  matches(value: unknown): value is Value {
    return !this.findIssues(value);
  }

  /** The value may be null, but has to be there. */
  nullable(): Schema<Value | null> {
    return this.allow((value) => value === null);
  }

  /** The key may be missing. */
  optional(): Schema<Value | undefined> {
    return this.allow((value) => value === undefined);
  }

  /** An answer without a body arrives as an empty text. */
  orNothing(): Schema<Value | undefined> {
    const isNothing = (value: unknown) => value === undefined || value === null || value === '';
    return new Schema<Value | undefined>(
      (value) => (isNothing(value) ? undefined : this.findIssues(value)),
      (value, report) => (isNothing(value) ? undefined : this.finish(value, report)),
    );
  }

  /** For what has a default, which takes the place of a missing or broken value. */
  or<Default>(fallback: Default): Schema<Value | Default> {
    return new Schema<Value | Default>(
      () => undefined,
      (value, report) => {
        const issues = this.findIssues(value);
        if (!issues) return this.finish(value, report);
        if (value !== undefined && value !== null) report(issues);
        return fallback;
      },
    );
  }

  /** Throws a `SchemaError` when the answer can't be used. */
  read(value: unknown, report: Report = () => undefined): Value {
    const issues = this.findIssues(value);
    if (issues) throw new SchemaError(issues);
    return this.finish(value, report);
  }

  /** For a value without issues. */
  finish(value: unknown, report: Report): Value {
    return this.mend ? this.mend(value, report) : (value as Value);
  }

  private allow<Other>(isOther: (value: unknown) => boolean): Schema<Value | Other> {
    const { findIssues, mend } = this;
    return new Schema<Value | Other>(
      (value) => (isOther(value) ? undefined : findIssues(value)),
      mend && ((value, report) => (isOther(value) ? (value as Other) : mend(value, report))),
    );
  }
}

type Shape = Readonly<Record<string, Schema<unknown>>>;
type OptionalKey<Keys extends Shape> = {
  [Key in keyof Keys]: undefined extends Infer<Keys[Key]> ? Key : never;
}[keyof Keys];
type Fields<Keys extends Shape> = {
  readonly [Key in Exclude<keyof Keys, OptionalKey<Keys>>]: Infer<Keys[Key]>;
} & { readonly [Key in OptionalKey<Keys>]?: Infer<Keys[Key]> };
type Flat<Type> = { [Key in keyof Type]: Type[Key] };

/** Other keys than those of the shape are allowed, and kept. */
class ObjectSchema<Keys extends Shape> extends Schema<Flat<Fields<Keys>>> {
  constructor(private readonly shape: Keys) {
    const members = Object.entries(shape);
    const mended = members.filter(([, schema]) => schema.mend);
    type Value = Flat<Fields<Keys>>;
    super(
      (value) => {
        if (typeof value !== 'object' || !value) return [{ path: [], expected: 'object' }];
        let issues: Issues;
        for (const [key, schema] of members) {
          issues = join(issues, key, schema.findIssues((value as Record<string, unknown>)[key]));
        }
        return issues;
      },
      mended.length
        ? (value, report) => {
            const found = value as Record<string, unknown>;
            const changes = mended.map(
              ([key, schema]) => [key, schema.mend?.(found[key], within(key, report))] as const,
            );
            const isWhole = changes.every(([key, member]) => member === found[key]);
            return (isWhole ? found : { ...found, ...Object.fromEntries(changes) }) as Value;
          }
        : undefined,
    );
  }

  without<Key extends keyof Keys>(key: Key): ObjectSchema<Omit<Keys, Key>> {
    const { [key]: _left, ...rest } = this.shape;
    return new ObjectSchema(rest);
  }
}

export const object = <Keys extends Shape>(shape: Keys) => new ObjectSchema(shape);

const isArray = (value: unknown): Issues => (Array.isArray(value) ? undefined : [{ path: [], expected: 'array' }]);

/** A list that is broken when one of its items is. */
export const array = <Item>(item: Schema<Item>) =>
  new Schema<readonly Item[]>(
    (value) =>
      isArray(value) ??
      (value as unknown[]).reduce<Issues>((issues, one, index) => join(issues, index, item.findIssues(one)), undefined),
    item.mend && ((value, report) => (value as unknown[]).map((one, index) => item.finish(one, within(index, report)))),
  );

/** A list in which a broken item costs only itself. */
export const records = <Item>(item: Schema<Item>) =>
  new Schema<readonly Item[]>(isArray, (value, report) =>
    (value as unknown[]).flatMap((one, index) => {
      const issues = item.findIssues(one);
      if (!issues) return [item.finish(one, within(index, report))];
      within(index, report)(issues);
      return [];
    }),
  );

const typed = <Value>(expected: 'string' | 'number' | 'boolean') =>
  new Schema<Value>((value) => (typeof value === expected ? undefined : [{ path: [], expected }]));

export const string = typed<string>('string');
export const number = typed<number>('number');
export const boolean = typed<boolean>('boolean');
/** For what the app only hands on. */
export const anything = new Schema<unknown>(() => undefined);
/** The back ends write some ids as numbers and some as texts. */
export const id = new Schema<number | string>((value) =>
  typeof value === 'string' || typeof value === 'number' ? undefined : [{ path: [], expected: 'id' }],
);

/** Adds what was found one step further inside. */
const join = (issues: Issues, step: string | number, found: Issues): Issues =>
  found ? [...(issues ?? []), ...deepen(step, found)] : issues;

const deepen = (step: string | number, issues: readonly SchemaIssue[]): SchemaIssue[] =>
  issues.map(({ path, expected }) => ({ path: [step, ...path], expected }));

const within =
  (step: string | number, report: Report): Report =>
  (issues) =>
    report(deepen(step, issues));
