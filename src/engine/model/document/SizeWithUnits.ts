import { AFDataObject } from '@/engine/base/AFDataObject';
import { UnitType } from '@/engine/constants/UnitType';

/** A size of the older metric records. A "%" value runs from 0 to 1. */
export class SizeWithUnits extends AFDataObject {
  static className = 'SizeWithUnits';

  width = 0;
  height = 0;
  widthUnit: UnitType = UnitType.PERCENTAGE;
  heightUnit: UnitType = UnitType.PERCENTAGE;
}
