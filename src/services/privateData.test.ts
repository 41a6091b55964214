import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { AnalyticsEventType } from '@/common/AnalyticsEventType';
import { crashReporter } from '@/platform/crashReporter';
import { HttpClientError, type HttpResponse } from '@/platform/http';
import { keyValueStores } from '@/platform/keyValueStore';
import { type ApiFailure, ApiProblem } from './api/ApiResponse';
import { ErrorHandler } from './api/ErrorHandler';
import { createAppServices } from './AppServices';
import { log } from './errorTracking/log';
import { AuthToken } from './storage/AuthToken';

vi.hoisted(() => vi.stubGlobal('location', { origin: 'http://app.test' }));

const secret = 'SECRET';
const request = {
  url: 'harmless',
  method: 'post',
  headers: { Authorization: `Bearer ${secret}`, 'session-id': secret, 'x-auth-method': 'JWT' },
  data: JSON.stringify({ email: secret, password: secret, nested: [{ refreshToken: secret, access_token: secret }] }),
};
const body = {
  sessionId: secret,
  accessToken: secret,
  config: { authorization: secret, session: { id: 'harmless', sessionData: secret } },
  idToken: secret,
  identityToken: secret,
  deliveryAddress: { firstName: secret, phone: secret },
};
const response = {
  status: 200,
  headers: { 'set-cookie': [secret] },
  config: request,
  data: body,
} as unknown as HttpResponse;
const thrown = Object.assign(new HttpClientError('harmless'), {
  config: request,
  response: { ...response, status: 422 },
});
const failure = {
  ok: false,
  problem: ApiProblem.CLIENT_ERROR,
  ...response,
  status: 422,
  originalError: thrown,
} as ApiFailure;

const told: string[] = [];
const tell = (...parts: unknown[]) => void told.push(JSON.stringify(parts));
// The services report from their start on. All reports wait for the one before, so none may go to the network.
vi.stubGlobal('requestIdleCallback', (work: () => void) => work());
vi.stubGlobal('fetch', (_address: string, { body: sent }: { body: string }) => Promise.resolve(tell(sent)));

const services = createAppServices();
const { errorTracking, analytics, storage } = services;
log.setup(errorTracking);

const consoleMethods = ['log', 'info', 'warn', 'error'] as const;

beforeEach(() => {
  told.length = 0;
  consoleMethods.forEach((method) => vi.spyOn(console, method).mockImplementation(tell));
});

afterEach(() => vi.restoreAllMocks());

test.each([
  ['the report of an error', () => errorTracking.logError(thrown, { request, response })],
  ['the report of a caught error', () => errorTracking.logWarning(new Error('harmless'), { logReason: thrown })],
  ['the report of a refused call', () => ErrorHandler.handleApiProblem(failure, errorTracking)],
  ['breadcrumbs', () => (log.v('harmless', { request, response }), errorTracking.logInfo(new Error('crumbs')))],
  ['analytics of a shop call', () => analytics.logFyxApiCall(response)],
  ['analytics of an editor call', () => analytics.logYolApiCall(response)],
  ['analytics events', () => analytics.logEvent(AnalyticsEventType.EVENT, [], 'harmless', { body })],
  ['analytics of navigation', () => analytics.logNavigate('/harmless', { password: secret })],
])('nothing private reaches %s', async (_sink, act) => {
  vi.spyOn(crashReporter, 'releaseStage', 'get').mockReturnValue('production');
  act();
  // Reports go one after the other, all of them before the next timer.
  await new Promise((resolve) => setTimeout(resolve));
  expect(told.join()).toContain('harmless');
  expect(told.join()).not.toContain(secret);
});

test('nothing private reaches the console while developing', () => {
  errorTracking.logError(thrown, { request });
  expect(told[0]).toContain('harmless');
  expect(told.join()).not.toContain(secret);
});

test('the stored token is readable for the app only', () => {
  const token = new AuthToken({
    accessToken: `a${secret}`,
    refreshToken: `r${secret}`,
    tokenType: 'Bearer',
    expiresAt: 5,
  });
  storage.saveAuthToken(token);

  storage.print();
  tell(keyValueStores.open('global-app-storage').getString('authToken'));
  expect(told.join()).toContain('***');
  expect(told.join()).not.toContain(secret);
  expect(storage.getAuthToken()).toEqual(token);
});
