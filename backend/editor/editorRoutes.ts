import type { Controls } from '../control/Controls';
import { Router } from '../http/Router';

/** The editor's back end. All its paths end in "/"; the router doesn't mind. */
export function editorRoutes(controls: Controls): Router {
  return new Router().on('GET /editor/mobile-apps/:flavor', () => ({
    requiredVersion: controls.requiredVersion,
    recommendedVersion: controls.recommendedVersion,
  }));
}
