import type { Server } from 'node:http';
import { join } from 'node:path';
import { appRoutes } from './app/appRoutes';
import { Controls } from './control/Controls';
import { controlRoutes } from './control/controlRoutes';
import { documentRoutes } from './editor/catalogueRoutes';
import { editorRoutes } from './editor/editorRoutes';
import { gateRoutes } from './gates/gateRoutes';
import { FileFolder } from './http/files';
import { isFromThisMachine } from './http/loopback';
import { type Call, Refusal, Reply, Router } from './http/Router';
import { serve } from './http/serve';
import { pageRoutes } from './pages/pageRoutes';
import { remotePageRoutes } from './remotePage/remotePageRoutes';
import { Accounts, seedAccounts } from './shop/Accounts';
import { Carts } from './shop/cart/Carts';
import { PaymentGates } from './shop/cart/PaymentGates';
import { shopRoutes } from './shop/shopRoutes';
import { State } from './state/State';
import { storageRoutes } from './storage/storageRoutes';
import { Uploads } from './storage/Uploads';
import { vendorRoutes } from './vendors/vendorRoutes';
import { videoRoutes } from './video/videoRoutes';

export interface BackendOptions {
  /** Holds everything that survives a restart. */
  stateFolder: string;
  /** The built browser app, when it is to be served too. */
  appFolder?: string;
  /** Begins anew, with the sample account only. */
  reset?: boolean;
  /** The sample shop lets the app make projects of its own. Most tests are better off without their photo analysis. */
  hasAutoCreations?: boolean;
}

const unknown = () => {
  throw new Refusal(404, { error: 'There is no such operation.' });
};

function onlyThisMachine({ request }: Call): void {
  if (!isFromThisMachine(request)) throw new Refusal(403, { error: 'Test controls answer this machine only.' });
}

/** The shop's access token is for the shop alone; a client that sends it along to others gives it away. */
function refuseShopToken({ header }: Call): void {
  if (header('x-auth-method')) throw new Refusal(400, { error: 'The access token of the shop does not belong here.' });
}

/** Every peer of the app in one server; each stands under a path of its own. */
export function createBackend({ stateFolder, appFolder, reset, hasAutoCreations }: BackendOptions): Server {
  const controls = new Controls(hasAutoCreations ? 'sample' : []);
  const state = new State(stateFolder, seedAccounts, reset);
  const accounts = new Accounts(state, controls);
  const uploads = new Uploads(state);
  const carts = new Carts(state);
  const gates = new PaymentGates();
  const pictures = new FileFolder(join(__dirname, 'pictures'));

  const peers: Record<string, Router> = {
    '/shop': shopRoutes({ accounts, carts, gates, state, controls }),
    // The app has screens of its own under /editor, so only these two paths are taken.
    '/editor/api': editorRoutes(state, accounts, controls, uploads),
    '/editor/documents': documentRoutes(),
    '/storage': storageRoutes(state, uploads, pictures),
    '/gates': gateRoutes(carts, gates),
    '/payment-return': new Router().on('GET /', () => Reply.html('<title>Done</title><p>Go back to the app.')),
    '/pictures': new Router().on('GET /*', (call) => pictures.serve(call, call.params['*'] ?? '')),
    '/pages': pageRoutes(),
    '/remote-page': remotePageRoutes(),
    '/vendors': vendorRoutes(),
    '/vimeo': videoRoutes(),
  };
  const router = new Router();
  router.mount('/control', controlRoutes(controls, accounts, carts, state).on('ANY /*', unknown), onlyThisMachine);
  for (const [path, peer] of Object.entries(peers)) {
    router.mount(path, peer.on('ANY /*', unknown), path === '/shop' ? undefined : refuseShopToken);
  }
  router.mount('/', appRoutes(appFolder));
  return serve(router, (method, path) => controls.intercept(method, path));
}
