import { beforeEach, expect, test } from 'vitest';
import { LibraryActions } from '@/engine/assets/LibraryActions';
import { SG } from '@/engine/base/SG';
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
