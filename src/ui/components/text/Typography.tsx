/*
 * Makes one text component for each listed style of the theme. They are made once, when the module
 * loads, because a component made anew while rendering would lose its state and views each time.
 */
import { Text, type TextProps } from 'react-native';
import type { TextStyleName } from '@/ui/theme/AppTheme';
import { useTheme } from '@/ui/theme/ThemeProvider';

/** A text in the theme's style of that name, with the caller's style laid over it. */
function themedText(name: TextStyleName) {
  // The theme is read on each render, so a change of theme arrives here. In the list the later
  // style wins: a caller's `color` replaces the theme's, and the rest stays.
  const ThemedText = ({ style, ...props }: TextProps) => <Text {...props} style={[useTheme().text[name], style]} />;
  ThemedText.displayName = name;
  return ThemedText;
}

export const H1 = themedText('h1');
export const H2 = themedText('h2');
export const H3 = themedText('h3');
export const BodyNormal = themedText('bodyNormal');
export const BodyBold = themedText('bodyBold');
export const BodySmallNormal = themedText('bodySmallNormal');
export const BodySmallBold = themedText('bodySmallBold');
export const CaptionNormal = themedText('captionNormal');
export const CaptionBold = themedText('captionBold');
export const CaptionItalic = themedText('captionItalic');
export const NoteBold = themedText('noteBold');
export const NoteNormal = themedText('noteNormal');
export const MenuLarge = themedText('menuLarge');
export const MenuMiddle = themedText('menuMiddle');
export const MenuSmall = themedText('menuSmall');
