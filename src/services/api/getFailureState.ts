import { LoadingState } from '@/common/LoadingState';
import { isHttpClientError } from '@/platform/http';
import type { ErrorReports } from '@/services/errorTracking/BugsnagErrorTrackingService';
import { ErrorHandler } from './ErrorHandler';
import { HttpUtil } from './HttpUtil';
import { MobileError } from './MobileError';

/** Tells and reports why a flow failed that calls the editor back end, and answers the state in which it ends. */
export function getFailureState(error: unknown, errorTracking: ErrorReports, extra?: object): LoadingState {
  if (isHttpClientError(error)) {
    return ErrorHandler.handleApiProblem(HttpUtil.convertHttpErrorToApiProblem(error), errorTracking);
  }
  if (error instanceof MobileError) return ErrorHandler.handleMobileError(error, errorTracking);
  errorTracking.logError(error, extra);
  return LoadingState.ERROR;
}
