/*
 * Finds out which parts of a project a new combination of attribute values touches. It collects
 * the attributes of the family whose value differs, then looks for each requested part whether one
 * of them carries an alter listed for it in the table.
 */
import { AlterId } from '@/engine/constants/AlterId';
import type { AttributeValues } from '@/engine/lookup/AttributesUtil';
import { AttributesAltersUtil } from '@/engine/model/product/AttributesAltersUtil';
import type { ProductFamily } from '@/engine/model/product/ProductFamily';
import { CheckedAttribute } from './CheckedAttribute';

/**
 * The record needs an entry for each `CheckedAttribute`, so a new one without its alters does not
 * compile.
 */
const ALTERS: Readonly<Record<CheckedAttribute, readonly AlterId[]>> = {
  [CheckedAttribute.THEME]: [AlterId.THEME, AlterId.COVER_THEME, AlterId.BLOCK_THEME],
  [CheckedAttribute.WORKSPACE]: [AlterId.WORKSPACE, AlterId.COVER_WORKSPACE, AlterId.BLOCK_WORKSPACE],
  [CheckedAttribute.SKIN]: [AlterId.SKIN, AlterId.COVER_SKIN, AlterId.BLOCK_SKIN],
  [CheckedAttribute.PAGES_SETTINGS]: [AlterId.PAGES_SETTINGS],
  [CheckedAttribute.DESIGN]: [AlterId.DESIGN_VARIANT],
};

export class AttributesChangeDetectionUtil {
  /** Whether an attribute that decides the part has another value, or has one in only one of the combinations. */
  static detectChangedAttributes<Check extends CheckedAttribute = CheckedAttribute>(
    before: AttributeValues,
    after: AttributeValues,
    family: ProductFamily,
    checks: readonly Check[] = Object.values(CheckedAttribute) as Check[],
  ): Record<Check, boolean> {
    // A missing value is undefined and so differs from a set one, while one missing on both sides
    // counts as equal. Ids that the family does not have are ignored.
    const changed = family.attributes.filter(({ id }) => before[id] !== after[id]);
    const isTouched = (check: Check) =>
      changed.some((attribute) => ALTERS[check].some((alter) => AttributesAltersUtil.hasAlter(attribute, alter)));
    return Object.fromEntries(checks.map((check) => [check, isTouched(check)])) as Record<Check, boolean>;
  }
}
