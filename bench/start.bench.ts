import { type Browser, chromium } from 'playwright-core';
import { afterAll, beforeAll } from 'vitest';
import { startTestBackend } from '../backend/testBackend';
import { row } from './support/measure';

const { APP_FOLDER, EMPTY_APP_FOLDER, CHROMIUM } = process.env;
const visits = 5;

interface Start {
  /** From opening the address to the first screen, in milliseconds. */
  readonly time: number;
  /** Of all scripts that arrived until then, compressed. */
  readonly kilobytes: number;
}

let browser: Browser;
let app: Start;
let emptyApp: Start;

beforeAll(async () => {
  browser = await chromium.launch({ executablePath: CHROMIUM, args: ['--no-sandbox'] });
  app = await measureStart(APP_FOLDER, 'Next');
  emptyApp = await measureStart(EMPTY_APP_FOLDER, 'Empty');
});
afterAll(() => browser?.close());

/** The median of several visits, each in a browser that has never seen the app. */
async function measureStart(appFolder: string | undefined, shownText: string): Promise<Start> {
  const { origin, stop } = await startTestBackend({ appFolder });
  const starts: Start[] = [];
  // The first visit only warms up the server, which compresses each file once.
  for (let visit = 0; visit <= visits; visit += 1) starts.push(await start(origin, shownText));
  await stop();
  return starts.slice(1).sort((a, b) => a.time - b.time)[Math.floor(visits / 2)]!;
}

async function start(address: string, shownText: string): Promise<Start> {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, locale: 'en-GB' });
  const page = await context.newPage();
  const session = await context.newCDPSession(page);
  const scripts = new Set<string>();
  let bytes = 0;
  session.on('Network.responseReceived', ({ requestId, type }) => type === 'Script' && scripts.add(requestId));
  session.on('Network.loadingFinished', ({ requestId, encodedDataLength }) => {
    if (scripts.has(requestId)) bytes += encodedDataLength;
  });
  await session.send('Network.enable');
  await session.send('Emulation.setCPUThrottlingRate', { rate: 4 });

  const opened = performance.now();
  await page.goto(address, { waitUntil: 'commit' });
  await page.getByText(shownText, { exact: true }).waitFor();
  const result = { time: performance.now() - opened, kilobytes: bytes / 1000 };
  await context.close();
  return result;
}

row('From opening the address to the first screen, processor slowed 4 times', () => ({
  figure: app.time,
  comparedWith: 'an empty app',
  reference: emptyApp.time,
  limit: 2.5,
}));

row('Scripts that the first screen needs, compressed', () => ({
  figure: app.kilobytes,
  comparedWith: 'an empty app',
  reference: emptyApp.kilobytes,
  unit: 'kB',
  limit: 2,
}));
