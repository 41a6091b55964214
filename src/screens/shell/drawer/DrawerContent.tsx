import { type DrawerContentComponentProps, getDrawerStatusFromState } from 'expo-router/drawer';
import { DrawerActions } from 'expo-router/react-navigation';
import { observer } from 'mobx-react-lite';
import { memo, useCallback } from 'react';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { t } from '@/i18n/t';
import { useStores } from '@/stores/useStores';
import { Icon } from '@/ui/components/pictures/Icon';
import { Touchable } from '@/ui/components/touch/Touchable';
import { useTouchPause } from '@/ui/components/touch/useTouchPause';
import { HeaderLogo } from '@/ui/navigation/HeaderLogo';
import { TouchableLink } from '@/ui/navigation/TouchableLink';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { DrawerContentItem } from './DrawerContentItem';
import { RegionLabel } from './RegionLabel';
import { useDrawerGesture } from './useDrawerGesture';

export const drawerContentRenderProp = (props: DrawerContentComponentProps) => <DrawerContent {...props} />;

/** Lists the screens that have a label. */
const DrawerContent = observer(function DrawerContent({ state, descriptors, navigation }: DrawerContentComponentProps) {
  const { user } = useStores().userStore;
  const { color } = useTheme();
  const { top, bottom } = useSafeAreaInsets();
  const close = useCallback(() => navigation.dispatch(DrawerActions.closeDrawer()), [navigation]);
  const isOpen = getDrawerStatusFromState(state) === 'open';
  useTouchPause(isOpen);
  const shown = state.routes[state.index];
  const content = useDrawerGesture({
    isOpen,
    canOpen: (shown && descriptors[shown.key]?.options.swipeEnabled) ?? true,
    setOpen: (willOpen) => navigation.dispatch(willOpen ? DrawerActions.openDrawer() : DrawerActions.closeDrawer()),
  });
  const entries = state.routes.flatMap((route) => {
    const label = descriptors[route.key]?.options.drawerLabel;
    return typeof label === 'string' && label ? [{ route, label }] : [];
  });

  return (
    <View ref={content} style={{ flex: 1, backgroundColor: color.white, paddingTop: top, paddingBottom: bottom + 24 }}>
      <DrawerHeader onClose={close} />
      <ScrollView
        alwaysBounceVertical={false}
        style={{ flex: 1 }}
        contentContainerStyle={{ paddingTop: 40, paddingBottom: 32, gap: 32 }}
      >
        {entries.map(({ route, label }) => (
          <DrawerContentItem
            key={route.key}
            routeName={route.name}
            badge={(route.params as { badge?: string } | undefined)?.badge}
            label={label}
          />
        ))}
        {/* It opens above the drawer, which closes by itself only for its own screens. */}
        {user?.isTester ? <DrawerContentItem routeName="debug" label="Debug Panel" onPress={close} /> : null}
      </ScrollView>
      <RegionLabel />
    </View>
  );
});

/** The drawer renders at each of its moves; this part of it need not. */
const DrawerHeader = memo(function DrawerHeader({ onClose }: { onClose: () => void }) {
  const { color } = useTheme();
  return (
    <View
      style={{
        flexDirection: 'row',
        alignItems: 'center',
        justifyContent: 'space-between',
        paddingHorizontal: 24,
        paddingVertical: 33,
        borderBottomWidth: 1,
        borderBottomColor: color.gray[200],
      }}
    >
      <TouchableLink href="/" accessibilityLabel={t('drawer:logo.accessibilityLabel')} onPress={onClose}>
        <HeaderLogo />
      </TouchableLink>
      <Touchable accessibilityLabel={t('common:close.text')} onPress={onClose}>
        <Icon name="close" size={32} color={color.gray[500]} />
      </Touchable>
    </View>
  );
});
