/** The remote page gave no layout, for the reason that `originalError` tells. */
export class YolCannotMigrateLayoutException extends Error {
  override readonly name = 'YolCannotMigrateLayoutException';

  constructor(
    message: string | undefined,
    readonly originalError: unknown,
  ) {
    super(message);
  }
}
