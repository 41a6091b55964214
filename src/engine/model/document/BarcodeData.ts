import { BarcodeMode } from '@/engine/constants/BarcodeMode';
import { SlideCompType } from '@/engine/constants/SlideCompType';
import { TextAlign } from '@/engine/constants/TextAlign';
import { VarnelSettingsConsts } from '@/engine/constants/VarnelSettingsConsts';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { CompData } from './CompData';
import type { SlideData } from './SlideData';

export class BarcodeData extends CompData {
  static className = 'BarcodeData';

  text = '1234567890123';
  textAlign: TextAlign = TextAlign.LEFT;
  mode: BarcodeMode = BarcodeMode.NORMAL_MODE;
  /** A text such as "#414141", unlike every other colour of a component. */
  color: string = VarnelSettingsConsts.BARCODE_DEFAULT_COLOR;

  constructor() {
    super();
    this.type = SlideCompType.BARCODE;
  }

  getSlide(editorSegments: EditorSegments, holder?: SlideData): SlideData | undefined {
    if (this.mode === BarcodeMode.LAST_PAGE_MODE) return editorSegments.presentation.slides.last();
    return super.getSlide(editorSegments, holder);
  }
}
