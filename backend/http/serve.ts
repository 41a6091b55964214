import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http';
import { gzipSync } from 'node:zlib';
import { isLoopbackOrigin, isWelcome } from './loopback';
import { type Call, Refusal, Reply, type Router } from './Router';

/** In bytes. */
const largestBody = 200e6;

/** What becomes of a call in place of its own answer. */
export interface Interruption {
  reply: Reply | 'lost';
  /** The route does its work all the same. */
  isAfterWork: boolean;
  /** How many bytes of the body arrive before the connection breaks. */
  cutAfter?: number;
}

/** Lets test controls hold a call back, and replace or lose its answer. */
export type Interceptor = (method: string, path: string) => Promise<Interruption | undefined>;

/** The HTTP server around the routes: bodies, cross-origin calls from the dev server, refusals, JSON. */
export function serve(router: Router, intercept: Interceptor): Server {
  return createServer((request, response) => {
    answer(router, intercept, request, response).catch((error: unknown) => {
      // Without the query, which may hold secrets.
      console.error(`${request.method} ${request.url?.split('?')[0]}`, error);
      if (response.headersSent) response.destroy();
      else send(request, response, json(500, { error: 'The local back end failed; its log says why.' }));
    });
  });
}

async function answer(router: Router, intercept: Interceptor, request: IncomingMessage, response: ServerResponse) {
  const method = request.method ?? 'GET';
  const origin = request.headers.origin;
  // Joined as text, because the path "//host" would count as another host.
  const address = `http://${request.headers.host ?? 'localhost'}${request.url}`;
  if (!URL.canParse(address)) {
    send(request, response, json(400, { error: 'The address is not readable.' }));
    return;
  }
  const url = new URL(address);
  if (!isWelcome(method, url, origin)) {
    send(request, response, json(403, { error: 'Other web sites have no business here.' }));
    return;
  }
  // Also without an origin: a browser must not take a picture that it kept from such a call for a cross-origin one.
  response.setHeader('vary', 'origin');
  if (origin && isLoopbackOrigin(origin)) {
    response.setHeader('access-control-allow-origin', origin);
    response.setHeader('access-control-expose-headers', '*');
    if (method === 'OPTIONS') {
      response.setHeader('access-control-allow-methods', 'GET, HEAD, POST, PUT, PATCH, DELETE');
      response.setHeader('access-control-allow-headers', request.headers['access-control-request-headers'] ?? '');
      response.setHeader('access-control-max-age', '600');
    }
  }
  // Never for the routes: any web site can make a browser ask.
  if (method === 'OPTIONS') {
    response.writeHead(204).end();
    return;
  }
  const interruption = await intercept(method, url.pathname);
  if (interruption?.cutAfter !== undefined) await receiveBytes(request, interruption.cutAfter);
  const isRun = !interruption || (interruption.isAfterWork && interruption.cutAfter === undefined);
  const own = isRun ? await run(router, method, url, request, response) : undefined;
  const reply = interruption?.reply ?? own;
  if (reply === 'lost') response.destroy();
  else if (reply && !response.headersSent) send(request, response, reply);
}

async function receiveBytes(request: IncomingMessage, count: number): Promise<void> {
  let size = 0;
  for await (const chunk of request as AsyncIterable<Buffer>) {
    size += chunk.length;
    if (size >= count) return;
  }
}

async function run(router: Router, method: string, url: URL, request: IncomingMessage, response: ServerResponse) {
  try {
    const route = router.find(method === 'HEAD' ? 'GET' : method, url.pathname);
    if (!route) return json(404, { error: `Nothing answers ${method} ${url.pathname}.` });
    const raw = await readBody(request);
    const call: Call = {
      method,
      url,
      params: route.params,
      header: (name) => String(request.headers[name] ?? ''),
      body: parseBody(request, raw),
      raw,
      origin: url.origin,
      request,
      response,
    };
    const result = await route.handler(call);
    return result instanceof Reply ? result : json(200, result ?? {});
  } catch (error) {
    if (error instanceof Refusal) return json(error.status, error.body);
    throw error;
  }
}

async function readBody(request: IncomingMessage): Promise<Buffer> {
  const chunks: Buffer[] = [];
  let size = 0;
  for await (const chunk of request as AsyncIterable<Buffer>) {
    size += chunk.length;
    if (size <= largestBody) chunks.push(chunk);
  }
  // Only now: a caller that is still sending would see a lost connection instead of the refusal.
  if (size > largestBody) throw new Refusal(413, { error: 'The body is too large.' });
  return Buffer.concat(chunks);
}

/** Calls without a body may still name JSON as their content type. */
function parseBody(request: IncomingMessage, raw: Buffer): unknown {
  if (!raw.length || !request.headers['content-type']?.includes('json')) return undefined;
  try {
    return JSON.parse(raw.toString('utf8'));
  } catch {
    throw new Refusal(400, { error: 'The body is not JSON.' });
  }
}

const json = (status: number, value: unknown) =>
  new Reply(status, JSON.stringify(value), { 'content-type': 'application/json', 'cache-control': 'no-store' });

function send(request: IncomingMessage, response: ServerResponse, reply: Reply) {
  let body = Buffer.from(reply.body);
  const headers: Record<string, string> = { ...reply.headers };
  const isText = /json|text|svg/.test(headers['content-type'] ?? '');
  // Files come with an etag, and compressed already when the caller takes that.
  if (isText && body.length > 1024 && !headers.etag && accepts(request, 'gzip')) {
    body = gzipSync(body);
    headers['content-encoding'] = 'gzip';
  }
  if (reply.status !== 204 && reply.status !== 304) headers['content-length'] = String(body.length);
  response.writeHead(reply.status, headers);
  response.end(request.method === 'HEAD' ? undefined : body);
}

export const accepts = (request: IncomingMessage, encoding: string) =>
  String(request.headers['accept-encoding'] ?? '').includes(encoding);
