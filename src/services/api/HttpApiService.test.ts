import { createServer, type IncomingMessage, type Server } from 'node:http';
import { once } from 'node:events';
import type { AddressInfo } from 'node:net';
import { text } from 'node:stream/consumers';
import { afterAll, beforeAll, beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { Env } from '@/services/config/Env';
import { RegionConfig } from '@/services/config/RegionConfig';
import { AuthToken } from '@/services/storage/AuthToken';
import { ApiProblem } from './ApiResponse';
import { HttpApiService } from './HttpApiService';

vi.mock('@/services/config/Env', () => ({ Env: {} }));

interface Call {
  readonly url: string;
  readonly headers: IncomingMessage['headers'];
  readonly body: string;
}

const month = 31 * 24 * 3600 * 1000;
const tokenNamed = (accessToken: string, expiresAt = Date.now() + 2 * month) =>
  new AuthToken({ accessToken, refreshToken: `refresh ${accessToken}`, tokenType: 'Bearer', expiresAt });

let server: Server;
let calls: Call[];
/** The only access token that the shop takes. */
let valid: string;
let stored: AuthToken | null;
let answerBody: string;
let isSilent: boolean;
let renewals: number;
let renewalSucceeds: boolean;
let duringRenewal: () => void;
let api: HttpApiService;
const logFyxApiCall = vi.fn();

const bearerOf = ({ headers }: Call) => headers.authorization?.replace('Bearer ', '');

beforeAll(async () => {
  server = createServer((request, response) => {
    // The body of a request that is called off may come to an end after its test.
    const callsOfTest = calls;
    void text(request).then((body) => {
      const call = { url: request.url ?? '', headers: request.headers, body };
      callsOfTest.push(call);
      if (isSilent) return;
      const isRefused = !call.url.includes('/auth/') && stored !== null && bearerOf(call) !== valid;
      response.writeHead(isRefused ? 401 : 200, { 'content-type': 'application/json' });
      response.end(answerBody);
    });
  });
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  Object.assign(Env, { FYX_API_URL: `http://127.0.0.1:${(server.address() as AddressInfo).port}/shop` });
});

afterAll(() => void server.close());

beforeEach(() => {
  calls = [];
  valid = 'old';
  stored = tokenNamed('old');
  answerBody = '{"cart_number":1,"web-orders":[{"sum_price_a_b":2}],"_state":3}';
  isSilent = false;
  renewals = 0;
  renewalSucceeds = true;
  duringRenewal = () => undefined;
  logFyxApiCall.mockClear();
  api = new HttpApiService({ logFyxApiCall });
  api.setup(renew, { getAuthToken: () => stored });
});

async function renew(): Promise<boolean> {
  renewals += 1;
  await Promise.resolve();
  duringRenewal();
  await api.refreshToken({ refreshToken: stored?.refreshToken ?? '' });
  if (renewalSucceeds) stored = tokenNamed((valid = 'new'));
  return renewalSucceeds;
}

const tenCalls = () => Promise.all(Array.from({ length: 10 }, (_, index) => api.getPurchasedCartDetails(index)));

test('ten requests with a token near its end wait for one renewal and use its token', async () => {
  stored = tokenNamed('old', Date.now() + 5 * 24 * 3600 * 1000);
  const answers = await tenCalls();

  expect(answers.every(({ ok }) => ok)).toBe(true);
  expect(renewals).toBe(1);
  expect(calls[0]?.url).toBe('/shop/auth/refresh');
  expect(calls.slice(1).map(bearerOf)).toEqual(Array(10).fill('new'));
});

test('ten refusals cause one renewal, and each request is sent once more', async () => {
  valid = 'nobody has it';
  const answers = await tenCalls();

  expect(answers.every(({ ok }) => ok)).toBe(true);
  expect(renewals).toBe(1);
  expect(calls).toHaveLength(21);
  expect(logFyxApiCall).toHaveBeenCalledTimes(10);
});

/** One refused call, and another that starts while the token is being renewed for it. */
async function callDuringRenewal() {
  valid = 'nobody has it';
  let other: ReturnType<typeof api.getOffer> | undefined;
  duringRenewal = () => {
    other = api.getOffer();
  };
  const refused = await api.getPurchasedCarts();
  return [refused, await other];
}

test('a renewal before a request and one after a refusal are the same', async () => {
  const near = tokenNamed('old', Date.now());
  api.setup(renew, { getAuthToken: () => (stored?.accessToken === 'old' && renewals ? near : stored) });

  expect((await callDuringRenewal()).map((answer) => answer?.ok)).toEqual([true, true]);
  expect(renewals).toBe(1);
});

test('when the renewal fails, refused calls end with 401 and waiting ones are cancelled', async () => {
  renewalSucceeds = false;
  const [refused, waiting] = await callDuringRenewal();

  expect(refused).toMatchObject({ ok: false, problem: ApiProblem.CLIENT_ERROR, status: 401 });
  expect(waiting).toMatchObject({ ok: false, problem: ApiProblem.CANCEL_ERROR });
  expect(calls.map(({ url }) => url)).toEqual(['/shop/account/history', '/shop/auth/refresh']);
});

test('a second refusal reaches the caller', async () => {
  api.setup(async () => ((renewals += 1), true), { getAuthToken: () => stored });
  valid = 'nobody has it';
  expect(await api.getPurchasedCarts()).toMatchObject({ status: 401 });
  expect([renewals, calls.length]).toEqual([1, 2]);
});

test('only calls that need somebody carry credentials, and each takes the region of its moment', async () => {
  RegionConfig.domain = 'pl.example';
  await api.getCart({ _state: [] });
  RegionConfig.domain = 'de.example';
  await api.signIn({ email: 'a', password: 'b', oneSignalPlayerId: null, appsFlyerId: null });
  stored = null;
  await api.getOffer();
  await api.getFromUrl(`${Env.FYX_API_URL}/file`);

  expect(calls.map(({ headers }) => [headers['domain'], headers['x-auth-method'], headers.authorization])).toEqual([
    ['pl.example', 'JWT', 'Bearer old'],
    ['de.example', undefined, undefined],
    ['de.example', undefined, undefined],
    [undefined, undefined, undefined],
  ]);
  expect(calls[0]).toMatchObject({
    body: '{"_state":[]}',
    headers: { platform: 'android', accept: 'application/json' },
  });
});

test('answers of the shop arrive in camel case, those of other addresses as sent', async () => {
  const shop = await api.getOffer();
  const other = await api.getFromUrl(`${Env.FYX_API_URL}/auth/file`);
  expect(shop).toMatchObject({ ok: true, data: { cartNumber: 1, webOrders: [{ sumPriceAB: 2 }], _state: 3 } });
  expect(other).toMatchObject({ ok: true, data: { cart_number: 1 } });
});

test.each(['<!doctype html><p>Welcome to our hotel', '{"cart_number":1,"web-or'])(
  '%s in place of an answer is a lost connection',
  async (body) => {
    answerBody = body;
    const lost = { ok: false, problem: ApiProblem.CONNECTION_ERROR };
    expect(await api.completeCart({ _state: [], data: {} })).toMatchObject(lost);
    expect(await api.getFromUrl(`${Env.FYX_API_URL}/auth/file`)).toMatchObject(lost);
    expect(logFyxApiCall).not.toHaveBeenCalled();
  },
);

test.each(['', 'OK', 'Updated.\n'])('the answer "%s" tells of a success, and of nothing else', async (body) => {
  answerBody = body;
  expect(await api.removeAccount()).toMatchObject({ ok: true, data: '' });
});

test('what a person typed stays one part of the path', async () => {
  await api.removeCartPromoCode('50%/../x?', { _state: [1] });
  expect(calls[0]).toMatchObject({ url: '/shop/cart/promo-code/50%25%2F..%2Fx%3F/delete', body: '{"_state":[1]}' });
});

const passMinute = () => void vi.advanceTimersByTime(60_000);
const caller = new AbortController();

test.each([
  ['to the shop has timed out after a minute', () => api.getOffer(), passMinute, ApiProblem.TIMEOUT_ERROR],
  ['to a gate has, too', () => api.postFromUrl(`${Env.FYX_API_URL}/gate`, {}), passMinute, ApiProblem.TIMEOUT_ERROR],
  [
    'can be called off before',
    () => api.getCartExclusions('pl_PL', caller.signal),
    () => caller.abort(),
    ApiProblem.CANCEL_ERROR,
  ],
])('a request that nobody answers %s', async (_end, send, end, problem) => {
  isSilent = true;
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
  onTestFinished(() => void vi.useRealTimers());
  const request = once(server, 'request');
  const answer = send();
  await request;
  end();
  expect(await answer).toMatchObject({ ok: false, problem });
});

test('failures without an answer are answers too, but a call before the set-up is a mistake', async () => {
  const aborted = new AbortController();
  aborted.abort();
  expect(await api.getCartExclusions('pl_PL', aborted.signal)).toMatchObject({
    ok: false,
    problem: ApiProblem.CANCEL_ERROR,
  });
  expect(await api.getFromUrl('http://127.0.0.1:1/')).toMatchObject({
    ok: false,
    problem: ApiProblem.CONNECTION_ERROR,
  });
  await expect(new HttpApiService({ logFyxApiCall }).getOffer()).rejects.toThrow('HttpApiService not setup');
});
