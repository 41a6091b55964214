import { expect, test } from 'vitest';
import { nextTask as onPhones } from './index';
import { nextTask as inBrowsers } from './index.web';

test.each([
  ['on phones', onPhones],
  ['in browsers', inBrowsers],
])('%s, long work lets others run between its steps, and goes on in order', async (_where, nextTask) => {
  const log: string[] = [];
  const work = async (name: string) => {
    for (let step = 1; step <= 50; step += 1) {
      log.push(`${name}${step}`);
      await nextTask();
    }
  };
  setTimeout(() => log.push('timer'), 0);
  await Promise.all([work('a'), work('b')]);
  expect(log.slice(0, 2)).toEqual(['a1', 'b1']);
  expect(log.filter((entry) => entry.startsWith('b'))).toEqual(Array.from({ length: 50 }, (_, i) => `b${i + 1}`));
  expect(log.indexOf('timer')).toBeLessThan(log.indexOf('a50'));
});
