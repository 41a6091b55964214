import type { ComponentFrame } from '@/editor/kinds/ComponentFrame';
import { SlideComponentType } from '@/editor/kinds/SlideComponentType';
import type { EllipseData } from '@/engine/model/document/EllipseData';
import { readFrame, writeDocument } from './componentFrame';
import { readShapeStyle, type ShapeStyle, writeShapeStyle } from './shapeStyle';

export class Ellipse implements ComponentFrame, ShapeStyle {
  id = '';
  readonly type = SlideComponentType.ELLIPSE;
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

  constructor(private readonly originalJson: EllipseData) {
    Object.assign(this, readFrame(originalJson), readShapeStyle(originalJson));
  }

  toServerJSON(): EllipseData {
    return writeDocument(this.originalJson, this, writeShapeStyle(this));
  }
}
