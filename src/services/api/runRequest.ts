import { LoadingState } from '@/common/LoadingState';
import { wait } from '@/common/wait';
import type { ErrorReports } from '@/services/errorTracking/BugsnagErrorTrackingService';
import type { ApiResponse } from './ApiResponse';
import { type ApiProblemOptions, ErrorHandler } from './ErrorHandler';

interface Request<Data> {
  readonly send: () => PromiseLike<ApiResponse<Data>>;
  readonly setState: (state: LoadingState) => void;
  readonly errorTracking: ErrorReports;
  readonly onSuccess?: (data: Data | undefined) => void;
  /** `code` is the back end's reason for the refusal. */
  readonly getProblemOptions?: (code: number | undefined) => ApiProblemOptions;
  /** Asked at the end. What nobody waits for any more changes no state and tells nobody. */
  readonly isWanted?: () => boolean;
}

/**
 * One request of a flow, `yield* runRequest({ … })`, which tells whether it succeeded. The state leaves
 * "loading" at every ending, also when the flow is cancelled or something throws.
 */
export function* runRequest<Data>({
  send,
  setState,
  errorTracking,
  onSuccess,
  getProblemOptions,
  isWanted = () => true,
}: Request<Data>) {
  let state: LoadingState = LoadingState.DONE;
  setState(LoadingState.LOADING);
  try {
    const response = yield* wait(send());
    if (!isWanted()) return false;
    if (response.ok) {
      onSuccess?.(response.data);
      return true;
    }
    state = ErrorHandler.handleApiProblem(response, errorTracking, getProblemOptions?.(response.data?.code));
  } catch (error) {
    errorTracking.logError(error);
    state = LoadingState.ERROR;
  } finally {
    if (isWanted()) setState(state);
  }
  return false;
}
