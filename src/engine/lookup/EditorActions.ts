import { AttributeId } from '@/engine/constants/AttributeId';
import { ErrorCode } from '@/engine/constants/ErrorCode';
import { ProductType } from '@/engine/constants/ProductType';
import { EditorTypeUtil } from '@/engine/model/product/EditorTypeUtil';
import type { ProductData } from '@/engine/model/product/ProductData';
import type { ProductFamily } from '@/engine/model/product/ProductFamily';
import { AttributeActions } from './AttributeActions';
import { ProductActions } from './ProductActions';
import { SetAttributesActions } from './SetAttributesActions';

export class EditorActions {
  /**
   * Selects what a new project starts with, on a family fresh from the back end. `today` lets calendars start with the
   * current month.
   */
  static setupStartingAttributes(product: ProductData, family: ProductFamily, today?: Date): void {
    ProductActions.applyAttributesFromProductToProductFamily(product, family);
    if (EditorTypeUtil.isPrints(family)) {
      AttributeActions.setDefaultOrFirstValueAsSelectedMulti(family.attributes.pluck('id'), family);
    }
    if (family.productType === ProductType.CALENDAR) {
      const startingMonth = family.getAttribute(AttributeId.STARTING_MONTH);
      if (!startingMonth?.defaultValueId) throw new Error(ErrorCode.PROJECT_BAD_CONFIGURATION);
    }
    SetAttributesActions.setStartingMonthAttributes(family, today);
  }
}
