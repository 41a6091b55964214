import { SlideComponentType } from '@/editor/kinds/SlideComponentType';
import { BarcodeMode } from '@/engine/constants/BarcodeMode';
import { TextAlign } from '@/engine/constants/TextAlign';
import type { BarcodeData } from '@/engine/model/document/BarcodeData';
import { PlacedComponent } from './PlacedComponent';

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

export class Barcode extends PlacedComponent<BarcodeData> {
  readonly type = SlideComponentType.BARCODE;
  /** A text such as "#414141", as documents hold it. */
  color: string;
  /** The digits under the bars. */
  text: string;
  textAlign: TextAlign;
  readonly mode: GlobalComponentMode;

  constructor(originalJson: BarcodeData) {
    super(originalJson);
    this.color = originalJson.color;
    // Some documents hold null for an empty text.
    this.text = originalJson.text ?? '';
    this.textAlign = originalJson.textAlign;
    this.mode = originalJson.mode === BarcodeMode.LAST_PAGE_MODE ? 'lastPage' : 'default';
  }

  /** Undefined for a value that no document should hold. */
  get textAlignStyle(): TextAlignStyle | undefined {
    return textAlignStyles[this.textAlign];
  }

  toServerJSON(): BarcodeData {
    const { color, text, textAlign } = this;
    return this.write({ color, text, textAlign });
  }
}
