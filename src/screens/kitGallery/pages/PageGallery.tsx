/*
 * Opens the sample products and draws pages of each under its name. Every product on the list has
 * its own state: nothing but the heading at first, then either its pages or the reason why it
 * failed. The pages are rendered within SampleEditor, so that components which ask for the app's
 * editor get the one of the sample.
 */
import { useLocalSearchParams } from 'expo-router';
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { ScrollView, View } from 'react-native';
import type { Slide } from '@/editor/presentation/Slide';
import type { EditorStore } from '@/editor/store/EditorStore';
import { SlideBox } from '@/screens/editor/slide/SlideBox';
import { useStores } from '@/stores/useStores';
import { BodyNormal, CaptionNormal, H2 } from '@/ui/components/text/Typography';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { openSampleProduct } from './openSampleProduct';
import { SampleEditor } from './SampleEditor';
import { type SampleProduct, sampleProducts } from './sampleProducts';

/**
 * Pages of every sample product, as the editor draws them. `?product=Mug` in the address shows
 * one product alone.
 */
export function PageGallery({ onOpen }: { onOpen?: (editorStore: EditorStore) => void }) {
  // The name has to match exactly: `?product=mug` finds nothing, and an unknown name leaves the
  // list empty. A missing or empty value keeps all products.
  const { product: chosen } = useLocalSearchParams<{ product?: string }>();
  return (
    <ScrollView testID="pageGallery" contentContainerStyle={{ padding: 16, gap: 32 }}>
      {sampleProducts
        .filter(({ name }) => !chosen || name === chosen)
        .map((product) => (
          <ProductPages key={product.name} product={product} onOpen={onOpen} />
        ))}
    </ScrollView>
  );
}

interface ProductPagesProps {
  product: SampleProduct;
  onOpen?: (editorStore: EditorStore) => void;
}

/**
 * The effect opens a new project whenever `product`, `stores` or `onOpen` is another object than
 * before, so a caller should pass an `onOpen` that stays the same between renders.
 */
const ProductPages = observer(function ProductPages({ product, onOpen }: ProductPagesProps) {
  const stores = useStores();
  const [editorStore, setEditorStore] = useState<EditorStore>();
  const [error, setError] = useState('');
  useEffect(() => {
    // `onOpen` gets the store before it goes into state, so a caller can still change the project
    // before its pages are first drawn.
    const show = (opened: EditorStore) => {
      onOpen?.(opened);
      setEditorStore(opened);
    };
    // A failed opening ends as text below this product's heading and leaves the other products
    // alone.
    openSampleProduct(product, stores).then(show, (reason: unknown) => setError(String(reason)));
  }, [product, stores, onOpen]);
  const { color } = useTheme();
  return (
    <View style={{ gap: 12 }} testID={`pages-${product.name}`}>
      <H2 role="heading">{product.name}</H2>
      {error ? <BodyNormal style={{ color: color.error[300] }}>{error}</BodyNormal> : null}
      {editorStore ? <Pages editorStore={editorStore} /> : null}
    </View>
  );
});

const shownAtBothEnds = 3;

const Pages = observer(function Pages({ editorStore }: { editorStore: EditorStore }) {
  const slides = editorStore.presentation?.slides ?? [];
  // Of ten slides, those at 0 to 2 and 7 to 9 pass; with six or fewer, all do. The index is the
  // position in the full list, because `filter` runs on it directly.
  const isShown = (_slide: Slide, index: number) => index < shownAtBothEnds || index >= slides.length - shownAtBothEnds;
  return (
    <SampleEditor editorStore={editorStore}>
      {slides.filter(isShown).map((slide) => (
        <View key={slide.id} testID={`slide-${slide.index}`} style={{ gap: 4 }}>
          <SlideBox slide={slide} slideIndex={slide.index} />
          <CaptionNormal>{slide.index}</CaptionNormal>
        </View>
      ))}
    </SampleEditor>
  );
});
