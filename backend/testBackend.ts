import { mkdtempSync, rmSync } from 'node:fs';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { type BackendOptions, createBackend } from './createBackend';

interface Answer<Body> {
  status: number;
  body: Body;
}

export const annaSignIn = { email: 'anna@example.com', password: 'sunflower' };

/** Speaks to a running back end as an app would. */
export function connectTo(origin: string) {
  async function send<Body>(
    method: string,
    path: string,
    body?: unknown,
    headers: Record<string, string> = {},
  ): Promise<Answer<Body>> {
    const response = await fetch(origin + path, {
      method,
      headers: { 'content-type': 'application/json', ...headers },
      ...(body !== undefined && { body: JSON.stringify(body) }),
    });
    const text = await response.text();
    return {
      status: response.status,
      body: (response.headers.get('content-type')?.includes('json') ? JSON.parse(text) : text) as Body,
    };
  }
  return {
    send,
    control: (operation: string, body: unknown = {}) => send('POST', `/control/${operation}`, body),
    /** The headers of somebody who is signed in. */
    async signIn(account = annaSignIn) {
      const { body } = await send<{ access_token: string }>('POST', '/shop/auth/login', account);
      return withToken(body.access_token);
    },
  };
}
export type BackendClient = ReturnType<typeof connectTo>;

/** A back end of its own for one test file, on a port that is free. */
export async function startTestBackend(options: Omit<BackendOptions, 'stateFolder'> = {}) {
  const stateFolder = mkdtempSync(join(tmpdir(), 'backend-'));
  const server = createBackend({ stateFolder, ...options });
  // The process that asks is often this one, and long busy: the end of an idle connection would meet its next request.
  server.keepAliveTimeout = 0;
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  const origin = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
  return {
    origin,
    stateFolder,
    ...connectTo(origin),
    stop: async () => {
      await new Promise((resolve) => {
        server.close(resolve);
        server.closeAllConnections();
      });
      rmSync(stateFolder, { recursive: true, force: true });
    },
  };
}

export const withToken = (token: string) => ({ authorization: `Bearer ${token}`, 'x-auth-method': 'JWT' });
