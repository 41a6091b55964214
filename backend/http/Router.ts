import type { IncomingMessage, ServerResponse } from 'node:http';

/** One request as the routes see it. `body` is the parsed JSON, or undefined when the request had none. */
export interface Call {
  method: string;
  url: URL;
  /** The values of the ":name" and "*" parts of the route's path. */
  params: Record<string, string>;
  header: (this: void, name: string) => string;
  body: unknown;
  raw: Buffer;
  /** Where the caller reached this server; addresses inside answers start with it. */
  origin: string;
  request: IncomingMessage;
  response: ServerResponse;
}

/** What a route returns: a JSON value, or a `Reply` for everything else. */
export class Reply {
  constructor(
    readonly status: number,
    readonly body: Buffer | string = '',
    readonly headers: Record<string, string> = {},
  ) {}

  static html(text: string, status = 200): Reply {
    return new Reply(status, text, { 'content-type': 'text/html; charset=utf-8', 'cache-control': 'no-cache' });
  }
}

/** Thrown by a route that refuses a call; the body goes out as it is. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    readonly body: object,
  ) {
    super(`refused with ${status}`);
  }
}

/** The call's JSON object. Its fields are what the app sends; routes check those that could do harm. */
export function fieldsOf<Fields extends object>({ body }: Call): Fields {
  if (typeof body !== 'object' || body === null) throw new Refusal(400, { error: 'The body is missing.' });
  return body as Fields;
}

export type Handler = (call: Call) => unknown;

interface Route {
  method: string;
  parts: string[];
  handler: Handler;
}

const partsOf = (path: string) => path.split('/').filter(Boolean);

function decode(part: string): string {
  try {
    return decodeURIComponent(part);
  } catch {
    throw new Refusal(400, { error: 'The address is not readable.' });
  }
}

/** Routes by method and path. ":name" takes one part of the path, a final "*" the rest. */
export class Router {
  private readonly routes: Route[] = [];

  /** `operation` is the method, a blank and the path: "GET /offer". The method "ANY" takes all. */
  on(operation: string, handler: Handler): this {
    const [method = '', path = ''] = operation.split(' ');
    this.routes.push({ method, parts: partsOf(path), handler });
    return this;
  }

  /** Puts all routes of `router` under `prefix`, each behind `guard` when there is one. */
  mount(prefix: string, router: Router, guard?: (call: Call) => void): this {
    for (const route of router.routes) {
      const handler: Handler = (call) => {
        guard?.(call);
        return route.handler(call);
      };
      this.routes.push({ ...route, parts: [...partsOf(prefix), ...route.parts], handler });
    }
    return this;
  }

  /** Passes what the routes return through `convert`. */
  answering(convert: (result: unknown) => unknown): this {
    for (const route of this.routes) {
      const { handler } = route;
      route.handler = async (call) => convert(await handler(call));
    }
    return this;
  }

  find(method: string, path: string): { handler: Handler; params: Record<string, string> } | undefined {
    const parts = partsOf(path);
    for (const route of this.routes) {
      if (route.method !== method && route.method !== 'ANY') continue;
      const params = match(route.parts, parts);
      if (params) return { handler: route.handler, params };
    }
    return undefined;
  }
}

function match(pattern: string[], parts: string[]): Record<string, string> | undefined {
  const open = pattern.at(-1) === '*';
  if (open ? parts.length < pattern.length - 1 : parts.length !== pattern.length) return undefined;
  const params: Record<string, string> = {};
  for (const [index, expected] of pattern.entries()) {
    const part = parts[index] ?? '';
    if (expected === '*') params['*'] = parts.slice(index).map(decode).join('/');
    else if (expected.startsWith(':')) params[expected.slice(1)] = decode(part);
    else if (expected !== part) return undefined;
  }
  return params;
}
