/*
 * Shows a black screen with a close button and holds the phone in landscape for as long as it is
 * mounted.
 */
import { useEffect } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { t } from '@/i18n/t';
import { router } from '@/platform/router';
import { screenOrientation } from '@/platform/screenOrientation';
import { ImageButton } from '@/ui/components/controls/ImageButton';
import { useTheme } from '@/ui/theme/ThemeProvider';

/** The place of a preview on the turned phone. */
export function PreviewScreen() {
  // The insets are added to the margin of 16: with a right inset of 44 the button sits 60 from the
  // edge.
  const { top, right } = useSafeAreaInsets();
  const { black, white } = useTheme().color;
  useEffect(() => {
    // Some phones ignore the wish while the screen is still sliding in.
    const timer = setTimeout(() => screenOrientation.lockToLandscape());
    // The timer goes first. If the screen closes before it has fired, it would otherwise turn the
    // phone to landscape after portrait was restored.
    return () => {
      clearTimeout(timer);
      screenOrientation.lockToPortrait();
    };
  }, []);
  return (
    <View style={{ flex: 1, backgroundColor: black }}>
      <ImageButton
        source="icon_close"
        accessibilityLabel={t('common:headerBackButton.accessibilityLabel')}
        onPress={() => router.back()}
        style={{ position: 'absolute', top: top + 16, right: right + 16, borderRadius: 18, backgroundColor: white }}
      />
    </View>
  );
}
