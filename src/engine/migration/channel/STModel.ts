import type { STRequest } from './STRequest';

/** The mounted web view that holds the remote page. */
export interface ChannelWebView {
  /** Runs the script in the page. */
  injectJavaScript(script: string): void;
}

/** What the parts of the request channel share. */
export class STModel {
  /** Set when the web view's host is mounted. */
  webViewRef: ChannelWebView | null = null;
  /** True from the end of the first load on, also of a failed one. Later requests then end by their time-out. */
  isContentLoaded = false;
  /** Sent, and not settled yet. */
  requests: STRequest[] = [];
}
