import { type Call, Refusal, Reply, Router } from '../http/Router';
import type { Accounts } from '../shop/Accounts';
import type { Carts } from '../shop/cart/Carts';
import type { State } from '../state/State';
import type { Controls, Staged } from './Controls';
import { listSaves, savesPage } from './saves';

const help = `Test controls of the local back end. Bodies are JSON.

GET  /control/health
POST /control/reset                 everything as after a first start
POST /control/settings              any of: tokenLife, refreshGrace (seconds), delay (ms before every answer),
                                    requiredVersion, recommendedVersion, autoCreations (a list, or "sample"),
                                    express ("kept", "changed", "gone": asked before an express order is paid),
                                    exclusion (a text that keeps every cart from being ordered)
POST /control/next                  prepares the next answer: path (its beginning, without "?"), method, status
                                    (0 = connection lost), body, delay (ms), times; isAfterWork: the call does its work
                                    first; cutAfter: the connection breaks after so many bytes of the call's body
POST /control/revoke                email, token: "access" or "refresh"
POST /control/remove-account        email
POST /control/web-order             email: puts something into the cart that was bought on the shop's web pages
POST /control/purchases             email, count: so many orders in the history, in place of those that are there; the
                                    newest waits for its payment; isExpress: all come by the express courier

GET  /control/saves                 what the editor saved, newest first: as a page, or as JSON for other callers
POST /control/clear-photos          project: opening it empties all photo slots until it is saved again
POST /control/forget-project        project: gone from the editor's back end

Some answers to prepare:
  an upload refused with a reason   {"path": "/storage/uploads", "status": 400, "body": "<Message>Too late.</Message>"}
  a save whose answer gets lost     {"path": "/editor/api/editor/projects", "status": 0, "isAfterWork": true}
  too few parameter sets            {"path": "/editor/api/editor/project-params", "status": 200, "body": []}
  one picture that comes late       {"path": "/storage/media/clipart/clip-sun", "delay": 3000}
`;

const settings = [
  'tokenLife',
  'refreshGrace',
  'delay',
  'requiredVersion',
  'recommendedVersion',
  'autoCreations',
  'express',
  'exclusion',
] as const;

/** The switches that tests use to bring the app into rare situations. */
export function controlRoutes(controls: Controls, accounts: Accounts, carts: Carts, state: State): Router {
  const accountNamed = (body: unknown) => {
    const { email = '' } = (body ?? {}) as { email?: string };
    const account = accounts.byEmail(email);
    if (!account) throw new Refusal(404, { error: `No account has the address "${email}".` });
    return account;
  };
  const projectNamed = ({ body }: Call) => {
    const { project: id = '' } = (body ?? {}) as { project?: string };
    if (!Object.hasOwn(state.data.projects, id)) throw new Refusal(404, { error: `There is no project "${id}".` });
    return state.data.projects[id]!;
  };
  return new Router()
    .on('GET /', () => new Reply(200, help, { 'content-type': 'text/plain; charset=utf-8' }))
    .on('GET /health', () => ({ ok: true }))
    .on('POST /reset', () => {
      controls.reset();
      state.reset();
    })
    .on('POST /settings', ({ body }) => {
      const wanted = (body ?? {}) as Partial<Record<(typeof settings)[number], unknown>>;
      const unknown = Object.keys(wanted).filter((key) => !settings.some((setting) => setting === key));
      if (unknown.length) throw new Refusal(400, { error: `Unknown settings: ${unknown.join(', ')}` });
      Object.assign(controls, wanted);
    })
    .on('POST /next', ({ body }) => {
      const answer = body as Staged | undefined;
      if (!answer?.path) throw new Refusal(400, { error: 'The key "path" is missing.' });
      controls.stage(answer);
    })
    .on('POST /revoke', ({ body }) => {
      const { token } = (body ?? {}) as { token?: string };
      if (token !== 'access' && token !== 'refresh')
        throw new Refusal(400, { error: '"token" is "access" or "refresh".' });
      accounts.revoke(accountNamed(body), token);
    })
    .on('POST /remove-account', ({ body }) => accounts.remove(accountNamed(body)))
    .on('POST /web-order', ({ body }) => carts.addWebOrder(accountNamed(body)))
    .on('POST /purchases', ({ body }) => {
      const { count, isExpress = false } = (body ?? {}) as { count?: number; isExpress?: boolean };
      carts.fillHistory(accountNamed(body), Math.min(Number(count) || 0, 1000), isExpress);
    })
    .on('GET /saves', (call) => {
      const saves = listSaves(state.data);
      return call.header('accept').includes('text/html') ? Reply.html(savesPage(saves)) : saves;
    })
    .on('POST /clear-photos', (call) => {
      const project = projectNamed(call);
      state.change(() => (project.save = { ...project.save, clearPhotosRequired: true }));
    })
    .on('POST /forget-project', (call) => {
      const { id } = projectNamed(call);
      state.change((data) => {
        delete data.projects[id];
        data.photos = Object.fromEntries(Object.entries(data.photos).filter(([, photo]) => photo.projectId !== id));
      });
    });
}
