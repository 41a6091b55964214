import { render } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { useDocumentTitle } from './useDocumentTitle';

const { announce, navigation } = vi.hoisted(() => ({
  announce: vi.fn(),
  navigation: {
    route: { key: 'home', name: 'index' },
    tell: (_event: { data: { options: object } }) => undefined as unknown,
    getCurrentRoute: () => navigation.route,
    getCurrentOptions: () => ({}),
    addListener(_name: string, listener: (typeof navigation)['tell']) {
      navigation.tell = listener;
      return () => undefined;
    },
  },
}));
vi.mock('@/platform/announcer', () => ({ announce }));
vi.mock('expo-router', () => ({ useNavigationContainerRef: () => navigation }));

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const show = (key: string, title?: string) => {
  navigation.route = { key, name: key };
  navigation.tell({ data: { options: { title } } });
};

test('each new screen is said once it is there, also with the title of the one before', () => {
  const Page = () => {
    useDocumentTitle('Shop', 'en');
    return null;
  };
  render(<Page />);
  vi.runAllTimers();
  expect(announce).not.toHaveBeenCalled();

  show('stack');
  show('calendar', 'Your calendar');
  vi.runAllTimers();
  show('calendar', 'Your calendar');
  vi.runAllTimers();
  expect(announce.mock.calls).toEqual([['Your calendar']]);

  show('months', 'Your calendar');
  vi.runAllTimers();
  expect(announce).toHaveBeenCalledTimes(2);
  expect(document.title).toBe('Your calendar · Shop');
});
