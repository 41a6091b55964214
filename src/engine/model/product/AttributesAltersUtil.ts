import type { AlterId } from '@/engine/constants/AlterId';
import type { BaseAttribute } from './BaseAttribute';
import type { ProductFamily } from './ProductFamily';

/** Which attributes decide a given part of the project. */
export class AttributesAltersUtil {
  static hasAlter(attribute: BaseAttribute, alterId: AlterId): boolean {
    return attribute.alters[alterId];
  }

  static isAnyAttributeWithAlter(alterId: AlterId, family: ProductFamily): boolean {
    return family.attributes.some((attribute) => AttributesAltersUtil.hasAlter(attribute, alterId));
  }
}
