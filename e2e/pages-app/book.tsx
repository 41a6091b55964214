import { useLocalSearchParams } from 'expo-router';
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { flushSync } from 'react-dom';
import { ScrollView, View } from 'react-native';
import { LoadingState } from '@/common/LoadingState';
import type { EditorStore } from '@/editor/store/EditorStore';
import { TabPhotobookEditor } from '@/screens/editor/products/tabPhotobook/TabPhotobookEditor';
import { SlideBox } from '@/screens/editor/slide/SlideBox';
import { ThumbnailGenerator } from '@/screens/editor/thumbnail/ThumbnailGenerator';
import { openSampleProduct } from '@/screens/kitGallery/pages/openSampleProduct';
import { SampleEditor } from '@/screens/kitGallery/pages/SampleEditor';
import { sampleProducts } from '@/screens/kitGallery/pages/sampleProducts';
import type { RootStore } from '@/stores/RootStore';
import { useStores } from '@/stores/useStores';
import { drawPhotos, layOutPhotos } from './photoBook';

declare global {
  interface Window {
    /** Draws one more spread at once, or takes it away. */
    showCard?: (isShown: boolean) => void;
    /** Draws the book's picture into a file. */
    takeThumbnail?: () => Promise<unknown>;
  }
}

const photoCount = 310;

async function openBook(stores: RootStore): Promise<EditorStore> {
  const photos = await drawPhotos(photoCount);
  const book = sampleProducts.find(({ name }) => name === 'Photobook')!;
  return openSampleProduct(book, stores, { photos, design: layOutPhotos });
}

/**
 * A book with ten photos on each spread, all on one page: for measurements. With a number of `spreads` it shows only so
 * many, and has its picture drawn behind them; with `tabs` it shows them in the editor for single pages.
 */
export default observer(function Book() {
  const { spreads, tabs } = useLocalSearchParams<{ spreads?: string; tabs?: string }>();
  const stores = useStores();
  const isReady = stores.loadingState === LoadingState.DONE;
  const [editorStore, setEditorStore] = useState<EditorStore>();
  const [isCardShown, setIsCardShown] = useState(false);
  useEffect(() => {
    window.showCard = (isShown) => flushSync(() => setIsCardShown(isShown));
    if (isReady) void openBook(stores).then(setEditorStore);
  }, [isReady, stores]);
  useEffect(() => {
    window.takeThumbnail = () => Promise.resolve(editorStore?.captureThumbnail(false));
  }, [editorStore]);
  const slides = editorStore?.presentation?.slides ?? [];
  if (!editorStore) return null;
  if (tabs) {
    return (
      <SampleEditor editorStore={editorStore}>
        <TabPhotobookEditor />
      </SampleEditor>
    );
  }
  return (
    <SampleEditor editorStore={editorStore}>
      {spreads ? <ThumbnailGenerator /> : null}
      <View testID="card">{isCardShown ? <SlideBox slide={slides[1]!} slideIndex={1} /> : null}</View>
      <ScrollView testID="book" contentContainerStyle={{ gap: 24 }}>
        {slides.slice(0, spreads ? Number(spreads) : undefined).map((slide) => (
          <SlideBox key={slide.id} slide={slide} slideIndex={slide.index} />
        ))}
      </ScrollView>
    </SampleEditor>
  );
});
