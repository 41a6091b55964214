import { LoadingState } from '@/common/LoadingState';
import { isHttpClientError } from '@/platform/http';
import { ErrorHandler } from '@/services/api/ErrorHandler';
import { HttpUtil } from '@/services/api/HttpUtil';
import { MobileError } from '@/services/api/MobileError';
import type { ErrorReports } from '@/services/errorTracking/BugsnagErrorTrackingService';

/** Tells and reports why a flow of the editor failed, and answers the state in which it ends. */
export function getFailureState(error: unknown, errorTracking: ErrorReports, extra?: object): LoadingState {
  if (isHttpClientError(error)) {
    return ErrorHandler.handleApiProblem(HttpUtil.convertHttpErrorToApiProblem(error), errorTracking);
  }
  if (error instanceof MobileError) return ErrorHandler.handleMobileError(error, errorTracking);
  errorTracking.logError(error, extra);
  return LoadingState.ERROR;
}
