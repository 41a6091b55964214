import { SlideCompType } from '@/engine/constants/SlideCompType';
import type { VarnelLabelData } from '@/engine/model/document/VarnelLabelData';

/** The look that a layout gives to a text. Its vertical alignment is left out: the app draws texts from the top. */
export type LayoutTextStyle = Pick<
  VarnelLabelData,
  'font' | 'bold' | 'italic' | 'underline' | 'color' | 'textAlign' | 'fontSize'
>;

/** A component's place in a layout, as the layout document holds it. Texts have a style, too. */
export interface LayoutComponent extends Partial<LayoutTextStyle> {
  /** Some layouts name the class instead. */
  type: string;
  /** In fractions of the page. */
  x: number;
  y: number;
  width: number;
  height: number;
  /** In degrees. */
  rotation: number;
  /** The stored metric edges. */
  edgeDimensions?: unknown;
}

const TYPES_BY_CLASS = new Map<string, SlideCompType>([
  ['ContentImageData', SlideCompType.CONTENT_IMAGE],
  ['VarnelLabelData', SlideCompType.VARNEL_LABEL],
]);

export function typeOf({ type }: LayoutComponent): SlideCompType {
  return TYPES_BY_CLASS.get(type) ?? (type as SlideCompType);
}
