import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { startTestBackend } from '../testBackend';

let backend: Awaited<ReturnType<typeof startTestBackend>>;
beforeAll(async () => {
  backend = await startTestBackend();
});
afterAll(() => backend.stop());

test('a prepared answer goes to the next call of its path only', async () => {
  await backend.control('next', { path: '/shop/offer', status: 503, body: { error: 'Closed' } });
  expect((await backend.send('GET', '/pages/pl.quillmere.example/pomoc')).status).toBe(200);
  expect(await backend.send('GET', '/shop/offer')).toEqual({ status: 503, body: { error: 'Closed' } });
  expect((await backend.send('GET', '/shop/offer')).status).toBe(200);
});

test('status 0 ends the connection without an answer', async () => {
  await backend.control('next', { path: '/shop/offer', status: 0 });
  await expect(backend.send('GET', '/shop/offer')).rejects.toThrow('fetch failed');
});

test('an answer can get lost after the work is done', async () => {
  const path = '/editor/api/editor/projects';
  const project = { productFamilyId: '15', params: [{ attributeValues: { format: '151' } }] };
  await backend.control('next', { path, status: 0, isAfterWork: true });
  await expect(backend.send('POST', path, project)).rejects.toThrow('fetch failed');
  const state = JSON.parse(readFileSync(join(backend.stateFolder, 'state.json'), 'utf8')) as { projects: object };
  expect(Object.keys(state.projects)).toHaveLength(1);
});

test('an upload can break off in its middle, or be refused with a reason', async () => {
  const send = () => fetch(`${backend.origin}/storage/uploads/x`, { method: 'PUT', body: new Uint8Array(5e6) });
  await backend.control('next', { path: '/storage/uploads', cutAfter: 1000 });
  await expect(send()).rejects.toThrow('fetch failed');
  await backend.control('next', { path: '/storage/uploads', status: 400, body: '<Message>Too late.</Message>' });
  const refused = await send();
  expect([refused.status, await refused.text()]).toEqual([400, '<Message>Too late.</Message>']);
});

test('a foreign web page reaches neither the controls nor the answers, and changes nothing', async () => {
  const foreign = { origin: 'https://elsewhere.example' };
  for (const path of ['/control/reset', '/vendors/analytics', '/editor/api/editor/projects/']) {
    expect((await backend.send('POST', path, {}, foreign)).status).toBe(403);
  }
  await backend.send('OPTIONS', '/vendors/analytics/events', undefined, foreign);
  expect((await backend.send('GET', '/vendors/reports.json')).body).toEqual([]);
  expect((await backend.send('GET', '/vendors/reports.json', undefined, foreign)).status).toBe(403);
  const answers = await Promise.all(
    [foreign.origin, 'http://localhost:8081'].map((origin) =>
      fetch(`${backend.origin}/shop/offer`, {
        method: 'OPTIONS',
        headers: { origin, 'access-control-request-headers': 'domain' },
      }),
    ),
  );
  expect(answers.map(({ headers }) => headers.get('access-control-allow-origin'))).toEqual([
    null,
    'http://localhost:8081',
  ]);
});

test('the required version is what the controls say', async () => {
  await backend.control('settings', { requiredVersion: 12 });
  const { body } = await backend.send('GET', '/editor/api/editor/mobile-apps/quillmere/');
  expect(body).toEqual({ requiredVersion: 12, recommendedVersion: 1 });
});

test('a shop that lets the app make projects of its own does so again after a reset', async () => {
  const shop = await startTestBackend({ hasAutoCreations: true });
  const countRules = async () => {
    const { body } = await shop.send<{ items: unknown[] }>('GET', '/shop/offer/auto-creations');
    return body.items.length;
  };
  await shop.control('settings', { autoCreations: [] });
  expect(await countRules()).toBe(0);
  await shop.control('reset');
  expect(await countRules()).toBeGreaterThan(1);
  await shop.stop();
});
