import { expect, onTestFinished, test, vi } from 'vitest';
import { Utilities } from '@/common/Utilities';
import { sendToSink } from '.';

test('the answer to a report is read, as browsers keep all others, and a lost report is no failure', async () => {
  const answer = new Response('{}');
  const fetch = vi
    .fn<() => Promise<Response>>()
    .mockRejectedValueOnce(new TypeError('Offline'))
    .mockResolvedValue(answer);
  vi.stubGlobal('fetch', fetch);
  sendToSink('http://vendor', 'lost');
  sendToSink('http://vendor', 'answered');
  await vi.waitFor(() => expect(answer.bodyUsed).toBe(true));
});

test('reports leave the connections of a slow line to the shop: one goes after the other', async () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const fetch = vi.fn(() => Utilities.sleep(20_000).then(() => new Response('{}')));
  vi.stubGlobal('fetch', fetch);
  for (const operation of ['first', 'second', 'third']) sendToSink('http://vendor', operation);
  await vi.advanceTimersByTimeAsync(10_000);
  expect(fetch).toHaveBeenCalledTimes(1);
  await vi.advanceTimersByTimeAsync(50_000);
  expect(fetch).toHaveBeenCalledTimes(3);
  // Reports of other tests would wait for an answer that never comes.
  await vi.runAllTimersAsync();
});
