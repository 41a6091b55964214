/*
 * Shows the palettes of the current theme as striped bars and the text styles as sample lines.
 * Both are built from the keys of objects, so a new colour step or text style turns up by itself.
 */
import { View } from 'react-native';
import * as typography from '@/ui/components/text/Typography';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { Example, Section } from './Section';

export function ColourSection() {
  const { color } = useTheme();
  // A new palette, unlike a new step, has to be added by hand, here or in the list below.
  const palettes = {
    gray: color.gray,
    brand: color.brand,
    check: color.check,
    warning: color.warning,
    error: color.error,
  };
  return (
    <Section title="Colours">
      {[...Object.entries(palettes), ['badge', color.badge] as const, ['status', color.status] as const].map(
        ([name, palette]) => (
          <Example key={name} name={`${name}: ${Object.keys(palette).join(', ')}`}>
            <View style={{ flexDirection: 'row', height: 40 }}>
              {Object.entries(palette).map(([step, fill]) => (
                <View key={step} style={{ flex: 1, backgroundColor: fill }} />
              ))}
            </View>
          </Example>
        ),
      )}
    </Section>
  );
}

/**
 * Renders whatever the Typography module exports, so each of its runtime exports has to be a
 * component that takes text as children.
 */
export const TextSection = () => (
  <Section title="Typography">
    {Object.entries(typography).map(([name, Typography]) => (
      <Typography key={name}>{name}: Zażółć gęślą jaźń, größer für 12,99 €</Typography>
    ))}
  </Section>
);
