import type { TextStyleName, ThemeTextStyle } from './AppTheme';
import { italicStyle } from './italicStyle';

/** Family names of the fonts shipped with the app. */
export interface FontFaces {
  readonly regular: string;
  readonly bold: string;
  readonly italic: string;
}

export type SizeScale = Readonly<Record<'xs' | 'sm' | 'md' | 'lg' | 'xl' | '2xl' | '3xl', number>>;

export function createText(fonts: FontFaces, sizes: SizeScale, color: string): Record<TextStyleName, ThemeTextStyle> {
  const style = (face: keyof FontFaces, size: keyof SizeScale): ThemeTextStyle => ({
    fontFamily: fonts[face],
    fontSize: sizes[size],
    color,
    includeFontPadding: false,
  });
  const menu = (size: keyof SizeScale): ThemeTextStyle => ({ ...style('bold', size), textAlign: 'center' });

  return {
    h1: { ...style('bold', '3xl'), fontWeight: 600 },
    h2: style('bold', '2xl'),
    h3: style('bold', 'xl'),
    bodyBold: style('bold', 'lg'),
    bodyNormal: style('regular', 'lg'),
    bodySmallBold: style('bold', 'md'),
    bodySmallNormal: style('regular', 'md'),
    captionBold: style('bold', 'sm'),
    captionItalic: { ...style('italic', 'sm'), ...italicStyle },
    captionNormal: style('regular', 'sm'),
    noteBold: style('bold', 'xs'),
    noteNormal: style('regular', 'xs'),
    menuLarge: menu('2xl'),
    menuMiddle: menu('lg'),
    menuSmall: menu('md'),
  };
}
