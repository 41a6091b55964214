import { compressionHeaders, createHttpClient, type HttpResponse } from '@/platform/http';
import { Env } from '@/services/config/Env';
import { RegionConfig } from '@/services/config/RegionConfig';
import { camelizeKeys } from '@/services/api/camelizeKeys';
import { EditorApiHelper } from './EditorApiHelper';

/** The oldest builds that the editor back end serves, and wants people to use. */
export interface TarnwellAppConfig {
  readonly requiredVersion?: number | string | null;
  readonly recommendedVersion?: number | string | null;
}

/** The client of the editor back end. Unlike the shop's it rejects when a request fails. */
export class HttpYolEditorApi {
  private readonly yolApi = createHttpClient({
    baseURL: `${Env.YOL_API_URL}/api`,
    timeout: EditorApiHelper.timeout,
    headers: {
      ...compressionHeaders,
      Accept: 'application/json',
      'Content-Type': 'application/json',
      'x-version': 'v6',
      'x-requested-with': 'XMLHttpRequest',
      'X-Editor-Type': 'mobile',
    },
  });

  constructor() {
    // Read at every request, since the region may have changed.
    this.yolApi.interceptors.request.use((request) => {
      request.headers.set('x-yol-store-name', RegionConfig.store);
      request.headers.set('Accept-Language', RegionConfig.language);
      return request;
    });
    EditorApiHelper.retryWithoutAnswer(this.yolApi);
  }

  async getTarnwellAppConfig(): Promise<HttpResponse<TarnwellAppConfig>> {
    const response = await this.yolApi.get<unknown>(`/editor/mobile-apps/${Env.FLAVOR}/`);
    return { ...response, data: camelizeKeys(response.data) as TarnwellAppConfig };
  }
}
