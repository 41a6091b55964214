/*
 * Checks the thumbnail addresses for both kinds of asset: an id placed under the storage server,
 * and a complete address that just gets an ending.
 */
import { expect, test } from 'vitest';
import { Env } from '@/services/config/Env';
import { AssetsUtil } from './AssetsUtil';

const sizes = { largestThumbSize: { width: 600, height: 400 }, smallestThumbSize: { width: 150, height: 100 } };

test('assets are asked for as the storage server names them', () => {
  expect(AssetsUtil.getBestThumbUrl('background', 'abc', sizes)).toBe(
    `${Env.STORAGE_URL}/media/asset/abc_thumb_600x600`,
  );
  const clipart = 'https://files.example/star';
  // Without the flag the smallest size is taken, with it the largest.
  expect(
    [false, true].map((preferLargest) => AssetsUtil.getBestThumbUrl('clipart', clipart, sizes, preferLargest)),
  ).toEqual([`${clipart}_thumb_150x100`, `${clipart}_thumb_600x400`]);
});
