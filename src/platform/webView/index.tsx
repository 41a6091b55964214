import { useImperativeHandle, useRef } from 'react';
import { WebView as PhoneWebView } from 'react-native-webview';
import type { WebViewProps } from './types';

export type { WebViewHandle, WebViewProps } from './types';

export function WebView({ ref, onLoad, onError, onMessage, ...props }: WebViewProps) {
  const view = useRef<PhoneWebView>(null);
  useImperativeHandle(ref, () => ({
    reload: () => view.current?.reload(),
    injectJavaScript: (script) => view.current?.injectJavaScript(script),
  }));
  return (
    <PhoneWebView
      {...props}
      ref={view}
      onLoad={() => onLoad?.()}
      onError={({ nativeEvent }) => onError?.({ code: nativeEvent.code })}
      // The page finds `ReactNativeWebView` only while somebody listens.
      onMessage={onMessage && (({ nativeEvent }) => onMessage(nativeEvent.data))}
    />
  );
}
