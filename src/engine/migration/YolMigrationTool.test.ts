import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { SG } from '@/engine/base/SG';
import { PresentationModel } from '@/engine/model/document/PresentationModel';
import { createStoredLayout } from './eras/createStoredLayout';
import { latestVersion } from './eras/latestVersion';
import { G } from './G';
import type { StoredDocument } from './tools/MigrationToolBase';
import { YolCannotMigrateLayoutException } from './YolCannotMigrateLayoutException';

const context = { project: { params: [] }, productFamily: { productType: 'photobook' } };
const clock = {
  now: () => new Date(0),
  after(milliseconds: number, callback: () => void) {
    const timer = setTimeout(callback, milliseconds);
    return () => clearTimeout(timer);
  },
};
const startEngine = () => {
  G.init({ uri: 'https://pages.example/api.html', clock });
  SG.migrationManager = G.migrationManager;
};

beforeEach(() => {
  vi.useFakeTimers();
  for (const method of ['log', 'warn', 'error'] as const) vi.spyOn(console, method).mockReturnValue();
  startEngine();
});

afterEach(() => {
  vi.restoreAllMocks();
  vi.useRealTimers();
});

test.each([
  [undefined, 1],
  [91, 92],
  [92, 92],
  [96, 92],
  [97, 98],
  [latestVersion, null],
  [latestVersion + 1, null],
])('a presentation of version %s begins with step %s, and is mended before and after', async (version, first) => {
  const steps: number[] = [];
  for (const [key, tool] of G.migrationManager.migrationToolMap) {
    vi.spyOn(tool, 'migrateRawPresentation').mockImplementation((document) => {
      steps.push(key);
      expect(document).not.toHaveProperty('editorDpi');
      return document;
    });
  }
  const photo = { id: 'photo', type: 'contentImage', shouldSmartCrop: true };
  const stored = { version, editorDpi: null, slides: [{ components: [photo] }], globalComponents: [] };
  expect(await G.yolMigrationTool.migratePresentation(stored, context)).toBe(stored);
  expect(steps[0] ?? null).toBe(first);
  expect(stored.version).toBe(Math.max(latestVersion, version ?? 0));
  expect(photo).toMatchObject({ shouldSmartCrop: false, personalizeId: '' });
});

test('a repair pass that fails is named, and the others still run', async () => {
  const label = { type: 'varnelLabel', id: 'a', color: '#414141' };
  // Without global components some passes fail halfway.
  const stored = { version: 103, slides: [{ components: [label] }] };
  await G.yolMigrationTool.migratePresentation(stored, context);
  expect(label).toMatchObject({ color: 0x414141, verticalAlign: 'top' });
  const failed = 'Fixer YolMigrationRawFixer_VarnelLabelColorHexToDecimal failed.';
  expect(console.error).toHaveBeenCalledWith('YolMigrationStage', expect.any(TypeError), failed);

  const presentation = new PresentationModel();
  Object.assign(presentation, { slides: null });
  expect(G.yolMigrationTool.runAdditionalRuntimeMigrationForExistedProject(presentation)).toBe(presentation);
  expect(console.error).toHaveBeenLastCalledWith(
    'YolMigrationStage',
    expect.any(TypeError),
    'Fixer YolMigrationRuntimeFixer_FixDuplicatedSlides failed.',
  );
});

test('a chain that fails ends the migration, before the passes that come after it', async () => {
  const photo = { id: 'photo', type: 'contentImage', shouldSmartCrop: true };
  const broken = { version: 102, slides: [{ components: [photo] }], globalComponents: [] };
  vi.spyOn(G.migrationManager.migrationToolMap.get(103)!, 'migrateRawPresentation').mockImplementation(() => {
    throw new Error('broken document');
  });
  await expect(G.yolMigrationTool.migratePresentation(broken, context)).rejects.toThrow('broken document');
  expect(photo.shouldSmartCrop).toBe(true);
});

/** A page that answers every request with the body that `reply` makes of the one it got. */
function openPage(reply: (request: { target: StoredDocument; migrateToVersion: number }) => unknown) {
  G.st.config.onComponentMount({
    injectJavaScript() {
      const { headers, body } = G.st.model.requests.at(-1)!;
      const answer = {
        request: { method: 'INVOKE' },
        url: 'migration/migrateLayout',
        statusCode: 200,
        headers: { Etag: headers.Etag, 'Content-Type': 'application/json' },
        body: JSON.stringify(reply(body as never)),
      };
      setTimeout(() => G.st.interceptor.onResponse({ nativeEvent: { data: JSON.stringify(answer) } }), 10);
    },
  });
  G.st.config.onContentLoaded();
}

test.each([
  [45, latestVersion],
  [96, latestVersion],
  [latestVersion, latestVersion],
  [latestVersion + 1, latestVersion + 1],
])('a layout of version %i goes to the remote page at version %i, also after a second start', async (stored, sent) => {
  openPage(({ target, migrateToVersion }) => ({ components: [], sent: target.version, version: migrateToVersion }));
  startEngine();
  const call = G.yolMigrationTool.migrateLayout(createStoredLayout(stored), context);
  await vi.advanceTimersByTimeAsync(10);
  expect(await call).toEqual({ components: [], sent, version: 96 });
});

test.each([
  ['silence', () => {}, 'INVOKE migration/migrateLayout 408 (Request Timeout)'],
  ['null', () => openPage(() => null), 'The remote page answered without a layout'],
  ['a list', () => openPage(() => []), 'The remote page answered without a layout'],
])('%s instead of a layout rejects with the reason', async (_answer, open, message) => {
  // A page that has loaded and says nothing, in place of that of the test before.
  G.st.config.onComponentMount({ injectJavaScript() {} });
  G.st.config.onContentLoaded();
  open();
  const failure = G.yolMigrationTool.migrateLayout(createStoredLayout(103), context).catch((error: unknown) => error);
  await vi.advanceTimersByTimeAsync(5000);
  const error = await failure;
  expect(error).toBeInstanceOf(YolCannotMigrateLayoutException);
  expect(error).toMatchObject({ message, originalError: { message } });
});
