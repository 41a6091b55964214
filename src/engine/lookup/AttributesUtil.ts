import type { AlterId } from '@/engine/constants/AlterId';
import { AttributesAltersUtil } from '@/engine/model/product/AttributesAltersUtil';
import type { BaseAttribute } from '@/engine/model/product/BaseAttribute';
import type { ProductFamily } from '@/engine/model/product/ProductFamily';

/** Attribute id to value id. */
export type AttributeValues = Record<string, string>;

export interface AttributeValueDiff {
  firstSetAttributeValueId: string;
  secondSetAttributeValueId: string;
}

/** Questions about a family's attributes and their selected values. */
export class AttributesUtil {
  /** Only attributes with a selection, in attribute order. */
  static attributesToSelectedAttributeValues(attributes: Iterable<BaseAttribute>): AttributeValues {
    const selected = [...attributes].filter((attribute) => attribute.selectedValueId);
    return Object.fromEntries(selected.map((attribute) => [attribute.id, attribute.selectedValueId]));
  }

  /** An attribute that has no value in one of the maps makes no difference. */
  static areAttributeValuesEqual(a: AttributeValues, b: AttributeValues): boolean {
    return AttributesUtil.getAttributesIdsDiff(a, b).length === 0;
  }

  static getAttributesIdsDiff(a: AttributeValues, b: AttributeValues): string[] {
    return Object.keys(AttributesUtil.getAttributesIntersectionDiff(a, b));
  }

  /** The attributes that have a value in both maps, and not the same one. */
  static getAttributesIntersectionDiff(a: AttributeValues, b: AttributeValues): Record<string, AttributeValueDiff> {
    const different = Object.keys(a).filter((id) => a[id] && Object.hasOwn(b, id) && b[id] && a[id] !== b[id]);
    return Object.fromEntries(
      different.map((id) => [id, { firstSetAttributeValueId: a[id]!, secondSetAttributeValueId: b[id]! }]),
    );
  }

  static getAttributesByIds(ids: Iterable<string>, family: ProductFamily): BaseAttribute[] {
    const wanted = new Set(ids);
    return family.attributes.filter((attribute) => wanted.has(attribute.id));
  }

  static getAttributesWithAlter(alterId: AlterId, family: ProductFamily): BaseAttribute[] {
    return family.attributes.filter((attribute) => AttributesAltersUtil.hasAlter(attribute, alterId));
  }

  /** The default also stands in for an empty field value. */
  static getAttributeAdditionalFieldValueWithDefault(
    attributeId: string,
    valueId: string,
    fieldId: string,
    defaultValue: string,
    family: ProductFamily,
  ): string {
    const value = family.getAttribute(attributeId)?.values.findWhere({ id: valueId });
    return value?.getAdditionalFieldById(fieldId)?.value || defaultValue;
  }

  static getBaseAttribute(attributeId: string, family: ProductFamily): BaseAttribute | undefined {
    return family.getAttribute(attributeId);
  }
}
