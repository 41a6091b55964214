import { KeyboardStickyView } from 'react-native-keyboard-controller';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { LayoutChangeEvent } from 'react-native';
import { BodySmallNormal } from '@/ui/components/text/Typography';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { LinkButton } from './LinkButton';

interface AuthFooterBoxProps {
  description: string;
  buttonText: string;
  onButtonPress: () => void;
  onLayout?: (event: LayoutChangeEvent) => void;
}

/** Rides on the keyboard, whose height includes the phone's own bottom edge. */
export function AuthFooterBox({ description, buttonText, onButtonPress, onLayout }: AuthFooterBoxProps) {
  const { color } = useTheme();
  const { bottom } = useSafeAreaInsets();
  return (
    <KeyboardStickyView
      offset={{ closed: 0, opened: bottom }}
      onLayout={onLayout}
      style={{
        flexDirection: 'row',
        flexWrap: 'wrap',
        alignItems: 'center',
        justifyContent: 'center',
        columnGap: 8,
        paddingHorizontal: 20,
        paddingTop: 12,
        paddingBottom: 12 + bottom,
        backgroundColor: color.white,
      }}
    >
      <BodySmallNormal>{description}</BodySmallNormal>
      <LinkButton title={buttonText} onPress={onButtonPress} />
    </KeyboardStickyView>
  );
}
