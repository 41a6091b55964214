import type { EditorSegments } from '@/engine/model/EditorSegments';
import type { ProductFamily } from '@/engine/model/product/ProductFamily';
import type { AttributeValues } from './AttributesUtil';

/** Changes of the selected values, which the family's attributes hold. */
export class AttributeActions {
  /** For a choice that somebody makes: throws when the family doesn't offer the value. Unknown attributes are left out. */
  static setSelectedValue(attributeId: string, valueId: string, family: ProductFamily): void {
    family.getAttribute(attributeId)?.setSelectedValue(valueId);
  }

  /** For what a project has stored: a value that was withdrawn since must not keep the project from opening. */
  static setSelectedAttributes(
    attributeValues: AttributeValues,
    { productFamily }: Pick<EditorSegments, 'productFamily'>,
  ): void {
    for (const [attributeId, valueId] of Object.entries(attributeValues)) {
      const attribute = productFamily.getAttribute(attributeId);
      if (attribute && attribute.getIndexOfValue(valueId) !== -1) attribute.setSelectedValue(valueId);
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
