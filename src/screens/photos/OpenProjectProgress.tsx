import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { useStores } from '@/stores/useStores';
import { Animation } from '@/ui/components/pictures/Animation';
import { H1 } from '@/ui/components/text/Typography';
import { useTheme } from '@/ui/theme/ThemeProvider';

/** Covers the gallery while the project is filled with the chosen photos. */
export const OpenProjectProgress = () => (
  <View
    testID="open-project-progress"
    style={[
      StyleSheet.absoluteFill,
      { alignItems: 'center', justifyContent: 'center', gap: 24, backgroundColor: useTheme().color.white },
    ]}
  >
    <Animation name="animation_smart" style={{ width: 218, height: 204 }} />
    <OpenProjectProgressText />
  </View>
);

const OpenProjectProgressText = observer(function OpenProjectProgressText() {
  const { spacing, text } = useTheme();
  // Two lines of the font: the picture above stands still while shorter and longer texts take turns.
  const minHeight = 3 * text.h1.fontSize;
  return (
    <H1 aria-live="polite" style={{ minHeight, textAlign: 'center', paddingHorizontal: spacing[16] }}>
      {useStores().editorStore.openProjectProgressText}
    </H1>
  );
});
