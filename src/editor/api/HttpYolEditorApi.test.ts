import { once } from 'node:events';
import { createServer, type IncomingMessage } from 'node:http';
import type { AddressInfo } from 'node:net';
import { text } from 'node:stream/consumers';
import { afterEach, expect, test, vi } from 'vitest';
import type { HttpResponse } from '@/platform/http';
import { getErrorExtraData } from '@/services/api/errorReport';
import { HttpUtil } from '@/services/api/HttpUtil';
import { Env } from '@/services/config/Env';
import { RegionConfig } from '@/services/config/RegionConfig';
import { HttpYolEditorApi } from './HttpYolEditorApi';

interface Received {
  request: string;
  headers: IncomingMessage['headers'];
  body: string;
}

interface Answer {
  /** 0 drops the connection. */
  status?: number;
  body?: string;
}

let stop: (() => void) | undefined;
afterEach(() => stop?.());

/** A back end that gives the answers in turn, then nothing but "{}". */
async function start(answers: Answer[] = []) {
  const received: Received[] = [];
  const server = createServer((request, response) => {
    void text(request).then((body) => {
      const { status = 200, body: answer = '{}' } = answers[received.length] ?? {};
      received.push({ request: `${request.method} ${request.url}`, headers: request.headers, body });
      if (status) response.writeHead(status, { 'content-type': 'application/json' }).end(answer);
      else request.socket.destroy();
    });
  });
  stop = () => server.close();
  await once(server.listen(0, '127.0.0.1'), 'listening');
  const origin = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
  Object.assign(Env, { YOL_API_URL: `${origin}/editor` });
  Object.assign(RegionConfig, { store: 'mobile', language: 'de' });

  const logged: HttpResponse[] = [];
  let sessionNumber = 1;
  const session = {
    getSessionId: async () => `session-${sessionNumber}`,
    forgetSessionId: () => void (sessionNumber += 1),
  };
  const api = new HttpYolEditorApi((response) => void logged.push(response), session);
  return { api, received, logged, origin };
}

test.each([
  ['a lost connection is tried again, three times at most', [0, 0, 0, 200], '12', 4],
  ['the fourth loss stands', [0, 0, 0, 0, 200], 'failed', 4],
  ['an answer stands, whatever its status', [503, 200], 'failed', 1],
] as const)('%s', async (_case, statuses, expected, count) => {
  const { api, received, logged } = await start(
    statuses.map((status) => ({ status, body: '{"required_version":"12"}' })),
  );
  const config = await api.getTarnwellAppConfig().then(
    ({ data }) => data.requiredVersion,
    () => 'failed',
  );
  expect(config).toBe(expected);
  expect(received.map(({ request }) => request)).toEqual(
    Array.from({ length: count }, () => `GET /editor/api/editor/mobile-apps/${Env.FLAVOR}/`),
  );
  expect(received[0]!.headers).toMatchObject({ 'x-yol-store-name': 'mobile', 'accept-language': 'de' });
  expect(logged).toHaveLength(expected === 'failed' ? 0 : 1);
});

test('a web page in place of an answer is a lost connection, and nothing is a success', async () => {
  const { api, origin } = await start([
    { body: '<html>Welcome aboard' },
    { body: '<html>Welcome aboard' },
    { body: '' },
  ]);
  const target = { uploadUrl: `${origin}/1`, uploadMethod: 'PUT', uploadHeaders: {} };
  const describe = (answer: Promise<unknown>) => answer.then(() => 'success', HttpUtil.getProblemFromError);
  expect(await describe(api.markProjectAsUploaded('p', '1', ''))).toBe('CONNECTION_ERROR');
  expect(await describe(api.uploadProjectToCloud(target, '{}'))).toBe('CONNECTION_ERROR');
  expect(await describe(api.markProjectAsUploaded('p', '1', ''))).toBe('success');
});

test.each([
  ['nothing', { status: 200, body: '' }],
  ['a word', { status: 200, body: 'OK' }],
  ['XML', { status: 201, body: '<?xml version="1.0"?><Receipt><Key>1</Key></Receipt>' }],
])('a storage may tell of its success with %s', async (_what, answer) => {
  const { api, origin } = await start([answer, answer]);
  const target = { uploadUrl: `${origin}/1`, uploadMethod: 'PUT', uploadHeaders: {} };
  expect(await api.uploadProjectToCloud(target, '{}')).toMatchObject({ status: answer.status, data: answer.body });
  const file = { uri: 'data:image/jpeg;base64,AAAA' };
  expect(await api.uploadPhotoToCloud(target, file)).toMatchObject(answer);
});

test('lists are asked for as the back end wants them, and ids stay one segment of the address', async () => {
  const { api, received } = await start();
  await api.getBackgrounds([]);
  await api.getLayouts([]);
  await api.getLayouts(['7', 'ü']);
  await api.getProjectParams('12', [{ format: '1' }]);
  await api.getProjectPhotos('p', 0, 's');
  await api.getProduct('a/../b?c#d');
  const encode = (value: unknown) => encodeURIComponent(JSON.stringify(value));
  expect(received.map(({ request }) => request.replace('GET /editor/api/editor/', ''))).toEqual([
    `assets/backgrounds/?ids=${encode([])}`,
    'assets/layouts/',
    `assets/layouts/?tagIds=${encode(['7', 'ü'])}`,
    `project-params/?params=${encode([{ format: '1' }])}&productFamilyId=12`,
    'photos/?projectId=p&offset=0&isDeleted=false&isUploading=false',
    'products/a%2F..%2Fb%3Fc%23d/',
  ]);
  expect(() => api.getProduct('..')).toThrow('cannot stand in a path');
});

test('a guest creates projects without a session, and sends an empty one with everything else', async () => {
  const { api, received } = await start();
  await api.createProject('12', [], '');
  await api.getProject('p', '');
  expect(received.map(({ headers }) => headers['session-id'])).toEqual([undefined, '']);
});

test('a call that is refused because its session has ended goes out once more with a new one', async () => {
  const { api, received, logged } = await start([{ status: 401 }, {}, { status: 401 }, { status: 401 }]);
  await api.getProject('p', 'session-1');
  await expect(api.getProject('p', 'session-2')).rejects.toThrow('401');
  const sent = received.map(({ headers }) => headers['session-id']);
  expect(sent).toEqual(['session-1', 'session-2', 'session-2', 'session-3']);
  expect(logged).toHaveLength(1);
  expect(JSON.stringify(logged[0]!.config)).not.toContain('session-');
});

test('a project is sent as it is written, and neither its text nor its signed address is told to anybody', async () => {
  const { api, received, logged, origin } = await start([{}, { status: 403, body: '{"error":"Too late"}' }]);
  const target = {
    uploadUrl: `${origin}/bucket/1?signature=secret`,
    uploadMethod: 'PUT',
    uploadHeaders: { 'content-type': 'application/x-project', 'x-key': 'secret' },
  };
  const document = ' { "text" : "Dear Anna" } ';
  await api.uploadProjectToCloud(target, document);
  expect(received[0]).toMatchObject({ body: document, headers: target.uploadHeaders });
  const error = await api.uploadProjectToCloud(target, document).catch((reason: unknown) => reason);

  const told = JSON.stringify([logged[0]!.config, getErrorExtraData(HttpUtil.convertHttpErrorToApiProblem(error))]);
  expect(told).toContain(`${origin}/bucket/1"`);
  expect(told).toContain('Too late');
  expect(told).not.toMatch(/secret|Anna/);
});

test.each([
  ['a refused file tells the reason', { status: 403, body: '<Message>Too old</Message>' }, 'Too old', 'CLIENT_ERROR'],
  ['a storage in trouble refuses nothing', { status: 503 }, '', 'SERVER_ERROR'],
  ['a web page in place of an answer is a lost connection', { body: '<html>Welcome aboard' }, '', 'CONNECTION_ERROR'],
  ['a broken line is a lost connection', { status: 0 }, 'Code=-1005', 'CONNECTION_ERROR'],
] as const)('%s', async (_case, answer, message, problem) => {
  const { api, received, origin } = await start([answer]);
  const target = { uploadUrl: `${origin}/1?secret`, uploadMethod: 'PUT', uploadHeaders: { 'x-key': 'secret' } };
  const file = { uri: 'data:image/jpeg;base64,AAAA' };
  const error: unknown = await api.uploadPhotoToCloud(target, file).catch((reason: unknown) => reason);
  expect(received).toHaveLength(1);
  expect(received[0]!.headers).toMatchObject({ 'x-key': 'secret', 'content-type': 'image/jpeg' });
  expect(received[0]!.headers).not.toHaveProperty('x-version');
  expect((error as Error).message).toContain(message);
  const failure = HttpUtil.convertHttpErrorToApiProblem(error);
  expect(failure.problem).toBe(problem);
  expect(JSON.stringify(getErrorExtraData(failure))).not.toContain('secret');
});

test('a file that stops on its way is given up', async () => {
  const { api } = await start();
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
  const server = createServer(() => {});
  await once(server.listen(0, '127.0.0.1'), 'listening');
  const uploadUrl = `http://127.0.0.1:${(server.address() as AddressInfo).port}/`;
  const target = { uploadUrl, uploadMethod: 'PUT', uploadHeaders: {} };
  const upload = api.uploadPhotoToCloud(target, { uri: 'data:,a' }).catch((error: unknown) => error);
  await once(server, 'request');
  vi.advanceTimersByTime(60_000);
  vi.useRealTimers();
  expect(await upload).toMatchObject({ code: 'ECONNABORTED' });
  server.closeAllConnections();
  server.close();
});
