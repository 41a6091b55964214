import { useIsFocused } from 'expo-router';
import { observer } from 'mobx-react-lite';
import { useEffect, useRef, useState } from 'react';
import { LoadingState } from '@/common/LoadingState';
import type { Engine } from '@/editor/bridge/YolEditorBridge';
import { WebViewCannotConnectException } from '@/engine/migration/channel/WebViewCannotConnectException';
import { WebView, type WebViewHandle } from '@/platform/webView';
import { Env } from '@/services/config/Env';
import { useStores } from '@/stores/useStores';
import { Coverable } from '@/ui/components/touch/Coverable';
import { isWithin } from './isWithin';

/** In milliseconds: the first screen comes first. */
const engineDelay = 2000;
/** In milliseconds, from one attempt to reach the page to the next. */
const retryDelay = 30_000;

/** Starts the document engine and keeps the remote page loaded that it sends layouts to. Nobody sees any of it. */
export const STApp = observer(function STApp() {
  const { editorStore, services } = useStores();
  const { bridge } = editorStore;
  const { errorTracking } = services;
  const [views, setViews] = useState(1);

  useEffect(() => {
    const timer = setTimeout(() => {
      // Whoever opens a project tries again.
      bridge.init().catch((error: unknown) => errorTracking.logWarning(error));
    }, engineDelay);
    return () => clearTimeout(timer);
  }, [bridge, errorTracking]);

  // Phones short of memory end pages that nobody looks at. On Android the page's view is of no use afterwards.
  return bridge.engine && <RemotePage key={views} engine={bridge.engine} onGone={() => setViews(views + 1)} />;
});

/**
 * A failure shows nothing either: it would be about something that nobody asked for. The page is tried again by itself.
 */
function RemotePage({ engine, onGone }: { engine: Engine; onGone: () => void }) {
  const view = useRef<WebViewHandle>(null);
  const [source] = useState(() => engine.st.config.getSource());
  const [loadingState, setLoadingState] = useState<LoadingState>(LoadingState.DONE);

  // What is opened from the debug panel lies over it in a second copy of the app, whose page goes with it.
  const isInFront = useIsFocused();
  useEffect(() => engine.st.config.onComponentMount(view.current), [engine, isInFront]);

  useEffect(() => {
    if (loadingState !== LoadingState.ERROR) return undefined;
    const timer = setTimeout(() => {
      view.current?.reload();
      setLoadingState(LoadingState.DONE);
    }, retryDelay);
    return () => clearTimeout(timer);
  }, [loadingState]);

  // A later start of the engine replaces the channel, so each event asks for the present one.
  const onError = ({ code }: { code: number }) => {
    try {
      engine.st.webViewInterceptor.onError({ nativeEvent: { code } });
    } catch (error) {
      if (error instanceof WebViewCannotConnectException) setLoadingState(LoadingState.ERROR);
    }
    // Requests go out all the same, and each ends by its time-out.
    engine.st.config.onContentLoaded();
  };

  return (
    <Coverable isCovered style={withoutSize}>
      <WebView
        ref={view}
        source={source}
        onMessage={(data) => engine.st.interceptor.onResponse({ nativeEvent: { data } })}
        onError={onError}
        onLoad={() => engine.st.config.onContentLoaded()}
        onHttpError={() => setLoadingState(LoadingState.ERROR)}
        onGone={onGone}
        onShouldStartLoadWithRequest={({ url }) => isWithin(url, Env.REMOTE_PAGE_URL)}
      />
    </Coverable>
  );
}

/** iPhones don't load the page of a view that isn't displayed. */
const withoutSize = { position: 'absolute', width: 0, height: 0, overflow: 'hidden' } as const;
