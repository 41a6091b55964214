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

test('one that is slow with every photo is waited for a few times only, until other photos are chosen', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'Date'] });
  const { findFaces, prepareToFindFaces } = await import('./findFaces.web');
  const search = () => {
    const found = findFaces('photo');
    vi.setSystemTime(Date.now() + 1000);
    return found;
  };
  const searchPatiently = async () => {
    const found = search();
    ports.at(-1)!.postMessage([face]);
    return found;
  };
  for (let count = 0; count < 5; count += 1) expect(await searchPatiently()).toEqual([face]);
  const last = search();
  await vi.advanceTimersByTimeAsync(0);
  expect(await last).toEqual([]);

  ports.at(-1)!.postMessage([face]);
  await prepareToFindFaces();
  await vi.waitFor(async () => expect(await searchPatiently()).toEqual([face]));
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

test('a finder that could not be loaded while photos were being chosen is loaded when they are placed', async () => {
  const { findFaces, prepareToFindFaces } = await import('./findFaces.web');
  await prepareToFindFaces();
  workers.at(-1)!.dispatchEvent(new Event('error'));
  const found = findFaces('first');
  ports[0]!.postMessage([face]);
  expect(await found).toEqual([face]);
});
