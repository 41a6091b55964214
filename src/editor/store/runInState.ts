import { LoadingState } from '@/common/LoadingState';
import { getFailureState } from '@/services/api/getFailureState';
import type { ErrorReports } from '@/services/errorTracking/BugsnagErrorTrackingService';

interface Work {
  /** True, or the state in which the work has given up. */
  readonly run: () => Generator<unknown, true | LoadingState, unknown>;
  readonly setState: (state: LoadingState) => void;
  readonly errorTracking: ErrorReports;
  readonly onFailure?: (error: unknown) => void;
}

/**
 * The part of a flow that has a loading state, `yield* runInState({ … })`, which tells whether it succeeded. A flow that
 * is cancelled leaves its state "loading": whoever cancels it closes the project or runs it again.
 */
export function* runInState({ run, setState, errorTracking, onFailure }: Work): Generator<unknown, boolean, unknown> {
  setState(LoadingState.LOADING);
  try {
    const ending = yield* run();
    setState(ending === true ? LoadingState.DONE : ending);
    return ending === true;
  } catch (error) {
    setState(getFailureState(error, errorTracking));
    onFailure?.(error);
    return false;
  }
}
