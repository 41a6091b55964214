import { once } from 'node:events';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { expect, test } from 'vitest';
import { Env } from '@/services/config/Env';
import { RegionConfig } from '@/services/config/RegionConfig';
import { HttpYolEditorApi } from './HttpYolEditorApi';

/** `statuses` are the answers in turn; 0 drops the connection. */
async function askFor(statuses: number[]) {
  const requests: string[] = [];
  const server = createServer((request, response) => {
    requests.push(`${request.url} ${String(request.headers['x-yol-store-name'])}`);
    const status = statuses[requests.length - 1];
    if (status) response.writeHead(status, { 'content-type': 'application/json' }).end('{"required_version":"12"}');
    else request.socket.destroy();
  });
  await once(server.listen(0, '127.0.0.1'), 'listening');
  Object.assign(Env, { YOL_API_URL: `http://127.0.0.1:${(server.address() as AddressInfo).port}/editor` });
  const config = await new HttpYolEditorApi().getTarnwellAppConfig().then(
    ({ data }) => data.requiredVersion,
    () => 'failed',
  );
  server.close();
  return { config, requests };
}

test.each([
  ['a lost connection is tried again, three times at most', [0, 0, 0, 200], '12', 4],
  ['the fourth loss stands', [0, 0, 0, 0, 200], 'failed', 4],
  ['an answer stands, whatever its status', [503, 200], 'failed', 1],
] as const)('%s', async (_case, statuses, expected, count) => {
  RegionConfig.store = 'mobile';
  const { config, requests } = await askFor([...statuses]);
  expect(config).toBe(expected);
  expect(requests).toEqual(Array.from({ length: count }, () => `/editor/api/editor/mobile-apps/${Env.FLAVOR}/ mobile`));
});
