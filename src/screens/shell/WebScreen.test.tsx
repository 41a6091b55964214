import { act, screen } from '@testing-library/react';
import { useState } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { browserAppState } from '@/platform/appState/BrowserAppState';
import type { WebViewProps } from '@/platform/webView';
import { renderInApp } from '../../../tests/renderInApp';
import { WebScreen } from './WebScreen';

const page = vi.hoisted(() => ({ props: {} as WebViewProps, views: 0 }));
vi.mock('@/platform/webView', () => ({
  WebView: (props: WebViewProps) => {
    useState(() => (page.views += 1));
    page.props = props;
    return null;
  },
}));

const uri = 'https://gate.example/begin?order=7';
const waiting = 'https://gate.example/waiting/1';
const lose = (address: string) =>
  act(() => {
    vi.advanceTimersByTime(2000);
    page.props.onGone?.(address);
  });
const seeError = () => screen.queryByRole('button', { name: 'Try Again' });

beforeEach(() => {
  vi.useFakeTimers();
  page.views = 0;
});
afterEach(() => void vi.useRealTimers());

test('a page that the phone has ended comes back in a new view, where it was', () => {
  const { rerender } = renderInApp(<WebScreen uri={uri} allowNavigation={false} />);
  expect(page.props.source).toEqual({ uri });
  lose(`${uri}&step=2`);
  expect(page.props.source).toEqual({ uri: `${uri}&step=2` });
  expect(page.props.onShouldStartLoadWithRequest?.({ url: `${uri}&step=2` })).toBe(true);
  expect(page.views).toBe(2);

  rerender(<WebScreen uri="https://gate.example/other" />);
  expect(page.props.source).toEqual({ uri: 'https://gate.example/other' });
});

test('one that ends again and again waits for a press, or for the person to come back', () => {
  renderInApp(<WebScreen uri={uri} />);
  lose(waiting);
  lose(waiting);
  expect(page.views).toBe(2);
  act(() => seeError()!.click());
  expect([page.views, page.props.source, seeError()]).toEqual([3, { uri: waiting }, null]);

  lose(waiting);
  expect(seeError()).not.toBeNull();
  act(() => {
    void browserAppState.openSettings();
    browserAppState.returnToApp();
  });
  expect([page.views, page.props.source, seeError()]).toEqual([4, { uri: waiting }, null]);

  act(() => void vi.advanceTimersByTime(60_000));
  lose(waiting);
  expect([page.views, seeError()]).toEqual([5, null]);
});
