/*
 * Runs the lookup against a small hand-made store and checks the id together with the number of
 * warnings. Both are needed, because undefined is the answer for a mixed selection as well as for
 * a failed lookup.
 */
import { expect, test, vi } from 'vitest';
import type { Parameters } from '@/editor/project/Parameters';
import { getSharedValueId } from './getSharedValueId';

/** Prints by their ids with the values that they have. */
function select(prints: Record<string, string>, selected: readonly string[]) {
  const logWarning = vi.fn<() => void>();
  const valueId = getSharedValueId(
    {
      slideSelection: { selectedSlides: new Set(selected) },
      presentation: {
        // An id without an entry gives undefined, as for a print that was deleted while still
        // selected.
        getSlideById: (id) =>
          id in prints
            ? { parameters: { attributeValues: { style: prints[id] } } as unknown as Parameters }
            : undefined,
      },
      attributes: {
        // Only the id is filled in, since the lookup reads nothing else of a value.
        getSelectedAttributeValueFromParameters: (attributeId, { attributeValues }) =>
          ({ id: attributeValues[attributeId] }) as never,
      },
      services: { errorTracking: { logWarning } },
    },
    'style',
  );
  return [valueId, logWarning.mock.calls.length];
}

const prints = { a: 'retro', b: 'retro', c: 'border' };

// In the last case "a" has a value, but the missing print still makes the whole answer undefined,
// with one warning.
test.each([
  ['all have it', ['a', 'b'], 'retro', 0],
  ['they differ', ['a', 'b', 'c'], undefined, 0],
  ['none is selected', [], undefined, 0],
  ['one is gone', ['a', 'deleted'], undefined, 1],
] as const)('the value that selected prints share, when %s', (_case, selected, valueId, warnings) => {
  expect(select(prints, selected)).toEqual([valueId, warnings]);
});
