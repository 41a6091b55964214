import type { TextAlign } from '@/engine/constants/TextAlign';
import type { VerticalAlign } from '@/engine/constants/VerticalAlign';

/** The style of a theme's text label, for captions in the same hand. */
export interface LayoutLabelInfo {
  fontFamily: string;
  /** In points. */
  fontSize: number;
  bold: boolean;
  italic: boolean;
  underline: boolean;
  verticalAlign: VerticalAlign;
  textAlign: TextAlign;
  /** 0xRRGGBB. */
  color: number;
  /** In fractions of the page's content rectangle. */
  labelHeightRelatedWithFontSize: number;
  renderedLabelHeightPx: number;
}
