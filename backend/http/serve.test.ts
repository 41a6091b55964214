import { connect } from 'node:net';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { startTestBackend } from '../testBackend';

let backend: Awaited<ReturnType<typeof startTestBackend>>;
beforeAll(async () => {
  backend = await startTestBackend();
});
afterAll(() => backend.stop());

/** The status that a request gets which no well-behaved client would send. */
const sendRaw = (target: string, host = 'localhost') =>
  new Promise<number>((resolve, reject) => {
    const socket = connect(Number(new URL(backend.origin).port), '127.0.0.1');
    socket.once('error', reject);
    socket.once('data', (answer) => {
      resolve(Number(answer.toString().split(' ')[1]));
      socket.destroy();
    });
    socket.write(`GET ${target} HTTP/1.1\r\nHost: ${host}\r\n\r\n`);
  });

test.each([
  ['//', 'localhost', 200],
  ['//elsewhere.example/shop/offer', 'localhost', 404],
  ['/shop/offer', 'no host', 400],
  ['/shop/offer', '[::1]:4310', 200],
  // As a foreign web site would have it that points a name of its own at this machine.
  ['/shop/offer', 'localhost.elsewhere.example', 403],
  ['/shop/%zz', 'localhost', 400],
])('%s at "%s" is answered with %i, and the server goes on', async (target, host, status) => {
  expect(await sendRaw(target, host)).toBe(status);
  expect((await backend.send('GET', '/control/health')).status).toBe(200);
});

test('a body that is too large is refused in words', async () => {
  const answer = await fetch(`${backend.origin}/storage/uploads/x`, { method: 'PUT', body: new Uint8Array(200e6 + 1) });
  expect([answer.status, await answer.text()]).toEqual([413, '{"error":"The body is too large."}']);
});
