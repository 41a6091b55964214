import { CommonSize } from '@/engine/constants/CommonSize';
import { AttributeStepComponentData } from './AttributeStepComponentData';

/** Base of the tiled value lists. */
export class TiledAttributeStepComponentData extends AttributeStepComponentData {
  static className = 'TiledAttributeStepComponentData';

  size: CommonSize = CommonSize.MEDIUM;
}
