import { runInNewContext } from 'node:vm';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { ST } from './ST';
import type { STAnswer } from './STAnswer';
import { STHttpException } from './STHttpException';
import { stInitializer } from './stInitializer';
import { STRequestTimeoutException } from './STRequestTimeoutException';
import { WebViewCannotConnectException } from './WebViewCannotConnectException';

type Received = { url: string; method: string; headers: Record<string, string>; body: string; timeout: number };

const uri = 'https://pages.example/api.html';
const clock = {
  now: () => new Date(Date.UTC(2026, 0, 2, 3, 4, 5)),
  after(milliseconds: number, callback: () => void) {
    const timer = setTimeout(callback, milliseconds);
    return () => clearTimeout(timer);
  },
};

beforeEach(() => {
  vi.useFakeTimers();
  for (const method of ['log', 'warn'] as const) vi.spyOn(console, method).mockReturnValue();
});

afterEach(() => {
  vi.restoreAllMocks();
  vi.useRealTimers();
});

/** A page that notes what it receives, in a web view that is mounted and loaded. */
function openPage(channel: ST) {
  const received: Received[] = [];
  const intercept = (request: Received) => void received.push(request);
  const page = { tarnwell: { standaloneWebApi: { intercept } } };
  channel.config.onComponentMount({ injectJavaScript: (script) => expect(runInNewContext(script, page)).toBe(true) });
  channel.config.onContentLoaded();
  const answer = (request: Received | undefined, more: Partial<STAnswer> = {}) => {
    const { url, method, headers } = request!;
    const message = { request: { method }, url, statusCode: 200, headers: { Etag: headers.Etag }, body: '', ...more };
    channel.interceptor.onResponse({ nativeEvent: { data: JSON.stringify(message) } });
  };
  return { received, answer };
}

/** Lets the calls get as far as they can. */
const settle = () => vi.advanceTimersByTimeAsync(0);

test.each<[string, unknown, string | undefined]>([
  ['an object', { target: { text: `"'\`</script>\\ \u2028\u2029 \${1}` } }, 'application/json'],
  ['a key that object literals lose', JSON.parse('{"__proto__":{"a":1}}'), 'application/json'],
  ['null', null, 'application/json'],
  ['a text', 'a"b', 'text/plain'],
  ['nothing', undefined, undefined],
])('the page receives the same record: %s', async (_name, body, contentType) => {
  const channel = stInitializer({ uri, clock });
  const { received, answer } = openPage(channel);
  const script = vi.spyOn(channel.model.webViewRef!, 'injectJavaScript');
  const call = channel.invoke('migration/migrateLayout', body);
  await settle();
  expect(script.mock.calls[0]![0]).not.toMatch(/[<\u2028\u2029]/);
  expect({ ...received[0] }).toEqual({
    url: 'migration/migrateLayout',
    method: 'INVOKE',
    headers: {
      Date: 'Fri, 02 Jan 2026 03:04:05 GMT',
      Etag: expect.stringMatching(/^[\da-f-]{36}$/),
      ...(contentType && { 'Content-Type': contentType }),
    },
    body: JSON.stringify(body),
    timeout: 5000,
  });
  answer(received[0]);
  await call;
});

test('answers in any order find their calls', async () => {
  const channel = stInitializer({ uri, clock });
  const { received, answer } = openPage(channel);
  const calls = [channel.invoke('a'), channel.invoke('b')];
  await settle();
  const json = (request: Received) => ({ Etag: request.headers.Etag!, 'Content-Type': 'application/json' });
  answer(received[1], { headers: json(received[1]!), body: '{"id":"b"}' });
  answer(received[0], { body: '{"id":"a"}' });
  expect((await Promise.all(calls)).map(({ body }) => body)).toEqual(['{"id":"a"}', { id: 'b' }]);
  expect([channel.model.requests, vi.getTimerCount()]).toEqual([[], 0]);
});

test('an error status and a broken body reject the call at once', async () => {
  const channel = stInitializer({ uri, clock });
  const { received, answer } = openPage(channel);
  const calls = Promise.allSettled([channel.invoke('a'), channel.invoke('b')]);
  await settle();
  answer(received[0], { statusCode: 404 });
  answer(received[1], { headers: { Etag: received[1]!.headers.Etag, 'Content-Type': 'application/json' }, body: '{' });
  expect(await calls).toMatchObject([{ reason: expect.any(STHttpException) }, { reason: expect.any(SyntaxError) }]);
  expect([channel.model.requests, vi.getTimerCount()]).toEqual([[], 0]);
});

test('without an answer the call ends after five seconds, and a late one changes nothing', async () => {
  const channel = stInitializer({ uri, clock });
  const { received, answer } = openPage(channel);
  const failure = channel.invoke('migration/migrateLayout').catch((error: unknown) => error);
  await vi.advanceTimersByTimeAsync(4999);
  expect(channel.model.requests).toHaveLength(1);
  await vi.advanceTimersByTimeAsync(1);
  const error = await failure;
  expect(error).toBeInstanceOf(STRequestTimeoutException);
  expect(error).toMatchObject({
    message: 'INVOKE migration/migrateLayout 408 (Request Timeout)',
    type: 'silent',
    originalError: new Error('Request timeout'),
  });
  expect(channel.model.requests).toEqual([]);
  answer(received[0]);
  expect(console.log).toHaveBeenLastCalledWith('STResponse', expect.stringMatching(/ 200 has no matched request$/));
});

test('calls wait for the page, and nothing is pending meanwhile', async () => {
  const channel = stInitializer({ uri, clock });
  const call = channel.invoke('a');
  await vi.advanceTimersByTimeAsync(3000);
  expect(channel.model.requests).toEqual([]);
  expect(console.warn).toHaveBeenCalledTimes(3);
  const { received, answer } = openPage(channel);
  await vi.advanceTimersByTimeAsync(1000);
  expect(received).toHaveLength(1);
  answer(received[0], { body: 'done' });
  expect(await call).toMatchObject({ body: 'done' });
});

test('a loaded page without its web view is an error', async () => {
  const channel = stInitializer({ uri, clock });
  channel.config.onContentLoaded();
  await expect(channel.invoke('a')).rejects.toThrow('STApp: WebViewRef is not set');
});

test('a web view that refuses the script leaves nothing pending', async () => {
  const channel = stInitializer({ uri, clock });
  openPage(channel);
  channel.model.webViewRef = {
    injectJavaScript() {
      throw new Error('The web view is gone');
    },
  };
  await expect(channel.invoke('a')).rejects.toThrow('The web view is gone');
  expect([channel.model.requests, vi.getTimerCount()]).toEqual([[], 0]);
});

test('after a second start of the engine the mounted web view serves the new channel', async () => {
  const first = stInitializer({ uri, clock });
  const waiting = first.invoke('early');
  const second = stInitializer({ uri, clock }, first);
  const { received, answer } = openPage(second);
  const call = stInitializer({ uri, clock }, second).invoke('late');
  await vi.advanceTimersByTimeAsync(1000);
  expect(received.map(({ url }) => url)).toEqual(['late', 'early']);
  for (const request of received) answer(request);
  await Promise.all([waiting, call]);
});

test.each(['no JSON', 'null', '{"headers":{}}'])('the message %s is no answer and does no harm', (data) => {
  const channel = stInitializer({ uri, clock });
  channel.interceptor.onResponse({ nativeEvent: { data } });
  expect(console.log).not.toHaveBeenCalled();
});

test('a page that cannot be reached is told from a load that a reload calls off', () => {
  const { webViewInterceptor } = stInitializer({ uri, clock });
  const error = (code: number) => () => webViewInterceptor.onError({ nativeEvent: { code, description: 'offline' } });
  expect(error(-2)).toThrow(WebViewCannotConnectException);
  expect(error(-999)).not.toThrow();
});
