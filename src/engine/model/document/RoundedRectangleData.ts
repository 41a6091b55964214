import { SlideCompType } from '@/engine/constants/SlideCompType';
import { ShapeData } from './ShapeData';

export class RoundedRectangleData extends ShapeData {
  static className = 'RoundedRectangleData';

  constructor() {
    super();
    this.fillColor = 0x1cbbb4;
    this.type = SlideCompType.ROUNDED_RECT;
  }
}
