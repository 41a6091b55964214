import { act, render } from '@testing-library/react';
import { useImperativeHandle, useState } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { stInitializer } from '@/engine/migration/channel/stInitializer';
import type { WebViewProps } from '@/platform/webView';
import { Env } from '@/services/config/Env';
import type { RootStore } from '@/stores/RootStore';
import { RootStoreProvider } from '@/stores/useStores';
import { STApp } from './STApp';

const page = vi.hoisted(() => ({
  props: {} as WebViewProps,
  reload: vi.fn<() => void>(),
  views: 0,
  /** The view that got each request. */
  requests: [] as number[],
}));
vi.mock('@/platform/webView', () => ({
  WebView: (props: WebViewProps) => {
    const [view] = useState(() => (page.views += 1));
    page.props = props;
    useImperativeHandle(props.ref, () => ({
      reload: page.reload,
      injectJavaScript: () => void page.requests.push(view),
    }));
    return null;
  },
}));

const clock = { now: () => new Date(0), after: () => () => {} };
const uri = 'https://pages.example/api.html';

beforeEach(() => {
  vi.useFakeTimers();
  page.reload.mockClear();
  Object.assign(page, { views: 0, requests: [] });
});
afterEach(() => void vi.useRealTimers());

function mount() {
  const engine = { st: stInitializer({ uri, clock }) };
  const editorStore = { bridge: { engine, init: async () => engine } };
  render(
    <RootStoreProvider value={{ editorStore, services: {} } as unknown as RootStore}>
      <STApp />
    </RootStoreProvider>,
  );
  return engine;
}

test('a page that cannot be reached is loaded again by itself, and holds no request back', () => {
  const engine = mount();
  expect(page.props.source).toEqual({ uri });
  expect(engine.st.model.isContentLoaded).toBe(false);

  act(() => page.props.onError?.({ code: -2 }));
  // The engine's later start has a channel of its own, which the mounted page serves too.
  engine.st = stInitializer({ uri, clock }, engine.st);
  void engine.st.invoke('migration/migrateLayout', {});
  expect(page.requests).toEqual([1]);

  for (const reloads of [1, 2]) {
    act(() => void vi.advanceTimersByTime(30_000));
    expect(page.reload).toHaveBeenCalledTimes(reloads);
    act(() => page.props.onError?.({ code: -2 }));
  }
});

test('an error in place of the page is loaded again too', () => {
  mount();
  act(() => page.props.onHttpError?.({} as never));
  act(() => void vi.advanceTimersByTime(30_000));
  expect(page.reload).toHaveBeenCalledOnce();
});

test('a page that the phone ended comes back in a new view, which gets the requests', () => {
  const engine = mount();
  act(() => page.props.onLoad?.());
  act(() => page.props.onGone?.(uri));
  void engine.st.invoke('migration/migrateLayout', {});
  expect(page.requests).toEqual([2]);
});

test('the page stays where the settings say', () => {
  mount();
  const mayOpen = (url: string) => page.props.onShouldStartLoadWithRequest?.({ url });
  expect(mayOpen(`${Env.REMOTE_PAGE_URL}/prod/other.html`)).toBe(true);
  expect(mayOpen('https://elsewhere.example/remote-page')).toBe(false);
});
