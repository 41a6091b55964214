import { observer } from 'mobx-react-lite';
import { Fragment } from 'react';
import { View } from 'react-native';
import { LoadingState } from '@/common/LoadingState';
import type { Attribute, AttributeRow } from '@/stores/offer/Attribute';
import { useStores } from '@/stores/useStores';
import { LoadingStateSwitcher } from '@/ui/components/displays/LoadingStateSwitcher';
import { H2 } from '@/ui/components/text/Typography';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { ProductCardSingleAttribute } from './ProductCardSingleAttribute';

interface ProductCardAttributesProps {
  attributes: readonly Attribute[];
  onAttributePress: (row: AttributeRow) => void;
}

/** The lists below a product. They are out of sight while new delivery dates are on their way. */
export const ProductCardAttributes = observer(function ProductCardAttributes({
  attributes,
  onAttributePress,
}: ProductCardAttributesProps) {
  const { productAttributesLoadingState: loadingState } = useStores().offerStore;
  const { gray } = useTheme().color;
  // An express delivery that isn't available leaves nothing but its name.
  const filled = attributes.filter(({ rows }) => rows.length);
  if (!filled.length) return null;
  const isLoading = loadingState === LoadingState.LOADING;

  return (
    <View>
      {/* Unseen lists still hold their place, so that the card doesn't jump. */}
      <View aria-hidden={isLoading} style={{ opacity: isLoading ? 0 : 1, pointerEvents: isLoading ? 'none' : 'auto' }}>
        {filled.map(({ name, rows }, index) => (
          <Fragment key={name}>
            {index ? <View style={{ height: 1, backgroundColor: gray[200] }} /> : null}
            <View style={{ padding: 16, paddingVertical: 24, gap: 20 }}>
              <H2 role="heading">{name}</H2>
              {rows.map((row, rowIndex) => (
                <ProductCardSingleAttribute key={rowIndex} attributeRow={row} onPress={() => onAttributePress(row)} />
              ))}
            </View>
          </Fragment>
        ))}
      </View>
      {/* Near the top, which is in sight. */}
      <View style={{ position: 'absolute', top: 0, left: 0, right: 0, height: 160, pointerEvents: 'none' }}>
        <LoadingStateSwitcher loadingState={loadingState} />
      </View>
    </View>
  );
});
