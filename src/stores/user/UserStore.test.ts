import { beforeEach, describe, expect, test, vi } from 'vitest';
import { LoadingState } from '@/common/LoadingState';
import { redactPrivateData } from '@/common/redactPrivateData';
import { browserAppState } from '@/platform/appState/BrowserAppState';
import { toast } from '@/platform/toast';
import { answer, callsOf, fakeServices, noNetwork, refusal } from '../../../tests/fakeServices';
import { User } from './User';
import { UserStore } from './UserStore';

const anna = { id: 7, hash: 'h', email: 'anna@example.com', isTester: false, firstName: 'Anna', lastName: null };

function createStore(api: object = {}) {
  const services = fakeServices({ getUser: async () => answer(anna), ...api });
  const authStore = {
    isSignedIn: true,
    isRestartPostponed: false,
    signInLoadingState: LoadingState.DONE as LoadingState,
    signUpLoadingState: LoadingState.DONE as LoadingState,
    signIn: async () => true,
    signUp: async () => true,
    signOut: vi.fn<() => boolean>(() => true),
    settleRestart: vi.fn<(isSamePerson: boolean) => void>(),
  };
  const loadProjectsFromStorage = vi.fn<() => void>();
  const { signal: lifetime } = new AbortController();
  const myProjectsStore = { loadProjectsFromStorage };
  return {
    services,
    authStore,
    loadProjectsFromStorage,
    store: new UserStore({ services, authStore, myProjectsStore, isBackgroundRun: false, lifetime }),
  };
}

beforeEach(() => void vi.spyOn(toast, 'show').mockReturnValue());

describe('the account', () => {
  test('keeps unknown fields to itself, and none of them can break it', () => {
    const json = JSON.parse(
      '{"fullName":"x","toServerJSON":1,"updateFromJSON":2,"__proto__":{"email":"evil"},"points":3}',
    );
    const user = new User({ ...json, ...anna, ...Object.fromEntries([['constructor', 4]]) });
    expect(user.fullName).toBe('Anna ');
    expect(user).toMatchObject({ points: 3, email: 'anna@example.com' });
    expect(Object.keys(user.toServerJSON())).toHaveLength(14);
    expect(user.toServerJSON()).not.toHaveProperty('points');
  });

  test.each([
    ['null', { ...anna, email: null }],
    ['missing', { id: 7, hash: 'h' }],
  ])('of somebody whose e-mail address is %s goes to the shop without one', async (_case, account) => {
    const { store } = createStore({ getUser: async () => answer(account) });
    await store.init();
    expect(store.user?.toServerJSON().email).toBeNull();
  });

  test('tells reports nothing personal: a new member is private, or named here', () => {
    const told = ['id', 'hash', 'isTester', 'newsletterAgreement', 'eInvoiceAgreement'];
    expect(Object.keys(redactPrivateData(new User(anna).toServerJSON()) ?? {})).toEqual(told);
  });

  test('brings the person to their own storage before the projects are read and the trackers hear of it', async () => {
    const { store, services, loadProjectsFromStorage } = createStore();
    services.storage.saveUserReadMessageId(3);
    loadProjectsFromStorage.mockImplementation(() => {
      expect(services.storage.getUserReadMessagesIds()).toEqual([3]);
      expect(callsOf(services.analytics, 'setUser')).toEqual([]);
    });
    await store.init();
    expect(store.user?.email).toBe('anna@example.com');
    expect(loadProjectsFromStorage).toHaveBeenCalledOnce();
    expect(callsOf(services.errorTracking, 'setUser')).toEqual([['7', 'anna@example.com', 'Anna ']]);
    expect(callsOf(services.analytics, 'setUser')).toEqual([['7', 'anna@example.com']]);
  });

  test('that is fetched again for the same person leaves their projects alone, which may not be written yet', async () => {
    const replies = [anna, { ...anna, city: 'Gdynia' }];
    const { store, loadProjectsFromStorage } = createStore({ getUser: async () => answer(replies.shift()) });
    await store.init();
    await store.renewUser();
    expect(store.user?.city).toBe('Gdynia');
    expect(loadProjectsFromStorage).toHaveBeenCalledOnce();
  });

  test('that is fetched again while a change of it is on its way comes with the change', async () => {
    let account: object = { ...anna, city: 'Kraków' };
    let arrive = (): void => undefined;
    const updateUser = (changed: object) =>
      new Promise((resolve) => {
        arrive = () => {
          account = changed;
          resolve(answer(null));
        };
      });
    const { store } = createStore({ getUser: async () => answer(account), updateUser });
    await store.init();
    const requests = [store.updateUser({ city: 'Gdynia' }), store.renewUser()];
    await new Promise((resolve) => setTimeout(resolve));
    arrive();
    await Promise.all(requests);
    expect(store.user?.city).toBe('Gdynia');
  });

  test('a page in place of the answer moves nothing', async () => {
    const { store, services } = createStore({ getUser: async () => answer('<html>') });
    const initUserStorage = vi.spyOn(services.storage, 'initUserStorage');
    expect(await store.fetchUser()).toBe(false);
    expect(store.fetchUserLoadingState).toBe('error');
    expect(initUserStorage).not.toHaveBeenCalled();
  });

  test.each([
    ['by e-mail', (store: UserStore) => store.signInAndFetchUser('anna@example.com', 'secret')],
    ['through another service', (store: UserStore) => store.fetchMissingUser()],
  ])('whoever closes the sign-in %s while the account is fetched is signed in with it', async (_way, fetch) => {
    let arrive = (): void => undefined;
    const { store } = createStore({
      getUser: () => new Promise((resolve) => (arrive = () => resolve(answer(anna)))),
    });
    const signIn = fetch(store);
    await vi.waitFor(() => expect(store.fetchUserLoadingState).toBe('loading'));
    signIn.cancel();
    await expect(signIn).rejects.toThrow('FLOW_CANCELLED');
    arrive();
    await vi.waitFor(() => expect(store.user?.id).toBe(anna.id));
  });

  test('a sign-up whose account got lost says why, and "Try Again" only fetches the account', async () => {
    const replies = [noNetwork, refusal(500), answer(anna)];
    const { store, authStore } = createStore({ getUser: async () => replies.shift() });
    const signUp = vi.spyOn(authStore, 'signUp');
    const states = [];
    while (replies.length) {
      await store.signUpAndFetchUser('anna@example.com', 'secret', false);
      states.push(store.signUpAndFetchUserLoadingState);
    }
    expect(states).toEqual(['noConnection', 'error', 'done']);
    expect(store.user?.id).toBe(anna.id);
    expect(signUp).toHaveBeenCalledOnce();

    // Somebody else may use the form next.
    await store.signUpAndFetchUser('ben@example.com', 'secret', false);
    expect(signUp).toHaveBeenCalledTimes(2);
  });

  test('one that got lost at the start is fetched when the app comes to the front, once', async () => {
    const getUser = vi.fn<() => unknown>(async () => answer(anna)).mockResolvedValueOnce(noNetwork);
    const { store, authStore } = createStore({ getUser });
    const comeToFront = () => {
      void browserAppState.openSettings();
      browserAppState.returnToApp();
    };
    await store.init();
    authStore.isSignedIn = false;
    comeToFront();
    expect(getUser).toHaveBeenCalledTimes(1);
    authStore.isSignedIn = true;
    comeToFront();
    await vi.waitFor(() => expect(store.user?.id).toBe(anna.id));
    comeToFront();
    expect(getUser).toHaveBeenCalledTimes(2);
  });

  test('after a sign-in that expired, the next one is asked who it is', async () => {
    const replies = [anna, anna, { ...anna, id: 8 }];
    const { store, authStore } = createStore({ getUser: async () => answer(replies.shift()) });
    await store.init();
    authStore.isRestartPostponed = true;
    await store.fetchMissingUser();
    await store.fetchMissingUser();
    expect(authStore.settleRestart.mock.calls).toEqual([[false], [true], [false]]);
  });
});

describe('changes to the account', () => {
  test('send nothing without an account', async () => {
    const { store, services } = createStore();
    expect(await store.updateUser({ city: 'Łódź' })).toBe(false);
    await store.toggleNewsletterAgreement(true);
    expect([...callsOf(services.api, 'updateUser'), ...callsOf(services.api, 'patchUser')]).toEqual([]);
  });

  test('are laid over the account as it is now, so that none undoes what was done elsewhere', async () => {
    const getUser = vi.fn<() => unknown>(async () => answer({ ...anna, newsletterAgreement: true }));
    const updateUser = vi.fn<() => unknown>(async () => answer(null));
    const { store } = createStore({ getUser, updateUser });
    await store.fetchUser();
    getUser.mockResolvedValueOnce(answer({ ...anna, newsletterAgreement: false, city: 'Gdynia', phone: '123' }));
    expect(await store.updateUser({ city: 'Łódź' })).toBe(true);
    const sent = { newsletterAgreement: false, city: 'Łódź', phone: '123' };
    expect(updateUser.mock.calls).toEqual([[expect.objectContaining(sent)]]);
    expect(store.user).toMatchObject(sent);

    for (const [lost, state] of [
      [noNetwork, 'noConnection'],
      [answer('<html>'), 'error'],
    ]) {
      getUser.mockResolvedValueOnce(lost);
      expect(await store.updateUser({ city: 'Sopot' })).toBe(false);
      expect(store.updateUserLoadingState).toBe(state);
    }
    expect(updateUser).toHaveBeenCalledOnce();
  });

  test('that are saved at once end with the last one', async () => {
    let account: object = { ...anna, city: 'Kraków' };
    const arrivals: (() => void)[] = [];
    const updateUser = (changed: object) =>
      new Promise((resolve) => {
        arrivals.push(() => {
          account = changed;
          resolve(answer(null));
        });
      });
    const patchUser = async (values: object) => {
      account = { ...account, ...values };
      return answer(null);
    };
    const { store } = createStore({ getUser: async () => answer(account), updateUser, patchUser });
    await store.fetchUser();
    const saves = Promise.all([
      store.updateUser({ city: 'Łódź', phone: '1' }),
      store.updateUser({ city: 'Kraków' }),
      store.toggleNewsletterAgreement(true),
    ]);
    for (let count = 0; count < 2; count += 1) {
      await vi.waitFor(() => expect(arrivals).not.toEqual([]));
      arrivals.pop()!();
    }
    await saves;
    const last = { city: 'Kraków', phone: '1', newsletterAgreement: true };
    expect([account, store.user]).toMatchObject([last, last]);
  });

  test('of a whole form, only what was entered here is laid over the account, also with the next try', async () => {
    let account: object = { ...anna, city: 'Kraków', phone: '1', birthDate: '14.05.1990' };
    const updateUser = vi.fn<(changed: object) => unknown>(async () => answer(null)).mockResolvedValueOnce(noNetwork);
    const { store } = createStore({ getUser: async () => answer(account), updateUser });
    await store.fetchUser();
    account = { ...account, phone: '2' };
    // The form was opened before the account was there, and nobody has chosen a date.
    const form = { city: 'Łódź', phone: '1', birthDate: '' };
    expect([await store.updateUser(form), await store.updateUser(form)]).toEqual([false, true]);
    const sent = { city: 'Łódź', phone: '2', birthDate: '14.05.1990' };
    expect(updateUser).toHaveBeenLastCalledWith(expect.objectContaining(sent));
  });

  test('of which the answer got lost can be taken back', async () => {
    let account: object = { ...anna, city: 'Kraków' };
    const updateUser = async (changed: object) => {
      account = changed;
      return noNetwork;
    };
    const { store } = createStore({ getUser: async () => answer(account), updateUser });
    await store.fetchUser();
    await store.updateUser({ city: 'Łódź' });
    await store.updateUser({ city: 'Kraków' });
    expect(account).toMatchObject({ city: 'Kraków' });
  });

  test('that got lost without anything entered leave nothing to keep: the account goes on following other phones', async () => {
    let account: object = { ...anna, city: 'Kraków' };
    const { store } = createStore({ getUser: async () => answer(account), updateUser: async () => noNetwork });
    await store.fetchUser();
    await store.updateUser({ city: 'Kraków' });
    account = { ...account, city: 'Gdynia' };
    await store.renewUser();
    expect(store.user?.city).toBe('Gdynia');
  });

  test('a failed update keeps what was entered; a failed consent goes back', async () => {
    const { store } = createStore({
      getUser: async () => answer({ ...anna, city: 'Kraków' }),
      updateUser: async () => refusal(500),
      patchUser: async () => refusal(422),
    });
    await store.fetchUser();
    expect(await store.updateUser({ city: 'Łódź' })).toBe(false);
    await store.renewUser();
    expect(store.user?.city).toBe('Łódź');
    expect(store.updateUserLoadingState).toBe('error');

    const toggling = store.toggleNewsletterAgreement(true);
    expect(store.user?.newsletterAgreement).toBe(true);
    await toggling;
    expect(store.user?.newsletterAgreement).toBe(false);
  });

  test('a consent whose answer gets lost shows what the shop has made of it', async () => {
    let account = { ...anna, newsletterAgreement: false };
    const patchUser = async (values: object) => {
      account = { ...account, ...values };
      return noNetwork;
    };
    const { store } = createStore({ getUser: async () => answer(account), patchUser });
    await store.fetchUser();
    await store.toggleNewsletterAgreement(true);
    expect(store.user?.newsletterAgreement).toBe(true);
  });

  test('only an accepted removal signs out', async () => {
    const removeAccount = vi
      .fn<() => unknown>()
      .mockResolvedValueOnce(refusal(500))
      .mockResolvedValueOnce(answer(null));
    const { store, authStore } = createStore({ removeAccount });
    await store.removeAccount();
    expect(authStore.signOut).not.toHaveBeenCalled();
    await store.removeAccount();
    expect(authStore.signOut).toHaveBeenCalledOnce();
  });
});

const message = (id: number) => ({
  id,
  type: 'info',
  title: 'Hello',
  createdAt: { value: '2025-01-15' },
  content: 'https://shop.example/1',
});

test('messages stay on screen while newer ones are fetched, and reading one is stored once', async () => {
  const getUserMessages = vi
    .fn<() => unknown>()
    .mockResolvedValueOnce(
      answer([message(1), { ...message(3), title: null }, { ...message(2), type: 7, createdAt: null }]),
    )
    .mockResolvedValue(noNetwork);
  const { store, services } = createStore({ getUserMessages });
  services.storage.saveUserReadMessageId(2);
  await store.fetchMessages();
  // One that is broken costs only itself.
  expect(store.messages.map(({ isRead }) => isRead)).toEqual([false, true]);
  expect(callsOf(services.errorTracking, 'logWarning')).toHaveLength(1);

  store.getMessageById(1)?.markAsRead();
  store.getMessageById(1)?.markAsRead();
  expect(services.storage.getUserReadMessagesIds()).toEqual([2, 1]);

  const refresh = store.fetchMessages();
  expect(store.fetchMessagesLoadingState).toBe('done');
  expect(await refresh).toBe(false);
  expect(store.fetchMessagesLoadingState).toBe('noConnection');
  expect(store.messages).toHaveLength(2);
});

test('an answer without messages gives an empty list', async () => {
  const { store } = createStore({ getUserMessages: async () => answer('') });
  expect(await store.fetchMessages()).toBe(true);
  expect([store.messages, store.fetchMessagesLoadingState]).toEqual([[], 'done']);
});
