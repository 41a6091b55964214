import type { ComponentFrame } from '@/editor/kinds/ComponentFrame';
import { SlideComponentType } from '@/editor/kinds/SlideComponentType';
import { notBuilt } from '@/editor/util/notBuilt';
import type { LogoData } from '@/engine/model/document/LogoData';
import type { GlobalComponentMode } from './Barcode';

export class Logo implements ComponentFrame {
  id = '';
  readonly type = SlideComponentType.LOGO;
  x = 0;
  y = 0;
  width = 0;
  height = 0;
  rotation = 0;
  isAlwaysOnTop = false;
  logoUrl = '';
  mode: GlobalComponentMode = 'default';

  constructor(_originalJson: LogoData) {}

  toServerJSON(): LogoData {
    return notBuilt();
  }
}
