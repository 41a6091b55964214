/*
 * Lays out three rows, each with a translated title in a grey disc and its description beside it.
 * It takes no props, so a layout can be handed the component itself.
 */
import { View } from 'react-native';
import { t } from '@/i18n/t';
import { BodySmallBold, BodySmallNormal } from '@/ui/components/text/Typography';
import { useTheme } from '@/ui/theme/ThemeProvider';

export function AutoCreationInfoContent() {
  const { color } = useTheme();
  // Each name is part of two translation keys: 'Time' gives autoCreation:infoExplanationTime.title
  // and the same with .description. A new row needs both. The titles serve as React keys below, so
  // they have to differ in each language.
  const rows = (['Time', 'Quality', 'Control'] as const).map((name) => ({
    title: t(`autoCreation:infoExplanation${name}.title`),
    description: t(`autoCreation:infoExplanation${name}.description`),
  }));
  return (
    <View style={{ alignSelf: 'stretch', gap: 16 }}>
      {rows.map(({ title, description }) => (
        <View key={title} style={{ flexDirection: 'row', alignItems: 'center', gap: 16 }}>
          <View
            style={{
              width: 88,
              height: 88,
              borderRadius: 44,
              alignItems: 'center',
              justifyContent: 'center',
              backgroundColor: color.gray[100],
            }}
          >
            <BodySmallBold>{title}</BodySmallBold>
          </View>
          <BodySmallNormal style={{ flex: 1 }}>{description}</BodySmallNormal>
        </View>
      ))}
    </View>
  );
}
