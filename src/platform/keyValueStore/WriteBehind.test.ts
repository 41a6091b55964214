import { expect, test, vi } from 'vitest';
import { type Entry, WriteBehind } from './WriteBehind';

const entry = (key: string, value: number): Entry => ({ store: 's', key, value });

test('a burst becomes one batch, and what changes meanwhile becomes the next', async () => {
  const batches: (readonly Entry[])[] = [];
  const writer: WriteBehind = new WriteBehind(async (entries) => {
    if (!batches.length) writer.add(entry('late', 1));
    batches.push(entries);
  });
  for (let value = 1; value <= 3; value++) writer.add(entry('a', value));
  writer.add(entry('b', 1));
  await writer.flush();

  expect(batches).toEqual([[entry('a', 3), entry('b', 1)], [entry('late', 1)]]);
});

test('a batch that could not be kept goes out with the next change, newer values first', async () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  const write = vi
    .fn<(entries: readonly Entry[]) => Promise<void>>()
    .mockRejectedValueOnce(new Error('full'))
    .mockResolvedValue();
  const writer = new WriteBehind(write);
  writer.add(entry('a', 1));
  writer.add(entry('b', 1));
  await vi.waitFor(() => expect(write).toHaveBeenCalledTimes(1));
  writer.add(entry('b', 2));
  await writer.flush();

  expect(write.mock.lastCall).toEqual([[entry('a', 1), entry('b', 2)]]);
});
