import type { ProductData } from '@/engine/model/product/ProductData';
import type { ProductFamily } from '@/engine/model/product/ProductFamily';
import { AttributeActions } from './AttributeActions';

/** What choosing a product does to its family. */
export class ProductActions {
  static applyAttributesFromProductToProductFamily(product: ProductData, family: ProductFamily): void {
    for (const [attributeId, valueId] of Object.entries(product.attributeValues)) {
      AttributeActions.setSelectedValue(attributeId, valueId ?? '', family);
    }
  }
}
