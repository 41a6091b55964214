// The HTTP client of every back end. Its errors carry `message`, `code`, `response` and `request`.
import axios, { AxiosError, type AxiosInstance, type AxiosResponse, type CreateAxiosDefaults } from 'axios';

export { AxiosError as HttpClientError, isAxiosError as isHttpClientError, isCancel } from 'axios';
export type {
  AxiosInstance as HttpClient,
  AxiosRequestConfig as HttpRequestConfig,
  AxiosResponse as HttpResponse,
  InternalAxiosRequestConfig as HttpRequest,
} from 'axios';

export function createHttpClient(defaults?: CreateAxiosDefaults): AxiosInstance {
  const client = axios.create(defaults);
  client.interceptors.response.use(requireOwnAnswer);
  return client;
}

/**
 * The back ends answer with JSON, with nothing or with a word such as "OK", which says no more than the status. Networks
 * of hotels and trains put a web page in their place, with the status of a success. Whoever expects another form says so
 * by `responseType`.
 */
function requireOwnAnswer(response: AxiosResponse<unknown>): AxiosResponse {
  const { data, config, request } = response;
  if (config.responseType || typeof data !== 'string') return response;
  if (/^\s*\p{L}*[.!]?\s*$/u.test(data)) return { ...response, data: '' };
  throw new AxiosError('The answer is no JSON', AxiosError.ERR_BAD_RESPONSE, config, request, response);
}

export { compressionHeaders } from './compressionHeaders';
export { unpackBrotli } from './unpackBrotli';
