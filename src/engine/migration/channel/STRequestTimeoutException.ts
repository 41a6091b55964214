import { ChannelError } from './ChannelError';
import type { STRequest } from './STRequest';

export class STRequestTimeoutException extends ChannelError {
  override readonly name = 'STRequestTimeoutException';

  constructor(
    readonly request: STRequest,
    originalError: Error,
  ) {
    super(`${request.method} ${request.url} 408 (Request Timeout)`, 'silent', originalError);
  }
}
