/*
 * Checks how many synced photos a sample proposition takes, with a size below the minimum, one
 * exactly on it and one above the maximum. The toast and the store are replaced, so only the
 * choice itself is tested.
 */
import { expect, test, vi } from 'vitest';
import { toast } from '@/platform/toast';
import { AutoCreationProposition, type AutoCreationPropositionJson } from '@/stores/smart/AutoCreationProposition';
import { addSampleProposition } from './addSampleProposition';

/**
 * Ids are "0", "1" and so on in order, which lets the test see that the first ones are taken.
 */
const photos = (count: number) => new Map(Array.from({ length: count }, (_, index) => [String(index), {}]));

test.each([
  [49, 0],
  [50, 50],
  [800, 500],
])('of %i synced photos the sample takes %i', (count, taken) => {
  const messages = vi.spyOn(toast, 'show').mockReturnValue();
  const add = vi.fn<(json: AutoCreationPropositionJson) => AutoCreationPropositionJson>((json) => json);
  const added = addSampleProposition({ addAutoCreationProposition: add }, photos(count));
  expect(added?.photos.map(({ id }) => id) ?? []).toEqual([...photos(taken).keys()]);
  // Either the proposition is added or the message is shown, never both.
  expect([add.mock.calls.length, messages.mock.calls.length]).toEqual(taken ? [1, 0] : [0, 1]);
  messages.mockRestore();
  if (!added) return;
  // The app can show it, and offers some photos beside the chosen ones.
  expect(new AutoCreationProposition(added).toServerJSON()).toMatchObject({ id: added.id, used: false, configId: 1 });
  // Two different values mean that both chosen and unchosen photos occur.
  expect(new Set(added.photos.map(({ isSelected }) => isSelected)).size).toBe(2);
});
