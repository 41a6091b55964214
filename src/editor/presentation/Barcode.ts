import type { ComponentFrame } from '@/editor/kinds/ComponentFrame';
import { SlideComponentType } from '@/editor/kinds/SlideComponentType';
import { notBuilt } from '@/editor/util/notBuilt';
import type { TextAlign } from '@/engine/constants/TextAlign';
import type { BarcodeData } from '@/engine/model/document/BarcodeData';

/** On which slides a global barcode or logo is drawn. */
export type GlobalComponentMode = 'default' | 'lastPage';

export class Barcode implements ComponentFrame {
  id = '';
  readonly type = SlideComponentType.BARCODE;
  x = 0;
  y = 0;
  width = 0;
  height = 0;
  rotation = 0;
  isAlwaysOnTop = false;
  /** A text such as "#414141", as documents hold it. */
  color = '';
  /** The digits under the bars. */
  text = '';
  textAlign: TextAlign = 'left';
  mode: GlobalComponentMode = 'default';

  constructor(_originalJson: BarcodeData) {}

  get textAlignStyle(): 'left' | 'right' | 'center' | 'justify' | 'auto' | undefined {
    return notBuilt();
  }

  toServerJSON(): BarcodeData {
    return notBuilt();
  }
}
