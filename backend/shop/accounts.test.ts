import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { annaSignIn, startTestBackend, withToken } from '../testBackend';

type Tokens = { access_token: string; refresh_token: string; registration_action?: boolean };
let backend: Awaited<ReturnType<typeof startTestBackend>>;

beforeAll(async () => {
  backend = await startTestBackend();
});
beforeEach(() => backend.control('reset'));
afterAll(() => backend.stop());

const signIn = async () => (await backend.send<Tokens>('POST', '/shop/auth/login', annaSignIn)).body;
const renew = (refreshToken: string) => backend.send<Tokens>('POST', '/shop/auth/refresh', { refreshToken });
const me = (token: string) =>
  backend.send<{ email: string; code?: number }>('GET', '/shop/auth/me', undefined, withToken(token));

test('a refresh token works once, and a few seconds longer for a renewal that ran at the same time', async () => {
  const { refresh_token } = await signIn();
  const [first, second] = await Promise.all([renew(refresh_token), renew(refresh_token)]);
  expect([first.status, second.status]).toEqual([200, 200]);
  expect((await me(second.body.access_token)).body.email).toBe('anna@example.com');

  await backend.control('settings', { refreshGrace: 0 });
  expect((await renew(refresh_token)).status).toBe(401);
  expect((await renew(first.body.refresh_token)).status).toBe(200);
});

test('an expired, a revoked and an invented access token are refused, also where guests may call', async () => {
  const { access_token: revoked } = await signIn();
  await backend.control('revoke', { email: 'anna@example.com', token: 'access' });
  await backend.control('settings', { tokenLife: 0 });
  const { access_token: expired } = await signIn();
  for (const token of [revoked, expired, 'invented']) {
    expect((await me(token)).status).toBe(401);
    expect((await backend.send('GET', '/shop/offer', undefined, withToken(token))).status).toBe(401);
  }
  expect((await backend.send('GET', '/shop/offer')).status).toBe(200);
  expect((await backend.send('GET', '/shop/auth/me')).status).toBe(401);
});

test('the other peers refuse the access token of the shop', async () => {
  const headers = withToken((await signIn()).access_token);
  const paths = [
    '/editor/api/editor/products/770/',
    '/editor/documents/book-cover/porto.json',
    '/storage/media/asset/bg-linen',
    '/gates/payments/1',
  ];
  const answers = await Promise.all(paths.map((path) => backend.send('GET', path, undefined, headers)));
  expect(answers.map(({ status }) => status)).toEqual([400, 400, 400, 400]);
});

test('a removed account is told so and can’t sign in again', async () => {
  const { access_token, refresh_token } = await signIn();
  await backend.send('POST', '/shop/account/remove-request', undefined, withToken(access_token));
  expect(await me(access_token)).toMatchObject({ status: 401, body: { code: 3 } });
  expect(await renew(refresh_token)).toMatchObject({ status: 401, body: { code: 3 } });
  expect(await backend.send('POST', '/shop/auth/login', annaSignIn)).toMatchObject({
    status: 400,
    body: { code: 2000 },
  });
});

test.each([
  ['login', { email: 'anna@example.com', password: 'rose' }, 2000],
  ['register', { email: 'Anna@example.com', password: 'long enough' }, 2001],
  ['register', { email: 'new@example.com', password: 'short' }, 1000],
  ['reset-password', { email: 'nobody@example.com' }, 2000],
])('auth/%s refuses %o with code %i', async (operation, body, code) => {
  const answer = await backend.send<{ code: number }>('POST', `/shop/auth/${operation}`, body);
  expect(answer.status).toBeGreaterThanOrEqual(400);
  expect(answer.body.code).toBe(code);
});

test('a password of six characters is enough', async () => {
  const account = { email: 'chloe@example.com', password: 'soleil' };
  expect((await backend.send('POST', '/shop/auth/register', account)).status).toBe(200);
});

test('social sign-in creates an account once', async () => {
  const body = { idToken: 'ben@example.com', platform: 'android' };
  const first = await backend.send<Tokens>('POST', '/shop/oauth/google', body);
  const second = await backend.send<Tokens>('POST', '/shop/oauth/google', body);
  expect([first.body.registration_action, second.body.registration_action]).toEqual([true, false]);
  expect((await backend.send('POST', '/shop/oauth/google', { idToken: '' })).status).toBe(400);
});

test('people change their own data, but neither their id nor their rights', async () => {
  const { access_token } = await signIn();
  const { body: before } = await me(access_token);
  const change = { ...before, id: 77, isTester: false, city: 'Gdańsk' };
  expect((await backend.send('POST', '/shop/account/update', change, withToken(access_token))).status).toBe(200);
  expect((await me(access_token)).body).toEqual({ ...before, city: 'Gdańsk' });
});

test('no secret stands in the stored state', async () => {
  const { access_token, refresh_token } = await signIn();
  const { body } = await backend.send<{ session_id: string }>(
    'GET',
    '/shop/tarnwell/login',
    undefined,
    withToken(access_token),
  );
  const stored = readFileSync(join(backend.stateFolder, 'state.json'), 'utf8');
  for (const secret of [access_token, refresh_token, body.session_id, 'sunflower'])
    expect(stored).not.toContain(secret);
});
