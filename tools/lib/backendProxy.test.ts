import { once } from 'node:events';
import { createServer, type IncomingMessage, request, type RequestListener } from 'node:http';
import type { AddressInfo } from 'node:net';
import { afterAll, beforeAll, expect, test } from 'vitest';
import backendProxy from './backendProxy.cjs';

/** Answers with its name and the path that it was asked for. */
const answering =
  (name: string): RequestListener =>
  (incoming, response) =>
    response.end(`${name} ${incoming.url}`);
const backend = createServer(answering('backend'));
let port = 0;
const devServer = createServer((incoming, response) => {
  const caller = incoming.headers['x-caller'];
  if (caller) Object.defineProperty(incoming.socket, 'remoteAddress', { value: caller });
  backendProxy((backend.address() as AddressInfo).port)(answering('dev server'))(incoming, response);
});
beforeAll(async () => {
  for (const server of [backend, devServer]) await once(server.listen(0, '127.0.0.1'), 'listening');
  port = (devServer.address() as AddressInfo).port;
});
afterAll(() => [backend, devServer].forEach((server) => server.close()));

async function ask(path: string, headers = {}): Promise<string> {
  // Unlike fetch, it sends the path as it is.
  const [answer] = (await once(request({ port, path, headers, agent: false }).end(), 'response')) as [IncomingMessage];
  return Buffer.concat(await answer.toArray()).toString() || String(answer.statusCode);
}

test.each([
  ['/shop/offer?page=2', 'backend /shop/offer?page=2'],
  ['/shopping', 'dev server /shopping'],
  ['/shop/../control/saves', 'dev server /shop/../control/saves'],
  ['/shop/%2e%2e/control/saves', 'dev server /shop/%2e%2e/control/saves'],
  ['/shop/..\\control/saves', 'dev server /shop/..\\control/saves'],
  ['/control/../shop/offer', 'backend /shop/offer'],
])('%s is answered by the %s', async (path, answer) => {
  expect(await ask(path)).toBe(answer);
});

test('other machines reach the dev server, but not the back end behind it', async () => {
  const headers = { 'x-caller': '192.168.1.7' };
  expect([await ask('/', headers), await ask('/shop/offer', headers)]).toEqual(['dev server /', '403']);
});
