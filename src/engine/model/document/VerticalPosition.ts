import { AFDataObject } from '@/engine/base/AFDataObject';
import { NumberUtil } from '@/engine/base/NumberUtil';
import { UnitType } from '@/engine/constants/UnitType';
import { VerticalAlign } from '@/engine/constants/VerticalAlign';

/** A vertical place of the older metric records. A "%" value runs from 0 to 1. */
export class VerticalPosition extends AFDataObject {
  static className = 'VerticalPosition';

  value = 0;
  unit: UnitType = UnitType.PERCENTAGE;
  align: VerticalAlign = VerticalAlign.TOP;

  constructor(align?: VerticalAlign, value?: number) {
    super();
    if (align) this.align = align;
    if (NumberUtil.isValidNumber(value)) this.value = value;
  }
}
