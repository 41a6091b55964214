import { ObjectUtil } from '@/engine/base/ObjectUtil';
import type { ChannelClock } from './ChannelClock';
import { createRequestScript } from './createRequestScript';
import type { STAnswer } from './STAnswer';
import { STRequestTimeoutException } from './STRequestTimeoutException';
import type { ChannelWebView } from './STModel';

export const STRequestMethod = { INVOKE: 'INVOKE' } as const;

/** One call of the remote page. */
export class STRequest {
  readonly method = STRequestMethod.INVOKE;
  readonly headers: Readonly<Record<string, string>>;
  /** In milliseconds. */
  readonly timeout = 5000;

  private settle: (finish: () => void) => void = () => {};
  private onAnswer: (answer: STAnswer) => void = () => {};
  private onError: (error: unknown) => void = () => {};

  constructor(
    readonly url: string,
    readonly body: unknown,
    private readonly clock: ChannelClock,
  ) {
    const contentType = getContentType(body);
    this.headers = {
      Date: clock.now().toUTCString(),
      // All that ties an answer to its request, so nobody may guess it.
      Etag: ObjectUtil.getRandomUUID(),
      ...(contentType && { 'Content-Type': contentType }),
    };
  }

  /** Sends the request. It stands in the pending list until it is settled. */
  invoke(webView: ChannelWebView, pending: STRequest[]): Promise<STAnswer> {
    const script = createRequestScript(this);
    return new Promise((resolve, reject) => {
      this.onAnswer = resolve;
      this.onError = reject;
      pending.push(this);
      const cancelTimeout = this.clock.after(this.timeout, () => {
        this.reject(new STRequestTimeoutException(this, new Error('Request timeout')));
      });
      this.settle = (finish) => {
        const index = pending.indexOf(this);
        if (index >= 0) pending.splice(index, 1);
        cancelTimeout();
        finish();
      };
      try {
        webView.injectJavaScript(script);
        console.log('STRequest', `${this.method} ${this.url}`);
      } catch (error) {
        this.reject(error);
      }
    });
  }

  resolve(answer: STAnswer): void {
    this.settle(() => this.onAnswer(answer));
  }

  reject(error: unknown): void {
    this.settle(() => this.onError(error));
  }
}

function getContentType(body: unknown): string | null {
  switch (typeof body) {
    case 'string':
    case 'boolean':
    case 'number':
      return 'text/plain';
    case 'object':
      return 'application/json';
    default:
      return null;
  }
}
