import { act } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { NavigationPromises } from '@/platform/navigationPromises';
import type { RootStore } from '@/stores/RootStore';
import { RootStoreProvider } from '@/stores/useStores';
import { renderInApp } from '../../../../tests/renderInApp';
import { AuthStack } from './AuthStack';

const navigation = vi.hoisted(() => {
  const listeners = new Map<string, () => void>();
  return {
    emit: (event: string) => listeners.get(event)?.(),
    addListener(event: string, listener: () => void) {
      listeners.set(event, listener);
      return () => listeners.delete(event);
    },
  };
});
vi.mock('expo-router', async (original) => ({ ...(await original<object>()), useNavigation: () => navigation }));
vi.mock('expo-router/react-navigation', () => ({ HeaderBackButton: () => null }));
vi.mock('@/ui/navigation/Stack', () => ({ Stack: Object.assign(() => null, { Screen: () => null }) }));

test.each([
  ['the app closes it', 'beforeRemove'],
  ['the browser goes back', undefined],
])('who waits for a sign-in hears how it ended when %s', async (_reason, event) => {
  for (const isSignedIn of [false, true]) {
    const authStore = { isSignedIn: false };
    const answer = NavigationPromises.createNavigationPromise('login');
    const { unmount } = renderInApp(
      <RootStoreProvider value={{ authStore } as RootStore}>
        <AuthStack />
      </RootStoreProvider>,
    );
    authStore.isSignedIn = isSignedIn;
    if (event) act(() => navigation.emit(event));
    else unmount();
    expect(await answer).toBe(isSignedIn);

    // The next order asks while the closed screens are still sliding away.
    if (!event) continue;
    const next = NavigationPromises.createNavigationPromise('login');
    unmount();
    expect(await Promise.race([next, Promise.resolve('still waiting')])).toBe('still waiting');
    NavigationPromises.clearNavigationPromise('login');
  }
});
