import { AFDataObject } from '@/engine/base/AFDataObject';
import { CompPositionData } from '@/engine/model/document/CompPositionData';

export class AnimationData extends AFDataObject {
  static className = 'AnimationData';

  actualProps = new CompPositionData();
}
