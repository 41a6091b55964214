import { LoadingState } from '@/common/LoadingState';
import type { Schema } from '@/common/schema';
import { wait } from '@/common/wait';
import { toast } from '@/platform/toast';
import type { ErrorReports } from '@/services/errorTracking/BugsnagErrorTrackingService';
import type { ApiResponse } from './ApiResponse';
import { type ApiProblemOptions, ErrorHandler } from './ErrorHandler';

interface Request {
  readonly setState: (state: LoadingState) => void;
  readonly errorTracking: ErrorReports;
  /** `code` is the back end's reason for the refusal. */
  readonly getProblemOptions?: (code: number | undefined) => ApiProblemOptions;
  /** Names what a failure means to the person. Its message goes as soon as another attempt succeeds. */
  readonly trouble?: string;
  /** Asked at the end. What nobody waits for any more changes no state and tells nobody. */
  readonly isWanted?: () => boolean;
}

interface CheckedRequest<Data> extends Request {
  readonly send: () => PromiseLike<ApiResponse>;
  /** What a successful answer has to be; any other ends in an error. */
  readonly schema: Schema<Data>;
  readonly onSuccess?: (data: Data) => void;
}

/** For an answer that nobody reads, or that is checked elsewhere. */
interface PlainRequest<Data> extends Request {
  readonly send: () => PromiseLike<ApiResponse<Data>>;
  readonly schema?: undefined;
  readonly onSuccess?: (data: Data | undefined) => void;
}

type RequestSteps = Generator<PromiseLike<ApiResponse>, boolean, unknown>;

/**
 * One request of a flow, `yield* runRequest({ … })`, which tells whether it succeeded. The state leaves
 * "loading" at every ending, also when the flow is cancelled or something throws.
 */
export function runRequest<Data>(request: CheckedRequest<Data>): RequestSteps;
export function runRequest<Data>(request: PlainRequest<Data>): RequestSteps;
export function* runRequest({
  send,
  setState,
  errorTracking,
  schema,
  onSuccess,
  getProblemOptions,
  trouble,
  isWanted = () => true,
}: CheckedRequest<unknown> | PlainRequest<unknown>): RequestSteps {
  let state: LoadingState = LoadingState.DONE;
  setState(LoadingState.LOADING);
  try {
    const response = yield* wait(send());
    if (!isWanted()) return false;
    if (response.ok) {
      const reportLoss = (issues: object) =>
        errorTracking.logWarning(new Error('A part of an answer was left out'), { issues });
      const data = schema ? schema.read(response.data, reportLoss) : response.data;
      onSuccess?.(data);
      if (trouble) toast.settle(trouble);
      return true;
    }
    state = ErrorHandler.handleApiProblem(response, errorTracking, {
      ...getProblemOptions?.(response.data?.code),
      trouble,
    });
  } catch (error) {
    errorTracking.logError(error);
    state = LoadingState.ERROR;
  } finally {
    if (isWanted()) setState(state);
  }
  return false;
}
