/*
 * Draws a layout tag as a rounded button that acts as one radio of a group. It only reports the
 * press: the parent keeps the chosen id, and the look changes when that id comes back down.
 */
import Animated from 'react-native-reanimated';
import type { LayoutTag } from '@/editor/project/Theme';
import { useAnimatedSelectionStyle } from '@/ui/components/controls/useAnimatedSelectionStyle';
import { BodyBold } from '@/ui/components/text/Typography';
import { Touchable } from '@/ui/components/touch/Touchable';
import { useTheme } from '@/ui/theme/ThemeProvider';

interface TagButtonCompProps {
  tag: LayoutTag;
  selectedTagId: string;
  onPress: () => void;
}

export function TagButtonComp({ tag: { id, name }, selectedTagId, onPress }: TagButtonCompProps) {
  const { color, radius } = useTheme();
  // Compared by id, so two tags with the same name would not light up together.
  const isSelected = id === selectedTagId;
  const border = useAnimatedSelectionStyle(isSelected, ['boxShadow', 'backgroundColor']);
  return (
    <Touchable accessibilityLabel={name} role="radio" aria-checked={isSelected} onPress={onPress}>
      <Animated.View
        style={[{ paddingVertical: 6, paddingHorizontal: 16, borderWidth: 1.5, borderRadius: radius[3] }, border]}
      >
        <BodyBold style={isSelected && { color: color.check[400] }}>{name}</BodyBold>
      </Animated.View>
    </Touchable>
  );
}
