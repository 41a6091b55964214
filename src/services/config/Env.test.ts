import { afterEach, expect, test, vi } from 'vitest';
import { Env, readEnv } from './Env';

afterEach(() => void vi.unstubAllEnvs());

test('the first missing setting stops the start, also one that no code reads', () => {
  expect(readEnv({ ...Env })).toEqual(Env);
  expect(() => readEnv({ ...Env, APP_NAME: '', POSTHOG_HOST: undefined })).toThrow(/^APP_NAME is missing\.$/);
  expect(() => readEnv({ ...Env, ONE_SIGNAL_MODE: '' })).toThrow(/^ONE_SIGNAL_MODE is missing\.$/);
});

test('another BUNDLE_ID names the app in both stores, in its links and in the running app', async () => {
  vi.stubEnv('BUNDLE_ID', 'com.example.PhotoBooks');
  vi.resetModules();
  const { default: createConfig } = await import('../../../app.config');
  const { ios, android, scheme, extra } = createConfig({ config: {} } as never);
  expect([ios?.bundleIdentifier, android?.package, extra?.BUNDLE_ID]).toEqual(Array(3).fill('com.example.PhotoBooks'));
  expect(scheme).toContain('com.example.photobooks');
});

test('BUILD_NUMBER counts the builds of both systems and of the app itself; it has to be a number that Android takes', async () => {
  vi.stubEnv('BUILD_NUMBER', '121');
  vi.resetModules();
  const { default: createConfig } = await import('../../../app.config');
  const { ios, android, extra } = createConfig({ config: {} } as never);
  expect([ios?.buildNumber, android?.versionCode, extra?.BUILD_NUMBER]).toEqual(['121', 121, '121']);

  for (const refused of ['1.2', '202612251530']) {
    vi.stubEnv('BUILD_NUMBER', refused);
    vi.resetModules();
    await expect(import('../../../app.config')).rejects.toThrow('BUILD_NUMBER');
  }
});
