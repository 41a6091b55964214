import { act, render } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { Root } from './Root';

// As on phones; a browser's page always has a screen.
vi.mock('@/platform/screenlessStart', () => import('@/platform/screenlessStart/index.ts'));
vi.mock('./AppProvider', () => ({ AppProvider: () => 'the app' }));
vi.mock('./RootNavigator', () => ({ RootNavigator: () => null }));

test('a process that the system started for its own work draws nothing until somebody opens the app', () => {
  const visibility = vi.spyOn(document, 'visibilityState', 'get').mockReturnValue('hidden');
  const change = (state: DocumentVisibilityState) => {
    visibility.mockReturnValue(state);
    act(() => void document.dispatchEvent(new Event('visibilitychange')));
  };
  const { container } = render(<Root />);
  expect(container.innerHTML).toBe('');
  change('visible');
  expect(container.textContent).toContain('the app');
  change('hidden');
  expect(container.textContent).toContain('the app');
});
