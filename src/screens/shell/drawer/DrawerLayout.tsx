import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { t } from '@/i18n/t';
import { openAdvert } from '@/screens/shell/redirectSystemPath';
import { isSectionHeld } from '@/screens/shell/useHeldSection';
import { useStores } from '@/stores/useStores';
import { NavigationUtil } from '@/ui/navigation/NavigationUtil';
import { Drawer } from './Drawer';
import { drawerContentRenderProp } from './DrawerContent';
import { useLostOrderAtStart } from './useLostOrderAtStart';

const protectedRoutes = ['cart', 'profile', 'messages', 'purchases'];

export const DrawerLayout = observer(function DrawerLayout() {
  const { configStore, smartStore } = useStores();
  const { isMainNavigatorReady } = configStore;
  const hasAutoCreation = smartStore.autoCreation.autoCreationConfigs.length > 0;
  const isHeld = isSectionHeld.get();
  const leadToLostOrder = useLostOrderAtStart();

  useEffect(() => {
    if (!isMainNavigatorReady) return;
    void leadToLostOrder();
    // The questions lie above the advert's page.
    void openAdvert().then(configStore.initAfterNavigation);
  }, [isMainNavigatorReady, configStore, leadToLostOrder]);

  return (
    <Drawer
      initialRouteName="(offer)"
      protectedRoutes={protectedRoutes}
      drawerContent={drawerContentRenderProp}
      screenOptions={(screen) => ({
        ...NavigationUtil.getDrawerScreenOptions(screen),
        ...(isHeld && { swipeEnabled: false }),
      })}
    >
      <Drawer.Screen name="(offer)" options={{ drawerLabel: t('drawer:offerButton.title') }} />
      <Drawer.Screen name="purchases" options={{ drawerLabel: t('drawer:purchasesButton.title') }} />
      <Drawer.Screen name="my-projects" options={{ drawerLabel: t('drawer:myProjectsButton.title') }} />
      <Drawer.Screen
        name="auto-creation"
        initialParams={{ badge: t('drawer:autoCreationButton.badge') }}
        options={{ drawerLabel: hasAutoCreation ? t('drawer:autoCreationButton.title') : undefined }}
      />
      <Drawer.Screen name="profile" options={{ drawerLabel: t('drawer:profileButton.title') }} />
      <Drawer.Screen name="messages" options={{ drawerLabel: t('drawer:messagesButton.title') }} />
      <Drawer.Screen name="customer-service" options={{ drawerLabel: t('drawer:helpButton.title') }} />
      <Drawer.Screen name="about" options={{ drawerLabel: t('drawer:aboutButton.title') }} />
      <Drawer.Screen name="cart" />
      <Drawer.Screen name="region" />
    </Drawer>
  );
});
