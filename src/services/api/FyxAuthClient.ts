import { endStandstill } from '@/common/endStandstill';
import { compressionHeaders, createHttpClient, type HttpRequestConfig, type HttpResponse } from '@/platform/http';
import { device } from '@/platform/device';
import { Env } from '@/services/config/Env';
import { RegionConfig } from '@/services/config/RegionConfig';
import type { ApiResponse } from './ApiResponse';
import { camelizeKeys } from './camelizeKeys';
import { toFailure, toSuccess } from './toApiResponse';

/** What a call of the shop says; its headers are the client's own affair. */
export interface FyxRequest extends Pick<HttpRequestConfig, 'method' | 'url' | 'data'> {
  /** Calls the request off. */
  readonly signal?: AbortSignal;
  readonly headers?: Readonly<Record<string, string>>;
}

/** Calls of the shop that need nobody to be signed in, the renewal of the token among them. */
export class FyxAuthClient {
  private readonly http = createHttpClient({
    baseURL: Env.FYX_API_URL,
    headers: {
      'Content-Type': 'application/json',
      ...compressionHeaders,
      Accept: 'application/json',
      Version: device.appVersion,
      Platform: 'android',
    },
  });

  async request<Data>(config: FyxRequest): Promise<ApiResponse<Data>> {
    try {
      const response = await this.send(config);
      return toSuccess(response, camelizeKeys(response.data) as Data);
    } catch (error) {
      return toFailure(error, camelizeKeys);
    }
  }

  /** The region may have changed since the client was made. */
  protected send(config: FyxRequest): Promise<HttpResponse> {
    const headers = { ...config.headers, Domain: RegionConfig.domain };
    return endStandstill(
      (onDownloadProgress, signal) => this.http.request({ ...config, headers, onDownloadProgress, signal }),
      config.signal,
    );
  }
}
