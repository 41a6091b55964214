import type { NativeStackNavigationOptions } from 'expo-router';
import type { DrawerNavigationOptions } from 'expo-router/drawer';
import { getFocusedRouteNameFromRoute, type RouteProp } from 'expo-router/react-navigation';
import { t } from '@/i18n/t';
import { NavigationPromises } from '@/platform/navigationPromises';
import { HeaderCloseStackButton } from './HeaderCloseStackButton';

type DrawerRoute = RouteProp<Record<string, object | undefined>, string>;

/** Options that many screens share, and the promises by which one screen waits for another. */
export class NavigationUtil extends NavigationPromises {
  static readonly getDrawerScreenOptions = ({ route }: { route: DrawerRoute }): DrawerNavigationOptions => {
    // Not known before the stack inside has rendered.
    const child = getFocusedRouteNameFromRoute(route);
    return {
      headerShown: false,
      popToTopOnBlur: true,
      drawerType: 'front',
      drawerStyle: { width: '85%' },
      swipeEnabled: child === undefined || child === 'index',
      overlayAccessibilityLabel: t('common:close.text'),
    };
  };

  static readonly confirmationModalScreenOptions: NativeStackNavigationOptions = {
    animation: 'slide_from_bottom',
    presentation: 'containedModal',
    headerLeft: () => null,
    headerRight: (props) => <HeaderCloseStackButton {...props} />,
    headerBackVisible: false,
    headerTitle: '',
  };
}
