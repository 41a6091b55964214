import { StepComponentViews } from '@/engine/constants/StepComponentViews';
import { TiledAttributeStepComponentData } from './TiledAttributeStepComponentData';

/** A list of medium-sized tiles, one for each value. */
export class SelectorTiledListMediumStepComponentData extends TiledAttributeStepComponentData {
  static className = 'SelectorTiledListMediumStepComponentData';

  constructor(attributeId = '') {
    super(attributeId);
    this.viewClassName = StepComponentViews.SELECTOR_TILED_LIST_MEDIUM;
  }
}
