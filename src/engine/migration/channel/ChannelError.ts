import { MobileError } from '@/engine/base/MobileError';

/** An error of the request channel. */
export class ChannelError extends MobileError {
  override readonly name: string = 'ChannelError';

  constructor(message: string, type: 'notify' | 'silent', originalError: unknown) {
    super({ message, type, originalError });
  }
}
