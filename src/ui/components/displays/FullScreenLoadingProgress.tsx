/*
 * Covers its parent with a translucent veil and a large spinner in the middle.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTheme } from '@/ui/theme/ThemeProvider';

/** White at two thirds: what is drawn below shows through dimly. */
const veil = '#ffffffaa';

export function FullScreenLoadingProgress() {
  // The insets are added to the padding, keeping the spinner centred within the safe area; the
  // extra 8 points at the bottom lift it by 4. The veil itself still reaches the edges.
  const { top, right, bottom, left } = useSafeAreaInsets();
  return (
    <View
      testID="FullScreenLoadingProgress"
      style={[
        StyleSheet.absoluteFill,
        {
          paddingTop: top + 16,
          paddingRight: right + 16,
          paddingBottom: bottom + 24,
          paddingLeft: left + 16,
          backgroundColor: veil,
          alignItems: 'center',
          justifyContent: 'center',
        },
      ]}
    >
      <ActivityIndicator size="large" color={useTheme().color.brand[100]} role="progressbar" />
    </View>
  );
}
