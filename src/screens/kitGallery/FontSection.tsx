import { Text, View } from 'react-native';
import { Config } from '@/engine/assets/Config';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { Example, Section } from './Section';

/** Letters that a face without Polish, Czech or German would take from another one. */
const sample = 'Zażółć gęślą jaźń, příliš žluťoučký kůň, ďábel größer Ü';

/** The families that the editor offers for texts on a product, each face in itself. */
export function FontSection() {
  const { color } = useTheme();
  return (
    <View testID="kitGallery-fonts" style={{ backgroundColor: color.white }}>
      <Section title="Fonts of the editor">
        {Config.supportedFontFamilies.map((family) => {
          const { regularFontFileName, boldFontFileName, italicFontFileName, boldItalicFontFileName } = family;
          const faces = [regularFontFileName, boldFontFileName, italicFontFileName, boldItalicFontFileName];
          return (
            <Example key={family.familyName} name={family.familyName}>
              {faces.map(
                (face) =>
                  face && (
                    <Text key={face} style={{ fontFamily: face, fontSize: 18, color: color.gray[500] }}>
                      {sample}
                    </Text>
                  ),
              )}
            </Example>
          );
        })}
      </Section>
    </View>
  );
}
