import type { ComponentFrame } from '@/editor/kinds/ComponentFrame';
import { SlideComponentType } from '@/editor/kinds/SlideComponentType';
import { notBuilt } from '@/editor/util/notBuilt';
import type { ClipartData } from '@/engine/model/document/ClipartData';

export class Clipart implements ComponentFrame {
  id = '';
  readonly type = SlideComponentType.CLIPART;
  x = 0;
  y = 0;
  width = 0;
  height = 0;
  rotation = 0;
  isAlwaysOnTop = false;
  /** Among the project's assets. */
  assetId = '';
  opacity = 1;
  isFlippedHorizontally = false;

  constructor(_originalJson: ClipartData) {}

  toServerJSON(): ClipartData {
    return notBuilt();
  }
}
