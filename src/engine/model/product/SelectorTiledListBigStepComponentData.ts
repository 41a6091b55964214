import { CommonSize } from '@/engine/constants/CommonSize';
import { StepComponentViews } from '@/engine/constants/StepComponentViews';
import { TiledAttributeStepComponentData } from './TiledAttributeStepComponentData';

/** A list of big tiles in centred columns, one tile for each value. */
export class SelectorTiledListBigStepComponentData extends TiledAttributeStepComponentData {
  static className = 'SelectorTiledListBigStepComponentData';

  /** The layout of the list comes from the class, never from a document. */
  numberOfColumns = 4;
  columnsAlign = 'center';

  constructor(attributeId = '') {
    super(attributeId);
    this.markAsNonSerializable('numberOfColumns', 'columnsAlign');
    this.viewClassName = StepComponentViews.SELECTOR_TILED_LIST_BIG;
    this.size = CommonSize.BIG;
  }
}
