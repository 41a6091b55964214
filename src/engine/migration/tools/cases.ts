// oxlint-disable-next-line no-restricted-imports -- only tests use this file
import { describe, expect, test } from 'vitest';
import { migrationTools } from './table';

type Context = { project?: unknown; productFamily?: unknown; forRendering?: boolean };
type Places = 'slides' | 'globals' | 'slides, globals' | 'slides, layout';

/** A rule with a document (or component) before and after the step. */
export type Case = [rule: string, before: object, after: object, context?: Context];

/** Runs the one step that leads to the version, on a copy, and gives what would be stored of it. */
export function migrate(
  version: number,
  document: object,
  context: Context = {},
  kind: 'presentation' | 'layout' = 'presentation',
) {
  const Tool = migrationTools.find(([toVersion]) => toVersion === version)?.[1];
  if (!Tool) throw new Error(`There is no step to version ${version}`);
  const tool = new Tool();
  let ids = 0;
  tool.generateId = () => `new${++ids}`;
  tool.projectData = context.project ?? null;
  tool.productFamily = context.productFamily ?? null;
  tool.forRendering = context.forRendering ?? false;
  const copy = copyOf(document) as Record<string, unknown>;
  return stored(kind === 'layout' ? tool.migrateLayout(copy) : tool.migrateRawPresentation(copy));
}

/** Whole documents, each before and after the step to the version. */
export function documentCases(version: number, visits: string, cases: Case[]): void {
  describe(`step to ${version}, visits ${visits}`, () => {
    test.each(cases)('%s', (_rule, before, after, context) => {
      expect(migrate(version, before, context)).toEqual(after);
    });
  });
}

/**
 * Components before and after the step to the version. Each stands on a slide, among the global
 * components and in a layout, and must change only in the places that the step visits.
 */
export function componentCases(version: number, visits: Places, cases: Case[]): void {
  describe(`step to ${version}, visits ${visits}`, () => {
    test.each(cases)('%s', (_rule, before, after, context) => {
      const at = (place: string) => (visits.includes(place) ? after : before);
      const presentation = {
        slides: [{ components: [before] }, { components: [null, before] }],
        globalComponents: [null, before],
      };
      expect(migrate(version, presentation, context)).toEqual({
        slides: [{ components: [at('slides')] }, { components: [null, at('slides')] }],
        globalComponents: [null, at('globals')],
      });
      expect(migrate(version, { components: [before] }, context, 'layout')).toEqual({ components: [at('layout')] });
    });
  });
}

/** Copies a value that a row uses twice to each of its places, as parsed JSON would hold it. */
function copyOf<Value>(value: Value): Value {
  if (Array.isArray(value)) return value.map(copyOf) as Value;
  if (typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(Object.entries(value).map(([key, item]) => [key, copyOf(item)])) as Value;
}

function stored(document: object): unknown {
  return JSON.parse(JSON.stringify(document));
}
