import { ChannelError } from './ChannelError';
import type { ChannelWebView } from './STModel';

export class WebViewCannotConnectException extends ChannelError {
  override readonly name = 'WebViewCannotConnectException';

  constructor(
    readonly webViewRef: ChannelWebView | null,
    originalError: unknown,
  ) {
    super('Cannot connect to the server', 'notify', originalError);
  }
}
