import { expect, test, vi } from 'vitest';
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
