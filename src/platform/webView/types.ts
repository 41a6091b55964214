import type { Ref } from 'react';
import type { WebViewProps as PhoneWebViewProps } from 'react-native-webview';

export interface WebViewHandle {
  reload(): void;
  injectJavaScript(script: string): void;
}

type Own =
  | 'source'
  | 'onLoad'
  | 'onError'
  | 'onMessage'
  | 'onContentProcessDidTerminate'
  | 'onRenderProcessGone'
  | 'onShouldStartLoadWithRequest'
  | 'originWhitelist'
  | 'setSupportMultipleWindows'
  | 'ref';

/** Everything not named here goes to the phone's web view as it is; a browser has no use for it. */
export interface WebViewProps extends Omit<PhoneWebViewProps, Own> {
  source: { readonly uri: string; readonly headers?: Readonly<Record<string, string>> };
  onLoad?: () => void;
  /** The codes are the phones' own; -2, -1009 and -1200 mean that there is no connection. */
  onError?: (failure: { readonly code: number }) => void;
  /**
   * The phone has ended the page, as those short of memory do, and the view stays white. Only a new one shows anything
   * again. The address is that of the page, wherever the person had gone from the source and empty before it had any.
   */
  onGone?: (address: string) => void;
  /** What the page posts by `ReactNativeWebView.postMessage`. */
  onMessage?: (data: string) => void;
  /**
   * False refuses the address. `title` is that of the page which leads there; `isTopFrame` is false for what a page
   * shows inside itself. A browser asks only about pages of the app's own origin, and about those that announce where
   * they lead to.
   */
  onShouldStartLoadWithRequest?: (request: {
    readonly url: string;
    readonly title?: string;
    readonly isTopFrame?: boolean;
  }) => boolean;
  /** The person touches the page, or has pressed something in it. */
  onTouch?: () => void;
  /** The page leads to an address that only another app can open. Left out, nothing happens. */
  onOtherApp?: (url: string) => void;
  ref?: Ref<WebViewHandle>;
}
