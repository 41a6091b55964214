import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { View } from 'react-native';
import { LoadingState } from '@/common/LoadingState';
import { t } from '@/i18n/t';
import { useStores } from '@/stores/useStores';
import { GrayIcon } from '@/ui/components/pictures/GrayIcon';
import { NoteBold } from '@/ui/components/text/Typography';
import { TouchableLink } from '@/ui/navigation/TouchableLink';
import { useTheme } from '@/ui/theme/ThemeProvider';

/** Leads to the cart and shows how many orders lie in it. */
export const HeaderCartButton = observer(function HeaderCartButton() {
  const { cartStore, userStore } = useStores();
  const { color, button } = useTheme();
  const { user } = userStore;
  const count = cartStore.allOrders.length;

  useEffect(() => {
    if (user && cartStore.fetchCartLoadingState !== LoadingState.LOADING) void cartStore.fetchCart();
  }, [cartStore, user]);

  return (
    <TouchableLink href="/cart" accessibilityLabel={t('common:headerCartButton.accessibilityLabel')}>
      <GrayIcon source="icon_cart" size={32} />
      {count > 0 ? (
        <View
          style={{
            position: 'absolute',
            right: 0,
            bottom: 0,
            minWidth: 14,
            height: 14,
            borderRadius: 8,
            paddingLeft: 4.5,
            paddingRight: 4,
            alignItems: 'center',
            justifyContent: 'center',
            backgroundColor: color.brand[100],
          }}
        >
          <NoteBold style={{ color: button.primary.text.color }}>{count}</NoteBold>
        </View>
      ) : null}
    </TouchableLink>
  );
});
