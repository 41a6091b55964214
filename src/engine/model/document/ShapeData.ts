import { SlideCompType } from '@/engine/constants/SlideCompType';
import { CompData } from './CompData';

export class ShapeData extends CompData {
  static className = 'ShapeData';

  fillColor = 0xffffff;
  roundness = 0;
  borderColor = 0;
  borderWidth = 0;
  borderOpacity = 1;

  constructor() {
    super();
    this.type = SlideCompType.SHAPE;
  }
}
