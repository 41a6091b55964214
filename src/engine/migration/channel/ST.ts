import type { ChannelClock } from './ChannelClock';
import type { STAnswer } from './STAnswer';
import type { STConfig } from './STConfig';
import type { STInterceptor } from './STInterceptor';
import type { STModel } from './STModel';
import { STRequest } from './STRequest';
import type { WebViewInterceptor } from './WebViewInterceptor';

/** In milliseconds, while the page is not loaded. */
const RETRY_INTERVAL = 1000;

/**
 * The request channel to the remote page in the hidden web view. Requests go out as scripts that run in the page, and
 * answers come back as messages that carry the request's "Etag".
 */
export class ST {
  constructor(
    readonly model: STModel,
    readonly webViewInterceptor: WebViewInterceptor,
    readonly interceptor: STInterceptor,
    readonly config: STConfig,
    private readonly clock: ChannelClock,
  ) {}

  async invoke(url: string, body?: unknown): Promise<STAnswer> {
    while (!this.model.isContentLoaded) {
      await new Promise<void>((resolve) => {
        this.clock.after(RETRY_INTERVAL, resolve);
      });
      console.warn('STApp', 'Request was not sent due to WebView content was not loaded. Will retry after 1s');
    }
    if (!this.model.webViewRef) throw new Error('STApp: WebViewRef is not set');
    return new STRequest(url, body, this.clock).invoke(this.model.webViewRef, this.model.requests);
  }
}
