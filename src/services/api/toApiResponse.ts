import { type HttpResponse, isHttpClientError } from '@/platform/http';
import type { ApiErrorBody, ApiFailure, ApiSuccess } from './ApiResponse';
import { HttpUtil } from './HttpUtil';

export const toSuccess = <Data>({ status, headers, config }: HttpResponse, data: Data): ApiSuccess<Data> => ({
  ok: true,
  problem: null,
  status,
  headers,
  config,
  data,
});

/** `convert` prepares the back end's own words about the refusal. */
export function toFailure(error: unknown, convert: (data: unknown) => unknown): ApiFailure {
  const record = HttpUtil.convertHttpErrorToApiProblem(error);
  if (!isHttpClientError(error)) return record;
  const { response, config } = error;
  if (!response) return { ...record, config };
  return {
    ...record,
    status: response.status,
    headers: response.headers,
    config,
    data: convert(response.data) as ApiErrorBody,
  };
}
