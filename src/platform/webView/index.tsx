import { useImperativeHandle, useRef } from 'react';
import { AccessibilityInfo } from 'react-native';
import { WebView as PhoneWebView } from 'react-native-webview';
import { isWebAddress } from '@/common/isWebAddress';
import { mayLoad } from './mayLoad';
import type { WebViewProps } from './types';

export type { WebViewHandle, WebViewProps } from './types';

const emptyPage = { uri: 'about:blank' };

export function WebView({
  ref,
  source,
  onLoad,
  onError,
  onGone,
  onMessage,
  onShouldStartLoadWithRequest,
  onTouch,
  onOtherApp,
  ...props
}: WebViewProps) {
  const view = useRef<PhoneWebView>(null);
  useImperativeHandle(ref, () => ({
    reload: () => view.current?.reload(),
    injectJavaScript: (script) => view.current?.injectJavaScript(script),
  }));
  return (
    <PhoneWebView<object>
      {...props}
      ref={view}
      // What is missing here the library hands to the system, without asking us.
      originWhitelist={['*']}
      // Android hands what asks for a window of its own to the system, too.
      setSupportMultipleWindows={false}
      onShouldStartLoadWithRequest={(request) => mayLoad({ onShouldStartLoadWithRequest, onOtherApp }, request)}
      source={isWebAddress(source.uri) ? source : emptyPage}
      onTouchStart={onTouch}
      onLoad={() => {
        onLoad?.();
        // Screen readers press links without a touch.
        void AccessibilityInfo.isScreenReaderEnabled().then((isOn) => isOn && onTouch?.());
      }}
      onError={({ nativeEvent }) => onError?.({ code: nativeEvent.code })}
      onContentProcessDidTerminate={({ nativeEvent }) => onGone?.(nativeEvent.url)}
      // Android tells the address as well, though the type doesn't say so.
      onRenderProcessGone={({ nativeEvent }) => onGone?.((nativeEvent as { url?: string | null }).url ?? '')}
      // The page finds `ReactNativeWebView` only while somebody listens.
      onMessage={onMessage && (({ nativeEvent }) => onMessage(nativeEvent.data))}
    />
  );
}
