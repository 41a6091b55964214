import { SlideCompType } from '@/engine/constants/SlideCompType';
import { CompData } from './CompData';

export class ClipartData extends CompData {
  static className = 'ClipartData';

  assetId = '';
  imageFlippedHorizontally = false;

  constructor() {
    super();
    this.type = SlideCompType.CLIPART;
  }
}
