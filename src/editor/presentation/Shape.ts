/*
 * Holds a shape's look in editable fields. The constructor copies them out of the document, and
 * toServerJSON gathers them again and hands them to the inherited write. Until then, a change to a
 * field is not in the document.
 */
import type { WorkspacePage } from '@/editor/project/WorkspacePage';
import { ColorUtil } from '@/editor/util/ColorUtil';
import type { ShapeData } from '@/engine/model/document/ShapeData';
import { PlacedComponent } from './PlacedComponent';

/** What a rectangle and an ellipse have in common. */
export abstract class Shape<Document extends ShapeData> extends PlacedComponent<Document> {
  /** As "#" and six upper-case digits. */
  fillColor: string;
  borderColor: string;
  /** In fractions of half the shorter side. */
  roundness: number;
  borderWidth: number;
  borderOpacity: number;
  opacity: number;

  constructor(originalJson: Document, workspacePage?: WorkspacePage | null) {
    super(originalJson, workspacePage);
    // The document stores colours as numbers: 255 becomes "#0000FF" here and is turned back on
    // saving.
    this.fillColor = ColorUtil.decimalToHex(originalJson.fillColor);
    this.borderColor = ColorUtil.decimalToHex(originalJson.borderColor);
    this.roundness = originalJson.roundness;
    this.borderWidth = originalJson.borderWidth;
    this.borderOpacity = originalJson.borderOpacity;
    this.opacity = originalJson.opacity;
  }

  toServerJSON(): Document {
    const { fillColor, borderColor, roundness, borderWidth, borderOpacity, opacity } = this;
    const colors = { fillColor: ColorUtil.hexToDecimal(fillColor), borderColor: ColorUtil.hexToDecimal(borderColor) };
    // A field that is read in the constructor but not listed here would lose its edits on saving.
    const fields: Partial<ShapeData> = { ...colors, roundness, borderWidth, borderOpacity, opacity };
    // The cast is needed because TypeScript can't prove that these fields fit a Document still
    // open to subclasses.
    return this.write(fields as Partial<Document>);
  }
}
