import { expect, test } from 'vitest';
import { BindArray } from './BindArray';

const item = (id: string, kind = '') => ({ id, kind });
const letters = (text: string) => new BindArray(text.split(''));

test('positions outside the list hold nothing', () => {
  const list = letters('ab');
  expect([list.get(-1), list.get(2), list.last(), new BindArray().last()]).toEqual([
    undefined,
    undefined,
    'b',
    undefined,
  ]);
});

test('elements are found by key, by field values or by a test', () => {
  const list = new BindArray([item('a', 'x'), item('b', 'y'), item('c', 'y')]);
  expect(list.getByKey('b')).toBe(list.get(1));
  expect(list.getByKey('z')).toBeUndefined();
  expect(list.findIndex('c')).toBe(2);
  expect(list.findWhere({ kind: 'y' })?.id).toBe('b');
  expect(list.findIndexWhere({ kind: 'y', id: 'c' })).toBe(2);
  expect(list.find(({ id }) => id > 'b')?.id).toBe('c');
});

test('removing by field values needs them all to match', () => {
  const list = new BindArray([item('a', 'x'), item('a', 'y'), item('b', 'y')]);
  list.removeWhere({ id: 'a', kind: 'y' });
  expect(list.toArray()).toEqual([item('a', 'x'), item('b', 'y')]);
});

test('a visitor may remove what it visits', () => {
  const list = letters('abcd');
  const visited: string[] = [];
  list.forEach((letter) => {
    visited.push(letter);
    if (letter !== 'd') list.remove(letter);
  });
  expect(visited.join('')).toBe('abcd');
  expect(list.toArray()).toEqual(['d']);
});

test.each<[string, (list: BindArray<string>) => unknown, string]>([
  ['moves an element up', (list) => list.move('a', 2), 'bcad'],
  ['moves an element down', (list) => list.move('d', 1), 'adbc'],
  ['moves nothing that it does not hold', (list) => list.move('z', 1), 'abcd'],
  ['removes nothing that it does not hold', (list) => list.remove('z'), 'abcd'],
  ['takes nothing out for a negative count', (list) => list.splice(1, -1, 'x'), 'axbcd'],
  ['cuts fractions off', (list) => list.splice(1.9, 1.9), 'acd'],
  ['takes everything out without a count', (list) => list.splice(1), 'a'],
  ['is emptied by its length', (list) => (list.length = 0), ''],
  ['can be appended to itself', (list) => list.pushArray(list), 'abcdabcd'],
])('a list %s', (_rule, change, result) => {
  const list = letters('abcd');
  change(list);
  expect(list.toArray().join('')).toBe(result);
});
