import { expect, test } from 'vitest';
import { createPhoneFiles } from '../../../tests/phoneFiles';
import { PhoneStore } from './PhoneStore';

function createStore(room: number) {
  const phone = Object.assign(createPhoneFiles(), { room });
  return { phone, store: new PhoneStore(phone.open({ id: 's' })), contentOfFile: () => phone.contentOf('s') };
}

test('a full phone keeps what is small, and the rest once there is room', () => {
  const { phone, store, contentOfFile } = createStore(10);
  store.set('project', 'much too long');
  store.set('setting', 'short');
  expect([contentOfFile(), store.getString('project')]).toEqual([{ setting: 'short' }, 'much too long']);
  expect(store.writeHeld()).toEqual(['project']);

  phone.room = 100;
  expect(store.writeHeld()).toEqual([]);
  expect(contentOfFile()).toEqual({ setting: 'short', project: 'much too long' });
});

test('whatever finds room, the store says what it was told last, and in the end the file does', () => {
  let seed = 1;
  const draw = (count: number) => (seed = (seed * 48_271) % 2_147_483_647) % count;
  const keys = ['a', 'b', 'c', 'd'];
  for (let round = 0; round < 300; round += 1) {
    const { phone, store, contentOfFile } = createStore(draw(60));
    const told = new Map<string, string>();
    const contentOfStore = () => Object.fromEntries(store.getAllKeys().map((key) => [key, store.getString(key)]));
    for (let step = 0; step < 30; step += 1) {
      const key = keys[draw(keys.length)]!;
      const text = 'x'.repeat(draw(15));
      if (draw(3)) {
        store.set(key, text);
        told.set(key, text);
      } else {
        store.remove(key);
        told.delete(key);
      }
      if (!draw(10)) phone.room = draw(80);
      if (!draw(10)) store.writeHeld();
      expect(contentOfStore()).toEqual(Object.fromEntries(told));
    }
    const refused = store.writeHeld();
    const written = keys.filter((key) => !refused.includes(key));
    expect(written.map((key) => contentOfFile()[key])).toEqual(written.map((key) => told.get(key)));
    phone.room = Infinity;
    expect(store.writeHeld()).toEqual([]);
    expect(contentOfFile()).toEqual(Object.fromEntries(told));
  }
});

test('thousands of photos on a full phone are not each tried in vain', () => {
  const { phone, store } = createStore(10);
  for (let photo = 0; photo < 5000; photo += 1) store.set(`photo@${photo}`, 'as long as the others');
  store.writeHeld();
  expect(store.getAllKeys()).toHaveLength(5000);
  expect(phone.writes).toBeLessThan(10);
});
