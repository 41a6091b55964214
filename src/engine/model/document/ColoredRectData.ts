import { SlideCompType } from '@/engine/constants/SlideCompType';
import { CompData } from './CompData';

export class ColoredRectData extends CompData {
  static className = 'ColoredRectData';

  color = 0;

  constructor() {
    super();
    this.type = SlideCompType.COLORED_RECT;
  }
}
