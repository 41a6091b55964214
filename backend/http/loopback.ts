import type { IncomingMessage } from 'node:http';
import { isIP } from 'node:net';

export function isLoopbackOrigin(origin: string): boolean {
  return URL.canParse(origin) && ['localhost', '127.0.0.1', '[::1]'].includes(new URL(origin).hostname);
}

/**
 * Whether a call is answered at all. Any web site can have a name of its own lead to this machine, and its pages would
 * then be of our origin: so only "localhost" and plain addresses count. Pages of other origins can't read an answer,
 * and may change nothing.
 */
export function isWelcome(method: string, { hostname, origin }: URL, caller = origin): boolean {
  const isPlain = hostname === 'localhost' || isIP(hostname.replace(/^\[|\]$/g, '')) > 0;
  const isOwnPage = caller === origin || isLoopbackOrigin(caller);
  return isPlain && (isOwnPage || ['GET', 'HEAD', 'OPTIONS'].includes(method));
}

/** True for calls from this machine that no foreign web page has made. */
export function isFromThisMachine(request: IncomingMessage): boolean {
  const address = request.socket.remoteAddress ?? '';
  const origin = request.headers.origin;
  return /^(::1$|(::ffff:)?127\.)/.test(address) && (!origin || isLoopbackOrigin(origin));
}
