import { useEffect, useMemo, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isWebAddress } from '@/common/isWebAddress';
import { LoadingState } from '@/common/LoadingState';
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

/** How often a page comes back by itself after the phone has ended it. It might go on ending. */
const mostRestarts = 3;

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
  /** How often the phone has ended the page of `uri`, and where it was then. */
  const [ending, setEnding] = useState({ uri, address: uri, count: 0 });
  const { address, count } = ending.uri === uri ? ending : { address: uri, count: 0 };
  const isGivenUp = count > mostRestarts;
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
    if (isGivenUp) setEnding({ uri, address, count: 0 });
    else view.current?.reload();
  };
  /** Where the page was: from its first address, a payment would begin once more. */
  const restart = (lastAddress: string) => {
    clearTimeout(settling.current);
    setLoadingState(count < mostRestarts ? LoadingState.LOADING : LoadingState.ERROR);
    setEnding({ uri, address: isWebAddress(lastAddress) ? lastAddress : address, count: count + 1 });
  };

  return (
    <LoadingStateSwitcher
      loadingState={loadingState}
      shouldRenderChildren={!isGivenUp}
      tryAgainCallback={tryAgain}
      renderProgress={() => <WebProgress />}
      isProgressOpaque
    >
      <WebView
        key={count}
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
