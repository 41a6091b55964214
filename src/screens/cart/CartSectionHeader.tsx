/*
 * Draws a section title, marked as a heading for screen readers, with a thin line after it.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { BodyBold } from '@/ui/components/text/Typography';
import { useTheme } from '@/ui/theme/ThemeProvider';

interface CartSectionHeaderProps {
  title: string;
  noLine?: boolean;
  style?: StyleProp<ViewStyle>;
}

export function CartSectionHeader({ title, noLine = false, style }: CartSectionHeaderProps) {
  const { gray } = useTheme().color;
  // The line takes whatever width the title leaves. With noLine it isn't drawn, and the title
  // stands alone at the start of the row.
  return (
    <View style={[{ flexDirection: 'row', alignItems: 'center', gap: 12 }, style]}>
      <BodyBold role="heading">{title}</BodyBold>
      {noLine ? null : <View style={{ flex: 1, height: 1, backgroundColor: gray[200] }} />}
    </View>
  );
}
