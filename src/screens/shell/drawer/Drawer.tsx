import { withLayoutContext } from 'expo-router';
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

/** The state that is being computed must stand before another navigation; several wishes at once count as one. */
function openSignIn(routeName: string): void {
  clearTimeout(waiting);
  waiting = setTimeout(() => router.navigate({ pathname: '/sign-in', params: { redirect: `/${routeName}` } }), 0);
}

function DrawerNavigator({ protectedRoutes, drawerContent, ...props }: DrawerNavigatorProps) {
  const { authStore } = useStores();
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
