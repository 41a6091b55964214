import type { ComponentFrame } from '@/editor/kinds/ComponentFrame';
import { SlideComponentType } from '@/editor/kinds/SlideComponentType';
import { notBuilt } from '@/editor/util/notBuilt';
import type { EllipseData } from '@/engine/model/document/EllipseData';

export class Ellipse implements ComponentFrame {
  id = '';
  readonly type = SlideComponentType.ELLIPSE;
  x = 0;
  y = 0;
  width = 0;
  height = 0;
  rotation = 0;
  isAlwaysOnTop = false;
  /** As "#" and six upper-case digits. */
  fillColor = '';
  borderColor = '';
  /** In fractions of half the shorter side. */
  roundness = 0;
  borderWidth = 0;
  borderOpacity = 1;
  opacity = 1;

  constructor(_originalJson: EllipseData) {}

  toServerJSON(): EllipseData {
    return notBuilt();
  }
}
