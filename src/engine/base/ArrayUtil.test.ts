import { afterEach, expect, test } from 'vitest';
import { ArrayUtil } from './ArrayUtil';
import { ObjectUtil } from './ObjectUtil';
import { installRandomSource } from './randomSource';

afterEach(() => installRandomSource({ random: () => Math.random() }));

test('lists differ by their objects, not by what these hold', () => {
  const [a, b, c, twin] = [{ id: 1 }, { id: 2 }, { id: 3 }, { id: 1 }];
  expect(ArrayUtil.diff([a, b, twin], [b, c, a])).toEqual({ first: [twin], both: [a, b], second: [c] });
  expect(ArrayUtil.diff([a], [twin]).first[0]).toBe(a);
});

test('a shuffle reaches every order equally often', () => {
  const counts = new Map<string, number>();
  for (let i = 0; i < 6000; i += 1) {
    const list = ['a', 'b', 'c'];
    ArrayUtil.shuffleArray(list);
    counts.set(list.join(''), (counts.get(list.join('')) ?? 0) + 1);
  }
  expect(counts.size).toBe(6);
  // 1000 each; six standard deviations are 173.
  for (const count of counts.values()) expect(Math.abs(count - 1000)).toBeLessThan(173);
});

test('the same seed gives the same draw, but new ids', () => {
  const draw = () => {
    let seed = 1;
    installRandomSource({ random: () => (seed = (seed * 16_807) % 2_147_483_647) / 2_147_483_647 });
    return [ArrayUtil.random(['a', 'b', 'c', 'd', 'e', 'f', 'g', 'h']), ObjectUtil.generateId()];
  };
  const [[first, firstId], [second, secondId]] = [draw(), draw()];
  expect(first).toBe(second);
  expect(firstId).not.toBe(secondId);
});
