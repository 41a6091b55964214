import type { ComponentFrame } from '@/editor/kinds/ComponentFrame';
import { SlideComponentType } from '@/editor/kinds/SlideComponentType';
import { notBuilt } from '@/editor/util/notBuilt';
import type { RoundedRectangleData } from '@/engine/model/document/RoundedRectangleData';

export class RoundedRectangle implements ComponentFrame {
  id = '';
  readonly type = SlideComponentType.ROUNDED_RECT;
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

  constructor(_originalJson: RoundedRectangleData) {}

  toServerJSON(): RoundedRectangleData {
    return notBuilt();
  }
}
