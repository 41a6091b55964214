import { observer } from 'mobx-react-lite';
import type { Slide } from '@/editor/presentation/Slide';
import { t } from '@/i18n/t';
import { SlideButton } from '@/screens/editor/cards/SlideButton';
import { BodyBold } from '@/ui/components/text/Typography';

interface PrintSlideCounterProps {
  slide: Slide;
  onPress: () => void;
}

/** How often a print is ordered. */
export const PrintSlideCounter = observer(function PrintSlideCounter({ slide, onPress }: PrintSlideCounterProps) {
  const count = slide.parameters.getSlideRefQuantity(slide.id);
  return (
    <SlideButton
      testID="PrintSlideCounter"
      side="left"
      accessibilityLabel={t('editor:printsSlideCounter.accessibilityLabel', { count })}
      icon={() => (
        <BodyBold numberOfLines={1} allowFontScaling={false}>
          {count}
        </BodyBold>
      )}
      onPress={onPress}
    />
  );
});
