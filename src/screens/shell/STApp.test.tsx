import { act, render } from '@testing-library/react';
import { useImperativeHandle } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { stInitializer } from '@/engine/migration/channel/stInitializer';
import type { WebViewProps } from '@/platform/webView';
import { Env } from '@/services/config/Env';
import type { RootStore } from '@/stores/RootStore';
import { RootStoreProvider } from '@/stores/useStores';
import { STApp } from './STApp';

const page = vi.hoisted(() => ({ props: {} as WebViewProps, reload: vi.fn<() => void>(), scripts: [] as string[] }));
vi.mock('@/platform/webView', () => ({
  WebView: (props: WebViewProps) => {
    page.props = props;
    useImperativeHandle(props.ref, () => ({
      reload: page.reload,
      injectJavaScript: (script) => void page.scripts.push(script),
    }));
    return null;
  },
}));

const clock = { now: () => new Date(0), after: () => () => {} };
const uri = 'https://pages.example/api.html';

beforeEach(() => void vi.useFakeTimers());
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
  expect(page.scripts).toHaveLength(1);

  for (const reloads of [1, 2]) {
    act(() => void vi.advanceTimersByTime(30_000));
    expect(page.reload).toHaveBeenCalledTimes(reloads);
    act(() => page.props.onError?.({ code: -2 }));
  }
});

test('the page stays where the settings say', () => {
  mount();
  const mayOpen = (url: string) => page.props.onShouldStartLoadWithRequest?.({ url });
  expect(mayOpen(`${Env.REMOTE_PAGE_URL}/prod/other.html`)).toBe(true);
  expect(mayOpen('https://elsewhere.example/remote-page')).toBe(false);
});
