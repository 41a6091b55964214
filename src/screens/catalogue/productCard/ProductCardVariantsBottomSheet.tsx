import { BottomSheetFlatList, type BottomSheetFlatListMethods } from '@gorhom/bottom-sheet';
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useRef } from 'react';
import { type LayoutChangeEvent, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Variant } from '@/common/offer/Variant';
import { ProductCardVariantsModalItem } from './ProductCardVariantsModalItem';

interface ProductCardVariantsBottomSheetProps {
  onChange: (variantId: number) => void;
  variants: readonly Variant[];
  selectedVariantId: number;
}

/** In milliseconds: the sheet has come up by then. */
const scrollDelay = 673;
const fade = ['#ffffff', '#ffffffd9', '#ffffffa6', '#ffffff59', '#ffffff00'] as const;

export function ProductCardVariantsBottomSheet({
  onChange,
  variants,
  selectedVariantId,
}: ProductCardVariantsBottomSheetProps) {
  const { bottom } = useSafeAreaInsets();
  const list = useRef<BottomSheetFlatListMethods>(null);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const scrollToSelection = ({ nativeEvent }: LayoutChangeEvent) => {
    if (!(nativeEvent.layout.height > 0)) return;
    clearTimeout(timer.current);
    timer.current = setTimeout(() => {
      const index = variants.findIndex(({ id }) => id === selectedVariantId);
      if (index > 0) list.current?.scrollToIndex({ index, animated: true });
    }, scrollDelay);
  };

  return (
    <View style={{ flex: 1 }}>
      <LinearGradient
        colors={fade}
        style={{ position: 'absolute', zIndex: 1, top: -2, left: 0, right: 0, height: 10, pointerEvents: 'none' }}
      />
      <BottomSheetFlatList
        ref={list}
        data={variants}
        keyExtractor={(_: Variant, index: number) => String(index)}
        // All cards are drawn at once: the offsets below are too rough to leave any out by.
        initialNumToRender={variants.length}
        getItemLayout={(_: unknown, index: number) => ({
          index,
          length: variants[index]?.height ?? 0,
          offset: (variants[index - 1]?.height ?? 0) * index,
        })}
        onLayout={scrollToSelection}
        contentContainerStyle={{ gap: 16, paddingTop: 8, paddingHorizontal: 16, paddingBottom: Math.max(bottom, 16) }}
        renderItem={({ item }: { item: Variant }) => (
          <ProductCardVariantsModalItem
            variant={item}
            isSelected={item.id === selectedVariantId}
            onChooseVariant={onChange}
          />
        )}
      />
    </View>
  );
}
