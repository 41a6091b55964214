import type { ComponentFrame } from '@/editor/kinds/ComponentFrame';
import { SlideComponentType } from '@/editor/kinds/SlideComponentType';
import { LogoMode } from '@/engine/constants/LogoMode';
import type { LogoData } from '@/engine/model/document/LogoData';
import type { GlobalComponentMode } from './Barcode';
import { readFrame, writeDocument } from './componentFrame';

export class Logo implements ComponentFrame {
  id = '';
  readonly type = SlideComponentType.LOGO;
  x = 0;
  y = 0;
  width = 0;
  height = 0;
  rotation = 0;
  isAlwaysOnTop = false;
  logoUrl: string;
  readonly mode: GlobalComponentMode;

  constructor(private readonly originalJson: LogoData) {
    Object.assign(this, readFrame(originalJson));
    this.logoUrl = originalJson.logoUrl;
    this.mode = originalJson.mode === LogoMode.LAST_PAGE_MODE ? 'lastPage' : 'default';
  }

  toServerJSON(): LogoData {
    return writeDocument(this.originalJson, this, { logoUrl: this.logoUrl });
  }
}
