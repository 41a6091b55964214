import { View, type ViewStyle } from 'react-native';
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
    <View style={band}>
      <CaptionNormal style={{ textAlign: 'center' }}>{t('slidesOrder:nonDraggableSlide.text')}</CaptionNormal>
    </View>
  </View>
);

/** Over the middle of the pages, where an end paper has a caption of its own. */
const band: ViewStyle = {
  position: 'absolute',
  width: '100%',
  marginTop: -24,
  paddingVertical: 14,
  backgroundColor: 'rgba(255, 255, 255, 0.9)',
};
