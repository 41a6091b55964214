import type { EditorSegments } from '@/engine/model/EditorSegments';
import type { ProductFamily } from '@/engine/model/product/ProductFamily';
import type { AttributeValues } from './AttributesUtil';

/** Changes of the selected values, which the family's attributes hold. */
export class AttributeActions {
  /** An attribute that the family lacks is left out. */
  static setSelectedValue(attributeId: string, valueId: string, family: ProductFamily): void {
    family.getAttribute(attributeId)?.setSelectedValue(valueId);
  }

  static setSelectedAttributes(
    attributeValues: AttributeValues,
    appModels: Pick<EditorSegments, 'productFamily'>,
  ): void {
    for (const [attributeId, valueId] of Object.entries(attributeValues)) {
      AttributeActions.setSelectedValue(attributeId, valueId, appModels.productFamily);
    }
  }

  /** Gives each listed attribute that has no selection its default value, or its first value when it has no default. */
  static setDefaultOrFirstValueAsSelectedMulti(attributeIds: Iterable<string>, family: ProductFamily): void {
    for (const attributeId of attributeIds) {
      const attribute = family.getAttribute(attributeId);
      if (!attribute || attribute.getSelectedValue()) continue;
      const value = attribute.getDefaultValue() ?? attribute.values.get(0);
      if (value) attribute.setSelectedValue(value.id);
    }
  }
}
