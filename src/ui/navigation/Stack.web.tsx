import { withLayoutContext } from 'expo-router';
// Not among the package's own exports. It opens an address with other parameters as a screen of its own.
import { stackRouterOverride } from 'expo-router/build/layouts/StackClient';
import { Stack as ScriptStack, StackView } from 'expo-router/js-stack';
import { StackRouter, useLocale, useNavigationBuilder } from 'expo-router/react-navigation';
import { type ComponentProps, createContext, memo, type ReactNode, use, useState } from 'react';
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

type Built = ReturnType<typeof useNavigationBuilder>;
type Descriptors = Built['descriptors'];

const Latest = createContext<Descriptors>({});

/** One that is on its way out is no longer among the latest, and stays as it was shown last. */
function Scene({ id }: { id: string }) {
  const latest = use(Latest)[id];
  const [shown, setShown] = useState(latest);
  if (latest && latest !== shown) setShown(latest);
  return shown?.render();
}

/**
 * A screen that is closed while its stack is out of sight is gone at once. Otherwise it would wait there, and slide away
 * before whoever comes back: an order that is long paid, with the button that places it.
 */
class StackInSight extends StackView {
  static override getDerivedStateFromProps(...[props, state]: Parameters<typeof StackView.getDerivedStateFromProps>) {
    const still = { previousState: undefined, openingRouteKeys: [], closingRouteKeys: [], replacingRouteKeys: [] };
    return super.getDerivedStateFromProps(props, props.navigation.isFocused() ? state : { ...state, ...still });
  }
}

interface FrameProps extends Pick<Built, 'state' | 'describe' | 'descriptors' | 'navigation'> {
  direction: ReturnType<typeof useLocale>['direction'];
}

/**
 * The cards and headers around the screens. Every step inside a screen, like the opening of the drawer, passes through
 * the stacks above it; they need not be drawn again for it.
 */
const Frame = memo(function Frame({ descriptors, ...props }: FrameProps) {
  const translated = Object.entries(descriptors).map(([key, descriptor]) => [
    key,
    {
      ...descriptor,
      options: toBrowserOptions(descriptor.options as StackOptions),
      render: () => <Scene id={key} />,
    },
  ]);
  const view = { ...props, descriptors: Object.fromEntries(translated) as object };
  return <StackInSight {...(view as unknown as ComponentProps<typeof StackView>)} />;
}, looksTheSame);

function looksTheSame(a: FrameProps, b: FrameProps): boolean {
  const isSameRoute = (route: FrameProps['state']['routes'][number], index: number) => {
    const before = a.state.routes[index];
    return before?.key === route.key && before.params === route.params;
  };
  return (
    a.navigation === b.navigation &&
    a.direction === b.direction &&
    a.state.index === b.state.index &&
    a.state.routes.length === b.state.routes.length &&
    b.state.routes.every(isSameRoute) &&
    Object.entries(b.descriptors).every(([key, { options }]) => hasSameValues(a.descriptors[key]?.options, options))
  );
}

const hasSameValues = (a: object = {}, b: object) =>
  Object.keys(a).length === Object.keys(b).length &&
  Object.entries(b).every(([key, value]) => Reflect.get(a, key) === value);

/** The phones' stack doesn't move in a browser. This one takes the same options and slides its screens there too. */
function BrowserStackNavigator(props: Builder) {
  const { direction } = useLocale();
  const { NavigationContent, descriptors, ...built } = useNavigationBuilder(StackRouter, {
    ...props,
    screenLayout,
    UNSTABLE_router: browserRouter,
  } as unknown as Builder);
  return (
    <NavigationContent>
      <Latest value={descriptors}>
        <Frame {...built} descriptors={descriptors} direction={direction} />
      </Latest>
    </NavigationContent>
  );
}

export const Stack = Object.assign(withLayoutContext(BrowserStackNavigator), { Screen: ScriptStack.Screen });
