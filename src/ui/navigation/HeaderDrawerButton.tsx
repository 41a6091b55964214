import { useNavigation } from 'expo-router';
import { DrawerActions } from 'expo-router/react-navigation';
import { t } from '@/i18n/t';
import { GrayIcon } from '@/ui/components/pictures/GrayIcon';
import { Touchable } from '@/ui/components/touch/Touchable';

export function HeaderDrawerButton() {
  const navigation = useNavigation();
  return (
    <Touchable
      accessibilityLabel={t('common:headerDrawerButton.accessibilityLabel')}
      hitSlop={16}
      onPress={() => navigation.dispatch(DrawerActions.toggleDrawer())}
    >
      <GrayIcon source="icon_nav_menu" size={24} />
    </Touchable>
  );
}
