// The HTTP client of every back end. Its errors carry `message`, `code`, `response` and `request`.
import axios, { type AxiosInstance, type CreateAxiosDefaults } from 'axios';

export { AxiosError as HttpClientError, isAxiosError as isHttpClientError, isCancel } from 'axios';
export type {
  AxiosInstance as HttpClient,
  AxiosRequestConfig as HttpRequestConfig,
  AxiosResponse as HttpResponse,
  InternalAxiosRequestConfig as HttpRequest,
} from 'axios';

export const createHttpClient = (defaults?: CreateAxiosDefaults): AxiosInstance => axios.create(defaults);

export { compressionHeaders } from './compressionHeaders';
export { unpackBrotli } from './unpackBrotli';
