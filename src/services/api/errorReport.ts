import { redactPrivateData } from '@/common/redactPrivateData';
import { HttpClientError, type HttpRequestConfig } from '@/platform/http';
import type { ApiFailure } from './ApiResponse';

/** What the HTTP client tells of a failed call, as far as it got. */
interface UnderlyingError {
  readonly message?: string;
  readonly response?: {
    readonly data?: unknown;
    readonly status?: number;
    readonly headers?: unknown;
    readonly config?: HttpRequestConfig;
  };
  readonly request?: { readonly responseURL?: string; readonly method?: string };
}

const underlying = ({ originalError }: ApiFailure) => (originalError ?? {}) as UnderlyingError;

/** Frames between the failed call and the report say nothing about it. */
const ownFrames = /getHttpErrorTitle|unexpectedErrorBehavior|handleApiProblem/;

/** The error that is reported: it names the call, and its text groups equal failures. */
export function getHttpErrorTitle(response: ApiFailure): Error {
  const message = underlying(response).message ?? '';
  const { method, url } = response.config ?? {};
  const title = new HttpClientError(method && url ? `[${method.toUpperCase()}] /${url} => ${message}` : message);
  const lines = title.stack?.split('\n').filter((line) => !ownFrames.test(line));
  title.stack = lines?.join('\n').replace(/^\s*\n/, '');
  return title;
}

/** The call's circumstances, without credentials and personal data. */
export function getErrorExtraData(response: ApiFailure): Record<string, unknown> {
  const { response: answer, request } = underlying(response);
  const extra = {
    response: { data: answer?.data, status: answer?.status, headers: answer?.headers },
    request: {
      url: request?.responseURL,
      method: request?.method,
      headers: answer?.config?.headers,
      payload: parsePayload(answer?.config?.data),
    },
  };
  return redactPrivateData(extra) as Record<string, unknown>;
}

function parsePayload(data: unknown): unknown {
  if (typeof data !== 'string') return data ?? null;
  try {
    return JSON.parse(data);
  } catch {
    return data;
  }
}
