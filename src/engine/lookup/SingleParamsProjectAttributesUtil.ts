import type { ProductFamily } from '@/engine/model/product/ProductFamily';
import { AttributesUtil, type AttributeValues } from './AttributesUtil';

/** The selection of products that have one attribute combination, held on the family. */
export class SingleParamsProjectAttributesUtil {
  static getSelectedAttributes(family: ProductFamily): AttributeValues {
    return AttributesUtil.attributesToSelectedAttributeValues(family.attributes);
  }
}
