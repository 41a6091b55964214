import { View } from 'react-native';
import type { Slide } from '@/editor/presentation/Slide';
import { t } from '@/i18n/t';
import { CaptionNormal } from '@/ui/components/text/Typography';
import { TabPhotobookProjectPageUI } from './TabPhotobookProjectPageUI';

interface FixedSlideProps {
  slide: Slide;
  onMeasure?: (height: number) => void;
}

/** A spread that keeps its place in the book. */
export const FixedSlide = ({ slide, onMeasure }: FixedSlideProps) => (
  <View onLayout={({ nativeEvent }) => onMeasure?.(nativeEvent.layout.height)} style={{ justifyContent: 'center' }}>
    <View style={{ opacity: 0.5 }}>
      <TabPhotobookProjectPageUI slide={slide} slideIndex={slide.index} />
    </View>
    <View style={{ position: 'absolute', width: '100%', padding: 8, backgroundColor: 'rgba(255, 255, 255, 0.7)' }}>
      <CaptionNormal style={{ textAlign: 'center' }}>{t('slidesOrder:nonDraggableSlide.text')}</CaptionNormal>
    </View>
  </View>
);
