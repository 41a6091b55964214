/*
 * Draws a round icon with a caption below it as one touchable, and passes what else it is given,
 * such as a press handler, on to `Touchable`.
 */
import { View } from 'react-native';
import { Icon } from '@/ui/components/pictures/Icon';
import { CaptionBold } from '@/ui/components/text/Typography';
import { Touchable, type TouchableProps } from '@/ui/components/touch/Touchable';
import type { ImageName } from '@/ui/icons/pictures';
import { useTheme } from '@/ui/theme/ThemeProvider';

/**
 * The label is left out because `text` serves as both caption and label, the children because they
 * are built here.
 */
interface CircleOptionButtonProps extends Omit<TouchableProps, 'accessibilityLabel' | 'children'> {
  icon: ImageName;
  text: string;
}

/** What can be done with the page or the photo above it. */
export function CircleOptionButton({ icon, text, style, ...props }: CircleOptionButtonProps) {
  const { gray, black } = useTheme().color;
  return (
    <Touchable accessibilityLabel={text} style={[{ alignItems: 'center', gap: 4 }, style]} {...props}>
      <View
        style={{
          width: 32,
          height: 32,
          alignItems: 'center',
          justifyContent: 'center',
          borderRadius: 16,
          backgroundColor: gray[100],
          boxShadow: '0px 3px 4px rgba(0, 0, 0, 0.08)',
        }}
      >
        <Icon name={icon} size={18.5} color={black} />
      </View>
      <CaptionBold>{text}</CaptionBold>
    </Touchable>
  );
}
