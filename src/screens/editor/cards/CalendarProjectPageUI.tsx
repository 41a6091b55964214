/*
 * Draws a calendar page: the slide and, while it is editable, the options button over it and the
 * month caption below. The index is what both the slide box and the caption go by.
 */
import { observer } from 'mobx-react-lite';
import { View, type ViewProps } from 'react-native';
import type { Slide } from '@/editor/presentation/Slide';
import { SlideBox } from '@/screens/editor/slide/SlideBox';
import { useMonthCaption } from '@/screens/editor/slide/useMonthCaption';
import { CaptionNormal } from '@/ui/components/text/Typography';
import { SlideButton } from './SlideButton';

interface CalendarProjectPageUIProps extends ViewProps {
  slide: Slide;
  /** The slide's place in the presentation. */
  index: number;
  /**
   * When false, just the slide is left, without button and caption.
   */
  editable?: boolean;
  onSlideOptionsPress?: (slide: Slide) => void;
}

/** A page of a calendar with its month below it. */
export const CalendarProjectPageUI = ({
  slide,
  index,
  editable = true,
  onSlideOptionsPress,
  style,
  ...props
}: CalendarProjectPageUIProps) => (
  <View {...props} style={[{ zIndex: 0 }, style]}>
    <SlideBox testID="CalendarProjectPageUI" slide={slide} slideIndex={index} editable={editable} />
    {editable ? (
      <>
        <SlideButton side="right" onPress={() => onSlideOptionsPress?.(slide)} />
        <MonthCaption index={index} />
      </>
    ) : null}
  </View>
);

/**
 * Keeps the hook out of pages that show no caption. As an observer it redraws by itself when the
 * observable values behind the caption change.
 */
const MonthCaption = observer(function MonthCaption({ index }: { index: number }) {
  return <CaptionNormal style={{ marginTop: 8, textAlign: 'center' }}>{useMonthCaption(index)}</CaptionNormal>;
});
