import { readFileSync } from 'node:fs';
import { extname, join, resolve } from 'node:path';
import { FileFolder } from '../http/files';
import { Reply, Router } from '../http/Router';

const noApp =
  '<!doctype html><title>Local back end</title><p>The local back end runs. No built app was given: --app DIR';

/** The built browser app. Every path that is no file belongs to the app's own router. */
export function appRoutes(folder: string | undefined): Router {
  if (!folder) return new Router().on('GET /', () => Reply.html(noApp));
  const files = new FileFolder(resolve(folder));
  const page = readFileSync(join(folder, 'index.html'), 'utf8');
  const scripts = [...page.matchAll(/<script src="([^"]+)"/g)].map(([, address]) => address!);
  // A script that is missing shows on the first visit; the other peers work without the app.
  files.prepare(scripts).catch((error: unknown) => console.error('The built app is not complete.', error));
  return new Router().on('GET /*', (call) => {
    const path = call.params['*'] ?? '';
    return files.serve(call, extname(path) ? path : 'index.html');
  });
}
