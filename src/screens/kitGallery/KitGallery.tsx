/*
 * Draws the same sections once for each key of `themes`, stacked in one scroll view, and the font
 * section a single time at the end under a fixed brand. Each block has a provider of its own
 * around it, from which the sections below can read their theme.
 */
import { Link } from 'expo-router';
import { ScrollView, View } from 'react-native';
import type { Brand } from '@/common/Brand';
import { H1 } from '@/ui/components/text/Typography';
import { ThemeProvider, useTheme } from '@/ui/theme/ThemeProvider';
import { themes } from '@/ui/theme/themes';
import { ButtonSection } from './ButtonSection';
import { ControlSection } from './ControlSection';
import { DisplaySection } from './DisplaySection';
import { FontSection } from './FontSection';
import { ImageSection } from './ImageSection';
import { InputSection } from './InputSection';
import { OverlaySection } from './OverlaySection';
import { ColourSection, TextSection } from './TextSection';

/**
 * A theme added to `themes` appears in the gallery without a change here, in the order of the
 * object's keys.
 */
const brands = Object.keys(themes) as Brand[];

/** Every component in every state and all three themes on one scroll, for the development build. */
export const KitGallery = () => (
  <ScrollView testID="kitGallery" keyboardShouldPersistTaps="handled">
    <Link href="/kit/pages" style={{ padding: 20 }}>
      Pages of every product
    </Link>
    {brands.map((brand) => (
      <ThemeProvider key={brand} brand={brand}>
        <BrandGallery brand={brand} />
      </ThemeProvider>
    ))}
    <ThemeProvider brand="quillmere">
      <FontSection />
    </ThemeProvider>
  </ScrollView>
);

/**
 * Has to stand inside the provider of the same brand: `brand` gives only the heading and the test
 * ID, while the colours come from `useTheme`.
 */
function BrandGallery({ brand }: { brand: Brand }) {
  const { color, button } = useTheme();
  return (
    <View testID={`kitGallery-${brand}`} style={{ backgroundColor: color.white, overflow: 'hidden' }}>
      <H1 style={{ padding: 20, backgroundColor: color.brand[100], color: button.primary.text.color }}>{brand}</H1>
      <ButtonSection />
      <InputSection />
      <ControlSection />
      <OverlaySection />
      <DisplaySection />
      <ImageSection />
      <TextSection />
      <ColourSection />
    </View>
  );
}
