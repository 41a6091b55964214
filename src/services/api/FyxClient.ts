import { HttpClientError, type HttpResponse } from '@/platform/http';
import { type ApiFailure, ApiProblem, type ApiResponse } from './ApiResponse';
import { FyxAuthClient, type FyxRequest } from './FyxAuthClient';
import { type RefreshTokenMethod, TokenRenewal, type TokenStorage } from './TokenRenewal';

const cancelled: ApiFailure = {
  ok: false,
  problem: ApiProblem.CANCEL_ERROR,
  originalError: new HttpClientError('Request call failed'),
};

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
