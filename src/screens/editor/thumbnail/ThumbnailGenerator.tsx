import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { ProductType } from '@/engine/constants/ProductType';
import { useStores } from '@/stores/useStores';
import { IsCaptured } from '@/ui/components/pictures/IsCaptured';
import { Coverable } from '@/ui/components/touch/Coverable';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { HorizontalCalendarThumbnail, VerticalCalendarThumbnail } from './CalendarThumbnail';
import { PhotobookThumbnail } from './PhotobookThumbnail';
import { PrintsThumbnail } from './PrintsThumbnail';
import { SimpleProductThumbnail } from './SimpleProductThumbnail';
import { useThumbnailGenerator } from './useThumbnailGenerator';

const shadowOpacity = 0.3;

/** Draws the picture of the open project behind the editor, where it is captured and nobody sees it. */
export const ThumbnailGenerator = observer(function ThumbnailGenerator() {
  const { editorStore } = useStores();
  return editorStore.presentation?.slides.length ? <HiddenThumbnail /> : null;
});

const HiddenThumbnail = observer(function HiddenThumbnail() {
  const stores = useStores();
  const { viewShotRef, ...thumbnail } = useThumbnailGenerator(stores, shadowOpacity);
  const { white } = useTheme().color;
  return (
    // The Tab key and screen readers would find every photo twice.
    <Coverable isCovered style={{ position: 'absolute', top: 0, left: 0, pointerEvents: 'none' }}>
      {/* Tests look for photos by their role, and take no notice of `inert`. */}
      <View ref={viewShotRef} aria-hidden collapsable={false} style={{ backgroundColor: white }}>
        <IsCaptured value>
          <ProductThumbnail {...thumbnail} />
        </IsCaptured>
      </View>
      {/* The editor's own ground need not hide it. */}
      <View style={[StyleSheet.absoluteFill, { backgroundColor: white }]} />
    </Coverable>
  );
});

type Thumbnail = Omit<ReturnType<typeof useThumbnailGenerator>, 'viewShotRef'>;

const ProductThumbnail = observer(function ProductThumbnail({ slide1, isHorizontalCalendar, ...thumbnail }: Thumbnail) {
  const { editorStore } = useStores();
  if (!slide1) return null;
  const { slide2, slide3, onLayout, rotatedSlideStyle, isAccordion } = thumbnail;
  switch (editorStore.productFamily?.productType) {
    case ProductType.PRINTS:
      return <PrintsThumbnail {...{ slide1, slide2, slide3, onLayout, rotatedSlideStyle }} />;
    case ProductType.PHOTOBOOK:
      return <PhotobookThumbnail {...{ slide1, slide2, shadowOpacity, isAccordion }} />;
    case ProductType.SIMPLE_PRODUCT:
    case ProductType.CANVAS:
      return <SimpleProductThumbnail {...{ slide1, shadowOpacity }} />;
    case ProductType.CALENDAR:
      return isHorizontalCalendar ? (
        <HorizontalCalendarThumbnail {...{ slide1, slide2, shadowOpacity }} />
      ) : (
        <VerticalCalendarThumbnail {...{ slide1, slide2, shadowOpacity }} />
      );
    default:
      return null;
  }
});
