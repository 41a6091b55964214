import { expect, test } from 'vitest';
import { AFDataObject } from './AFDataObject';
import { AFSize } from './AFSize';
import { BindArray } from './BindArray';
import { BindUtil } from './BindUtil';
import { ObjectUtil } from './ObjectUtil';

class Cover extends AFDataObject {
  static className = 'TestCover';

  name = 'cover';
  size = new AFSize(2, 3);
  edges = new BindArray<{ name: string }>([{ name: 'left' }], 'name');
  byId = new Map([['size', this.size]]);

  constructor(public readonly spineWidth: () => number = () => 0) {
    super();
    this.markAsNonSerializable('byId', 'spineWidth');
  }

  static __initAfterDeserialization(cover: Cover): void {
    cover.name += ', read again';
  }
}

test('a copy keeps class, functions and run-time fields, runs no hook and shares nothing that can change', () => {
  const cover = new Cover(() => 7);
  delete (cover as Partial<Cover>).name;
  const copy = BindUtil.cloneAFDataObject(cover);

  expect(copy).toBeInstanceOf(Cover);
  expect(copy.spineWidth()).toBe(7);
  expect(JSON.stringify(copy)).toBe(JSON.stringify(cover));
  expect(copy.edges.getByKey('left')).toEqual({ name: 'left' });
  // An object that is met twice is one object in the copy, too.
  expect(copy.byId.get('size')).toBe(copy.size);

  copy.size.width = 99;
  copy.edges.get(0)!.name = 'right';
  copy.markAsNonSerializable('edges');
  expect(cover.size.width).toBe(2);
  expect(JSON.stringify(cover)).toContain('"edges":[{"name":"left"}]');
});

test('a list is copied with its elements, and any value with the records in it', () => {
  const list = new BindArray([new AFSize(1, 1)]);
  const copy = BindUtil.cloneBindArray(list);
  expect(copy.get(0)).not.toBe(list.get(0));
  const value = { list, note: null, when: new Date(0) };
  expect(JSON.stringify(ObjectUtil.deepClone(value))).toBe(JSON.stringify(value));
});

test('ids never repeat and never consist of digits alone', () => {
  const ids = new Set(Array.from({ length: 20_000 }, () => ObjectUtil.generateId()));
  expect(ids.size).toBe(20_000);
  expect([...ids].every((id) => /^[a-z]/.test(id))).toBe(true);
});
