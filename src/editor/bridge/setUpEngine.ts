import { installRandomSource } from '@/engine/base/randomSource';
import { SG } from '@/engine/base/SG';
import type { ChannelClock } from '@/engine/migration/channel/ChannelClock';
import { G } from '@/engine/migration/G';
import { YolEditorInitializer } from '@/engine/operations/YolEditorInitializer';
import { installHost } from '@/engine/ports/host';
import { md5OfText } from '@/platform/md5OfText';
import { nextTask } from '@/platform/nextTask';
import { randomUUID } from '@/platform/randomUUID';
import { Env } from '@/services/config/Env';
import { RegionConfig } from '@/services/config/RegionConfig';
import type { EditorBridgeDependencies } from './EditorBridgeDependencies';

const clock: ChannelClock = {
  now: () => new Date(),
  after(milliseconds, callback) {
    const timer = setTimeout(callback, milliseconds);
    return () => clearTimeout(timer);
  },
};

type Dependencies = Pick<EditorBridgeDependencies, 'isBackgroundRun' | 'getPhotoInfo'>;

/** The engine is the whole process's, and a background run may begin in the middle of the app's own start. */
let latest: Promise<unknown> = Promise.resolve();

/** Gives the engine what it takes from the app. A background run sets it up only where nobody has. */
export function setUpEngine(dependencies: Dependencies): Promise<typeof G> {
  const engine = latest.then(() => setUp(dependencies));
  latest = engine.catch(() => undefined);
  return engine;
}

async function setUp({ isBackgroundRun, getPhotoInfo }: Dependencies): Promise<typeof G> {
  if (isBackgroundRun && SG.migrationManager) return G;
  installRandomSource({ randomUUID });
  installHost({ md5: md5OfText, nextTask });
  const steps = YolEditorInitializer.initInSteps({
    getPhotoInfo,
    channel: { uri: `${Env.REMOTE_PAGE_URL}/prod/tools/standaloneWebApi/api.html`, clock },
    storeName: RegionConfig.store,
  });
  while (!steps.next().done) await nextTask();
  return G;
}
