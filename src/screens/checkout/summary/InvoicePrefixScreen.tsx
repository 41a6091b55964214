/*
 * Lists the invoice regions as radio rows and writes the pressed one to the cart's invoice data.
 * Nothing is handed back through the router: the invoice form reacts to the prefix in the store,
 * takes it over and tests its fields again by the new country's rules.
 */
import { observer } from 'mobx-react-lite';
import { FlatList, View } from 'react-native';
import { router } from '@/platform/router';
import { type InvoiceRegion, invoiceRegions } from '@/stores/cart/InvoiceRegions';
import { useStores } from '@/stores/useStores';
import { Icon } from '@/ui/components/pictures/Icon';
import { BodyBold, BodyNormal } from '@/ui/components/text/Typography';
import { Touchable } from '@/ui/components/touch/Touchable';
import { useTheme } from '@/ui/theme/ThemeProvider';

/** The countries whose companies can get an invoice. */
export const InvoicePrefixScreen = observer(function InvoicePrefixScreen() {
  const { cartStore } = useStores();
  const { invoiceData } = cartStore;
  // Also passed to the list as extraData. The data array stays the same when the choice changes,
  // so without it FlatList would have no reason to redraw its rows and move the check mark.
  const { nipPrefix } = invoiceData;
  return (
    <FlatList
      data={invoiceRegions}
      extraData={nipPrefix}
      bounces={false}
      initialNumToRender={invoiceRegions.length}
      keyExtractor={(prefix) => prefix}
      ItemSeparatorComponent={Line}
      renderItem={({ item }) => (
        <PrefixItem
          nipPrefix={item}
          isSelected={item === nipPrefix}
          onPress={() => {
            // Until the invoice is begun, the form takes only the prefix from the store and leaves
            // the other fields fresh.
            cartStore.beginInvoice();
            invoiceData.setNipPrefix(item);
            router.back();
          }}
        />
      )}
    />
  );
});

const Line = () => <View style={{ height: 1, backgroundColor: useTheme().color.gray[200] }} />;

interface PrefixItemProps {
  nipPrefix: InvoiceRegion;
  isSelected: boolean;
  onPress: () => void;
}

function PrefixItem({ nipPrefix, isSelected, onPress }: PrefixItemProps) {
  const { check } = useTheme().color;
  const Name = isSelected ? BodyBold : BodyNormal;
  return (
    <Touchable
      accessibilityLabel={nipPrefix}
      role="radio"
      aria-checked={isSelected}
      onPress={onPress}
      style={{
        flexDirection: 'row',
        alignItems: 'center',
        justifyContent: 'space-between',
        height: 48,
        paddingHorizontal: 16,
      }}
    >
      <Name>{nipPrefix}</Name>
      {isSelected ? <Icon name="icon_check" size={16} color={check[400]} /> : null}
    </Touchable>
  );
}
