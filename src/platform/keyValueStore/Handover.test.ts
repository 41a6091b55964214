import { expect, test } from 'vitest';
import { Handover } from './Handover';
import { type Entry, WriteBehind } from './WriteBehind';

/** As browsers have it: its keys are its properties. */
class FakeStorage {
  [key: string]: unknown;
  getItem = (key: string) => (this[key] as string | undefined) ?? null;
  setItem = (key: string, text: string) => void (this[key] = text);
  removeItem = (key: string) => delete this[key];
}

const entry = (key: string, value?: number): Entry => ({ store: 's', key, value });

test('the next page finds the latest of what was waiting and what was on its way', () => {
  const storage = new FakeStorage() as unknown as Storage;
  const open = () => new Handover('stores-quillmere', () => storage);
  const writer = new WriteBehind(() => new Promise(() => undefined));
  writer.add('0', entry('a', 1));
  writer.add('0', entry('b', 1));
  void writer.flush();
  writer.add('0', entry('a', 2));
  writer.add('1', entry('removed'));
  open().leave(writer.unwritten);
  storage.setItem('stores-willowby/1', JSON.stringify([entry('of another brand', 1)]));

  const legacies = open().read();
  expect(legacies.flatMap(({ entries }) => entries)).toEqual([entry('a', 2), entry('b', 1), entry('removed')]);
  legacies.forEach(({ key }) => open().remove(key));
  expect(open().read()).toEqual([]);
});

test('a full or forbidden storage stops neither the end nor the start of a page', () => {
  const handover = new Handover('stores', () => {
    throw new DOMException('not allowed', 'SecurityError');
  });
  handover.leave([entry('a', 1)]);
  expect(handover.read()).toEqual([]);
});
