/*
 * Offers what can be done with an order from the cart: editing its project and removing it. Both
 * close the sheet before they go on, so it isn't left open over the next screen. Orders from the
 * web get no edit row.
 */
import { View } from 'react-native';
import { EditorType } from '@/common/EditorType';
import { t } from '@/i18n/t';
import { router } from '@/platform/router';
import type { Order } from '@/stores/cart/Order';
import { useStores } from '@/stores/useStores';
import { CustomImage } from '@/ui/components/pictures/CustomImage';
import { BodyNormal } from '@/ui/components/text/Typography';
import { Touchable } from '@/ui/components/touch/Touchable';
import type { ImageName } from '@/ui/icons/pictures';

interface CartItemOptionsBottomSheetProps {
  order: Order;
  /** Closes the sheet around it. */
  dismiss: () => void;
}

export function CartItemOptionsBottomSheet({ order, dismiss }: CartItemOptionsBottomSheetProps) {
  const { editorStore } = useStores();
  const edit = async () => {
    dismiss();
    const { uuid, virtualProductHash, productGroup, tarnwellProductId, editorProductGroup } = order;
    // The editor store takes the product apart from the project's uuid, so the fields that
    // describe it are gathered from the order here.
    const product = { virtualProductHash, productGroup, tarnwellProductId, editorProductGroup };
    // The editor is entered once the project has opened. On a false result there is no navigation,
    // and the user stays where they were with the sheet closed.
    if (await editorStore.openCartProject(uuid, product, EditorType.YOL)) router.replace('/editor/presentation');
  };
  // Nothing is removed yet. The confirmation route gets the order's id, not the order, and has to
  // look it up.
  const remove = () => {
    dismiss();
    router.navigate({ pathname: '/cart/remove-project-confirmation', params: { orderId: order.id } });
  };
  return (
    <View style={{ paddingHorizontal: 16, paddingBottom: 16 }}>
      {order.isFromWeb ? null : (
        <OptionRow icon="icon_edit" title={t('cart:editProject.text')} onPress={() => void edit()} />
      )}
      <OptionRow icon="icon_trash" title={t('cart:removeProject.text')} onPress={remove} />
    </View>
  );
}

const OptionRow = ({ icon, title, onPress }: { icon: ImageName; title: string; onPress: () => void }) => (
  <Touchable
    accessibilityLabel={title}
    onPress={onPress}
    style={{ flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 16 }}
  >
    <CustomImage source={icon} style={{ width: 24, height: 24 }} />
    <BodyNormal>{title}</BodyNormal>
  </Touchable>
);
