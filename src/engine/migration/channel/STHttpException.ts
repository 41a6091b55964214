import type { STAnswer } from './STAnswer';
import type { STRequest } from './STRequest';

/** The remote page answered with an error status. */
export class STHttpException extends Error {
  override readonly name = 'STHttpException';

  constructor(
    readonly request: STRequest,
    readonly response: STAnswer,
  ) {
    super(`${request.method} ${request.url} ${response.statusCode}`);
  }
}
