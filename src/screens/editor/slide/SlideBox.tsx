import { observer } from 'mobx-react-lite';
import { useMemo } from 'react';
import { type StyleProp, View, type ViewProps, type ViewStyle } from 'react-native';
import type { Slide } from '@/editor/presentation/Slide';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { NonEditablePageCaption } from './NonEditablePageCaption';
import { SkinLayersUI } from './SkinLayersUI';
import { SlideUI } from './SlideUI';
import { SlotIndicator } from './SlotIndicator';
import { useGlobalComponentsForSlide } from './useGlobalComponentsForSlide';
import { useSkin } from './useSkin';

export interface SlideBoxProps extends Omit<ViewProps, 'style' | 'children'> {
  slide: Slide;
  /** Its place in the presentation, which decides over the skin and the page format. Without it there is no skin. */
  slideIndex?: number;
  /** Shown for editing: with prompts in what is empty, marks on bad photos, and the state of a drag. */
  editable?: boolean;
  /** Photo slots take no part in a drag. */
  disabledDrag?: boolean;
  /** A white card with a shadow behind it. */
  withBackground?: boolean;
  /** A tap on a photo offers actions for it instead of opening the image editor. */
  activateFocusedOptionsOnImageSlotPress?: boolean;
  showLeftInnerCoverText?: boolean;
  showRightInnerCoverText?: boolean;
  /** Gives the width; the height follows. */
  style?: StyleProp<ViewStyle>;
}

/** One slide of the open project with the product around it, at any width. */
export const SlideBox = observer(function SlideBox({
  slide,
  slideIndex,
  editable = true,
  disabledDrag = false,
  withBackground = true,
  activateFocusedOptionsOnImageSlotPress = false,
  showLeftInnerCoverText = false,
  showRightInnerCoverText = false,
  style,
  ...props
}: SlideBoxProps) {
  const { color } = useTheme();
  const { workspacePage, wrapperAspectRatio, slideAspectRatio, layers, slideStyle } = useSkin(slide, slideIndex);
  const globalComponents = useGlobalComponentsForSlide(slide);
  const { components: ownComponents } = slide;
  const components = useMemo(() => [...ownComponents, ...globalComponents], [ownComponents, globalComponents]);
  return (
    <View
      {...props}
      style={[
        { aspectRatio: wrapperAspectRatio },
        withBackground && { backgroundColor: color.white, boxShadow: '0px 3px 4px 0px rgba(0, 0, 0, 0.08)' },
        style,
      ]}
    >
      <SkinLayersUI layers={layers} editable={editable} />
      {workspacePage ? (
        <SlideUI
          components={components}
          background={slide.background}
          workspacePage={workspacePage}
          aspectRatio={slideAspectRatio}
          editable={editable}
          disabledDrag={disabledDrag}
          activateFocusedOptionsOnImageSlotPress={activateFocusedOptionsOnImageSlotPress}
          style={slideStyle && [slideStyle, slideStyle.position && { width: 'auto', height: 'auto' }]}
        />
      ) : null}
      {showLeftInnerCoverText || showRightInnerCoverText ? (
        <NonEditablePageCaption side={showRightInnerCoverText ? 'right' : 'left'} />
      ) : null}
      {editable && slideIndex !== undefined ? (
        <SlotIndicator slideIndex={slideIndex} disabledDrag={disabledDrag} slideStyle={slideStyle} />
      ) : null}
    </View>
  );
});
