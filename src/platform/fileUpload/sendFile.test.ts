import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { sendFile } from './sendFile';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test('whatever fails without an answer is a lost connection, in the words of the phone', async () => {
  const failure = new Error('Es besteht anscheinend keine Verbindung zum Internet.');
  await expect(sendFile(() => Promise.reject(failure))).rejects.toThrow(`Code=-1005 ${failure.message}`);
});

test('a file that stands still for a minute is given up, but not one that is slow', async () => {
  let progress = () => {};
  const cancelled = vi.fn<() => void>();
  const sending = sendFile(
    (noteProgress, signal) =>
      new Promise((_resolve, reject) => {
        progress = noteProgress;
        cancelled.mockImplementation(() => reject(new Error('Cancelled')));
        signal.addEventListener('abort', cancelled);
      }),
  );
  sending.catch(() => undefined);
  await vi.advanceTimersByTimeAsync(59_000);
  progress();
  await vi.advanceTimersByTimeAsync(59_000);
  expect(cancelled).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(1000);
  await expect(sending).rejects.toThrow('Code=-1001');
});
