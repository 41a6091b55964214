import type { ReactNode, Ref } from 'react';
import { Pressable, type PressableProps, type StyleProp, type View, type ViewStyle } from 'react-native';
import type { PageSide } from '@/editor/kinds/PagePosition';
import { t } from '@/i18n/t';
import { useStores } from '@/stores/useStores';
import { Icon } from '@/ui/components/pictures/Icon';
import { TouchArea } from '@/ui/components/touch/TouchArea';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { StylesUtil } from './StylesUtil';

interface SlideButtonProps extends Omit<PressableProps, 'style' | 'children' | 'onPress'> {
  onPress: () => void;
  side: PageSide;
  /** Three dots when absent. */
  icon?: () => ReactNode;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<View>;
}

const optionsLabel = 'slideEditor:openSlideEditorOptionsButton.accessibilityLabel';

/** Floats over a corner of a slide. */
export function SlideButton({ onPress, side, icon, style, ...props }: SlideButtonProps) {
  const { drag } = useStores().editorStore;
  const { gray } = useTheme().color;
  const press = () => {
    // What opens now would lie over the photo that is being carried.
    drag.cancel();
    onPress();
  };
  return (
    <Pressable
      testID="MoreButton"
      role="button"
      // Browsers offer it to the Tab key either way, so it has a name there.
      accessible={props.accessibilityLabel !== undefined}
      aria-label={props.accessibilityLabel ?? (icon ? undefined : t(optionsLabel))}
      hitSlop={6}
      onPress={press}
      style={({ pressed }) => [
        StylesUtil.presentationPageButtonWithShadowStyle,
        { [side]: 8, borderWidth: 1, borderColor: gray[200], backgroundColor: gray[100] },
        pressed && { opacity: 0.7 },
        style,
      ]}
      {...props}
    >
      <TouchArea />
      {icon ? icon() : <Icon name="more-horiz" color={gray[500]} />}
    </Pressable>
  );
}
