import { expect, test, vi } from 'vitest';
import { BrowserAppState } from './BrowserAppState';

test('a page that closes is in the background before it is hidden, and is told so once', () => {
  const appState = new BrowserAppState();
  const states: string[] = [];
  appState.addListener((state) => states.push(state));
  const visibility = vi.spyOn(document, 'visibilityState', 'get');
  const setVisibility = (state: DocumentVisibilityState) => {
    visibility.mockReturnValue(state);
    document.dispatchEvent(new Event('visibilitychange'));
  };
  window.dispatchEvent(new Event('pagehide'));
  expect(states).toEqual(['background']);
  setVisibility('hidden');
  setVisibility('visible');
  expect(states).toEqual(['background', 'active']);
});
