import { type Call, Refusal, Router } from '../http/Router';
import type { State } from '../state/State';
import type { Accounts } from './Accounts';
import type { Profile } from './accountTypes';
import { messagesOf } from './messages';
import { regionOf } from './regions';

const editable = [
  'firstName',
  'lastName',
  'street',
  'houseNumber',
  'city',
  'postCode',
  'phone',
  'birthDate',
  'newsletterAgreement',
  'eInvoiceAgreement',
] as const satisfies (keyof Profile)[];

/** The signed-in person's own data. */
export function accountRoutes(accounts: Accounts, state: State): Router {
  const update = (call: Call) => {
    const { profile } = accounts.signedIn(call);
    const fields = (call.body ?? {}) as Partial<Profile>;
    for (const key of editable) {
      const value = fields[key];
      const isRight = value === undefined || typeof value === typeof profile[key] || key === 'birthDate';
      if (!isRight) throw new Refusal(422, { error: `"${key}" has the wrong type.` });
    }
    const changes = Object.fromEntries(editable.filter((key) => key in fields).map((key) => [key, fields[key]]));
    state.change(() => Object.assign(profile, changes));
  };
  return new Router()
    .on('GET /auth/me', (call) => accounts.signedIn(call).profile)
    .on('POST /account/update', update)
    .on('PATCH /account/update', update)
    .on('PATCH /account/update-analytics-settings', (call) => {
      const account = accounts.signedIn(call);
      state.change(() => (account.vendorIds = (call.body ?? {}) as Record<string, unknown>));
    })
    .on('POST /account/remove-request', (call) => accounts.remove(accounts.signedIn(call)))
    .on('GET /account/messages', (call) => {
      accounts.signedIn(call);
      return messagesOf(regionOf(call.header('domain')).language, call.origin);
    })
    .on('GET /tarnwell/login', (call) => ({ sessionId: accounts.openEditorSession(accounts.signedIn(call)) }));
}
