import { useEffect, useMemo, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isWebAddress } from '@/common/isWebAddress';
import { LoadingState } from '@/common/LoadingState';
import { appState } from '@/platform/appState';
import { WebView, type WebViewHandle, type WebViewProps } from '@/platform/webView';
import { LoadingStateSwitcher } from '@/ui/components/displays/LoadingStateSwitcher';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { isWithin } from './isWithin';
import { openLink } from './openLink';

interface WebScreenProps extends Omit<WebViewProps, 'source'> {
  uri: string;
  /** False keeps the person on the page and what lies below its address. */
  allowNavigation?: boolean;
  /** The page may open other apps by itself, such as that of a bank. */
  opensAllApps?: boolean;
}

/** Host not found, no secure connection, not connected. */
const connectionCodes = [-2, -1200, -1009];

/** Pages often go on moving for a moment after they have loaded. In milliseconds. */
const settlingTime = 1000;

/** A page that the phone ends again so soon waits for the person, or it might go on ending. In milliseconds. */
const restartPause = 30_000;

const fixZoom = `
  const viewport = document.createElement('meta');
  viewport.name = 'viewport';
  viewport.content = 'width=device-width, initial-scale=1, maximum-scale=1, user-scalable=0';
  document.head.append(viewport);
  true;
`;

/** One remote page, with the app's own displays of progress and failures. */
export function WebScreen({ uri, allowNavigation = true, opensAllApps = false, ...props }: WebScreenProps) {
  const { bottom } = useSafeAreaInsets();
  const view = useRef<WebViewHandle>(null);
  const isTouched = useRef(false);
  const settling = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [loadingState, setLoadingState] = useState<LoadingState>(LoadingState.LOADING);
  /** Where the present view began, or waits to begin, and to which page that belongs. */
  const [start, setStart] = useState({ uri, address: uri, time: 0, isWaiting: false });
  const address = start.uri === uri ? start.address : uri;
  const source = useMemo(() => ({ uri: address }), [address]);
  useEffect(() => () => clearTimeout(settling.current), []);

  const settle = () => {
    clearTimeout(settling.current);
    settling.current = setTimeout(
      () => setLoadingState((state) => (state === LoadingState.LOADING ? LoadingState.DONE : state)),
      settlingTime,
    );
  };
  const tryAgain = () => {
    clearTimeout(settling.current);
    setLoadingState(LoadingState.LOADING);
    setStart((last) => ({ ...last, isWaiting: false }));
    view.current?.reload();
  };
  /** Where the page was when the phone ended it: from its first address, a payment would begin once more. */
  const restart = (lastAddress: string) => {
    const time = Date.now();
    const isWaiting = time - start.time < restartPause;
    clearTimeout(settling.current);
    setLoadingState(isWaiting ? LoadingState.ERROR : LoadingState.LOADING);
    setStart({ uri, address: isWebAddress(lastAddress) ? lastAddress : address, time, isWaiting });
  };
  useEffect(() => {
    const listener = appState.addListener((state) => {
      if (state === 'active' && start.isWaiting) tryAgain();
    });
    return () => listener.remove();
  });

  return (
    <LoadingStateSwitcher
      loadingState={loadingState}
      shouldRenderChildren
      tryAgainCallback={tryAgain}
      renderProgress={() => <WebProgress />}
      isProgressOpaque
    >
      {start.isWaiting ? null : (
        <WebView
          key={start.time}
          ref={view}
          source={source}
          startInLoadingState
          // The app's own display lies above the web view's.
          renderError={() => <View />}
          scalesPageToFit={false}
          allowsLinkPreview={false}
          setBuiltInZoomControls={false}
          bounces={false}
          injectedJavaScript={fixZoom}
          onLoad={settle}
          onError={({ code }) =>
            setLoadingState(connectionCodes.includes(code) ? LoadingState.NO_CONNECTION : LoadingState.ERROR)
          }
          onGone={restart}
          onShouldStartLoadWithRequest={({ url }) => allowNavigation || isWithin(url, uri)}
          onTouch={() => (isTouched.current = true)}
          onOtherApp={(url) => {
            // No script leads the person away. Mails and calls wait for a press of their own.
            if (opensAllApps || isTouched.current || /^(mailto|tel):/i.test(url)) openLink(url);
          }}
          {...props}
          style={[{ flex: 1, marginBottom: bottom }, props.style]}
        />
      )}
    </LoadingStateSwitcher>
  );
}

function WebProgress() {
  const { white, brand } = useTheme().color;
  return (
    <View style={[StyleSheet.absoluteFill, { alignItems: 'center', justifyContent: 'center', backgroundColor: white }]}>
      <ActivityIndicator size="large" color={brand[100]} role="progressbar" />
    </View>
  );
}
