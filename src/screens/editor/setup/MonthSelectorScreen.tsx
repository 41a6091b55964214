/*
 * Lists the months around the attribute's initial value, each as a row that can be chosen. The
 * attribute and the reach of the list come from the route; the values come from the editor store.
 * Without a product family it redirects to the presentation, and with a family that lacks the
 * attribute or its initial value it draws nothing and leaves the failing look-up to report it.
 */
import { Redirect, useLocalSearchParams } from 'expo-router';
import { observer } from 'mobx-react-lite';
import { FlatList, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useStores } from '@/stores/useStores';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { MonthSelectorItem } from './MonthSelectorItem';
import { StepComponentUtil } from './StepComponentUtil';
import { useMissingValue } from './useMissingValue';

/** The months with which a calendar can begin, around the one that was proposed. */
export const MonthSelectorScreen = observer(function MonthSelectorScreen() {
  const { attributeId = '', numberOfNearestMonthsToShow = '0' } = useLocalSearchParams<{
    attributeId?: string;
    numberOfNearestMonthsToShow?: string;
  }>();
  const { productFamily, attributes } = useStores().editorStore;
  const { bottom } = useSafeAreaInsets();
  const [attribute] = productFamily?.getAttributesByIds([attributeId]) ?? [];
  const centre = attribute?.values.find(({ id }) => id === attribute.initialValueId);
  useMissingValue(productFamily !== null && !centre, () =>
    attribute
      ? attributes.getAttributeValue(attribute, attribute.initialValueId)
      : attributes.getSelectedAttributeValue(attributeId),
  );
  if (!productFamily) return <Redirect href="/editor/presentation" />;
  if (!attribute || !centre) return null;

  // The parameter is text: "2" gives two months on either side, five rows in the middle of the
  // list and fewer at its ends. Text that is no number gives 0, and so the centre alone.
  const range = Number.parseInt(numberOfNearestMonthsToShow, 10) || 0;
  return (
    <FlatList
      role="radiogroup"
      data={StepComponentUtil.getAttributeValuesWithinRange(attribute.values, centre, range)}
      keyExtractor={({ id }) => id}
      extraData={attribute.selectedValueId}
      renderItem={({ item }) => (
        <MonthSelectorItem
          attributeId={attributeId}
          selectedValueId={attribute.selectedValueId}
          attributeValue={item}
        />
      )}
      ItemSeparatorComponent={Separator}
      contentContainerStyle={{ paddingHorizontal: 16, paddingBottom: bottom }}
    />
  );
});

/**
 * Kept outside the screen so that the list gets the same component at each drawing and need not
 * mount its separators anew.
 */
const Separator = () => <View style={{ height: 1, backgroundColor: useTheme().color.gray[200] }} />;
