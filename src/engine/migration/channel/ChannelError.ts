/**
 * An error of the request channel. It carries what the app's error reports ask for, since the engine knows none of the
 * app's own classes.
 */
export class ChannelError extends Error {
  override readonly name: string = 'ChannelError';
  readonly extra: Readonly<Record<string, unknown>> = {};
  readonly level = 'error';

  constructor(
    message: string,
    /** "notify" shows the failure on the screen, "silent" does not. */
    readonly type: 'notify' | 'silent',
    readonly originalError: unknown,
  ) {
    super(message);
    if (originalError instanceof Error && originalError.stack) this.stack = originalError.stack;
  }
}
