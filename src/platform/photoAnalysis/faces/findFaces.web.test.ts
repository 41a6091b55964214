import { afterEach, beforeEach, expect, test, vi } from 'vitest';

const face = { x: 0.4, y: 0.2, width: 0.1, height: 0.1, certainty: 0.9 };

/** The questions that wait for an answer. */
const ports: MessagePort[] = [];
const workers: EventTarget[] = [];

class FakeWorker extends EventTarget {
  constructor() {
    super();
    workers.push(this);
  }
  postMessage(_uri: string, [port]: readonly MessagePort[]): void {
    ports.push(port!);
  }
}

beforeEach(() => {
  vi.resetModules();
  vi.stubGlobal('Worker', FakeWorker);
  vi.useFakeTimers({ toFake: ['setTimeout'] });
});
afterEach(() => {
  ports.splice(0).forEach((port) => port.close());
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test('a slow finder is waited for once, and asked again as soon as it has answered', async () => {
  const { findFaces } = await import('./findFaces.web');
  const slow = findFaces('first');
  await vi.advanceTimersByTimeAsync(3000);
  expect(await slow).toEqual([]);
  expect([await findFaces('second'), ports.length]).toEqual([[], 1]);

  ports[0]!.postMessage([face]);
  await vi.waitFor(() => {
    void findFaces('third');
    expect(ports).toHaveLength(2);
  });
  const found = findFaces('fourth');
  ports.at(-1)!.postMessage([face]);
  expect(await found).toEqual([face]);
});

test.each([
  ['does not start', () => workers.at(-1)!.dispatchEvent(new Event('error'))],
  ['cannot load its network', () => ports[0]!.postMessage(undefined)],
])('a finder that %s holds up no photo', async (_case, fail) => {
  const { findFaces } = await import('./findFaces.web');
  const faces = findFaces('first');
  fail();
  expect([await faces, await findFaces('second'), ports.length]).toEqual([[], [], 1]);
});
