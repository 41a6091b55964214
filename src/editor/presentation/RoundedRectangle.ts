import type { ComponentFrame } from '@/editor/kinds/ComponentFrame';
import { SlideComponentType } from '@/editor/kinds/SlideComponentType';
import type { RoundedRectangleData } from '@/engine/model/document/RoundedRectangleData';
import { readFrame, writeDocument } from './componentFrame';
import { readShapeStyle, type ShapeStyle, writeShapeStyle } from './shapeStyle';

export class RoundedRectangle implements ComponentFrame, ShapeStyle {
  id = '';
  readonly type = SlideComponentType.ROUNDED_RECT;
  x = 0;
  y = 0;
  width = 0;
  height = 0;
  rotation = 0;
  isAlwaysOnTop = false;
  fillColor = '';
  borderColor = '';
  roundness = 0;
  borderWidth = 0;
  borderOpacity = 1;
  opacity = 1;

  constructor(private readonly originalJson: RoundedRectangleData) {
    Object.assign(this, readFrame(originalJson), readShapeStyle(originalJson));
  }

  toServerJSON(): RoundedRectangleData {
    return writeDocument(this.originalJson, this, writeShapeStyle(this));
  }
}
