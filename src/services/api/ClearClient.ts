import { endStandstill } from '@/common/endStandstill';
import { createHttpClient, type HttpRequestConfig } from '@/platform/http';
import type { ApiResponse } from './ApiResponse';
import { toFailure, toSuccess } from './toApiResponse';

/** Sends what the caller gives to absolute addresses, without anything of the app's own. */
export class ClearClient {
  private readonly http = createHttpClient();

  async request<Data>(config: HttpRequestConfig): Promise<ApiResponse<Data>> {
    try {
      const response = await endStandstill((onDownloadProgress, signal) =>
        this.http.request<Data>({ ...config, onDownloadProgress, signal }),
      );
      return toSuccess(response, response.data);
    } catch (error) {
      return toFailure(error, (data) => data);
    }
  }
}
