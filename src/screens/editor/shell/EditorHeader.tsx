/*
 * Builds the header options for the first screen of the pages from the editor's mode and product
 * group. For the tab photobook, title and cart button are passed as render functions around two
 * observers, which read the stores themselves, so a new page count redraws the title without new
 * options. Whether there is a way back depends on useWayToCart.
 */
import type { NativeStackNavigationOptions } from 'expo-router';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { EditorMode } from '@/common/EditorMode';
import { OfferProductGroup } from '@/common/OfferProductGroup';
import { t } from '@/i18n/t';
import { useStores } from '@/stores/useStores';
import { Button } from '@/ui/components/controls/Button';
import { Icon } from '@/ui/components/pictures/Icon';
import { BodySmallNormal, H1 } from '@/ui/components/text/Typography';
import { HeaderBackButtonForNestedStackFirstScreen } from '@/ui/navigation/HeaderBackButtonForNestedStackFirstScreen';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { useSubmitOrder } from './useSubmitOrder';
import { useWayToCart } from './useWayToCart';

/** Of the first screen of the open project. For observers. */
export function useEditorHeader(): NativeStackNavigationOptions {
  const { mode, editorProductGroup } = useStores().editorStore;
  const goToCart = useWayToCart();
  // Two independent choices are merged here. A project edited from the cart for which useWayToCart
  // gives no way, such as one still waiting there with its pictures, loses both back button and
  // swipe. Otherwise the button receives that way, which is undefined in the other modes.
  return {
    ...(editorProductGroup === OfferProductGroup.TAB_PHOTOBOOK
      ? // The first is what screen readers say.
        { title: t('editor:header.title'), headerTitle: renderTitle, headerRight: renderCartButton }
      : { headerTitle: t('editor:header.title') }),
    ...(mode === EditorMode.EDIT_FROM_CART && !goToCart
      ? { headerBackVisible: false, gestureEnabled: false }
      : { headerLeft: (props) => <HeaderBackButtonForNestedStackFirstScreen {...props} goBack={goToCart} /> }),
  };
}

const TitleWithPages = observer(function TitleWithPages() {
  // Without a presentation the title counts 0 pages.
  const count = useStores().editorStore.presentation?.numberOfPages ?? 0;
  return (
    <View style={{ alignItems: 'center' }}>
      <H1 role="heading">{t('editor:header.title')}</H1>
      <BodySmallNormal>{t('cart:pagesCountTag.text', { count })}</BodySmallNormal>
    </View>
  );
});

/** The tab photobook's editor has no room for one at its foot. */
const CartButton = observer(function CartButton() {
  const { mode } = useStores().editorStore;
  const { submitOrder } = useSubmitOrder();
  const { primary } = useTheme().button;
  // Wrapping submitOrder keeps the press event from arriving as its list of accepted statuses.
  return (
    <Button
      size="small"
      leftIcon={<Icon name="icon_cart" color={primary.text?.color} />}
      accessibilityLabel={t(
        mode === EditorMode.EDIT_FROM_CART ? 'editor:addToCart.title.edit' : 'editor:addToCart.title.new',
      )}
      onPress={() => submitOrder()}
      style={{ width: 'auto' }}
    />
  );
});

// The stack calls them itself, which observers don't allow.
const renderTitle = () => <TitleWithPages />;
const renderCartButton = () => <CartButton />;
