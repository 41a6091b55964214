import type { Controls } from '../control/Controls';
import { type Call, Reply, Router } from '../http/Router';
import type { State } from '../state/State';
import type { Accounts } from './Accounts';
import { accountRoutes } from './accountRoutes';
import { authRoutes } from './authRoutes';
import type { Carts } from './cart/Carts';
import { cartRoutes } from './cart/cartRoutes';
import { checkoutRoutes } from './cart/checkoutRoutes';
import type { PaymentGates } from './cart/PaymentGates';
import { offerRoutes } from './offer/offerRoutes';
import { snakeKeys } from './wire';

/** The shop's back end: offer, accounts and cart. */
interface ShopParts {
  accounts: Accounts;
  carts: Carts;
  gates: PaymentGates;
  state: State;
  controls: Controls;
}

export function shopRoutes({ accounts, carts, gates, state, controls }: ShopParts): Router {
  const withToken = new Router()
    .mount('/', offerRoutes(controls))
    .mount('/', accountRoutes(accounts, state))
    .mount('/', cartRoutes(accounts, carts, state, controls))
    .mount('/', checkoutRoutes(accounts, carts, state, gates, controls));
  // Public routes take guests, but nobody with a bad token.
  const checkToken = (call: Call) => void accounts.visitor(call);
  return new Router().mount('/', authRoutes(accounts)).mount('/', withToken, checkToken).answering(snakeForm);
}

const snakeForm = (result: unknown) => (result instanceof Reply ? result : snakeKeys(result));
