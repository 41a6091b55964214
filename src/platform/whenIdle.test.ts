import { expect, test, vi } from 'vitest';
import { finishIdleWork, whenIdle } from './whenIdle';

test('a restart waits for what was left for a quiet moment, also in two steps, but not for ever', async () => {
  vi.stubGlobal('requestIdleCallback', () => 0);
  const told: string[] = [];
  whenIdle(() => {
    whenIdle(async () => {
      await Promise.resolve();
      told.push('gone');
    });
    throw new Error('No vendor');
  });
  await finishIdleWork();
  expect(told).toEqual(['gone']);

  vi.useFakeTimers();
  whenIdle(() => new Promise(() => undefined));
  const finished = finishIdleWork();
  await vi.advanceTimersByTimeAsync(10_000);
  await finished;
});
