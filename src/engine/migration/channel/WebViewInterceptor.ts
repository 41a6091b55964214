import type { STModel } from './STModel';
import { WebViewCannotConnectException } from './WebViewCannotConnectException';

export type WebViewLoadError = { nativeEvent: { code?: number; description?: string } };

/** A new load, such as a reload, calls off the one before it. */
const LOAD_CANCELLED = -999;

export class WebViewInterceptor {
  constructor(private readonly model: STModel) {}

  /** Throws when the error means that the page can't be reached. */
  onError({ nativeEvent }: WebViewLoadError): void {
    if (nativeEvent.code === LOAD_CANCELLED) return;
    throw new WebViewCannotConnectException(this.model.webViewRef, new Error(nativeEvent.description));
  }
}
