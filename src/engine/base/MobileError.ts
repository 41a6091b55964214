interface MobileErrorOptions {
  readonly message?: string;
  /** "notify" shows the failure on the screen, "silent" does not. */
  readonly type?: 'notify' | 'silent';
  /** Goes into the report. */
  readonly extra?: Readonly<Record<string, unknown>>;
  /** Everything but "error" is reported as a warning. */
  readonly level?: 'error' | 'warning';
  readonly originalError?: unknown;
}

/** An error that knows how it is to be reported and whether the person sees it. */
export class MobileError extends Error {
  override readonly name: string = 'MobileError';
  readonly type: 'notify' | 'silent';
  readonly extra: Readonly<Record<string, unknown>>;
  readonly level: 'error' | 'warning';
  readonly originalError: unknown;

  constructor({ message = '', type = 'notify', extra = {}, level = 'error', originalError }: MobileErrorOptions = {}) {
    super(message);
    this.type = type;
    this.extra = extra;
    this.level = level;
    this.originalError = originalError;
    if (originalError instanceof Error && originalError.stack) this.stack = originalError.stack;
  }
}
