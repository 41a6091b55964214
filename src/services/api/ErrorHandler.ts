import { isFlowCancellationError } from 'mobx';
import { LoadingState } from '@/common/LoadingState';
import { t } from '@/i18n/t';
import { toast } from '@/platform/toast';
import type { ErrorReports } from '@/services/errorTracking/BugsnagErrorTrackingService';
import { type ApiFailure, ApiProblem } from './ApiResponse';
import { getErrorExtraData, getHttpErrorTitle } from './errorReport';
import type { MobileError } from './MobileError';

export interface ApiProblemOptions {
  /** Text of the toast for a client error, before the back end's own. */
  readonly clientErrorMessage?: string | null;
  readonly showToastOnUnexpectedError?: boolean;
  readonly showToastOnExpectedError?: boolean;
  readonly sendExpectedErrorToTrackingService?: boolean;
  /** Its toast goes with `toast.settle`, once the trouble of this name is over. */
  readonly trouble?: string;
  readonly extraDataToTrackingService?: Readonly<Record<string, unknown>>;
}

/** Answers whether somebody was signed out by it. */
type SignOutMethod = (options: { readonly withMessage: boolean; readonly userDoesNotExist: boolean }) => boolean;

const accountRemovedCode = 3;

/** Turns every failure into the next loading state, and decides who hears of it. */
class ApiErrorHandler {
  /** Installed by the sign-in store of the app in front. Until then a 401 signs nobody out. */
  signOutMethod: SignOutMethod | undefined;

  readonly getErrorExtraData = getErrorExtraData;
  readonly getHttpErrorTitle = getHttpErrorTitle;

  handleApiProblem(response: ApiFailure, errorTracking: ErrorReports, options: ApiProblemOptions = {}): LoadingState {
    switch (response.problem) {
      case ApiProblem.TIMEOUT_ERROR:
      case ApiProblem.CONNECTION_ERROR:
      case ApiProblem.NETWORK_ERROR:
        return LoadingState.NO_CONNECTION;
      case ApiProblem.CANCEL_ERROR:
        return LoadingState.DONE;
      case ApiProblem.CLIENT_ERROR:
        if (response.status === 401) this.signOut(response);
        else this.expectedErrorBehavior(response, errorTracking, options);
        return LoadingState.DONE;
      default:
        this.unexpectedErrorBehavior(response, errorTracking, options);
        return LoadingState.ERROR;
    }
  }

  handleMobileError(error: MobileError, errorTracking: ErrorReports): LoadingState {
    if (error.level === 'error') errorTracking.logError(error, error.extra);
    else errorTracking.logWarning(error, error.extra);
    return error.type === 'notify' ? LoadingState.ERROR : LoadingState.DONE;
  }

  /** Whether the error only says that a flow was given up. */
  isCanceled(error: unknown): boolean {
    return isFlowCancellationError(error as Error) || (error instanceof Error && error.message === 'FLOW_CANCELLED');
  }

  private signOut({ data }: ApiFailure): void {
    const wasSignedIn = this.signOutMethod?.({
      withMessage: true,
      userDoesNotExist: data?.code === accountRemovedCode,
    });
    if (wasSignedIn) toast.show({ type: 'warning', text1: t('expiredSessionError.text') });
  }

  private expectedErrorBehavior(response: ApiFailure, errorTracking: ErrorReports, options: ApiProblemOptions): void {
    const {
      clientErrorMessage,
      showToastOnExpectedError = true,
      sendExpectedErrorToTrackingService = true,
      trouble,
    } = options;
    if (sendExpectedErrorToTrackingService) {
      const extra = { ...getErrorExtraData(response), ...options.extraDataToTrackingService };
      errorTracking.logWarning(getHttpErrorTitle(response), extra);
    }
    if (showToastOnExpectedError) {
      const answer = response.data?.error;
      const ownText = typeof answer === 'string' ? answer : '';
      toast.show({ type: 'warning', text1: clientErrorMessage || ownText || t('defaultErrorMessage.text'), trouble });
    }
  }

  private unexpectedErrorBehavior(response: ApiFailure, errorTracking: ErrorReports, options: ApiProblemOptions): void {
    errorTracking.logWarning(getHttpErrorTitle(response), getErrorExtraData(response));
    const { showToastOnUnexpectedError, trouble } = options;
    if (showToastOnUnexpectedError) toast.show({ type: 'error', text1: t('defaultErrorMessage.text'), trouble });
  }
}

export const ErrorHandler = new ApiErrorHandler();
