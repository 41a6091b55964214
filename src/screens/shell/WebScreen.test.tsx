import { act, screen } from '@testing-library/react';
import { useState } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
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
const lose = (address: string) => act(() => page.props.onGone?.(address));
const seeError = () => screen.queryByRole('button', { name: 'Try Again' });

beforeEach(() => void (page.views = 0));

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

test('one that goes on ending waits for a press at last', () => {
  renderInApp(<WebScreen uri={uri} />);
  lose('');
  expect(page.props.source).toEqual({ uri });
  lose(waiting);
  lose('about:blank');
  expect([page.views, page.props.source, seeError()]).toEqual([4, { uri: waiting }, null]);
  lose(waiting);
  expect(page.views).toBe(4);
  act(() => seeError()!.click());
  expect([page.views, page.props.source, seeError()]).toEqual([5, { uri: waiting }, null]);
  lose(waiting);
  expect([page.views, seeError()]).toEqual([6, null]);
});
