import { SlideCompType } from '@/engine/constants/SlideCompType';
import { ShapeData } from './ShapeData';

export class EllipseData extends ShapeData {
  static className = 'EllipseData';

  constructor() {
    super();
    this.fillColor = 0x7cc57c;
    this.type = SlideCompType.ELLIPSE;
  }
}
