/*
 * Tests how an open form follows the account while requests are pending, answered, called off or
 * late. A real `UserStore` runs on a fake `getUser`, and `openForm` returns handles to answer a
 * request, read the form and reach the store. The tests then play out typing, leaving the app and
 * sending in a given order, and compare the state and both fields.
 */
import { act, renderHook } from '@testing-library/react';
import { useForm } from 'react-hook-form';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { browserAppState } from '@/platform/appState/BrowserAppState';
import type { User } from '@/stores/user/User';
import { UserStore } from '@/stores/user/UserStore';
import { RootStoreProvider } from '@/stores/useStores';
import { answer, fakeServices } from '../../../../tests/fakeServices';
import { useFillFromUser } from './useFillFromUser';

// The wait for an answer has a time limit, which a test can pass without really waiting.
beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const anna = { id: 7, hash: 'h', email: 'anna@example.com', isTester: false };
const readAddress = (user: User | null) => ({ street: user?.street ?? '', city: user?.city ?? '' });

/** A form that opens while the app knows an older address. */
async function openForm() {
  // Each pending `getUser` call replaces this function, so it answers the latest request. Calling
  // it again after that request is settled does nothing.
  let arrive = (_address: object): void => undefined;
  const getUser = vi
    .fn<() => unknown>(() => new Promise((resolve) => (arrive = (address) => resolve(answer({ ...anna, ...address })))))
    .mockResolvedValueOnce(answer({ ...anna, street: 'Lipowa', city: 'Kraków' }));
  const userStore = new UserStore({
    services: fakeServices({ getUser }),
    authStore: { isSignedIn: true, isRestartPostponed: false, settleRestart: () => undefined },
    myProjectsStore: { loadProjectsFromStorage: () => undefined },
    isBackgroundRun: false,
    lifetime: new AbortController().signal,
  } as never);
  // With an account already in the store, the hook takes the path of `renewUser` and not that of a
  // first fetch.
  await userStore.fetchUser();
  const useAddressForm = () => {
    const form = useForm({ defaultValues: readAddress(userStore.user) });
    // No inputs are drawn here, and `resetField` ignores names that aren't registered.
    for (const name of ['street', 'city'] as const) form.register(name);
    return { ...form, state: useFillFromUser(form, readAddress) };
  };
  const { result } = renderHook(useAddressForm, {
    wrapper: ({ children }) => <RootStoreProvider value={{ userStore } as never}>{children}</RootStoreProvider>,
  });
  // Gives the loading state, then street and city. It reads `result.current` at each call, as a
  // render replaces it.
  const read = () => [result.current.state, ...Object.values(result.current.getValues())];
  expect(read()).toEqual(['loading', 'Lipowa', 'Kraków']);
  // Looks `arrive` up only when called, so it reaches requests made after the form was opened.
  return { userStore, result, read, arrive: (address: object) => act(async () => arrive(address)) };
}

test('what another device has changed is in the form, and what was typed meanwhile stays', async () => {
  const { result, read, arrive } = await openForm();
  // Only a dirty field is spared. The street is clean and becomes "Długa"; the city is dirty and
  // differs from "Poznań", so "Gdynia" stays.
  act(() => result.current.setValue('city', 'Gdynia', { shouldDirty: true }));
  await arrive({ street: 'Długa', city: 'Poznań' });
  expect(read()).toEqual(['done', 'Długa', 'Gdynia']);
});

/**
 * Coming back makes the app state active, at which the hook's listener asks for the account again.
 */
const leaveAndComeBack = async () => {
  await act(() => browserAppState.openSettings());
  act(() => browserAppState.returnToApp());
};

test('a form that comes back into sight after days follows the account, too', async () => {
  const { read, arrive } = await openForm();
  await arrive({ street: 'Lipowa', city: 'Kraków' });
  await leaveAndComeBack();
  await arrive({ street: 'Długa', city: 'Poznań' });
  expect(read()).toEqual(['done', 'Długa', 'Poznań']);
});

test('whoever leaves the app while the account is fetched still waits for it afterwards', async () => {
  const { read, arrive } = await openForm();
  // The first request is still unanswered here, so leaving and returning must not end the loading
  // state.
  await leaveAndComeBack();
  expect(read()).toEqual(['loading', 'Lipowa', 'Kraków']);
  await arrive({ street: 'Długa', city: 'Poznań' });
  expect(read()).toEqual(['done', 'Długa', 'Poznań']);
});

test('a form that is sent before the answer calls the question off, and asks again when it is still there afterwards', async () => {
  const { userStore, result, read, arrive } = await openForm();
  await arrive({ street: 'Lipowa', city: 'Kraków' });
  await leaveAndComeBack();
  let end = (): void => undefined;
  // Sending lasts until `end` is called, which keeps `isSubmitting` true for the steps between.
  const send = result.current.handleSubmit(() => new Promise<void>((resolve) => (end = resolve)));
  await act(async () => void send());
  // Answers the request that was called off when sending began. The return to the app that follows
  // asks nothing, as the listener is gone too.
  await arrive({ street: 'Długa', city: 'Poznań' });
  await leaveAndComeBack();
  await arrive({ street: 'Długa', city: 'Poznań' });
  // The account as the form showed it tells what of the form was entered.
  expect([userStore.user?.street, ...read()]).toEqual(['Lipowa', 'done', 'Lipowa', 'Kraków']);
  // Once sending is over, the effect runs again and makes a new request, which the next line
  // answers.
  await act(async () => end());
  await arrive({ street: 'Długa', city: 'Poznań' });
  expect(read()).toEqual(['done', 'Długa', 'Poznań']);
});

test('a form without an answer goes on after ten seconds, and a late one changes nothing', async () => {
  const { userStore, read, arrive } = await openForm();
  // The time limit cancels the request and sets the state to done, so the answer below reaches
  // neither the form nor the store.
  await act(() => vi.advanceTimersByTimeAsync(10_000));
  await arrive({ street: 'Długa', city: 'Poznań' });
  expect(read()).toEqual(['done', 'Lipowa', 'Kraków']);
  expect(userStore.user?.street).toBe('Lipowa');
});

test('what was typed follows the account again once it is saved', async () => {
  const { userStore, result, read, arrive } = await openForm();
  await arrive({ street: 'Lipowa', city: 'Kraków' });
  act(() => result.current.setValue('city', 'Gdynia', { shouldDirty: true }));
  // Stands for the save. The account now equals the typed "Gdynia", so the field is reset to it
  // and is clean again; that is why "Poznań" can replace it later.
  act(() => userStore.user?.updateFromJSON({ city: 'Gdynia' }));
  await leaveAndComeBack();
  await arrive({ street: 'Lipowa', city: 'Poznań' });
  expect(read()).toEqual(['done', 'Lipowa', 'Poznań']);
});
