import { DrawerRouter, type DrawerRouterOptions } from 'expo-router/react-navigation';

export interface DrawerGuard {
  readonly authStore: { readonly isSignedIn: boolean };
  /** Route names that only a signed-in person can enter. */
  readonly protectedRoutes: readonly string[];
  /** Leads to the sign-in, which comes back to the route. Called while a state is computed, so it must not act at once. */
  readonly onRefused: (routeName: string) => void;
}

type Router = ReturnType<typeof DrawerRouter>;

/** The standard drawer router behind a check of who may enter, wherever the wish comes from. */
export function CustomDrawerRouter({
  authStore,
  protectedRoutes,
  onRefused,
  ...options
}: DrawerRouterOptions & DrawerGuard): Router {
  const router = DrawerRouter(options);
  const isRefused = (name: unknown): name is string =>
    !authStore.isSignedIn && typeof name === 'string' && protectedRoutes.includes(name);

  return {
    ...router,
    getStateForAction(state, action, config) {
      const { payload } = action as { payload?: { name?: unknown } };
      if (isRefused(payload?.name)) {
        onRefused(payload.name);
        return state;
      }
      // Sections lie side by side: whoever dismisses screens on the way to another one only has to go there.
      const isDismissal = (action.type as string) === 'POP_TO';
      const step = isDismissal ? ({ ...action, type: 'JUMP_TO' } as typeof action) : action;
      return router.getStateForAction(state, step, config);
    },
    /** An address that was opened directly, or a page that was loaded again. */
    getRehydratedState(partialState, config) {
      const { routes, index = routes.length - 1 } = partialState;
      const name = routes[index]?.name;
      if (!isRefused(name)) return router.getRehydratedState(partialState, config);
      onRefused(name);
      return router.getInitialState(config);
    },
  };
}
