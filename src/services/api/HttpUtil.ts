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

const problemsByCode: Record<string, ApiProblem | undefined> = {
  ECONNABORTED: ApiProblem.TIMEOUT_ERROR,
  ENOTFOUND: ApiProblem.CONNECTION_ERROR,
  ECONNREFUSED: ApiProblem.CONNECTION_ERROR,
  ECONNRESET: ApiProblem.CONNECTION_ERROR,
};

interface HttpErrorLike {
  readonly message?: string;
  readonly code?: string;
  readonly response?: { readonly status?: number };
}

function getProblemFromError(error: unknown): ApiProblem {
  const { message, code, response } = (error ?? {}) as HttpErrorLike;
  if (message === 'Network Error') return ApiProblem.NETWORK_ERROR;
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

  /** For clients that throw. The record has no status, so a 401 from them signs nobody out. */
  convertHttpErrorToApiProblem: (error: unknown): ApiFailure => ({
    ok: false,
    originalError: error,
    problem: getProblemFromError(error),
  }),
};
