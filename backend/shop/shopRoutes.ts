import type { Controls } from '../control/Controls';
import { type Call, Reply, Router } from '../http/Router';
import type { State } from '../state/State';
import type { Accounts } from './Accounts';
import { accountRoutes } from './accountRoutes';
import { authRoutes } from './authRoutes';
import { cartRoutes } from './cartRoutes';
import { offerRoutes } from './offer/offerRoutes';
import { snakeKeys } from './wire';

/** The shop's back end: offer, accounts and cart. */
export function shopRoutes(accounts: Accounts, state: State, controls: Controls): Router {
  const withToken = new Router()
    .mount('/', offerRoutes(controls))
    .mount('/', accountRoutes(accounts, state))
    .mount('/', cartRoutes(accounts));
  // Public routes take guests, but nobody with a bad token.
  const checkToken = (call: Call) => void accounts.visitor(call);
  return new Router().mount('/', authRoutes(accounts)).mount('/', withToken, checkToken).answering(snakeForm);
}

const snakeForm = (result: unknown) => (result instanceof Reply ? result : snakeKeys(result));
