import { expect, test, vi } from 'vitest';
import { type Changes, type Entry, WriteBehind } from './WriteBehind';

const entry = (key: string, value: number): Entry => ({ store: 's', key, value });
const entriesOf = (changes: Changes) => [...changes.values()].flatMap((entries) => [...entries.values()]);

test('many changes go out in several batches, each with the latest values, and what changes meanwhile too', async () => {
  const batches: Entry[][] = [];
  const writer: WriteBehind = new WriteBehind(async (changes) => {
    if (!batches.length) writer.add('0', entry('late', 1));
    batches.push(entriesOf(changes));
  });
  const shelves = Array.from({ length: 6 }, (_, index) => String(index));
  for (const value of [1, 2]) shelves.forEach((shelf) => writer.add(shelf, entry(shelf, value)));
  await vi.waitFor(() => expect(batches).toHaveLength(2));

  expect(batches).toEqual([
    shelves.slice(0, 4).map((shelf) => entry(shelf, 2)),
    [entry('4', 2), entry('5', 2), entry('late', 1)],
  ]);
});

test('a page that closes hands out all that waits at once', async () => {
  const batches: Entry[][] = [];
  const writer = new WriteBehind(async (changes) => void batches.push(entriesOf(changes)));
  for (let shelf = 0; shelf < 100; shelf++) writer.add(String(shelf), entry('a', shelf));
  void writer.flush();
  expect(batches.map(({ length }) => length)).toEqual([100]);
});

test('a batch that could not be kept goes out with the next change, newer values first', async () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  const write = vi
    .fn<(changes: Changes) => Promise<void>>()
    .mockRejectedValueOnce(new Error('full'))
    .mockResolvedValue();
  const writer = new WriteBehind(write);
  writer.add('0', entry('a', 1));
  writer.add('0', entry('b', 1));
  await vi.waitFor(() => expect(write).toHaveBeenCalledTimes(1));
  writer.add('0', entry('b', 2));
  await writer.flush();

  expect(entriesOf(write.mock.lastCall![0])).toEqual([entry('a', 1), entry('b', 2)]);
});

test('a store that has no room for its changes holds up no other', async () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  const tried: string[] = [];
  const writer = new WriteBehind(async (changes) => {
    const stores = entriesOf(changes).map(({ store }) => store);
    tried.push(...stores);
    if (stores.includes('photos')) throw new Error('full');
  });
  vi.useFakeTimers();
  for (const store of ['photos', 'settings']) writer.add(store, { store, key: 'a', value: 1 });
  await vi.advanceTimersByTimeAsync(1000);
  vi.useRealTimers();
  expect(tried).toEqual(['photos', 'settings']);
});

test('whoever waits for a full storage is told, also when the write began before', async () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  let isFull = true;
  const kept: Entry[] = [];
  const writer = new WriteBehind(async (changes) => {
    await Promise.resolve();
    if (isFull) throw new Error('full');
    kept.push(...entriesOf(changes));
  });
  writer.add('0', entry('a', 1));
  void writer.flush();
  expect(await writer.flush()).toBe(false);
  isFull = false;
  expect(await writer.flush()).toBe(true);
  expect(kept).toEqual([entry('a', 1)]);
});

test('of those who wait at the same time, each is told of the own changes, whatever becomes of other stores', async () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  const writer = new WriteBehind(async (changes) => {
    await Promise.resolve();
    if (entriesOf(changes).some(({ value }) => value === 'too long')) throw new Error('full');
  });
  const flushWith = (store: string, value: string) => {
    const key = `${store} ${value}`;
    writer.add(key, { store, key, value });
    return writer.flush(store);
  };
  writer.add('photo', { store: 'photos', key: 'photo', value: 'too long' });
  const answers = [
    flushWith('s', 'short'),
    flushWith('s', 'too long'),
    flushWith('s', 'longer'),
    flushWith('t', 'short'),
  ];
  expect(await Promise.all(answers)).toEqual([true, false, false, true]);
  expect(await writer.flush()).toBe(false);
});
