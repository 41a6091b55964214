import { withLayoutContext } from 'expo-router';
// Not among the package's own exports. It opens an address with other parameters as a screen of its own.
import { stackRouterOverride } from 'expo-router/build/layouts/StackClient';
import { Stack as ScriptStack, StackView } from 'expo-router/js-stack';
import { StackRouter, useLocale, useNavigationBuilder } from 'expo-router/react-navigation';
import { type ComponentProps, type ReactNode, useMemo } from 'react';
import { ScreenInFront } from './ScreenInFront';
import { type StackOptions, toBrowserOptions } from './toBrowserOptions';

type Builder = Parameters<typeof useNavigationBuilder>[1];
type Router = Parameters<typeof stackRouterOverride>[0];

/**
 * Screens below the one that an address names are there for the way back. They would take over its parameters, and
 * then show them in their own addresses. No screen keeps the address itself: the router would take it apart again at
 * every step, even when only the drawer opens.
 */
const browserRouter = (original: Router): Partial<Router> => ({
  ...stackRouterOverride(original),
  getRehydratedState: (state, options) => {
    if (state.stale === false) return original.getRehydratedState(state, options);
    const top = state.routes.length - 1;
    const routes = state.routes.map((route, index) => ({
      ...route,
      path: undefined,
      params: index < top ? undefined : route.params,
    }));
    return original.getRehydratedState({ ...state, routes } as typeof state, options);
  },
});

const screenLayout = ({ children }: { children: ReactNode }) => <ScreenInFront>{children}</ScreenInFront>;

/** The phones' stack doesn't move in a browser. This one takes the same options and slides its screens there too. */
function BrowserStackNavigator(props: Builder) {
  const { direction } = useLocale();
  const { state, describe, descriptors, navigation, NavigationContent } = useNavigationBuilder(StackRouter, {
    ...props,
    screenLayout,
    UNSTABLE_router: browserRouter,
  } as unknown as Builder);

  const translated = useMemo(() => {
    const entries = Object.entries(descriptors).map(([key, descriptor]) => [
      key,
      { ...descriptor, options: toBrowserOptions(descriptor.options as StackOptions) },
    ]);
    return Object.fromEntries(entries) as typeof descriptors;
  }, [descriptors]);
  const view = { state, describe, descriptors: translated, navigation, direction };
  return (
    <NavigationContent>
      <StackView {...(view as unknown as ComponentProps<typeof StackView>)} />
    </NavigationContent>
  );
}

export const Stack = Object.assign(withLayoutContext(BrowserStackNavigator), { Screen: ScriptStack.Screen });
