import { isCancel } from '@/platform/http';
import { type ApiFailure, ApiProblem } from './ApiResponse';

const isWithin = (min: number, max: number, value: number): boolean => min <= value && value <= max;
const in200s = (status: number): boolean => isWithin(200, 299, status);
const in400s = (status: number): boolean => isWithin(400, 499, status);
const in500s = (status: number): boolean => isWithin(500, 599, status);

function getProblemFromStatus(status?: number | null): ApiProblem {
  if (!status) return ApiProblem.UNKNOWN_ERROR;
  if (in400s(status)) return ApiProblem.CLIENT_ERROR;
  return in500s(status) ? ApiProblem.SERVER_ERROR : ApiProblem.UNKNOWN_ERROR;
}

/** The code of an error for a file that the storage doesn't take, if only because its address has ended. */
export const uploadRefused = 'ERR_UPLOAD_REFUSED';

const problemsByCode: Record<string, ApiProblem | undefined> = {
  ECONNABORTED: ApiProblem.TIMEOUT_ERROR,
  ENOTFOUND: ApiProblem.CONNECTION_ERROR,
  ECONNREFUSED: ApiProblem.CONNECTION_ERROR,
  ECONNRESET: ApiProblem.CONNECTION_ERROR,
  [uploadRefused]: ApiProblem.CLIENT_ERROR,
};

const unanswered: readonly (ApiProblem | null)[] = [
  ApiProblem.TIMEOUT_ERROR,
  ApiProblem.CONNECTION_ERROR,
  ApiProblem.NETWORK_ERROR,
];
const undecided = [...unanswered, ApiProblem.SERVER_ERROR, ApiProblem.CANCEL_ERROR];

interface HttpErrorLike {
  readonly message?: string;
  readonly code?: string;
  readonly response?: { readonly status?: number };
}

function getProblemFromError(error: unknown): ApiProblem {
  const { message, code, response } = (error ?? {}) as HttpErrorLike;
  if (message === 'Network Error') return ApiProblem.NETWORK_ERROR;
  // It tells of success, and still was not what had been asked for: somebody on the way has answered.
  if (response?.status && in200s(response.status)) return ApiProblem.CONNECTION_ERROR;
  if (!code || code === 'ERR_BAD_REQUEST' || code === 'ERR_BAD_RESPONSE') return getProblemFromStatus(response?.status);
  return problemsByCode[code] ?? (isCancel(error) ? ApiProblem.CANCEL_ERROR : ApiProblem.UNKNOWN_ERROR);
}

export const HttpUtil = {
  isWithin,
  in200s,
  in400s,
  in500s,
  getProblemFromStatus,
  getProblemFromError,

  /** Whether the line is to blame, and not the server. */
  isUnanswered: (problem: ApiProblem | null): boolean => unanswered.includes(problem),

  /** Whether nobody has said yes or no. The work may be done all the same, and the same request may succeed later. */
  isUndecided: (problem: ApiProblem | null): boolean => undecided.includes(problem),

  /** For clients that throw. The record has no status, so a 401 from them signs nobody out. */
  convertHttpErrorToApiProblem: (error: unknown): ApiFailure => ({
    ok: false,
    originalError: error,
    problem: getProblemFromError(error),
  }),
};
