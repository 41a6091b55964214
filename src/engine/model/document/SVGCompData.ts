import { SlideCompType } from '@/engine/constants/SlideCompType';
import { CompData } from './CompData';

export class SVGCompData extends CompData {
  static className = 'SVGCompData';

  svg: unknown = null;

  constructor() {
    super();
    this.type = SlideCompType.SVG;
  }
}
