import { AFDataObject } from '@/engine/base/AFDataObject';
import { CompPositionData } from './CompPositionData';

export class AnimationData extends AFDataObject {
  static className = 'AnimationData';

  actualProps = new CompPositionData();
}
