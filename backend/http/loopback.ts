import type { IncomingMessage } from 'node:http';

export function isLoopbackOrigin(origin: string): boolean {
  return URL.canParse(origin) && ['localhost', '127.0.0.1', '[::1]'].includes(new URL(origin).hostname);
}

/** True for calls from this machine that no foreign web page has made. */
export function isFromThisMachine(request: IncomingMessage): boolean {
  const address = request.socket.remoteAddress ?? '';
  const origin = request.headers.origin;
  return /^(::1$|(::ffff:)?127\.)/.test(address) && (!origin || isLoopbackOrigin(origin));
}
