import { AFDataObject } from '@/engine/base/AFDataObject';
import { NumberUtil } from '@/engine/base/NumberUtil';
import { HorizontalAlign } from '@/engine/constants/HorizontalAlign';
import { UnitType } from '@/engine/constants/UnitType';

/** A horizontal place of the older metric records. A "%" value runs from 0 to 1. */
export class HorizontalPosition extends AFDataObject {
  static className = 'HorizontalPosition';

  value = 0;
  unit: UnitType = UnitType.PERCENTAGE;
  align: HorizontalAlign = HorizontalAlign.LEFT;

  constructor(align?: HorizontalAlign, value?: number) {
    super();
    if (align) this.align = align;
    if (NumberUtil.isValidNumber(value)) this.value = value;
  }
}
