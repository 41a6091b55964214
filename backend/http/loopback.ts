import type { IncomingMessage } from 'node:http';
import { isIP } from 'node:net';

export function isLoopbackOrigin(origin: string): boolean {
  return URL.canParse(origin) && ['localhost', '127.0.0.1', '[::1]'].includes(new URL(origin).hostname);
}

/**
 * Any web site can have a name of its own lead to this machine, and its pages would then be of our origin: only
 * "localhost" and plain addresses are safe to answer.
 */
export const isSafeHost = (hostname: string) => hostname === 'localhost' || isIP(hostname.replace(/^\[|\]$/g, '')) > 0;

/** True for calls from this machine that no foreign web page has made. */
export function isFromThisMachine(request: IncomingMessage): boolean {
  const address = request.socket.remoteAddress ?? '';
  const origin = request.headers.origin;
  return /^(::1$|(::ffff:)?127\.)/.test(address) && (!origin || isLoopbackOrigin(origin));
}
