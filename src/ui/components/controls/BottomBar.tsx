import { View, type ViewProps, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTheme } from '@/ui/theme/ThemeProvider';

interface BottomBarProps extends ViewProps {
  /** Keeps the content clear of the phone's own bottom edge. */
  addSafeAreaInsets?: boolean;
  hideShadow?: boolean;
}

/** The row of actions at the foot of screens and sheets. */
export function BottomBar({ addSafeAreaInsets = true, hideShadow, style, ...props }: BottomBarProps) {
  const { gray } = useTheme().color;
  const { bottom } = useSafeAreaInsets();
  const bar: ViewStyle = {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    paddingHorizontal: 20,
    paddingTop: 24,
    paddingBottom: 24 + (addSafeAreaInsets ? bottom : 0),
    backgroundColor: gray[100],
  };
  const edge: ViewStyle = {
    borderTopWidth: 1,
    borderTopColor: gray[200],
    boxShadow: '0px -3px 4px 0px rgba(0, 0, 0, 0.02)',
  };
  return <View {...props} style={[bar, !hideShadow && edge, style]} />;
}
