import type { ComponentFrame } from '@/editor/kinds/ComponentFrame';
import { SlideComponentType } from '@/editor/kinds/SlideComponentType';
import { BarcodeMode } from '@/engine/constants/BarcodeMode';
import { TextAlign } from '@/engine/constants/TextAlign';
import type { BarcodeData } from '@/engine/model/document/BarcodeData';
import { readFrame, writeDocument } from './componentFrame';

/** On which slides a global barcode or logo is drawn. */
export type GlobalComponentMode = 'default' | 'lastPage';

type TextAlignStyle = 'left' | 'right' | 'center' | 'justify' | 'auto';

const textAlignStyles: Readonly<Record<TextAlign, TextAlignStyle>> = {
  [TextAlign.LEFT]: 'left',
  [TextAlign.RIGHT]: 'right',
  [TextAlign.CENTER]: 'center',
  [TextAlign.JUSTIFY]: 'justify',
  [TextAlign.INITIAL]: 'auto',
  [TextAlign.INHERIT]: 'auto',
  [TextAlign.TOP]: 'auto',
  [TextAlign.MIDDLE]: 'auto',
  [TextAlign.BOTTOM]: 'auto',
};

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
  color: string;
  /** The digits under the bars. */
  text: string;
  textAlign: TextAlign;
  readonly mode: GlobalComponentMode;

  constructor(private readonly originalJson: BarcodeData) {
    Object.assign(this, readFrame(originalJson));
    this.color = originalJson.color;
    this.text = originalJson.text;
    this.textAlign = originalJson.textAlign;
    this.mode = originalJson.mode === BarcodeMode.LAST_PAGE_MODE ? 'lastPage' : 'default';
  }

  /** Undefined for a value that no document should hold. */
  get textAlignStyle(): TextAlignStyle | undefined {
    return textAlignStyles[this.textAlign];
  }

  toServerJSON(): BarcodeData {
    const { color, text, textAlign } = this;
    return writeDocument(this.originalJson, this, { color, text, textAlign });
  }
}
