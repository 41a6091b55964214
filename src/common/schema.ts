// What an answer of a back end must look like. The first screen waits for this code, so it knows only what answers
// need; forms have a library.

interface SchemaIssue {
  readonly path: readonly (string | number)[];
  readonly expected: string;
}

type Issues = readonly SchemaIssue[] | undefined;
type Shape = Readonly<Record<string, Schema>>;

export class Schema {
  constructor(readonly findIssues: (value: unknown) => Issues) {}

  /** The value may be null, but has to be there. */
  nullable(): Schema {
    return new Schema((value) => (value === null ? undefined : this.findIssues(value)));
  }
}

/** Other keys than those of the shape are allowed. */
class ObjectSchema<Keys extends Shape> extends Schema {
  constructor(private readonly shape: Keys) {
    const members = Object.entries(shape);
    super((value) => {
      if (typeof value !== 'object' || !value) return [{ path: [], expected: 'object' }];
      let issues: Issues;
      for (const [key, schema] of members) {
        issues = join(issues, key, schema.findIssues((value as Record<string, unknown>)[key]));
      }
      return issues;
    });
  }

  without(key: keyof Keys): Schema {
    const { [key]: _left, ...rest } = this.shape;
    return new ObjectSchema(rest);
  }
}

export const object = <Keys extends Shape>(shape: Keys) => new ObjectSchema(shape);

export const array = (element: Schema) =>
  new Schema((value) =>
    Array.isArray(value)
      ? value.reduce<Issues>((issues, item, index) => join(issues, index, element.findIssues(item)), undefined)
      : [{ path: [], expected: 'array' }],
  );

const typed = (expected: 'string' | 'number' | 'boolean') =>
  new Schema((value) => (typeof value === expected ? undefined : [{ path: [], expected }]));

export const string = typed('string');
export const number = typed('number');
export const boolean = typed('boolean');

/** Adds what was found one step further inside. */
const join = (issues: Issues, step: string | number, found: Issues): Issues =>
  found ? [...(issues ?? []), ...found.map(({ path, expected }) => ({ path: [step, ...path], expected }))] : issues;
