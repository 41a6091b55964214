import { type HttpClient, type HttpRequest, isHttpClientError } from '@/platform/http';

/** The signed-in person's session at the editor back end. */
export interface EditorSession {
  /** Empty for a guest. Rejects for a signed-in person who gets none. */
  getSessionId(): Promise<string>;
  /** The next `getSessionId` then asks for a new one. */
  forgetSessionId(): void;
}

interface RenewedRequest extends HttpRequest {
  hasNewSession?: boolean;
}

/** Sessions end without notice. A call that is refused for it goes out once more with a new one. */
export function renewEndedSession(client: HttpClient, session: EditorSession): void {
  client.interceptors.response.use(undefined, async (error: unknown) => {
    if (!isHttpClientError(error) || !error.config || error.response?.status !== 401) throw error;
    const request: RenewedRequest = error.config;
    const refusedId = request.headers.get('session-id');
    if (!refusedId || request.hasNewSession) throw error;

    // Another call may have renewed it meanwhile.
    if ((await session.getSessionId()) === refusedId) session.forgetSessionId();
    const again: RenewedRequest = { ...request, hasNewSession: true };
    again.headers.set('session-id', await session.getSessionId());
    return client.request(again);
  });
}
