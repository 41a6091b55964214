import { observable, runInAction } from 'mobx';
import { beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';
import { LoadingState } from '@/common/LoadingState';
import { installTexts, t, type TextKey } from '@/i18n/t';
import { otherPages } from '@/platform/otherPages';
import type { PageMessage } from '@/platform/otherPages/types';
import { facebookSignIn, googleSignIn } from '@/platform/socialSignIn';
import { toast } from '@/platform/toast';
import { ErrorHandler } from '@/services/api/ErrorHandler';
import { AuthToken } from '@/services/storage/AuthToken';
import { answer, callsOf, fakeServices, noNetwork, refusal } from '../../../tests/fakeServices';
import { AuthStore } from './AuthStore';

const reloadApp = vi.hoisted(() => vi.fn<() => Promise<void>>(async () => undefined));
vi.mock('@/platform/appReload', () => ({ reloadApp }));

const token = (name: string) => ({
  accessToken: `${name}-access`,
  refreshToken: name,
  tokenType: 'bearer',
  expiresIn: 60,
});

function createStore(api: object = {}, isBackgroundRun = false) {
  const services = fakeServices(api);
  const configStore = { appsFlyerId: 'flyer', oneSignalSubscriptionId: null };
  const keepOpenProject = vi.fn<() => Promise<boolean>>(async () => true);
  const myProjectsStore = observable({ isEditingWithoutCopy: false, keepOpenProject }, { keepOpenProject: false });
  return {
    services,
    myProjectsStore,
    store: new AuthStore({ services, configStore, myProjectsStore, isBackgroundRun }),
  };
}

let toasts: string[];

beforeAll(() => installTexts('en', 'quillmere'));
beforeEach(() => {
  vi.restoreAllMocks();
  reloadApp.mockClear();
  toasts = [];
  vi.spyOn(toast, 'show').mockImplementation(({ text1 }) => void toasts.push(text1));
  ErrorHandler.signOutMethod = undefined;
});

describe('signing in by e-mail', () => {
  test('stores the token, sends the vendor ids also when unknown, and tells who signed in', async () => {
    const signIn = vi.fn<() => unknown>(async () => answer(token('first')));
    const { store, services } = createStore({ signIn });

    expect(await store.signIn('anna@example.com', 'secret')).toBe(true);
    expect(signIn).toHaveBeenCalledWith({
      email: 'anna@example.com',
      password: 'secret',
      oneSignalPlayerId: null,
      appsFlyerId: 'flyer',
    });
    expect(services.storage.getAuthToken()).toEqual(store.authToken);
    expect(callsOf(services.analytics, 'signIn')).toEqual([[{ method: 'email' }]]);
  });

  test.each<[string, unknown, LoadingState, TextKey | null, number]>([
    ['a wrong password', refusal(400, { code: 2000 }), 'done', 'signIn:wrongCredentialsError.text', 0],
    ['another refusal', refusal(422, { error: 'no' }), 'done', 'signIn:wrongCredentialsError.text', 1],
    ['a refused call', refusal(401), 'done', null, 0],
    ['a broken back end', refusal(500), 'error', 'defaultErrorMessage.text', 1],
    ['no network', noNetwork, 'noConnection', null, 0],
    ['an answer without a token', answer('<html>'), 'error', null, 0],
  ])('%s ends the loading state', async (_case, response, state, text, warnings) => {
    const { store, services } = createStore({ signIn: async () => response });
    const result = store.signIn('anna@example.com', 'wrong');
    expect(store.signInLoadingState).toBe(LoadingState.LOADING);
    expect(await result).toBe(false);
    expect(store.signInLoadingState).toBe(state);
    expect(store.isSignedIn).toBe(false);
    expect(toasts).toEqual(text ? [t(text)] : []);
    expect(callsOf(services.errorTracking, 'logWarning')).toHaveLength(warnings);
  });

  test('the message about a wrong password goes with the sign-in that succeeds', async () => {
    const replies = [refusal(400, { code: 2000 }), answer(token('first'))];
    const { store } = createStore({ signIn: async () => replies.shift() });
    const show = vi.spyOn(toast, 'show').mockReturnValue();
    const settle = vi.spyOn(toast, 'settle');
    await store.signIn('anna@example.com', 'wrong');
    expect(settle).not.toHaveBeenCalled();
    await store.signIn('anna@example.com', 'secret');
    expect(settle.mock.calls).toEqual([[show.mock.calls[0]?.[0].trouble]]);
  });

  test('a cancelled or thrown request ends the loading state too', async () => {
    const { store } = createStore({
      signIn: () => new Promise(() => undefined),
      signUp: () => Promise.reject(new Error('?')),
    });
    const pending = store.signIn('anna@example.com', 'secret');
    pending.cancel();
    await expect(pending).rejects.toThrow('FLOW_CANCELLED');
    expect(store.signInLoadingState).toBe(LoadingState.DONE);
    expect(await store.signUp('anna@example.com', 'secret', false)).toBe(false);
    expect(store.signUpLoadingState).toBe(LoadingState.ERROR);
  });
});

test.each<[string, unknown, boolean, LoadingState, TextKey | null]>([
  ['signs in whoever has its password', answer(token('first')), true, 'done', null],
  ['can be tried again', noNetwork, false, 'noConnection', null],
  ['is refused to others', refusal(400, { code: 2000 }), false, 'done', 'signUp:alreadyUsedCredentialsError.text'],
])('a sign-up for an account that exists %s', async (_case, signInAnswer, isSignedIn, state, text) => {
  const signUp = async () => refusal(409, { code: 2001 });
  const { store } = createStore({ signUp, signIn: async () => signInAnswer });
  expect(await store.signUp('anna@example.com', 'secret', false)).toBe(isSignedIn);
  expect([store.isSignedIn, store.signUpLoadingState]).toEqual([isSignedIn, state]);
  expect(toasts).toEqual(text ? [t(text)] : []);
});

describe('signing in with a provider', () => {
  test.each([
    ['a new account', true, 'signUp'],
    ['a known account', undefined, 'signIn'],
  ] as const)('%s is told as such', async (_case, registrationAction, event) => {
    vi.spyOn(googleSignIn, 'signIn').mockResolvedValue({ type: 'success', idToken: null });
    const signInWithGoogle = vi.fn<() => unknown>(async () => answer({ ...token('google'), registrationAction }));
    const { store, services } = createStore({ signInWithGoogle });
    expect(await store.signInWithGoogle()).toBe(true);
    expect(signInWithGoogle).toHaveBeenCalledWith(expect.objectContaining({ idToken: '', platform: 'android' }));
    expect(callsOf(services.analytics, event)).toEqual([[{ method: 'google' }]]);
  });

  test.each<[string, unknown, LoadingState, TextKey | null, number, number]>([
    ['cancelled', { code: 'SIGN_IN_CANCELLED' }, 'done', 'signIn:loginCancelledError.text', 0, 0],
    ['already open', { code: 'IN_PROGRESS' }, 'loading', null, 0, 0],
    [
      'no services',
      { code: 'PLAY_SERVICES_NOT_AVAILABLE' },
      'error',
      'signIn:googleServicesUnavailableError.text',
      0,
      0,
    ],
    ['an unknown code', { code: 12 }, 'error', 'defaultErrorMessage.text', 0, 1],
    ['no code', new Error('?'), 'error', 'defaultErrorMessage.text', 1, 0],
  ])('Google: %s', async (_case, error, state, text, errors, warnings) => {
    vi.spyOn(googleSignIn, 'signIn').mockRejectedValue(error);
    const { store, services } = createStore();
    expect(await store.signInWithGoogle()).toBe(false);
    expect(store.googleLoadingState).toBe(state);
    expect(toasts).toEqual(text ? [t(text)] : []);
    expect(callsOf(services.errorTracking, 'logError')).toHaveLength(errors);
    expect(callsOf(services.errorTracking, 'logWarning')).toHaveLength(warnings);
  });
});

describe('of several ways in that are under way at once', () => {
  const ways = ['signIn', 'signUp', 'signInWithGoogle', 'signInWithFacebook'] as const;
  type Way = (typeof ways)[number];

  /** All of them are pressed; each ends when the test answers it. */
  async function pressAll() {
    const answers = new Map<Way, (response: unknown) => void>();
    const hold = (way: Way) => [way, () => new Promise((resolve) => void answers.set(way, resolve))];
    vi.spyOn(googleSignIn, 'signIn').mockResolvedValue({ type: 'success', idToken: 'id' });
    vi.spyOn(facebookSignIn, 'logIn').mockResolvedValue({ isCancelled: false });
    const created = createStore(Object.fromEntries(ways.map(hold)));
    const { store } = created;
    await store.init();
    const results: Record<Way, Promise<boolean>> = {
      signIn: store.signIn('anna@example.com', 'secret'),
      signUp: store.signUp('ben@example.com', 'secret', false),
      signInWithGoogle: store.signInWithGoogle(),
      signInWithFacebook: store.signInWithFacebook(),
    };
    await vi.waitFor(() => expect(answers.size).toBe(ways.length));
    const end = (way: Way, response: unknown = answer(token(way))) => {
      answers.get(way)!(response);
      return results[way];
    };
    const getStates = () =>
      new Set([
        store.signInLoadingState,
        store.signUpLoadingState,
        store.googleLoadingState,
        store.facebookLoadingState,
      ]);
    return { ...created, end, getStates };
  }

  test.each(ways)('the first that succeeds counts: %s', async (first) => {
    const { store, services, end, getStates } = await pressAll();
    const [failed, ...late] = ways.filter((way) => way !== first);
    expect(await end(failed!, noNetwork)).toBe(false);
    expect(await end(first)).toBe(true);
    expect([...getStates()]).toEqual(['done']);
    // A refused call would sign out whoever is signed in.
    const responses = [refusal(401), undefined];
    for (const way of late) expect(await end(way, responses.shift())).toBe(false);
    expect([store.authToken?.refreshToken, services.storage.getAuthToken()?.refreshToken]).toEqual([first, first]);
    expect([...callsOf(services.analytics, 'signIn'), ...callsOf(services.analytics, 'signUp')]).toHaveLength(1);
    expect([[...getStates()], toasts]).toEqual([['done'], []]);
  });

  test('none signs in whoever has signed out since', async () => {
    const { store, end } = await pressAll();
    await end('signIn');
    store.signOut();
    expect(await end('signInWithGoogle')).toBe(false);
    expect(store.isSignedIn).toBe(false);
  });

  test('none replaces the account that signed in on another page', async () => {
    const tell = hearOtherPages();
    const { services, end } = await pressAll();
    services.storage.saveAuthToken(new AuthToken(token('elsewhere')));
    tell('account');
    expect(await end('signIn')).toBe(false);
    expect(services.storage.getAuthToken()?.refreshToken).toBe('elsewhere');
    expect(reloadApp).toHaveBeenCalledOnce();
  });
});

describe('signing out', () => {
  test('does nothing when nobody is signed in', () => {
    const { store, services } = createStore();
    expect(store.signOut({ withMessage: true })).toBe(false);
    expect(services.storage.getSignOutMessageToDisplay()).toBeNull();
  });

  test('drops the token even when a provider fails, keeps the reason and starts the app anew', async () => {
    vi.spyOn(facebookSignIn, 'logOut').mockImplementation(() => {
      throw new Error('?');
    });
    const { store, services, myProjectsStore } = createStore();
    store.authToken = new AuthToken(token('first'));
    expect(store.signOut({ withMessage: true, userDoesNotExist: true })).toBe(true);
    expect(myProjectsStore.keepOpenProject).toHaveBeenCalledBefore(reloadApp);
    expect(services.storage.getAuthToken()).toBeNull();
    expect(services.storage.getSignOutMessageToDisplay()).toBe(t('accountHasBeenRemovedError.text'));
    expect(reloadApp).toHaveBeenCalledOnce();
  });

  test('is what a refused token calls, unless a background run holds the store', async () => {
    const run = createStore({}, true);
    await run.store.init();
    expect(ErrorHandler.signOutMethod).toBeUndefined();

    const { store, services } = createStore();
    services.storage.saveAuthToken(new AuthToken(token('first')));
    await store.init();
    expect(store.isSignedIn).toBe(true);
    expect(ErrorHandler.signOutMethod?.({ withMessage: true, userDoesNotExist: false })).toBe(true);
    expect(store.isSignedIn).toBe(false);
  });
});

/** Answers how another page tells this one. */
function hearOtherPages() {
  const listeners = new Map<PageMessage, () => void>();
  vi.spyOn(otherPages, 'onMessage').mockImplementation((message, listener) => void listeners.set(message, listener));
  return (message: PageMessage) => listeners.get(message)?.();
}

describe('a project of which no copy is kept', () => {
  function expire(options: object = { withMessage: true }) {
    const created = createStore({ signIn: async () => answer(token('second')) });
    created.store.authToken = new AuthToken(token('first'));
    runInAction(() => (created.myProjectsStore.isEditingWithoutCopy = true));
    created.store.signOut(options);
    return created;
  }
  const closeEditor = ({ myProjectsStore }: ReturnType<typeof expire>) =>
    runInAction(() => (myProjectsStore.isEditingWithoutCopy = false));

  test.each([
    ['signing out oneself', {}],
    ['a removed account', { withMessage: true, userDoesNotExist: true }],
  ])('%s starts anew over it', (_case, options) => {
    expire(options);
    expect(reloadApp).toHaveBeenCalledOnce();
  });

  test('outlives the end of the sign-in, until it is closed', () => {
    const expired = expire();
    expect(reloadApp).not.toHaveBeenCalled();
    closeEditor(expired);
    expect(reloadApp).toHaveBeenCalledOnce();
    expect(expired.services.storage.getSignOutMessageToDisplay()).toBe(t('expiredSessionError.text'));
  });

  test.each([
    ['its customer goes on with it', true, 0],
    ['anybody else starts anew', false, 1],
  ])('after the next sign-in, %s', async (_case, isSamePerson, restarts) => {
    const expired = expire();
    await expired.store.signIn('anna@example.com', 'secret');
    expired.store.settleRestart(isSamePerson);
    closeEditor(expired);
    expect(reloadApp).toHaveBeenCalledTimes(restarts);
    expect(expired.services.storage.getSignOutMessageToDisplay()).toBeNull();
  });

  test('outlives also a sign-in that expires in another page, and the next one there', async () => {
    const tell = hearOtherPages();
    const { store, services, myProjectsStore } = createStore();
    await store.init();
    store.authToken = new AuthToken(token('first'));
    runInAction(() => (myProjectsStore.isEditingWithoutCopy = true));
    services.storage.deleteAuthToken();
    tell('expiry');
    expect(store.isSignedIn).toBe(false);
    services.storage.saveAuthToken(new AuthToken(token('second')));
    tell('account');
    expect([store.authToken?.refreshToken, store.isRestartPostponed]).toEqual(['second', true]);
    expect(reloadApp).not.toHaveBeenCalled();
  });
});

test.each([
  ['a guest starts anew when somebody signs in elsewhere', null, 'first', 1],
  ['an account starts anew when another one signs in elsewhere', 'first', 'second', 1],
  ['an account starts anew when it signs out elsewhere', 'first', null, 1],
  ['a guest goes on when an account signs out elsewhere', null, null, 0],
])('a page that shows %s', async (_case, shown, stored, restarts) => {
  const tell = hearOtherPages();
  const { store, services } = createStore();
  await store.init();
  store.authToken = shown ? new AuthToken(token(shown)) : null;
  if (stored) services.storage.saveAuthToken(new AuthToken(token(stored)));
  else services.storage.deleteAuthToken();
  tell('account');
  expect(reloadApp).toHaveBeenCalledTimes(restarts);
});

describe('renewing the token', () => {
  /** `meanwhile` happens in another page or in a background run while the answer is under way. */
  async function renew(response: unknown, meanwhile: (storage: ReturnType<typeof fakeServices>['storage']) => void) {
    vi.useFakeTimers();
    const refreshToken = vi.fn<() => unknown>(async () => {
      meanwhile(services.storage);
      return response;
    });
    const { store, services } = createStore({ refreshToken });
    services.storage.saveAuthToken(new AuthToken(token('first')));
    await store.init();
    const result = store.refreshToken();
    await vi.runAllTimersAsync();
    vi.useRealTimers();
    expect(refreshToken).toHaveBeenCalledWith({ refreshToken: 'first' });
    return { isRenewed: await result, stored: services.storage.getAuthToken()?.refreshToken, store };
  }
  const nothing = () => undefined;

  test.each<[string, unknown, Parameters<typeof renew>[1], boolean, string | undefined]>([
    ['success', answer(token('second')), nothing, true, 'second'],
    ['a sign-out meanwhile is not undone', answer(token('second')), (s) => s.deleteAuthToken(), false, undefined],
    [
      'a newer token stays',
      answer(token('second')),
      (s) => s.saveAuthToken(new AuthToken(token('third'))),
      true,
      'third',
    ],
    [
      'refused, as it was renewed elsewhere',
      refusal(401),
      (s) => s.saveAuthToken(new AuthToken(token('third'))),
      true,
      'third',
    ],
    [
      'refused, and the other renewal is seen only later',
      refusal(401),
      (s) => void setTimeout(() => s.saveAuthToken(new AuthToken(token('third'))), 500),
      true,
      'third',
    ],
    ['refused for good', refusal(401), nothing, false, undefined],
    ['no network', noNetwork, nothing, false, 'first'],
    ['an answer without a token', answer('<html>'), nothing, false, 'first'],
  ])('%s', async (_case, response, meanwhile, isRenewed, stored) => {
    expect(await renew(response, meanwhile)).toMatchObject({ isRenewed, stored });
  });
});

describe('the session of the editor back end', () => {
  test('is asked for once, kept by a renewal and forgotten by a new sign-in', async () => {
    let count = 0;
    const getTarnwellSessionId = async () => answer({ sessionId: `session-${++count}` });
    const signIn = async () => answer(token('first'));
    const { store } = createStore({ getTarnwellSessionId, signIn, refreshToken: async () => answer(token('second')) });
    expect(await store.getTarnwellSessionId()).toBeNull();
    expect(count).toBe(0);

    await store.signIn('anna@example.com', 'secret');
    expect(await store.getTarnwellSessionId()).toBe('session-1');
    await store.refreshToken();
    expect(await store.getTarnwellSessionId()).toBe('session-1');
    await store.signIn('ben@example.com', 'secret');
    expect(await store.getTarnwellSessionId()).toBe('session-2');
  });
});
