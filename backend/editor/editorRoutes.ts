import type { Controls } from '../control/Controls';
import { Router } from '../http/Router';
import type { Accounts } from '../shop/Accounts';
import type { State } from '../state/State';
import type { Uploads } from '../storage/Uploads';
import { catalogueRoutes } from './catalogueRoutes';
import { projectRoutes } from './projectRoutes';

/** The editor's back end. All its paths end in "/"; the router doesn't mind. */
export function editorRoutes(state: State, accounts: Accounts, controls: Controls, uploads: Uploads): Router {
  return new Router()
    .mount('/editor', catalogueRoutes(controls))
    .mount('/editor', projectRoutes(state, accounts, uploads));
}
