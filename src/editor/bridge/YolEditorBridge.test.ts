import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { Utilities } from '@/common/Utilities';
import { LibraryActions } from '@/engine/assets/LibraryActions';
import { SG } from '@/engine/base/SG';
import { HttpClientError, type HttpResponse } from '@/platform/http';
import { RegionConfig } from '@/services/config/RegionConfig';
// Loaded ahead: on a busy machine it takes longer than a test may.
import './engineSide';
import { YolEditorBridge } from './YolEditorBridge';

const createBridge = (width: number, isBackgroundRun = false) =>
  new YolEditorBridge({
    isBackgroundRun,
    getPhotoInfo: () => ({ width, height: 1 }),
    getSessionId: async () => '',
    forgetSessionId: () => {},
    analyticsApiCallEventLogger: () => {},
  });
const lookUpWidth = () => LibraryActions.getPhotoData('photo')?.width;

beforeEach(() => {
  SG.migrationManager = undefined;
  RegionConfig.store = 'quillmere_com_de_mobile';
});

test('a background run leaves the engine of the living app as it is', async () => {
  const bridge = createBridge(1);
  const [engine, again] = await Promise.all([bridge.init(), bridge.init()]);
  expect([again, bridge.engine, SG.storeName]).toEqual([engine, engine, 'quillmere_com_de_mobile']);
  const { migrationManager } = SG;
  expect(migrationManager).toBe(engine.migrationManager);

  await createBridge(2, true).init();
  expect([SG.migrationManager, lookUpWidth()]).toEqual([migrationManager, 1]);
});

test('a background run in a process without screens sets the engine up, and a later app does so again', async () => {
  const { st } = await createBridge(2, true).init();
  expect(lookUpWidth()).toBe(2);
  const engine = await createBridge(3).init();
  expect([lookUpWidth(), engine.st.model]).toEqual([3, st.model]);
});

test.each([
  ['exists', 200, { id: 'book' }, true],
  ['is gone', 404, { id: 'not_found' }, false],
  // Whoever asks would delete the order or the copy on the device.
  ['may still exist after an answer without it', 200, null, 'failed'],
  ['may still exist after any other refusal', 404, '<html>', 'failed'],
  ['may still exist after a mistake of the back end', 500, { id: 'not_found' }, 'failed'],
])('a project %s', async (_title, status, data, expected) => {
  const bridge = createBridge(1);
  const answer = { status, data } as HttpResponse;
  vi.spyOn(bridge.editorApi, 'getProject').mockImplementation(() =>
    status === 200 ? Promise.resolve(answer) : Promise.reject(new HttpClientError('', '', undefined, {}, answer)),
  );
  expect(await bridge.checkIfProjectExists('book').catch(() => 'failed')).toBe(expected);
});

test('a slow back end is heard, and nothing is known of a project when the network swallows the question', async () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const bridge = createBridge(1);
  const isGone = new HttpClientError('', '', undefined, {}, { status: 404, data: { id: 'not_found' } } as HttpResponse);
  vi.spyOn(bridge.editorApi, 'getProject')
    .mockImplementationOnce(() => Utilities.sleep(50_000).then(() => Promise.reject(isGone)))
    .mockReturnValueOnce(new Promise(() => {}));
  const answers = Promise.all([bridge.checkIfProjectExists('book'), bridge.checkIfProjectExists('mug')]);
  await vi.advanceTimersByTimeAsync(60_000);
  expect(await answers).toEqual([false, undefined]);
});
