/*
 * Translates the look of a shape between the document, which holds colours as decimal numbers, and
 * the editor, which uses hex texts. The other values pass through unchanged in both directions.
 */
import { ColorUtil } from '@/editor/util/ColorUtil';
import type { ShapeData } from '@/engine/model/document/ShapeData';

/** How a rectangle or an ellipse looks. */
export interface ShapeStyle {
  /** As "#" and six upper-case digits. */
  readonly fillColor: string;
  readonly borderColor: string;
  /** In fractions of half the shorter side. */
  readonly roundness: number;
  readonly borderWidth: number;
  readonly borderOpacity: number;
  readonly opacity: number;
}

/**
 * A colour of 1122867 is read as "#112233".
 */
export const readShapeStyle = (document: ShapeData): ShapeStyle => ({
  fillColor: ColorUtil.decimalToHex(document.fillColor),
  borderColor: ColorUtil.decimalToHex(document.borderColor),
  roundness: document.roundness,
  borderWidth: document.borderWidth,
  borderOpacity: document.borderOpacity,
  opacity: document.opacity,
});

/**
 * Returns the fields for a document without changing one, so the caller has to put them there.
 */
export const writeShapeStyle = (shape: ShapeStyle) => ({
  fillColor: ColorUtil.hexToDecimal(shape.fillColor),
  borderColor: ColorUtil.hexToDecimal(shape.borderColor),
  roundness: shape.roundness,
  borderWidth: shape.borderWidth,
  borderOpacity: shape.borderOpacity,
  opacity: shape.opacity,
});
