import { useNavigation, withLayoutContext } from 'expo-router';
import { Drawer as StandardDrawer, type DrawerNavigationOptions, DrawerView } from 'expo-router/drawer';
import { type DrawerRouterOptions, useNavigationBuilder } from 'expo-router/react-navigation';
import type { ComponentProps } from 'react';
import { router } from '@/platform/router';
import { useStores } from '@/stores/useStores';
import { CustomDrawerRouter } from './CustomDrawerRouter';

type DrawerViewProps = ComponentProps<typeof DrawerView>;

interface DrawerNavigatorProps
  extends DrawerRouterOptions, Omit<DrawerViewProps, 'state' | 'descriptors' | 'navigation' | 'defaultStatus'> {
  protectedRoutes: readonly string[];
  screenOptions?: DrawerNavigationOptions | ((screen: never) => DrawerNavigationOptions);
}

let waiting: ReturnType<typeof setTimeout> | undefined;

function DrawerNavigator({ protectedRoutes, drawerContent, ...props }: DrawerNavigatorProps) {
  const { authStore } = useStores();
  const ownRoute = useNavigation<{ setParams: (params: object) => void }>();
  /** The state that is being computed must stand before another navigation; several wishes at once count as one. */
  const openSignIn = (routeName: string) => {
    clearTimeout(waiting);
    waiting = setTimeout(() => {
      // A wish from outside stands there until it is granted. It would lead back here from wherever the person goes.
      ownRoute.setParams({ screen: undefined });
      router.navigate({ pathname: '/sign-in', params: { redirect: `/${routeName}` } });
    }, 0);
  };
  const { state, descriptors, navigation, NavigationContent } = useNavigationBuilder(CustomDrawerRouter, {
    ...props,
    authStore,
    protectedRoutes,
    onRefused: openSignIn,
  } as never);
  const view = { state, descriptors, navigation, drawerContent, defaultStatus: 'closed' } as unknown as DrawerViewProps;
  return (
    <NavigationContent>
      <DrawerView {...view} />
    </NavigationContent>
  );
}

export const Drawer = Object.assign(withLayoutContext(DrawerNavigator), { Screen: StandardDrawer.Screen });
