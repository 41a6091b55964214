import { afterAll, afterEach, beforeAll, beforeEach, expect } from 'vitest';
import { connectTo } from '../../backend/testBackend';
import { firstStart, type OpenApp, openApp } from './openApp';

interface AppUnderTest extends OpenApp {
  /** Loads an address of the app anew and waits for its first screen. */
  readonly open: (path: string) => Promise<void>;
  /** One of the local back end's test controls: "settings", "next", "revoke" … */
  readonly control: (name: string, body: object) => Promise<void>;
  /** For a test that causes errors on purpose. */
  readonly allowErrors: (pattern: RegExp) => void;
}

/**
 * One app for the tests of a file, with access to the device's photos. Each test begins on the home screen and fails
 * when the page reports an error.
 */
export function startApp(size?: { width: number; height: number }, locale?: string): () => AppUnderTest {
  let app: OpenApp;
  let allowed: RegExp | undefined;

  const open = async (path: string) => {
    await app.page.goto(app.address + path);
    await app.page.getByTestId('SplashImage').waitFor({ state: 'detached' });
    await app.page.locator('#splash').waitFor({ state: 'detached' });
    await app.page.waitForFunction(() => window.device);
  };

  const control = async (name: string, body: object) => {
    const { status } = await connectTo(app.address).control(name, body);
    expect(status, `the control "${name}"`).toBeLessThan(300);
  };

  beforeAll(async () => {
    app = await openApp(size, undefined, locale);
    await app.page.waitForFunction(() => window.device, undefined, firstStart);
    await app.page.evaluate(() => window.device?.setAccess('all'));
    // Long enough for a machine that also runs all other tests.
    app.page.setDefaultTimeout(30_000);
  });
  beforeEach(async () => {
    allowed = undefined;
    await open('/');
  });
  afterEach(async () => {
    // What the page reports until it is gone counts for this test, not for the next one.
    await app.page.goto('about:blank');
    const unexpected = app.errors.splice(0).filter((error) => !allowed?.test(error));
    expect(unexpected, 'errors of the page').toEqual([]);
  });
  afterAll(() => app?.close());

  return () => ({ ...app, open, control, allowErrors: (pattern) => (allowed = pattern) });
}
