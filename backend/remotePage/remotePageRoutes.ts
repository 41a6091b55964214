import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { Reply, Router } from '../http/Router';

const file = join(__dirname, 'api.html');

/** The page that the app keeps in a hidden web view to bring layouts to the version it applies. */
export function remotePageRoutes(): Router {
  return new Router().on('GET /prod/tools/standaloneWebApi/api.html', () => Reply.html(readFileSync(file, 'utf8')));
}
