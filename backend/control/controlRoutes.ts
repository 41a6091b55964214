import { Refusal, Reply, Router } from '../http/Router';
import type { Accounts } from '../shop/Accounts';
import type { State } from '../state/State';
import type { Controls, Staged } from './Controls';

const help = `Test controls of the local back end. Bodies are JSON.

GET  /control/health
POST /control/reset                 everything as after a first start
POST /control/settings              any of: tokenLife, refreshGrace (seconds), delay (ms before every answer),
                                    requiredVersion, recommendedVersion, autoCreations (a list, or "sample")
POST /control/next                  prepares the next answer: path (its beginning), method, status (0 = connection lost),
                                    body, delay (ms), times
POST /control/revoke                email, token: "access" or "refresh"
POST /control/remove-account        email
`;

const settings = [
  'tokenLife',
  'refreshGrace',
  'delay',
  'requiredVersion',
  'recommendedVersion',
  'autoCreations',
] as const;

/** The switches that tests use to bring the app into rare situations. */
export function controlRoutes(controls: Controls, accounts: Accounts, state: State): Router {
  const accountNamed = (body: unknown) => {
    const { email = '' } = (body ?? {}) as { email?: string };
    const account = accounts.byEmail(email);
    if (!account) throw new Refusal(404, { error: `No account has the address "${email}".` });
    return account;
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
    .on('POST /remove-account', ({ body }) => accounts.remove(accountNamed(body)));
}
