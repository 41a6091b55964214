import type { TextStyle } from 'react-native';
import { UnitsUtil } from '@/editor/util/UnitsUtil';
import { useStores } from '@/stores/useStores';
import { italicStyle } from '@/ui/theme/italicStyle';

/** Sizes are in points; 0 means the font's own spacing and line height. */
export interface PrintedTextLook {
  readonly color: string;
  readonly textAlign: string;
  /** The family's display name. */
  readonly font?: string;
  readonly bold?: boolean;
  readonly italic?: boolean;
  readonly underline?: boolean;
  readonly fontSize: number;
  readonly letterSpacing?: number;
  readonly lineHeight?: number;
}

const alignments = ['left', 'right', 'center', 'justify'] as const;

interface FontFaces {
  readonly regularFontName: string | undefined;
  readonly boldFontName: string | undefined;
  readonly italicFontName: string | undefined;
  readonly boldItalicFontName: string | undefined;
}

/** A face that the family lacks is not replaced by another one of it. */
function pickFace(font: FontFaces | undefined, bold: boolean, italic: boolean): string | undefined {
  if (bold) return italic ? font?.boldItalicFontName : font?.boldFontName;
  return italic ? font?.italicFontName : font?.regularFontName;
}

/** `scale` is the number of points on the screen for a pixel of the print. */
export function useFontStyle(text: PrintedTextLook, scale: number): TextStyle {
  const { productFamily, assets } = useStores().editorStore;
  const toScreen = (points: number) => UnitsUtil.pt2px(points * scale, productFamily?.dpi ?? 0);
  const { font, bold = false, italic = false, letterSpacing, lineHeight } = text;
  return {
    includeFontPadding: false,
    color: text.color,
    // Documents know more of them, which phones refuse.
    textAlign: alignments.find((known) => known === text.textAlign) ?? 'left',
    fontFamily: font ? pickFace(assets?.getFontAssetByFontFamilyName(font), bold, italic) : undefined,
    ...(italic && italicStyle),
    fontSize: toScreen(text.fontSize),
    textDecorationLine: text.underline ? 'underline' : 'none',
    letterSpacing: letterSpacing ? toScreen(letterSpacing) : undefined,
    lineHeight: lineHeight ? toScreen(lineHeight) : undefined,
  };
}
