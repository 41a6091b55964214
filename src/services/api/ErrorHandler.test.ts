import { flow } from 'mobx';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { installTexts, t } from '@/i18n/t';
import { HttpClientError } from '@/platform/http';
import { toast } from '@/platform/toast';
import { type ApiFailure, ApiProblem } from './ApiResponse';
import { ErrorHandler } from './ErrorHandler';
import { HttpUtil } from './HttpUtil';
import { MobileError } from './MobileError';

const errorTracking = { logError: vi.fn(), logWarning: vi.fn() };
const show = vi.spyOn(toast, 'show').mockReturnValue();

beforeAll(() => installTexts('en', 'quillmere'));

beforeEach(() => {
  vi.clearAllMocks();
  ErrorHandler.signOutMethod = undefined;
});

const failure = (problem: ApiProblem, status?: number, data?: ApiFailure['data']): ApiFailure => ({
  ok: false,
  problem,
  status,
  data,
  config: { url: 'cart', method: 'post' } as ApiFailure['config'],
  originalError: new HttpClientError('refused'),
});

const { CLIENT_ERROR, SERVER_ERROR, UNKNOWN_ERROR, TIMEOUT_ERROR, CONNECTION_ERROR, NETWORK_ERROR, CANCEL_ERROR } =
  ApiProblem;
const standardText = 'standard text';

test.each([
  ['a lost network', failure(NETWORK_ERROR), {}, 'noConnection', 0, undefined],
  ['a time-out', failure(TIMEOUT_ERROR), {}, 'noConnection', 0, undefined],
  ['a lost connection', failure(CONNECTION_ERROR), {}, 'noConnection', 0, undefined],
  ['a call given up', failure(CANCEL_ERROR), {}, 'done', 0, undefined],
  ['a server error', failure(SERVER_ERROR, 503), {}, 'error', 1, undefined],
  [
    'a server error to tell of',
    failure(SERVER_ERROR, 503),
    { showToastOnUnexpectedError: true },
    'error',
    1,
    standardText,
  ],
  ['an unknown failure', failure(UNKNOWN_ERROR), {}, 'error', 1, undefined],
  ['a refusal with a text', failure(CLIENT_ERROR, 422, { error: 'No.' }), {}, 'done', 1, 'No.'],
  [
    'a refusal with the caller’s text',
    failure(CLIENT_ERROR, 422, { error: 'No.' }),
    { clientErrorMessage: 'Mine' },
    'done',
    1,
    'Mine',
  ],
  ['a bare refusal', failure(CLIENT_ERROR, 404, null), {}, 'done', 1, standardText],
  [
    'a refusal with an unreadable text',
    failure(CLIENT_ERROR, 400, { error: {} } as ApiFailure['data']),
    {},
    'done',
    1,
    standardText,
  ],
  ['a silent refusal', failure(CLIENT_ERROR, 404), { showToastOnExpectedError: false }, 'done', 1, undefined],
  [
    'an expected refusal',
    failure(CLIENT_ERROR, 422),
    { sendExpectedErrorToTrackingService: false },
    'done',
    0,
    standardText,
  ],
  ['a 401 of the editor, which names no status', failure(CLIENT_ERROR), {}, 'done', 1, standardText],
])('%s', (_case, response, options, state, reports, text) => {
  ErrorHandler.signOutMethod = () => expect.unreachable();
  expect(ErrorHandler.handleApiProblem(response, errorTracking, options)).toBe(state);
  expect(errorTracking.logWarning).toHaveBeenCalledTimes(reports);
  expect(errorTracking.logError).not.toHaveBeenCalled();
  const shown = show.mock.calls.map(([{ text1 }]) => text1);
  const expected = text === standardText ? t('defaultErrorMessage.text') : text;
  expect(shown).toEqual(expected === undefined ? [] : [expected]);
});

test('a 401 signs out once, and says so only when somebody was signed in', () => {
  const signOut = vi.fn().mockReturnValueOnce(true).mockReturnValue(false);
  ErrorHandler.signOutMethod = signOut;
  const response = failure(CLIENT_ERROR, 401, { code: 3 });

  expect(ErrorHandler.handleApiProblem(response, errorTracking)).toBe('done');
  expect(ErrorHandler.handleApiProblem(response, errorTracking)).toBe('done');
  expect(signOut).toHaveBeenCalledWith({ withMessage: true, userDoesNotExist: true });
  expect(show).toHaveBeenCalledTimes(1);
  expect(errorTracking.logWarning).not.toHaveBeenCalled();
});

test('a report names the call and starts where the call failed', () => {
  ErrorHandler.handleApiProblem(failure(SERVER_ERROR, 500), errorTracking);
  const [title] = errorTracking.logWarning.mock.calls[0] as [Error];
  expect(title.message).toBe('[POST] /cart => refused');
  expect(title.stack).not.toMatch(/handleApiProblem|getHttpErrorTitle/);
});

test.each([
  [{ message: 'Network Error', code: 'ERR_NETWORK' }, NETWORK_ERROR],
  [{ code: 'ECONNABORTED' }, TIMEOUT_ERROR],
  [{ code: 'ECONNRESET' }, CONNECTION_ERROR],
  [{ code: 'ERR_BAD_RESPONSE', response: { status: 502 } }, SERVER_ERROR],
  [{ response: { status: 404 } }, CLIENT_ERROR],
  [{}, UNKNOWN_ERROR],
  [undefined, UNKNOWN_ERROR],
])('%j is %s', (error, problem) => {
  expect(HttpUtil.convertHttpErrorToApiProblem(error)).toEqual({ ok: false, originalError: error, problem });
});

test('an error of our own decides how it is reported and whether it shows', () => {
  const originalError = new Error('cause');
  const loud = new MobileError({ level: 'warning', extra: { page: 1 }, originalError });
  expect(ErrorHandler.handleMobileError(loud, errorTracking)).toBe('error');
  expect(errorTracking.logWarning).toHaveBeenCalledWith(loud, { page: 1 });
  expect(loud.stack).toBe(originalError.stack);

  expect(ErrorHandler.handleMobileError(new MobileError({ type: 'silent' }), errorTracking)).toBe('done');
  expect(errorTracking.logError).toHaveBeenCalledTimes(1);
});

test('a flow that was given up is no failure', async () => {
  const running = flow(function* () {
    yield new Promise(() => {});
  })();
  running.cancel();
  const error: unknown = await running.catch((thrown: unknown) => thrown);
  expect(
    [error, new Error('FLOW_CANCELLED'), new Error('other')].map((thrown) => ErrorHandler.isCanceled(thrown)),
  ).toEqual([true, true, false]);
});
