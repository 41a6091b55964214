import { expect, test } from 'vitest';
import { redactCredentials } from './redactCredentials';

test('credentials go at any depth and in any spelling, from a copy', () => {
  const request = {
    headers: { Authorization: 'Bearer x', 'session-id': 'x', Accept: 'application/json' },
    data: '{"email":"a@b.c","password":"x"}',
    options: [{ config: { authorization: 'x', session: { id: 1, sessionData: 'x' } } }],
    form: { access_token: 'x', refreshToken: 'x', passwordHint: 'cat' },
  };
  const before = structuredClone(request);

  expect(redactCredentials(request)).toEqual({
    headers: { Accept: 'application/json' },
    data: '{"email":"a@b.c"}',
    options: [{ config: { session: { id: 1 } } }],
    form: { passwordHint: 'cat' },
  });
  expect(request).toEqual(before);
});

test('errors, dates and objects that hold themselves become plain values', () => {
  const error = Object.assign(new Error('refused'), { code: 'E1', config: { headers: { Authorization: 'Bearer x' } } });
  const loop: Record<string, unknown> = { error, at: new Date(0) };
  loop['self'] = loop;

  expect(redactCredentials(loop)).toEqual({
    error: { name: 'Error', message: 'refused', code: 'E1', stack: error.stack },
    at: '1970-01-01T00:00:00.000Z',
    self: '[circular]',
  });
});
