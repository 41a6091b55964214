import { AttributeId } from '@/engine/constants/AttributeId';
import type { BaseAttribute } from '@/engine/model/product/BaseAttribute';
import type { BaseValue } from '@/engine/model/product/BaseValue';
import type { ProductFamily } from '@/engine/model/product/ProductFamily';
import { AttributeActions } from './AttributeActions';
import { DateUtil } from './DateUtil';

export class SetAttributesActions {
  /**
   * Settles the month that a new calendar starts with: the one that the product fixes, else this month where the family
   * asks for it and offers it, else the default.
   */
  static setStartingMonthAttributes(family: ProductFamily, today?: Date): void {
    const attribute = family.getAttribute(AttributeId.STARTING_MONTH);
    if (!attribute || attribute.getSelectedValue()) return;
    const month = today && startsWithCurrentMonth(attribute) ? findMonth(attribute, today) : undefined;
    if (month) attribute.setSelectedValue(month.id);
    else AttributeActions.setDefaultOrFirstValueAsSelectedMulti([attribute.id], family);
  }
}

function startsWithCurrentMonth(attribute: BaseAttribute): boolean {
  const { field, fieldValue } = AttributeId.startingMonth;
  const flag = attribute.getAdditionalFieldById(field.USE_CURRENT_MONTH_IN_MOBILE);
  // The back end may write null for an empty text.
  return flag?.value?.toLowerCase() === fieldValue.TRUE;
}

/** Today's month is the one on the customer's wall; the values' dates count in UTC. */
function findMonth(attribute: BaseAttribute, today: Date): BaseValue | undefined {
  return attribute.values.find(({ id }) => {
    const date = DateUtil.parseUTCDate(id);
    return date.getUTCFullYear() === today.getFullYear() && date.getUTCMonth() === today.getMonth();
  });
}
