import { expect, test } from 'vitest';
import { findVariant } from './findVariant';
import type { Variant } from './Variant';

const sell = (id: number, virtualProductHash: string, tarnwellProductId = 'book') =>
  ({ id, virtualProductHash, tarnwellProductId }) as Variant;
const variants = [sell(1, 'mug', 'mug'), sell(2, 'plain'), sell(3, 'gilded'), sell(4, 'boxed')];

test.each([
  ['with the hash, whatever its id is now', { virtualProductHash: 'gilded', id: 4 }, 3],
  ['with the id, once the shop has renewed the hashes', { virtualProductHash: 'old', id: 4 }, 4],
  ['that comes first, when the shop has given up the one that was chosen', { virtualProductHash: 'old', id: 1 }, 2],
  ['that comes first, when nobody knows which it was', undefined, 2],
])('of a product the variant is taken %s', (_case, key, id) => {
  expect(findVariant(variants, 'book', key)?.id).toBe(id);
});
