import {
  compressionHeaders,
  createHttpClient,
  HttpClientError,
  type HttpRequestConfig,
  type HttpResponse,
} from '@/platform/http';
import { device } from '@/platform/device';
import { Env } from '@/services/config/Env';
import { RegionConfig } from '@/services/config/RegionConfig';
import { type ApiErrorBody, type ApiFailure, ApiProblem, type ApiResponse, type ApiSuccess } from './ApiResponse';
import { camelizeKeys } from './camelizeKeys';
import { HttpUtil } from './HttpUtil';
import { type RefreshTokenMethod, TokenRenewal, type TokenStorage } from './TokenRenewal';

/** What a call of the shop says; its headers are the client's own affair. */
export interface FyxRequest extends Pick<HttpRequestConfig, 'method' | 'url' | 'data' | 'signal'> {
  readonly headers?: Readonly<Record<string, string>>;
}

const success = <Data>({ status, headers, config }: HttpResponse, data: Data): ApiSuccess<Data> => ({
  ok: true,
  problem: null,
  status,
  headers,
  config,
  data,
});

function failure(error: unknown, convert: (data: unknown) => unknown): ApiFailure {
  const record = HttpUtil.convertHttpErrorToApiProblem(error);
  if (!HttpUtil.isHttpError(error)) return record;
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

/** Sends what the caller gives to absolute addresses, without anything of the app's own. */
export class ClearClient {
  private readonly http = createHttpClient();

  async request<Data>(config: HttpRequestConfig): Promise<ApiResponse<Data>> {
    try {
      const response = await this.http.request<Data>(config);
      return success(response, response.data);
    } catch (error) {
      return failure(error, (data) => data);
    }
  }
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
      return success(response, camelizeKeys(response.data) as Data);
    } catch (error) {
      return failure(error, camelizeKeys);
    }
  }

  /** The region may have changed since the client was made. */
  protected send(config: FyxRequest): Promise<HttpResponse> {
    return this.http.request({ ...config, headers: { ...config.headers, Domain: RegionConfig.domain } });
  }
}

interface CallLog {
  logFyxApiCall(response: HttpResponse): void;
}

/** Calls of the shop with the signed-in person's credentials, which it keeps fresh by itself. */
export class FyxClient extends FyxAuthClient {
  private session: { readonly storage: TokenStorage; readonly renewal: TokenRenewal } | undefined;

  constructor(private readonly callLog: CallLog) {
    super();
  }

  setup(refreshToken: RefreshTokenMethod, storage: TokenStorage): void {
    this.session = { storage, renewal: new TokenRenewal(refreshToken, storage) };
  }

  override async request<Data>(config: FyxRequest): Promise<ApiResponse<Data>> {
    if (!this.session) throw new Error('HttpApiService not setup');
    await this.session.renewal.renewBeforeEnd();
    return this.requestWithToken(this.session, config, true);
  }

  private async requestWithToken<Data>(
    session: NonNullable<FyxClient['session']>,
    config: FyxRequest,
    mayRepeat: boolean,
  ): Promise<ApiResponse<Data>> {
    const { storage, renewal } = session;
    if (!(await renewal.waitForRecovery())) return cancelled;

    const token = storage.getAuthToken();
    const credentials: Record<string, string> = token
      ? { 'x-auth-method': 'JWT', Authorization: `Bearer ${token.accessToken}` }
      : {};
    const response = await super.request<Data>({ ...config, headers: { ...config.headers, ...credentials } });
    if (response.ok || response.status !== 401 || !mayRepeat) return response;
    return (await renewal.recover(token)) ? this.requestWithToken(session, config, false) : response;
  }

  protected override async send(config: FyxRequest): Promise<HttpResponse> {
    const response = await super.send(config);
    this.callLog.logFyxApiCall(response);
    return response;
  }
}

const cancelled: ApiFailure = {
  ok: false,
  problem: ApiProblem.CANCEL_ERROR,
  originalError: new HttpClientError('Request call failed'),
};
