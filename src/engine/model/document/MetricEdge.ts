import { AFDataObject } from '@/engine/base/AFDataObject';
import { BoxTypes } from '@/engine/constants/BoxTypes';
import { MetricEdgeNames, type MetricEdgeName } from '@/engine/constants/MetricEdgeNames';
import { UnitType } from '@/engine/constants/UnitType';

/** One pinned edge, centre or size of a component. A "%" value runs from 0 to 100. */
export class MetricEdge extends AFDataObject {
  static className = 'MetricEdge';

  name: MetricEdgeName;
  value: number;
  unit: UnitType;
  box: BoxTypes;
  visible: boolean;

  constructor(
    name: MetricEdgeName = MetricEdgeNames.LEFT,
    value = 0,
    unit: UnitType = UnitType.PERCENTAGE,
    box: BoxTypes = BoxTypes.TRIM_BOX,
  ) {
    super();
    this.name = name;
    this.value = value;
    this.unit = unit;
    this.box = box;
    this.visible = true;
    this.markAsNonSerializable('visible');
  }
}
