import { toError } from '@/common/toError';
import { withoutQuery } from '@/common/withoutQuery';
import type { UploadTarget } from '@/engine/ports/uploads';
import type { FileUploadAnswer } from '@/platform/fileUpload';
import {
  HttpClientError,
  type HttpRequest,
  type HttpRequestConfig,
  type HttpResponse,
  isHttpClientError,
} from '@/platform/http';
import { ApiProblem } from '@/services/api/ApiResponse';
import { HttpUtil, uploadRefused } from '@/services/api/HttpUtil';

// Reports show whole errors. Whoever has the signed address of an upload or its headers can write there, so these
// errors leave both out.

interface Answer {
  readonly status: number;
  readonly data?: unknown;
  readonly headers?: unknown;
  readonly config?: HttpRequestConfig;
}

function createError(
  { uploadUrl, uploadMethod }: UploadTarget,
  message: string,
  code: string | undefined,
  answer?: Answer,
): HttpClientError {
  const request = { responseURL: withoutQuery(uploadUrl), method: uploadMethod };
  const config = { headers: answer?.headers } as HttpRequest;
  const response = answer && ({ ...answer, statusText: '', request } as HttpResponse);
  return new HttpClientError(message, code, config, request, response);
}

/**
 * Storages tell of a success in XML, in a word or not at all. A web page comes from a network on the way, whatever its
 * status says.
 */
export const isTaken = (status: number, body: string): boolean =>
  HttpUtil.in200s(status) && !/<(!doctype )?html\b/i.test(body);

/** For what the HTTP client has thrown. */
export function hideTarget(error: unknown, target: UploadTarget): unknown {
  if (!isHttpClientError(error)) return error;
  const { message, code, response } = error;
  const answer = response && { status: response.status, data: response.data as unknown, headers: response.headers };
  return createError(target, message, code, answer);
}

/** For a file that the storage has not taken. It gives its reason in XML. */
export function getRefusal(
  target: UploadTarget,
  file: object,
  { status, headers, body }: Pick<FileUploadAnswer, 'status' | 'body'> & { readonly headers: unknown },
) {
  const reason = /<Message>(.*)<\/Message>/s.exec(body)?.[1] ?? '';
  const code = HttpUtil.in400s(status) ? uploadRefused : undefined;
  return createError(target, reason, code, { status, data: body, headers, config: { data: file } });
}

/** For a file that was sent without getting any answer. */
export function getInterruption(target: UploadTarget, file: object, error: unknown) {
  const { message } = toError(error);
  return createError(target, message, getCode(message), { status: 503, data: message, config: { data: file } });
}

function getCode(message: string): string {
  if (message.includes('Code=-1001')) return 'ECONNABORTED';
  return message.includes('Code=-1005') ? 'ECONNREFUSED' : ApiProblem.UNKNOWN_ERROR;
}
