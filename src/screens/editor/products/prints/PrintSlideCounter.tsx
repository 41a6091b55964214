/*
 * Shows how many copies of a print are ordered, as the face of a button on the left. The press and
 * the ref belong to the parent, which begins a selection with the one and moves the keyboard's
 * focus here with the other.
 */
import { observer } from 'mobx-react-lite';
import type { Ref } from 'react';
import type { View } from 'react-native';
import type { Slide } from '@/editor/presentation/Slide';
import { t } from '@/i18n/t';
import { SlideButton } from '@/screens/editor/cards/SlideButton';
import { BodyBold } from '@/ui/components/text/Typography';

interface PrintSlideCounterProps {
  slide: Slide;
  onPress: () => void;
  ref?: Ref<View>;
}

/** How often a print is ordered. */
export const PrintSlideCounter = observer(function PrintSlideCounter({ slide, onPress, ref }: PrintSlideCounterProps) {
  // The same number goes into the icon and the spoken label.
  const count = slide.parameters.getSlideRefQuantity(slide.id);
  return (
    <SlideButton
      ref={ref}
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
