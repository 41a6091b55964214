import { AlterId } from '@/engine/constants/AlterId';
import { ProductType } from '@/engine/constants/ProductType';
import { AttributesAltersUtil } from './AttributesAltersUtil';
import type { ProductFamily } from './ProductFamily';

/** Tells prints, and prints whose attributes choose a theme, from other products. */
export class EditorTypeUtil {
  static isPrints(family: ProductFamily | null | undefined): boolean {
    return family?.productType === ProductType.PRINTS;
  }

  static isThemedPrints(family: ProductFamily | null | undefined): boolean {
    return (
      !!family && EditorTypeUtil.isPrints(family) && AttributesAltersUtil.isAnyAttributeWithAlter(AlterId.THEME, family)
    );
  }
}
