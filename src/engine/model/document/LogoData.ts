import { LogoMode } from '@/engine/constants/LogoMode';
import { SlideCompType } from '@/engine/constants/SlideCompType';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { CompData } from './CompData';
import type { SlideData } from './SlideData';

export class LogoData extends CompData {
  static className = 'LogoData';

  mode: LogoMode = LogoMode.NORMAL_MODE;
  logoUrl = '';

  constructor() {
    super();
    this.type = SlideCompType.LOGO;
  }

  getSlide(editorSegments: EditorSegments, holder?: SlideData): SlideData | undefined {
    if (this.mode === LogoMode.LAST_PAGE_MODE) return editorSegments.presentation.slides.last();
    return super.getSlide(editorSegments, holder);
  }
}
