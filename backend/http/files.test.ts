import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { appRoutes } from '../app/appRoutes';
import { serve } from './serve';

const folder = mkdtempSync(join(tmpdir(), 'app-'));
writeFileSync(join(folder, 'index.html'), '<title>App</title>');
writeFileSync(join(folder, 'entry-0123456789abcdef0123.js'), 'let a = 1;'.repeat(300));
writeFileSync(join(folder, 'clip.mp4'), '0123456789');
const server = serve(appRoutes(folder), async () => undefined);
let origin = '';

beforeAll(async () => {
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  origin = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
});
afterAll(() => {
  server.close();
  server.closeAllConnections();
  rmSync(folder, { recursive: true });
});

test('every path of the app answers its page, a missing file does not', async () => {
  expect(await (await fetch(`${origin}/product-card/5`)).text()).toBe('<title>App</title>');
  expect((await fetch(`${origin}/missing.js`)).status).toBe(404);
  expect((await fetch(`${origin}/..%2f..%2fetc%2fpasswd.txt`)).status).toBe(404);
});

test('files with a hash in their name are kept for good, others are asked for again', async () => {
  const script = await fetch(`${origin}/entry-0123456789abcdef0123.js`, { headers: { 'accept-encoding': 'br' } });
  expect(script.headers.get('cache-control')).toContain('immutable');
  expect(script.headers.get('content-encoding')).toBe('br');
  expect((await script.text()).length).toBe(3000);

  const page = await fetch(origin);
  const again = await fetch(origin, { headers: { 'if-none-match': page.headers.get('etag') ?? '' } });
  expect(again.status).toBe(304);
});

test.each([
  ['bytes=2-4', 206, '234'],
  ['bytes=7-', 206, '789'],
  ['bytes=-2', 206, '89'],
  ['bytes=20-', 416, ''],
])('range %s of a video', async (range, status, text) => {
  const answer = await fetch(`${origin}/clip.mp4`, { headers: { range } });
  expect([answer.status, await answer.text()]).toEqual([status, text]);
});
