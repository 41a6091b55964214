/*
 * Covers its parent with a spinner and a translated line of text below it. The opacity of 0.8
 * applies to the whole layer, so spinner and text are slightly see-through as well as the white
 * ground.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { t } from '@/i18n/t';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { H3 } from '@/ui/components/text/Typography';

export function HomeScreenProgress() {
  const { white, brand } = useTheme().color;
  return (
    <View
      style={[
        StyleSheet.absoluteFill,
        {
          padding: 16,
          paddingBottom: 24,
          backgroundColor: white,
          opacity: 0.8,
          alignItems: 'center',
          justifyContent: 'center',
        },
      ]}
    >
      <ActivityIndicator size="large" color={brand[100]} role="progressbar" />
      <H3>{t('home:progress.text')}</H3>
    </View>
  );
}
